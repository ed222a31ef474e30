import { NOTICE_TYPE } from '../../../../src/core/lists/BackpackConst.ts';
import { embattleType } from '../../../../src/core/lists/EmbattleConst.ts';
import { ERoundFightType } from '../../../../src/core/lists/FightConst.ts';
import { activityIds, EEnterType } from '../../../../src/features/events/activityHall/DesenoActivityConst.ts';
import type { AnswerNumber } from '../../../../src/net/schema/index.ts';
import { fightOnRecord } from '../../../battle/battle.ts';
import { sideOf } from '../../../battle/lineups.ts';
import { answer, type Desk, type Feature, push, refuse } from '../../../desk.ts';
import type { Role } from '../../../role.ts';
import { amount } from '../../../rules/amount.ts';
import { bossOf, bossSide, goods, points, prizes, rounds, shownStages, spoilsOf } from '../../../rules/events/bosses/eventBoss.ts';
import { buyFight, countFight, fightsLeft, mostHeld } from '../../../rules/events/bosses/fights.ts';
import { timesOf } from '../../../rules/events/calendar.ts';
import { atTurnOf, enterRun, type EventRun, runOf } from '../../../rules/events/runs.ts';
import { sell } from '../../../rules/events/shops.ts';
import { keptByClient } from '../../../server/told.ts';
import type { Zone } from '../../../zone.ts';
import { reward } from '../../items/bag.ts';

const { boss: activity } = activityIds;
const [closed, open, ended] = [0, 1, 2];
const over = '活动已结束';

const rules = '一、活动期间每日可挑战三次，另可用仙玉再购三次。\n二、每战五回合，魏将气血每损去一成，便得讨妖功绩十点；损得越多，所获奖励越厚。\n'
  + '三、讨妖功绩可在积分商城兑换奇珍；活动结束当日子时商城关闭，余下的功绩随之清零。';

const statusOf = (run: Readonly<EventRun> | undefined, zone: Zone) => !run ? closed : zone.seconds < run.end_time ? open : ended;

const state = keptByClient(19313, (role, zone) => {
  const run = runOf(role, activity, zone);
  const activity_status = statusOf(run, zone);
  const left = fightsLeft(role.event_boss, zone);
  return {
    activity_id: activity, entrance: EEnterType.midm, activity_status, end_time: run?.end_time ?? 0, score: run?.count ?? 0, fight_max_num: mostHeld,
    ...left, ...activity_status !== open && { remain_enter_num: 0, remain_buy_num: 0 }, boss_show_id: bossOf(zone), desc: rules,
    award: prizes,
  };
});

/** The player's run, while he can still fight in it. */
function fighting(command: AnswerNumber, role: Role, zone: Zone): EventRun {
  const run = enterRun(role, activity, zone);
  return run && statusOf(run, zone) === open ? run : refuse(command, over);
}

const desk = {
  19313: (role, _, zone) => state.list(role, zone),
  19314: (role, _, zone) => {
    const run = fighting(19314, role, zone);
    if (fightsLeft(role.event_boss, zone).remain_enter_num <= 0) refuse(19314, '今日挑战次数已用完');
    const enemy = bossSide(role.lev, zone);
    const { sides, report } = fightOnRecord({ type: ERoundFightType.hyBs, sides: [sideOf(role, embattleType.actBs), enemy], rounds }, zone);
    const life = enemy.fighters[0].life!;
    const damage = life - sides[1].fighters[0].hp!;
    const percent = Math.floor(100 * damage / life);
    countFight(role.event_boss, zone);
    run.count += percent;
    const spoils = spoilsOf(percent);
    role.gain(spoils);
    const brought = percent ? [{ base_id: points, num: percent }, ...spoils] : [];
    return [
      answer(17021, { notice_type: NOTICE_TYPE.battle, list: brought }), answer(19319, { show_award: shownStages }),
      answer(19314, { res: 1, msg: '', all_dmg: amount(damage) }), report, answer(19318, { score: run.count }),
    ];
  },
  19315: (role, _, zone) => {
    fighting(19315, role, zone);
    const obstacle = buyFight(role, role.event_boss, zone);
    if (obstacle) refuse(19315, obstacle);
    // The client counts along.
    state.list(role, zone);
    return { res: 1, msg: '购买成功', ...fightsLeft(role.event_boss, zone) };
  },
  19316: (role, _, zone) => {
    const run = runOf(role, activity, zone);
    return {
      end_time: timesOf(role, activity, zone)?.close_time ?? 0,
      buy_list: goods.map(({ gain, price, limit, lev = 1 }, index) => ({
        shop_id: index + 1, gain_bid: gain.base_id, gain_num: gain.num, limit_num: limit, cost_num: price, had_num: run?.bought[index + 1] ?? 0, buy_lev: lev,
      })),
    };
  },
  19317: (role, { shop_id, num }, zone) => {
    const run = enterRun(role, activity, zone) ?? refuse(19317, over);
    const one = goods[shop_id - 1];
    const sold = sell(role, { run, ware: one && { id: shop_id, ...one }, num, owned: run.count, currency: '讨妖功绩' });
    if (typeof sold === 'string') return refuse(19317, sold);
    run.count -= sold.price;
    reward(role, [sold.gain], NOTICE_TYPE.popup);
    push(role, 19318, { score: run.count });
    return { res: 1, msg: '', shop_id, num: run.bought[shop_id] };
  },
} satisfies Desk;

/** A hero gone astray whom all fight during a festival; what he loses is worth something. */
export const eventBoss = { desk, tell: state.tell, beat: atTurnOf(activity, () => {}) } satisfies Feature;
