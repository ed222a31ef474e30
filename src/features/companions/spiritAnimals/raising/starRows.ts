/** Rows of the page where animals gain stars. */
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { toRewardList } from '../../../../core/global/ComCt.ts';
import { g } from '../../../../core/g.ts';
import { getAttArr } from '../../../../core/role/AttrNameConst.ts';
import type { AttVo } from '../../../../core/role/AttVo.ts';
import { onPaper } from '../../../../core/text/colours.ts';
import * as HtmlUtil from '../../../../core/text/HtmlUtil.ts';
import { convertToChineseUnits } from '../../../../core/utils/numbers.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import type { RewardVo } from '../../../../ui/item/rewards.ts';
import type { AnimalSkillRow, AnimalStarRow } from '../rows.ts';

/** A step of a star, or the star itself, which ends them. */
export interface SpiritAnimalUpStarAttItemVo {
  starCofVo?: AnimalStarRow;
  /** What the star brings. */
  skillCofVo?: AnimalSkillRow;
  isEnd: boolean;
  /** It is reached. */
  isAct: boolean;
  attrList: AttVo[];
}

/** What a row has more than the one before it. */
export function risesOf(before: AnimalStarRow | undefined, after: AnimalStarRow | undefined, ids: readonly number[]): AttVo[] {
  if (!before || !after) return [];
  const rise = Object.fromEntries(ids.map(id => [id, (after.attr[id] ?? 0) - (before.attr[id] ?? 0)]));
  return getAttArr(rise, ids.filter(id => rise[id]));
}

export class SpiritAnimalUpStarAttItem extends VRdBase<SpiritAnimalUpStarAttItemVo> {
  declare markImg: Image;
  declare nameLb: Label;
  declare valueLb: Label;

  constructor() {
    super();
    this.skinName = 'SpiritAnimalUpStarAttItemSkin';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { skillCofVo, isEnd, isAct, attrList: [first] } = this.data;
    const isSkill = !!skillCofVo?.performance;
    this.markImg.source = !isAct ? 'ls_step' : isSkill ? 'ls_star' : 'ls_reached';
    this.nameLb.text = isSkill ? '技能提升' : isEnd ? first ? `灵兽${first.attName}` : '属性提升' : first?.attName ?? '';
    this.valueLb.text = first && !isSkill ? `+${first.valueStr}` : '';
  }
}

interface SpiritAnimalUpStarCostItemVo {
  rewardVo: RewardVo;
  hasNum: number;
}

/** What a row of the tables costs, against what the player has. */
export const costsOf = (row: { loss: string[] } | undefined): SpiritAnimalUpStarCostItemVo[] =>
  (toRewardList(row, 'loss') ?? []).flatMap(rewardVo => rewardVo ? { rewardVo, hasNum: g.PropsCtrl.getGoodsNumByBaseId(rewardVo.base_id) } : []);

export class SpiritAnimalUpStarCostItem extends VRdBase<SpiritAnimalUpStarCostItemVo> {
  declare goodItem: Group;
  declare numLb: Label;
  private readonly slot: ItemSlot;

  constructor() {
    super();
    this.skinName = 'SpiritAnimalUpStarCostItemSkin';
    this.slot = this.hold(new ItemSlot(this.goodItem));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { rewardVo: { base_id, quantity }, hasNum } = this.data;
    this.slot.updateData({ base_id });
    const owned = HtmlUtil.color(convertToChineseUnits(hasNum), hasNum >= quantity ? onPaper.green : onPaper.red);
    HtmlUtil.setHtml(this.numLb, `${owned}/${convertToChineseUnits(quantity)}`);
  }
}
