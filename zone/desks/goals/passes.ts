import { NOTICE_TYPE } from '../../../src/core/lists/BackpackConst.ts';
import { ZhanLingType } from '../../../src/core/lists/RechargeConst.ts';
import type { Answer } from '../../../src/net/schema/index.ts';
import { type Desk, type Feature, refuse } from '../../desk.ts';
import { isSeaOn } from '../../rules/events/devilSea/times.ts';
import { heldBy, takeTerm, type Term, terms } from '../../rules/goals/passes.ts';
import type { Sale } from '../../rules/shops/pay.ts';
import type { Role } from '../../role.ts';
import { keptByClient } from '../../server/told.ts';
import { reward } from '../items/bag.ts';

/** What each kind of pass counts; a kind that isn't here hasn't begun. */
const counts: Record<number, ((role: Readonly<Role>) => number) | undefined> = {
  [ZhanLingType.zhanLingType_1]: role => role.realm_lv,
  [ZhanLingType.zhanLingType_2]: role => role.trial.merits,
  [ZhanLingType.zhanLingType_3]: role => role.devil_sea.points,
};

const toIds = (list: readonly number[]) => list.map(id => ({ id }));

function describe(role: Role, type: number): Answer<12321> {
  return {
    type, val: counts[type]!(role), list: terms.filter(term => term.type === type).map(term => {
      const { is_bought, free, paid } = heldBy(role, term);
      return { term_id: term.term_id, is_buy: Number(is_bought), general_ids: toIds(free), advanced_ids: toIds(paid), expire_time: 0 };
    }),
  };
}

/** By their kinds. */
const kept = new Map(Object.keys(counts).map(type => [Number(type), keptByClient(12321, role => describe(role, Number(type)))]));

/** A term is sold as soon as it has begun: with the last step of the one before. */
const saleOf = (term: Term): Sale => ({
  obstacle(role, zone) {
    if (term.type === ZhanLingType.zhanLingType_3 && !isSeaOn(role, zone)) return '活动已结束';
    const before = terms.find(({ type, term_id }) => type === term.type && term_id === term.term_id - 1);
    if (role.pass_terms[term.id]?.is_bought) return '已购买战令';
    return before && counts[term.type]!(role) < before.ladder.rungs.at(-1)!.val ? '本期战令尚未开启' : undefined;
  },
  deliver: role => void (heldBy(role, term).is_bought = true),
});

const desk = {
  12321: (role, { type }, zone) => kept.get(type)?.list(role, zone),
  12322: (role, { type, term_id }) => {
    const term = terms.find(one => one.type === type && one.term_id === term_id) ?? refuse(12322, '没有这一期战令');
    const gains = takeTerm(role, term, counts[type]!(role));
    if (!gains.length) refuse(12322, '暂无可领取的奖励');
    reward(role, gains, NOTICE_TYPE.popup);
    return { res: 1, msg: '', type };
  },
} satisfies Desk;

/** Battle passes: rewards for what a player reaches, and more of them for who has paid for a term. */
export const passes = {
  desk,
  tell: (role, zone) => kept.forEach(one => one.tell(role, zone)),
  missed: (role, zone) => [...kept.values()].flatMap(one => one.missed(role, zone)),
  sales: Object.fromEntries(terms.map(term => [term.charge_id, saleOf(term)])),
} satisfies Feature;
