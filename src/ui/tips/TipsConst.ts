/** Where cells stand, and what the controller of tips tells. */
import { eventNamed } from '../../core/mvc/event.ts';
import type { gHrsAttr } from '../../features/heroes/hero/swords/training.ts';
import type { gHrsHeros } from '../../features/heroes/hero/swords/wearing.ts';
import type { HeroTalentVo } from '../../features/heroes/hero/kinds/talents.ts';
import type { DivineWeaponTip } from './records/divineWeapons.ts';
import type { EquipmentTip, SilkBagTip } from './records/items.ts';
import type { JadeTip } from './records/jade.ts';
import type { MountTip } from './records/mounts.ts';
import type { SealTip } from './records/seals.ts';
import type { SkillTip, TextTip } from './TipsCtrl.ts';

/** Where an item or hero is shown: it decides what a tap does, and which buttons its tip has. */
export const EWayType = {
  normal: 0, backpack: 1, hero_equip: 2, comb: 3, resolve: 4, embattle: 5, travel: 6, travel2: 7, herofuse: 8,
  heroFuseChoiceUi: 9, generalOfficeUi: 10,
  /** The items offered to the chat: a tap posts one. */
  facePanel: 11,
  handbook: 12, expedition: 13, roleInfoUi: 14, heroChoiceUi: 15, warEmbattle: 16, expeditionPray: 17,
  /** Silk bags to be combined. */
  combChoiceSilk: 18,
  /** A hero's place for a seal. */
  heroEquipSeal: 19,
  comEmbattle: 20, herotran: 21, robot: 22, mzTips: 23,
  /** A hero's place for a mount. */
  hrsRd: 24,
  zhwj: 25, dgnSel: 26, tuJian: 27, heroStar: 28, heroRelife: 29, rankReward: 30, douFaChang: 31, trial: 32,
  heroMagicWeapon: 33, magicWeaponBookUi: 34, kflol: 35, adventureHero: 36, tmqc: 37, devilsea: 38,
} as const;
export type WayType = (typeof EWayType)[keyof typeof EWayType];

/** How a hero's level is written on its cell: with its unit, or bare. */
export const EItemType = { bgType: 0, itemType: 1 } as const;

/** Where a player's head is shown. */
export const EHeadWayType = {
  setting: 0, normal: 1, mainUpUi: 2, chat_province: 3, chat_mixWorld: 4, warlordsFirst: 5, warlordsGuess: 6,
} as const;
export type HeadWayType = (typeof EHeadWayType)[keyof typeof EHeadWayType];

/** `EWayType` as far as the tips of divine weapons and silk bags, and those of seals, tell places apart. */
export const EShenBingWayType = { normal: 0, backpack: 1, hero_equip: 2 } as const;
export const tipsType = { normal: 0, backpack: 1, heroEquip: 2 } as const;
/** Whether a hero wears the jade. */
export const EYsWType = { normal: 0, hero: 1 } as const;

// ---- events: each carries the record that its tip is to show

export const JADE_TIP_EVT = eventNamed<[tip: JadeTip]>('evt1');
export const MOUNT_TIP_EVT = eventNamed<[
  tip: MountTip, heroes: ReturnType<typeof gHrsHeros>, attributes: ReturnType<typeof gHrsAttr>, reds: boolean[], strip: string,
]>('evt2');
export const EQUIPMENT_TIP_EVT = eventNamed<[tip: EquipmentTip]>('e3');
export const SKILL_TIP_EVT = eventNamed<[tip: SkillTip]>('e4');
export const TALENTS_TIP_EVT = eventNamed<[talents: HeroTalentVo[]]>('e5');
export const TEXT_TIP_EVT = eventNamed<[tip: TextTip]>('e6');
export const DIVINE_WEAPON_TIP_EVT = eventNamed<[tip: DivineWeaponTip]>('e7');
export const SILK_BAG_TIP_EVT = eventNamed<[tip: SilkBagTip]>('e8');
export const SEAL_TIP_EVT = eventNamed<[tip: SealTip]>('e11');
/** Where it is to show. */
export const WORLD_LEVEL_TIP_EVT = eventNamed<[place: { x: number; y: number }]>('e9');
