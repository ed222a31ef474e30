/** Sells all equipment of some qualities and stars. */
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { g } from '../../../../core/g.ts';
import { EItmGp, EQUIPMENT_SALE_EVT, sellGoodsType } from '../../../../core/lists/BackpackConst.ts';
import * as HtmlUtil from '../../../../core/text/HtmlUtil.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { BASE_ID_ICON, COLOR_ORANGE, getItemLbStyle } from '../../../../ui/item/PropsConst.ts';
import { ComCheckBox, ComCheckBox2 } from '../../../../ui/parts/ComCheckBox.ts';
import type { BagItemVo } from '../BackpackCtrl.ts';
import { BagPopup } from './EntryPopup.ts';

/** What is about to be sold. */
export interface EquipmentSale {
  targets: BagItemVo[];
  /** How many pieces, and for how much. */
  num: number;
  price: number;
  /** Some of it is rare. */
  showTips: boolean;
}

const rowOf = ({ base_id }: BagItemVo) => g.PropsCtrl.getItemDataConfigByBaseId(base_id)!;

/** Finds what is meant, and asks before it's sold. */
function openSAlertUi(colours: number[], stars: number[]) {
  const equipment = g.BackpackCtrl.entriesIn(EItmGp.gp3);
  const candidates = colours.flatMap(colour => equipment.filter(one => one.color === colour));
  const targets = stars.flatMap(star => candidates.filter(one => rowOf(one).star === star));
  if (!targets.length) return g.GlobalCtrl.showErrorMsg('没有符合要求的装备');
  const num = targets.reduce((sum, one) => sum + one.quantity, 0);
  const price = targets.reduce((sum, one) => sum + one.quantity * ((rowOf(one).sell_prize || [])[0]?.num ?? 0), 0);
  const showTips = targets.some(one => rowOf(one).color >= COLOR_ORANGE);
  g.ViewMgr.closeView(ViewConst.backpackSellSettingUi);
  g.ViewMgr.showViewThen(ViewConst.backpackSellAlertUi,
    () => g.BackpackCtrl.sendEvent(EQUIPMENT_SALE_EVT, { targets, num, price, showTips }));
}

/** By quality and by star, from 1 on. */
const qualities = ['绿色', '蓝色', '紫色', '橙色', '红色'];
const stars = ['一星', '二星', '三星', '四星', '五星', '六星'];
/** The lowest of both are ticked at first. */
const isLow = (index: number) => index < 2;

/** Chooses which equipment is sold. */
export class BagSSUi extends BagPopup {
  declare colorGroup: Group;
  declare starGroup: Group;
  declare allSelectCom: Group;
  private qualityBoxes: ComCheckBox2[] = [];
  private starBoxes: ComCheckBox[] = [];

  constructor() {
    super('BagSSSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.qualityBoxes = qualities.map((name, index) => {
      const box = new ComCheckBox2(this.colorGroup.getChildByName(`checkColor${index + 1}`) as Group);
      box.setText(name, getItemLbStyle(index + 1));
      box.setIcon(`sys_icon_djbg${index + 1}`);
      box.setSelected(isLow(index));
      return box;
    });
    this.starBoxes = stars.map((name, index) => {
      const box = new ComCheckBox(this.starGroup.getChildByName(`checkstar${index + 1}`) as Group, 2);
      box.setText(name);
      box.setColor(0x606d93);
      box.setSelected(isLow(index));
      return box;
    });
    const all = new ComCheckBox(this.allSelectCom, 2);
    all.setText('全选');
    all.setChangeFun(() => {
      for (const box of [...this.qualityBoxes, ...this.starBoxes]) box.setSelected(all.selected);
    });
  }

  protected confirm(): void {
    const ticked = (boxes: { selected: boolean }[]) => boxes.flatMap(({ selected }, index) => selected ? index + 1 : []);
    openSAlertUi(ticked(this.qualityBoxes), ticked(this.starBoxes));
  }

  override onDestroy(): void {
    super.onDestroy();
    for (const box of this.qualityBoxes) box.destroy();
  }
}

/** Asks whether all that is really to be sold. */
export class BagAlertUi extends BagPopup {
  declare textLabel: Label;
  declare warningLabel: Label;
  declare itemCell: Group;
  declare noBtn: Group;
  private cell!: ItemSlot;
  private targets: BagItemVo[] = [];

  constructor() {
    super('BagAlertUiSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.noBtn, this.onHide);
    this.cell = new ItemSlot(this.itemCell, true);
    HtmlUtil.setHtml(this.warningLabel,
      `（注意：本次出售包含${HtmlUtil.color('橙色', '#ce4848')}或${HtmlUtil.color('红色', '#ce4848')}装备！）`);
    this.aDEvtLit(EQUIPMENT_SALE_EVT, event => this.showSale(event.getData()), this);
  }

  private showSale({ targets, num, price, showTips }: EquipmentSale) {
    this.targets = targets;
    this.textLabel.text = `本次出售包含${num}件装备，可获得如下奖励：`;
    this.warningLabel.visible = showTips;
    this.cell.updateData({ base_id: BASE_ID_ICON, quantity: price });
  }

  /** The answer closes it. */
  protected confirm(): void {
    g.BackpackCtrl.sendSellGoods(sellGoodsType.backpack, this.targets.map(({ id, quantity }) => ({ id, quantity })));
  }

  override onDestroy(): void {
    super.onDestroy();
    this.cell.destroy();
  }
}
