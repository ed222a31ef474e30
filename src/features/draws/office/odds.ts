/** What a draw can bring, and how often, as its table says. */
import { g } from '../../../core/g.ts';

export interface Chance {
  bId: number;
  num: number;
  /** Of ten thousand draws, so many bring it. */
  probability: number;
}

/** What stands under one title of the popup. */
export interface OddsGroup {
  title: string;
  itemList: Chance[];
}

/** The stars of what is drawn; pieces count as their hero. */
function starOf({ bId }: Chance): number {
  const row = g.PropsCtrl.getItemDataConfigByBaseId(bId);
  return row?.star || g.HeroCtrl.getHeroBaseByBaseId(Number(row?.icon))?.star || 0;
}

export function groupByStar(chances: Chance[]): OddsGroup[] {
  const known = chances.filter(({ bId }) => g.PropsCtrl.getItemDataConfigByBaseId(bId));
  return [
    { title: '5星修士（修士掉落概率10%，碎片掉落概率20%）', itemList: known.filter(one => starOf(one) === 5) },
    { title: '4星修士（修士掉落概率70%）', itemList: known.filter(one => starOf(one) !== 5) },
  ];
}
