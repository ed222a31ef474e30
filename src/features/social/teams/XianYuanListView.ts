import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { CheckBox } from '../../../engine/ui/ToggleButton.ts';
import { g } from '../../../core/g.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import { XYListItemRender } from './rows.ts';
import { SMALL_TEAM_APPLICATIONS_EVT, SMALL_TEAM_LIST_EVT } from './XianYuanConst.ts';
import type { XianYuanTeamListVo } from './XianYuanModel.ts';

/** For who has no team: those that he could join, and the ways to one of his own. */
export class XianYuanListView extends ViewUiBase {
  declare teamList: List;
  declare emptyGroup: Group;
  declare hideFullBox: CheckBox;
  declare inviteBtn: Button;
  declare inviteRed: Image;
  declare createBtn: Button;
  private readonly teams = new ArrayCollection<XianYuanTeamListVo>();

  constructor() {
    super();
    this.vCtrl = g.XianYuanCtrl;
    this.skinName = 'XianYuanListViewSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.teamList.itemRenderer = XYListItemRender;
    this.teamList.dataProvider = this.teams;
    this.button(this.inviteBtn, () => g.XianYuanCtrl.openXYApplyUi());
    this.button(this.createBtn, () => g.XianYuanCtrl.openXYCreateUi());
    this.addObjEvtLit(this.hideFullBox, 'change', this.refresh, this);
    this.aDEvtLit(SMALL_TEAM_LIST_EVT, this.refresh, this);
    this.aDEvtLit(SMALL_TEAM_APPLICATIONS_EVT, this.showInvitations, this);
  }

  override onShow(): void {
    super.onShow();
    g.XianYuanCtrl.send32100(g.XianYuanCtrl.teamHasReqPage);
    this.showInvitations();
  }

  private refresh() {
    this.teams.source = g.XianYuanCtrl.getTeams(this.hideFullBox.selected);
    this.emptyGroup.visible = !this.teams.length;
    this.teamList.visible = !this.emptyGroup.visible;
    this.showInvitations();
  }

  private showInvitations() {
    this.inviteRed.visible = g.XianYuanCtrl.checkInviteNoTeamRed();
  }

  override onDestroy(): void {
    disposeDataGroup(this.teamList);
    super.onDestroy();
  }
}
