/** Where the recipes hand in their pictures: what is handed in here is listed, served and published by itself. */
import { join } from '../src/core/utils/join.ts';
import type { Picture } from './draw.ts';

/** Drawn only when it's asked for, if it is a function. */
export type Recipe = Picture | (() => Picture);

const sheets = new Map<string, Record<string, Recipe>>();
let files: Record<string, Recipe> = {};

/** Pictures that lie in one sheet, by the names at which skins and screens ask for them. A sheet's recipes may lie in several files. */
export function sheet<Pictures extends Record<string, Recipe>>(name: string, pictures: Pictures): Pictures {
  sheets.set(name, join<object[]>(sheets.get(name) ?? {}, pictures) as Record<string, Recipe>);
  return pictures;
}

/** Pictures that are files of their own, by their paths below assets/. */
export function pictureFiles(pictures: Record<string, Recipe>): void {
  files = join<object[]>(files, pictures) as Record<string, Recipe>;
}

export const allSheets = (): ReadonlyMap<string, Record<string, Recipe>> => sheets;
export const allFiles = (): Record<string, Recipe> => files;
