import { g } from '../../core/g.ts';
import { CtrlBase } from '../../core/mvc/CtrlBase.ts';
import { ModelBase } from '../../core/mvc/ModelBase.ts';
import { joined } from '../../core/utils/join.ts';
import { ViewConst } from '../../core/view/ViewConst.ts';
import type { SkillRow } from '../../features/battles/fight/FightModel.ts';
import * as divineWeapons from './records/divineWeapons.ts';
import * as items from './records/items.ts';
import * as jade from './records/jade.ts';
import * as mounts from './records/mounts.ts';
import * as seals from './records/seals.ts';
import {
  DIVINE_WEAPON_TIP_EVT, EQUIPMENT_TIP_EVT, EWayType, JADE_TIP_EVT, MOUNT_TIP_EVT, SEAL_TIP_EVT, SILK_BAG_TIP_EVT, SKILL_TIP_EVT,
  TALENTS_TIP_EVT, TEXT_TIP_EVT, WORLD_LEVEL_TIP_EVT,
} from './TipsConst.ts';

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

  // ---- gear

  showEquipTips(record: items.EquipmentTip | null | undefined): void {
    if (record) this.showViewThen(ViewConst.equipTips, () => this.sendEvent(EQUIPMENT_TIP_EVT, record));
  }

  showShenBingTips(record: divineWeapons.DivineWeaponTip | null | undefined): void {
    if (record) this.showViewThen(ViewConst.shenBingTips, () => this.sendEvent(DIVINE_WEAPON_TIP_EVT, record));
  }

  showSilkTips(record: items.SilkBagTip | null | undefined): void {
    if (record) this.showViewThen(ViewConst.silkTips, () => this.sendEvent(SILK_BAG_TIP_EVT, record));
  }

  showSealTips(record: seals.SealTip | null | undefined): void {
    if (record) this.showViewThen(ViewConst.sealTips, () => this.sendEvent(SEAL_TIP_EVT, record));
  }

  sYsTips(record: jade.JadeTip | null | undefined): void {
    if (record) this.showViewThen(ViewConst.ysTips, () => this.sendEvent(JADE_TIP_EVT, record));
  }

  /** Tells the record, the heroes that it suits, its attributes, its red marks and the strip behind its title. */
  opHrsTips(record: mounts.MountTip | null | undefined): void {
    if (!record) return;
    const { baseId, baseDt, wType } = record;
    const hrsDt = record.hrsDt ?? { base_id: baseId };
    this.showViewThen(ViewConst.hrsTips, () => {
      const reds = wType === EWayType.hrsRd
        ? [g.HeroCtrl.gHrsRdRed(g.HeroCtrl.gCurHeroDt(), hrsDt.pos!), g.HeroCtrl.gHrsTrnRed(hrsDt)]
        : [];
      this.sendEvent(MOUNT_TIP_EVT, record, g.HeroCtrl.gHrsHeros(baseId), g.HeroCtrl.gHrsAttr({ baseId, hrsDt }), reds,
        this.getEquipTitileColorImg(baseDt.color));
    });
  }

  /** Offers a hero's other jade for the place of a worn one. */
  cYsGhBtn({ ysDt }: jade.JadeTip): void {
    if (ysDt) g.HeroCtrl.opGhYs(ysDt.hero_id!, ysDt.pos!);
  }

  // ---- skills, talents and words

  showSkillTips(skillId: number, angerSkillId = 0): void {
    const skills = g.FightCtrl.getCurlModel();
    const skill_base = skills.getSkillData(skillId);
    if (!skill_base) return;
    const tip: SkillTip = { skill_id: skillId, skill_base, next_skill_base: skills.getSkillData(angerSkillId) };
    this.showViewThen(ViewConst.skillTips, () => this.sendEvent(SKILL_TIP_EVT, tip));
  }

  showTalentTips({ base_id, talentLevList }: TalentHero, wakeLev = 0): void {
    const talents = g.HeroCtrl.gHTalentDLs(base_id, talentLevList, wakeLev);
    if (!talents.length) return g.ViewMgr.showTips('该修士没有配置天赋');
    this.showViewThen(ViewConst.talentTips, () => this.sendEvent(TALENTS_TIP_EVT, talents));
  }

  showStringTips(record: TextTip): void {
    this.showViewThen(ViewConst.stringTips, () => this.sendEvent(TEXT_TIP_EVT, record));
  }

  showStringTipsList(record: TextTip): void {
    this.showViewThen(ViewConst.stringTipsList, () => this.sendEvent(TEXT_TIP_EVT, record));
  }

  showTipsByNum(languageId: number): void {
    this.showStringTips({ str: this.gLang(languageId) });
  }

  /** Tells the level of the world beside the button that was tapped. */
  showWorldLevelTips(place: { x: number; y: number } | null | undefined): void {
    if (!place) return;
    this.showViewThen(ViewConst.worldLevelTips, () => this.sendEvent(WORLD_LEVEL_TIP_EVT, place));
  }

  // ---- closing

  /** Closes the tips of items; those of seals, jade and mounts close themselves. */
  closeAllTips(): void {
    for (const name of [ViewConst.equipTips, ViewConst.talentTips, ViewConst.shenBingTips, ViewConst.silkTips, ViewConst.skillTips]) {
      this.closeView(name);
    }
    g.BackpackCtrl.closeNormalTips();
    g.BackpackCtrl.cBagDbTips();
  }
}

/** A hero whose talents are to be shown, and those that it has. */
type TalentHero = { base_id: number; talentLevList: Parameters<typeof g.HeroCtrl.gHTalentDLs>[1] };
