import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { ProgressBar } from '../../../engine/ui/ProgressBar.ts';
import { g } from '../../../core/g.ts';
import * as HtmlUtil from '../../../core/text/HtmlUtil.ts';
import { EBtnSoundType } from '../../../core/utils/clickEffect.ts';
import { disposeDataGroup, setComponentGray } from '../../../core/utils/display.ts';
import { getTimeFormat3 } from '../../../core/utils/time.ts';
import { setReamLevLab } from '../../../core/UiUtil.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import type { BonesAni } from '../../../res/BonesAni.ts';
import { HeadSlot } from '../../../ui/heads/HeadSlot.ts';
import { alertType } from '../../../ui/notices/AlertConst.ts';
import type { CustomImage } from '../../../ui/parts/CustomImage.ts';
import { showOnlyTab } from '../../../ui/tabs/onlyTab.ts';
import { showFigure } from '../../contests/arena/figures.ts';
import { GUILD_APPLICANTS_EVT, GUILD_CHANGED_EVT, GUILD_MEMBERS_EVT, type GuildMember, Positions, settings } from './GuildConst.ts';

/** Where officers stand, by rank. */
const officerPlaces = ['officer3', 'officer1', 'officer2'];

/** The guild's hall: what it is, what it says, and who belongs to it. */
export class GuildInfoUi extends ViewUiBase {
  declare flagImg: Image;
  declare bannerLabel: Label;
  declare nameLabel: Label;
  declare levLabel: Label;
  declare leaderLabel: Label;
  declare memberLabel: Label;
  declare powerLabel: Label;
  declare expBar: ProgressBar;
  declare expLabel: Label;
  declare noticeLabel: Label;
  declare renameBtn: DisplayObject;
  declare noticeBtn: DisplayObject;
  declare settingBtn: Button;
  declare recruitBtn: Button;
  declare approveBtn: Button;
  declare approveRed: Image;
  declare leaveBtn: Button;
  declare memberList: List;
  declare tabBg: CustomImage;
  declare tabList: List;
  declare closeBtn: DisplayObject;
  private readonly figures: (BonesAni | undefined)[] = [];

  constructor() {
    super();
    this.isMainUp = true;
    this.aSkCplLit();
    this.vCtrl = g.GuildCtrl;
    this.skinName = 'GuildInfoUiSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    showOnlyTab(this, 'zm_tab_zmdt', '理事殿');
    this.button(this.renameBtn, () => g.GuildCtrl.openGuildChangeNameUi());
    this.button(this.noticeBtn, () => g.GuildCtrl.openGuildChangeNoticeUi());
    this.button(this.settingBtn, () => isOfficer() && g.GuildCtrl.openGuildJoinSettingUi());
    this.button(this.recruitBtn, () => isOfficer() && announce());
    this.button(this.approveBtn, () => g.GuildCtrl.openGuildApproveListUi());
    this.button(this.leaveBtn, leave);
    this.button(this.closeBtn, this.onHide, EBtnSoundType.voice3);
    this.aDEvtLit(GUILD_CHANGED_EVT, this.showGuild, this);
    this.aDEvtLit(GUILD_MEMBERS_EVT, event => {
      const { members } = event.getData();
      this.memberList.dataProvider = new ArrayCollection([...members]);
      this.showOfficers(members);
    }, this);
    this.aDEvtLit(GUILD_APPLICANTS_EVT, this.showBadge, this);
    this.showGuild();
  }

  override onShow(): void {
    super.onShow();
    g.GuildCtrl.send18000Msg();
    g.GuildCtrl.send18001Msg();
    this.showBadge();
  }

  private showBadge() {
    this.approveRed.visible = g.GuildCtrl.m_curModel.guild_info_flag;
  }

  /** The highest stand below the banner, the head of all in front. */
  private showOfficers(members: readonly GuildMember[]) {
    const officers = members.filter(({ post }) => post > Positions.Member);
    for (const [index, place] of officerPlaces.entries()) {
      const officer = officers[index];
      const figure = this.figures[index];
      if (figure) figure.visible = !!officer;
      if (!officer) continue;
      this.figures[index] = showFigure(figure, officer.looks, index ? .56 : .64);
      (this.getChildByName(place) as Group).addChild(this.figures[index]!);
    }
  }

  private showGuild() {
    const guild = g.GuildCtrl.m_curModel.guildInfo;
    if (!guild) return;
    const { name, leader_name, mem_num, max_mem_num, lev, exp, fc, board, flag_id, post } = guild;
    this.flagImg.source = `qizhi${flag_id}`;
    this.bannerLabel.text = HtmlUtil.changeShuStr(name.slice(0, 2));
    this.nameLabel.text = name;
    this.leaderLabel.text = `掌门：${leader_name}`;
    this.memberLabel.text = `人数：${mem_num}/${max_mem_num}`;
    this.levLabel.text = `${lev}级`;
    this.powerLabel.text = `${fc.dataNum}`;
    this.noticeLabel.text = board;
    const need = g.GuildCtrl.m_curModel.getGuildLevExp(lev);
    this.expLabel.text = `${exp.dataNum}/${need}`;
    Object.assign(this.expBar, { maximum: need, value: exp.dataNum });
    this.noticeBtn.visible = post >= Positions.ScoutLeader;
    this.renameBtn.visible = post >= Positions.Leader;
    for (const button of [this.settingBtn, this.recruitBtn, this.approveBtn]) setComponentGray(button, isOfficer());
    this.approveBtn.enabled = isOfficer();
    this.leaveBtn.label = post >= Positions.Leader ? '解散' : '退出';
  }

  override onDestroy(): void {
    for (const figure of this.figures) figure?.destroy();
    for (const list of [this.memberList, this.tabList]) disposeDataGroup(list);
    super.onDestroy();
  }
}

const isOfficer = () => g.GuildCtrl.getGuildPost() > Positions.Member;

/** The first announcement is free. If another officer makes it while this one still thinks about it, he is asked again. */
function announce() {
  const model = g.GuildCtrl.m_curModel;
  const isPaid = () => !!model.guildInfo?.recruit_count;
  const wasPaid = isPaid();
  const price = model.getGuildCfgVal(settings.announcementPrice);
  const str = wasPaid ? `是否确定花费<font color='#D96D0E'>${price}仙玉</font>发布招募公告？` : '是否确定发布招募公告？';
  g.AlertCtrl.showAlert({ type: alertType.normal, title: '宗门招募', str, backFun: () => isPaid() === wasPaid ? g.GuildCtrl.send18020Msg() : announce() });
}

function leave() {
  g.AlertCtrl.confirm('确定要和宗门内的伙伴们分道扬镳？', () => g.GuildCtrl.send18005Msg());
}

const online = 1;

export class GuildInfoItemUi extends VRdBase<GuildMember> {
  declare head: Group;
  declare nameLabel: Label;
  declare realmLabel: Label;
  declare powerLabel: Label;
  declare givenLabel: Label;
  declare activeLabel: Label;
  declare stateLabel: Label;
  declare postImg: Image;
  declare rowImg: Image;
  declare manageBtn: DisplayObject;
  private readonly headSlot: HeadSlot;

  constructor() {
    super();
    this.skinName = 'GuildInfoItemSkin';
    this.headSlot = this.hold(new HeadSlot(this.head));
    this.button(this.manageBtn, () => g.GuildCtrl.openGuildManagerSettingUi(this.data));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { name, vip, fc, daily_value, active_lev, status, last_login, realm_lev, post } = this.data;
    this.headSlot.updateData(this.data);
    this.headSlot.updateVip(vip);
    this.nameLabel.text = name;
    this.powerLabel.text = `${fc}`;
    this.givenLabel.text = `今日贡献：${daily_value}`;
    this.activeLabel.text = `活跃等级：${active_lev}`;
    this.stateLabel.style = status === online ? 'newfontStyle45' : 'newfontStyle55';
    this.stateLabel.text = status === online ? '在线' : `离线${getTimeFormat3(g.NetMgr.getTime() - last_login)}`;
    setReamLevLab(this.realmLabel, realm_lev);
    this.postImg.source = g.GuildCtrl.getGuildPostRes(post);
    this.rowImg.source = `row_${g.GuildCtrl.getGuildPostRes(post)}`;
    this.manageBtn.visible = g.GuildCtrl.getGuildPost() > post;
  }
}
