/** The boards of the hall, and when they open. */
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { RankType } from './RankConst.ts';

/** The groups of boards: strength, adventures, recharge. */
export const RankUiIndex = { shi_li: 0, mao_xian: 1, chong_zhi: 2 } as const;

/** The boards of each group. */
export const rankTypeArrDic: readonly (readonly number[])[] = [
  [RankType.fc, RankType.level, RankType.campagin],
  [RankType.guild, RankType.runningMan, RankType.arena, RankType.endlessTrial, RankType.fairyland],
  [RankType.dailyCharge],
];

/** The boards whose leaders can be worshipped. */
export const worshipBoards = [...rankTypeArrDic[RankUiIndex.shi_li], ...rankTypeArrDic[RankUiIndex.mao_xian]];

/** Guilds stand on these, each by its leader. */
export const guildBoards: readonly number[] = [RankType.guild, RankType.propitious];

const functions: Record<number, number | undefined> = {
  [RankType.runningMan]: FunOpenType.RUNNING_MAN, [RankType.endlessTrial]: FunOpenType.ET_LV, [RankType.guild]: FunOpenType.GUILD,
  [RankType.arena]: FunOpenType.ARENA, [RankType.fairyland]: FunOpenType.FAIRYLAND,
};

/** The function that opens a board; 0 for those that are always open. */
export const getRankTypeFunOpenType = (type: number): number => functions[type] ?? 0;
