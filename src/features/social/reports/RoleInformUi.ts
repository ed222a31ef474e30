import type { Group } from '../../../engine/display/Group.ts';
import type { EditableText } from '../../../engine/text/EditableText.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { RadioButton } from '../../../engine/ui/RadioButton.ts';
import type { CheckBox } from '../../../engine/ui/ToggleButton.ts';
import { g } from '../../../core/g.ts';
import { REPORTED_MESSAGE_TICKED_EVT, REPORTED_PLAYER_EVT, REPORTED_PLAYER_MESSAGES_EVT } from '../../../core/lists/SettingConst.ts';
import type { Carried, Notice } from '../../../core/mvc/event.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import { Popup } from '../../../core/view/Popup.ts';
import type { FaceText } from '../chat/FaceText.ts';
import { ChatChannelName } from '../chat/MsgEumn.ts';

/** Something that the reported player has said. */
interface ChatLine {
  /** Its place in the record. */
  index: number;
  channel: number;
  /** As it was sent. */
  content: string;
  name: string;
  /** The report names it. */
  isEvidence: boolean;
}

const help = '1、20级以上可举报玩家\n2、每日举报上限为10次';

/** Reports a player to the operator: for which reason, in the player's own words, and with what the other has said. */
export class RoleInformUi extends Popup {
  declare panel: Group;
  declare nameLabel: Label;
  /** One of the reasons, of which one is chosen. */
  declare reason1: RadioButton;
  declare textInput: EditableText;
  declare chatList: List;
  /** Shows while there is nothing that the player has said. */
  declare emptyLabel: Label;
  declare tipsBtn: Button;
  declare sendBtn: Button;
  private target?: Carried<typeof REPORTED_PLAYER_EVT>[0];
  private readonly lines = new ArrayCollection<ChatLine>();

  constructor() {
    super('RoleInformSkin', g.SettingCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.chatList.dataProvider = this.lines;
    this.button(this.tipsBtn, () => g.TipsCtrl.showStringTips({ str: help }));
    this.button(this.sendBtn, this.report);
    this.aDEvtLit(REPORTED_PLAYER_EVT, this.begin, this);
    this.aDEvtLit(REPORTED_PLAYER_MESSAGES_EVT, this.showRecord, this);
    this.aDEvtLit(REPORTED_MESSAGE_TICKED_EVT, this.lineTicked, this);
  }

  override onDestroy(): void {
    super.onDestroy();
    disposeDataGroup(this.chatList);
  }

  private begin(event: Notice<typeof REPORTED_PLAYER_EVT>) {
    this.target = event.getData();
    this.nameLabel.text = this.target.roleName;
    g.SettingCtrl.sendChatRecord(this.target.roleId);
  }

  private showRecord(event: Notice<typeof REPORTED_PLAYER_MESSAGES_EVT>) {
    const { id, chat_log_list } = event.getData();
    // It may be that of a player who was to be reported before.
    if (id.dataStr !== this.target?.roleId.dataStr) return;
    this.lines.source = chat_log_list.map((line, index) => ({ ...line, index, name: this.target!.roleName, isEvidence: false }));
    this.emptyLabel.visible = !this.lines.length;
  }

  private lineTicked(event: Notice<typeof REPORTED_MESSAGE_TICKED_EVT>) {
    const line = this.lines.getItemAt(event.getData())!;
    line.isEvidence = !line.isEvidence;
  }

  private report() {
    const reason = Number(this.reason1.group!.selectedValue ?? 0);
    const evidence = this.lines.source.filter(one => one.isEvidence);
    const { text } = this.textInput;
    if (!reason) g.ViewMgr.showTips('请选择举报选项');
    else if (!text && !evidence.length) g.ViewMgr.showTips('请勾选举报证据或输入理由');
    else g.SettingCtrl.send12095(this.target!.roleId, reason, text, evidence.map(told).join(''));
  }
}

const channelOf = ({ channel }: ChatLine) => `[${ChatChannelName[channel] ?? ''}]`;
const told = (line: ChatLine) => `${channelOf(line)}${line.name}：${line.content}\n`;

/** A line of the chat that can be added to a report. */
export class RoleInformItemUi extends VRdBase<ChatLine | undefined> {
  declare box: CheckBox;
  declare content: FaceText;

  constructor() {
    super();
    this.skinName = 'RoleInfoFormItemSkin';
    this.aRdObjEvtLit(this.box, 'change', () => g.SettingCtrl.sendEvent(REPORTED_MESSAGE_TICKED_EVT, this.data!.index), this);
  }

  /** Others' words are shown as they are, whatever markup they contain; only faces look like faces. */
  protected override dataChanged(): void {
    if (!this.data) return;
    this.box.selected = this.data.isEvidence;
    this.content.show([
      { text: channelOf(this.data) }, { text: `${this.data.name}：`, style: { textColor: 0x448822 } }, { text: this.data.content },
    ]);
  }
}
