import { EnumAudio } from '@content/kinds/sounds';
import { type Button, Component, call, forever, moveBy, type Puppet, repeat, run, sequence } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { WindowID } from '@game/Common/UIEnums';
import { catchLantern } from '@game/deeds/lantern';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { AudioManager } from '@game/Managers/AudioManager';
import { LevelManager } from '@game/Managers/LevelManager';
import { UIManager } from '@game/Managers/UIManager';
import { NewGuideManager } from '@game/NewGuide/NewGuideManager';
import type { UIBase } from '../common/UIBase';

/** Beyond the right edge, in the space of the home screen. */
const REST = { x: 400, y: 220 };
/** Half of the height that it takes up, with its swaying, and how far it may go from its usual height. */
const REACH = 90;
const FARTHEST = 330;
/** How much of its way to another height it makes in a second, roughly. */
const PACE = 3;
const LAP_SECONDS = 10;
const USUAL_STAY = 30;

/** A sky lantern that carries a present over the town: it comes, sways for a while and flies on. */
export class FlyProp extends Component {
  m_EnableFlyReward = true;
  m_FlyPropBtn!: Button;
  m_mode!: Puppet;

  /** The lantern is out. */
  private m_isShow = false;
  private m_IsUnlock = true;
  /** Seconds since it was last seen, and after how many it comes again. */
  private m_FlyRewardTimer = 0;
  private m_FlyRewardCD = 0;
  private m_FlyRewardStayCD = 0;
  /** How far it flies above its usual height. */
  private lift = 0;

  override onLoad(): void {
    this.m_FlyPropBtn.onClick(this.OnClickSelf, this);
    EventDispacher.Instance.Register(GEvent.PassLevel, this.UpdateUnlockState, this);
    EventDispacher.Instance.Register(GEvent.Guide_HideFlyProp, this.HideRewardAnim, this);
  }

  Init(): void {
    this.Clear();
    this.UpdateUnlockState();
    const settings = ConfigManager.Instance;
    this.m_FlyRewardStayCD = settings.GetSettingConfigValueByID('AirRewardFlightTime');
    this.m_FlyRewardCD = settings.GetSettingConfigValueByID('AirRewardInitTime');
  }

  OnUpdate(seconds: number): void {
    if (this.m_isShow) this.makeWay(seconds);
    if (!this.m_EnableFlyReward || !this.m_IsUnlock || this.m_isShow) return;
    this.m_FlyRewardTimer += seconds;
    if (this.m_FlyRewardTimer <= this.m_FlyRewardCD || NewGuideManager.Instance.IsPlaying) return;
    this.Clear();
    this.CreateFlyProp();
  }

  private Clear(): void {
    this.m_FlyRewardCD = ConfigManager.Instance.GetSettingConfigValueByID('AirRewardappear');
    this.m_FlyRewardTimer = 0;
    this.m_isShow = false;
    this.node.stopActions();
    this.m_FlyPropBtn.node.active = false;
    this.node.setPosition(REST.x, REST.y);
    this.lift = 0;
  }

  /** Flies above or below the price of a house, which stays in sight and in reach. */
  private makeWay(seconds: number): void {
    const rest = this.clearHeight() - REST.y - this.lift;
    const way = Math.abs(rest) < 1 ? rest : rest * (1 - Math.exp(-seconds * PACE));
    this.lift += way;
    this.node.y += way;
  }

  private clearHeight(): number {
    const sky = this.node.parent;
    const map = UIManager.Instance.FindWindow(WindowID.UITerritory)?.TerritoryMap;
    if (!sky || !map) return REST.y;
    const prices = map.BuildingControls.filter(({ OccupyBtn }) => OccupyBtn.activeInTree).map(({ OccupyBtn }) => {
      const { x, y, height } = OccupyBtn.worldBounds;
      return { low: sky.fromWorld(x, y).y - REACH, high: sky.fromWorld(x, y + height).y + REACH };
    });
    const isClear = (y: number) => prices.every(({ low, high }) => y <= low || y >= high);
    const heights = [REST.y, ...prices.flatMap(({ low, high }) => [low, high])].filter(isClear);
    const way = (y: number) => Math.abs(y - REST.y);
    const nearest = heights.sort((one, other) => way(one) - way(other))[0] ?? REST.y;
    return way(nearest) <= FARTHEST ? nearest : REST.y;
  }

  private UpdateUnlockState(): void {
    const town = LevelManager.Instance.GetLevelConfig();
    this.m_IsUnlock = !town || town.Index >= ConfigManager.Instance.GetSettingConfigValueByID('AirRewardUnlock');
  }

  /** Where the day's presents are counted, the lantern stays away when there are none left. */
  private CreateFlyProp(): void {
    if (AppUtils.isAppBuild() && GameDataManager.Instance.RoleData.OnlineReceiveTimes <= 0) return;
    this.m_isShow = true;
    this.m_FlyPropBtn.node.active = true;
    this.m_FlyPropBtn.interactable = true;
    this.ShowRewardAnim();
  }

  private ShowRewardAnim(): void {
    EventDispacher.Instance.Dispach(GEvent.FlyRewardStart);
    this.node.stopActions();
    run(
      this.node,
      sequence(
        this.fly(-700, 5),
        call(() => this.StayAnim()),
      ),
    );
    run(this.node, forever(moveBy(1, 0, 10), moveBy(1, 0, -10)));
  }

  private StayAnim(): void {
    const laps = Math.max(1, Math.round((this.m_FlyRewardStayCD || USUAL_STAY) / LAP_SECONDS));
    const lap = sequence(this.fly(500, LAP_SECONDS / 2), this.fly(-500, LAP_SECONDS / 2));
    run(
      this.node,
      sequence(
        repeat(laps, lap),
        call(() => this.HideRewardAnim()),
      ),
    );
  }

  private HideRewardAnim(): void {
    this.m_FlyPropBtn.interactable = false;
    run(
      this.node,
      sequence(
        this.fly(800, 2),
        call(() => this.OnHideRewardAnimDone()),
      ),
    );
  }

  private OnHideRewardAnimDone(): void {
    this.Clear();
    EventDispacher.Instance.Dispach(GEvent.FlyRewardEnd);
  }

  /** Along the sky, with its face to where it flies. */
  private fly(way: number, seconds: number) {
    const turn = call(() => {
      const { node } = this.m_mode;
      node.scaleX = Math.abs(node.scaleX) * (way < 0 ? 1 : -1);
    });
    return sequence(turn, moveBy(seconds, way, 0));
  }

  /** The lantern waits where it is until the player has looked at the present. */
  private OnClickSelf(): void {
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Button_Common);
    this.node.stopActions();
    this.m_FlyPropBtn.interactable = false;
    const leave = () => {
      if (this.isValid) this.HideRewardAnim();
    };
    const Type = catchLantern();
    const wait = (dialog: UIBase) => {
      dialog.OnClose = leave;
    };
    UIManager.Instance.ShowWindow(WindowID.UIOnlineRewardDialog, { Type }, wait, leave);
  }
}
