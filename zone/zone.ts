import { join } from '../src/core/utils/join.ts';
import { dayStart } from '../src/core/utils/serverDay.ts';
import type { Desk, Feature, Gate, Orders } from './desk.ts';
import { reachedOn } from './people/growth.ts';
import { dayOf } from './rules/calendar.ts';
import type { Sale } from './rules/shops/pay.ts';
import { Session, type Line } from './session.ts';
import type { Store } from './server/store.ts';

/** The game server: its roles, its clock and who is connected. */
export class Zone {
  readonly sessions = new Set<Session>();
  /** What all features answer, and what testers may type. */
  readonly desk: Desk;
  readonly orders: Orders;
  /** What all features sell, by charge ids. */
  readonly sales: Readonly<Record<number, Sale | undefined>>;
  private connections = 0;
  private readonly warned = new Set<string>();

  constructor(
    readonly store: Store,
    readonly gate: Gate,
    readonly features: readonly Feature[],
    /** The true time, in milliseconds. */
    private readonly trueTime: () => number = Date.now,
  ) {
    this.desk = join(...features.map(feature => feature.desk ?? {})) as Desk;
    this.orders = join(...features.map(feature => feature.orders ?? {})) as Orders;
    this.sales = join(...features.map(feature => feature.sales ?? {})) as Zone['sales'];
    // Its days turn at midnight, whenever it was first started.
    store.world.open_time ||= dayStart(this.seconds);
    store.touch(store.world);
    store.reached = () => reachedOn(this.day, Math.max(0, ...store.all().map(({ lev }) => lev)));
    store.onFailure = () => this.announce('存档暂时无法写入，此时的进展可能丢失');
  }

  /** Floats up before everybody. */
  private announce(msg: string) {
    for (const session of this.sessions) session.send(12096, { msg });
  }

  /** The clock, in milliseconds. */
  now(): number {
    return this.trueTime() + this.store.world.clock_lead;
  }

  setClock(time: number): void {
    this.store.world.clock_lead = time - this.trueTime();
  }

  /** The clock as the protocol tells it. */
  get seconds(): number {
    return Math.floor(this.now() / 1000);
  }

  /** Its day, the one on which it opened being 1. */
  private get day(): number {
    return 1 + dayOf(this.now()) - dayOf(this.store.world.open_time * 1000);
  }

  /** How far a state has come, or had by a day: the mean level of the ten who have come furthest. */
  worldLevel(zoneId: number, day?: number): number {
    const first = this.store.inhabitants(zoneId, day).map(({ lev }) => lev).sort((one, other) => other - one).slice(0, 10);
    return Math.round(first.reduce((sum, lev) => sum + lev, 0) / Math.max(1, first.length));
  }

  connect(line: Line): Session {
    const session = new Session(this, line, ++this.connections);
    this.sessions.add(session);
    return session;
  }

  /** Sends everybody out and writes what has changed. */
  async close(): Promise<void> {
    for (const session of this.sessions) session.cutOff();
    await this.store.close();
  }

  warnOnce(text: string): void {
    if (this.warned.has(text)) return;
    this.warned.add(text);
    console.warn(`zone: ${text}`);
  }
}
