/*
 * Shows one mail at a time in a popup and draws the slots for what is attached to it. The opening
 * notice brings the mail, which is then the popup's only state; the buttons and the later notices
 * all work on it. A fresh list replaces it by id or closes the popup, while a notice of taken
 * items just redraws the attachments. Requests go out through the controller, and nothing here
 * changes the mail itself.
 */
import type { Group } from '../../../engine/display/Group.ts';
import type { GameEvent } from '../../../engine/events.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import type { Notice } from '../../../core/mvc/event.ts';
import { onPaper } from '../../../core/text/colours.ts';
import * as HtmlUtil from '../../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { getTimeFormat2, timeLayout } from '../../../core/utils/time.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import { ItemSlot } from '../../../ui/item/ItemSlot.ts';
import { guildMail, longSubject, MAIL_ITEMS_TAKEN_EVT, MAIL_LIST_EVT, MAIL_OPENED_EVT, validity } from './EmailConst.ts';
import { type Attachment, attachmentsOf, isUntaken, type Mail } from './records.ts';

/** A letter, open. */
export class EmlInfoUi extends Popup {
  declare subjectLabel: Label;
  declare contentLabel: Label;
  declare dateLabel: Label;
  declare senderLabel: Label;
  declare validLabel: Label;
  declare attachments: List;
  declare takeBtn: Button;
  declare deleteBtn: Button;
  /**
   * Unset until the opening notice arrives, and again once a new list lacks the letter, so
   * handlers check it before use.
   */
  private mail?: Mail;

  constructor() {
    super('EmlInfoUiSkin', g.EmailCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // The anchors made by `paraseInfo` carry `event:link_1,address`; a tap on one ends up in
    // `follow`.
    this.addObjEvtLit(this.contentLabel, 'link', this.follow, this);
    this.button(this.takeBtn, () => this.mail && g.EmailCtrl.takeMail(this.mail.id));
    this.button(this.deleteBtn, () => {
      if (this.mail) g.EmailCtrl.delMail(this.mail.id);
      // Closes at once, without waiting for the answer to the deletion.
      this.onHide();
    });
    this.aDEvtLit(MAIL_OPENED_EVT, this.open, this);
    this.aDEvtLit(MAIL_LIST_EVT, event => this.listed(event.getData().list), this);
    this.aDEvtLit(MAIL_ITEMS_TAKEN_EVT, event => {
      // The notice carries only an id, so the redraw reads the flags of the mail held here; the
      // buttons swap only if its `fjStatus` has changed by then.
      if (this.mail?.id.isEqual(event.getData())) this.showAttachments(this.mail);
    }, this);
  }

  private open(event: Notice<typeof MAIL_OPENED_EVT>) {
    const mail = this.mail = event.getData();
    const isFromGuild = mail.mailtype === guildMail;
    // The guild layout wins even when something is attached; the empty state name is for other
    // letters that bring nothing.
    this.currentState = isFromGuild ? 'guild' : attachmentsOf(mail).length ? 'laden' : '';
    Object.assign(this.subjectLabel, { text: mail.sub, size: mail.sub.length > longSubject ? 26 : 38 });
    HtmlUtil.setHtml(this.contentLabel, mail.content);
    this.dateLabel.text = timeLayout(mail.time, false);
    HtmlUtil.setHtml(this.senderLabel, `发件人：${HtmlUtil.color(isFromGuild ? '宗门' : HtmlUtil.escape(mail.fName), onPaper.green)}`);
    // What is left of the term: with a validity of 100, a letter sent at 1000 and the clock at
    // 1030, it is 100 - 1030 + 1000 = 70.
    HtmlUtil.setHtml(this.validLabel, `有效期：${HtmlUtil.color(getTimeFormat2(validity - g.NetMgr.getTime() + mail.time), onPaper.green)}`);
    this.showAttachments(mail);
    // Opening counts as reading only where nothing can be taken; an unread letter with attachments
    // is not reported from here.
    if (!mail.status && !attachmentsOf(mail).length) g.EmailCtrl.redMail(mail.id);
  }

  /** All letters have come anew: this one may be emptied by now, or gone. */
  private listed(mails: Mail[]) {
    const { mail } = this;
    if (!mail) return;
    // Holds the entry of the new list from now on, so that later redraws see its flags and not
    // those of the old object.
    this.mail = mails.find(({ id }) => id.isEqual(mail.id));
    if (this.mail) this.showAttachments(this.mail);
    else this.onHide();
  }

  private showAttachments(mail: Mail) {
    // Exactly one of the two buttons shows. Two items and `fjStatus` 0 give the take button;
    // `fjStatus` 1, or no attachments at all, give the delete button.
    this.takeBtn.visible = isUntaken(mail);
    this.deleteBtn.visible = !this.takeBtn.visible;
    this.attachments.dataProvider = new ArrayCollection(attachmentsOf(mail));
  }

  private follow({ data }: GameEvent<string>) {
    const [tag, address] = data.split(',');
    if (tag === 'link_1') g.EmailCtrl.openUrl(address);
  }

  override onDestroy(): void {
    disposeDataGroup(this.attachments);
    super.onDestroy();
  }
}

/** Something that lies in a letter. */
export class EmlGdsRndr extends VRdBase<Attachment | undefined> {
  declare item: Group;
  private readonly slot: ItemSlot;

  constructor() {
    super();
    this.skinName = 'EmlGdsRndrSkin';
    // The skin has to be set before this line, since it supplies the `item` group that the slot is
    // built on.
    this.slot = this.hold(new ItemSlot(this.item));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { baseInfo, propVo } = this.data;
    this.slot.updateData(baseInfo, propVo);
    // `paraseInfo` copies the letter's own status into each attachment, so the slots of one letter
    // turn to taken together.
    this.slot.setGetStatus(baseInfo.attach_status === 1);
  }
}
