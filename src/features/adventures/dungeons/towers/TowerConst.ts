/** The towers: one of heaven (0), and one of each faction (1 to 4). What their screens hear on the dungeons' model. */
import { eventNamed } from '../../../../core/mvc/event.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { dailyDungeonType as kinds } from '../DailyDungeonConst.ts';
import type { ListedDungeon } from '../states.ts';

/** The pages of their entrance. */
export const tabType = { runningMan: 0, singCamp: 1 } as const;

export const towerNames = ['通天塔', '魔灵塔', '仙灵塔', '逆灵塔', '异灵塔'];

/** The kind of a tower's dungeons, and the faction whose tower a kind is. */
export const kindOfTower = (tower: number): number => tower ? kinds.singCamp_wei + tower - 1 : kinds.runningMan;
export const factionOf = (kind: number): number => kind - kinds.singCamp_wei + 1;

/** By faction: the days on which its tower is open, from Sunday (0) on, as they are told. */
export const openDays: Readonly<Record<number, readonly number[]>> = { 1: [4, 6, 0], 2: [1, 5, 0], 3: [2, 6, 0], 4: [3, 5, 0] };

export const scheduleOf = (faction: number): string => `${openDays[faction]!.map(day => `周${'日一二三四五六'[day]}`).join('、')}开启`;

/** Floors of all factions' towers together: how many are passed, and between which two milestones that is. */
export interface TowerProgress {
  num: number;
  nowDes?: number;
  nextDes?: number;
}

/** A milestone, and whether it is reached. */
export interface Milestone {
  curNum: number;
  minNum: number;
  maxNum: number;
  /** What it activates. */
  desc: string;
  isActive: boolean;
}

/** A faction's tower in the summary. */
type CampTower = Answer<11021>['dungeon_list'][number] & { isRed?: boolean };

/** Badges: of lent heroes, and of the four towers. */
interface TowerReds {
  helpRed: boolean;
  red1: boolean;
  red2: boolean;
  red3: boolean;
  red4: boolean;
}

export const TOWER_SHOWN_EVT = eventNamed<[tower: number]>('e4');
export const FACTION_TOWERS_EVT = eventNamed<[towers: CampTower[], progress: TowerProgress]>('e5');
export const TOWER_MILESTONES_EVT = eventNamed<[milestones: Milestone[]]>('e6');
/** Whether a hero could still be lent. */
export const TOWER_LENDING_BADGE_EVT = eventNamed<[isRed: boolean]>('e8');
export const TOWER_BADGES_EVT = eventNamed<[reds: TowerReds]>('e9');
/** The weakest who has passed a floor; his heroes are missing in the short form. */
export const TOWER_CLEAR_RECORD_EVT = eventNamed<[record: ClearRecord]>('SCMD_11015');
export type ClearRecord = Answer<11022> & Partial<Pick<Answer<11015>, 'hero_list'>>;
export const TOWER_FLOOR_CHOSEN_EVT = eventNamed<[dungeon: number, isPassed: boolean]>('INRMCI_EVT');
export const TOWER_RECORD_WANTED_EVT = eventNamed<[floor: ListedDungeon]>('IRMVIN_EVT');
