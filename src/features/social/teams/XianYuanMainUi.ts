import type { Group } from '../../../engine/display/Group.ts';
import { g } from '../../../core/g.ts';
import { filling, Pages } from '../../../core/view/Pages.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import type { Landscape } from '../../../ui/parts/Landscape.ts';
import { XianYuanInfoView } from './XianYuanInfoView.ts';
import { XianYuanListView } from './XianYuanListView.ts';
import { SMALL_TEAM_CHANGED_EVT } from './XianYuanConst.ts';

/** The page of small teams: the player's own, or those that he could join. */
export class XianYuanMainUi extends ViewUiBase {
  declare landscape: Landscape;
  declare content: Group;
  private readonly halves = new Pages<boolean>(() => this.content, hasTeam =>
    filling(hasTeam ? new XianYuanInfoView() : new XianYuanListView()));

  constructor() {
    super();
    this.aSkCplLit();
    this.vCtrl = g.XianYuanCtrl;
    this.skinName = 'XianYuanMainSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(SMALL_TEAM_CHANGED_EVT, this.showHalf, this);
  }

  override onShow(): void {
    super.onShow();
    g.XianYuanCtrl.send32101();
    this.showHalf();
  }

  /** The one that shows. */
  get half(): ViewUiBase | undefined {
    return this.halves.get(g.XianYuanCtrl.isHasMyTeam());
  }

  private showHalf() {
    if (this.half?.visible) return;
    const hasTeam = g.XianYuanCtrl.isHasMyTeam();
    const picture = `assets/ui/xianyuan/${hasTeam ? 'xyBg' : 'xyBg1'}`;
    Object.assign(this.landscape, { picture: `${picture}.jpg`, above: `${picture}Up.jpg`, below: `${picture}Down.jpg` });
    this.halves.select(hasTeam);
  }

  override onDestroy(): void {
    this.halves.destroy();
    super.onDestroy();
  }
}
