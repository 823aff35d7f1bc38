/*
 * Previews one stage before the fight: its name, enemies, both sides' power and the prizes. Show
 * looks the stage up by LevelID and derives everything on the window from that one record. The
 * level is kept in a field, because OnClickFight needs it later to enter the same stage that was
 * shown.
 */
import type { ActionButton, GoodsTile } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import type { Button, Label, Layout, Node, Prefab, Puppet } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { StringUtils } from '@game/Common/StringUtils';
import { UIAnimType, UIType } from '@game/Common/UIEnums';
import { EmbattleManager } from '@game/deeds/EmbattleManager';
import { stagePrizes } from '@game/deeds/prizes';
import { ActorUtils } from '@game/GameData/ActorUtils';
import { foePower, seatedIn } from '@game/GameData/lineups';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { prepareFight } from '@game/Managers/fightWindows';
import { GameManager } from '@game/Managers/GameManager';
import { FightMode } from '@game/rules/FightMode';
import { HuBiaoUtils } from '@game/rules/HuBiaoUtils';
import { BannerBelow } from '../common/BannerBelow';
import { showGoods } from '../common/goodsLooks';
import { UIBase } from '../common/UIBase';
import { battlefieldOf } from '../UIFight/battlefields';
import type { UIEnemyIcon } from './UIEnemyIcon';

/** The enemies at a stage of the escort road, and what is won from them. */
export class UIHubiaoPKDialog extends UIBase<{ LevelID: number }> {
  override UIType = UIType.Dialog;

  m_titleLabel!: Label;
  m_closeBtn!: Button;
  m_fightBtn!: ActionButton;
  /** The strongest of them stands on the roller. */
  m_leader!: Puppet;
  m_ownPowerLabel!: Label;
  m_enemyPowerLabel!: Label;
  m_iconLayout!: Layout;
  m_iconPrefab!: Prefab<UIEnemyIcon>;
  readonly m_prizes: GoodsTile[] = [];

  private levelID = HuBiaoUtils.InitLevelID;

  /** What a lesson points at. */
  get FightBtn(): Node {
    return this.m_fightBtn.node;
  }

  override onLoad(): void {
    this.node.addComponent(BannerBelow);
    this.OpenUIAnimType = UIAnimType.Pop;
    this.m_closeBtn.onClick(this.OnClickClose, this);
    this.m_fightBtn.onClick(this.OnClickFight, this);
    // A touch outside the window closes it in the same way as the close button.
    this.OnClickMask(() => this.OnClickClose());
  }

  override Show(data: { LevelID: number }): void {
    super.Show(data);
    this.levelID = data.LevelID;
    const config = ConfigManager.Instance;
    const stage = config.GetConfigByType(ConfigType.PVE1HuBiao, this.levelID);
    // For a level without a record the window is already shown, but nothing below is filled in or
    // prepared.
    if (!stage) return;
    // Hands over the battlefield and the enemies while the player is still looking at the window,
    // before any click on the fight button.
    prepareFight(battlefieldOf(FightMode.Hubiao, { levelID: this.levelID }), seatedIn(stage));
    this.m_titleLabel.text = config.GetConfigNameByType(ConfigType.PVE1HuBiao, this.levelID, 'Name');

    const enemies = seatedIn(stage).map((enemy) => ({
      ...enemy,
      power: ActorUtils.CalculateEnemyFightPower(enemy.ItemLevel, enemy.ItemStar),
    }));
    // Show can run again on the same window, and without this the icons of the earlier stage would
    // stay beside the new ones.
    this.m_iconLayout.node.destroyAllChildren();
    for (const { ItemID, power } of enemies) {
      const icon = this.m_iconPrefab.make();
      // Rounded up, so a power of 120.2 goes to the formatter as 121. The unrounded value still
      // decides who leads.
      icon.Init({ ItemID, Power: StringUtils.NumberFormatter(Math.ceil(power), 1) });
      this.m_iconLayout.node.addChild(icon.node);
    }
    // The comparison is strict, so the first of equals wins: with powers 300, 500 and 500 the
    // second enemy leads. There is no starting value, so the stage must seat at least one enemy,
    // or reduce throws.
    const leader = enemies.reduce((best, enemy) => (enemy.power > best.power ? enemy : best));
    this.m_leader.path = `Actors/${config.GetConfigByType(ConfigType.Monster, leader.ItemID)?.Model}`;
    this.m_ownPowerLabel.text = StringUtils.NumberFormatter(EmbattleManager.Instance.TotalPower);
    this.m_enemyPowerLabel.text = StringUtils.NumberFormatter(foePower(stage));

    const prizes = stagePrizes(stage);
    this.m_prizes.forEach((tile, index) => {
      const prize = prizes[index];
      // Tiles beyond the stage's prizes hide, and prizes beyond the tiles are left out.
      tile.node.active = prize !== undefined;
      if (prize) showGoods(tile, prize.id, `x${StringUtils.NumberFormatter(prize.amount)}`);
    });
  }

  OnClickFight(): void {
    this.PlayClickAudio();
    this.RemoveSelf();
    GameManager.Instance.EnterFight(FightMode.Hubiao, { levelID: this.levelID });
    EventDispacher.Instance.Dispach(GEvent.Guide_WorldChallenge);
    // Statistics count stages from 1: the level equal to InitLevelID is reported as 1, the one
    // after it as 2.
    const stage = this.levelID - HuBiaoUtils.InitLevelID + 1;
    DataStatisticsManager.Instance.AfEvent(`第${stage}关相关`, `act_hubiao_${stage}_enter`, undefined, true);
  }
}
