import table from '../../../resource/config/game/comb_data.json' with { type: 'json' };
import { NOTICE_TYPE } from '../../../src/core/lists/BackpackConst.ts';
import type { RecipeRow, SilkRecipeRow } from '../../../src/features/items/forge/CombModel.ts';
import type { Desk, Feature } from '../../desk.ts';
import { countCopies, useUpCopies } from '../../rules/heroes/growth.ts';
import { type Gain, isOfKind } from '../../rules/items.ts';
import type { Role } from '../../role.ts';
import { reward } from './bag.ts';

const recipes: Record<number, RecipeRow | undefined> = table[1];
const silks: Record<number, SilkRecipeRow | undefined> = table[5];
/** So many silk bags make another one. */
const silksNeeded = 3;

/** Numbers in the table of error codes. */
const errors = { coins: 3, tooFew: 5 };

/** What all there is on a page makes, from the lowest tier up: what comes out of one counts for the next. */
function plan(role: Readonly<Role>, group: number, type: number) {
  const made = new Map<number, number>();
  const used = new Map<number, number>();
  let coin = 0;
  for (const { type1, type2, loss: [{ base_id, num }], currency_loss: [price], gain: [target] } of Object.values(table[1])) {
    if (type1 !== type || type2 !== group) continue;
    const owned = countCopies(role, base_id);
    const passed = made.get(base_id) ?? 0;
    const affordable = Math.floor((role.coin - coin) / price.num);
    const count = Math.min(Math.floor((owned + passed) / num), affordable);
    if (count <= 0) continue;
    coin += count * price.num;
    made.set(target.base_id, count);
    // What was just made goes first.
    const taken = Math.min(passed, count * num);
    made.set(base_id, passed - taken);
    used.set(base_id, count * num - taken);
  }
  const list: Gain[] = [...made].filter(([, num]) => num > 0).map(([base_id, num]) => ({ base_id, num }));
  return { coin, used, list };
}

const desk = {
  17050: (role, { id, num }) => {
    const fail = (err_code: number) => ({ res: 0, err_code });
    const row = recipes[id];
    if (!row || num < 1) return fail(errors.tooFew);
    const { loss: [material], currency_loss: [price], gain: [target] } = row;
    if (countCopies(role, material.base_id) < material.num * num) return fail(errors.tooFew);
    if (role.coin < price.num * num) return fail(errors.coins);
    role.coin -= price.num * num;
    useUpCopies(role, material.base_id, material.num * num);
    reward(role, [{ base_id: target.base_id, num: target.num * num }], NOTICE_TYPE.combining);
    return { res: 1, err_code: 0 };
  },
  17052: (role, { group, type }) => {
    const { coin, list } = plan(role, group, type);
    return { coin, group, type, list };
  },
  17053: (role, { group, type }) => {
    const { coin, used, list } = plan(role, group, type);
    if (!list.length) return { res: 0, msg: '材料不足' };
    role.coin -= coin;
    for (const [baseId, num] of used) useUpCopies(role, baseId, num);
    reward(role, list, NOTICE_TYPE.combining);
    return { res: 1, msg: '' };
  },
  17054: (role, { aim_bid, cost_items }) => {
    const row = silks[aim_bid];
    const given = role.items.filter(({ id }) => cost_items.some(({ item_id }) => item_id === id));
    if (!row || cost_items.length !== silksNeeded || given.length !== silksNeeded) return { res: 0, msg: '锦囊不足' };
    if (!given.every(one => isOfKind(one.base_id, row))) return { res: 0, msg: '锦囊不足' };
    const price = row.currency_loss[0].num;
    if (role.coin < price) return { res: 0, msg: '灵石不足' };
    role.coin -= price;
    for (const one of given) role.take(one, 1);
    reward(role, [{ base_id: aim_bid, num: 1 }], NOTICE_TYPE.combining);
    return { res: 1, msg: '' };
  },
} satisfies Desk;

/** Several things, and some coins, make a better one. */
export const combining = { desk } satisfies Feature;
