/** The fairyland: its lands, and what their dungeons ask for. The zone reads it too. */
import { eventNamed } from '../../../../core/mvc/event.ts';
import type { Board } from '../../../contests/rankings/RankModel.ts';
import type { PlayerHead } from '../../../../ui/heads/HeadSlot.ts';
import type { SkillRow } from '../../../battles/fight/FightModel.ts';
import type { DungeonRow, KnownDungeon } from '../DailyDungeonModel.ts';
import type { DungeonState, ListedDungeon } from '../states.ts';

/** The lands, each a ladder of stages. */
export const IFaCopyType = { wei: 1, shu: 2, wu: 3, qun: 4 } as const;

/** The land of a dungeon. */
export const copyOf = (dungeon: number): number => Math.round(dungeon / 1000) % 10;

export const stagesOfCopy = 10;
/** The number of a stage in its land; the list names ten of each. */
export const stageOf = ({ index }: Pick<ListedDungeon, 'index'>): number => index % stagesOfCopy || stagesOfCopy;

/** The heroes that must fight there: so many of a faction. They are written as "[{2,3}]". */
export function conditionOf({ enter_conds }: Pick<DungeonRow, 'enter_conds'>): { intRmType: number; num: number } {
  const written = enter_conds?.[2]?.target_value ?? '';
  return { intRmType: Number(written[2]) || 0, num: Number(written[4]) || 0 };
}

/** A land, as its table tells of it: at least `number` of its stages are listed, and its skills strengthen those who fight there. */
export interface FairylandRow {
  name: string;
  type: number;
  number: number;
  /** Markup. */
  txt: string;
  skill1_id: number | '';
  skill2_id: number | '';
  skill3_id: number | '';
}

/** What the ranks from `min` to `max` get each week. */
export interface FairylandRankRow {
  min: number;
  max: number;
  award: { base_id: number; num: number }[];
}

/** A land, with those of its skills that there are. */
export interface KnownLand extends FairylandRow {
  skills: { id: number; row: SkillRow }[];
}

/** What the state of the fairyland has besides that of all dungeons. */
export interface FairylandState {
  /** Attempts that its privilege adds. */
  privilege_count: number;
  /** The land that was chosen last. */
  sel_CopyType: number;
  view_data?: KnownLand;
  /** The list of stages is to scroll to the one that comes next. */
  isRoll: boolean;
  isActive: number;
}

/** A stage in the list of its land. */
export interface StageRow {
  vo: ListedDungeon;
  data: KnownDungeon;
  /** The number of the stage that comes next. */
  copy_index: number;
}

/** Attempts of the day that are left, and how many more can be bought. */
export function attemptsIn(state: DungeonState): { left: number; sold: number } {
  const { day_count, privilege_count = 0, isActive, buy_count, enter_count, total_buy_count } = state;
  return { left: day_count + (isActive ? privilege_count : 0) + buy_count - enter_count, sold: Math.max(0, total_buy_count - buy_count) };
}

/** The same in words. */
export function attemptText(state: DungeonState): string {
  const { left, sold } = attemptsIn(state);
  return left > 0 ? `今日免费次数:  ${left}` : `今日可购买次数:  ${sold}`;
}

/** With the player's own name and head. */
export const FAIRYLAND_RANKING_EVT = eventNamed<[board: { name: string; config: PlayerHead; data: Board }]>('EVT3');
