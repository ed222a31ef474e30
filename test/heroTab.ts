import { g } from '../src/core/g.ts';
import type { HeroTabKey } from '../src/features/heroes/hero/tabs.ts';
import type { HeroMainUi } from '../src/features/heroes/hero/pages/HeroMainUi.ts';
import type { Player } from './player.ts';

/** Opens a tab of one of the player's heroes, wherever it stands in the bar; answers the tab's own name there. */
export async function openHeroTab(player: Player, heroId: number, key: HeroTabKey): Promise<string> {
  g.HeroCtrl.send20001(heroId);
  await player.until('heroMainUi');
  const tab = `tabList.${(g.ViewMgr.getViewByName('heroMainUi') as HeroMainUi).pages.indexOf(key)}`;
  await player.tap('heroMainUi', tab);
  await player.wait(500);
  return tab;
}
