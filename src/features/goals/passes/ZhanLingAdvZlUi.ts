import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import type { SkinName } from '../../../engine/ui/skins.ts';
import { g } from '../../../core/g.ts';
import type { PassOffer } from '../../shops/recharge/battlePasses/battlePasses.ts';
import type { RewardVo } from '../../../ui/item/rewards.ts';
import { TermSaleUi } from './TermSaleUi.ts';

/** Offers the paid side of a term of the passes that `RechargeCtrl` keeps. */
export class ZhanLingAdvZlUi extends TermSaleUi {
  declare exData: PassOffer;

  constructor(skin: SkinName = 'ZhanLingAdvZlUiSkin') {
    super(skin, g.RechargeCtrl);
  }

  protected buy(): void {
    g.RechargeCtrl.buyAdvZl(this.exData.type, this.exData.id);
  }

  override onShow(): void {
    super.onShow();
    const { type, id, bgName, money, normalGoods, gradeGoods } = this.exData;
    this.addLoadIcon(this.titleImg, `assets/ui/zhanling/zl_icon_${type}_${id}.png`, true);
    this.addLoadIcon(this.cp2, `assets/ui/${bgName}`, true);
    this.showSale(money, normalGoods, gradeGoods);
  }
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
