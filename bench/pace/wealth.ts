/** What a player has got so far is worth, in gold. */
import combining from '../../resource/config/game/comb_data.json' with { type: 'json' };
import { quickMinutes } from '../../src/features/battles/campaign/yield.ts';
import { ECjType } from '../../src/core/lists/RechargeConst.ts';
import { FAMOUS_ONCE_GOLD } from '../../src/core/lists/RecruitConst.ts';
import { sentName } from '../../src/core/role/roleFields.ts';
import { stages } from '../../zone/rules/battles/campaign.ts';
import type { Role } from '../../zone/role.ts';
import { goods } from '../../zone/rules/shops/shops.ts';

const worths: Record<string, number | undefined> = {
  gold: 1, crystal: 10, devilcrystal: 1, honour: .8, sword_door_score: .8, zl_score: .8, reputation: .1, energy: .6, prestige: .5, exploit: .4,
  contribution: .3, travel: .1, ancient_iron: 2, knife_stone: .02,
};
const currencies = Object.entries(worths).map(([label, worth]) => ({ purse: sentName(label), worth: worth! }));
/** The coin of one quick idling; as much is its experience for heroes. */
const idled = 20;

/** By item: the least that it is sold for. */
const items = new Map<number, number>();
for (const row of Object.values(goods)) {
  const { base_id, num: count = 1, today_buy_loss } = row!;
  const { label = '', num = 0 } = Object.values(today_buy_loss).at(-1)!.loss[0];
  const price = (worths[label] ?? Infinity) * num / count;
  if (price < (items.get(base_id) ?? Infinity)) items.set(base_id, price);
}
/** Tokens for draws, and what stands in for heroes: rewards are reckoned with these. */
for (const [id, worth] of [[1000080, FAMOUS_ONCE_GOLD], [1000120, 300], [1001160, 300], [1000240, 300], [1002150, 1200], [1002070, 1500]]) {
  items.set(id, worth);
}
/** Coins for bets are changed into such tokens too. */
items.set(1000170, FAMOUS_ONCE_GOLD / 100);
/** Pearls and spades are only as good as what they lead to. */
for (const id of [1000040, 1000320]) items.delete(id);
/** What opens to coin, and to experience for heroes. */
const [purse, potion, small] = [1002110, 1002100, 1002010];
for (const id of [purse, potion, small]) items.delete(id);

/** God animals are as good as all their pieces. */
const wholes = new Map(Object.entries(combining[6]).map(([id, { num, god_animal_id }]) => [god_animal_id, num * items.get(Number(id))!]));

/** His purse, his bag, his god animals, and the heroes that he has drawn for gold. */
export function wealthOf(role: Readonly<Role>): number {
  const { pm_coin, pm_hero_exp } = stages[role.stage]!;
  const [coin, experience] = [pm_coin, pm_hero_exp].map(perMinute => idled / perMinute / quickMinutes);
  const opened = new Map([[purse, 10_000 * coin], [potion, 5000 * experience], [small, 300 * experience]]);
  const owned = role as unknown as Record<string, number | undefined>;
  const money = currencies.reduce((sum, { purse, worth }) => sum + Number(owned[purse] ?? 0) * worth, 0);
  const things = role.items.reduce((sum, { base_id, quantity }) => sum + quantity * (opened.get(base_id) ?? items.get(base_id) ?? 0), 0);
  const artefacts = role.god_animals.reduce((sum, { base_id }) => sum + wholes.get(base_id)!, 0);
  return money + things + artefacts + role.coin * coin + role.hero_exp * experience + (role.draws[ECjType.jg3]?.all ?? 0) * FAMOUS_ONCE_GOLD;
}
