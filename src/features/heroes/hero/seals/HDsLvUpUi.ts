import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { removeTweens, tween } from '../../../../engine/tween.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { EffID } from '../../../../core/global/ComCt.ts';
import { SEAL_MASTER_RISEN_EVT } from '../../../../core/lists/HeroConst.ts';
import { GETATTRNAME } from '../../../../core/role/AttrNameConst.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { type Change, type SealDsLevUpVo, sealGrowth } from './records.ts';
import type { EffTitleView } from '../../../../ui/parts/EffTitleView.ts';
import { valueText } from '../../../../ui/tips/records/words.ts';

/** In ms: how long it takes to unfold. */
const openTime = 200;

/** A hero has become a better master: of strengthening, or of refining. */
export class HDsLvUpUi extends Popup {
  declare titleView: EffTitleView;
  declare content: Group;
  declare totalLabel: Label;
  declare lastImg: Image;
  declare lastLabel: Label;
  declare nowImg: Image;
  declare nowLabel: Label;
  declare list: List;

  constructor() {
    super('HDsLvUpUiSk', g.HeroCtrl);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.list.itemRenderer = HSDLUAIt;
    this.titleView.playEff(EffID.EFF_1000060, EffID.EFF_1000061, false);
    this.content.scaleY = 0;
    tween(this.content).to({ scaleY: 1 }, openTime);
    this.addVTapLit(this.content, this.onHide);
    this.aDEvtLit(SEAL_MASTER_RISEN_EVT, event => this.show(event.getData()), this);
  }

  private show({ type, lev, lastLev, curLev, attr_list }: SealDsLevUpVo) {
    const [way, medal] = type === sealGrowth.strengthen ? ['强化', 'mb_tab_qhgm_1'] : ['精炼', 'mb_tab_jlgm_1'];
    this.totalLabel.text = `全身${way}${lev}级`;
    this.lastLabel.text = `${way}大师：${lastLev}级`;
    this.nowLabel.text = `${curLev}级`;
    this.lastImg.source = this.nowImg.source = medal;
    this.list.dataProvider = new ArrayCollection(attr_list);
  }

  override closeBackFunc(): void {
    g.HeroCtrl.closeDsLevUpUi();
  }

  override onDestroy(): void {
    removeTweens(this.content);
    this.titleView.destroy();
    disposeDataGroup(this.list);
    super.onDestroy();
  }
}

/** An attribute before and after. */
export class HSDLUAIt extends VRdBase<Change> {
  declare cp0: Label;
  declare cp1: Label;
  /** How much more that is, with its arrow. */
  declare cp2: DisplayObject;
  declare cp3: Label;

  constructor() {
    super();
    this.skinName = 'HSDLUAItSk';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { key, curValue, nextValue, addValue } = this.data;
    this.cp0.text = `${GETATTRNAME(key)}：${valueText(key, curValue)}`;
    this.cp1.text = valueText(key, nextValue);
    this.cp3.text = addValue > 0 ? valueText(key, addValue) : '';
    this.cp2.visible = this.cp3.visible = addValue > 0;
  }
}
