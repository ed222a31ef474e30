import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { EventDispatcher, Handler } from '../../engine/events.ts';
import type { TouchEvent } from '../../engine/touch.ts';
import { ItemRenderer } from '../../engine/ui/ItemRenderer.ts';
import type { ButtonSound } from '../utils/clickEffect.ts';
import { Attachments } from './Attachments.ts';

/**
 * The base of list rows: it keeps account of all that the row attaches to its parts, until `vRDestroy`. A row that only leaves
 * the stage keeps everything.
 */
export class VRdBase<T = any> extends ItemRenderer<T> {
  private readonly attached = new Attachments();
  private readonly held: { destroy(): void }[] = [];

  /** A badge shows while a key of the red-dot tree is lit; without a key it is hidden. */
  bindRedType(redType: string | number | null | undefined, badge: DisplayObject | undefined): void {
    if (!badge) return;
    if (redType) return this.attached.bindRed(redType, badge);
    this.attached.unbindRed(badge);
    badge.visible = false;
  }

  /** Gives parts, or lists of them, the usual press effect and its click. */
  vRegRdClkEft(...targets: (DisplayObject | DisplayObject[])[]): void {
    for (const one of targets.flat()) this.vSRegRdClkEft(one);
  }

  vSRegRdClkEft(target: DisplayObject | undefined, scale?: number, sound?: ButtonSound, stopPropagation?: boolean): void {
    this.attached.press(target, scale, sound, stopPropagation);
  }

  /** Listens to a part: one listener for each of its events. */
  aRdObjEvtLit(target: EventDispatcher | undefined, type: string, handler: Handler, owner: unknown): void {
    this.attached.listen(target, type, handler, owner);
  }

  aRdTapLit(target: EventDispatcher | undefined, handler: Handler<TouchEvent>, owner: unknown = this): void {
    this.aRdObjEvtLit(target, 'tap', handler, owner);
  }

  /** A part to tap: it gives way under the finger, clicks, and then acts. */
  button(part: DisplayObject | undefined, act: Handler<TouchEvent>, sound?: ButtonSound): void {
    this.vSRegRdClkEft(part, undefined, sound);
    this.aRdTapLit(part, act);
  }

  /** What the row has made for itself, such as the cell of an item, ends with it. */
  hold<Part extends { destroy(): void }>(part: Part): Part {
    this.held.push(part);
    return part;
  }

  /** The row is over: rows that keep more than they hold let go of it here too. */
  vRDestroy(): void {
    this.attached.removePresses();
    this.attached.removeListeners();
    this.attached.unbindReds();
    for (const part of this.held) part.destroy();
  }
}
