import { ERoundFightType } from '../../../src/core/lists/FightConst.ts';
import { quickMinutes } from '../../../src/features/battles/campaign/yield.ts';
import { answers } from '../../../src/net/schema/index.ts';
import { emptyRecord } from '../../../src/net/schema/kinds.ts';
import { EType } from '../../../src/features/goals/tasks/AcvConst.ts';
import { battle } from '../../battle/battle.ts';
import { sideOfUnit } from '../../battle/lineups.ts';
import { dayOf } from '../../rules/calendar.ts';
import {
  advance, awards, campaignOf, chapters, earnedIn, gainsOf, idleMinutes, isBeaten, mostMinutes, passAll, payIdling, quickIdles,
  quickIdlesLeft, quickPricesOf, stages, startIdling, waitingChapter,
} from '../../rules/battles/campaign.ts';
import { did } from '../../rules/deeds.ts';
import { answer, type Desk, type Feature, type Message, type Orders, push, refuse } from '../../desk.ts';
import type { Gain } from '../../rules/items.ts';
import type { Role } from '../../role.ts';
import { Told } from '../../server/told.ts';
import type { Zone } from '../../zone.ts';
import { reward } from '../items/bag.ts';

/** How the client shows what was earned: by idling, or at once. */
const [collected, atOnce] = [1, 2];
/** A challenge that doesn't take place. */
const refused = 2;
/** What beating a boss brings, besides experience: so many minutes' coin, and so many that heroes have practised. */
const [coinMinutes, practiceMinutes] = [60, 10];

const earned = (type: number, minutes: number, list: Gain[]) => answer(14106, { type, res: minutes * 60, list });

/** Why a role can't challenge the boss of its stage; "" if it can. */
function obstacle(role: Readonly<Role>): string {
  if (waitingChapter(role)) return '请先开启下一章';
  if (role.is_stage_beaten) return '全部关卡已挑战成功';
  return role.lev < stages[role.stage]!.lev_limit ? '等级不足，请提升等级！' : '';
}

/** For how long idling earns, as clients know it. */
const mostTold = new Told<number>();

function base(role: Role, zone: Zone) {
  mostTold.set(role, mostMinutes(role));
  return campaignOf(role, zone);
}

const desk = {
  14101: (role, _, zone) => base(role, zone),
  14102: (role, _, zone): Message[] => {
    const msg = obstacle(role);
    if (msg) return [answer(14102, { res: refused, msg, pass_all: passAll(role), next_id: role.stage })];
    const id = role.stage;
    const { unit_id, boss_exp, pm_coin, pm_hero_exp } = stages[id]!;
    const spoils = [
      { base_id: 1, num: boss_exp }, { base_id: 4, num: pm_coin * coinMinutes }, { base_id: 13, num: pm_hero_exp * practiceMinutes },
    ];
    const { isWon, messages } = battle(role, sideOfUnit(unit_id), ERoundFightType.hangup, zone, spoils);
    if (isWon) advance(role);
    messages.push(answer(14102, { res: Number(isWon), msg: '', pass_all: passAll(role), next_id: role.stage }));
    if (isWon && awards.get(id)?.reward) messages.push(answer(14107, { guard_ids: [{ id }] }));
    return messages;
  },
  14103: (role, _, zone) => {
    const minutes = idleMinutes(role, zone);
    if (!minutes) refuse(14103, '挂机时间不足一分钟');
    const gains = payIdling(role, minutes, zone);
    role.idle_since = zone.seconds;
    return [answer(14103, { res: 1, msg: '', last_time: role.idle_since }), earned(collected, minutes, gains)];
  },
  14104: (role, { id }) => {
    const award = awards.get(id)?.reward ?? refuse(14104, '没有这份奖励');
    if (!isBeaten(role, id)) refuse(14104, '尚未通关');
    if (role.boss_awards.includes(id)) refuse(14104, '奖励已经领取');
    role.boss_awards.push(id);
    reward(role, gainsOf(award));
    const isLast = role.boss_awards.length === [...awards.values()].filter(row => row.reward).length;
    return { res: 1, msg: '', id, reward_all: Number(isLast) };
  },
  14105: (role, _, zone) => {
    const times = quickIdles(role, zone);
    const price = quickPricesOf(role, zone)[times] ?? refuse(14105, '次数已满！');
    if (role.gold < price) refuse(14105, '仙玉不足');
    role.spendGold(price);
    role.quick_idles = { day: dayOf(zone.now()), times: times + 1 };
    did(role, EType.qckF);
    const gains = payIdling(role, quickMinutes, zone);
    return [answer(14105, { res: 1, msg: '', ...quickIdlesLeft(role, zone) }), earned(atOnce, quickMinutes, gains)];
  },
  14108: (role, { chapter_id }) => {
    if (!chapter_id || chapter_id !== waitingChapter(role)) refuse(14108, '这一章还不能开启');
    role.stage = parseInt(chapters[chapter_id]!.list);
    role.is_stage_beaten = false;
    return { res: 1, msg: '', next_id: role.stage };
  },
  14109: (role, { ids }) => {
    const wanted = [...new Set(ids.map(({ id }) => id))];
    const due = wanted.filter(id => awards.get(id)?.show_sign && isBeaten(role, id) && !role.stage_gifts.includes(id));
    if (!due.length) refuse(14109, '没有可领取的奖励');
    role.stage_gifts.push(...due);
    reward(role, due.flatMap(id => gainsOf(awards.get(id)!.reward_2)));
    return { res: 1, msg: '', ids: role.stage_gifts.map(id => ({ id })) };
  },
  14110: (role, _, zone) => ({ list: earnedIn(role, idleMinutes(role, zone), zone).map(gain => ({ ...gain, bind: 0 })) }),
  // No such tasks are given.
  14120: () => emptyRecord(answers[14120]),
} satisfies Desk;

const orders = {
  主线关卡跳关: (role, [word], zone) => {
    const stage = Number(word);
    if (!stages[stage]) refuse(12096, `关卡须为1至${Object.keys(stages).length}`);
    Object.assign(role, { stage, is_stage_beaten: false });
    return answer(14101, campaignOf(role, zone));
  },
  主线关卡增加挂机时间: (role, [word], zone) => {
    const seconds = Number(word);
    if (!Number.isInteger(seconds) || seconds < 1 || seconds >= role.idle_since) refuse(12096, '请输入秒数');
    role.idle_since -= seconds;
    return answer(14101, campaignOf(role, zone));
  },
} satisfies Orders;

/** The idle campaign. */
export const hangup = {
  desk, orders,
  // A higher rank lets him idle for longer.
  tell(role, zone) {
    const known = mostTold.get(role);
    if (known !== undefined && known !== mostMinutes(role)) push(role, 14101, base(role, zone));
  },
  newDay: startIdling,
  missed: (role, zone) => [answer(14101, base(role, zone))],
} satisfies Feature;
