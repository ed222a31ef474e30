import { GameEvent } from '../../engine/events.ts';

/** Only who may be told nothing has to expect it. */
type Perhaps<Values extends unknown[], Told> = [] extends Values ? Told | undefined : Told;

/** What models and controllers tell the screens: an event with any number of values. */
export class NotifyViewEvent<Values extends unknown[] = unknown[]> extends GameEvent {
  m_dataArray?: unknown[];

  /** Adds values to those that it carries. */
  setData(...values: unknown[]): void {
    if (values.length) (this.m_dataArray ??= []).push(...values);
  }

  /** All values; none if it was raised without any. */
  getDataArray(): Perhaps<Values, Values> {
    return this.m_dataArray as Perhaps<Values, Values>;
  }

  /** The first value. */
  getData(): Perhaps<Values, Values[0]> {
    return this.m_dataArray?.[0] as Perhaps<Values, Values[0]>;
  }
}
