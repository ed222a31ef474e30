/** What the shops that draw their goods may offer. */
import { refreshShopType } from '../../../src/core/lists/ShopConst.ts';

export interface Ware {
  base_id: number;
  num: number;
  /** The price by the currency's label. */
  lable: string;
  price: number;
  /** How often it comes, beside the others. */
  weight: number;
  /** From which level of the role on. */
  lev?: number;
  /** Who has come further has outgrown it. */
  until?: number;
}

type Line = [base_id: number, num: number, price: number, weight: number, lev?: number, until?: number];

const paidIn = (lable: string, ...lines: Line[]): Ware[] =>
  lines.map(([base_id, num, price, weight, lev, until]) => ({ base_id, num, lable, price, weight, lev, until }));

const wares = {
  tokens: paidIn('gold', [1000080, 1, 250, 6], [1000120, 1, 300, 3, 20]),
  /** What the forge makes better things of. */
  gear: paidIn('coin', ...[10, 20, 30, 40].flatMap((slot): Line[] =>
    [[5_002_000 + slot, 3, 4000, 2, 0, 40], [5_004_000 + slot, 3, 20_000, 1, 0, 65]])),
  training: paidIn('coin', [1000050, 1, 4000, 8], [1002100, 1, 6000, 8]),
};

/** Pieces of heroes: the better known ones are dearer, and rarer. */
const heroes = [
  ...paidIn('coin', [4103010, 5, 5000, 5], [4103020, 5, 5000, 5], [4203010, 5, 5000, 5], [4203020, 5, 5000, 5], [4302020, 5, 3000, 5],
    [4303010, 5, 5000, 5], [4403010, 5, 5000, 5], [4403020, 5, 5000, 5]),
  ...paidIn('hero_soul', [4104010, 5, 60, 6], [4104020, 5, 60, 6], [4204030, 5, 60, 6], [4204080, 5, 60, 6], [4304010, 5, 60, 6],
    [4304020, 5, 60, 6], [4404010, 5, 60, 6], [4404020, 5, 60, 6], [4105020, 5, 250, 2], [4205010, 5, 250, 2], [4305010, 5, 250, 2],
    [4405010, 5, 250, 2], [4105060, 5, 800, 1, 40], [4205030, 5, 800, 1, 40], [4305030, 5, 800, 1, 40], [4405030, 5, 800, 1, 40]),
];

/** By shop: how many goods lie out, and what they are drawn from. */
export const stock: Record<number, { places: number; wares: Ware[] }> = {
  [refreshShopType.Hero]: { places: 9, wares: [...heroes, ...wares.tokens, ...wares.training] },
  [refreshShopType.Treasure]: { places: 9, wares: [
    ...paidIn('explore', [13040060, 1, 900, 1], [1400040, 5, 80, 6], [1400060, 5, 80, 6], [1400010, 5, 200, 3], [1400030, 5, 200, 3], [1400050, 5, 200, 3],
      [1400020, 5, 500, 1], [1400070, 5, 500, 1], [1000430, 1, 300, 2], [1002020, 3, 40, 5], [1002040, 1, 120, 4], [1000190, 1, 150, 4]),
    ...wares.training, ...wares.gear,
  ] },
  [refreshShopType.Spirit]: { places: 9, wares: [
    ...paidIn('gold', [3600004, 5, 60, 6], [3600006, 5, 60, 6], [3600002, 5, 120, 5], [3600003, 5, 120, 5], [3600001, 5, 300, 2], [3600008, 5, 300, 2],
      [3600005, 5, 700, 1], [3600007, 5, 700, 1], [1000240, 1, 300, 4]),
    ...wares.tokens, ...wares.training, ...wares.gear,
  ] },
  [refreshShopType.Weapon]: { places: 9, wares: [
    ...paidIn('artifact_soul', ...[7105020, 7105050, 7205010, 7205020, 7305010, 7305020, 7405010, 7405020].map((id): Line => [id, 1, 600, 2]),
      ...[7105060, 7205030, 7305030, 7405030].map((id): Line => [id, 1, 1800, 1, 50]), [1000150, 1, 800, 4]),
    ...paidIn('coin', [3313010, 1, 8000, 4], [3323010, 1, 8000, 4], [3333010, 1, 8000, 4], [3343010, 1, 8000, 4]),
    ...paidIn('gold', [3314010, 1, 200, 3], [3324010, 1, 200, 3], [3334010, 1, 200, 3], [3344010, 1, 200, 3]),
  ] },
  [refreshShopType.Kit]: { places: 9, wares: [
    ...paidIn('strategy', [9060010, 1, 100, 6], [9060020, 1, 100, 6], [9060030, 1, 100, 6], [9060040, 1, 300, 4], [9060050, 1, 300, 4], [9060080, 1, 300, 4],
      [9060090, 1, 300, 4], [9060100, 1, 300, 4], [9060110, 1, 300, 4], [9060120, 1, 300, 4], [9060060, 1, 900, 1], [9060070, 1, 900, 1],
      [9060130, 1, 900, 1]),
    ...paidIn('gold', [3400010, 1, 80, 4], [3400110, 1, 80, 4], [3400210, 1, 80, 4], [1001210, 1, 60, 5], [1001200, 1, 200, 3], [1001160, 1, 300, 3]),
  ] },
};
