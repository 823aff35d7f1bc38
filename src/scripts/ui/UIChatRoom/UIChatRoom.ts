/*
 * Shows the kept news lines in a panel that a button folds in and out. The first Show copies the
 * lines that ChatManager already holds; after that, new ones come in through AddChat. The items
 * array mirrors the lines in the panel, oldest first, so that the oldest can be dropped when the
 * limit is reached.
 */
import {
  type Button,
  backOut,
  type Layout,
  type Node,
  type Prefab,
  run,
  type ScrollView,
  type Sprite,
  scaleTo,
} from '@engine';
import { ChatManager, NEWS_KEPT } from '@game/ChatRoom/ChatManager';
import { UIType } from '@game/Common/UIEnums';
import { UIBase } from '../common/UIBase';
import type { ChatItem } from './ChatItem';

/** The news beside the town: a sign that opens and closes a panel with the last lines. */
export class UIChatRoom extends UIBase<{ IsShowChat?: boolean }> {
  override UIType = UIType.Normal;

  m_toggleBtn!: Button;
  m_toggleIcon!: Sprite;
  m_panel!: Node;
  m_scroll!: ScrollView;
  m_lines!: Layout;
  m_itemPrefab!: Prefab<ChatItem>;

  /** The panel is open; it stays as the player left it. */
  IsShowChat = false;

  /**
   * Guards the copying in Show, which would otherwise add the old lines again each time the window
   * is shown.
   */
  private m_IsInit = false;
  private readonly items: ChatItem[] = [];

  override onLoad(): void {
    this.m_toggleBtn.onClick(this.OnClickToggle, this);
  }

  override Show(data?: { IsShowChat?: boolean }): void {
    // Without data the panel stays open or closed as it was. Data that lacks the flag closes it.
    if (data) this.IsShowChat = data.IsShowChat ?? false;
    if (!this.m_IsInit) {
      this.m_IsInit = true;
      for (const line of ChatManager.Instance.ItemList) this.addItem(line);
    }
    this.UpdateUI();
    super.Show(data);
  }

  override UpdateUI(): void {
    this.m_toggleIcon.picture = this.IsShowChat ? 'main:ico_talk_02' : 'main:ico_talk_01';
    this.m_panel.active = this.IsShowChat;
    this.m_scroll.scrollToBottom();
  }

  AddChat(line: string): void {
    // Makes room before adding, so there are never more than NEWS_KEPT lines after a new one. The
    // array and the node tree must lose the same line.
    if (this.items.length >= NEWS_KEPT) this.items.shift()?.node.destroy();
    this.addItem(line);
    this.m_scroll.scrollToBottom(0.1);
  }

  OnClickToggle(): void {
    this.IsShowChat = !this.IsShowChat;
    this.UpdateUI();
    if (!this.IsShowChat) return;
    // A quick second opening may come while the panel is still growing. The old motion is stopped
    // before the scale is set back, or both would change it at once.
    this.m_panel.stopActions();
    this.m_panel.setScale(0.3, 1);
    run(this.m_panel, scaleTo(0.2, 1, backOut));
  }

  private addItem(line: string): void {
    const item = this.m_itemPrefab.make();
    this.m_lines.node.addChild(item.node);
    item.Init(line);
    this.items.push(item);
    // Places the lines at once, so that a scroll to the bottom right afterwards takes in the new
    // one.
    this.m_lines.layoutNow();
  }
}
