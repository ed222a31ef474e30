import type { Label } from '../../../engine/text/Label.ts';
import type { EditableText } from '../../../engine/text/EditableText.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import { g } from '../../../core/g.ts';
import * as HtmlUtil from '../../../core/text/HtmlUtil.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { settings } from './GuildConst.ts';
import type { JoinLimits } from './JoinLimits.ts';

const usualNotice = '1、宗门援助可获得5星修士碎片\n2、供奉祖师堂、挑战宗门秘境可获得大量宗门贡献';
const shortestName = 2;
const firstFlag = 1;

/** Founds a guild. */
export class GuildCreateUi extends Popup {
  declare nameText: EditableText;
  declare noticeText: EditableText;
  declare limits: JoinLimits;
  declare conditionLabel: Label;
  declare createBtn: Button;

  constructor() {
    super('GuildCreateUiSkin', g.GuildCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.noticeText.text = usualNotice;
    const [charge, level] = [settings.foundingCharge, settings.foundingLevel].map(key => `<font color='#DA7C2A'>${g.GuildCtrl.m_curModel.getGuildCfgVal(key)}</font>`);
    HtmlUtil.setHtml(this.conditionLabel, `累充${charge}元或达到${level}级即可创建宗门`);
    this.conditionLabel.visible = !g.GameConfig.wxAudit;
    this.button(this.createBtn, this.create);
  }

  private create() {
    const name = this.nameText.text;
    if (name.length < shortestName) return g.ViewMgr.showTips('请输入2-6个汉字');
    const { type, lev } = this.limits;
    g.GuildCtrl.send18003Msg(name, this.noticeText.text || usualNotice, type, lev, firstFlag, name.slice(0, 2));
  }
}
