import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import { eventNamed } from '../../../core/mvc/event.ts';
import type { Reward } from '../../battles/campaign/records.ts';
import type { FunctionRow, GuideStep, StoryLine } from './GuideModel.ts';

/** The mark is to point at a part. */
export const GUIDE_TARGET_EVT = eventNamed<[target: DisplayObject, step: GuideStep]>('EVT1');
export const GUIDE_STORY_EVT = eventNamed<[lines: StoryLine[]]>('EVT3');
/** The role has risen: what that brings, and which functions it opens or will open soon. */
export const GUIDE_LEVEL_UP_EVT = eventNamed<[rewards: Reward[], functions: FunctionRow[], oldLevel: number, newLevel: number]>('EVT4');
/** A name is on its way to the zone, or was refused. */
export const NAMING_EVT = eventNamed<[isUnderWay: boolean]>('NAMING_EVT');

/** The sheet of everything that belongs to the guide: each of its screens holds it. */
export const guidePictures = ['guide2.json'];

/** A paused guide of these goes on when the gains, or the awards, have been seen. */
export const getAward_guide_list: readonly number[] = [100070];
/** … when the heroes that were drawn have been seen. */
export const recruit_guide_list: readonly number[] = [100050, 100055, 100140];
/** … when a battle was won. */
export const fs_view_guide_list: readonly number[] = [100010, 100030, 100040, 100060, 100090, 100110, 100160];
/** Leads to the first recharge. */
export const FIRST_RECHARGE_GUIDE_ID = 100120;
/** After the first of these the second one waits until the city shows. */
export const cityHold = { after: 100221, before: 100251 } as const;
