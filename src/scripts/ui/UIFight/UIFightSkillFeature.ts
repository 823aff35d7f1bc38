import { ConfigType } from '@content/ConfigType';
import { EnumAudio } from '@content/kinds/sounds';
import {
  backOut,
  call,
  change,
  director,
  fadeTo,
  type Label,
  moveBy,
  moveTo,
  type Node,
  type Puppet,
  run,
  type Sprite,
  type SpriteFrame,
  scaleTo,
  sineOut,
  system,
  tween,
  wait,
} from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { t } from '@game/Common/i18n';
import { LoaderManager } from '@game/Common/LoaderManager';
import { GameBundles, ResUtils } from '@game/Common/ResUtils';
import { UIType } from '@game/Common/UIEnums';
import { UIEffect } from '@game/effects/UIEffect';
import type { Actor } from '@game/Fight/Actor/Actor';
import type { CutIn } from '@game/Fight/FightStage';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { AudioManager } from '@game/Managers/AudioManager';
import { Camp } from '@game/rules/FightUtils';
import { UIBase } from '../common/UIBase';
import { UIUtils } from '../common/UIUtils';
import { HeroUtils } from '../UIHero/HeroUtils';
import type { FightFigure } from './FightFigure';
import { holdField, playersTime } from './fieldTime';
import { playName } from './fightSounds';
import { playMusicAt } from './playMusicAt';
import { unpack } from './rehearse';
import { raiseSign } from './SkillFeatureIcon';
import { TOP_HEIGHT } from './UIFightHUD';

/** Seconds in which the master gathers himself. */
const CHARGE = 0.45;
/** In longer announcements the scroll waits until the fighter is ready, and has the time to write the name. */
const GRAND = 1;
/** In short ones the scroll comes at once: its name has to be read. */
const HASTE = 0.1;
/** A little more than a frame, in seconds. */
const FRAME = 0.02;
/** The length of the scroll's own motion. */
const SCROLL = 1.7;
const NAME_WIDTH = 330;
/** Where arts take turns, the scroll hangs right below the bar with both sides: its size, and how far down it reaches. */
const HUNG = { scale: 0.6, middle: 236, rod: 376 };
/** Seconds for which the last name still hangs while the fight goes on. */
const LINGERING = 0.45;
const VEIL = 178;
const OFF_STAGE = 3000;
/** On a full phone words that nobody sees are put away after six seconds, and most players choose for longer. */
const KEEP_SECONDS = 4;

/** The name of a picture with words in it, as the player reads them. */
export const inPlayersWords = (picture: string): string =>
  picture + UIUtils.GetIconSuffixAndAtlasByLanguageType(GameDataManager.Instance.UserData.Language).suffix;

/** The picture of an art's name in the player's language, or '' when it comes without a word. */
function pathOfName(attackID: number): string {
  const name = ConfigManager.Instance.GetConfigByType(ConfigType.SkillAttack, attackID)?.TxtImage;
  return name ? `Textures/skillName/${inPlayersWords(name)}` : '';
}

/**
 * Before a great art the field holds its breath: only its master stays bright, and a hand scroll shoots across with his
 * figure and the name of the art. The fight goes on by its own clock, whether this is seen or not.
 */
export class UIFightSkillFeature extends UIBase {
  override UIType = UIType.UIEffect;

  m_mask!: Node;
  /** The master stands here meanwhile, in front of the veil. */
  ndActorPool!: Node;
  /** The screen between the bars: only there the scroll is seen, when it is out. */
  m_scrollWindow!: Node;
  m_SkillFeatureNode!: Node;
  m_scrollSp!: Puppet;
  m_model!: Puppet;
  m_figure!: Node;
  m_imgTxtSkill!: Sprite;
  /** Opens over the name from its left edge, as if it were being written. */
  m_nameWindow!: Node;
  m_seal!: Node;
  m_casterName!: Label;
  m_school!: Sprite;

  private caster: FightFigure | null = null;
  private home: Node | null = null;
  private stopWaiting = () => {};
  private isHung = false;
  /** The picture of the name that is shown or on its way. */
  private namePath = '';
  /** The written names that this fight may need. */
  private readonly names = new Set<string>();

  override onLoad(): void {
    this.node.pace = playersTime;
    this.m_scrollWindow.active = false;
    this.m_mask.opacity = 0;
    this.m_mask.active = false;
    AudioManager.Instance.PreloadSoundEffect(EnumAudio.Battle_Skill_Tip);
    this.fitToScreen();
    director.events.on('resized', this.fitToScreen, this);
    this.rehearse();
    this.schedule(() => this.m_mask.active || this.m_scrollWindow.active || this.rehearse(), KEEP_SECONDS);
  }

  private fitToScreen(): void {
    this.m_scrollWindow.setSize(director.visibleWidth, 2 * (this.top - TOP_HEIGHT));
  }

  /** Unrolls the scroll once out of sight: drawing a picture for the first time takes a while. */
  private rehearse(): void {
    const banner = this.m_SkillFeatureNode;
    // Any word will do: letters of a new size have to be measured.
    this.m_casterName.text = t('fight.us');
    banner.x = OFF_STAGE;
    this.m_scrollWindow.active = true;
    run(
      banner,
      wait(0.1),
      change(() => this.rollUp()),
    );
  }

  /** Also ends a rehearsal: an art that falls due meanwhile needs the scroll. */
  private rollUp(): void {
    const banner = this.m_SkillFeatureNode;
    banner.stopActions();
    this.m_scrollWindow.active = false;
    banner.setPosition(0, 0);
    banner.scale = 1;
    this.m_scrollSp.node.scaleX = 1;
    this.isHung = false;
  }

  override onDestroy(): void {
    director.events.off('resized', this.fitToScreen, this);
    holdField(false);
    playMusicAt(1);
    this.m_imgTxtSkill.frame = null;
    for (const path of this.names) {
      LoaderManager.Instance.Release({ path, kind: 'frame', bundle: GameBundles.loadOnPlay });
    }
  }

  /** Fetches the names of a fighter's arts when he takes the field: the first may be announced in a moment. */
  Expect({ AI }: Actor): void {
    for (const attackID of AI.Repertoire) this.fetchName(pathOfName(attackID), (name) => name && unpack(name.page));
  }

  Announce({ skillID, seconds }: CutIn, caster: FightFigure): void {
    this.clear();
    holdField(true);
    playMusicAt(0.5);
    this.bringForward(caster, seconds);
    this.m_mask.active = true;
    this.m_mask.stopActions();
    run(this.m_mask, fadeTo(0.15, VEIL));
    const isGrand = seconds > GRAND;
    const before = isGrand ? CHARGE : HASTE;
    // Everything at once would hold a frame up in which the last art sets in as well.
    this.stopWaiting = run(
      this.node,
      wait(FRAME),
      call(() => this.gatherLight(skillID, caster)),
      wait(FRAME),
      call(() => this.dressBanner(skillID, caster)),
      wait(before - 2 * FRAME),
      call(() => this.unroll(seconds - before, isGrand)),
    );
  }

  private gatherLight(skillID: number, { node, m_step: body, height }: FightFigure): void {
    const glow = new UIEffect();
    this.ndActorPool.addChild(glow);
    glow.setPosition(node.x, node.y + height / 2);
    glow.Init(ResUtils.GetFightEffectPrefabPath('BattleEft'));
    glow.PlayAnimation('Accumulate', false);
    glow.SetTimeScale(0.8 / CHARGE);
    glow.RemoveSelfOnComplete();
    raiseSign(skillID, body, height, CHARGE);
  }

  /** Announces one of several arts. Its name hangs over the field, where it hides nobody, and the art plays below. */
  Hang({ skillID }: CutIn, caster: FightFigure): void {
    if (!this.isHung) this.openAbove();
    holdField(true);
    playMusicAt(0.5);
    raiseSign(skillID, caster.m_step, caster.height, CHARGE);
    playName();
    const write = () => {
      this.dressBanner(skillID, caster);
      this.enterMaster(0);
      this.writeName(0, 0.08);
    };
    this.stopWaiting = run(this.node, wait(FRAME), call(write));
    const { m_SkillFeatureNode: banner } = this;
    banner.stopActions();
    run(banner, moveTo(system.glide(0.12), 0, this.top - HUNG.middle, sineOut));
  }

  /** The upper end of what can be seen, from the middle of the screen. */
  private get top(): number {
    const { y, height } = UIUtils.GetSafeAreaRectWithMenu();
    return y + height - director.visibleHeight / 2;
  }

  /** How far up the field can be seen, from the middle of the screen: a hung scroll covers the rest. */
  get Ceiling(): number {
    return this.isHung ? this.top - HUNG.rod : this.top;
  }

  /** Opens the scroll over the screen's upper edge, from which it comes down. */
  private openAbove(): void {
    this.clear();
    this.isHung = true;
    const { m_SkillFeatureNode: banner, m_scrollSp: scroll } = this;
    this.m_scrollWindow.active = true;
    banner.scale = HUNG.scale;
    banner.y = director.visibleHeight / 2 + HUNG.middle;
    this.m_seal.scale = 1;
    // It still reaches from edge to edge.
    scroll.node.scaleX = 1 / HUNG.scale;
    scroll.node.active = true;
    scroll.reset();
    scroll.timeScale = 1;
    scroll.play('open');
  }

  /** Ends the announcement: the art itself follows, or has been seen. A hung name stays until the next one comes. */
  Finish(): void {
    if (!this.isHung) {
      this.clear();
      return;
    }
    holdField(false);
    const up = moveBy(system.glide(0.12), 0, director.visibleHeight / 4);
    run(
      this.m_SkillFeatureNode,
      wait(LINGERING),
      up,
      change(() => this.clear()),
    );
  }

  /** Ends all motions of an announcement, and puts its scroll away. */
  private clear(): void {
    holdField(false);
    playMusicAt(1);
    this.stopWaiting();
    for (const node of [this.m_figure, this.m_nameWindow, this.m_seal, this.m_scrollSp.node]) node.stopActions();
    this.m_scrollSp.node.active = false;
    this.rollUp();
    this.m_mask.stopActions();
    run(
      this.m_mask,
      fadeTo(0.12, 0),
      change((mask) => {
        mask.active = false;
      }),
    );
    this.sendBack();
  }

  /** Takes the fighter out of the darkened field, whose time stands still, and puts him in front of it. */
  private bringForward(caster: FightFigure, seconds: number): void {
    this.caster = caster;
    this.home = caster.node.parent;
    this.ndActorPool.stopActions();
    const field = this.home?.parent;
    // The field may still be moving to its place in the fight.
    if (field)
      run(
        this.ndActorPool,
        tween(seconds, () => this.standOver(field)),
      );
    this.ndActorPool.addChild(caster.node);
    caster.comeForward();
  }

  private standOver({ x, y, scale }: Node): void {
    this.ndActorPool.setPosition(x, y);
    this.ndActorPool.scale = scale;
  }

  private sendBack(): void {
    const { caster, home } = this;
    this.caster = null;
    if (!caster?.node.isValid || !home?.isValid || caster.node.parent !== this.ndActorPool) return;
    home.addChild(caster.node);
    caster.moveOn();
  }

  private dressBanner(skillID: number, { actor, m_model: model }: FightFigure): void {
    const config = ConfigManager.Instance;
    this.showName(pathOfName(skillID));
    this.m_model.path = model.path;
    const hero = config.GetConfigByType(ConfigType.Hero, actor.ItemID);
    const sheet = hero ? ConfigType.Hero : ConfigType.Monster;
    this.m_casterName.text = (hero && config.GetConfigNameByType(sheet, actor.ItemID, 'Name')) ?? '';
    this.m_school.picture = hero ? `hero:${HeroUtils.GetHeroJobTypeSpriteNameByType(hero.JobType)}` : '';
    this.m_school.node.active = actor.Camp !== Camp.None && hero !== null;
  }

  private showName(path: string): void {
    if (path === this.namePath) return;
    this.namePath = path;
    this.m_imgTxtSkill.frame = null;
    this.fetchName(path, (name) => {
      if (name && this.isValid && this.namePath === path) this.m_imgTxtSkill.frame = name;
    });
  }

  private fetchName(path: string, take: (name: SpriteFrame | null) => void): void {
    if (!path) return;
    this.names.add(path);
    LoaderManager.Instance.LoadBundleAsset(path, GameBundles.loadOnPlay, take, 'frame');
  }

  private unroll(seconds: number, isGrand: boolean): void {
    playName();
    const { m_scrollSp: scroll, m_figure: figure, m_nameWindow: name, m_seal: seal } = this;
    this.m_scrollWindow.active = true;
    scroll.node.active = true;
    scroll.timeScale = SCROLL / seconds;
    // It was folded at the end of the last announcement.
    scroll.reset();
    scroll.play('animation');
    // Everything on the scroll folds with it.
    const fold = 0.08 * seconds;
    this.enterMaster(isGrand ? 0.08 : 0.02);
    run(figure, wait(seconds - fold), scaleTo(fold, [1, 0]));
    this.writeName(isGrand ? 0.15 : 0.05, isGrand ? 0.3 : 0.08);
    run(name, wait(seconds - fold), scaleTo(fold, [1, 0]));
    seal.scale = 0;
    run(
      seal,
      wait(isGrand ? 0.5 : 0.15),
      change((node) => node.setScale(1.8)),
      scaleTo(0.1, 1, backOut),
    );
    run(seal, wait(seconds - fold), scaleTo(fold, [1, 0]));
  }

  private enterMaster(delay: number): void {
    const { m_figure: figure, m_model: model } = this;
    model.timeScale = 0.3;
    model.play('attack');
    figure.stopActions();
    figure.setPosition(-620, 0);
    figure.setScale(1);
    run(figure, wait(delay), moveTo(system.glide(0.12), 20, 0, sineOut), moveTo(system.glide(0.08), 0, 0));
  }

  private writeName(delay: number, seconds: number): void {
    const { m_nameWindow: name } = this;
    name.stopActions();
    name.setScale(1);
    name.width = 0;
    const write = tween(seconds, (share) => {
      name.width = NAME_WIDTH * share;
    });
    run(name, wait(delay), write);
  }
}
