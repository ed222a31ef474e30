/** The idle campaign: what its model tells, and the numbers and small rules that others need of it. */
import type {
  BossAward, ChapterRow, GainRecord, HangupInfoItemVo, OpeningTasks, QuickBase, QuickCount, Reward, TimeRecord,
} from './records.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { eventNamed } from '../../../core/mvc/event.ts';

// ---- events of its model

/** The stage to beat next has changed. */
export const UPDATE_HANG_BASE_EVT = eventNamed('UPDATE_HANG_BASE_EVT');
/** Carries how long the party has idled. */
export const UPDATE_HG_TIME_EVT = eventNamed<[time: TimeRecord]>('UPDATE_HG_TIME_EVT');
/**
 * Carries whether a chapter waits to be opened, what is said of the challenge, nothing, whether the boss can be challenged, and
 * whether all stages are passed.
 */
export const UPDATE_CHALLENGE_EVT =
  eventNamed<[isWaiting: boolean, text: string, _: false, canChallenge: boolean, isAllPassed: boolean]>('UPDATE_CHALLENGE_EVT');
/** Carries the chapters, the newest first, and the number of the present one. */
export const INIT_CHAPTER_EVT = eventNamed<[rows: ChapterRow[], chapter: number, _: false]>('INIT_CHAPTER_EVT');
/** Carries what the present stage can bring. */
export const UPDATE_QUICK_BASE_EVT = eventNamed<[quick: QuickBase]>('UPDATE_QUICK_BASE_EVT');
/** Carries how often quick idling is left today. */
export const UPDATE_QUICK_CHALLAGE_EVT = eventNamed<[count: QuickCount]>('UPDATE_QUICK_CHALLAGE_EVT');
/** Carries whether a free quick idling waits. */
export const UPDATE_QUICK_RED_POINT_EVT = eventNamed<[isRed: boolean]>('UPDATE_QUICK_RED_POINT_EVT');
/** Carries what was earned. */
export const UPDATE_GAIN_VIEW_EVT = eventNamed<[gains: GainRecord]>('UPDATE_GAIN_VIEW_EVT');
/** Carries the name of the present stage. */
export const UPDATE_FIGHT_STAGE_INFO_EVT = eventNamed<[name: string]>('UPDATE_FIGHT_STAGE_INFO_EVT');
/** Carries all awards for bosses. */
export const UPDATE_BOSS_VIEW_EVT = eventNamed<[awards: BossAward[]]>('UPDATE_BOSS_VIEW_EVT');
/** Carries the stage whose award was taken. */
export const UPDATE_BOSS_ITEM_STATUS_EVT = eventNamed<[stageId: number]>('UPDATE_BOSS_ITEM_STATUS_EVT');
/** Carries whether an award can be taken, and how many stages are left to the next one. */
export const UPDATE_BOSS_RED_POINT_EVT = eventNamed<[isRed: boolean, stagesLeft: number]>('UPDATE_BOSS_RED_POINT_EVT');
/** Carries whether an achievement waits. */
export const UPDATE_ACHIEVE_ACT_RED_EVT = eventNamed<[isRed: boolean]>('UPDATE_ACHIEVE_ACT_RED_EVT');
export const UPDATE_RANK_ACT_RED_EVT = eventNamed('UPDATE_RANK_ACT_RED_EVT');
/** Carries whether a bounty waits. */
export const TRAVEL_RED_EVT = eventNamed<[isRed: boolean]>('TRAVEL_RED_EVT');
/** What was earned shows by now: the level may lack less. */
export const HANGUP_TIME_RENOVATE = eventNamed('HANGUP_TIME_RENOVATE');
/** Carries the gains whose icons are to fly. */
export const EVT1 = eventNamed<[gains: Reward[]]>('EVT1');
/** The icon of a bounty point has landed. */
export const EVT2 = eventNamed('EVT2');
/** The tasks that earn the opening gifts: as they are, and after one of them moved on. */
export const EVT3 = eventNamed<[tasks: OpeningTasks]>('e3');
export const EVT4 = eventNamed<[tasks: OpeningTasks]>('e4');
export const EVT8 = eventNamed('e8');
/** Something about the gifts for stages has changed. */
export const UPDATE_HANGUP_HAOLI_VIEW = eventNamed('UPDATE_HANGUP_HAOLI_VIEW');
/** Carries what collecting would give now. */
export const EVT_HG_REVENUE_UI = eventNamed<[preview: Answer<14110>]>('EVT_HG_REVENUE_UI');
/** Carries the row whose bonuses are to be explained. */
export const EVT_HG_REVENUE_JIA_CHENG_INFO_UI = eventNamed<[row: HangupInfoItemVo]>('EVT_HG_REVENUE_JIA_CHENG_INFO_UI');
/** One of the badges that other features have here has changed. */
export const EVT_UPDATE_MAIN_UP_UI_HANGUP_RED = eventNamed('EVT_UPDATE_MAIN_UP_UI_HANGUP_RED');

// ---- numbers

/** No stage has this map. */
export const NULL_MAP_ID = 0;

/** Bonuses count in parts of this. */
export const HANGUP_INFO_BASE_RATE = 10_000;

/** The badges that other features have here. */
export const EHgRedType = { quick: 1, challenge: 2, travel: 3 } as const;

/** The tabs of the gift hub. */
export const HangUpMainIdx = { login10: 0, hangupHaoLi: 1, xianYuanHaoLi: 2 } as const;

/** Whether who stands on a point of the map looks to the right: directions are those of a keypad. */
export function getEditDataFaceIsRight(direction: number): boolean {
  return ![1, 4, 7].includes(direction);
}

const vipKeys: Record<number, string> = { 13: 'onhook_hero_exp_pro', 4: 'onhook_coin_pro' };

/** The privilege of VIP ranks that adds to what idling earns of an item; "" if there is none. */
export function getHangupInfoVipKey(baseId: number): string {
  return vipKeys[baseId] ?? '';
}
