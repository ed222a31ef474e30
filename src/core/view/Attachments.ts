import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { EventDispatcher, Handler } from '../../engine/events.ts';
import { g } from '../g.ts';
import { type ButtonSound, rUiClkEft, uRUiClkEft } from '../utils/clickEffect.ts';
import { addEvtLit, remEvtLit } from '../utils/listeners.ts';

/** What a screen or a row has attached to its parts, so that it can take all of it off again. */
export class Attachments {
  private readonly redBindObjList = new Set<DisplayObject>();
  private readonly m_uiClkObjs = new Set<DisplayObject>();
  private readonly m_objListenersGroup = new Set<EventDispatcher>();

  /** A badge shows while a key of the red-dot tree is lit. */
  bindRed(type: string | number, badge: DisplayObject): void {
    g.RedBindMgr.bindRedType(type, badge);
    this.redBindObjList.add(badge);
  }

  unbindRed(badge: DisplayObject): void {
    if (this.redBindObjList.delete(badge)) g.RedBindMgr.unBindRedType(badge);
  }

  unbindReds(): void {
    for (const one of this.redBindObjList) this.unbindRed(one);
  }

  press(target: DisplayObject | undefined, scale?: number, sound?: ButtonSound, stopPropagation?: boolean): void {
    if (!target) return;
    rUiClkEft(target, scale, sound, stopPropagation);
    this.m_uiClkObjs.add(target);
  }

  removePresses(): void {
    for (const one of this.m_uiClkObjs) uRUiClkEft(one);
    this.m_uiClkObjs.clear();
  }

  listen(target: EventDispatcher | undefined, type: string, handler: Handler, owner: unknown): void {
    if (!target) return;
    addEvtLit(target, type, handler, owner);
    this.m_objListenersGroup.add(target);
  }

  removeListeners(): void {
    for (const one of this.m_objListenersGroup) remEvtLit(one);
    this.m_objListenersGroup.clear();
  }
}
