/** What recipes read from the game's tables. */
import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { root } from './folders.ts';

const read = (table: string): string => readFileSync(resolve(root, `resource/config/game/${table}.json`), 'utf8');

/** A table's sheet: its rows by their keys. */
export const sheetOf = <Row>(table: string, sheet: string): Record<string, Row> => JSON.parse(read(table))[sheet];
export const rowsOf = <Row>(table: string, sheet: string): Row[] => Object.values(sheetOf<Row>(table, sheet));

/** What the blows of heroes are told by: their skeletons change with these tables. */
export const textsOfBlows = (): string => ['hero_data', 'skill_data', 'skin_effect_data'].map(read).join('');
