/** Somebody who plays every day, on the zone's own functions; between his visits the clock jumps. */
import { ZhanLingType } from '../../src/core/lists/RechargeConst.ts';
import type { Ask, RequestNumber } from '../../src/net/schema/index.ts';
import { Message, type Reply } from '../../zone/desk.ts';
import { Role } from '../../zone/role.ts';
import { passTime } from '../../zone/server/time.ts';
import type { Zone } from '../../zone/zone.ts';
import { secondsOf } from './shows.ts';
import { wealthOf } from './wealth.ts';

/** The zone's, in milliseconds. */
export interface Clock {
  time: number;
}

/** What he does with a feature while he is there. What the zone refuses costs him nothing. */
export type Habit = (player: DailyPlayer) => void;

export interface Habits {
  /** The campaign, and what it takes and brings: he goes on with these as long as they bring him further. */
  readonly journey: readonly Habit[];
  /** What he turns to when that holds him up. */
  readonly training: readonly Habit[];
}

/** What a desk has answered; `true` where it says nothing. */
type Answered<N> = Exclude<Reply<N>, void> | true;

const minute = 60_000;

/** Requests for what comes once in a player's life: for stages, levels and deeds, in battle passes, or for his first days. */
const forOnce: RequestNumber[] = [
  11001, 11006, 11009, 11032, 12322, 12403, 12503, 14102, 14104, 14109, 20067, 20070, 30111,
  30123, 30423, 30802, 30904, 30905, 31104, 31105, 32021, 32025,
];

/** The pass of the devil sea begins anew with each of its runs. */
const isForOnce = (command: RequestNumber, record: object) =>
  forOnce.includes(command) && !(command === 12322 && 'type' in record && record.type === ZhanLingType.zhanLingType_3);

export class DailyPlayer {
  readonly role: Role;
  /** In the campaign, since his first day. */
  lostFights = 0;
  /** What the habits have brought him since his first day, by their names, in gold; what came only `once` counts together. */
  readonly given: Record<string, number> = {};
  /** The seconds that his habits have taken him since his first day, by their names. */
  readonly spent: Record<string, number> = {};
  private habit = '';
  /** Until when he stays. */
  private leaves = 0;
  /** What he has done so far, and what he owns since then. */
  private deeds = 0;
  private wealth = 0;

  /** `watch` sees him whenever time has passed. */
  constructor(readonly zone: Zone, private readonly clock: Clock, private readonly watch: () => void) {
    this.role = zone.store.add(Object.assign(new Role(), { account: 'pace', name: 'pace', zone_id: 1, reg_time: zone.seconds }));
  }

  /**
   * Comes into the game for so many minutes at the most, and goes on with his journey as long as that brings him something. Only then he
   * turns to training: once, unless he is `patient` and waits there for what time brings.
   */
  visit(minutes: number, { journey, training }: Habits, isPatient = false): void {
    const { role, zone, clock } = this;
    role.login_time = zone.seconds;
    this.leaves = clock.time + minutes * minute;
    for (let hasTrained = false; this.isHere;) {
      passTime(role, zone);
      this.wealth = wealthOf(role);
      if (this.follow(journey)) continue;
      const isDone = !isPatient && hasTrained;
      hasTrained = true;
      if (isDone || !this.follow(training) && !isPatient) break;
      this.wait(60);
    }
    role.online_time += zone.seconds - role.login_time;
  }

  /** Answers whether that has brought him anything. */
  private follow(habits: readonly Habit[]): boolean {
    const before = this.deeds;
    for (const habit of habits) {
      this.habit = habit.name;
      habit(this);
    }
    return this.deeds > before;
  }

  get isHere(): boolean {
    return this.clock.time < this.leaves;
  }

  /** Asks only to know something: that brings him no further. */
  look<N extends RequestNumber>(command: N, record: Ask<N>): Answered<N> | undefined {
    const { deeds } = this;
    const reply = this.ask(command, record, 0);
    this.deeds = deeds;
    return reply;
  }

  /**
   * Asks the zone for something, which takes him so many seconds, and as long as the battle lasts that comes of it; nothing if it is refused,
   * or if he has left.
   */
  ask<N extends RequestNumber>(command: N, record: Ask<N>, seconds = 5): Answered<N> | undefined {
    const desk = this.zone.desk[command] as ((role: Role, ask: Ask<N>, zone: Zone) => Reply<N>) | undefined;
    if (!this.isHere || !desk) return undefined;
    try {
      const { stage } = this.role;
      const reply = desk(this.role, record, this.zone);
      if ((reply as { res?: number } | undefined)?.res === 0) return undefined;
      // Who only looks has done nothing: else he would look again, without an end.
      if (seconds) this.deeds++;
      const source = isForOnce(command, record) ? 'once' : this.habit;
      const { wealth } = this;
      this.wealth = wealthOf(this.role);
      this.given[source] = (this.given[source] ?? 0) + Math.max(0, this.wealth - wealth);
      this.pass(seconds + secondsOf(reply, stage));
      return (reply ?? true) as Answered<N>;
    } catch (refusal) {
      if (refusal instanceof Message) return undefined;
      throw refusal;
    }
  }

  /** What he does takes so long. */
  pass(seconds: number): void {
    this.spent[this.habit] = (this.spent[this.habit] ?? 0) + seconds;
    this.wait(seconds);
  }

  private wait(seconds: number) {
    this.clock.time += seconds * 1000;
    this.watch();
  }
}
