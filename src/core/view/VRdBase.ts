import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { EventDispatcher, Handler } from '../../engine/events.ts';
import type { TouchEvent } from '../../engine/touch.ts';
import { ItemRenderer } from '../../engine/ui/ItemRenderer.ts';
import { g } from '../g.ts';
import { type ButtonSound, rUiClkEft, uRUiClkEft } from '../utils/clickEffect.ts';
import { addEvtLit, remEvtLit } from '../utils/listeners.ts';

/**
 * The base of list rows: it keeps account of all that the row listens to, until `vRDestroy`. A row that only leaves the stage
 * keeps everything.
 */
export class VRdBase<T = any> extends ItemRenderer<T> {
  /** The badges that follow a key of the red-dot tree. */
  readonly redBindObjList = new Set<DisplayObject>();
  private readonly m_uiClkObjs = new Set<DisplayObject>();
  private readonly m_objLits = new Set<EventDispatcher>();

  /** A badge shows while a key of the red-dot tree is lit; without a key it is hidden. */
  bindRedType(redType: string | number | null | undefined, badge: DisplayObject | undefined): void {
    if (!badge) return;
    if (!redType) {
      g.RedBindMgr.unBindRedType(badge);
      this.redBindObjList.delete(badge);
      badge.visible = false;
      return;
    }
    g.RedBindMgr.bindRedType(redType, badge);
    this.redBindObjList.add(badge);
  }

  /** Gives parts, or lists of them, the usual press effect and its click. */
  vRegRdClkEft(...targets: (DisplayObject | DisplayObject[])[]): void {
    for (const one of targets.flat()) this.vSRegRdClkEft(one);
  }

  vSRegRdClkEft(target: DisplayObject | undefined, scale?: number, sound?: ButtonSound, stopPropagation?: boolean): void {
    if (!target) return;
    rUiClkEft(target, scale, sound, stopPropagation);
    this.m_uiClkObjs.add(target);
  }

  /** Listens to a part: one listener for each of its events. */
  aRdObjEvtLit(target: EventDispatcher | undefined, type: string, handler: Handler<any>, owner: unknown): void {
    if (!target) return;
    addEvtLit(target, type, handler, owner);
    this.m_objLits.add(target);
  }

  aRdTapLit(target: EventDispatcher | undefined, handler: Handler<TouchEvent>, owner: unknown = this): void {
    this.aRdObjEvtLit(target, 'tap', handler, owner);
  }

  remUiClkEfts(): void {
    for (const one of this.m_uiClkObjs) uRUiClkEft(one);
    this.m_uiClkObjs.clear();
  }

  remRdObjEvtLits(): void {
    for (const one of this.m_objLits) remEvtLit(one);
    this.m_objLits.clear();
  }

  remBindRedType(): void {
    for (const badge of this.redBindObjList) g.RedBindMgr.unBindRedType(badge);
    this.redBindObjList.clear();
  }

  /** The row is over: rows that hold more let go of it here too. */
  vRDestroy(): void {
    this.remUiClkEfts();
    this.remRdObjEvtLits();
    this.remBindRedType();
  }
}
