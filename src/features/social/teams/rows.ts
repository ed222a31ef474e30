/** The rows of the lists of small teams, and of players who could join one. */
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { SkinName } from '../../../engine/ui/skins.ts';
import { g } from '../../../core/g.ts';
import { lookOf, lookType } from '../../../core/lists/SettingConst.ts';
import type { AttVo } from '../../../core/role/AttVo.ts';
import { disposeDataGroup, setComponentGray } from '../../../core/utils/display.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import type { ImmortalFateInfo, ImmortalFateRoleInfo } from '../../../net/schema/social/teams.ts';
import { PlayerRow } from '../PlayerRow.ts';
import { membersOf, XYMemberCell } from './members.ts';
import { applicantAnswer, teamAnswer } from './XianYuanConst.ts';
import type { XianYuanTeamListVo } from './XianYuanModel.ts';

/** Answers whether the player's team has room; if not, he is told. */
function hasRoom(): boolean {
  const { myImmortalFateInfo: team } = g.XianYuanCtrl;
  // A player without a team counts as having room, since he can still join one. The `&&` stops
  // before isFull in that case, so `team!` is not used while there is no team.
  const isFull = g.XianYuanCtrl.isHasMyTeam() && g.XianYuanCtrl.isFull(team!);
  if (isFull) g.GlobalCtrl.showErrorMsg('小队已满员');
  return !isFull;
}

// ---- teams

abstract class TeamRow<T> extends VRdBase<T | undefined> {
  declare nameLabel: Label;
  declare levLabel: Label;
  declare memberList: List;

  constructor(skin: SkinName) {
    super();
    // memberList is a part of the skin, so the skin has to be set before the next line can use it.
    this.skinName = skin;
    this.memberList.itemRenderer = XYMemberCell;
  }

  protected showTeam(team: ImmortalFateInfo): void {
    this.nameLabel.text = `队伍：${team.name}`;
    this.levLabel.text = `等级：${team.lv}级`;
    this.memberList.dataProvider = membersOf(team);
  }

  override vRDestroy(): void {
    super.vRDestroy();
    // The member cells belong to a list inside this row, so the row has to dispose of them when it
    // goes itself.
    disposeDataGroup(this.memberList);
  }
}

/** A team that the player can apply to. */
export class XYListItemRender extends TeamRow<XianYuanTeamListVo> {
  declare applyBtn: Button;
  declare fullImg: DisplayObject;

  /**
   * The skin is a parameter so that a subclass can change the looks and keep the behaviour; both
   * skins must therefore have the same named parts.
   */
  constructor(skin: SkinName = 'XYListItemSkin') {
    super(skin);
    this.button(this.applyBtn, this.apply);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { teamVo } = this.data;
    this.showTeam(teamVo);
    const isApplied = g.XianYuanCtrl.getIsReqApplyTeam(teamVo.id);
    // A full team shows the image in place of the button, even if the player has applied to it
    // already. Otherwise the button stays visible, and its label tells whether an application is
    // pending.
    this.fullImg.visible = g.XianYuanCtrl.isFull(teamVo);
    this.applyBtn.visible = !this.fullImg.visible;
    this.applyBtn.label = isApplied ? '已申请' : '申请';
    setComponentGray(this.applyBtn, !isApplied);
  }

  /**
   * Asks the controller again at the tap, because the state may have changed since the row was
   * drawn. A pending application brings a tip and no second request.
   */
  private apply() {
    if (!this.data) return;
    const { id } = this.data.teamVo;
    if (g.XianYuanCtrl.getIsReqApplyTeam(id)) g.ViewMgr.showTips('已申请，待对方处理');
    else g.XianYuanCtrl.send32107(teamAnswer.apply, id);
  }
}

/** The same on paper. */
export class XYAlertListItemRender extends XYListItemRender {
  constructor() {
    super('XYAlertListItemSkin');
  }
}

/** A team that invites the player. */
export class XYApplyListItemRender extends TeamRow<ImmortalFateInfo> {
  declare agreeBtn: Button;
  declare refuseBtn: Button;

  constructor() {
    super('XYApplyListItemSkin');
    // The order matters: without data nothing happens, and hasRoom, which tells the player when
    // his team is full, runs before the request. Refusing below needs no room, so it skips that
    // check.
    this.button(this.agreeBtn, () => this.data && hasRoom() && g.XianYuanCtrl.send32107(teamAnswer.accept, this.data.id));
    this.button(this.refuseBtn, () => this.data && g.XianYuanCtrl.send32107(teamAnswer.refuse, this.data.id));
  }

  protected override dataChanged(): void {
    if (this.data) this.showTeam(this.data);
  }
}

// ---- players

abstract class CandidateRow extends PlayerRow<ImmortalFateRoleInfo> {
  declare vipLabel: Label;

  protected override dataChanged(): void {
    if (!this.data) return;
    const { role_name, looks, fc, is_online } = this.data;
    // Online players get undefined in place of a state text; the others are marked as offline.
    this.showPlayer(this.data, role_name, fc, is_online ? undefined : '离线');
    const rank = lookOf(looks, lookType.vip);
    // Rank 0 clears the label. Otherwise a row that is used again for another player would keep
    // the former one's title.
    this.vipLabel.text = rank ? g.VipCtrl.getCurlModel().getTQNameByVipLv(rank) : '';
  }
}

/** Somebody who wants to join the player's team. */
export class XYHasTeamApplyListItemRender extends CandidateRow {
  declare agreeBtn: Button;
  declare refuseBtn: Button;

  constructor() {
    super('XYHasTeamApplyListItemSkin');
    this.button(this.agreeBtn, () => hasRoom() && this.answer(applicantAnswer.accept));
    this.button(this.refuseBtn, () => this.answer(applicantAnswer.refuse));
  }

  private answer(type: number) {
    // The applicant is named by zone and role id together; zone_id goes out as the server_id of
    // the request.
    if (this.data) g.XianYuanCtrl.send32109(type, this.data.zone_id, this.data.role_id);
  }
}

/** Somebody who could be invited. */
export class XYInviteListItem extends CandidateRow {
  declare inviteBtn: Button;
  declare invitedImg: Image;

  constructor() {
    super('XYInviteListItemSkin');
    // Sends the tab's type from the controller along with a list of one player, so the window must
    // have chosen a type before a row can be tapped.
    this.button(this.inviteBtn, () => this.data && g.XianYuanCtrl.send32108(g.XianYuanCtrl.inviteTabtype!, [this.data]));
  }

  protected override dataChanged(): void {
    super.dataChanged();
    // This check is needed again, because the return in the parent's method ends that method
    // alone.
    if (!this.data) return;
    this.invitedImg.visible = g.XianYuanCtrl.getIsHasInvite(this.data.zone_id, this.data.role_id);
    // Image and button exclude each other: an invited player shows the mark and cannot be invited
    // from this row again.
    this.inviteBtn.visible = !this.invitedImg.visible;
  }
}

// ---- what a level gives

/** An attribute, and whether the next level gives more of it. */
export class XYLevelAttrListItem extends VRdBase<{ attVo: AttVo; hasNext: boolean } | undefined> {
  declare nameLabel: Label;
  declare valueLabel: Label;
  declare nextGroup: Group;
  declare nextLabel: Label;
  declare arrowImg: Image;

  constructor() {
    super();
    this.skinName = 'XYLevelAttrListItemSkin';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { attVo, hasNext } = this.data;
    this.nameLabel.text = attVo.attName;
    this.valueLabel.text = attVo.valueStr;
    // hasNext and nextValue are separate matters. With hasNext true and a nextValue of 0, the
    // group still shows and reads 0, and the arrow alone is hidden.
    this.nextGroup.visible = hasNext;
    this.nextLabel.text = `${attVo.nextValue}`;
    this.arrowImg.visible = attVo.nextValue !== 0;
  }
}
