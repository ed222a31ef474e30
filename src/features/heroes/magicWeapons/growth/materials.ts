/** What the next star of a magic weapon takes, and what the player has and has chosen for it. */
import { g } from '../../../../core/g.ts';
import type { WeaponCost } from '../operations/costs.ts';
import type { ChosenMaterial, MagicWeaponChoiceItemVo } from '../operations/materials.ts';

/** One thing that a star takes: copies of the weapon itself, or anything of a grade. */
export class MagicWeaponUpStarItemVo {
  /** 0: anything of the grade. */
  readonly base_id: number;
  readonly num: number;
  readonly color: number;
  /** So many are there, or chosen. */
  hasNum = 0;

  /** @param canUp whether all that the star takes is in the bag. */
  constructor({ base_id = 0, num = 0, color = 0 }: WeaponCost, readonly canUp: boolean) {
    this.base_id = base_id;
    this.num = num;
    this.color = color;
  }

  getlossIdArr(): ChosenMaterial[] {
    return g.HeroCtrl.getColorArr(this.color) ?? [];
  }

  getCtrNum(): number {
    return this.hasNum = this.getlossIdArr().reduce((sum, { num }) => sum + num, 0);
  }

  /** Takes over what the player has chosen. */
  countChosen(): void {
    g.HeroCtrl.clearOneColorDic(this.color);
    for (const { base_id, isSelect } of g.HeroCtrl.getChoiceColorItemVoArr(this.color)) if (isSelect) g.HeroCtrl.addLoss(this.color, base_id, 1);
    this.getCtrNum();
  }
}

/** Begins anew, with nothing chosen. Without a next star there is nothing. */
export function materialsFor(baseId: number): MagicWeaponUpStarItemVo[] {
  g.HeroCtrl.clearAllColorDic();
  g.HeroCtrl.clearAllColorItemVoDic();
  const next = g.HeroCtrl.getCurlModel().getMagicWeaponUpStarVoBy_BaseId_Star(baseId, g.HeroCtrl.getMagicWeaponStar(baseId) + 1);
  const costs = next && g.HeroCtrl.parseUpStarLoss(next, 'loss') || [];
  const canUp = g.HeroCtrl.canMagicWeaponUp(baseId);
  /** Copies that the step takes by name are no free material. */
  const taken = new Map<number, number>();
  for (const { base_id, num = 0 } of costs) {
    if (!base_id) continue;
    taken.set(base_id, num);
    const owned = Math.min(num, g.PropsCtrl.findGoodsNum(base_id));
    if (owned) g.HeroCtrl.addLoss(0, base_id, owned);
  }
  return costs.map(cost => {
    if (!cost.base_id) g.HeroCtrl.getChoiceColorItemVoArr(cost.color!).push(...candidatesOf(cost.color!, taken));
    const row = new MagicWeaponUpStarItemVo(cost, canUp);
    row.getCtrNum();
    return row;
  });
}

/** All of a grade that can be chosen, piece by piece: what stands in for weapons first. */
function candidatesOf(color: number, taken: ReadonlyMap<number, number>): MagicWeaponChoiceItemVo[] {
  const model = g.HeroCtrl.getCurlModel();
  const kinds = [
    ...model.getMagicWeaponUpStarColorGouLiangArr(color).map(base_id => ({ base_id, isMaxStar: false })),
    ...model.getMagicWeaponUpStarArrByColor(color).map(({ base_id }) =>
      ({ base_id, isMaxStar: !model.getMagicWeaponUpStarVoBy_BaseId_Star(base_id, g.HeroCtrl.getMagicWeaponStar(base_id) + 1) })),
  ];
  return kinds.flatMap(kind => Array.from({ length: Math.max(0, g.PropsCtrl.findGoodsNum(kind.base_id) - (taken.get(kind.base_id) ?? 0)) }, () => kind))
    .map((kind, sub_index) => ({ ...kind, sub_index, isSelect: false }));
}
