/** Rewards for coming so far during an event: each can be taken once, and what is left comes by letter. */
import { goalStatus } from '../../../src/features/events/activityHall/goals.ts';
import type { Role } from '../../role.ts';
import type { Zone } from '../../zone.ts';
import { type Gain, gainOf } from '../items.ts';
import { sendEarned } from '../letters.ts';
import { atTurnOf, enterRun, type EventRun, runOf } from './runs.ts';

/** So much brings these. */
export interface Step {
  at: number;
  /** What it is taken by, where two of an event stand as high. */
  id?: number;
  gains: Gain[];
}

/** One as tables write its gains. */
export const step = (at: number, ...gains: string[]): Step => ({ at, gains: gains.map(gainOf) });

interface Parts {
  activity: number;
  steps: readonly Step[];
  /** How far a player has come in a run, or towards one of its steps. */
  total: (role: Readonly<Role>, run: Readonly<EventRun>, at: number, zone: Zone) => number;
  /** What the player calls it. */
  name: string;
  /** What else happens when a run is over. */
  end?: (role: Role, zone: Zone) => void;
}

const idOf = ({ id, at }: Step) => id ?? at;

export class EventLadder {
  /** For the feature's `beat`. */
  readonly beat: (role: Role, zone: Zone) => void;

  constructor(private readonly parts: Parts) {
    this.beat = atTurnOf(parts.activity, (role, run, zone) => this.leave(role, run, zone));
  }

  /** How far a player is, and how each step stands, as clients are told; nothing is reached while it doesn't run. */
  describe(role: Readonly<Role>, zone: Zone) {
    const { activity, steps, total } = this.parts;
    const run = runOf(role, activity, zone);
    return {
      status: Number(!!run), end_time: run?.end_time ?? 0, total: run ? total(role, run, 0, zone) : 0,
      steps: steps.map(step => ({ at: step.at, status: run ? this.statusOf(role, run, step, zone) : goalStatus.open,
        items: step.gains.map(({ base_id, num: quantity }) => ({ base_id, quantity })) })),
    };
  }

  /** What a step brings, now that it is taken; or why it can't be. */
  take(role: Role, id: number, zone: Zone): Gain[] | string {
    const run = enterRun(role, this.parts.activity, zone);
    const step = this.parts.steps.find(one => idOf(one) === id);
    if (!run || !step) return '活动已结束';
    const status = this.statusOf(role, run, step, zone);
    if (status !== goalStatus.due) return status === goalStatus.taken ? '奖励已领取' : '尚未达成条件';
    run.taken.push(id);
    return step.gains;
  }

  /** The run is over: what is left comes by letter. */
  private leave(role: Role, run: EventRun, zone: Zone) {
    const { steps, name, end } = this.parts;
    end?.(role, zone);
    const gains = steps.filter(step => this.statusOf(role, run, step, zone) === goalStatus.due).flatMap(step => step.gains);
    sendEarned(role, { title: `${name}奖励`, text: `${name}已结束，道友尚有奖励未领，特此奉上。`, gains }, zone);
  }

  private statusOf(role: Readonly<Role>, run: Readonly<EventRun>, step: Step, zone: Zone) {
    if (run.taken.includes(idOf(step))) return goalStatus.taken;
    return this.parts.total(role, run, step.at, zone) >= step.at ? goalStatus.due : goalStatus.open;
  }
}
