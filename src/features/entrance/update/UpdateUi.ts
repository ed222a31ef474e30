import { g } from '../../../core/g.ts';
import { ProgressUi } from '../../../res/ProgressUi.ts';
import { UPDATE_CONTENT_EVT, UPDATE_PROGRESS_EVT } from './UpdateConst.ts';

/** Tells how the update goes, at the foot of the login's landscape. */
export class UpdateUi extends ProgressUi {
  constructor() {
    super();
    this.aSkCplLit();
    this.skinName = 'UpdateUiSkin';
    this.vCtrl = g.UpdateCtrl;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(UPDATE_CONTENT_EVT, event => this.progressLabel.text = event.getData(), this);
    this.aDEvtLit(UPDATE_PROGRESS_EVT, event => this.showProgress(...event.getDataArray()), this);
  }
}
