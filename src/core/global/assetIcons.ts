/** Which picture of the common sheet stands for a currency, by its label. */
const numbers: Record<string, number> = {
  exp: 1, jade: 18, gold: 2, zl_score: 30, coin: 4, hero_attr_assets_zl_scoresoul: 30, hero_soul: 5, ancient_iron: 32,
  prestige: 6, honour: 38, exploit: 7, cloth: 40, attr_assets_cloth: 40, explore: 8, sword_door_score: 42, contribution: 9, reputation: 47,
  energy: 10, horse_soul: 49, hero_exp: 13, attr_hrs: 49, travel: 14, magic_weapon_score: 82, artifact_soul: 16,
  devilcrystal: 89, strategy: 17, xb_w: 98, xb_n: 99,
};

export const assetIcons: Record<string, string> = Object.fromEntries(Object.entries(numbers).map(([label, number]) => [label, `tubiao_${number}`]));
