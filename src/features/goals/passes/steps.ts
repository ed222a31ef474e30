/** What battle passes have in common: a value that grows in play, and rewards at its thresholds, some only for those who have paid. */
import { g } from '../../../core/g.ts';
import { getRewardVoList, type RewardVo } from '../../../ui/item/rewards.ts';

/** A threshold of a pass, and how the player stands to it. */
export interface PassStep {
  num: number;
  /** What it brings to all, and what it brings besides to those who have paid; and whether each was taken. */
  normalGoods: RewardVo[];
  gradeGoods: RewardVo[];
  getNormal: boolean;
  getGrade: boolean;
  /** Above 0: he has paid. */
  isUpgrade: number;
  /** How far its bar is filled, from 0 to 1. */
  progress: number;
  /** His value. */
  curT: number;
}

/** What a table writes as the rewards of one side. */
export const rewardsOf = (texts: string[]): RewardVo[] => getRewardVoList(texts).filter(one => !!one);

/** Rewards of several rows: each item once, the most precious first. */
export function together(rewards: string[]): RewardVo[] {
  const sums = new Map<number, RewardVo>();
  for (const one of rewardsOf(rewards)) {
    const sum = sums.get(one.base_id);
    if (sum) sum.quantity += one.quantity;
    else sums.set(one.base_id, { ...one });
  }
  const colour = ({ base_id }: RewardVo) => g.PropsCtrl.getItemDataConfigByBaseId(base_id)?.color ?? 0;
  return [...sums.values()].sort((one, other) => colour(other) - colour(one) || one.base_id - other.base_id);
}

/**
 * How far the bar of a threshold is filled: it begins halfway from the one before, has its own value in the middle, and ends halfway to
 * the next one. Before the first threshold there is nothing; whoever is past the last one sees all bars full.
 */
export function gProgress(thresholds: readonly number[], threshold: number, now: number): number {
  const place = thresholds.indexOf(threshold);
  if (place < 0) return 0;
  if (threshold === now) return .5;
  const neighbour = thresholds[place + (now < threshold ? -1 : 1)];
  if (!neighbour) return Number(now > threshold);
  return Math.min(1, Math.max(0, .5 + (now - threshold) / Math.abs(neighbour - threshold)));
}

/** A threshold as tables have it, with what each side brings. */
export interface StepRow {
  num: number;
  award: string[];
  award2: string[];
}

/** How the player stands to a pass. */
interface Standing {
  /** 1 while it runs: of one that doesn't, nothing was reached. */
  status: number;
  value: number;
  /** Above 0: he has paid. */
  isUpgrade: number;
}

/** All steps of a term; `takenAt` tells which sides of a threshold were taken. */
export function stepsOf(
  rows: readonly StepRow[], { status, value, isUpgrade }: Standing, takenAt: (num: number) => { is_reward: number; is_adv_reward: number } | undefined,
): PassStep[] {
  const thresholds = rows.map(({ num }) => num);
  const curT = status ? value : 0;
  return rows.map(({ num, award, award2 }) => {
    const taken = curT >= num ? takenAt(num) : undefined;
    return {
      num, normalGoods: rewardsOf(award), gradeGoods: rewardsOf(award2), getNormal: !!taken?.is_reward, getGrade: !!isUpgrade && !!taken?.is_adv_reward,
      isUpgrade, progress: gProgress(thresholds, num, value), curT,
    };
  });
}

/** Whether either side of a step can be taken now. */
export const isNormalDue = ({ normalGoods, getNormal, num, curT }: PassStep): boolean => curT >= num && !getNormal && normalGoods.length > 0;
export const isGradeDue = ({ gradeGoods, getGrade, isUpgrade, num, curT }: PassStep): boolean =>
  curT >= num && isUpgrade > 0 && !getGrade && gradeGoods.length > 0;
export const isDue = (step: PassStep): boolean => isNormalDue(step) || isGradeDue(step);

/** Whether nothing is left to take, nor to buy. */
export const isAllTaken = (step: PassStep): boolean => !isDue(step) && step.curT >= step.num && step.isUpgrade > 0;

/** What the button of a step says, and whether it does something: take the rewards, or offer the paid ones. */
export function claimOf(step: PassStep): { label: string; enabled: boolean } {
  if (isDue(step)) return { label: '领 取', enabled: true };
  if (step.curT < step.num) return { label: '未达成', enabled: false };
  return isAllTaken(step) ? { label: '已领取', enabled: false } : { label: '继续领取', enabled: true };
}

/** The place of the first step with something to take; else that of the next one, or the last. */
export function countCanGetAward(steps: readonly PassStep[]): number {
  const due = steps.findIndex(isDue);
  if (due >= 0) return due;
  const next = steps.findIndex(({ num, curT }) => num >= curT);
  return next < 0 ? Math.max(0, steps.length - 1) : next;
}
