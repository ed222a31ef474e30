/** The daily copies: fought once each, from then on swept twice a day. */
import { embattleType } from '../../../../src/core/lists/EmbattleConst.ts';
import { ERoundFightType } from '../../../../src/core/lists/FightConst.ts';
import { dailyDungeonTypeArr } from '../../../../src/features/adventures/dungeons/DailyDungeonConst.ts';
import { EType } from '../../../../src/features/goals/tasks/AcvConst.ts';
import type { DungeonMode } from './modes.ts';

const copy: DungeonMode = { battle: ERoundFightType.dungeon, lineUp: embattleType.base, deeds: [EType.dayT] };

export const copies: Record<number, DungeonMode> = Object.fromEntries(dailyDungeonTypeArr.map(kind => [kind, copy]));
