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

/** They have changed. Carries those of the chosen filter in their order; nothing if there are none. */
export const EVT26 = eventNamed<HeroVo[]>('e26');
/** Carries how many heroes the player has room for, and how often more was bought. */
export const EVT27 = eventNamed<[room: number, purchases: number]>('e27');
/** The badges of heroes were reckoned anew. */
export const EVT64 = eventNamed('e64');
/** Carries the answer: a hero was locked or unlocked. */
export const EVT58 = eventNamed<[lock: Answer<20014>]>('e58');
/** A hero was taken out of all line-ups. */
export const EVT97 = eventNamed('e97');

// ---- the hero's own screen

/** Carries the hero that it is to show. */
export const EVT23 = eventNamed<[hero: HeroVo]>('e23');
/** Carries whether there is no hero before this one, and none after it. */
export const EVT68 = eventNamed<[isFirst: boolean]>('e68');
export const EVT69 = eventNamed<[isLast: boolean]>('e69');
/** Carries what has changed about its attributes: they float up. */
export const EVT51 = eventNamed<[changes: { key: number; value: number }[]]>('e51');
/** A level or a star stage was gained: light rises around the hero. */
export const PLAY_HERO_UP_LEVEL_EFF = eventNamed('PLAY_HERO_UP_LEVEL_EFF');
/** A tab was chosen, for this hero: attributes, equipment, stars, or the stages of a high star. */
export const EVT24 = eventNamed<[hero: HeroVo]>('e24');
export const EVT25 = eventNamed<[hero: HeroVo]>('e25');
export const EVT37 = eventNamed<[hero: HeroVo]>('e37');
export const MAIN_SELECT_SUPER_STAR = eventNamed<[hero: HeroVo]>('MAIN_SELECT_SUPER_STAR');

// ---- what screens ask for

/** The heroes of a faction, or with 1 as the second value of a career; 0 for all. */
export const EVT53 = eventNamed<[value: number, filterType: number]>('e53');
/** The same of the handbook. */
export const EVT20 = eventNamed<[value: number, filterType: number]>('e20');
/** The hero before, and after. */
export const EVT66 = eventNamed('e66');
export const EVT67 = eventNamed('e67');
/** The same in the handbook. */
export const EVT70 = eventNamed('e70');
export const EVT71 = eventNamed('e71');

// ---- growth

/** Carries a hero that can be promoted, and the attributes that it would have. */
export const EVT29 = eventNamed<[preview: { data: HeroVo; next_attr: { key: number; value: number }[] }]>('e29');
/** Carries what a promotion or a star has brought. */
export const EVT50 = eventNamed<[result: HeroAttrResultVo]>('e50');
/** Carries the heroes that are to be chosen as material. */
export const EVT28 = eventNamed<[choice: { nodeData: HeroStarUpNodeVo }]>('e28');
/** Carries how many are chosen in a list, from now on. */
export const EVT52 = eventNamed<[chosen: { nodeIndex: number; num: number }]>('e52');
/** One joined the choice, or left it. Carries all that are chosen now, and which one it was. */
export const EVT72 = eventNamed<[change: {
  nodeIndex: number; idList: IHeroStarUpChoiceData[]; hero_id: number; itemVo: IHeroStarUpChoiceData;
}]>('e72');
/** Carries the new star of a hero. */
export const EVT56 = eventNamed<[star: number]>('e56');
/** Several heroes have a new star. */
export const EVT56_AUTO = eventNamed('EVT56_AUTO');
/** Carries a hero's talents before and after awakening. */
export const EVT21 = eventNamed<TalentComparison>('e21');
/** Carries what the handbook says of a kind of hero. */
export const EVT1 = eventNamed<HeroAdvice[]>('e1');
/** Carries what awakening has brought. */
export const EVT61 = eventNamed<[result: HeroWakeResultVo]>('e61');
/** Carries all attributes of a hero. */
export const EVT65 = eventNamed<[attributes: HeroAttrShowVo]>('e65');

// ---- equipment, divine weapons and seals that are chosen from the bag

/** Carries what is worn in the place, what the bag offers for it, and an `itemType`. */
export const EVT38 = eventNamed<[choice: {
  putOnData?: WornPiece | null; equipList: (BagItemVo & { showRed: boolean })[]; chioce_type: number;
}]>('e38');
/** A piece of equipment was put on: carries its `pos`. */
export const EVT25_2 = eventNamed<[pos: number]>('e25_2');
/** Carries what a purchase buys, what it costs, and how it is called. */
export const EVT47 = eventNamed<[kind: number, price: number, text: string]>('e47');
/** Carries the divine weapon that is to be strengthened; the level that one has reached. */
export const EVT73 = eventNamed<[weapon: DivineWeaponTip]>('e73');
export const EVT59 = eventNamed<[level: number]>('e59');
/** Carries which weapon wants copies, how many are missing, and where it is worn. */
export const EVT74 = eventNamed<[cost: { base_id: number; needNum: number; pos: number }]>('e74');
/** Carries the weapon of the bag that is to be recycled. */
export const EVT75 = eventNamed<[weapon: GearItem]>('e75');

// ---- gear that is chosen from the bag, or from other heroes

/** Carries for whom it is chosen, and what: an `ICType`. */
export const EVT77 = eventNamed<[hero: Pick<HeroVo, 'id'>, kind: number]>('e77');
/** Carries what is offered, and on which page of which kind. */
export const EVT78 = eventNamed<[offers: HCSRItemVo[], page: number, kind: number]>('e78');

/** Carries what the silk bags or the jade of a hero do, and which of the two: an `IXqType`. */
export const EVT79 = eventNamed<[rows: HSIFRenVo[], kind: number]>('e79');
/** Carries the hero whose silk bags are to be shown. */
export const EVT76 = eventNamed<[hero: HeroVo]>('e76');
/** The tab of jade was chosen: carries the hero, and his places. */
export const EVT12 = eventNamed<[hero: HeroVo, places: HYsItSlotVo[]]>('e12');
/** Carries the jade that is being strengthened, and what it can be fed with. */
export const EVT13 = eventNamed<[jade: YsQhUiVo]>('e13');
export const EVT14 = eventNamed<[materials: HYsQhItRenVo[]]>('e14');
/** Carries what the choice has just brought or cost: it floats up. */
export const EVT15 = eventNamed<[text: string]>('e15');
/** A jade was strengthened. */
export const EVT16 = eventNamed('e16');

// ---- seals

/** Its tab was chosen, for this hero. */
export const EVT99 = eventNamed<[hero: HeroVo]>('e99');
/** The screen on which they grow: another one is chosen in its list, the list itself, its tab, the seal with its next level. */
export const EVT83 = eventNamed<[entry: HSCItRenVo]>('e83');
export const EVT84 = eventNamed<[entries: HSCItRenVo[]]>('e84');
export const EVT85 = eventNamed<[tab: number]>('e85');
export const EVT86 = eventNamed<[seal: SealCultivateVo]>('e86');
/** One of its rows was drawn: carries its place, from 1. */
export const EVT_FLUSH_LIST_END = eventNamed<[index: number]>('EVT_FLUSH_LIST_END');
/** The screen of masters: its tab, and what it shows. */
export const EVT87 = eventNamed<[tab: number]>('e87');
export const EVT88 = eventNamed<[master: SealDsVo]>('e88');
/** Carries a master level that has risen. */
export const EVT89 = eventNamed<[rise: SealDsLevUpVo]>('e89');
/** Carries what the camp towers have done for spirits: how far the player is, what that has activated, what comes next. */
export const EVT90 = eventNamed<[passed: string, reached: string, next?: string]>('e90');

// ---- flying swords

/** Their tab was chosen: carries the hero, the skills of the swords in both places, how many are open (an `EHrsOpT`), and their badges. */
export const EVT30 = eventNamed<[hero: HeroVo, skills: string[], open: number, reds: boolean[]]>('e30');
/** Whether a pair of the sword book can be activated. */
export const EVT36 = eventNamed<[isRed: boolean]>('e36');
/** Carries the pairs of the book. */
export const EVT40 = eventNamed<[pairs: HrsBIRdrVo[]]>('e40');
/** The training: the chosen sword with its next level, or with its next star and the highest; each with whether it can be paid. */
export const EVT31 = eventNamed<[sword: HrsTrnLvVo, isRed: boolean]>('e31');
export const EVT32 = eventNamed<[sword: HrsStarVo, maxStar: number, isRed: boolean]>('e32');
/** Carries all swords that heroes wear. */
export const EVT33 = eventNamed<[swords: SwordEntry[]]>('e33');
/** Carries a star that was gained, and by how many percent it has raised both kinds of attributes. */
export const EVT34 = eventNamed<[star: HrsStarVo, sword: ItemRow, gains: string[]]>('e34');
/** Carries the badges of both tabs. */
export const EVT35 = eventNamed<[levelRed: boolean, starRed: boolean]>('e35');
/** Carries what comes back when a sword's training is undone, its entry in the bag, and the price. */
export const EVT41 = eventNamed<[rewards: SwordReward[], itemId: number, price: number]>('e41');

// ---- the handbook

/** Carries the heroes of the chosen filter. */
export const EVT19 = eventNamed<[heroes: HandbookHero[]]>('e19');
/** Carries the hero that its screen is to show, and whether without buttons or attributes. */
export const EVT18 = eventNamed<[hero: HandbookRecord, showButton: boolean, hideAttributes: boolean]>('e18');
/** Its tab was chosen, for this hero. */
export const EVT17 = eventNamed<[hero: HandbookRecord]>('e17');
/** Carries what was claimed for the recommended line-ups. */
export const EVT93 = eventNamed<[claims: Answer<20069>['lineup_list']]>('e93');
/** Carries the whole handbook. */
export const EVT94 = eventNamed<[handbook: Answer<20013>]>('e94');

// ---- resolving, and beginning anew

/** A hero joined the choice, which one of those that were added together; one left it. */
export const EVT62 = eventNamed<[hero: HeroVo, index: number]>('e62');
export const EVT63 = eventNamed<[hero: HeroVo]>('e63');
/** Carries what those who are chosen bring; null while nobody is. */
export const EVT49 = eventNamed<[returned: ReturnedVo[] | null]>('e49');
/** They are resolved. */
export const EVT46 = eventNamed('e46');
/** Carries whether new heroes go by themselves, as the server has it. */
export const AUTO_RESOLVE_EVT = eventNamed<[isOn: boolean]>('AUTO_RESOLVE_EVT');
/** Carries what the player is asked before heroes or seals go. */
export const EVT48 = eventNamed<[question: ResolveQuestion]>('e48');
/** The same of seals: those of a faction, what is chosen brings, they are resolved, one joined the choice, one left it. */
export const EVT6 = eventNamed<[seals: BagItemVo[]]>('e6');
export const EVT7 = eventNamed<[returned: ReturnedVo[] | null]>('e7');
export const EVT8 = eventNamed('e8');
export const EVT9 = eventNamed<[seal: BagItemVo]>('e9');
export const EVT10 = eventNamed<[seal: BagItemVo]>('e10');
/** Carries the name of a hero whose level is to be taken back, what that returns, and the hero's id. */
export const EVT44 = eventNamed<[name: string, returned: ReturnedVo[], heroId: number]>('e44');
/** A hero has gone back to the stars that he came with. */
export const EVT96 = eventNamed('e96');

// ---- skins

/** Carries the skins of a kind of hero. */
export const EVT2 = eventNamed<[skins: SkinScreenVo]>('e2');
/** Carries the skin that an item holds. */
export const EVT5 = eventNamed<[skin: SkinItemVo]>('e5');

// ---- destiny, resonance, god power

/** What destiny does for the heroes has changed; carries true if the player has just raised it. */
export const EVT91 = eventNamed<[hasRisen?: boolean]>('e91');
/** Carries a hero whose resonance is to be shown. */
export const EVT92 = eventNamed<[hero: HeroVo]>('e92');
/** The tab of god powers was chosen, for this hero. */
export const MAIN_SELECT_GOD_POWER = eventNamed<[hero: HeroVo]>('MAIN_SELECT_GOD_POWER');
/** Carries the talent that was tapped among those that a place offers. */
export const GOD_POWER_CHANGE_ITEM = eventNamed<[talent: HeroGodPowerSkillSelectItemVo]>('GOD_POWER_CHANGE_ITEM');

// ---- heroes whom the player hasn't met yet

/** Carries who is presented. */
export const EVT54 = eventNamed<[hero: { base_id: number; base_data?: HeroBaseRow }]>('e54');

// ---- magic weapons

/** Their tab was chosen, for this hero. */
export const EVT98 = eventNamed<[hero: HeroVo]>('e98');
/** What the player has collected has changed. */
export const EVT_MAGIC_WEAPON_INFO = eventNamed('EVT_MAGIC_WEAPON_INFO');
/** The material for a star was chosen. */
export const EVT_MAGIC_WEAPON_CHANGE_CHOICE = eventNamed('EVT_MAGIC_WEAPON_CHANGE_CHOICE');
