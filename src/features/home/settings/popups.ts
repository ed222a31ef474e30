/** The small popups of the settings. */
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { EditableText } from '../../../engine/text/EditableText.ts';
import type { Label } from '../../../engine/text/Label.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { Panel } from '../../../engine/ui/Panel.ts';
import { g } from '../../../core/g.ts';
import { setHtml } from '../../../core/text/HtmlUtil.ts';
import { Popup } from '../../../core/view/Popup.ts';
import type { SkinName } from '../../../engine/ui/skins.ts';
import type { CustomImage } from '../../../ui/parts/CustomImage.ts';

/** A panel over the settings; a tap beside it closes it. */
export class SettingPopup extends Popup {
  declare contentGroup: Group;
  declare panel: Panel;
  /** Stands over the panel. */
  declare emblem?: CustomImage;

  constructor(skin: SkinName, private readonly picture?: string) {
    super(skin, g.SettingCtrl, 'contentGroup');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addObjEvtLit(this.panel, 'close', this.onHide, this);
    if (this.picture) this.addLoadIcon(this.emblem, `assets/ui/setting/${this.picture}.png`, true);
  }
}

/** The first new name is free. */
const freeNames = 1;

/** The player takes another name. */
export class ChangeNameUi extends SettingPopup {
  declare nameText: EditableText;
  declare freeLabel: DisplayObject;
  declare costGroup: DisplayObject;
  declare okBtn: Button;

  constructor() {
    super('ChangeNameSkin', 'zb_10');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const isFree = (g.RoleCtrl.getRoleInfo()?.rename_cnt ?? 0) <= freeNames;
    this.freeLabel.visible = isFree;
    this.costGroup.visible = !isFree;
    this.button(this.okBtn, () => g.RoleCtrl.send12072(this.nameText.text));
  }
}

/** The player enters the code of a gift. */
export class ServiceWelfareUi extends SettingPopup {
  declare codeText: EditableText;
  declare takeBtn: Button;

  constructor() {
    super('ServiceWelfareSkin', 'zb_11');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.takeBtn, () => g.SettingCtrl.send11131(this.codeText.text));
  }
}

/** What kind of report a fault of the game is. */
const faultReport = 2;

/** The player reports a fault of the game. */
export class CommitBugUi extends SettingPopup {
  declare hintLabel: Label;
  declare titleText: EditableText;
  declare contentText: EditableText;
  declare sendBtn: Button;

  constructor() {
    super('CommitBugSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    setHtml(this.hintLabel, g.GameConfig.getLang(9901));
    this.button(this.sendBtn, this.send);
  }

  private send() {
    if (!this.contentText.text.trim()) return g.ViewMgr.showTips('请输入内容');
    g.SettingCtrl.send11130(faultReport, this.titleText.text, this.contentText.text);
  }
}
