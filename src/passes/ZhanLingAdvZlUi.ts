import type { Group } from '../engine/display/Group.ts';
import type { Label } from '../engine/text/Label.ts';
import { ArrayCollection } from '../engine/ui/ArrayCollection.ts';
import type { Button } from '../engine/ui/Button.ts';
import type { List } from '../engine/ui/List.ts';
import type { Scroller } from '../engine/ui/Scroller.ts';
import { g } from '../core/g.ts';
import { disposeDataGroup } from '../core/utils/display.ts';
import { Popup } from '../core/view/Popup.ts';
import type { PassOffer } from '../recharge/battlePasses.ts';
import type { RewardVo } from '../ui/item/rewards.ts';
import type { CustomImage } from '../ui/parts/CustomImage.ts';

/** Offers the paid side of a term: what it brings at once, and all that the term still holds. */
export class ZhanLingAdvZlUi extends Popup {
  declare exData: PassOffer;
  declare titleImg: CustomImage;
  /** The ground. */
  declare cp2: CustomImage;
  /** Both lists of rewards, in what scrolls them. */
  declare cp5: Scroller;
  declare cp6: List;
  declare cp7: Scroller;
  declare cp8: List;
  /** Buys it. */
  declare cp9: Button;

  constructor(skin = 'ZhanLingAdvZlUiSkin') {
    super(skin, g.RechargeCtrl, 'cp1');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.cp9, () => {
      g.RechargeCtrl.buyAdvZl(this.exData.type, this.exData.id);
      this.onHide();
    });
  }

  override onShow(): void {
    super.onShow();
    const { type, id, bgName, money, normalGoods, gradeGoods } = this.exData;
    this.addLoadIcon(this.titleImg, `assets/ui/zhanling/zl_icon_${type}_${id}.png`, true);
    this.addLoadIcon(this.cp2, `assets/ui/${bgName}`, true);
    this.cp9.label = `￥${money}`;
    this.showBagItem(normalGoods);
    this.showBagItem2(gradeGoods);
  }

  protected showBagItem(goods: RewardVo[]): void {
    fill(this.cp5, this.cp6, goods);
  }

  protected showBagItem2(goods: RewardVo[]): void {
    fill(this.cp7, this.cp8, goods);
  }

  override onDestroy(): void {
    for (const list of [this.cp6, this.cp8]) disposeDataGroup(list);
    super.onDestroy();
  }
}

function fill(scroller: Scroller, list: List, goods: RewardVo[]) {
  scroller.stopAnimation();
  scroller.scrollH = 0;
  list.dataProvider = new ArrayCollection(goods);
}

/** So far the second list moves up where the first has nothing to show. */
const lift = 80;

/** The same with words of the term's own; what brings nothing at once doesn't say so. */
export class ZhanLingAdvZl2Ui extends ZhanLingAdvZlUi {
  declare awardGp1: Group;
  declare awardGp2: Group;
  declare advDes2: Label;
  declare advDes3: Label;
  /** Where the second list stands. */
  private place = 0;

  constructor() {
    super('ZhanLingAdvZl2UiSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.place = this.awardGp2.verticalCenter ?? 0;
  }

  protected override showBagItem(goods: RewardVo[]): void {
    super.showBagItem(goods);
    this.awardGp1.visible = goods.length > 0;
    this.awardGp2.verticalCenter = this.place - (goods.length ? 0 : lift);
    const { advDes2, advDes3 } = this.exData;
    if (advDes2) this.advDes2.text = advDes2;
    if (advDes3) this.advDes3.text = advDes3;
  }
}
