import { embattleType } from '../../../../src/core/lists/EmbattleConst.ts';
import { ERoundFightType } from '../../../../src/core/lists/FightConst.ts';
import { activityIds } from '../../../../src/features/events/activityHall/DesenoActivityConst.ts';
import { fightOnRecord } from '../../../battle/battle.ts';
import { sideOf } from '../../../battle/lineups.ts';
import { answer, type Desk, type Feature, refuse } from '../../../desk.ts';
import type { Role } from '../../../role.ts';
import { yearBeast as fresh } from '../../../roles/events/yearBeast.ts';
import { buyFight, countFight, fightsLeft } from '../../../rules/events/bosses/fights.ts';
import { beastSide, beaten, buffOf, endOfFights, prizeFor, rankOf, slotsOf, standingsOf, takeBox } from '../../../rules/events/bosses/yearBeast.ts';
import { timesOf } from '../../../rules/events/calendar.ts';
import type { Gain } from '../../../rules/items.ts';
import { sendEarned } from '../../../rules/letters.ts';
import { keptByClient } from '../../../server/told.ts';
import type { Zone } from '../../../zone.ts';
import { reward } from '../../items/bag.ts';

const [closed, open, settling] = [0, 1, 2];
const over = '活动已结束';
const mostShown = 100;

const statusOf = ({ year_beast: { start } }: Readonly<Role>, zone: Zone) =>
  !start ? closed : zone.seconds < endOfFights(start) ? open : settling;

const state = keptByClient(19201, (role, zone) => {
  const { year_beast: { start, score, difficulty, box, fights } } = role;
  const activity_status = statusOf(role, zone);
  const times = timesOf(role, activityIds.yearBeast, zone);
  const { remain_enter_num, remain_buy_num } = activity_status === open ? fightsLeft(fights, zone) : { remain_enter_num: 0, remain_buy_num: 0 };
  return {
    res: 1, msg: '', unique_id: start, activity_status, end_time: times?.end_time ?? 0, close_time: times?.close_time ?? 0, score,
    difficulty_lev: difficulty, remain_enter_num, remain_buy_num, box_type: box, buff_list: slotsOf(role).map(id => ({ id })),
  };
});

// ---- from run to run

/** The fights are over: he gains by his rank. */
function settle(role: Role, zone: Zone) {
  const rank = rankOf(role, standingsOf(role, zone));
  role.year_beast.is_settled = true;
  if (rank) sendEarned(role, { title: '年兽排行奖励', text: `年兽已退，道友位列第${rank}名，特奉上奖励。`, gains: prizeFor(rank) }, zone);
}

/** The boxes that he has earned and not taken. */
function leave(role: Role, zone: Zone) {
  const gains: Gain[] = [];
  for (let box = takeBox(role); box; box = takeBox(role)) gains.push(...box);
  sendEarned(role, { title: '年兽积分奖励', text: '年兽已退，道友尚有除岁匣未领，特此奉上。', gains }, zone);
}

/** A run begins for a player, is settled or is over. */
function turn(role: Role, zone: Zone) {
  const own = role.year_beast;
  const start = timesOf(role, activityIds.yearBeast, zone)?.start_time ?? 0;
  const isDue = own.start > 0 && !own.is_settled && zone.seconds >= endOfFights(own.start);
  if (!isDue && own.start === start) return;
  if (isDue) settle(role, zone);
  if (own.start !== start) {
    if (own.start) leave(role, zone);
    const { score, before } = own;
    role.year_beast = { ...fresh().year_beast, start, before: own.start ? { start: own.start, score } : before };
  }
  zone.store.touch(role);
}

const desk = {
  19201: (role, _, zone) => {
    turn(role, zone);
    return state.list(role, zone);
  },
  19202: (role, { opera_type, buff_id }, zone) => {
    const buff = buffOf(buff_id);
    const slots = slotsOf(role);
    if (statusOf(role, zone) !== open) refuse(19202, over);
    if (!buff || buff.group > slots.length) refuse(19202, '此增益尚未解锁');
    const isChosen = slots[buff.group - 1] === buff.id;
    if (isChosen !== !opera_type) refuse(19202, isChosen ? '已选择此增益' : '尚未选择此增益');
    slots[buff.group - 1] = opera_type ? buff.id : 0;
    role.year_beast.buffs = slots;
    return { res: 1, msg: '' };
  },
  // The buffs are known from the moment when they were chosen.
  19203: (role, _, zone) => {
    const { fights } = role.year_beast;
    if (statusOf(role, zone) !== open) refuse(19203, over);
    if (fightsLeft(fights, zone).remain_enter_num <= 0) refuse(19203, '今日挑战次数已用完');
    const { isWon, report } = fightOnRecord({ type: ERoundFightType.actBs, sides: [sideOf(role, embattleType.actBs), beastSide(role)] }, zone);
    countFight(fights, zone);
    const { add_score, add_lev, opened } = isWon ? beaten(role) : { add_score: 0, add_lev: 0, opened: [] };
    return [answer(19203, { res: 1, msg: '' }), answer(19204, {
      res: 1, msg: '', is_win: Number(isWon), difficulty_lev: role.year_beast.difficulty, add_lev, add_score, unlock_buff_list: opened.map(id => ({ id })),
    }), report];
  },
  19205: (role, _, zone) => {
    if (statusOf(role, zone) === closed) refuse(19205, over);
    reward(role, takeBox(role) ?? refuse(19205, '积分不足'));
    return { res: 1, msg: '' };
  },
  19206: (role, _, zone) => {
    const standings = standingsOf(role, zone);
    return {
      res: 1, msg: '', my_rank: rankOf(role, standings), my_score: role.year_beast.score,
      rank_list: standings.slice(0, mostShown).map(({ one: { rid, name, lev, looks }, score }, index) => ({ rank: index + 1, role_id: rid, name, lev, score, looks })),
    };
  },
  19207: (role, _, zone) => ({ res: 1, msg: '', my_rank: rankOf(role, standingsOf(role, zone)) }),
  19208: (role, _, zone) => {
    const obstacle = statusOf(role, zone) === open ? buyFight(role, role.year_beast.fights, zone) : over;
    if (obstacle) refuse(19208, obstacle);
    // The client counts along.
    state.list(role, zone);
    return { res: 1, msg: '' };
  },
} satisfies Desk;

/** The beast of the year's end, which players make as strong as they dare. */
export const yearBeast = { desk, tell: state.tell, missed: state.missed, beat: turn } satisfies Feature;
