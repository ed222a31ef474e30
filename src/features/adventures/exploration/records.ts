/** Operations of the controller: what the server has told, as its screens read it. */
import { g } from '../../../core/g.ts';
import type { int64 } from '../../../net/int64.ts';
import type { Answer } from '../../../net/schema/index.ts';
import type { RankRewards } from '../../contests/rankings/RankRwCtrl.ts';
import type { ElrFightInfo, ElrItem, ElrRanking, ElrRankRow, ElrState } from './ElrConst.ts';

const itemOf = (base_id: number, quantity: number): ElrItem => ({ base_id, quantity, base_data: g.PropsCtrl.getItemDataConfigByBaseId(base_id) });
const itemsOf = (list: { base_id: number; num: number }[]) => list.map(({ base_id, num }) => itemOf(base_id, num));

export const stateOf = (answer: Answer<20601>): ElrState => ({
  eTime: answer.end_time, cLyr: answer.layer, opSt: answer.is_activity_open, isDif: answer.is_set_mod === 1, isAwrd: answer.is_set_award === 1,
  cDif: answer.diff, nums0: answer.trigrams_num, nums1: answer.eyes_num, nums2: answer.gualing_num, nums3: answer.max_galing_num,
  nums4: answer.trigrams_money, nums5: answer.reset_diff_cost, nums6: answer.next_layer, nums7: answer.cur_box_award, nums8: answer.next_box_award,
  nums9: answer.had_trigrams_num, nums10: answer.layer_trigrams_num, rsItem: itemOf(answer.reset_layer_bid, answer.reset_layer_num),
  awrdLs: answer.award_type.map(({ type: aType, base_id, num }) => ({ aType, item: itemOf(base_id, num) })), nAwrdLs: itemsOf(answer.next_award_list),
  gridLs: answer.event_list.map(({ index, event_type: eType, status }) => ({ index, eType, status, isEft: false })),
});

export const guardOf = (answer: Answer<20608>): ElrFightInfo => ({
  index: answer.index, name: answer.role_name, fight: answer.role_fc, itemLs: itemsOf(answer.award_list),
  heroLs: answer.enemy_hero_list.map(hero => strangerOf(hero, answer.role_id)),
});

const strangerOf = (hero: Answer<20608>['enemy_hero_list'][number], role_id: int64) =>
  Object.assign(g.HeroCtrl.get20001Data(hero, false), { role_id, hpValue: hero.hp, maxHpValue: hero.hp_max });

export function rankingOf({ my_rank, my_layer, rank_list }: Answer<20610>): ElrRanking {
  const rows = rank_list.map(({ rank, name, layer, zone_id, id, lev, looks }): ElrRankRow =>
    ({ rank, name, aSc: layer, zone: zone_id, head: { id, level: lev, looks } }));
  return { mRank: my_rank, mSc: my_layer, first: rows.find(({ rank }) => rank === 1), rankLs: rows.filter(({ rank }) => rank !== 1) };
}

export function rankRewardsOf({ my_rank, rank_list }: Answer<20611>): RankRewards {
  const rwLs = rank_list.map(({ rank_min, rank_max, award_list }) => ({ rank1: rank_min, rank2: rank_max, rwDtLs: itemsOf(award_list) }));
  const own = rwLs.filter(({ rank1, rank2 }) => rank1 <= my_rank && my_rank <= rank2);
  return { descTxt: g.ElrCtrl.gLang(8932), rank: my_rank, rwLs, myLt: own.flatMap(({ rwDtLs }) => rwDtLs) };
}
