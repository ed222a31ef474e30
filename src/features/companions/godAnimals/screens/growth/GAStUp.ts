import type { DisplayObject } from '../../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../../engine/display/Group.ts';
import type { Label } from '../../../../../engine/text/Label.ts';
import type { Button } from '../../../../../engine/ui/Button.ts';
import { g } from '../../../../../core/g.ts';
import { EItmGp } from '../../../../../core/lists/BackpackConst.ts';
import { GOD_ANIMAL_STAR_EVT } from '../../GAConst.ts';
import { color, setHtml } from '../../../../../core/text/HtmlUtil.ts';
import { convertNumber } from '../../../../../core/text/StringUtil.ts';
import { PageBase } from '../../../../../core/view/PageBase.ts';
import { ItemSlot } from '../../../../../ui/item/ItemSlot.ts';
import type { StarVo } from '../../records.ts';
import { enough, short } from '../colours.ts';
import { lightStars } from '../stars.ts';
import { showSkills } from './skillCells.ts';

/** It gains a star for others of its kind, and for what holds their souls. */
export class GAStUp extends PageBase {
  override m_viewName = 'starUp';
  /** Those with a 1 are of now, those with a 2 of the next star. */
  declare starGroup1: Group;
  declare starGroup2: Group;
  declare skillLev1: Label;
  declare skillLev2: Label;
  declare addLabel1: Label;
  declare addLabel2: Label;
  declare cost1: Group;
  declare cost2: Group;
  declare costLabel1: Label;
  declare costLabel2: Label;
  declare skillGroup: Group;
  declare descLabel: Label;
  declare redImg: DisplayObject;
  declare starBtn: Button;
  private readonly cells: ItemSlot[];
  private shown?: StarVo;

  constructor() {
    super();
    this.vCtrl = g.GACtrl;
    this.skinName = 'GAStUpSk';
    this.cells = [new ItemSlot(this.cost1, true), new ItemSlot(this.cost2)];
    this.button(this.starBtn, () => this.shown && g.GACtrl.send31304(this.shown.id));
    this.aDEvtLit(GOD_ANIMAL_STAR_EVT, event => this.show(event.getData()), this);
  }

  private show(one: StarVo) {
    this.shown = one;
    lightStars(this.starGroup1, one.star);
    lightStars(this.starGroup2, one.nextStar);
    const isPaid = this.cells.map((_, index) => this.showCost(index)).every(Boolean);
    this.redImg.visible = isPaid && one.star < one.nextStar;
    showSkills(this.skillGroup, one.skillList);
    setHtml(this.descLabel, one.skillDesc);
    this.skillLev1.text = `Lv.${one.star + 1}`;
    this.skillLev2.text = `Lv.${one.nextStar + 1}`;
    this.addLabel1.text = one.addStr1 ?? '';
    this.addLabel2.text = one.addStr2 ?? '';
  }

  /** Answers whether there is enough of it. */
  private showCost(index: number): boolean {
    const [cost, label] = [this.shown!.costList?.[index], [this.costLabel1, this.costLabel2][index]];
    const row = cost && g.PropsCtrl.getItemDataConfigByBaseId(cost.base_id);
    label.text = '';
    this.cells[index].updateData(row && { base_id: cost.base_id }, row);
    if (!row) return true;
    const owned = row.group === EItmGp.gp13 ? g.PropsCtrl.findGodAnimalNum(cost.base_id, this.shown!.id) : g.PropsCtrl.getGoodsNumByBaseId(cost.base_id);
    const isEnough = owned >= cost.quantity;
    setHtml(label, `${color(convertNumber(owned, 0), isEnough ? enough : short)}/${cost.quantity}`);
    return isEnough;
  }

  override onDestroy(): void {
    showSkills(this.skillGroup, []);
    for (const cell of this.cells) cell.destroy();
    super.onDestroy();
  }
}
