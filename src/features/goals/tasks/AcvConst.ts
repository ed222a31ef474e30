import { eventNamed } from '../../../core/mvc/event.ts';
import type { ItemRow } from '../../../ui/item/PropsCtrl.ts';

/** What tasks count, and where one goes to do it: the tables of all features that have tasks name these numbers. */
export const EType = {
  none: 0, lv: 1, fval: 2, hFrn: 3, frnGf: 4, heroLv: 5, jGld: 6, fires: 7, hEqp: 8, hStH: 9, araP: 10, dayT: 11, gnrlCs: 12, tvlLs: 13,
  dieH: 14, gldBs: 15, kGldBs: 16, araR: 17, godEqp: 18, hBags: 19, trn: 20, heroFar: 21, lvPs: 22, tvlLs1: 23, araTms: 24, qckF: 25,
  hStH1: 26, tvlLs2: 27, market: 28, mgHero: 29, login: 30, aChg: 31, gldFete: 32, hStH2: 33, tvlLs3: 34, tvlLs4: 35, tvlLs5: 36,
  weapone: 37, heroFar1: 38, treasure: 39, taxesLevy: 40, aChg1: 41, aChg2: 42, rankFight: 43, atvMth: 44, gdHelp: 45, gldBs2: 46,
  gldBs3: 47, jzmj: 48, warlord: 49, dhhl: 50, jzmj2: 51, hdbq: 52, hdsq: 53, kfLol: 54, hdjxwj: 55, hdys1: 56, hdys2: 57, maze: 58,
  maze2: 59, yytx: 60, hdzm: 61, lmcw: 62, sgzl: 63, faBao: 80, lingshou: 81, daily_task: 83, devilsea_treasure: 84,
  devilsea_challenge: 85, devilsea_challenge_damage: 86, greatBoss: 87, scoreSnatch: 88,
} as const;

/** Of an achievement on the screen. */
export const EState = { none: 0, doing: 1, finish: 2 } as const;

/** Of a daily task, and of a box for the day's activity, as the server tells it. */
export const ETaskState = { doing: 0, finish: 1, gain: 2 } as const;

/** The kinds of the general battle pass. */
export const EZLType = { type1: 1, type2: 2, type3: 3 } as const;

/** So much activity opens each of the boxes. */
export const activitySteps = [25, 50, 75, 100];

/** What is in one of these boxes, and what comes to it as soon as a function is open. */
export interface DailyBoxRow {
  award: string[];
  later?: { function_open_id: number; award: string[] };
  /** The same while an activity runs. */
  during?: { activity_id: number; award: string[] }[];
}

export const awardsIn = (
  { award, later, during = [] }: DailyBoxRow, isOpen: (functionId: number) => boolean, isRunning: (activity: number) => boolean,
): string[] => [...award, ...later && isOpen(later.function_open_id) ? later.award : [], ...during.flatMap(one => isRunning(one.activity_id) ? one.award : [])];

/** A reward of a task: so many of an item, and its row. */
export interface TaskReward {
  count: number;
  itemId: number;
  data?: ItemRow;
}

/** What rows of both lists show. */
interface ListedTask {
  /** May be marked up. */
  name: string;
  maxValue: number;
  curValue: number;
  itemGroup: TaskReward[];
  state: number;
}

/** Its state is an `EState`. */
export interface AchievementVo extends ListedTask {
  achieveId: number;
  /** The `EType` that leads to where it's done. */
  achiType: number;
}

/** Its state is an `ETaskState`. */
export interface DailyTaskVo extends ListedTask {
  taskId: number;
}

/** All achievements; one has moved on; one is new, and stands at the top if it can be claimed; one is claimed. */
export const ACHIEVEMENTS_EVT = eventNamed<[list: AchievementVo[]]>('EVT0');
export const ACHIEVEMENT_PROGRESS_EVT = eventNamed<[id: number, progress: number, state: number]>('EVT1');
export const ACHIEVEMENT_ADDED_EVT = eventNamed<[achievement: AchievementVo, isFirst: boolean]>('EVT2');
export const ACHIEVEMENT_CLAIMED_EVT = eventNamed<[id: number]>('EVT3');
/** The day's activity, and the states of its boxes. */
export const DAILY_ACTIVITY_EVT = eventNamed<[active: number | undefined, most: number | undefined]>('EVT4');
export const DAILY_ACTIVITY_BOXES_EVT = eventNamed<[boxes: number[]]>('EVT5');
export const DAILY_TASKS_EVT = eventNamed<[list: DailyTaskVo[]]>('EVT6');
export const DAILY_TASK_CHANGED_EVT = eventNamed<[id: number, progress: number, state: number]>('EVT7');
export const TASK_PAGE_BADGE_EVT = eventNamed<[page: number, isRed: boolean]>('EVT8');
export const TASK_BOX_REWARDS_EVT = eventNamed<[rewards: TaskReward[]]>('EVT10');
export const SHOW_TASK_PAGE_EVT = eventNamed<[page: number]>('EVT15');

/** Badges of the general battle pass: the root, then levels and tasks; those of one level or task have its number behind the name. */
export const passReds = {
  root: 'EVT17', levels: 'EVT18', tasks: 'EVT19', level: 'EVT20', weekTasks: 'EVT21', monthTasks: 'EVT22', weekTask: 'EVT23', monthTask: 'EVT24',
  weekGift: 'EVT25',
};
