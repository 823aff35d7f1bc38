import { type Button, Component, type Label, type Node } from '@engine';

/** One of the speeds between which the player chooses. */
export class UISpeedToggleItem extends Component {
  m_button!: Button;
  m_speedOnBtn!: Node;
  m_speedOffBtn!: Node;
  m_speedOnLabel!: Label;
  m_speedOffLabel!: Label;
  m_lockBg!: Node;

  /** Its place in the list of speeds, counted from 1. */
  index = 0;
  speed = 1;
  IsSelected = false;
  IsLocked = false;

  Init({ index, speed, clickCb }: { index: number; speed: number; clickCb: (index: number) => void }): void {
    this.index = index;
    this.speed = speed;
    this.m_speedOnLabel.text = this.m_speedOffLabel.text = `${speed}X`;
    this.m_button.onClick(() => clickCb(index));
    this.SetSelected(false);
  }

  SetSelected(isSelected: boolean): void {
    this.IsSelected = isSelected;
    this.m_speedOnBtn.active = isSelected;
    this.m_speedOffBtn.active = !isSelected;
  }

  SetLocked(isLocked: boolean): void {
    this.IsLocked = isLocked;
    this.m_speedOffLabel.node.opacity = isLocked ? 110 : 255;
    this.m_lockBg.active = isLocked;
  }
}
