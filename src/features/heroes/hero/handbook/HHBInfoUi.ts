import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { g } from '../../../../core/g.ts';
import { HANDBOOK_HERO_TAB_EVT, HERO_HANDBOOK_EVT } from '../../../../core/lists/HeroConst.ts';
import { Player_dmg, Player_hp_max, Player_phy_def, Player_spell_def } from '../../../../core/role/attributes.ts';
import { openFeature } from '../../../../core/view/openFeature.ts';
import { PageBase } from '../../../../core/view/PageBase.ts';
import type { HandbookRecord } from '../records.ts';
import { HeroSkillSlot } from '../../../../ui/heads/HeroSkillSlot.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import { EWayType } from '../../../../ui/tips/TipsConst.ts';

/** What a kind of hero can come to: attributes, skills and talents; and the reward for its entry in the handbook. */
export class HHBInfoUi extends PageBase {
  /** Life, attack, and both defences. */
  declare cp0: Label;
  declare cp1: Label;
  declare cp2: Label;
  declare cp3: Label;
  declare levLabel: Label;
  declare levMaxLabel: Label;
  declare powerTxt: Label;
  /** Opponents have no entry, and no reward for it. */
  declare rewardGroup: Group;
  declare goodsItem: Group;
  declare skillGroup: Group;
  declare tianfuGroup: Group;
  declare talentBtn: CustomImage;
  /** Leads to all attributes. */
  declare attrBtn: Group;
  private reward!: ItemSlot;
  private hero?: HandbookRecord;
  /** Whose skills are shown. */
  private skilled = 0;

  constructor() {
    super();
    this.skinName = 'HHBInfoUiSk';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.reward = Object.assign(new ItemSlot(this.goodsItem), { wayType: EWayType.backpack });
    this.button(this.talentBtn, this.explainTalents);
    this.addVTapLit(this.goodsItem, this.takeReward);
    this.button(this.attrBtn, () => this.hero && openFeature('HeroCtrl', 'openHeroAttrbuteShowUi', this.hero));
    this.aDEvtLit(HANDBOOK_HERO_TAB_EVT, event => this.show(event.getData()), this);
    this.aDEvtLit(HERO_HANDBOOK_EVT, this.tickReward, this);
  }

  override onDestroy(): void {
    this.reward.destroy();
    this.dropSkills();
    super.onDestroy();
  }

  private show(hero: HandbookRecord) {
    this.hero = hero;
    const values = new Map(hero.attr_list?.map(({ key, value }) => [key, value]));
    [Player_hp_max, Player_dmg, Player_phy_def, Player_spell_def].forEach((id, i) =>
      [this.cp0, this.cp1, this.cp2, this.cp3][i].text = `${values.get(id) ?? 0}`);
    this.powerTxt.text = `${hero.fc ?? 0}`;
    this.showCap(hero.base_id);
    this.showReward(hero.base_id);
    this.showTalents(hero.base_id);
    if (hero.base_id !== this.skilled) this.showSkills(hero.base_id);
  }

  private showCap(baseId: number) {
    const { max_star = 0, realm = 0 } = g.HeroCtrl.getHeroBaseByBaseId(baseId) ?? {};
    const row = g.HeroCtrl.getStarConfigByStar(max_star, realm);
    if (!row) return;
    this.levLabel.text = `${row.lv_limit}`;
    this.levMaxLabel.text = `/${row.lv_limit}`;
  }

  private showSkills(baseId: number) {
    this.dropSkills();
    this.skilled = baseId;
    for (const skill of g.HeroCtrl.gHSkill(baseId)) this.skillGroup.addChild(new HeroSkillSlot()).setData(skill);
  }

  private dropSkills() {
    for (const slot of this.skillGroup.children as HeroSkillSlot[]) slot.onDestroy();
    this.skillGroup.removeChildren();
  }

  // ---- the reward

  private showReward(baseId: number) {
    const reward = g.PropsCtrl.getRewardVo(g.HeroCtrl.getHeroBaseByBaseId(baseId)?.guide_reward[0]);
    this.rewardGroup.visible = !!reward;
    this.reward.updateData(reward && { ...reward, is_show_one: true });
    this.tickReward();
  }

  private get entry() {
    return this.hero && g.HeroCtrl.getHeroTuJianListById(this.hero.base_id);
  }

  private tickReward() {
    this.reward.setSelect(!!this.entry?.star);
  }

  private takeReward() {
    if (this.entry?.star === 0) g.HeroCtrl.send20067(this.entry.base_id);
  }

  // ---- talents

  private showTalents(baseId: number) {
    const hasTalents = g.HeroCtrl.gHTalentDLs(baseId, []).length > 0;
    this.tianfuGroup.visible = hasTalents;
    if (hasTalents) this.addLoadIcon(this.talentBtn, `talentSkill/${baseId}.png`);
  }

  private explainTalents() {
    if (this.hero) g.TipsCtrl.showTalentTips({ base_id: this.hero.base_id, talentLevList: [] }, this.hero.wakeLev);
  }
}
