import { Component, type Label, type Node } from '@engine';
import { GameDataManager } from '@game/GameData/GameDataManager';
import type { SkillUp } from '@game/GameData/Items/SaveData_Hero';
import { nameOfSkill, type SkillLevelCard, SkillNews } from './SkillNews';

/** A skill that has risen, perhaps by several levels. */
interface Rise {
  skillID: number;
  from: number;
  to: number;
}

/** One of several skills that have risen: how far, and what it does now. */
export class SkillRiseRow extends Component {
  m_nameLabel!: Label;
  m_levelsLabel!: Label;
  m_now!: SkillLevelCard;

  Init({ skillID, from, to }: Rise, heroID: string | number): void {
    this.m_nameLabel.text = nameOfSkill(skillID);
    this.m_levelsLabel.text = `Lv.${from} → ${to}`;
    this.m_now.Init(skillID + to - from, to, heroID);
  }
}

/** Takes the news of one hero out of the queue, and tells each of his skills once. */
function takeRises(queue: SkillUp[], heroID: string | number): Rise[] {
  const rises: Rise[] = [];
  const others = queue.filter((news) => {
    if (String(news.HeroID) !== String(heroID)) return true;
    const [skillID, from] = [Number(news.SkillID), news.SkillLevel];
    const known = rises.find((rise) => rise.skillID + rise.to - rise.from === skillID);
    if (known) known.to += 1;
    else rises.push({ skillID, from, to: from + 1 });
    return false;
  });
  queue.splice(0, queue.length, ...others);
  return rises;
}

/** A hero's skills have risen. One alone shows what it did before and what it does now, several share the sheet. */
export class UISkillUp extends SkillNews {
  m_pair!: Node;
  m_before!: SkillLevelCard;
  m_now!: SkillLevelCard;
  m_rows: SkillRiseRow[] = [];

  override Show(): void {
    const { SkillUpList } = GameDataManager.Instance.HeroData;
    const heroID = SkillUpList[0]?.HeroID;
    if (heroID !== undefined) this.tell(takeRises(SkillUpList, heroID), heroID);
    super.Show();
  }

  private tell(rises: Rise[], heroID: string | number): void {
    const [{ skillID, from, to }] = rises;
    this.showHero(heroID, skillID);
    this.m_pair.active = rises.length === 1;
    this.m_before.Init(skillID, from, heroID);
    this.m_now.Init(skillID + to - from, to, heroID);
    for (const [index, row] of this.m_rows.entries()) {
      row.node.active = !this.m_pair.active && index < rises.length;
      if (row.node.active) row.Init(rises[index], heroID);
    }
  }
}
