import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { DIVINE_WEAPON_GROWTH_EVT, DIVINE_WEAPON_LEVEL_EVT, HSBMLEV_SGC, HSBOM_SGC } from '../../../../core/lists/HeroConst.ts';
import { color, setHtml } from '../../../../core/text/HtmlUtil.ts';
import { convertNumber } from '../../../../core/text/StringUtil.ts';
import { disposeDataGroup, setVisibleAndLayout } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { ShenBingItemSlot } from '../../../../ui/heads/ShenBingItemSlot.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { BASE_ID_ICON, getItemLbStyle } from '../../../../ui/item/PropsConst.ts';
import type { DivineWeaponTip } from '../../../../ui/tips/records/divineWeapons.ts';
import { SBSTAIt } from '../gear/SBSTAIt.ts';

/** What the player owns of a cost: enough, or too little. */
const [enough, short] = ['#8bff70', '#ff3a3a'];

/** Strengthens the divine weapon that a hero wears, level by level. */
export class SBSTUi extends Popup {
  declare weaponItem: Group;
  declare nameLabel: Label;
  declare nameColorImg: Image;
  declare attrList: List;
  declare talentGroup: Group;
  declare talentLabel: Label;
  /** Shows in place of costs and button when there is no further level. */
  declare maxGroup: Group;
  declare costGroup: Group;
  /** Coin, or copies of the weapon first. */
  declare costItem0: Group;
  declare costItem1: Group;
  declare costLabel0: Label;
  declare costLabel1: Label;
  /** What may stand in for copies. */
  declare spiritLabel: Label;
  declare strengthenBtn: Button;
  declare strengthenRed: DisplayObject;
  private weapon?: DivineWeaponTip;
  /** How many copies are missing. */
  private needGoods = 0;
  private readonly rows = new ArrayCollection<unknown>();
  private readonly weaponCell: ShenBingItemSlot;
  private readonly costCells: ItemSlot[];

  constructor() {
    super('SBSTUiSk', g.HeroCtrl, 'panel');
    this.weaponCell = new ShenBingItemSlot(this.weaponItem, true);
    this.costCells = [this.costItem0, this.costItem1].map(place => new ItemSlot(place));
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.attrList.itemRenderer = SBSTAIt;
    this.attrList.dataProvider = this.rows;
    this.button(this.strengthenBtn, this.strengthen);
    this.aDEvtLit(DIVINE_WEAPON_GROWTH_EVT, event => this.show(event.getData()), this);
    this.aDEvtLit(DIVINE_WEAPON_LEVEL_EVT, event => this.showLevel(event.getData(), true), this);
  }

  private show(weapon: DivineWeaponTip) {
    this.weapon = weapon;
    const { base_id, hero_id, itemShowData } = weapon;
    const { name, color: quality } = g.PropsCtrl.getItemDataConfigByBaseId(base_id)!;
    this.weaponCell.updateData({ base_id, hero_id, itemData: itemShowData });
    Object.assign(this.nameLabel, { text: name, style: getItemLbStyle(quality) });
    this.nameColorImg.source = g.TipsCtrl.getEquipTitileColorImg(quality);
    this.showLevel(g.BackpackCtrl.gSbStrengLev(itemShowData));
  }

  private showLevel(level: number, hasGrown = false) {
    if (!this.weapon) return;
    const { base_id, itemShowData } = this.weapon;
    const { HeroCtrl } = g;
    const isHighest = level >= HSBMLEV_SGC;
    this.weaponCell.setLev(level);
    this.rows.source = HeroCtrl.getShenBingStrengPreviewData(base_id, level, hasGrown);
    this.maxGroup.visible = isHighest;
    this.costGroup.visible = this.talentGroup.visible = !isHighest;
    this.talentLabel.text = HeroCtrl.getNextShenBingTalentInfoData(base_id, level)?.desc ?? '';
    this.strengthenRed.visible = HeroCtrl.getShenBingStrengRed(HeroCtrl.getHeroBaseIdByShenBingBaseId(base_id), itemShowData, level);
    this.showCosts(HeroCtrl.getShenBingStrengCostList(base_id, level));
  }

  private showCosts(costs: { base_id: number; quantity: number }[]) {
    this.needGoods = 0;
    for (const [place, label] of [this.costLabel0, this.costLabel1].entries()) {
      const cost = costs[place];
      this.costCells[place].updateData(cost && { base_id: cost.base_id });
      setVisibleAndLayout(label.parent!, !!cost);
      if (cost) this.showCost(label, cost);
    }
    this.spiritLabel.text = `${g.PropsCtrl.findGoodsNum(HSBOM_SGC)}`;
  }

  private showCost(label: Label, { base_id, quantity }: { base_id: number; quantity: number }) {
    const isCoin = base_id === BASE_ID_ICON;
    const owned = isCoin ? g.RoleCtrl.getRoleInfo()?.coin ?? 0 : g.PropsCtrl.findShenBingGoodsNum(base_id);
    if (!isCoin) this.needGoods = Math.max(0, quantity - owned);
    setHtml(label, `${color(convertNumber(owned, 1), owned >= quantity ? enough : short)}/${convertNumber(quantity, 0)}`);
  }

  private strengthen() {
    const { needGoods, weapon } = this;
    const { HeroCtrl } = g;
    const pos = weapon?.itemShowData?.pos;
    if (pos === undefined) return;
    if (g.PropsCtrl.findGoodsNum(HSBOM_SGC) < needGoods) return g.ViewMgr.showTips('强化所需材料不足');
    if (needGoods && !HeroCtrl.notTips) HeroCtrl.openShenBingCostAlertUi(weapon!.base_id, needGoods, pos);
    else HeroCtrl.send20022(pos);
  }

  override onDestroy(): void {
    for (const cell of [this.weaponCell, ...this.costCells]) cell.destroy();
    disposeDataGroup(this.attrList);
    super.onDestroy();
  }
}
