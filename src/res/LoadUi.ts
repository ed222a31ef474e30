import { g } from '../core/g.ts';
import { loadFailedEvent, UPDATE_PROGRESS_EVENT } from '../core/lists/LoadConst.ts';
import { removeTweens } from '../engine/tween.ts';
import type { Button } from '../engine/ui/Button.ts';
import { ProgressUi } from './ProgressUi.ts';

/** The way into the game, while its files come. */
export class LoadUi extends ProgressUi {
  /** Tries again, when the files couldn't be had. */
  declare noticeBtn: Button;

  constructor() {
    super();
    this.aSkCplLit();
    this.skinName = 'LoadUiSkin';
    this.vCtrl = g.LoadCtrl;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(UPDATE_PROGRESS_EVENT, event => this.showLoaded(event.getData()), this);
    this.aDEvtLit(loadFailedEvent, this.showFailure, this);
    this.button(this.noticeBtn, this.tryAgain);
    // The files may have come while the player chose a zone.
    this.showLoaded(g.LoadCtrl.progress, 0);
  }

  private showLoaded(percent: number, time?: number) {
    this.showProgress(`正在加载游戏资源,请耐心等待${percent}%`, percent, time);
  }

  private showFailure() {
    this.currentState = 'failed';
    removeTweens(this);
    this.progressLabel.text = '资源加载失败，请检查网络后重试';
  }

  private tryAgain() {
    this.currentState = undefined;
    this.showLoaded(g.LoadCtrl.progress);
    g.LoadCtrl.preloadGameRes();
  }
}
