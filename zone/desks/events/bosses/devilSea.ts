import table from '../../../../resource/config/game/devilsea_data.json' with { type: 'json' };
import { NOTICE_TYPE } from '../../../../src/core/lists/BackpackConst.ts';
import { embattleType } from '../../../../src/core/lists/EmbattleConst.ts';
import { ERoundFightType } from '../../../../src/core/lists/FightConst.ts';
import { taskGroup } from '../../../../src/features/events/devilSea/DevilSeaConst.ts';
import { EType } from '../../../../src/features/goals/tasks/AcvConst.ts';
import type { AnswerNumber } from '../../../../src/net/schema/index.ts';
import { fightOnRecord } from '../../../battle/battle.ts';
import { sideOf } from '../../../battle/lineups.ts';
import { answer, type Desk, type Feature, push, refuse } from '../../../desk.ts';
import type { Role } from '../../../role.ts';
import type { SeaRun } from '../../../roles/events/devilSea.ts';
import { amount } from '../../../rules/amount.ts';
import { dayOf } from '../../../rules/calendar.ts';
import { did } from '../../../rules/deeds.ts';
import { openBox, priceOfSeals, rewardCells, takeRewardCells, treasureIn, unseal } from '../../../rules/events/devilSea/board.ts';
import { battlesOfDay, bossSide, rankingKey, rounds, spoils, takeDamageRewards } from '../../../rules/events/devilSea/boss.ts';
import { handsOf, join, takePayments, turnDay } from '../../../rules/events/devilSea/run.ts';
import { isBoardOpen, isSeaOn } from '../../../rules/events/devilSea/times.ts';
import { gainOf, joined } from '../../../rules/items.ts';
import type { Sale } from '../../../rules/shops/pay.ts';
import { countPurchase, timesIn } from '../../../rules/shops/purchases.ts';
import { statesOf, takeTask, type TaskState, ToldTasks } from '../../../rules/tasks.ts';
import { keptByClient } from '../../../server/told.ts';
import type { Zone } from '../../../zone.ts';
import { reward } from '../../items/bag.ts';

const over = '活动已结束';
const toIds = (list: readonly number[]) => list.map(id => ({ id }));

/** What the player has in the run; refused once its part of the event is over. */
function seaOf(command: AnswerNumber, role: Role, zone: Zone, isOn = isSeaOn): SeaRun {
  if (!isOn(role, zone)) refuse(command, over);
  return role.devil_sea;
}

// ---- what the client keeps

const describeCells = (sea: SeaRun, cells: readonly number[]) => cells.map(id => ({ id, items: treasureIn(sea, id) }));

const board = keptByClient(19370, ({ devil_sea: sea }) => ({
  times: sea.unsealed, round: sea.round, get_times: sea.boxes,
  unlock_grid_list: describeCells(sea, Object.keys(sea.found).map(Number)), grid_award_list: rewardCells(sea),
}));

const boss = keptByClient(19375, ({ devil_sea: { damage, damage_rewards }, devil_sea_record }) =>
  ({ hurt: amount(damage), his_hurt: amount(devil_sea_record), hurt_award_ids: toIds(damage_rewards), unique_id: rankingKey }));

const payments = keptByClient(19378, ({ devil_sea: { yuan, yuan_rewards } }) => ({ charge_money: yuan, ids: toIds(yuan_rewards) }));

type Pack = { gift_id: number; gold?: number; purchase_times: number; limit_buy_type: number; award: string[] };
const packs: Pack[] = Object.values(table.devilseaGiftData);
const daily = 1;
/** Each day, or once for the whole run. */
const termOf = ({ limit_buy_type }: Pack, zone: Zone) => limit_buy_type === daily ? dayOf(zone.now()) : 0;
const timesBought = (role: Readonly<Role>, pack: Pack, zone: Zone) => timesIn(role.devil_sea.packs, pack.gift_id, termOf(pack, zone));

const purchases = keptByClient(19380, (role, zone) =>
  ({ buy_list: packs.map(pack => ({ gift_id: pack.gift_id, buy_times: timesBought(role, pack, zone) })) }));

const kept = [board, boss, payments, purchases];

const saleOf = (pack: Pack): Sale => ({
  obstacle(role, zone) {
    if (!isSeaOn(role, zone)) return over;
    if (timesBought(role, pack, zone) >= pack.purchase_times) return '购买次数已用完';
    return role.gold < (pack.gold ?? 0) ? '仙玉不足' : undefined;
  },
  deliver(role, zone) {
    role.spendGold(pack.gold ?? 0);
    countPurchase(role.devil_sea.packs, pack.gift_id, termOf(pack, zone));
    reward(role, pack.award.map(gainOf), NOTICE_TYPE.popup);
  },
});

// ---- tasks

const told = new ToldTasks();
/** None while nothing runs. */
const tasksOf = (role: Role): TaskState[] =>
  role.devil_sea.start ? handsOf(role.devil_sea).flatMap(({ hand, tasks }) => statesOf(role, hand, tasks)) : [];

function listTasks(role: Role) {
  const states = tasksOf(role);
  told.mark(role, states);
  return { type: taskGroup, task_list: states.map(({ id, status, progress: value }) => ({ id, status, value })) };
}

const desk = {
  19370: (role, _, zone) => {
    join(role, zone);
    return board.list(role, zone);
  },
  19371: (role, { times }, zone) => {
    const sea = seaOf(19371, role, zone, isBoardOpen);
    if (times < 1) refuse(19371, '次数有误');
    const { base_id, num } = priceOfSeals(sea, times);
    if (!num) refuse(19371, '封印已尽数解开，请先领取奖励');
    if (role.count(base_id) < num) refuse(19371, '沉海古珠不足');
    role.spend(base_id, num);
    const before = rewardCells(sea);
    const cells = unseal(sea, times);
    did(role, EType.devilsea_treasure, cells.length);
    reward(role, joined(cells.flatMap(cell => treasureIn(sea, cell))));
    // The client counts along.
    board.list(role, zone);
    const changed = rewardCells(sea).filter(({ state }, index) => state !== before[index].state);
    return [
      answer(19371, { res: 1, msg: '', times: sea.unsealed, unlock_grid_list: describeCells(sea, cells) }),
      answer(19374, { list: changed.map(({ id, state }) => ({ id, state })) }),
    ];
  },
  19372: (role, _, zone) => {
    const { ids, gains } = takeRewardCells(seaOf(19372, role, zone, isBoardOpen));
    if (!ids.length) refuse(19372, '暂无可领取的奖励');
    reward(role, joined(gains), NOTICE_TYPE.popup);
    // Another board may lie there now.
    return [answer(19372, { res: 1, msg: '', grid_id_list: ids.map(grid_id => ({ grid_id })) }), answer(19370, board.list(role, zone))];
  },
  19373: (role, _, zone) => {
    const sea = seaOf(19373, role, zone, isBoardOpen);
    reward(role, openBox(sea) ?? refuse(19373, '解封次数不足'), NOTICE_TYPE.popup);
    return { res: 1, msg: '', times: sea.unsealed, get_times: sea.boxes };
  },
  19375: (role, _, zone) => boss.list(role, zone),
  19376: (role, _, zone) => {
    const sea = seaOf(19376, role, zone);
    if (sea.battles >= battlesOfDay) refuse(19376, '今日挑战次数已用完，明日再来');
    const enemy = bossSide();
    const { sides, report } = fightOnRecord({ type: ERoundFightType.devilsea, sides: [sideOf(role, embattleType.devilsea), enemy], rounds }, zone);
    const damage = enemy.fighters[0].life! - sides[1].fighters[0].hp!;
    sea.battles++;
    sea.damage += damage;
    sea.best_day = Math.max(sea.best_day, sea.damage);
    role.devil_sea_record = Math.max(role.devil_sea_record, sea.damage);
    did(role, EType.devilsea_challenge);
    did(role, EType.devilsea_challenge_damage, damage);
    reward(role, [...spoils], NOTICE_TYPE.battle);
    return [answer(19376, { res: 1, msg: '', hurt: amount(damage) }), report];
  },
  19377: (role, _, zone) => {
    const sea = seaOf(19377, role, zone);
    const gains = takeDamageRewards(sea);
    if (!gains.length) refuse(19377, '暂无可领取的奖励');
    reward(role, joined(gains), NOTICE_TYPE.popup);
    return { res: 1, msg: '', hurt_award_ids: toIds(sea.damage_rewards) };
  },
  19378: (role, _, zone) => payments.list(role, zone),
  19379: (role, { id }, zone) => {
    const sea = seaOf(19379, role, zone);
    if (sea.yuan_rewards.includes(id)) refuse(19379, '奖励已领取');
    const gains = takePayments(sea, id);
    if (!gains.length) refuse(19379, '累充数额不足');
    reward(role, gains, NOTICE_TYPE.popup);
    return { res: 1, msg: '', id };
  },
  19380: (role, _, zone) => purchases.list(role, zone),
  30040: (role, { type }) => type === taskGroup ? listTasks(role) : refuse(12096, '没有这组试炼'),
  30041: (role, { type, id }, zone) => {
    const sea = seaOf(30041, role, zone);
    const task = handsOf(sea).map(({ hand, tasks }) => takeTask(role, hand, tasks, id)).find(one => one) ?? refuse(30041, '试炼尚未完成');
    reward(role, task.gains);
    return { res: 1, msg: '', type, id };
  },
} satisfies Desk;

/** The devil sea: a board of seals, a boss, and what runs beside them for a week. */
export const devilSea = {
  desk,
  sales: Object.fromEntries(packs.map(pack => [pack.gift_id, saleOf(pack)])),
  tell(role, zone) {
    for (const one of kept) one.tell(role, zone);
    if (!told.knows(role)) return;
    for (const { id, status, progress: value } of told.steps(role, tasksOf(role))) push(role, 30042, { type: taskGroup, id, status, value });
  },
  charged(role, yuan, zone) {
    if (isSeaOn(role, zone)) role.devil_sea.yuan += yuan;
  },
  newDay(role, zone) {
    turnDay(role, zone);
    if (told.knows(role)) push(role, 30040, listTasks(role));
  },
} satisfies Feature;
