import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { EditableText } from '../../../engine/text/EditableText.ts';
import type { TouchEvent } from '../../../engine/touch.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { Scroller } from '../../../engine/ui/Scroller.ts';
import { g } from '../../../core/g.ts';
import { CHAT_ITEM_EVT } from '../../../core/lists/GlobalConst.ts';
import { EItmGp } from '../../../core/lists/BackpackConst.ts';
import type { Notice } from '../../../core/mvc/event.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { format } from '../../../core/text/StringUtil.ts';
import { disposeDataGroup, isWithin } from '../../../core/utils/display.ts';
import { Countdown } from '../../../core/world/Countdown.ts';
import { Popup } from '../../../core/view/Popup.ts';
import type { UiTab } from '../../../ui/tabs/UiTabRenderers.ts';
import type { ChatData } from './ChatData.ts';
import type { ChatModel, PrivateChatPersonVo } from './ChatModel.ts';
import { Draft } from './Draft.ts';
import type { FacePanel } from './FacePanel.ts';
import {
  CHAT_FACE_CHOSEN_EVT, CHAT_GEAR_EVT, CHAT_GEAR_KEPT_EVT, CHAT_PARTNER_CHOSEN_EVT, CHAT_PARTNER_GONE_EVT, CHAT_PARTNERS_EVT,
  CHAT_UNREAD_EVT, ChatChannel, ChatChannelName, SHOW_MESSAGE,
} from './MsgEumn.ts';
import { type ChatRow, skinOfLine } from './rows.ts';
import { shareToken, speakingLevel } from './tokens.ts';

const { World, Guild, Private, MixWorld, System, XIANYUAN } = ChatChannel;

/** The kind of the city's reminder of private lines. */
const reminder = 1;
/** Beyond the end of any list. */
const end = 1e9;
/** How far from the end a reader still follows what is said. */
const reach = 20;

/** The tags of gear in links, by group: what it was when it was shown is kept by the server. */
const keptTags: Readonly<Record<number, string>> = {
  [EItmGp.gp3]: 'equip_show', [EItmGp.gp11]: 'magical_show', [EItmGp.gp22]: 'seal_show', [EItmGp.gp25]: 'jade_show',
};
const plainTags: Readonly<Record<number, string>> = { [EItmGp.gp3]: 'equip_show', [EItmGp.gp25]: 'jade_show' };

/** The chat: what is said on each channel, and what the player says himself. */
export class ChatMainUi extends Popup {
  declare panel: Group;
  declare tabList: List;
  declare msgScroller: Scroller;
  declare msgList: List;
  declare systemScroller: Scroller;
  declare systemList: List;
  /** Those with whom the player talks in private; and what is said as long as there is nobody. */
  declare personGroup: Group;
  declare personList: List;
  declare nobodyGroup: Group;
  /** Nothing was said yet. */
  declare silence: DisplayObject;
  /** Why nobody writes here. */
  declare noteGroup: Group;
  declare inputGroup: Group;
  declare input: EditableText;
  declare faceBtn: DisplayObject;
  declare sendBtn: Button;
  declare friendBtn: DisplayObject;
  declare facePanel: FacePanel;
  declare m_curModel: ChatModel;
  private draft!: Draft;
  private readonly lines = new ArrayCollection<ChatRow>();
  private readonly persons = new ArrayCollection<PrivateChatPersonVo>();
  private readonly tabs: ArrayCollection<UiTab>;
  private readonly wait = new Countdown();

  constructor() {
    super('ChatMainSkin', g.ChatCtrl, 'panel');
    this.tabs = new ArrayCollection(this.m_curModel.gChannelList.map((channel, index) =>
      ({ tabName: ChatChannelName[channel]!, isSelect: false, isVisible: true, clickCb: () => this.selectTab(index) })));
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.panel.top! += g.GameWorld.haireHeight;
    this.draft = new Draft(this.input);
    this.tabList.dataProvider = this.tabs;
    this.personList.dataProvider = this.persons;
    this.msgList.itemRendererSkinName = skinOfLine;
    this.button(this.sendBtn, this.send);
    this.button(this.faceBtn, () => this.facePanel.visible ? this.facePanel.visible = false : this.facePanel.open());
    this.button(this.friendBtn, () => {
      g.ChatCtrl.closeChatMainUi();
      g.FriendCtrl.openFriendFunc();
    });
    this.addSEvt('touchBegin', this.touched);
    this.aDEvtLit(SHOW_MESSAGE, event => this.showMsg(event.getData()), this);
    for (const change of [CHAT_PARTNER_GONE_EVT, CHAT_PARTNER_CHOSEN_EVT]) this.aDEvtLit(change, this.personsChanged, this);
    this.aDEvtLit(CHAT_PARTNERS_EVT, this.showPersons, this);
    this.aDEvtLit(CHAT_FACE_CHOSEN_EVT, event => this.draft.addFace(event.getData()), this);
    this.aDEvtLit(CHAT_UNREAD_EVT, this.showUnread, this);
    this.aDEvtLit(CHAT_GEAR_EVT, event => this.facePanel.fill('gear', event.getData()), this);
    this.aDEvtLit(CHAT_GEAR_KEPT_EVT, this.shareKept, this);
    g.GlobalCtrl.addEventListener(CHAT_ITEM_EVT, this.shareItem, this);
    this.selectTab(this.m_curModel.channelSelect);
    // The channel that was asked for may be closed to the player.
    if (!this.tabs.source.some(({ isSelect }) => isSelect)) this.selectTab(this.m_curModel.gChannelList.indexOf(World));
    this.showUnread();
  }

  override onShow(): void {
    super.onShow();
    this.m_curModel.viewIsOpen = true;
  }

  override onDestroy(): void {
    Object.assign(this.m_curModel, { viewIsOpen: false, channelSelect: 0, curPrivatePerson: undefined });
    this.wait.stop();
    g.GlobalCtrl.removeEventListener(CHAT_ITEM_EVT, this.shareItem, this);
    for (const one of [this.tabList, this.msgList, this.systemList, this.personList]) disposeDataGroup(one);
    this.facePanel.dispose();
    super.onDestroy();
  }

  // ---- channels

  private get channel(): number {
    return this.m_curModel.curChannel;
  }

  /** Opens a channel, if it is open to the player. */
  selectTab(index: number): void {
    const channel = this.m_curModel.gChannelList[index];
    if (channel === Guild && !g.RoleCtrl.getRoleInfo()!.guild_id.dataNum) return g.ViewMgr.showTips('您暂时没有加入宗门');
    if (channel === MixWorld && !g.FunOpenCtrl.check(FunOpenType.CHAT_CROSS_SER)) return;
    if (channel === Private && g.CityCtrl.gHasTsDt(reminder)) g.CityCtrl.sd11204(reminder);
    this.tabs.source.forEach((tab, place) => tab.isSelect = place === index);
    this.tabs.refresh();
    this.m_curModel.curChannel = channel;
    this.m_curModel.setChatNum(0, channel);
    this.msgScroller.visible = channel !== System;
    this.systemScroller.visible = channel === System;
    this.noteGroup.visible = channel === System || channel === XIANYUAN;
    this.msgScroller.top = channel === Private ? this.personGroup.top! + this.personGroup.height : this.systemScroller.top;
    this.personsChanged();
  }

  private showUnread() {
    const { gChannelList } = this.m_curModel;
    this.tabs.source.forEach((tab, index) => tab.isRedVisible = this.m_curModel.unreadOf(gChannelList[index]) > 0);
    this.tabs.refresh();
  }

  private personsChanged() {
    this.showPersons();
    this.showLines();
  }

  private showPersons() {
    const isPrivate = this.channel === Private;
    const persons = isPrivate ? this.m_curModel.getPrivateChatList() : [];
    this.persons.source = persons;
    this.nobodyGroup.visible = isPrivate && !persons.length;
    this.personGroup.visible = persons.length > 0;
    this.inputGroup.visible = !this.noteGroup.visible && !this.nobodyGroup.visible;
  }

  // ---- lines

  /** All of the channel, the newest at the end of the view. */
  private showLines() {
    const { curPrivatePerson: person } = this.m_curModel;
    const ofPerson = () => person ? this.m_curModel.GetPrivateMsgList(person.id) : [];
    const lines = this.channel === Private ? ofPerson() : this.m_curModel.GetHistoryMsg(this.channel);
    this.lines.source = lines.map((line, index) => [line, lines[index - 1]]);
    const isSystem = this.channel === System;
    (isSystem ? this.systemList : this.msgList).dataProvider = this.lines;
    (isSystem ? this.msgList : this.systemList).dataProvider = undefined;
    this.scroller.scrollV = end;
    this.silence.visible = !lines.length && !this.nobodyGroup.visible;
    this.showWait();
  }

  private get scroller(): Scroller {
    return this.channel === System ? this.systemScroller : this.msgScroller;
  }

  /** Who reads what was said before isn't carried off. */
  private get isFollowing(): boolean {
    const { scrollV, height, contentHeight, viewport } = this.scroller;
    const last = (viewport as List).getRow(this.lines.length - 1);
    return !this.lines.length || !!last && scrollV + height >= contentHeight - last.height + reach;
  }

  /** When a keyboard takes some of the window, the newest lines stay. A window is fitted before it has any. */
  override resize(width: number, height: number): void {
    const isFollowing = !!this.lines && this.isFollowing;
    super.resize(width, height);
    if (isFollowing) this.scroller.scrollV = end;
  }

  private showMsg(line: ChatData) {
    if (line.channel !== this.channel || this.channel === Private && !this.isOfTalk(line)) return;
    const { isFollowing } = this;
    this.lines.addItem([line, this.lines.source.at(-1)?.[0]]);
    this.silence.visible = false;
    if (isFollowing) this.scroller.scrollV = end;
    this.showWait();
  }

  private isOfTalk({ rid, t_id }: ChatData): boolean {
    const id = this.m_curModel.curPrivatePerson?.id;
    return !!id && (id.isEqual(rid!) || id.isEqual(t_id!));
  }

  // ---- speaking

  /** After a line on some channels the button counts down to the next one. */
  private showWait() {
    const left = g.ChatCtrl.secondsToWait(this.channel);
    this.wait.start(g.NetMgr.getTime() + left, seconds => {
      this.sendBtn.label = seconds ? format('发送[0]', seconds) : '发送';
      this.sendBtn.enabled = !seconds;
    });
  }

  private send() {
    if (this.channel === World && g.RoleCtrl.getRoleLv() < speakingLevel) return g.ViewMgr.showTips(`${speakingLevel}级开启世界聊天`);
    const message = this.draft.take();
    if (!message) return;
    const { curPrivatePerson } = this.m_curModel;
    if (this.channel !== Private) g.ChatCtrl.Send10400(this.channel, message);
    else if (curPrivatePerson) g.ChatCtrl.Send10402(curPrivatePerson, message);
  }

  /** A touch beside the panel of faces puts it away. */
  private touched({ target }: TouchEvent) {
    const { facePanel, faceBtn } = this;
    const isHeld = isWithin(target as DisplayObject, facePanel) || isWithin(target as DisplayObject, faceBtn);
    if (facePanel.visible && !isHeld) facePanel.visible = false;
  }

  /** An item of the panel was tapped. */
  private shareItem(event: Notice<typeof CHAT_ITEM_EVT>) {
    const [group, item] = event.getDataArray();
    if (item?.base_id) this.share(plainTags[group] ?? 'item_show', item.base_id, item.id ?? 0);
  }

  /** The server has kept a piece of gear as it is now. */
  private shareKept(event: Notice<typeof CHAT_GEAR_KEPT_EVT>) {
    const { base_id, id, cache_id } = event.getData();
    const { reg_pf, zone_id } = g.RoleCtrl.getRoleInfo()!;
    const tag = keptTags[g.PropsCtrl.getItemDataConfigByBaseId(base_id)?.group ?? 0];
    if (tag) this.share(tag, base_id, id, reg_pf, zone_id, cache_id);
  }

  private share(tag: string, baseId: number, id: number, ...kept: (string | number)[]) {
    const row = g.PropsCtrl.getItemDataConfigByBaseId(baseId);
    if (row) this.draft.addLink(row.name, shareToken(tag, id, baseId, ...kept));
  }
}
