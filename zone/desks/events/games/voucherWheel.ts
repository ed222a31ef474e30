import { NOTICE_TYPE } from '../../../../src/core/lists/BackpackConst.ts';
import { activityIds } from '../../../../src/features/events/activityHall/DesenoActivityConst.ts';
import type { Answer } from '../../../../src/net/schema/index.ts';
import { answer, type Desk, type Feature, push, refuse } from '../../../desk.ts';
import type { Role } from '../../../role.ts';
import { enterRun, runOf, sumDuring } from '../../../rules/events/runs.ts';
import { mostWins, record, spin, turns, wheelId, winOf, winsSince } from '../../../rules/events/wheel.ts';
import { Told } from '../../../server/told.ts';
import type { Zone } from '../../../zone.ts';
import { reward } from '../../items/bag.ts';

const { voucherWheel: activity } = activityIds;
const crystal = 88;
/** Who comes is told of the wins of half a day; who was busy elsewhere, of those of an hour. In milliseconds. */
const [halfDay, hour] = [12 * 3600_000, 3600_000];

type State = Omit<Answer<19363>, 'invest_log'>;

/** What clients know of a run, and until when they have heard of wins. */
const known = new Told<State>();
const heard = new Told<number>();

function stateOf(role: Readonly<Role>, zone: Zone): State | undefined {
  const run = runOf(role, activity, zone);
  return run && { activity_id: activity, unique_id: wheelId, start_time: run.start_time, end_time: run.end_time, times: run.count, crystal: sumDuring(role.charged_on, run) };
}

function list(role: Readonly<Role>, zone: Zone): Answer<19363> {
  const state = stateOf(role, zone) ?? refuse(12096, '活动已结束');
  known.set(role, state);
  return { ...state, invest_log: newsFor(role, Math.max(state.start_time * 1000, zone.now() - halfDay), zone).slice(-mostWins) };
}

/** Who has won since a moment: from now on the player knows it. */
function newsFor(role: Readonly<Role>, since: number, zone: Zone) {
  const wins = winsSince(role.zone_id, since, zone);
  heard.set(role, Math.max(zone.now(), since, wins.at(-1)?.time ?? 0));
  return wins;
}

function tellWins(role: Readonly<Role>, zone: Zone) {
  const since = heard.get(role);
  if (since === undefined || !runOf(role, activity, zone)) return;
  for (const win of newsFor(role, Math.max(since, zone.now() - hour), zone)) push(role, 19364, { activity_id: activity, ...win });
}

const desk = {
  19363: (role, { activity_id }, zone) => activity_id === activity ? list(role, zone) : refuse(12096, '活动已结束'),
  19365: (role, { activity_id }, zone) => {
    const run = activity_id === activity ? enterRun(role, activity, zone) : undefined;
    if (!run) refuse(19365, '活动已结束');
    const turn = turns[run.count] ?? refuse(19365, '已达到最大次数');
    if (sumDuring(role.charged_on, run) < turn.need_recharge) refuse(19365, '没有抽取次数');
    if (role.crystal < turn.invest) refuse(19365, '仙元不足');
    role.crystal -= turn.invest;
    run.count++;
    const piece = spin(turn);
    const win = winOf(role.name, turn, piece);
    reward(role, [{ base_id: crystal, num: win.gain_num }], NOTICE_TYPE.notice_type_19);
    record(win, zone);
    // The answer tells of it: told anew, the wheel would show its next pieces before it turns.
    known.set(role, stateOf(role, zone)!);
    return { res: 1, msg: '', activity_id, times: run.count, grid: piece.seat };
  },
} satisfies Desk;

/** A cat's wheel, which pays back more 仙元 than were put in. */
export const voucherWheel = {
  desk,
  tell(role, zone) {
    const [before, now] = [known.get(role), stateOf(role, zone)];
    if (!before || !now) return;
    if (before.start_time !== now.start_time || before.times !== now.times) push(role, 19363, list(role, zone));
    else if (before.crystal !== now.crystal) push(role, 19366, { activity_id: activity, crystal: now.crystal });
    known.set(role, now);
  },
  tellBehind: tellWins,
  beat: tellWins,
  missed: (role, zone) => stateOf(role, zone) ? [answer(19363, list(role, zone))] : [],
} satisfies Feature;
