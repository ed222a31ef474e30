/** The treasure hunt as its screen shows it, made of what the server last told. */
import { g } from '../../../core/g.ts';
import * as HtmlUtil from '../../../core/text/HtmlUtil.ts';
import type { Answer } from '../../../net/schema/index.ts';
import type { ItemRow, RewardSource, RewardVo } from '../../../ui/item/PropsCtrl.ts';

/** A reward for luck. */
export interface XunBLuckVo {
  id: number;
  type: number;
  /** The luck that it takes. */
  lkVal: number;
  award: RewardVo | null;
  propVo?: ItemRow;
  /** It is taken. */
  status: boolean;
}

export interface XunBBoxVo {
  id: number;
  /** 0 when it is won. */
  isRe: number;
  num: number;
  index: number;
  rewVo: RewardVo | null;
  proVo?: ItemRow;
}

export interface XunBLayerVo {
  type: number;
  itemList: XunBBoxVo[];
}

/** A chance. */
export interface XunBProVo {
  id: number;
  name: string;
  pro: string;
}

/** The first of each two is the outer layer's. */
export interface XunBInfoVo {
  lkList: XunBLuckVo[];
  adLkList: XunBLuckVo[];
  treList: XunBLayerVo[];
  /** What players have won: the newest first. */
  reList: { content: string }[];
  adReList: { content: string }[];
  red1: boolean;
  red2: boolean;
  luckVal: number;
  adVal: number;
  /** When the ring can next be filled for free; 0: now. */
  luckT: number;
  advT: number;
}

/** A row of the table of luck rewards. */
export interface LuckRow {
  id: number;
  type: number;
  luck_value: number;
  award: (string | RewardSource)[];
}

const rowOf = (baseId: number) => g.PropsCtrl.getItemDataConfigByBaseId(baseId);

function luckOf({ id, type, luck_value, award: [first] }: LuckRow, taken: ReadonlySet<number>): XunBLuckVo {
  const award = g.PropsCtrl.getRewardVo(first);
  return { id, type, lkVal: luck_value, award, propVo: award ? rowOf(award.base_id) : undefined, status: taken.has(id) };
}

/** Names are players' own: no markup of theirs counts. */
function lineOf({ name, base_id }: Answer<30601>['record_list'][number]): { content: string } {
  return { content: `<font color=#FFFFC6>${HtmlUtil.escape(name)}获得</font><font color=#FFD308>${rowOf(base_id)?.name ?? ''}</font>` };
}

export function infoOf(state: Answer<30601>, luckRows: LuckRow[], canPay: (type: number) => boolean): XunBInfoVo {
  const taken = new Set(state.luck_list.map(one => one.luck_id));
  const rewards = luckRows.map(row => luckOf(row, taken));
  const { luck_val: luckVal, advance_luck_val: adVal } = state;
  const isDue = (type: number, luck: number) => rewards.some(one => one.type === type && !one.status && luck >= one.lkVal);
  const lines = (isOuter: boolean) => state.record_list.filter(({ type }) => type === 1 === isOuter).map(lineOf).reverse();
  return {
    lkList: rewards.filter(({ type }) => type === 1), adLkList: rewards.filter(({ type }) => type !== 1),
    treList: state.treasure_list.map(({ type, item_list }) => ({ type, itemList: item_list.map(({ base_id: id, is_reward: isRe, num, box_index: index }) =>
      ({ id, isRe, num, index, rewVo: g.PropsCtrl.getRewardVo(`${id},1,${num}`), proVo: rowOf(id) })) })),
    reList: lines(true), adReList: lines(false), red1: isDue(1, luckVal) || canPay(1), red2: isDue(2, adVal) || canPay(2),
    luckVal, adVal, luckT: state.left_luck_time, advT: state.left_advance_time,
  };
}
