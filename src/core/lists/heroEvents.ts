/** What the heroes' model tells, and what screens ask of its controller through it. */
import type { BagItemVo } from '../../features/items/bag/BackpackCtrl.ts';
import type { HCSRItemVo } from '../../features/heroes/hero/gear/choices/records.ts';
import type { HSIFRenVo } from '../../features/heroes/hero/gear/effects.ts';
import type { HYsItSlotVo } from '../../features/heroes/hero/jade/jade.ts';
import type { HYsQhItRenVo, YsQhUiVo } from '../../features/heroes/hero/jade/jadeStrengthening.ts';
import type { HSCItRenVo, SealCultivateVo, SealDsLevUpVo, SealDsVo } from '../../features/heroes/hero/seals/records.ts';
import type { WornPiece } from '../../features/heroes/hero/gear/pieces.ts';
import type { HrsBIRdrVo, HrsStarVo, HrsTrnLvVo, SwordEntry } from '../../features/heroes/hero/swords/records.ts';
import type { SwordReward } from '../../features/heroes/hero/swords/returns.ts';
import type { HeroGodPowerSkillSelectItemVo } from '../../features/heroes/hero/destiny/godPower.ts';
import type { HeroVo } from '../../features/heroes/hero/roster/HeroVo.ts';
import type { ResolveQuestion, ReturnedVo } from '../../features/heroes/hero/resolve/records.ts';
import type {
  HandbookHero, HandbookRecord, HeroAdvice, HeroAttrResultVo, HeroAttrShowVo, HeroStarUpNodeVo, HeroWakeResultVo, IHeroStarUpChoiceData,
  TalentComparison,
} from '../../features/heroes/hero/records.ts';
import type { HeroBaseRow } from '../../features/heroes/hero/kinds/rows.ts';
import type { SkinItemVo } from '../../features/heroes/hero/skins/items.ts';
import type { SkinScreenVo } from '../../features/heroes/hero/skins/wardrobe.ts';
import type { Answer } from '../../net/schema/index.ts';
import type { ItemRow } from '../../ui/item/PropsCtrl.ts';
import type { DivineWeaponTip } from '../../ui/tips/records/divineWeapons.ts';
import type { GearItem } from '../../ui/tips/records/items.ts';
import { eventNamed } from '../mvc/event.ts';

// ---- the player's heroes

/** Those of the chosen filter in their order, also when another filter is chosen; nothing if there are none. */
export const HEROES_CHANGED_EVT = eventNamed<HeroVo[]>('e26');
/** How many heroes the player has room for, and how often more was bought. */
export const HERO_ROOM_EVT = eventNamed<[room: number, purchases: number]>('e27');
export const HERO_BADGES_EVT = eventNamed('e64');
export const HERO_LOCK_CHANGED_EVT = eventNamed<[lock: Answer<20014>]>('e58');
export const HERO_LEFT_LINEUPS_EVT = eventNamed('e97');

// ---- the hero's own screen

/** It is to show this hero, or the same one with new looks. */
export const HERO_SHOWN_EVT = eventNamed<[hero: HeroVo]>('e23');
/** In the list through which the arrows lead. */
export const HERO_IS_FIRST_EVT = eventNamed<[isFirst: boolean]>('e68');
export const HERO_IS_LAST_EVT = eventNamed<[isLast: boolean]>('e69');
/** They float up. */
export const HERO_ATTRIBUTE_CHANGES_EVT = eventNamed<[changes: { key: number; value: number }[]]>('e51');
/** A level or a star stage was gained: light rises around the hero. */
export const HERO_GROWN_EVT = eventNamed('PLAY_HERO_UP_LEVEL_EFF');
/** A tab was chosen, for this hero. */
export const HERO_ATTRIBUTES_TAB_EVT = eventNamed<[hero: HeroVo]>('e24');
export const HERO_EQUIPMENT_TAB_EVT = eventNamed<[hero: HeroVo]>('e25');
export const HERO_STARS_TAB_EVT = eventNamed<[hero: HeroVo]>('e37');
export const HERO_HIGH_STAR_TAB_EVT = eventNamed<[hero: HeroVo]>('MAIN_SELECT_SUPER_STAR');

// ---- what screens ask for

/** The heroes of a faction, or with 1 as the second value of a career; 0 for all. */
export const FILTER_HEROES_EVT = eventNamed<[value: number, filterType: number]>('e53');
export const FILTER_HANDBOOK_HEROES_EVT = eventNamed<[value: number, filterType: number]>('e20');
export const PREVIOUS_HERO_EVT = eventNamed('e66');
export const NEXT_HERO_EVT = eventNamed('e67');
export const HANDBOOK_PREVIOUS_HERO_EVT = eventNamed('e70');
export const HANDBOOK_NEXT_HERO_EVT = eventNamed('e71');

// ---- growth

/** A hero that can be promoted, and the attributes that it would have. */
export const HERO_PROMOTION_PREVIEW_EVT = eventNamed<[preview: { data: HeroVo; next_attr: { key: number; value: number }[] }]>('e29');
/** What a promotion or a star has brought. */
export const HERO_GROWTH_RESULT_EVT = eventNamed<[result: HeroAttrResultVo]>('e50');
/** Which heroes are to be chosen as material. */
export const HERO_MATERIAL_WANTED_EVT = eventNamed<[choice: { nodeData: HeroStarUpNodeVo }]>('e28');
/** How many are chosen in a list, from now on. */
export const HERO_MATERIAL_COUNT_EVT = eventNamed<[chosen: { nodeIndex: number; num: number }]>('e52');
/** One joined the choice, or left it. Carries all that are chosen now, and which one it was. */
export const HERO_MATERIAL_TICKED_EVT = eventNamed<[change: {
  nodeIndex: number; idList: IHeroStarUpChoiceData[]; hero_id: number; itemVo: IHeroStarUpChoiceData;
}]>('e72');
export const HERO_STAR_GAINED_EVT = eventNamed<[star: number]>('e56');
/** Several heroes at once. */
export const HEROES_GAINED_STARS_EVT = eventNamed('EVT56_AUTO');
/** Before and after awakening. */
export const HERO_TALENTS_COMPARED_EVT = eventNamed<TalentComparison>('e21');
/** What is good to know of a kind of hero. */
export const HERO_ADVICE_EVT = eventNamed<HeroAdvice[]>('e1');
export const HERO_AWAKENING_RESULT_EVT = eventNamed<[result: HeroWakeResultVo]>('e61');
/** All of them, in groups. */
export const HERO_ATTRIBUTES_EVT = eventNamed<[attributes: HeroAttrShowVo]>('e65');

// ---- equipment, divine weapons and seals that are chosen from the bag

/** What is worn in the place, what the bag offers for it, and an `itemType`. */
export const EQUIPMENT_CHOICE_EVT = eventNamed<[choice: {
  putOnData?: WornPiece | null; equipList: (BagItemVo & { showRed: boolean })[]; chioce_type: number;
}]>('e38');
export const EQUIPMENT_PUT_ON_EVT = eventNamed<[pos: number]>('e25_2');
/** What it buys, a `purchaseType`; the price, and the text that follows it. */
export const PURCHASE_OFFER_EVT = eventNamed<[kind: number, price: number, text: string]>('e47');
/** The weapon that is to be strengthened; the level that one has reached. */
export const DIVINE_WEAPON_GROWTH_EVT = eventNamed<[weapon: DivineWeaponTip]>('e73');
export const DIVINE_WEAPON_LEVEL_EVT = eventNamed<[level: number]>('e59');
/** Which weapon wants copies, how many are missing, and where it is worn. */
export const DIVINE_WEAPON_COPIES_EVT = eventNamed<[cost: { base_id: number; needNum: number; pos: number }]>('e74');
/** The weapon of the bag that is to be recycled. */
export const DIVINE_WEAPON_RECYCLING_EVT = eventNamed<[weapon: GearItem]>('e75');

// ---- gear that is chosen from the bag, or from other heroes

/** For whom it is chosen, and what: an `ICType`. */
export const GEAR_CHOICE_EVT = eventNamed<[hero: Pick<HeroVo, 'id'>, kind: number]>('e77');
/** What the bag or other heroes offer, a `choicePage`, and of which kind. */
export const GEAR_OFFERS_EVT = eventNamed<[offers: HCSRItemVo[], page: number, kind: number]>('e78');

/** What the silk bags or the jade of a hero do, and which of the two: an `IXqType`. */
export const GEAR_EFFECTS_EVT = eventNamed<[rows: HSIFRenVo[], kind: number]>('e79');
/** The hero whose silk bags are to be shown. */
export const HERO_SILK_BAGS_EVT = eventNamed<[hero: HeroVo]>('e76');
/** What the tab of jade shows: when it is chosen, and when heroes have changed. */
export const HERO_JADE_EVT = eventNamed<[hero: HeroVo, places: HYsItSlotVo[]]>('e12');
/** The jade that is being strengthened, and what it can be fed with. */
export const JADE_STRENGTHENING_EVT = eventNamed<[jade: YsQhUiVo]>('e13');
export const JADE_MATERIALS_EVT = eventNamed<[materials: HYsQhItRenVo[]]>('e14');
/** What the choice has just brought or cost: it floats up. */
export const JADE_EXPERIENCE_EVT = eventNamed<[text: string]>('e15');
export const JADE_STRENGTHENED_EVT = eventNamed('e16');

// ---- seals

export const HERO_SEALS_TAB_EVT = eventNamed<[hero: HeroVo]>('e99');
/** The screen on which they grow: another one is chosen in its list, the list itself, its tab, the seal with its next level. */
export const SEAL_CHOSEN_EVT = eventNamed<[entry: HSCItRenVo]>('e83');
export const WORN_SEALS_EVT = eventNamed<[entries: HSCItRenVo[]]>('e84');
export const SEAL_GROWTH_TAB_EVT = eventNamed<[tab: number]>('e85');
export const SEAL_GROWTH_EVT = eventNamed<[seal: SealCultivateVo]>('e86');
/** Its place, from 1. */
export const SEAL_GROWTH_ROW_DRAWN_EVT = eventNamed<[index: number]>('EVT_FLUSH_LIST_END');
/** The screen of masters: its tab, and what it shows. */
export const SEAL_MASTERS_TAB_EVT = eventNamed<[tab: number]>('e87');
export const SEAL_MASTERS_EVT = eventNamed<[master: SealDsVo]>('e88');
export const SEAL_MASTER_RISEN_EVT = eventNamed<[rise: SealDsLevUpVo]>('e89');
/** By the camp towers: how far the player is, what that has activated, what comes next. */
export const SEAL_SPIRITS_ACTIVATED_EVT = eventNamed<[passed: string, reached: string, next?: string]>('e90');

// ---- flying swords

/** What the swords in both places can do, how many places are open (an `EHrsOpT`), and their badges. */
export const HERO_SWORDS_EVT = eventNamed<[hero: HeroVo, skills: string[], open: number, reds: boolean[]]>('e30');
/** Whether a pair of the sword book can be activated. */
export const SWORD_BOOK_BADGE_EVT = eventNamed<[isRed: boolean]>('e36');
export const SWORD_BOOK_PAIRS_EVT = eventNamed<[pairs: HrsBIRdrVo[]]>('e40');
/** The training: the chosen sword with its next level, or with its next star and the highest; each with whether it can be paid. */
export const SWORD_LEVEL_EVT = eventNamed<[sword: HrsTrnLvVo, isRed: boolean]>('e31');
export const SWORD_STAR_EVT = eventNamed<[sword: HrsStarVo, maxStar: number, isRed: boolean]>('e32');
/** Those of all heroes. */
export const WORN_SWORDS_EVT = eventNamed<[swords: SwordEntry[]]>('e33');
/** The last value: by how many percent it has raised both kinds of attributes. */
export const SWORD_STAR_GAINED_EVT = eventNamed<[star: HrsStarVo, sword: ItemRow, gains: string[]]>('e34');
export const SWORD_TRAINING_BADGES_EVT = eventNamed<[levelRed: boolean, starRed: boolean]>('e35');
/** What comes back when a sword's training is undone, its entry in the bag, and the price. */
export const SWORD_TRAINING_RETURNS_EVT = eventNamed<[rewards: SwordReward[], itemId: number, price: number]>('e41');

// ---- the handbook

/** Those of the chosen filter. */
export const HANDBOOK_HEROES_EVT = eventNamed<[heroes: HandbookHero[]]>('e19');
export const HANDBOOK_HERO_SHOWN_EVT = eventNamed<[hero: HandbookRecord, showButton: boolean, hideAttributes: boolean]>('e18');
export const HANDBOOK_HERO_TAB_EVT = eventNamed<[hero: HandbookRecord]>('e17');
/** What was claimed for the recommended line-ups. */
export const HANDBOOK_LINEUP_CLAIMS_EVT = eventNamed<[claims: Answer<20069>['lineup_list']]>('e93');
/** The whole handbook. */
export const HERO_HANDBOOK_EVT = eventNamed<[handbook: Answer<20013>]>('e94');

// ---- resolving, and beginning anew

/** One joined the choice, which one of those that were added together; one left it. */
export const RESOLVE_HERO_ADDED_EVT = eventNamed<[hero: HeroVo, index: number]>('e62');
export const RESOLVE_HERO_REMOVED_EVT = eventNamed<[hero: HeroVo]>('e63');
/** What those who are chosen bring; null while nobody is. */
export const HERO_RESOLVE_RETURNS_EVT = eventNamed<[returned: ReturnedVo[] | null]>('e49');
export const HEROES_RESOLVED_EVT = eventNamed('e46');
/** Carries whether new heroes go by themselves, as the server has it. */
export const AUTO_RESOLVE_EVT = eventNamed<[isOn: boolean]>('AUTO_RESOLVE_EVT');
/** What the player is asked before heroes or seals go. */
export const RESOLVE_QUESTION_EVT = eventNamed<[question: ResolveQuestion]>('e48');
/** The same of seals: those of a faction, and what is chosen brings; null while nothing is. */
export const RESOLVABLE_SEALS_EVT = eventNamed<[seals: BagItemVo[]]>('e6');
export const SEAL_RESOLVE_RETURNS_EVT = eventNamed<[returned: ReturnedVo[] | null]>('e7');
export const SEALS_RESOLVED_EVT = eventNamed('e8');
export const RESOLVE_SEAL_ADDED_EVT = eventNamed<[seal: BagItemVo]>('e9');
export const RESOLVE_SEAL_REMOVED_EVT = eventNamed<[seal: BagItemVo]>('e10');
/** Whose level is to be taken back, and what that returns. */
export const HERO_LEVEL_RESET_EVT = eventNamed<[name: string, returned: ReturnedVo[], heroId: number]>('e44');
/** A hero has gone back to the stars that he came with. */
export const HERO_STARS_RESET_EVT = eventNamed('e96');

// ---- skins

/** Those of a kind of hero. */
export const HERO_SKINS_EVT = eventNamed<[skins: SkinScreenVo]>('e2');
/** The skin that an item holds. */
export const HERO_SKIN_ITEM_EVT = eventNamed<[skin: SkinItemVo]>('e5');

// ---- destiny, resonance, god power

/** What destiny does for the heroes has changed; true if the player has just raised it. */
export const HERO_DESTINY_EVT = eventNamed<[hasRisen?: boolean]>('e91');
export const HERO_RESONANCE_EVT = eventNamed<[hero: HeroVo]>('e92');
export const HERO_GOD_POWERS_TAB_EVT = eventNamed<[hero: HeroVo]>('MAIN_SELECT_GOD_POWER');
/** One of the talents that a place offers. */
export const GOD_POWER_TAPPED_EVT = eventNamed<[talent: HeroGodPowerSkillSelectItemVo]>('GOD_POWER_CHANGE_ITEM');

// ---- heroes whom the player hasn't met yet

export const NEW_HERO_PRESENTED_EVT = eventNamed<[hero: { base_id: number; base_data?: HeroBaseRow }]>('e54');

// ---- magic weapons

export const HERO_MAGIC_WEAPONS_TAB_EVT = eventNamed<[hero: HeroVo]>('e98');
/** Those that the player has collected. */
export const MAGIC_WEAPONS_CHANGED_EVT = eventNamed('EVT_MAGIC_WEAPON_INFO');
/** For a star. */
export const MAGIC_WEAPON_MATERIAL_CHOSEN_EVT = eventNamed('EVT_MAGIC_WEAPON_CHANGE_CHOICE');
