import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { Group } from '../../engine/display/Group.ts';
import type { ItemDrop } from '../../ui/notices/BagItemDropOutNode.ts';
import type { FloatTips } from '../../ui/notices/FloatTips.ts';
import { classes, classOf } from '../registry.ts';
import { g, tell } from '../g.ts';
import { destroyAnimations } from '../utils/display.ts';
import { mapClass } from './ViewConst.ts';
import type { ViewUiBase } from './ViewUiBase.ts';

/** What stands above the screens: the main bars, and over everything notices, the guide's pointer and floating tips. */
export class UpperLayers {
  topViewNode?: Group;
  maxUpNode?: Group;
  /** By name. */
  protected readonly m_upViewCacheGroup = new Map<string, ViewUiBase>();
  private m_tipsViewNode?: FloatTips;

  /** Adds a layer above those that stand. */
  protected addLayer(node: Group, name: string): Group {
    return node.addChild(Object.assign(new Group(), { name, touchEnabled: false }));
  }

  addChildToTop(one: DisplayObject | undefined): void {
    if (one) this.topViewNode?.addChild(one);
  }

  /** Shows a screen above all others; nothing if there is none of that name. */
  showUpView(name: string): ViewUiBase | undefined {
    if (!this.maxUpNode) return undefined;
    const present = this.m_upViewCacheGroup.get(name);
    if (present && !present.visible) {
      present.visible = true;
      present.onShow();
    }
    return present ?? this.createUpView(name);
  }

  private createUpView(name: string): ViewUiBase | undefined {
    const Class = classOf(mapClass.get(name) ?? '') as (new () => ViewUiBase) | undefined;
    if (!Class) return undefined;
    const view = Object.assign(new Class(), { name, m_viewName: name });
    this.m_upViewCacheGroup.set(name, view);
    this.maxUpNode!.addChild(view);
    view.onShow();
    return view;
  }

  closeUpView(name: string): void {
    const view = this.m_upViewCacheGroup.get(name);
    if (!view) return;
    this.m_upViewCacheGroup.delete(name);
    view.onDestroy();
    view.removeFromParent();
    destroyAnimations(view);
  }

  closeAllUpView(): void {
    for (const name of [...this.m_upViewCacheGroup.keys()]) this.closeUpView(name);
  }

  isUpViewVisible(name: string): boolean {
    return !!this.m_upViewCacheGroup.get(name)?.visible;
  }

  // ---- floating tips

  /** Has a text float up, or the record of an item that was gained. */
  showTips(tip: string | ItemDrop): void {
    if (!this.maxUpNode || !tip) return;
    this.m_tipsViewNode ??= this.maxUpNode.addChild(new classes.FloatTips());
    // They tell it to whoever shows such things.
    if (typeof tip === 'string') g.MainCtrl.showStringTips(tip);
    else tell('BackpackCtrl', 'showFtips', tip);
  }

  showLangTips(key: string | number): void {
    this.showTips(g.GameConfig.getLang(key));
  }

  closeTips(): void {
    this.m_tipsViewNode?.removeFromParent();
    this.m_tipsViewNode = undefined;
  }
}
