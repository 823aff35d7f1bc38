import type { ActionButton } from '@assets/basic/Prefabs/kit';
import type { Layout } from '@engine';
import { LoaderManager } from '@game/Common/LoaderManager';
import { GameBundles } from '@game/Common/ResUtils';
import { UIAnimType, UIType } from '@game/Common/UIEnums';
import { UIBase } from '../common/UIBase';
import { UIGMItem } from './UIGMItem';

/** The testers' tools: they give goods and heroes, lead to other towns and move the clock. */
export class UIGM extends UIBase {
  override UIType = UIType.UIGM;

  m_content!: Layout;
  m_closeBtn!: ActionButton;

  override onLoad(): void {
    this.OpenUIAnimType = UIAnimType.Pop;
    this.CloseUIAnimType = UIAnimType.Pop;
    this.m_closeBtn.onClick(() => this.RemoveSelf());
    LoaderManager.Instance.LoadBundleResDir('Prefabs/UIGM_items', GameBundles.basic, 'prefab', (_error, prefabs) => {
      if (!this.isValid) return;
      for (const prefab of prefabs) {
        const panel = prefab.create();
        this.m_content.node.addChild(panel);
        panel.getComponent(UIGMItem)?.Init();
      }
      this.m_content.layoutNow();
    });
  }
}
