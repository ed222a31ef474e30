/** The dungeons: their kinds, the pages that show them, and what their model tells. */
import { embattleSecType as battles, embattleType as lineUps } from '../../../core/lists/EmbattleConst.ts';
import { eventNamed } from '../../../core/mvc/event.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import type { DungeonState } from './states.ts';

export const dailyDungeonType = {
  /** The tower of heaven. */
  runningMan: 1, coin: 2, exp: 3, hero: 4, faBao: 5, fuwen: 6, fairyland: 7,
  /** The towers of the four factions. */
  singCamp_wei: 8, singCamp_shu: 9, singCamp_wu: 10, singCamp_qun: 11,
} as const;
const kinds = dailyDungeonType;

/** Those that are fought for what a day needs. */
export const dailyDungeonTypeArr: readonly number[] = [kinds.coin, kinds.exp, kinds.hero, kinds.faBao];
export const campTowers: readonly number[] = [kinds.singCamp_wei, kinds.singCamp_shu, kinds.singCamp_wu, kinds.singCamp_qun];
export const towers: readonly number[] = [kinds.runningMan, ...campTowers];

/** Pages that links may ask for; two of them have no dungeons. */
export const dailyDungeonPage = { coin: 0, exp: 1, hero: 2, shenqi: 3, fuwen: 4, faBao: 5 } as const;
/** In the order of their tabs. */
export const dungeonPageIdArr = [dailyDungeonPage.faBao, dailyDungeonPage.hero, dailyDungeonPage.exp, dailyDungeonPage.coin] as const;

/** What follows a purchase. */
export const buyType = { nothing: 0, tiaozhan: 1, saodang: 2, allSaoDang: 3 } as const;

const difficulties = ['简单', '普通', '困难', '噩梦', '深渊', '地狱', '修罗', '天罚'];

export const getDungeonDiffStr = (grade: number): string => difficulties[grade - 1] ?? '未知';

type Numbers = Readonly<Record<number, number | undefined>>;

const kindsByPage: Numbers = {
  [dailyDungeonPage.coin]: kinds.coin, [dailyDungeonPage.exp]: kinds.exp, [dailyDungeonPage.hero]: kinds.hero, [dailyDungeonPage.faBao]: kinds.faBao,
};
/** By the battle for which the main line-up is set. */
const kindsByBattle: Numbers = {
  [battles.lingshi]: kinds.coin, [battles.expedition]: kinds.exp, [battles.hero]: kinds.hero, [battles.faBao]: kinds.faBao,
  [battles.runningMan]: kinds.runningMan,
};
const functions: Numbers = {
  [kinds.coin]: FunOpenType.COIN_DUNGEON, [kinds.exp]: FunOpenType.EXP_DUNGEON, [kinds.hero]: FunOpenType.HERO_DUNGEON,
  [kinds.faBao]: FunOpenType.FA_BAO_DUNGEON, [kinds.fairyland]: FunOpenType.FAIRYLAND,
};

/** The kind of a page's dungeons; 0 for one without. */
export const getDungeonType = (page: number): number => kindsByPage[page] ?? 0;
export const getDungeonTypeByEmbattleSecType = (battle: number): number => kindsByBattle[battle] ?? 0;
export const getEmbattleSecTypeByDungeonType = (kind: number): number => Number(Object.entries(kindsByBattle).find(([, one]) => one === kind)?.[0] ?? 0);

export function getDungeonTypeByEmbattleType(lineUp: number): number {
  if (lineUp === lineUps.runningMan) return kinds.runningMan;
  return lineUp >= lineUps.singCamp_wei && lineUp <= lineUps.singCamp_qun ? kinds.singCamp_wei + lineUp - lineUps.singCamp_wei : 0;
}

/** The function that opens a kind, apart from the towers; -1 for all others. */
export const getFunId = (kind: number): number => functions[kind] ?? -1;

/** The same with the towers. */
export function opens(kind: number): number {
  if (kind === kinds.runningMan) return FunOpenType.RUNNING_MAN;
  return campTowers.includes(kind) ? FunOpenType.SING_CAMP : getFunId(kind);
}

// ---- on the model

/** How a kind of them stands. */
export const DUNGEON_STATE_EVT = eventNamed<[state: DungeonState]>('EVT1');
/** 1 while it is active. */
export const FAIRYLAND_PRIVILEGE_EVT = eventNamed<[isActive: number]>('EVT2');
/** The page that the daily dungeons are to show. */
export const DAILY_DUNGEON_PAGE_EVT = eventNamed<[page: number]>('DDGNTA_EVT');
/** That of a floor. */
export const TOWER_REWARD_TAKEN_EVT = eventNamed<[dungeon: number]>('S11006_EVT');
