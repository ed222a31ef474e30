import { EventDispatcher } from '../../engine/events.ts';
import { g } from '../g.ts';
import type { Carried, EventWith, Given, Listener } from './event.ts';
import { NotifyViewEvent } from './NotifyViewEvent.ts';

/** What a feature knows. Whoever shows it listens here. */
export class ModelBase extends EventDispatcher {
  declare addEventListener: <Event extends EventWith>(
    type: Event, listener: Listener<Event>, owner?: unknown, capture?: boolean, priority?: number,
  ) => void;
  declare removeEventListener: <Event extends EventWith>(type: Event, listener: Listener<Event>, owner?: unknown, capture?: boolean) => void;
  /** Rows of tables that were read before: table, key, row. */
  private readonly m_confDatas = new Map<string, Map<string, unknown>>();

  /** Tells all listeners, now. Missing values are left out, lists give their elements one by one. */
  sendEvent<Event extends EventWith>(type: Event, ...values: Given<Carried<Event>>): void {
    const event = new NotifyViewEvent(type);
    for (const value of values) {
      if (Array.isArray(value)) event.setData(...value);
      else if (value !== undefined && value !== null) event.setData(value);
    }
    this.dispatchEvent(event);
  }

  /** A row of a table ("hero_data_json"); none while the table isn't loaded, or without such a row. */
  gConfData<T = any>(table: string, key: string | number): T | undefined {
    const rows = this.m_confDatas.get(table);
    const known = rows?.get(`${key}`);
    if (known) return known as T;
    const row = g.ResMgr.getDefaultRes(table)?.[key];
    if (row) this.m_confDatas.set(table, (rows ?? new Map()).set(`${key}`, row));
    return row;
  }
}
