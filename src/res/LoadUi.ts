import { g } from '../core/g.ts';
import { ANI_NAME, EFFECT_PRE_PATH, JSON_POST_PATH, PNG_POST_PATH } from '../core/lists/GlobalConst.ts';
import { loadFailedEvent, UPDATE_PROGRESS_EVENT } from '../core/lists/LoadConst.ts';
import { ViewUiBase } from '../core/view/ViewUiBase.ts';
import type { DisplayObject } from '../engine/display/DisplayObject.ts';
import type { Label } from '../engine/text/Label.ts';
import { tween } from '../engine/tween.ts';
import type { Button } from '../engine/ui/Button.ts';
import { EResHttpItemType } from '../registry/NResMgrConst.ts';
import { McAni } from './McAni.ts';

/** How long the bar is when everything has come, and the way of her who flies along it. */
const barLength = 586;
const wayLength = 590;
/** How high she flies above the lower edge. */
const flight = 236;
/** Her files. */
export const flyer = [JSON_POST_PATH, PNG_POST_PATH].map(ending => `${EFFECT_PRE_PATH}packin/ui/1000200${ending}`) as [string, string];

/** The way into the game, while its files come. */
export class LoadUi extends ViewUiBase {
  declare progressImg: DisplayObject;
  declare progressLabel: Label;
  /** Tries again, when the files couldn't be had. */
  declare noticeBtn: Button;
  private readonly m_effect = new McAni(...flyer, ANI_NAME, EResHttpItemType.uiEft);

  constructor() {
    super();
    this.aSkCplLit();
    this.skinName = 'LoadUiSkin';
    this.vCtrl = g.LoadCtrl;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(UPDATE_PROGRESS_EVENT, event => this.showProgress(event.getData()), this);
    this.aDEvtLit(loadFailedEvent, this.showFailure, this);
    this.vRegUiClkEft(this.noticeBtn);
    this.addVTapLit(this.noticeBtn, this.tryAgain);
    this.progressImg.width = 0;
    this.m_effect.playAct('run');
    this.addChild(Object.assign(this.m_effect, { x: this.placeOnWay(0), y: g.GameWorld.winHeight - flight }));
    // The files may have begun to come while the player chose a zone.
    this.showProgress(g.LoadCtrl.progress);
  }

  private showProgress(percent: number) {
    this.progressLabel.text = `正在加载游戏资源,请耐心等待${percent}%`;
    tween(this.progressImg).to({ width: barLength * percent / 100 }, 120);
    tween(this.m_effect).to({ x: this.placeOnWay(percent) }, 120);
  }

  private placeOnWay(percent: number): number {
    return g.GameWorld.winWidth / 2 + wayLength * (percent / 100 - 0.5);
  }

  private showFailure() {
    this.currentState = 'failed';
    this.progressLabel.text = '资源加载失败，请检查网络后重试';
  }

  private tryAgain() {
    this.currentState = undefined;
    this.showProgress(g.LoadCtrl.progress);
    g.LoadCtrl.preloadGameRes();
  }
}
