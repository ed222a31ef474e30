/** What is paid for in the adventure: goods of its shops, and stakes. */
import type { Answer, AnswerNumber } from '../../../../src/net/schema/index.ts';
import { refuse } from '../../../desk.ts';
import type { Gain } from '../../items.ts';
import type { Role } from '../../../role.ts';
import type { AdventureRun } from '../../../roles/adventures/adventure.ts';

interface Price {
  purse: 'coin' | 'gold';
  num: number;
}

const purses = { coin: 4, gold: 2 };
const lacks = { coin: '灵石不足', gold: '仙玉不足' };

function pay(role: Role, { purse, num }: Price, command: AnswerNumber): void {
  if (role[purse] < num) refuse(command, lacks[purse]);
  if (purse === 'gold') role.spendGold(num);
  else role.coin -= num;
}

/** A good is paid for, once; answers what it is. */
export function sell(role: Role, run: AdventureRun, goods: Answer<11061>['list'], id: number, command: AnswerNumber): Gain {
  const one = goods.find(({ aid }) => aid === id) ?? refuse(command, '没有这件商品');
  if (one.is_sell) refuse(command, '商品已出售');
  pay(role, { purse: one.loss_item === purses.coin ? 'coin' : 'gold', num: one.loss_num }, command);
  run.sold.push(id);
  return { base_id: one.gain_item, num: one.gain_num };
}

/** From 1 on. */
const bets: readonly (Price | undefined)[] = [
  undefined, { purse: 'coin', num: 50_000 }, { purse: 'coin', num: 200_000 }, { purse: 'gold', num: 50 }, { purse: 'gold', num: 200 },
];

/** The stake of a bet leaves the purse; answers what it was. */
export function stake(role: Role, bet: number, command: AnswerNumber): Gain {
  const price = bets[bet] ?? refuse(command, '请先下注');
  pay(role, price, command);
  return { base_id: purses[price.purse], num: price.num };
}
