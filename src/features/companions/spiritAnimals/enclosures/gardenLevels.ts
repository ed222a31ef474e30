/** Windows about the garden's level: what it has brought, and what the next one takes. */
import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { toRewardList } from '../../../../core/global/ComCt.ts';
import { g } from '../../../../core/g.ts';
import { setHtml } from '../../../../core/text/HtmlUtil.ts';
import { disposeDataGroup, setComponentGray } from '../../../../core/utils/display.ts';
import { convertToChineseUnits } from '../../../../core/utils/numbers.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import type { SkinName } from '../../../../engine/ui/skins.ts';
import type { SmallIcon } from '../../../../ui/item/SmallIcon.ts';
import { RedType } from '../../../../ui/red/RedType.ts';
import type { GardenRow } from '../rows.ts';
import { SPIRIT_GARDEN_CHANGED_EVT } from '../SpiritAnimalConst.ts';
import { type GardenLevelReward, SpiritAnimalHomeLevItem, SpiritAnimalHomeListItem } from './rows.ts';
import { standing } from './standing.ts';

/** A window that follows the garden. */
abstract class GardenPopup extends Popup {
  /**
   * Declared without a value, so nothing here is assigned over what the base sets up; each
   * subclass gives the list its renderer right after super().
   */
  declare itemList: List;

  constructor(skin: SkinName) {
    super(skin, g.SpiritAnimalCtrl, 'panel');
    this.isMainDown = false;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // Each later change of the garden redraws the whole window through updateView, so an answer to
    // a claim or a raise needs no handling of its own here.
    this.aDEvtLit(SPIRIT_GARDEN_CHANGED_EVT, this.updateView, this);
  }

  protected abstract updateView(): void;

  /**
   * The event tells only of changes, so the first drawing has to be asked for here; without it the
   * list would stay empty until the garden next changes.
   */
  override onShow(): void {
    super.onShow();
    this.updateView();
  }

  override onDestroy(): void {
    // The list is given up before the base tears the window down.
    disposeDataGroup(this.itemList);
    super.onDestroy();
  }
}

/** A reward for each level of the garden; those that were taken stand last. */
export class SpiritAnimalHomeLevUi extends GardenPopup {
  constructor() {
    super('SpiritAnimalHomeLevUiSkin');
    this.itemList.itemRenderer = SpiritAnimalHomeLevItem;
  }

  protected updateView(): void {
    const { SpiritAnimalCtrl: ctrl } = g;
    // Rows whose home_lv is 0 or absent are dropped, as there is no level to claim for them.
    const rewards = ctrl.getCurlModel().getSpiritAnimalHomeList().filter(row => row.home_lv).map((cofVo): GardenLevelReward => {
      const { home_lv } = cofVo;
      // isGet becomes 0 or 1 so that the sort below can subtract it. isCan is already false for a
      // claimed level, because isCanGetRewardByLev rules those out.
      return { home_lv, cofVo, isGet: Number(ctrl.isHasGetRewardByLev(home_lv)), isCan: ctrl.isCanGetRewardByLev(home_lv) };
    });
    // Unclaimed before claimed, then by level: with 1 and 2 claimed and 3 and 4 not, the order is
    // 3, 4, 1, 2. Sorting in place is harmless to the tables, since filter and map have made a new
    // array.
    this.itemList.dataProvider = new ArrayCollection(rewards.sort((one, other) => one.isGet - other.isGet || one.home_lv - other.home_lv));
  }
}

/** Raises the garden, and leads to its enclosures. */
export class SpiritAnimalHomeListUi extends GardenPopup {
  /** The garden's level; and how far enclosures can rise by it. */
  declare homeLevLb: Label;
  declare typeLb: Label;
  declare descLb: Label;
  declare costGp: DisplayObject;
  declare smallIcon: SmallIcon;
  declare costLb: Label;
  declare upBtn: Button;
  declare redImg: DisplayObject;

  constructor() {
    super('SpiritAnimalHomeListUiSkin');
    this.itemList.itemRenderer = SpiritAnimalHomeListItem;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.upBtn, () => g.SpiritAnimalCtrl.send32020());
    this.bindRedType(RedType.SpiritAnimalHomeLevelUpRed, this.redImg);
  }

  protected updateView(): void {
    const { SpiritAnimalCtrl: ctrl } = g;
    const tables = ctrl.getCurlModel();
    this.homeLevLb.text = this.typeLb.text = `${ctrl.spiritHomeLevel}`;
    this.itemList.dataProvider = new ArrayCollection(tables.getProduceTypeArr());
    // There is no row above the last level; the cost group is then hidden and showNext is not
    // called.
    const next = tables.getSpiritAnimalHomeCfgByLv(ctrl.spiritHomeLevel + 1);
    this.costGp.visible = !!next;
    // showNext both fills the labels and gives the answer, so it must run on each update. What is
    // passed is whether the button may be used, not whether it is grey.
    setComponentGray(this.upBtn, !!next && this.showNext(next), true);
  }

  /** Says what a level takes, and answers whether the player has all of it. */
  private showNext(next: GardenRow): boolean {
    const { PropsCtrl, RoleCtrl } = g;
    const { role_lv } = next;
    // Until the role's data is there the level counts as 1, as it does in
    // isCanUpLevSpirilAnimalHome, which keeps the two answers alike.
    const level = RoleCtrl.getRoleInfo()?.lev ?? 1;
    setHtml(this.descLb, `主角等级达到${role_lv}级可升级豢兽园(${standing(level, role_lv)}/${role_lv})`);
    const costs = toRewardList(next, 'loss') ?? [];
    // Only the first cost is shown, while the answer at the end checks the whole list.
    const [cost] = costs;
    if (!cost) return false;
    const { base_id, quantity } = cost;
    const held = PropsCtrl.getGoodsNumByBaseId(base_id);
    this.smallIcon.data = base_id;
    // The colour comes from the raw numbers and the shortened text is only for display, so
    // rounding to units can't make too small a stock look sufficient.
    setHtml(this.costLb, `${standing(held, quantity, convertToChineseUnits(held))}/${convertToChineseUnits(quantity)}`);
    return level >= role_lv && PropsCtrl.checkReachRewardVoList(costs);
  }
}
