import { GameEvent } from '../../engine/events.ts';

/** What models and controllers tell the screens: an event with any number of values. */
export class NotifyViewEvent extends GameEvent {
  m_dataArray?: unknown[];

  /** Adds values to those that it carries. */
  setData(...values: unknown[]): void {
    if (values.length) (this.m_dataArray ??= []).push(...values);
  }

  /** All values; none if it was raised without any. */
  getDataArray(): any[] | undefined {
    return this.m_dataArray;
  }

  /** The first value. */
  getData(): any {
    return this.m_dataArray?.[0];
  }
}
