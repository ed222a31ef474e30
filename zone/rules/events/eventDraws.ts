/** What an event's draws have in common: one is free now and then, tokens or gold pay for the others, and so many in a run earn more. */
import { goalStatus } from '../../../src/features/events/activityHall/goals.ts';
import type { Role } from '../../role.ts';
import type { Zone } from '../../zone.ts';
import { dayOf } from '../calendar.ts';
import type { Gain } from '../items.ts';
import { sendEarned } from '../letters.ts';
import type { Step } from './ladders.ts';

/** What a role has drawn in a run of an event, or a term of one that never ends; moments are in seconds. */
export interface DrawRun {
  /** When it began; 0 for none. */
  start: number;
  draws: number;
  /** The stages whose rewards were taken. */
  taken: number[];
  /** From then on a draw is free. */
  next_free: number;
  /** Draws for gold on the last day that had some. */
  gold_day: number;
  gold_draws: number;
}

interface Parts {
  /** By this roles keep their runs. */
  kind: string;
  /** What players call it, in letters. */
  name: string;
  token: number;
  /** What a draw costs without a token. */
  gold: number;
  /** A day allows so many for gold. */
  goldDaily?: number;
  /** What gold buys in truth, with each draw. */
  bonus?: Gain;
  stages: readonly Step[];
  /** When the run that is on has begun; 0 while there is none. */
  startOf: (role: Readonly<Role>, zone: Zone) => number;
  /** When another draw is free, after one was made now. */
  nextFree: (role: Readonly<Role>, zone: Zone) => number;
}

export class EventDraws {
  constructor(private readonly parts: Parts) {}

  private runOf(role: Readonly<Role>): Readonly<DrawRun> {
    return role.draw_runs[this.parts.kind] ?? { start: 0, draws: 0, taken: [], next_free: 0, gold_day: 0, gold_draws: 0 };
  }

  /** The same, to change. */
  private enter(role: Role): DrawRun {
    return role.draw_runs[this.parts.kind] ??= { ...this.runOf(role), taken: [] };
  }

  // ---- as clients are told

  describe(role: Readonly<Role>, zone: Zone) {
    const isFree = this.isFree(role, zone);
    return {
      left_free_times: Number(isFree), next_free_time: isFree ? 0 : this.runOf(role).next_free,
      remain_draw_num: this.goldLeft(role, zone), ...this.describeStages(role),
    };
  }

  describeStages(role: Readonly<Role>) {
    const run = this.runOf(role);
    return {
      cur_stage: run.draws,
      stage_list: this.parts.stages.map(step => ({
        stage: step.at, status: this.statusOf(run, step), items: step.gains.map(({ base_id, num: quantity }) => ({ base_id, quantity })),
      })),
    };
  }

  // ---- draws

  isFree(role: Readonly<Role>, zone: Zone): boolean {
    return this.runOf(role).next_free <= zone.seconds;
  }

  /** So many more draws gold can pay for today. */
  private goldLeft(role: Readonly<Role>, zone: Zone) {
    const { gold_day, gold_draws } = this.runOf(role);
    return (this.parts.goldDaily ?? 0) - (gold_day === dayOf(zone.now()) ? gold_draws : 0);
  }

  /** Pays for draws and counts them: answers what comes along with them, or why they can't be made; then nothing was taken. */
  pay(role: Role, times: number, zone: Zone): Gain[] | string {
    const { token, gold, goldDaily, bonus } = this.parts;
    const run = this.enter(role);
    let isGold = false;
    if (times === 1 && this.isFree(role, zone)) {
      run.next_free = this.parts.nextFree(role, zone);
    } else if (role.count(token) >= times) {
      role.spend(token, times);
    } else {
      const left = this.goldLeft(role, zone);
      if (goldDaily && left < times) return '今日剩余仙玉抽奖次数不足';
      if (role.gold < gold * times) return '仙玉不足';
      role.spendGold(gold * times);
      isGold = true;
      Object.assign(run, { gold_day: dayOf(zone.now()), gold_draws: (goldDaily ?? 0) - left + times });
    }
    run.draws += times;
    return isGold && bonus ? [{ ...bonus, num: bonus.num * times }] : [];
  }

  // ---- stages

  private statusOf(run: Readonly<DrawRun>, { at }: Step) {
    if (run.taken.includes(at)) return goalStatus.taken;
    return run.draws >= at ? goalStatus.due : goalStatus.open;
  }

  /** What a stage brings, now that it is taken; or why it can't be. */
  take(role: Role, stage: number): Gain[] | string {
    const step = this.parts.stages.find(({ at }) => at === stage);
    const status = step && this.statusOf(this.runOf(role), step);
    if (status !== goalStatus.due) return status === goalStatus.taken ? '奖励已领取' : '招募次数不足';
    this.enter(role).taken.push(stage);
    return step!.gains;
  }

  /** What was earned and not taken comes by letter. */
  sendDue(role: Role, zone: Zone, text = `道友在${this.parts.name}尚有奖励未领，特此奉上。`): void {
    const due = this.parts.stages.filter(step => this.statusOf(this.runOf(role), step) === goalStatus.due);
    if (!due.length) return;
    this.enter(role).taken.push(...due.map(({ at }) => at));
    sendEarned(role, { title: `${this.parts.name}奖励`, text, gains: due.flatMap(({ gains }) => gains) }, zone);
  }

  /** For the feature's `beat`: a run begins or is over. */
  readonly beat = (role: Role, zone: Zone): void => {
    const start = this.parts.startOf(role, zone);
    if (this.runOf(role).start === start) return;
    this.sendDue(role, zone);
    Object.assign(this.enter(role), { start, draws: 0, taken: [] });
    zone.store.touch(role);
  };
}
