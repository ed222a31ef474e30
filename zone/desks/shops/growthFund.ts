/*
 * Sells a fund grade by grade and pays its rewards as the player's level rises. `role.growth_fund`
 * is the shared state: the sale sets `isBought`, and request 30114 then takes reached rungs from
 * that grade's ladder. Once the ladder is done and a further grade exists, the state is replaced
 * by that grade, unbought, which opens its sale.
 */
import table from '../../../resource/config/game/welfare_data.json' with { type: 'json' };
import type { Answer } from '../../../src/net/schema/index.ts';
import { type Desk, type Feature, refuse } from '../../desk.ts';
import { gainOf } from '../../rules/items.ts';
import { Ladder } from '../../rules/shops/ladders.ts';
import type { Sale } from '../../rules/shops/pay.ts';
import type { Role } from '../../role.ts';
import { keptByClient } from '../../server/told.ts';
import { joined, reward } from '../items/bag.ts';

const grades = Object.values(table[6]);

/** What each grade pays, from level to level. */
const ladders = new Map(grades.map(({ type }) => [type, new Ladder(Object.values(table[5]).filter(row => row.type === type), ({ level }) => level)]));

/** The ladder of the grade that a player has, and how far he is on it. */
const ladderOf = ({ growth_fund }: Readonly<Role>) => ladders.get(growth_fund.grade)!;
/**
 * Without a purchase there is no reached level, whatever the player's own level, so nothing can be
 * taken.
 */
const reachedBy = ({ growth_fund, lev }: Readonly<Role>) => growth_fund.isBought ? lev : undefined;

const record = keptByClient(30112, (role): Answer<30112> => {
  const { grade, isBought, taken } = role.growth_fund;
  const ladder = ladderOf(role);
  const levels = ladder.rungs.map(rung => ({
    fund_id: rung.id, is_reach: Number(ladder.isReached(rung, reachedBy(role))), is_reward: Number(taken.includes(rung.id)),
  }));
  return { grade, fund_list: isBought ? levels : [] };
});

/** Each grade is sold once the one below has paid all. */
const saleOf = (grade: number): Sale => ({
  obstacle({ growth_fund }) {
    // On grade 1, the sale of grade 2 asks him to take the remaining rewards first; on grade 2,
    // that of grade 1 counts as bought.
    if (growth_fund.grade !== grade) return growth_fund.grade > grade ? '已经购买过了' : '请先领完上一档成长基金';
    return growth_fund.isBought ? '已经购买过了' : undefined;
  },
  deliver: role => void (role.growth_fund.isBought = true),
});

const desk = {
  30112: (role, _, zone) => record.list(role, zone),
  30114: (role, { fund_id }) => {
    const fund = role.growth_fund;
    const ladder = ladderOf(role);
    // A `fund_id` of 0 becomes undefined, which takes all reached rungs at once. `take` also notes
    // them in `fund.taken`, which `isDone` reads below.
    const rungs = ladder.take(reachedBy(role), fund.taken, fund_id || undefined);
    if (!rungs.length) refuse(30114, fund.isBought ? '没有可领取的奖励' : '尚未购买成长基金');
    reward(role, joined(rungs.flatMap(({ award }) => award.map(gainOf))));
    // After the last grade there is no next ladder, so the fund stays bought and its sale keeps
    // refusing.
    const isGradeOver = ladder.isDone(fund.taken) && ladders.has(fund.grade + 1);
    if (isGradeOver) role.growth_fund = { grade: fund.grade + 1, isBought: false, taken: [] };
    return { res: 1, msg: '', reward_all: Number(isGradeOver), fund_ids: rungs.map(({ id }) => ({ fund_id: id })) };
  },
} satisfies Desk;

/** The growth fund: bought by grades, it pays for levels. */
export const growthFund = {
  desk, tell: record.tell, sales: Object.fromEntries(grades.map(({ id, type }) => [id, saleOf(type)])),
} satisfies Feature;
