import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { removeTweens, tween } from '../../../../engine/tween.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { EffID } from '../../../../core/global/ComCt.ts';
import { g } from '../../../../core/g.ts';
import { funcGroup } from '../../../../core/lists/MainConst.ts';
import { disposeDataGroup, setVisibleAndLayout } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import { loopEffect } from '../../../../ui/parts/loopEffect.ts';
import { type KfLolChangeVo, type KfLolResultVo, LADDER_RESULT_EVT, matchType } from '../KfLolConst.ts';
import { seriesMarks, showTierBar } from '../TierBar.ts';

const barWidth = 304;
/** Where the tier stands alone, and where the new one stands beside it; a promotion moves it there from further right. */
const [alone, beside, from, to] = [282, 130, 180, 120];
/** How long the old tier takes, the arrow, and the new tier, in ms. */
const times = { old: 500, arrow: 300, new: 800 };

/** What a match has brought. */
export class KfLSucUi extends Popup {
  /** Won or lost, and in which contest. */
  declare cp0: CustomImage;
  declare cp6: Label;
  /** The tier before the match; an arrow, and the tier after it in its light. */
  declare cp30: Group;
  declare cp31: CustomImage;
  declare nameLb31: Label;
  declare cp10: DisplayObject;
  declare cp40: Group;
  declare cp41: Group;
  declare cp42: CustomImage;
  declare nameLb42: Label;
  /** How full it is, or how the bouts for the next one went. */
  declare cp53: Group;
  declare cp54: Image;
  declare cp55: Image;
  declare cp56: Label;
  declare cp57: Group;
  /** What has changed, and the rewards. */
  declare cp52: List;
  declare cp9: List;
  /** Two ways to close it, and one to the next match. */
  declare cp7: Button;
  declare cp20: Button;
  declare cp8: Button;
  /** The statistics of the last battle, and that battle once more. */
  declare countGroup: Group;
  declare cp11: Group;
  declare cp12: Group;

  constructor() {
    super('kfLSucUiSk', g.KfLolCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { KfLolCtrl, FightCtrl, MainCtrl } = g;
    for (const close of [this.cp7, this.cp20]) this.button(close, this.onHide);
    this.button(this.cp8, () => KfLolCtrl.cliSucUiBackBtn());
    this.button(this.cp11, () => FightCtrl.showFightCountUi());
    this.button(this.cp12, () => {
      KfLolCtrl.closeSucUi();
      FightCtrl.replayCurRoundFight();
      MainCtrl.selectMainFunc(funcGroup.fight);
    });
    this.aDEvtLit(LADDER_RESULT_EVT, event => this.showResult(event.getData()), this);
  }

  override onDestroy(): void {
    for (const part of [this.cp30, this.cp10, this.cp40, this.cp41]) removeTweens(part);
    for (const list of [this.cp41, this.cp52, this.cp9]) disposeDataGroup(list);
    super.onDestroy();
  }

  private showResult(result: KfLolResultVo) {
    const { danNum, danNum2, isShowProgress, resultList, goodsList, changeTxtList } = result;
    this.addLoadIcon(this.cp0, `commonBg/${result.resultType === 1 ? 'shengli' : 'shibai'}.png`);
    this.cp6.text = `当前战斗：${result.type === matchType.regular ? '常规赛' : '仙尊赛'}`;
    setVisibleAndLayout(this.countGroup, result.isWatched);
    this.showTier(this.cp31, this.nameLb31, result.danIconKey1, result.danName1);
    this.showTier(this.cp42, this.nameLb42, result.danIconKey2, result.danName2);
    this.cp10.visible = this.cp40.visible = danNum !== danNum2;
    this.cp30.x = danNum === danNum2 ? alone : beside;
    this.cp52.dataProvider = new ArrayCollection(changeTxtList);
    this.cp9.dataProvider = new ArrayCollection(goodsList);
    this.cp57.removeChildren();
    for (const mark of seriesMarks(resultList)) this.cp57.addChild(mark);
    this.cp53.visible = isShowProgress;
    showTierBar(this.cp54, this.cp55, this.cp56, barWidth, result);
    if (danNum2 > danNum) this.celebrate();
  }

  private showTier(emblem: CustomImage, name: Label, family: number, text: string) {
    this.addLoadIcon(emblem, `kflol/kf_icon_dw${family}.png`);
    name.text = text;
  }

  /** A promotion: the new tier comes out of the light. */
  private celebrate() {
    for (const part of [this.cp30, this.cp10, this.cp40, this.cp41]) part.alpha = 0;
    this.cp30.x = from;
    tween(this.cp30).to({ x: to, alpha: 1 }, times.old).call(() => {
      tween(this.cp10).to({ alpha: 1 }, times.arrow);
      for (const part of [this.cp40, this.cp41]) tween(part).to({ alpha: 1 }, times.new);
      loopEffect(this.cp41, EffID.EFF_1000055);
    });
  }
}

/** A number after the match, and by how much that has changed it. */
export class kfLChaTIRdr extends VRdBase<KfLolChangeVo | undefined> {
  /** The number; the arrow, and the change. */
  declare cp0: Label;
  declare cp1: Image;
  declare cp2: Label;

  constructor() {
    super();
    this.skinName = 'kfLCTxtIRdrSk';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { keyStr, curValue, changeValue } = this.data;
    this.cp0.text = `${keyStr}：${curValue}`;
    this.cp1.visible = !!changeValue;
    this.cp1.source = changeValue > 0 ? 'common_up' : 'common_down1';
    this.cp2.text = changeValue ? `${Math.abs(changeValue)}` : '不变';
    this.cp2.style = changeValue ? changeValue > 0 ? 'newfontStyle28' : 'newfontStyle30' : 'body';
  }
}
