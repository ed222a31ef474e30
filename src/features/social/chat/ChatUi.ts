import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { EditableText } from '../../../engine/text/EditableText.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { g } from '../../../core/g.ts';
import { Floating } from '../Floating.ts';
import type { ChatModel } from './ChatModel.ts';
import { CHAT_UNREAD_EVT } from './MsgEumn.ts';

const most = 99;

/** Floats over the game for testers: the chat, how much of it is unread, and the way to their console. It can be dragged anywhere. */
export class ChatUi extends Floating {
  declare contentGroup: Group;
  declare chatGroup: Group;
  declare chatBtn: Group;
  declare chatBtn1: DisplayObject;
  declare numGroup: Group;
  declare numLab: Label;
  /** Folds out. */
  declare mainDownGroup: Group;
  declare input: EditableText;
  declare sendBtn: DisplayObject;
  declare gmBtn: DisplayObject;
  declare m_curModel: ChatModel;

  constructor() {
    super();
    this.aSkCplLit();
    this.vCtrl = g.ChatCtrl;
    this.skinName = 'ChatSkin';
    this.name = 'chatUi';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.chatBtn, this.tapped);
    this.button(this.chatBtn1, () => g.ChatCtrl.openChatMainUi());
    this.button(this.sendBtn, this.send);
    this.button(this.gmBtn, () => g.GmCtrl.openConsole());
    this.float(this.contentGroup, this.chatGroup, this.chatBtn);
    this.aDEvtLit(CHAT_UNREAD_EVT, this.updateNumHandler, this);
    this.updateNumHandler();
  }

  private updateNumHandler() {
    const unread = Object.values(this.m_curModel.chat_num_dic).reduce<number>((sum, count) => sum + (count ?? 0), 0);
    this.numGroup.visible = unread > 0;
    this.numLab.text = unread > most ? `${most}+` : `${unread}`;
  }

  private tapped() {
    if (this.isMoved) return;
    this.mainDownGroup.visible = !this.mainDownGroup.visible;
    g.ChatCtrl.openChatMainUi();
  }

  private send() {
    const { text } = this.input;
    this.input.text = '';
    g.MainCtrl.sendTalkChat(text);
  }
}
