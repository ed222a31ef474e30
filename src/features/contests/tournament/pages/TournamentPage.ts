import type { SkinName } from '../../../../engine/ui/skins.ts';
import { ViewUiBase } from '../../../../core/view/ViewUiBase.ts';
import type { TournamentCtrl } from '../TournamentCtrl.ts';

/** A page of the window. The same class serves both tournaments: `ctrl` is that of its own. */
export abstract class TournamentPage extends ViewUiBase {
  constructor(skin: SkinName, protected readonly ctrl: TournamentCtrl) {
    super();
    this.aSkCplLit();
    this.vCtrl = ctrl;
    this.skinName = skin;
  }

  protected get model() {
    return this.ctrl.m_curModel;
  }
}
