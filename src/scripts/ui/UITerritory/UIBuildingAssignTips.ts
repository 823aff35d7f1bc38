import type { Label, Node } from '@engine';
import { t } from '@game/Common/i18n';
import { StringUtils } from '@game/Common/StringUtils';
import { UIType } from '@game/Common/UIEnums';
import type { WorkChange } from '@game/deeds/town';
import { UIBase } from '../common/UIBase';
import type { AutoSign } from './AutoSign';

export interface BuildingAssignTipsData extends WorkChange {
  /** The change was for the better. */
  isAssign: boolean;
  /** Only the automatic work has changed. */
  noShowOuput?: boolean;
}

const SECONDS = 2;
const LINE = 64;
const MARGIN = 28;

/** One of the two notes: for a gain, or for a loss. */
export interface OutputNote {
  node: Node;
  base: Node;
  last: Label;
  now: Label;
  autoLine: Node;
  before: AutoSign;
  autoArrow: Node;
  after: AutoSign;
}

/** Says for two seconds what a hero has brought to a building, or taken with him. */
export class UIBuildingAssignTips extends UIBase<BuildingAssignTipsData> {
  override UIType = UIType.Dialog;

  readonly m_gain = {} as OutputNote;
  readonly m_loss = {} as OutputNote;

  private readonly end = () => this.RemoveSelf();

  override Show(data?: BuildingAssignTipsData): void {
    super.Show(data);
    if (!data) return;
    const { isAssign, wasAuto, isAuto, LastOutput, NowOutput, noShowOuput } = data;
    this.m_gain.node.active = isAssign;
    this.m_loss.node.active = !isAssign;
    const note = isAssign ? this.m_gain : this.m_loss;
    note.base.active = !(isAssign && noShowOuput);
    note.autoLine.active = wasAuto || isAuto;
    const lines = [note.base, note.autoLine].filter(({ active }) => active);
    note.node.setSize(note.node.width, lines.length * LINE + MARGIN);
    lines.forEach((line, index) => {
      line.y = ((lines.length - 1) / 2 - index) * LINE;
    });
    note.last.text = StringUtils.NumberFormatter(LastOutput);
    note.now.text = StringUtils.NumberFormatter(NowOutput);
    for (const [sign, isOn] of [
      [note.before, wasAuto],
      [note.after, isAuto],
    ] as const) {
      sign.isAuto = isOn;
      sign.m_label.text = t(isOn ? 'Extra.open' : 'Extra.close');
    }
    note.before.node.active = note.autoArrow.active = wasAuto !== isAuto;
    // When the window is shown anew, its time begins again.
    this.unschedule(this.end);
    this.scheduleOnce(this.end, SECONDS);
  }
}
