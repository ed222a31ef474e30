import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import { EffID } from '../../../core/global/ComCt.ts';
import { getAttArr } from '../../../core/role/AttrNameConst.ts';
import { setReamLevLab } from '../../../core/UiUtil.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import type { EffTitleView } from '../../../ui/parts/EffTitleView.ts';
import { shownIds } from './JingJieCheckUi.ts';

/** The player has broken through to a realm, which is its extra data. */
export class JingJieUpSuccessUi extends Popup {
  declare titleView: EffTitleView;
  declare lastRealmLb: Label;
  declare crtRealmLb: Label;
  declare attrList: List;

  constructor() {
    super('JingJieUpSuccessUiSkin', g.VipCtrl);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.attrList.itemRenderer = JingJieUpSuccessItem;
    this.titleView.playEff(EffID.EFF_1000039, EffID.EFF_1000040, false);
  }

  override onShow(): void {
    super.onShow();
    const level = Number(this.exData) || 1;
    const [before, now] = [level - 1, level].map(one => g.VipCtrl.getCurlModel().getJingJieCofVoByLev(one));
    setReamLevLab(this.lastRealmLb, level - 1);
    setReamLevLab(this.crtRealmLb, level);
    if (!before || !now) return;
    const ids = shownIds(now.attr);
    const last = getAttArr(before.attr, ids);
    this.attrList.dataProvider = new ArrayCollection(getAttArr(now.attr, ids).map((one, index): Rise =>
      ({ lastVal: last[index].commonAttStr('{0}：{1}'), curVal: one.valueStr, upImg: one.value > last[index].value })));
  }

  override onDestroy(): void {
    this.titleView.destroy();
    disposeDataGroup(this.attrList);
    super.onDestroy();
  }
}

/** An attribute before and now, and whether it has risen. */
interface Rise {
  lastVal: string;
  curVal: string;
  upImg: boolean;
}

class JingJieUpSuccessItem extends VRdBase<Rise> {
  declare lastLb: Label;
  declare curLb: Label;
  declare upImg: DisplayObject;

  constructor() {
    super();
    this.skinName = 'JingJieUpSuccessItemSkin';
  }

  protected override dataChanged(): void {
    const { lastVal, curVal, upImg } = this.data;
    this.lastLb.text = lastVal;
    this.curLb.text = curVal;
    this.upImg.visible = upImg;
  }
}
