import type { int64 } from '../../../net/int64.ts';
import { eventNamed } from '../../../core/mvc/event.ts';
import type { HeroVo } from '../../heroes/hero/roster/HeroVo.ts';
import type { RewardVo } from '../../../ui/item/rewards.ts';

/** Of the attacks, and of the snatches, of a day. */
export const mostFights = 3;

/** The contest's day: all moments in seconds. */
export interface GldBsInfoVo {
  /** What the boss looks like. */
  fgId: number;
  /** The attacks run from `tzSTime` to `tzETime`, the snatches from `qdSTime` to `qdETime`. */
  tzSTime: number;
  tzETime: number;
  qdSTime: number;
  qdETime: number;
  /** Used today. */
  tzNums: number;
  qdNums: number;
  /** From when the next ones are allowed. */
  nextTzTime: number;
  nextQdTime: number;
}

/** A guild, or a player if it's `isSingle`. */
export interface GldBsRankVo {
  isSingle: boolean;
  name: string;
  rank: number;
  score: number;
  /** Members of the guild who take part. */
  roleNum?: number;
  vipLv?: number;
}

/** A ranking, with the player's own place in it, or his guild's. */
export interface GldBsRankListVo {
  isSingle: boolean;
  rank: number;
  score: number;
  name: string;
  rankLs: GldBsRankVo[];
}

/** Somebody from whom score can be snatched. */
export interface GldBsTargetVo {
  id: int64;
  vipLv: number;
  name: string;
  bsScore: number;
  qdScore: number;
  nth: number;
  realm_lev: number;
  power: number;
  guildName: string;
  /** By their places. */
  heroLs: (HeroVo | null)[];
}

export interface GldBsTargetListVo {
  list: GldBsTargetVo[];
  rank: number;
  score: number;
  name: string;
}

/** What a range of ranks brings. The player's own record has 0 as its ranks while he isn't ranked. */
export interface GldBsRewardVo {
  isSingle: boolean;
  minRank: number;
  maxRank: number;
  goodsLs: (RewardVo | null)[];
}

/** What happened in a snatch, as the player sees it. */
export const logKind = { won: 1, failed: 2, robbed: 3, defended: 4 } as const;

export interface GldBsLogVo {
  logType: number;
  /** The other player. */
  name: string;
  vip: number;
  score: number;
  time: number;
}

export interface GldBsLogDayVo {
  month: number;
  day: number;
  logLs: GldBsLogVo[];
}

// ---- on the model

export const GREAT_BOSS_DAY_EVT = eventNamed<[info: GldBsInfoVo]>('GB0_EVT');
export const GREAT_BOSS_RANKING_EVT = eventNamed<[ranking: GldBsRankListVo]>('GB1_EVT');
export const GREAT_BOSS_TARGETS_EVT = eventNamed<[targets: GldBsTargetListVo]>('GB2_EVT');
export const GREAT_BOSS_REWARDS_EVT = eventNamed<[{ rows: GldBsRewardVo[]; own: GldBsRewardVo }]>('GB3_EVT');
/** They replace those that cross the screen. */
export const GREAT_BOSS_LINES_EVT = eventNamed<[lines: string[]]>('GB4_EVT');
export const GREAT_BOSS_LINE_ADDED_EVT = eventNamed<[line: string]>('GB5_EVT');
export const GREAT_BOSS_SNATCH_LOG_EVT = eventNamed<[days: GldBsLogDayVo[]]>('GB6_EVT');
