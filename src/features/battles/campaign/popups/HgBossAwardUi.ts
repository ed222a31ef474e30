import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import * as HtmlUtil from '../../../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { GuideStep } from '../../../home/guide/GuideCtrl.ts';
import { CAMPAIGN_BOSS_AWARD_TAKEN_EVT, CAMPAIGN_BOSS_AWARDS_EVT } from '../HangupConst.ts';
import type { BossAward } from '../records.ts';

/** No row has room for more. */
const mostCells = 3;
/** Steps of the guide mean the buttons of the first rows by these names. */
const guidedRows = ['item0', 'gainBtn'];

/** The awards for the stages' bosses. */
export class HgBossAwardUi extends Popup {
  declare itemList: List;
  private readonly awards = new ArrayCollection<BossAward>();
  /** The guide points at one of its parts: a tap beside the window doesn't close it. */
  private isGuiding = false;

  constructor() {
    super('HgBossAwardUiSkin', g.HangupCtrl);
    this.setMaskClickFunc(() => {
      if (!this.isGuiding) this.onHide();
    });
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.itemList.dataProvider = this.awards;
    this.aDEvtLit(CAMPAIGN_BOSS_AWARDS_EVT, event => this.showAwards(event.getData()), this);
    this.aDEvtLit(CAMPAIGN_BOSS_AWARD_TAKEN_EVT, event => this.markTaken(event.getData()), this);
  }

  override onHide(): void {
    g.HangupCtrl.closeBossAwardView();
  }

  private showAwards(awards: BossAward[]) {
    this.awards.source = awards;
    if (this.guideData1) this.guideProgress(this.guideData1);
  }

  /** It stays where it stands, until the screen opens again. */
  private markTaken(stageId: number) {
    const award = this.awards.source.find(one => one.stageId === stageId);
    if (award) this.awards.itemUpdated(Object.assign(award, { isPass: true, isGain: true }));
  }

  // ---- the guide

  override guideProgress(step: GuideStep) {
    const place = guidedRows.indexOf(step.targetPath);
    if (place < 0 || !this.isLoadOver1) return super.guideProgress(step);
    this.validateNow();
    const row = this.itemList.getRow(place) as HgBossItemRender | undefined;
    this.guideData1 = row ? undefined : step;
    if (!row) return undefined;
    if (row.gainBtn.visible) return this.pointAt(row.gainBtn, step);
    // There is nothing to take any more.
    if (place) g.GuideCtrl.nextStep();
    else this.onNextStep(step);
    return undefined;
  }

  protected override pointAt(target: Button, step: GuideStep) {
    this.isGuiding = true;
    return super.pointAt(target, step);
  }

  override onNextStep(step: GuideStep): void {
    this.isGuiding = false;
    super.onNextStep(step);
  }

  override onDestroy(): void {
    super.onDestroy();
    disposeDataGroup(this.itemList);
  }
}

/** One of them: on to the stage, or to the award, or its stamp. */
export class HgBossItemRender extends VRdBase<BossAward | undefined> {
  declare desLab: Label;
  declare group: List;
  declare goBtn: Button;
  declare gainBtn: Button;
  declare gainImage: Image;

  constructor() {
    super();
    this.skinName = 'HgBossItemSkin';
    this.button(this.goBtn, () => g.HangupCtrl.closeBossAwardView());
    this.button(this.gainBtn, () => g.HangupCtrl.reqGetStageAwards(this.data!.stageId));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { stageName, stageContent, itemData, isPass, isGain } = this.data;
    HtmlUtil.setHtml(this.desLab, `通关${stageName}${stageContent}`);
    this.group.dataProvider = new ArrayCollection(itemData.slice(0, mostCells));
    this.goBtn.visible = !isPass;
    this.gainBtn.visible = isPass && !isGain;
    this.gainImage.visible = isGain;
  }

  override vRDestroy(): void {
    super.vRDestroy();
    disposeDataGroup(this.group);
  }
}
