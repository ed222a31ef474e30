import { g } from '../../core/g.ts';
import { CtrlBase } from '../../core/mvc/CtrlBase.ts';
import { ModelBase } from '../../core/mvc/ModelBase.ts';
import { joined } from '../../core/utils/join.ts';
import { ViewConst } from '../../core/view/ViewConst.ts';
import type { SkillRow } from '../../fight/FightCtrl.ts';
import * as divineWeapons from './records/divineWeapons.ts';
import * as items from './records/items.ts';
import * as jade from './records/jade.ts';
import * as mounts from './records/mounts.ts';
import * as seals from './records/seals.ts';
import { E1, E2, EVT11, EVT3, EVT4, EVT5, EVT6, EVT7, EVT8, EVT9, EWayType } from './TipsConst.ts';

/** Carries the events of tips. */
export class TipsModel extends ModelBase {}

/** One skill, or the normal one and the one that takes anger. */
export interface SkillTip {
  skill_id: number;
  skill_base: SkillRow;
  next_skill_base?: SkillRow;
}

/** Markup, in one piece or in several. */
export interface TextTip {
  str?: string;
  strList?: string[];
  title?: string;
  /** Where the panel stands; in the middle without it. */
  y?: number;
}

/** Tips: what a tap on an item, skill or word explains. */
export class TipsCtrl extends joined(CtrlBase<TipsModel>, divineWeapons, items, jade, mounts, seals) {
  override m_curModel = new TipsModel();
  /** What the tips of gear were last given. */
  equip_tips_data?: items.EquipmentTip;
  shen_bing_tips_data?: divineWeapons.DivineWeaponTip;
  silk_tips_data?: items.SilkBagTip;
  seal_tips_data?: seals.SealTip;
  ysTipsDt?: jade.JadeTip;
  hrsTipsDt?: mounts.MountTip;

  // ---- tips of gear: the screen manager calls the second of each pair for a new screen

  showEquipTips(record: items.EquipmentTip | null | undefined): void {
    if (!record) return;
    this.equip_tips_data = record;
    if (this.showView(ViewConst.equipTips)) this.exeAfterEquipTipsUi();
  }
  exeAfterEquipTipsUi(): void {
    this.sendEvent(EVT3, this.equip_tips_data);
  }

  showShenBingTips(record: divineWeapons.DivineWeaponTip | null | undefined): void {
    if (!record) return;
    this.shen_bing_tips_data = record;
    if (this.showView(ViewConst.shenBingTips)) this.exeAfterSbTipssUi();
  }
  exeAfterSbTipssUi(): void {
    this.sendEvent(EVT7, this.shen_bing_tips_data);
  }

  showSilkTips(record: items.SilkBagTip | null | undefined): void {
    if (!record) return;
    this.silk_tips_data = record;
    if (this.showView(ViewConst.silkTips)) this.exeAfterSilkTipssUi();
  }
  exeAfterSilkTipssUi(): void {
    this.sendEvent(EVT8, this.silk_tips_data);
  }

  showSealTips(record: seals.SealTip | null | undefined): void {
    if (!record) return;
    this.seal_tips_data = record;
    if (this.showView(ViewConst.sealTips)) this.exeAfterSealTipssUi();
  }
  exeAfterSealTipssUi(): void {
    this.sendEvent(EVT11, this.seal_tips_data);
  }

  sYsTips(record: jade.JadeTip | null | undefined): void {
    if (!record) return;
    this.ysTipsDt = record;
    if (this.showView(ViewConst.ysTips)) this.exeYsTips();
  }
  exeYsTips(): void {
    if (this.ysTipsDt) this.sendEvent(E1, this.ysTipsDt);
  }

  opHrsTips(record: mounts.MountTip | null | undefined): void {
    if (!record) return;
    this.hrsTipsDt = record;
    if (this.showView(ViewConst.hrsTips)) this.exeHrsTips();
  }
  /** Tells the record, the heroes that it suits, its attributes, its red marks and the strip behind its title. */
  exeHrsTips(): void {
    const record = this.hrsTipsDt;
    if (!record) return;
    const mount = record.hrsDt ?? { base_id: record.baseId };
    const reds = record.wType === EWayType.hrsRd
      ? [g.HeroCtrl.gHrsRdRed(g.HeroCtrl.gCurHeroDt(), mount.pos!), g.HeroCtrl.gHrsTrnRed(mount)]
      : [];
    this.sendEvent(E2, record, g.HeroCtrl.gHrsHeros(record.baseId), g.HeroCtrl.gHrsAttr({ baseId: record.baseId, hrsDt: mount }),
      reds, this.getEquipTitileColorImg(record.baseDt.color));
  }

  /** Offers a hero's other jade for the place of a worn one. */
  cYsGhBtn({ ysDt }: jade.JadeTip): void {
    if (ysDt) g.HeroCtrl.opGhYs(ysDt.hero_id!, ysDt.pos!);
  }

  // ---- tips that open and hear in one go

  showSkillTips(skillId: number, angerSkillId = 0): void {
    const skills = g.FightCtrl.getCurlModel();
    const skill_base = skills.getSkillData(skillId);
    if (!skill_base) return;
    this.showView(ViewConst.skillTips);
    this.sendEvent(EVT4, { skill_id: skillId, skill_base, next_skill_base: skills.getSkillData(angerSkillId) } satisfies SkillTip);
  }

  showTalentTips({ base_id, talentLevList }: TalentHero, wakeLev = 0): void {
    const talents = g.HeroCtrl.gHTalentDLs(base_id, talentLevList, wakeLev);
    if (!talents.length) return g.ViewMgr.showTips('该修士没有配置天赋');
    this.showView(ViewConst.talentTips);
    this.sendEvent(EVT5, talents);
  }

  showStringTips(record: TextTip): void {
    this.showView(ViewConst.stringTips);
    this.sendEvent(EVT6, record);
  }

  showStringTipsList(record: TextTip): void {
    this.showView(ViewConst.stringTipsList);
    this.sendEvent(EVT6, record);
  }

  showTipsByNum(languageId: number): void {
    this.showStringTips({ str: this.gLang(languageId) });
  }

  /** Tells the level of the world beside the button that was tapped. */
  showWorldLevelTips(place: { x: number; y: number } | null | undefined): void {
    if (!place) return;
    this.showView(ViewConst.worldLevelTips);
    this.sendEvent(EVT9, place);
  }

  // ---- closing

  /** Closes the tips of items; those of seals, jade and mounts close themselves. */
  closeAllTips(): void {
    for (const name of [ViewConst.equipTips, ViewConst.talentTips, ViewConst.shenBingTips, ViewConst.silkTips, ViewConst.skillTips]) {
      this.closeView(name);
    }
    g.BackpackCtrl.closeNormalTips();
    g.BackpackCtrl.cBagDbTips();
    this.equip_tips_data = this.shen_bing_tips_data = this.silk_tips_data = undefined;
  }
}

/** A hero whose talents are to be shown, and those that it has. */
type TalentHero = { base_id: number; talentLevList: Parameters<typeof g.HeroCtrl.gHTalentDLs>[1] };
