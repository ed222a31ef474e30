import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { callLater } from '../../../engine/ticker.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { ToggleButton } from '../../../engine/ui/ToggleButton.ts';
import { g } from '../../../core/g.ts';
import type { Notice } from '../../../core/mvc/event.ts';
import * as HtmlUtil from '../../../core/text/HtmlUtil.ts';
import { disposeDataGroup, isShown, setComponentGray } from '../../../core/utils/display.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import type { GuideStep } from '../../home/guide/GuideCtrl.ts';
import { type GuildListVo, GUILDS_TO_JOIN_EVT, JoinType } from './GuildConst.ts';

/** So many rows are filled before the next picture. */
const rowsAtOnce = 4;

/** A row of the list: empty until its turn comes. */
interface Place {
  guild?: GuildListVo;
}

/** The guilds of the zone: the player joins one, or founds his own. */
export class GuildListUi extends Popup {
  declare guildList: List;
  /** Says that there is none yet. */
  declare emptyGroup: Group;
  declare boxGroup: Group;
  declare notFullBox: ToggleButton;
  declare createBtn: Button;
  private guilds: GuildListVo[] = [];
  private waiting: GuildListVo[] = [];
  private readonly places = new ArrayCollection<Place>();

  constructor() {
    super('GuildListUiSkin', g.GuildCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.guildList.dataProvider = this.places;
    this.addObjEvtLit(this.notFullBox, 'change', this.fill, this);
    this.button(this.createBtn, () => g.GuildCtrl.openGuildCreateUi());
    this.aDEvtLit(GUILDS_TO_JOIN_EVT, this.listCame, this);
  }

  override onShow(): void {
    super.onShow();
    g.GuildCtrl.send18006Msg();
  }

  private listCame(event: Notice<typeof GUILDS_TO_JOIN_EVT>) {
    const guilds = event.getDataArray() ?? [];
    this.emptyGroup.visible = !guilds.length;
    this.boxGroup.visible = !!guilds.length;
    this.guilds = guilds;
    this.fill();
  }

  private fill() {
    const isFilling = this.waiting.length > 0;
    this.waiting = this.guilds.filter(one => !this.notFullBox.selected || one.max_mem_num > one.mem_num);
    for (const place of this.places.source) this.places.itemUpdated(Object.assign(place, { guild: undefined }));
    if (!isFilling) this.fillSome();
  }

  private fillSome() {
    for (const guild of this.waiting.splice(0, rowsAtOnce)) {
      const free = this.places.source.find(place => !place.guild);
      if (free) this.places.itemUpdated(Object.assign(free, { guild }));
      else this.places.addItem({ guild });
    }
    if (this.waiting.length) callLater(this.fillSome, this);
  }

  /** Points at the first guild that takes the player at once, as soon as the list shows. */
  override guideProgress(step: GuideStep): DisplayObject | undefined {
    if (this.m_isShowTweenning || !this.isLoadOver1) return undefined;
    this.validateNow();
    const { joinBtn } = (this.guildList.children as GuildListItemUi[]).find(row => isShown(row.joinBtn)) ?? {};
    return joinBtn && this.pointAt(joinBtn, step);
  }

  override onDestroy(): void {
    this.waiting = [];
    disposeDataGroup(this.guildList);
    super.onDestroy();
  }
}

/** What the button of a guild says, and what it still asks for; nothing for who may join at once. */
function obstacleOf({ in_apply, join_lev, mem_num, max_mem_num }: GuildListVo): [label: string, condition: string] | undefined {
  if (in_apply === 1) return ['已申请', ''];
  if (join_lev > g.RoleCtrl.getRoleLv()) return ['条件不足', `需要达到${join_lev}级`];
  return mem_num === max_mem_num ? ['已满员', ''] : undefined;
}

export class GuildListItemUi extends VRdBase<Place> {
  declare content: Group;
  declare flagImg: Image;
  declare bannerLabel: Label;
  declare nameLabel: Label;
  declare levLabel: Label;
  declare leaderLabel: Label;
  declare memberLabel: Label;
  declare conditionLabel: Label;
  declare applyBtn: Button;
  declare joinBtn: Button;

  constructor() {
    super();
    this.skinName = 'GuildListItemSkin';
    for (const button of [this.applyBtn, this.joinBtn]) this.button(button, this.apply);
  }

  protected override dataChanged(): void {
    const guild = this.data?.guild;
    this.content.visible = !!guild;
    if (!guild) return;
    this.flagImg.source = `qizhi${guild.flag_id}`;
    this.bannerLabel.text = HtmlUtil.changeShuStr(guild.banner);
    this.nameLabel.text = guild.name;
    this.leaderLabel.text = guild.leader_name;
    this.levLabel.text = `${guild.lev}级`;
    this.memberLabel.text = `${guild.mem_num}/${guild.max_mem_num}`;
    const obstacle = obstacleOf(guild);
    this.joinBtn.visible = !obstacle && guild.join_type === JoinType.open;
    this.applyBtn.visible = !this.joinBtn.visible;
    this.conditionLabel.text = obstacle?.[1] ?? '';
    this.offer(obstacle?.[0] ?? '申请加入', !obstacle);
  }

  private offer(label: string, isOpen: boolean) {
    this.applyBtn.label = label;
    this.applyBtn.enabled = isOpen;
    setComponentGray(this.applyBtn, isOpen);
  }

  private apply() {
    const guild = this.data?.guild;
    if (!guild) return;
    g.GuildCtrl.send18004Msg(guild.guild_id);
    this.offer('已申请', false);
    this.conditionLabel.text = '';
  }
}
