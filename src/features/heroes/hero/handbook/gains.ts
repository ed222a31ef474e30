import { g } from '../../../../core/g.ts';
import { Player_dmg, Player_hp_max, Player_phy_def } from '../../../../core/role/attributes.ts';

/** Life, attack and defence: what an entry of the handbook gives to all heroes by its star. */
export function gainsOfStar(star: number): number[] {
  const { attr } = g.HeroCtrl.getCurlModel().getHeroTuJianAttr()[star] ?? {};
  return [Player_hp_max, Player_dmg, Player_phy_def].map(id => attr ? attr[id] ?? 0 : 0);
}
