import { pageEvents } from '../../engine/page.ts';
import type { GameEvent } from '../../engine/events.ts';

export const KeyBoardName = { W: 87, S: 83, A: 65, D: 68, U: 85, I: 73, O: 79, J: 74, SPACE: 32 } as const;

type KeyListener = (code: number, isDown: boolean) => void;

/** The keys of a desktop's keyboard: one listener for each key and way, and any number for all keys. */
export class PcKeyBoard {
  private readonly m_downListenerGroup = new Map<number, () => void>();
  private readonly m_upListenerGroup = new Map<number, () => void>();
  /** By owner, in the order of registration. */
  private readonly m_allListenerGroup = new Map<unknown, KeyListener>();

  constructor() {
    pageEvents().addEventListener('keydown', this.onKeyDown, this);
    pageEvents().addEventListener('keyup', this.onKeyUp, this);
  }

  addKeyListener(code: number, isDown: boolean, callback: () => void): void {
    this.listeners(isDown).set(code, callback);
  }

  removeKeyListener(code: number, isDown: boolean): void {
    this.listeners(isDown).delete(code);
  }

  /** Each owner has one listener for all keys. */
  addListener(callback: KeyListener, owner: unknown): void {
    this.m_allListenerGroup.set(owner, callback);
  }

  removeListener(owner: unknown): void {
    this.m_allListenerGroup.delete(owner);
  }

  sendKeyListener(code: number, isDown: boolean): void {
    this.listeners(isDown).get(code)?.();
    for (const [owner, callback] of [...this.m_allListenerGroup]) callback.call(owner, code, isDown);
  }

  onKeyDown({ data }: GameEvent<number>): void {
    this.sendKeyListener(data, true);
  }

  onKeyUp({ data }: GameEvent<number>): void {
    this.sendKeyListener(data, false);
  }

  private listeners(isDown: boolean) {
    return isDown ? this.m_downListenerGroup : this.m_upListenerGroup;
  }
}
