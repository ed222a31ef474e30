/** The tabs of grades, as the book and the resonances have them. */
import { getMagicWeaponNameByColor, MagicWeaponColorId } from '../../../../core/lists/HeroConst.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { CustomTab } from '../../../../ui/tabs/CustomTabs.ts';

const grades = Object.values(MagicWeaponColorId);

/** Fills a bar with them, from the lowest on, which is chosen; `redKey` and the grade make the key of a tab's badge. */
export function showGrades(bar: List, redKey: string): void {
  bar.dataProvider = new ArrayCollection(grades.map((grade): CustomTab => ({ tabName: getMagicWeaponNameByColor(grade), redType: `${redKey}${grade}` })));
  bar.selectedIndex = 0;
}

export const gradeOf = (bar: List): number => grades[bar.selectedIndex] ?? grades[0];
