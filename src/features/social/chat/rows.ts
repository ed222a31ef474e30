/** The rows of the chat: what was said, and with whom the player talks in private. */
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import type { SkinName } from '../../../engine/ui/skins.ts';
import { g } from '../../../core/g.ts';
import { lookOf, lookType } from '../../../core/lists/SettingConst.ts';
import { escape, parser, setHtml } from '../../../core/text/HtmlUtil.ts';
import { setReamLevLab } from '../../../core/UiUtil.ts';
import { setVisibleAndLayout } from '../../../core/utils/display.ts';
import { timeLayout } from '../../../core/utils/time.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import { HeadSlot } from '../../../ui/heads/HeadSlot.ts';
import type { CustomImage } from '../../../ui/parts/CustomImage.ts';
import { EHeadWayType } from '../../../ui/tips/TipsConst.ts';
import type { ChatData } from './ChatData.ts';
import type { PrivateChatPersonVo } from './ChatModel.ts';
import type { FaceText } from './FaceText.ts';
import { onLink } from './links.ts';
import { markupOfPlayer, OneMethod } from './MessageParser.ts';
import { CHAT_PARTNER_CHOSEN_EVT, ChatChannel, ChatShowType, interval_time } from './MsgEumn.ts';

/** A line, and the one above it. */
export type ChatRow = readonly [line: ChatData, before?: ChatData];

const isOwn = ({ rid }: ChatData) => !!rid && !!g.RoleCtrl.getRoleInfo()?.rid.isEqual(rid);

/** The player's own lines stand at the right. */
export function skinOfLine([line]: ChatRow): SkinName {
  if (line.showType === ChatShowType.System) return 'ChatNoticeSkin';
  return isOwn(line) ? 'ChatOwnItemSkin' : 'ChatItemSkin';
}

const usualBubble = 20000001;
/** The styles of names, by VIP rank. */
const firstStyle = 133;
const zoneTag = (zone: number) => `<font color='#8c5423'>【S${zone}】</font>`;

/** What a player has said: beside his head, in a bubble of his own. */
export class ChatItemRenderer extends VRdBase<ChatRow | undefined> {
  declare head: Group;
  declare nameLabel: Label;
  declare realmLabel: Label;
  declare titleImage: CustomImage;
  declare sendTime: Label;
  declare bubble: CustomImage;
  declare words: FaceText;
  declare timeGroup: Group;
  declare timeLabel: Label;
  /** Of a notice, which nobody has said, only this. */
  declare notice?: Label;
  private slot?: HeadSlot;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aRdObjEvtLit(this.notice ?? this.words.label, 'link', ({ data }) => onLink(data as string), this);
    if (!this.notice) this.slot = new HeadSlot(this.head);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const [line, before] = this.data;
    if (this.notice) return setHtml(this.notice, OneMethod(line.msg));
    this.showSpeaker(line);
    this.words.show(parser(markupOfPlayer(line.msg)));
    setVisibleAndLayout(this.timeGroup, !!before && line.timeInfo - before.timeInfo >= interval_time);
    this.timeLabel.text = timeLayout(line.timeInfo, true, true, !isOwn(line));
  }

  private showSpeaker(line: ChatData) {
    const { channel, rid: id, lev, vip_lev, looks, name, zone_id, realm_lev, timeInfo } = line;
    this.slot!.wayType = channel === ChatChannel.MixWorld ? EHeadWayType.chat_mixWorld : EHeadWayType.normal;
    this.slot!.updateData({ id, lev, looks });
    const parts = [escape(name), channel === ChatChannel.MixWorld ? zoneTag(zone_id) : ''];
    setHtml(this.nameLabel, (isOwn(line) ? parts : parts.reverse()).join(''));
    if (isOwn(line)) this.nameLabel.style = `newfontStyle${firstStyle + vip_lev}`;
    setReamLevLab(this.realmLabel, realm_lev);
    this.sendTime.text = channel === ChatChannel.Private ? timeLayout(timeInfo, true, true, false) : '';
    const title = lookOf(looks, lookType.title);
    setVisibleAndLayout(this.titleImage, !!title);
    if (title) this.titleImage.loadRemoteIcon(`designation/${title}.png`);
    this.bubble.loadRemoteIcon(`bubble/${lookOf(looks, lookType.bubble) || usualBubble}.png`);
  }

  override vRDestroy(): void {
    super.vRDestroy();
    this.slot?.destroy();
    this.words?.destroy();
  }
}

/** A notice on the server's own channel. */
export class ChatSystemRenderer extends VRdBase<ChatRow | undefined> {
  declare notice: Label;
  declare timeLabel: Label;

  constructor() {
    super();
    this.skinName = 'ChatSystemItemSkin';
    this.aRdObjEvtLit(this.notice, 'link', ({ data }) => onLink(data as string), this);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const [{ msg, timeInfo }] = this.data;
    setHtml(this.notice, OneMethod(msg));
    this.timeLabel.text = timeLayout(timeInfo, true, true, false);
  }
}

/** Somebody with whom the player talks in private. */
export class ChatPrivateRenderer extends VRdBase<PrivateChatPersonVo | undefined> {
  declare current: DisplayObject;
  declare head: Group;
  declare nameLabel: Label;
  declare redPoint: DisplayObject;
  declare deleteBtn: DisplayObject;
  private readonly slot: HeadSlot;

  constructor() {
    super();
    this.skinName = 'ChatPrivateItemSkin';
    this.slot = this.hold(new HeadSlot(this.head, true));
    this.aRdTapLit(this, this.choose);
    this.button(this.deleteBtn, event => {
      event.stopPropagation();
      this.offerDeletion();
    });
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { id, name, lev, looks, online } = this.data;
    this.nameLabel.text = name;
    this.slot.updateData({ id, lev, looks });
    // The button that deletes the talk stands there.
    this.slot.setLevVisible(false);
    this.slot.setGray(online !== 0);
    const { curPrivatePerson, privateChatRedDic } = g.ChatCtrl.getCurlModel();
    this.current.visible = !!curPrivatePerson?.id.isEqual(id);
    this.redPoint.visible = privateChatRedDic.has(id.dataStr);
  }

  private choose() {
    const chat = g.ChatCtrl.getCurlModel();
    if (!this.data || chat.curPrivatePerson?.id.isEqual(this.data.id)) return;
    chat.curPrivatePerson = this.data;
    chat.sendEvent(CHAT_PARTNER_CHOSEN_EVT);
  }

  private offerDeletion() {
    const { id } = this.data!;
    const backFun = () => {
      g.ChatCtrl.getCurlModel().deletePrivatePerson(id);
      g.ChatCtrl.send10414(id, ChatChannel.Private);
    };
    g.AlertCtrl.confirm('确定要删除该好友的所有聊天记录吗?', backFun);
  }
}
