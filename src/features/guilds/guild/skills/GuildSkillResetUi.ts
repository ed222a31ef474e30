import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import { g } from '../../../../core/g.ts';
import { getCareerLabByCareer } from '../../../../core/lists/HeroConst.ts';
import type { Notice } from '../../../../core/mvc/event.ts';
import * as HtmlUtil from '../../../../core/text/HtmlUtil.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { getRewardVo } from '../../../../ui/item/rewards.ts';
import { GUILD_FORGET_ARTS_EVT } from '../GuildConst.ts';
import { resetPrice } from './SkillConst.ts';

/** Asks before all arts of a career are forgotten, and shows what comes back. */
export class GuildSkillResetUi extends Popup {
  declare descLabel: Label;
  declare item1: Group;
  declare item2: Group;
  declare okBtn: Button;
  declare noBtn: Button;
  private readonly slots: ItemSlot[];
  private career = 0;

  constructor() {
    super('GuildSkillResetUiSkin', g.GuildCtrl, 'panel');
    this.slots = [this.item1, this.item2].map(group => new ItemSlot(group, true));
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.noBtn, this.onHide);
    this.button(this.okBtn, () => {
      if (this.career) g.GuildCtrl.send18032Msg(this.career);
      this.onHide();
    });
    this.aDEvtLit(GUILD_FORGET_ARTS_EVT, this.show, this);
  }

  private show(event: Notice<typeof GUILD_FORGET_ARTS_EVT>) {
    const { career, level } = event.getData();
    const model = g.GuildCtrl.m_curModel;
    this.career = career;
    const refund = model.getGuildSkillResetExpend(level)?.return ?? [];
    for (const [place, label] of ['contribution', 'coin'].entries()) {
      const sum = refund.reduce((total, one) => one.label === label ? total + one.num : total, 0);
      this.slots[place].updateData(getRewardVo(`${label},${sum},1`));
    }
    const resets = model.scmd_18030?.reset_count ?? 0;
    HtmlUtil.setHtml(this.descLabel, `${resets ? '重置需要' : '首次重置只需要'}消耗<font color=#177a06>${resetPrice(resets, level)}仙玉</font>。重置后<font color=#ad3e34>${getCareerLabByCareer(career)}</font>`
      + '所有技能将被清空等级(变为未激活状态)，请慎重考虑！同时将返回所消耗的<font color=#e4580b>100%宗门贡献和50%灵石</font>');
  }

  override onDestroy(): void {
    for (const slot of this.slots) slot.destroy();
    super.onDestroy();
  }
}
