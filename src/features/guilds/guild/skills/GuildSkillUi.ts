import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import { g } from '../../../../core/g.ts';
import { getCareerLabByCareer1 } from '../../../../core/lists/HeroConst.ts';
import { GETATTRNAME } from '../../../../core/role/AttrNameConst.ts';
import * as HtmlUtil from '../../../../core/text/HtmlUtil.ts';
import { setComponentGray } from '../../../../core/utils/display.ts';
import type { Landscape } from '../../../../ui/parts/Landscape.ts';
import { GUILD_ARTS_EVT } from '../GuildConst.ts';
import { GuildScreen, guildTab } from '../GuildScreen.ts';
import type { GuildSkillItemUi } from './GuildSkillItemUi.ts';
import type { SkillPrice } from './lookups.ts';
import { skillCareers, skillPositions } from './SkillConst.ts';

/** The colour of each career's ground, as its pictures are named. */
const grounds = ['hong', 'zi', 'lan', 'lv'];

/** In hundredths of a percent; two decimals are left. */
const percent = (value: number) => `${Math.trunc(value) / 100}%`;

/** The arts of the guild: each career of heroes has a circle of six, which are lit in turn. */
export class GuildSkillUi extends GuildScreen {
  declare landscape: Landscape;
  declare totalLabel: Label;
  declare resetBtn: Button;
  declare fullLabel: Label;
  declare contributionGroup: Group;
  declare contributionLabel: Label;
  declare coinGroup: Group;
  declare coinLabel: Label;
  declare lightBtn: Button;
  private career = 1;

  constructor() {
    super('GuildSkillUiSkin', skillCareers.map(career => guildTab(`zmjn_tab_${career}`, getCareerLabByCareer1(career))));
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addObjEvtLit(this.tabList, 'itemTap', () => this.choose(this.tabList.selectedIndex + 1), this);
    this.button(this.lightBtn, () => g.GuildCtrl.send18031Msg(this.career));
    this.button(this.resetBtn, () => g.GuildCtrl.openGuildSkillResetUi(this.career, g.GuildCtrl.m_curModel.getTotalLevByCareer(this.career) ?? 0));
    this.aDEvtLit(GUILD_ARTS_EVT, this.refresh, this);
    this.showGround();
  }

  override onShow(): void {
    super.onShow();
    g.GuildCtrl.send18030Msg();
  }

  private part<Part extends DisplayObject>(circle: number, name: string): Part {
    return (this.getChildByName(`circle${circle}`) as Group).getChildByName(name) as Part;
  }

  private refresh() {
    const model = g.GuildCtrl.m_curModel;
    for (const career of skillCareers) {
      const positions = model.getGuildSkillInfo(career)!.pos_lev_list;
      for (const position of positions) this.part<GuildSkillItemUi>(career, `item${position.pos}`).show(position);
      const next = positions[model.getCurSkillPos(career) - 1];
      const mayShow = !model[`guild_skill_red_flag${career}`] && model.getGuildSkillExpend(next.pos, next.lev + 1);
      if (mayShow) this.tabs.source[career - 1].isShowRed = model.canPaySkill(next);
    }
    this.choose(this.career);
  }

  /** Who looks at a career puts out its badge. */
  private choose(career: number) {
    this.career = career;
    this.showGround();
    const model = g.GuildCtrl.m_curModel;
    const flag = `guild_skill_red_flag${career as 1}` as const;
    this.tabs.source[career - 1].isShowRed = false;
    this.tabs.refresh();
    this.tabList.selectedIndex = career - 1;
    // All is told anew, and comes back here.
    if (!model[flag] && model.scmd_18030) {
      model[flag] = true;
      return model.setGuildSkillRed();
    }
    if (model.scmd_18030) this.showDetail();
  }

  private showGround() {
    for (const career of skillCareers) this.getChildByName(`circle${career}`)!.visible = career === this.career;
    const colour = grounds[this.career - 1];
    Object.assign(this.landscape, {
      picture: `assets/ui/guild/zmjnBg_${colour}.jpg`, above: `assets/ui/guild/zmjnBgUp_${colour}.jpg`, below: `assets/ui/guild/zmjnBgDown_${colour}.jpg`,
    });
  }

  private showDetail() {
    const { career } = this;
    const model = g.GuildCtrl.m_curModel;
    const current = model.getCurSkillPos(career);
    const positions = model.getGuildSkillInfo(career)!.pos_lev_list;
    const price = model.getGuildSkillExpend(current, positions[current - 1].lev + 1);
    for (const { pos, lev } of positions) {
      const [id, value] = Object.entries(model.getGuildSkillAttr(career, pos).base_attr)[0];
      (this.getChildByName(`attrLabel${pos}`) as Label).text = `${GETATTRNAME(Number(id))}：`;
      (this.getChildByName(`valueLabel${pos}`) as Label).text = percent(Number(value) * lev);
      (this.getChildByName(`addLabel${pos}`) as Label).text = pos === current && price ? ` (+${percent(Number(value))}) ` : '';
    }
    this.showPrice(price?.loss);
    const total = model.getTotalLevByCareer(career)!;
    this.totalLabel.text = `加成总览(${total}级)`;
    this.resetBtn.visible = total > 0;
    this.showCircle(current, positions.every(({ lev }) => lev === positions[0].lev), !price);
  }

  private showPrice(loss?: SkillPrice[]) {
    this.fullLabel.text = loss ? '' : '该技能已满级';
    for (const part of [this.contributionGroup, this.coinGroup, this.lightBtn]) part.visible = !!loss;
    const role = g.RoleCtrl.getRoleInfo();
    if (!loss || !role) return;
    const [coin, contribution] = loss;
    HtmlUtil.setHtml(this.contributionLabel, role.contribution >= contribution.num
      ? `<font color=#448822>${shorten(role.contribution)}</font>/${contribution.num}` : `<font color=#ce4848>${shorten(role.contribution)}/${contribution.num}</font>`);
    HtmlUtil.setHtml(this.coinLabel, `<font color=${role.coin >= coin.num ? '#448822' : '#ce4848'}>${shorten(role.coin)}</font>/${coin.num}`);
  }

  /** Those of the tier that are done shine, and with them the way to them; light runs to the next one. */
  private showCircle(current: number, areEqual: boolean, isFull: boolean) {
    for (const pos of skillPositions) {
      const item = this.part<GuildSkillItemUi>(this.career, `item${pos}`);
      const isLit = areEqual ? isFull : pos < current;
      item.isChosen = pos === current;
      item.isLit = isLit;
      setComponentGray(this.part(this.career, `way${pos - 1}`), isLit);
    }
    const { x, y, rotation } = this.part(this.career, `way${current - 1}`);
    Object.assign(this.part(this.career, 'light'), { x, y, rotation, visible: !isFull });
  }

  override onDestroy(): void {
    for (const career of skillCareers) for (const pos of skillPositions) this.part<GuildSkillItemUi>(career, `item${pos}`).destroy();
    super.onDestroy();
  }
}

/** Whole ten-thousands, and hundred millions. */
function shorten(amount: number): string {
  if (amount < 1e4) return `${amount}`;
  return amount < 1e8 ? `${Math.floor(amount / 1e4)}万` : `${Math.floor(amount / 1e8)}亿`;
}
