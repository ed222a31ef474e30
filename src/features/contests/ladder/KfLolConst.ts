/** The vocabulary of the ladder, and what its model tells. A tier has a number, from 1 up; tiers of a family share a picture. */
import { eventNamed } from '../../../core/mvc/event.ts';
import type { Answer } from '../../../net/schema/index.ts';
import type { int64 } from '../../../net/int64.ts';
import type { RewardVo } from '../../../ui/item/rewards.ts';

export type LadderState = Answer<14301>;
type Looks = readonly { key: number; val: number; str: string }[];

/** How many tiers there are. */
export const SGC0 = 22;

/** The buttons beside the player's tier. */
export const EKfBtnIndex = { battle: 0, desc: 1, zhanji: 2, tzjl: 3, season: 4, shop: 5, reward: 6 } as const;
/** The pages of its screen: matches, the best of each season, and what was fought. */
export const tabType = { tabIndex_1: 0, tabIndex_2: 1, tabIndex_3: 2 } as const;
export type LadderTab = (typeof tabType)[keyof typeof tabType];
/** The regular contest, and the one of the best in a season's last days. */
export const matchType = { regular: 1, top: 2 } as const;

export interface Tier {
  name: string;
  /** The family, which has a picture. */
  prefix: number;
  need_exp: number;
  /** 1: one won bout leads up; otherwise two of three. */
  cond: number;
  frist_award: string[];
  blance_award: string[];
}

// ---- the season

export interface KfLolSeasonVo {
  seasonNum: number;
  seasonZone: number;
  seasonZoneName?: string;
  seasonStarTime: number;
  seasonEndTime: number;
  /** When its second half begins, and the contest of the best. */
  seasonUpEndTime: number;
  seasonKingTime: number;
  canJoinKing: boolean;
}

/** How many matches are left, and how many more can be bought. */
export interface KfLolCountVo {
  yppNum: number;
  remainBuyNum: number;
}

/** How full a tier is: what is held in reserve comes first. */
export interface TierProgress {
  progress: number;
  maxProgress: number;
  lanProgress: number;
}

/** The page of a contest: `type` is 0 for the regular one, 1 for that of the best. */
export interface KfLolTabVo extends TierProgress {
  type: number;
  canJoinKing: boolean;
  kingBegin: boolean;
  danName: string;
  danIconKey: number;
  cond: number;
  myRank: number;
  /** No bouts for the next tier are being fought; otherwise how they went, 1 won, 0 lost. */
  isShowProgress: boolean;
  resultList: number[];
  freeCount: number;
  zlRed: boolean;
  zlType: number;
  /** None above the highest. */
  nextDanName?: string;
  /** The next tier whose reward wasn't taken, if there is one. */
  nextGetDanName?: string;
  canGetDan?: number;
  canGetDanReward?: boolean;
  rewardList: (RewardVo | null)[];
}

// ---- a match

/** A hero in a team, as its head shows it. */
export interface TeamHero {
  id: number;
  base_id: number;
  lev: number;
  star: number;
  realm: number;
  career: number;
  wakeLev: number;
  isDgn: boolean;
}

export interface KfLolTeamVo {
  power: number;
  isMy: boolean;
  /** By their places: none where nobody stands. */
  heroList: (TeamHero | null)[];
}

export interface KfLolMatchRoleVo {
  role_id: int64;
  name: string;
  zoneId: number;
  lev: number;
  looks: Looks;
  danName: string;
  danIconKey: number;
  team1: KfLolTeamVo;
  team2: KfLolTeamVo;
  isShowTeam2: boolean;
}

export interface KfLolMatchVo {
  /** A `matchType`. */
  type: number;
  /** When the match begins, once there is an opponent. */
  time: number;
  is_skip: number;
  myData: KfLolMatchRoleVo;
}

/** A number after a match, and by how much that has changed it. */
export interface KfLolChangeVo {
  keyStr: string;
  curValue: number;
  changeValue: number;
}

export interface KfLolResultVo extends TierProgress {
  type: number;
  /** 1 won. */
  resultType: number;
  /** The tier before the match, and after it. */
  danNum: number;
  danIconKey1: number;
  danName1: string;
  danNum2: number;
  danIconKey2: number;
  danName2: string;
  isShowProgress: boolean;
  resultList: number[];
  goodsList: { base_id: number; quantity: number }[];
  changeTxtList: KfLolChangeVo[];
  /** There were battles to watch. */
  isWatched: boolean;
}

// ---- what was fought

export type KfLolLogVo = Answer<14307>['list'][number] & { type: number };

export interface KfLolLogListVo {
  type: number;
  danName: string;
  danIconKey: number;
  list: KfLolLogVo[];
}

export interface KfLolBoutVo {
  videoId: int64;
  /** From 1. */
  boutNum: number;
  time: number;
  sides: { name: string; teamNum: number; power: number; isWon: boolean; heroList: (TeamHero | null)[] }[];
}

export interface KfLolBoutListVo {
  name1: string;
  name2: string;
  scoreLab: string;
  itemList: KfLolBoutVo[];
}

/** What the player has reached: ever on page 0, in a season on page 1. */
export interface KfLolRecordVo {
  page: number;
  seasonNum: number;
  minSeasonNum: number;
  maxSeasonNum: number;
  /** Ten lines, as markup. */
  txtList: string[];
}

// ---- the best

export interface KfLolLegendVo {
  name: string;
  zone_id: number;
  power: number;
  looks: Looks;
  designationBaseId: number;
}

export interface KfLolLegendListVo {
  seasonNum: number;
  seasonZone: number;
  seasonZoneName: string;
  minSeasonNum: number;
  maxSeasonNum: number;
  stageDataList: KfLolLegendVo[];
}

export interface KfLolZoneVo {
  seasonNum: number;
  seasonZone: number;
  seasonZoneName: string;
}

export interface KfLolTierRewardVo {
  danNum: number;
  danName: string;
  danIconKey: number;
  rewardList: (RewardVo | null)[];
}

export interface KfLolRewardListVo {
  myDanName?: string;
  list: KfLolTierRewardVo[];
}

// ---- events

export const LADDER_SEASON_EVT = eventNamed<[season: KfLolSeasonVo]>('e0');
export const LADDER_PAGE_EVT = eventNamed<[page: KfLolTabVo]>('e1');
export const LADDER_SEARCH_STATE_EVT = eventNamed<[match: KfLolMatchVo, isFound: boolean]>('e2');
export const LADDER_MATCHES_LEFT_EVT = eventNamed<[counts: KfLolCountVo]>('e3');
export const LADDER_OPPONENT_EVT = eventNamed<[opponent: KfLolMatchRoleVo]>('e4');
export const LADDER_SEARCH_BEGINS_EVT = eventNamed('e5');
export const LADDER_SEARCH_GOES_ON_EVT = eventNamed<[isGoingOn: boolean]>('e6');
export const LADDER_LEGENDS_EVT = eventNamed<[legends: KfLolLegendListVo]>('e7');
export const LADDER_RESULT_EVT = eventNamed<[result: KfLolResultVo]>('e8');
export const LADDER_AREAS_EVT = eventNamed<[areas: KfLolZoneVo[]]>('e9');
export const LADDER_RECORD_EVT = eventNamed<[record: KfLolRecordVo]>('e10');
export const LADDER_TIER_REWARDS_EVT = eventNamed<[rewards: KfLolRewardListVo]>('e11');
export const LADDER_MATCH_LOG_EVT = eventNamed<[log: KfLolLogListVo]>('e12');
export const LADDER_MATCH_BOUTS_EVT = eventNamed<[bouts: KfLolBoutListVo]>('e13');
export const LADDER_PASS_BADGE_EVT = eventNamed<[isLit: boolean]>('e14');
/** Whether the paid side of its battle pass was bought. */
export const LADDER_PASS_KIND_EVT = eventNamed<[kind: number]>('e15');
export const LADDER_STANDING_EVT = eventNamed('SCMD_14301');
