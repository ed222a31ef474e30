/** The windows in which members write: the guild's notice, its name, and letters to all. */
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { EditableText } from '../../../engine/text/EditableText.ts';
import type { Label } from '../../../engine/text/Label.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import { g } from '../../../core/g.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { GUILD_LETTERS_TODAY_EVT, settings } from './GuildConst.ts';

export class GuildChangeNoticeUi extends Popup {
  declare noticeText: EditableText;
  declare okBtn: Button;
  declare noBtn: Button;

  constructor() {
    super('GuildChangeNoticeUiSkin', g.GuildCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.noticeText.text = g.GuildCtrl.m_curModel.guildInfo?.board ?? '';
    this.button(this.noBtn, this.onHide);
    this.button(this.okBtn, () => g.GuildCtrl.send18012Msg(this.noticeText.text));
  }
}

export class GuildChangeNameUi extends Popup {
  declare nameText: EditableText;
  declare priceLabel: Label;
  declare okBtn: Button;
  declare noBtn: Button;

  constructor() {
    super('GuildChangeNameUiSkin', g.GuildCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.priceLabel.text = `X${g.GuildCtrl.m_curModel.getGuildCfgVal(settings.namePrice)}`;
    this.button(this.noBtn, this.onHide);
    this.button(this.okBtn, () => g.GuildCtrl.send18019Msg(this.nameText.text));
  }
}

const lettersADay = 5;

/** A letter to all members; the first of a day is free. */
export class GdMailUi extends Popup {
  declare titleText: EditableText;
  declare contentText: EditableText;
  declare countLabel: Label;
  declare sendBtn: Button;
  /** Lies on the button, before the price. */
  declare priceIcon: DisplayObject;

  constructor() {
    super('GdMailUiSkin', g.GuildCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(GUILD_LETTERS_TODAY_EVT, this.showCount, this);
    this.showCount();
    this.button(this.sendBtn, this.send);
  }

  private get count(): number {
    return g.GuildCtrl.m_curModel.guildInfo?.mail_count ?? 0;
  }

  private showCount() {
    this.countLabel.text = `每日最多可发送五次（${this.count}/${lettersADay}）`;
    this.sendBtn.label = this.count ? '       50' : '免费发送';
    this.priceIcon.visible = this.count > 0;
  }

  private send() {
    const [title, content] = [this.titleText.text, this.contentText.text];
    if (this.count >= lettersADay) g.ViewMgr.showTips('宗门每日发送数量已达上限');
    else if (title && content) g.GuildCtrl.sd18048(title, content);
    else g.ViewMgr.showTips('需先编辑邮件标题/内容');
  }
}
