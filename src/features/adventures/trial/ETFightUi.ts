/*
 * Draws how a run stands, straight from the controller. Three show methods read the state anew,
 * once when the window is created and again at their events, whose data they leave aside. Taps go
 * back to the controller: the box asks for a reward or previews it, and quitting is asked about
 * first.
 */
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import { g } from '../../../core/g.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import { getRewardVoList } from '../../../ui/item/rewards.ts';
import { alertType } from '../../../ui/notices/AlertConst.ts';
import { TRIAL_GAINS_EVT, TRIAL_STAGE_CHANGED_EVT, TRIAL_STAGES_FOUGHT_EVT, TRIAL_STATE_EVT } from './ETConst.ts';

const quitting = 9602;

/** Lies over the battles of a run: the buff that was chosen, what the day has brought, and the next reward for a first clear. */
export class ETFightUi extends ViewUiBase {
  declare upCon: Group;
  declare buffLabel: Label;
  declare stageLabel: Label;
  declare boxGroup: Group;
  declare boxLabel: Label;
  declare reachedImg: DisplayObject;
  declare expLabel: Label;
  declare coinLabel: Label;
  declare quitBtn: Button;

  constructor() {
    super();
    this.aSkCplLit();
    this.vCtrl = g.ETCtrl;
    this.skinName = 'ETFightUiSk';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.upCon.y += g.GameWorld.haireHeight;
    this.button(this.boxGroup, this.tapBox);
    this.button(this.quitBtn, this.askToQuit);
    // A replay ends no run.
    this.quitBtn.visible = g.ETCtrl.chain.isOn;
    this.aDEvtLit(TRIAL_STAGES_FOUGHT_EVT, this.showBuff, this);
    // The state decides about the reward and the stage about the label, and `showStage` draws
    // both.
    for (const event of [TRIAL_STATE_EVT, TRIAL_STAGE_CHANGED_EVT]) this.aDEvtLit(event, this.showStage, this);
    this.aDEvtLit(TRIAL_GAINS_EVT, this.showGains, this);
    // Events sent before this window listened don't come again, so the first drawing is done by
    // hand.
    this.showBuff();
    this.showStage();
    this.showGains();
  }

  private showBuff() {
    this.buffLabel.text = g.ETCtrl.fResult?.name ?? '';
  }

  private showStage() {
    const { m_curModel, fightId, maxId } = g.ETCtrl;
    const next = g.ETCtrl.nextReward();
    this.stageLabel.text = m_curModel.getTriaGuanKa(fightId)?.name ?? '';
    this.boxGroup.visible = !!next;
    // With no reward left the text would hold "undefined", but the group around it is hidden then.
    this.boxLabel.text = `第${next?.id}关领取`;
    this.reachedImg.visible = !!next && maxId >= next.id;
  }

  private showGains() {
    const { coin, exp } = g.ETCtrl.gAccuRw();
    this.expLabel.text = `x${exp}`;
    this.coinLabel.text = `x${coin}`;
  }

  /** Takes the reward, or shows what it will be. */
  private tapBox() {
    // Looked up again at the tap, as the reward may have changed since the box was drawn. For one
    // at stage 30, a highest passed stage of 29 gives the preview and 30 sends the request.
    const next = g.ETCtrl.nextReward();
    if (!next) return;
    if (g.ETCtrl.maxId >= next.id) return g.ETCtrl.sd11032(next.id);
    // `flatMap` with an empty array drops the gaps in the list while it converts the rest.
    g.GlobalCtrl.showBoxPreviewAward(getRewardVoList(next.award).flatMap(one => one ? {
      count: one.quantity, itemId: one.base_id, data: g.PropsCtrl.getItemDataConfigByBaseId(one.base_id),
    } : []));
  }

  private askToQuit() {
    // The request to end the run is sent from the alert's callback alone; the tap on the button
    // ends nothing yet.
    g.AlertCtrl.showAlert({
      type: alertType.normal, title: '提示', str: g.ETCtrl.gLang(quitting), leftName: '继续挑战', rightName: '我要退出', backFun: () => g.ETCtrl.sd11035(),
    });
  }
}
