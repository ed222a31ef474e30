import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import type { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { setHtml } from '../../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { Popup } from '../../../core/view/Popup.ts';
import type { RewardVo } from '../../../ui/item/rewards.ts';
import type { CustomImage } from '../../../ui/parts/CustomImage.ts';

/** What is said to whoever may buy the paid side of a pass. */
export interface PassSale {
  id: number;
  /** What only he gets who pays, and what all get. */
  gradeGoods: RewardVo[];
  normalGoods: RewardVo[];
  /** May be marked up. */
  desc: string;
  chargeId: number;
  money: number;
  /** The picture behind it. */
  bgName: string;
}

/** Offers the paid side of a pass. */
export abstract class PassSaleUi extends Popup {
  declare bgImg: CustomImage;
  declare descLab: Label;
  declare gradeList: List;
  declare normalList: List;
  declare buyBtn: Button;
  declare helpBtn: Group;

  /** @param help what is told of it. */
  constructor(ctrl: CtrlBase<any>, state: 'gzlState' | 'ysEctState' | 'mazeState', private readonly help: string) {
    super('YsAdvUiSk', ctrl, 'panel');
    this.currentState = state;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.buyBtn, () => {
      this.buy();
      this.onHide();
    });
    this.button(this.helpBtn, () => g.TipsCtrl.showStringTips({ str: this.help }));
  }

  protected abstract buy(): void;

  protected showSale({ gradeGoods, normalGoods, desc, money, bgName }: PassSale): void {
    this.addLoadIcon(this.bgImg, bgName);
    setHtml(this.descLab, desc);
    this.buyBtn.label = `￥${money}`;
    this.gradeList.dataProvider = new ArrayCollection(gradeGoods);
    this.normalList.dataProvider = new ArrayCollection(normalGoods);
  }

  override onDestroy(): void {
    for (const list of [this.gradeList, this.normalList]) disposeDataGroup(list);
    super.onDestroy();
  }
}
