/** The idle campaign: what its model tells, and the numbers and small rules that others need of it. */
import type {
  BossAward, ChapterRow, GainRecord, HangupInfoItemVo, OpeningTasks, QuickBase, QuickCount, Reward, TimeRecord,
} from './records.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { eventNamed } from '../../../core/mvc/event.ts';

// ---- events of its model

/** The stage to beat next has changed. */
export const CAMPAIGN_STAGE_CHANGED_EVT = eventNamed('UPDATE_HANG_BASE_EVT');
export const CAMPAIGN_IDLE_TIME_EVT = eventNamed<[time: TimeRecord]>('UPDATE_HG_TIME_EVT');
/**
 * Carries whether a chapter waits to be opened, what is said of the challenge, nothing, whether the boss can be challenged, and
 * whether all stages are passed.
 */
export const CAMPAIGN_CHALLENGE_EVT =
  eventNamed<[isWaiting: boolean, text: string, _: false, canChallenge: boolean, isAllPassed: boolean]>('UPDATE_CHALLENGE_EVT');
/** The newest first, and the number of the present one. */
export const CAMPAIGN_CHAPTERS_EVT = eventNamed<[rows: ChapterRow[], chapter: number, _: false]>('INIT_CHAPTER_EVT');
/** What the present stage can bring. */
export const QUICK_IDLING_REWARDS_EVT = eventNamed<[quick: QuickBase]>('UPDATE_QUICK_BASE_EVT');
export const QUICK_IDLING_LEFT_TODAY_EVT = eventNamed<[count: QuickCount]>('UPDATE_QUICK_CHALLAGE_EVT');
/** Whether a free one waits. */
export const QUICK_IDLING_BADGE_EVT = eventNamed<[isRed: boolean]>('UPDATE_QUICK_RED_POINT_EVT');
export const CAMPAIGN_GAINS_EVT = eventNamed<[gains: GainRecord]>('UPDATE_GAIN_VIEW_EVT');
export const CAMPAIGN_STAGE_NAME_EVT = eventNamed<[name: string]>('UPDATE_FIGHT_STAGE_INFO_EVT');
export const CAMPAIGN_BOSS_AWARDS_EVT = eventNamed<[awards: BossAward[]]>('UPDATE_BOSS_VIEW_EVT');
export const CAMPAIGN_BOSS_AWARD_TAKEN_EVT = eventNamed<[stageId: number]>('UPDATE_BOSS_ITEM_STATUS_EVT');
/** Whether an award can be taken, and how many stages are left to the next one. */
export const CAMPAIGN_BOSS_BADGE_EVT = eventNamed<[isRed: boolean, stagesLeft: number]>('UPDATE_BOSS_RED_POINT_EVT');
export const CAMPAIGN_ACHIEVEMENT_BADGE_EVT = eventNamed<[isRed: boolean]>('UPDATE_ACHIEVE_ACT_RED_EVT');
export const CAMPAIGN_RANKING_BADGE_EVT = eventNamed('UPDATE_RANK_ACT_RED_EVT');
export const CAMPAIGN_BOUNTY_BADGE_EVT = eventNamed<[isRed: boolean]>('TRAVEL_RED_EVT');
/** The level may lack less by now. */
export const CAMPAIGN_GAINS_SHOWN_EVT = eventNamed('HANGUP_TIME_RENOVATE');
export const CAMPAIGN_GAINS_FLY_EVT = eventNamed<[gains: Reward[]]>('EVT1');
export const BOUNTY_POINT_LANDED_EVT = eventNamed('EVT2');
/** Those that earn the opening gifts. */
export const OPENING_TASKS_EVT = eventNamed<[tasks: OpeningTasks]>('e3');
export const OPENING_TASK_MOVED_ON_EVT = eventNamed<[tasks: OpeningTasks]>('e4');
export const STAGE_GIFTS_CHANGED_EVT = eventNamed('UPDATE_HANGUP_HAOLI_VIEW');
/** What collecting would give now. */
export const CAMPAIGN_INCOME_EVT = eventNamed<[preview: Answer<14110>]>('EVT_HG_REVENUE_UI');
/** The row whose bonuses are to be explained. */
export const CAMPAIGN_INCOME_BONUSES_EVT = eventNamed<[row: HangupInfoItemVo]>('EVT_HG_REVENUE_JIA_CHENG_INFO_UI');
/** One of the badges that other features have here has changed. */
export const CAMPAIGN_OTHER_BADGES_EVT = eventNamed('EVT_UPDATE_MAIN_UP_UI_HANGUP_RED');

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
