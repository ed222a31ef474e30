/** Rewards and costs, which tables write as texts or as records. */
import {
  BASE_ID_CONTRIBUTION, BASE_ID_EXP, BASE_ID_GUILD_EXP, BASE_ID_ICON, TO_ID,
} from './PropsConst.ts';

/** Something to be gained or paid, as cells show it. */
export interface RewardVo {
  base_id: number;
  quantity: number;
  bind: number;
  /** The source's word for it, if that had one. */
  label?: string;
}

/** As records of tables write it. */
export interface RewardSource {
  /** A currency, or "item". */
  label?: string;
  num?: number;
  base_id?: number;
  icon?: number;
  bind?: number;
}

const neverBound = [BASE_ID_EXP, BASE_ID_GUILD_EXP, BASE_ID_CONTRIBUTION, BASE_ID_ICON];
const boundness = (currency: number) => neverBound.includes(currency) ? 0 : 1;

/** From "1000160,1,2" (base id, bound, count), "coin,500", or a record; null where there is nothing to gain. */
export function getRewardVo(source: string | RewardSource | null | undefined): RewardVo | null {
  if (!source) return null;
  if (typeof source === 'string') return rewardOfText(source);
  const { label, num = 0 } = source;
  if (!label) return null;
  if (label === 'item') return { base_id: source.base_id || source.icon || 0, bind: source.bind!, quantity: num, label };
  const id = TO_ID(label);
  return { base_id: id, bind: boundness(id), quantity: num, label };
}

/** The number that a text begins with. */
const numberOf = (text = '') => parseInt(text, 10) || 0;

function rewardOfText(text: string): RewardVo {
  const [first, second, third] = text.split(',');
  const id = TO_ID(first);
  if (id) return { base_id: id, bind: boundness(id), quantity: numberOf(second) };
  return { base_id: numberOf(first), bind: numberOf(second), quantity: numberOf(third) };
}

export function getRewardVoList(sources: (string | RewardSource)[] | null | undefined): (RewardVo | null)[] {
  return (sources ?? []).map(getRewardVo);
}

/** Replaces what a pattern finds by the pattern's first group. */
export function getRegValue(pattern: RegExp, text: string): string {
  return text.replace(pattern, '$1');
}

/** From "[{72,1,50},{1000160,1,2}]". */
export function getRewardListByReward(text: string | null | undefined): (RewardVo | null)[] {
  const entries = getRegValue(/\[(.*)\]/, text ?? '').matchAll(/{(.*?)}/g);
  return getRewardVoList(Array.from(entries, one => one[1]));
}
