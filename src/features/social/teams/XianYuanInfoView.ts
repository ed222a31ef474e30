import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { ProgressBar } from '../../../engine/ui/ProgressBar.ts';
import type { RadioButton } from '../../../engine/ui/RadioButton.ts';
import { g } from '../../../core/g.ts';
import { HeroModelScale } from '../../../core/lists/HeroConst.ts';
import { getAttArr } from '../../../core/role/AttrNameConst.ts';
import * as HtmlUtil from '../../../core/text/HtmlUtil.ts';
import { setComponentGray } from '../../../core/utils/display.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import type { ImmortalFateInfo, XYMemberInfo } from '../../../net/schema/social/teams.ts';
import { Statue } from '../../contests/rankings/Statue.ts';
import { HeadSlot } from '../../../ui/heads/HeadSlot.ts';
import { alertType } from '../../../ui/notices/AlertConst.ts';
import { RedType } from '../../../ui/red/RedType.ts';
import { placesOf, zoneTag } from './members.ts';
import { SMALL_TEAM_APPLICATIONS_EVT, SMALL_TEAM_CHANGED_EVT, teamDeed } from './XianYuanConst.ts';
import type { FateLevelRow } from './XianYuanModel.ts';

const [green, red] = ['#8ff0c4', '#ff9a86'];
const helpText = 16001;

/** Where a member stands: his figure, his head, and who he is. */
class Place {
  private readonly slot: HeadSlot;
  private readonly figure = new Statue();

  constructor(private readonly head: Group, stand: Group, private readonly tag: Label, private readonly name: Label, scaleX: number) {
    this.slot = new HeadSlot(head);
    stand.addChild(Object.assign(this.figure, { scaleX, scaleY: HeroModelScale.ui_scale_big }));
  }

  show(member?: XYMemberInfo): void {
    this.figure.show(member?.looks);
    for (const part of [this.head, this.tag, this.name]) part.visible = !!member;
    if (!member) return;
    this.slot.updateData(member);
    this.tag.text = zoneTag(member.zone_id);
    this.name.text = member.role_name;
  }

  destroy(): void {
    this.slot.destroy();
    this.figure.destroy();
  }
}

/** The player's own team: who belongs to it, how far it has come, and what can be done about it. */
export class XianYuanInfoView extends ViewUiBase {
  declare helpBtn: DisplayObject;
  declare taskBtn: DisplayObject;
  declare taskRed: Image;
  declare othersBtn: DisplayObject;
  declare renameBtn: DisplayObject;
  declare nameLabel: Label;
  declare head0: Group;
  declare head1: Group;
  declare stand0: Group;
  declare stand1: Group;
  declare tag0: Label;
  declare tag1: Label;
  declare member0: Label;
  declare member1: Label;
  /** Invites whoever hears it. */
  declare callBtn: Button;
  declare levelGroup: Group;
  declare levLabel: Label;
  declare expBar: ProgressBar;
  declare bonusLabel: Label;
  declare rankBtn: DisplayObject;
  declare rankGroup: Group;
  declare rankPanel: Group;
  declare dayTab: RadioButton;
  declare weekTab: RadioButton;
  declare first: Label;
  declare firstScore: Label;
  declare second: Label;
  declare secondScore: Label;
  declare dissolveBtn: Button;
  declare leaveBtn: Button;
  declare applyBtn: Button;
  declare applyRed: Image;
  declare inviteBtn: Button;
  private places: Place[] = [];

  constructor() {
    super();
    this.vCtrl = g.XianYuanCtrl;
    this.skinName = 'XianYuanInfoViewSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const scale = HeroModelScale.ui_scale_big;
    this.places = [
      new Place(this.head0, this.stand0, this.tag0, this.member0, scale), new Place(this.head1, this.stand1, this.tag1, this.member1, -scale),
    ];
    this.bindRedType(RedType.XianYuanHasTeamHaoLiUIRed, this.taskRed);
    this.dayTab.selected = true;
    setComponentGray(this.leaveBtn, false);
    this.bindButtons();
    this.aDEvtLit(SMALL_TEAM_CHANGED_EVT, this.refresh, this);
    this.aDEvtLit(SMALL_TEAM_APPLICATIONS_EVT, this.showApplicants, this);
  }

  private bindButtons() {
    const { XianYuanCtrl } = g;
    this.button(this.helpBtn, () => g.TipsCtrl.showStringTips({ str: XianYuanCtrl.gLang(helpText) }));
    this.button(this.taskBtn, () => g.HangupCtrl.openXYHaoLiUi());
    this.button(this.othersBtn, () => XianYuanCtrl.openXYListAlertUi());
    this.button(this.renameBtn, () => XianYuanCtrl.openXYChangeNameUi());
    this.button(this.callBtn, () => XianYuanCtrl.send32104(teamDeed.call));
    this.button(this.levelGroup, () => XianYuanCtrl.openXYLevelUi());
    this.button(this.dissolveBtn, this.dissolve);
    this.button(this.leaveBtn, this.leave);
    this.button(this.applyBtn, () => XianYuanCtrl.openXYHasTeamApplyUi());
    this.button(this.inviteBtn, () => XianYuanCtrl.openXYInviteUi());
    this.button(this.rankBtn, () => this.showRanking(!this.rankGroup.visible));
    this.addVTapLit(this.rankPanel, () => this.showRanking(false));
    for (const tab of [this.dayTab, this.weekTab]) this.addObjEvtLit(tab, 'change', () => this.showRanking(true), this);
  }

  override onShow(): void {
    super.onShow();
    this.refresh();
  }

  private refresh() {
    const { XianYuanCtrl } = g;
    if (!XianYuanCtrl.isHasMyTeam()) return;
    const team = XianYuanCtrl.myImmortalFateInfo!;
    this.nameLabel.text = `仙缘名称：${team.name}`;
    const members = placesOf(team);
    for (const [index, place] of this.places.entries()) place.show(members[index]);
    this.callBtn.visible = !members[1]?.role_id.dataNum;
    this.showLevel(team);
    this.dissolveBtn.visible = XianYuanCtrl.isCapt();
    this.leaveBtn.visible = !this.dissolveBtn.visible;
    this.showApplicants();
    this.showRanking(this.rankGroup.visible);
  }

  private showApplicants() {
    this.applyRed.visible = g.XianYuanCtrl.checkApplyRed();
  }

  // ---- its level

  private showLevel({ lv, score }: ImmortalFateInfo) {
    const rows = g.XianYuanCtrl.getCurlModel().getFateLevelDataVoList();
    const row = rows[lv];
    if (!row) return;
    this.levLabel.text = `${lv}`;
    Object.assign(this.expBar, { maximum: row.exp, value: lv === rows.at(-1)!.level ? row.exp : score });
    const next = lv || 1;
    HtmlUtil.setHtml(this.bonusLabel, `完成仙缘解锁加成：${bonusOf(rows[0], true)}\n仙缘${next}级加成：${bonusOf(rows[next], lv === next)}`);
  }

  // ---- who has done more

  private showRanking(isShown: boolean) {
    this.rankGroup.visible = isShown;
    if (!isShown) return;
    const score = this.dayTab.selected ? 'daily_score' : 'weekly_score';
    const [best, other] = g.XianYuanCtrl.myImmortalFateInfo!.member_list.toSorted((one, another) => another[score] - one[score]);
    this.first.text = best.role_name;
    this.firstScore.text = `${best[score]}`;
    this.second.text = other?.role_name ?? '无';
    this.secondScore.text = `${other?.[score] ?? 0}`;
  }

  // ---- its end

  private dissolve() {
    const { XianYuanCtrl } = g;
    const warning = HtmlUtil.color('（解除仙缘后将重置仙缘等级）', '#c23b28');
    const backFun = () => {
      if (XianYuanCtrl.myImmortalFateInfo!.member_list.length > 1) g.ViewMgr.showTips('当前小队内有其他仙师，无法解除');
      else XianYuanCtrl.send32104(teamDeed.dissolve);
    };
    g.AlertCtrl.showAlert({ type: alertType.normal, title: '解除仙缘', str: `是否解除仙缘?\n${warning}`, backFun, isDesCenter: true });
  }

  private leave() {
    const backFun = () => g.XianYuanCtrl.send32104(teamDeed.leave);
    g.AlertCtrl.showAlert({ type: alertType.normal, title: '提示', str: '是否确认退出当前仙缘小队？', backFun, isDesCenter: true });
  }

  override onDestroy(): void {
    for (const place of this.places) place.destroy();
    super.onDestroy();
  }
}

/** At most two attributes, and whether the player has them. */
function bonusOf({ add_attr }: FateLevelRow, isActive: boolean): string {
  const attributes = getAttArr(add_attr).toSorted((one, other) => one.key - other.key).slice(0, 2);
  const values = attributes.map(({ attName, value }) => `${attName}${HtmlUtil.color(`+${value}`, green)}  `).join('');
  return values + (isActive ? HtmlUtil.color('（已激活）', green) : HtmlUtil.color('（未激活）', red));
}
