import { Component, type Label, type Node, type Sprite } from '@engine';
import { chapterIdOf, chapterNumberOf, chapterRow, stagesWon } from '@game/deeds/gauntlet';
import { courseOfNow } from './courseOfNow';

/** From the middle of a cup to that of the next, unless there are too many. */
const GAP = 66;
const ROOM = 460;

/** The stages of a gauntlet's chapter: a cup for each, golden once it is won. */
export class UIWulinLevelContainer extends Component {
  m_chapterLabel!: Label;
  readonly m_jiangbeiSprNodes: Sprite[] = [];
  /** Goes round the cup that is fought for. */
  m_fightNode!: Node;
  m_lineNode!: Node;

  Init(): void {
    const course = courseOfNow();
    this.node.active = course !== undefined;
    const chapter = course && chapterRow(course, chapterIdOf(course));
    if (!course || !chapter) return;
    this.m_chapterLabel.text = String(chapterNumberOf(course));
    const count = chapter.EndID - chapter.StartID + 1;
    const won = stagesWon(course);
    const gap = Math.min(GAP, ROOM / count);
    // Where they stand close, they make room for the ring.
    const aside = (GAP - gap) / 2;
    this.m_lineNode.width = (count - 1) * gap + 2 * aside;
    this.m_jiangbeiSprNodes.forEach((cup, index) => {
      cup.node.active = index < count;
      cup.node.x = (index - (count - 1) / 2) * gap + Math.sign(index - won) * aside;
      cup.picture = index < won ? 'fight:cup_won' : 'fight:cup';
      if (index === won) this.m_fightNode.x = cup.node.x;
    });
  }
}
