/** The windows in which a guild's officers decide. */
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import type { Notice } from '../../../core/mvc/event.ts';
import * as HtmlUtil from '../../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import { HeadSlot } from '../../../ui/heads/HeadSlot.ts';
import {
  GUILD_APPLICANTS_EVT, GUILD_MEMBER_MANAGED_EVT, type GuildApplicant, type GuildMember, Positions, settings,
} from './GuildConst.ts';
import type { JoinLimits } from './JoinLimits.ts';

const { Member, Elder, ScoutLeader, Leader } = Positions;

/**
 * Makes an action out of a post: promotion and dismissal are the same request 18008 and differ
 * only in the post that is sent.
 */
const setPost = (post: number) => ({ role_id }: GuildMember) => g.GuildCtrl.send18008Msg(role_id, post);

/** What can be done about a member, by the names of the buttons. */
const actions = {
  // The name is escaped so that signs in it are not read as markup in the question. Of these
  // actions this is the one that asks before it sends.
  handOver: ({ role_id, name }: GuildMember) => g.AlertCtrl.confirm(`是否要将掌门位置转让给${HtmlUtil.escape(name)}？`, () => g.GuildCtrl.send18021Msg(role_id)),
  dismissVice: setPost(Member),
  dismissElder: setPost(Member),
  appointVice: setPost(ScoutLeader),
  appointElder: setPost(Elder),
  expel: ({ role_id }: GuildMember) => g.GuildCtrl.send18009Msg(role_id),
};
/**
 * The names double as those of the buttons: `${name}Btn` must exist in the window for each of
 * them, because childrenCreated looks it up without a check.
 */
type Action = keyof typeof actions;

/** By the player's own post, and the member's. */
const allowed: Readonly<Record<number, Readonly<Record<number, readonly Action[]>>>> = {
  [Leader]: {
    [ScoutLeader]: ['handOver', 'dismissVice', 'expel'], [Elder]: ['handOver', 'dismissElder', 'expel'],
    [Member]: ['handOver', 'appointVice', 'appointElder', 'expel'],
  },
  [ScoutLeader]: { [Elder]: ['dismissElder', 'expel'], [Member]: ['appointElder', 'expel'] },
  [Elder]: { [Member]: ['expel'] },
};

/**
 * Three buttons stand in one column at y 0, 80 and 160. Four stand in two columns: places 0 and 1
 * at -120 and 120 from the centre with y 0, places 2 and 3 likewise with y 80.
 */
const [rowHeight, columnWidth] = [80, 240];

/** What an officer may do about a member. */
export class GuildManagerSettingUi extends Popup {
  /**
   * `declare` creates no field at run time, so whatever is assigned to these names during super()
   * isn't overwritten afterwards.
   */
  declare descLabel: Label;
  declare buttonGroup: Group;
  /**
   * Unset until the event has told whom the window is about; until then a tap on a button does
   * nothing.
   */
  private member?: GuildMember;

  constructor() {
    super('GuildManagerSettingUiSkin', g.GuildCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // The buttons are wired once and read the member at the moment of the tap, so a later event
    // changes whom they act on without wiring them again.
    for (const [name, act] of Object.entries(actions)) this.button(this.getChildByName(`${name}Btn`)!, () => this.member && act(this.member));
    this.aDEvtLit(GUILD_MEMBER_MANAGED_EVT, this.show, this);
  }

  private show(event: Notice<typeof GUILD_MEMBER_MANAGED_EVT>) {
    const member = this.member = event.getData();
    HtmlUtil.setHtml(this.descLabel, `你要对<font color='#B87302'>【${HtmlUtil.escape(member.name)}】</font>成员操作如下命令：`);
    // All are hidden first, because an earlier member may have left others visible.
    for (const button of this.buttonGroup.children) button.visible = false;
    // Pairs that the table lacks give no buttons at all: a deputy facing the leader, two of equal
    // post, or a player whose own post is still 0.
    const chosen = allowed[g.GuildCtrl.getGuildPost()]?.[member.post] ?? [];
    for (const [place, name] of chosen.entries()) {
      const isColumn = chosen.length === 3;
      Object.assign(this.getChildByName(`${name}Btn`)!, {
        visible: true, horizontalCenter: isColumn ? 0 : (place % 2 - 0.5) * columnWidth, y: rowHeight * (isColumn ? place : Math.floor(place / 2)),
      });
    }
  }
}

/** Who may join the guild. */
export class GuildJoinSettingUi extends Popup {
  declare limits: JoinLimits;
  declare okBtn: Button;

  constructor() {
    super('GuildJoinSettingUiSkin', g.GuildCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const guild = g.GuildCtrl.m_curModel.guildInfo;
    // Starts from the guild's present conditions. The button below reads the limits when it is
    // tapped, so it sends what the player has set by then.
    if (guild) this.limits.show(guild.join_type, guild.join_lev);
    this.button(this.okBtn, () => g.GuildCtrl.send18013Msg(this.limits.type, this.limits.lev));
  }
}

/** Who has applied to the guild. */
export class GuildAPpproveUi extends Popup {
  declare applicantList: List;
  declare emptyGroup: Group;

  constructor() {
    super('GuildApproveUiSkin', g.GuildCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // The listener is in place from the creation of the children, while onShow sends the request.
    // The same event comes after a decision about an applicant, so the open window follows by
    // itself.
    this.aDEvtLit(GUILD_APPLICANTS_EVT, event => {
      const { list } = event.getData();
      // A new collection replaces the old one, so nothing has to be matched with earlier rows.
      this.applicantList.dataProvider = new ArrayCollection(list);
      this.emptyGroup.visible = !list.length;
    }, this);
  }

  override onShow(): void {
    super.onShow();
    g.GuildCtrl.send18014Msg();
  }

  override onDestroy(): void {
    // The rows are disposed of before the base class takes down the window that holds them.
    disposeDataGroup(this.applicantList);
    super.onDestroy();
  }
}

/**
 * These are the values that send18015Msg passes on as type, so their numbers are part of the
 * message and can't be swapped.
 */
const [refuse, accept] = [0, 1];

/**
 * One row of the applicants. The buttons are wired in the constructor but look at this.data when
 * tapped, so a row that is given other data acts on the applicant it shows now.
 */
export class GuildApproveItemUi extends VRdBase<GuildApplicant> {
  declare head: Group;
  declare nameLabel: Label;
  declare levLabel: Label;
  declare refuseBtn: Button;
  declare acceptBtn: Button;
  private readonly headSlot: HeadSlot;

  constructor() {
    super();
    // The skin has to be set before the next lines, which already use the head and the buttons
    // that it brings.
    this.skinName = 'GuildApproveItemSkin';
    this.headSlot = this.hold(new HeadSlot(this.head));
    this.button(this.refuseBtn, () => g.GuildCtrl.send18015Msg(this.data.role_id, refuse));
    this.button(this.acceptBtn, () => g.GuildCtrl.send18015Msg(this.data.role_id, accept));
  }

  protected override dataChanged(): void {
    // The row can be told of a change while it has no data; the fields below would then fail.
    if (!this.data) return;
    this.headSlot.updateData(this.data);
    this.headSlot.updateVip(this.data.vip);
    this.nameLabel.text = this.data.name;
    this.levLabel.text = `${this.data.lev}级`;
  }
}

/** Asks before an announcement; nothing leads here. */
export class GuildRecruitUi extends Popup {
  declare freeGroup: Group;
  declare priceGroup: Group;
  declare priceLabel: Label;
  declare okBtn: Button;
  declare noBtn: Button;

  constructor() {
    super('GuildRecruitUiSkin', g.GuildCtrl, 'panel');
    // An empty function takes the place of what a tap on the mask would do, so the question waits
    // for one of its buttons.
    this.setMaskClickFunc(() => {});
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // A count of 0 is free, and so is a guild that isn't known; from 1 on the price shows. This is
    // decided once, when the children are created.
    const isFree = !g.GuildCtrl.m_curModel.guildInfo?.recruit_count;
    this.freeGroup.visible = isFree;
    this.priceGroup.visible = !isFree;
    const price = g.GuildCtrl.m_curModel.getGuildCfgVal(settings.announcementPrice);
    HtmlUtil.setHtml(this.priceLabel, `是否确定花费       <font color='#177a06'>${price}</font>发布招募公告？`);
    this.button(this.noBtn, this.onHide);
    this.button(this.okBtn, () => {
      // Sends without waiting for the answer: the window hides at once, whatever the server
      // decides.
      g.GuildCtrl.send18020Msg();
      this.onHide();
    });
  }
}
