/** God animals, on screen 神器: their limits, and what their model tells. */
import { eventNamed } from '../../../core/mvc/event.ts';
import type { Answer } from '../../../net/schema/index.ts';
import type { DrawCounter } from '../../shops/recharge/drawCounters.ts';
import type {
  AttVo, BreakingVo, BrokenReward, Candidate, LevelVo, ListVo, MainVo, PairVo, PieceChange, PieceVo, PlacesVo, SkillVo, StarResultVo,
  StarVo, Tapped,
} from './records.ts';

export { BREAKING_DOWN_DONE_EVT, EUiT } from '../../../core/lists/GAConst.ts';
export { MPOS_SGC, MSTLV_SGC } from './rules.ts';

/** How many can be broken down at once. */
export const RMN_SGC = 8;

/** The buttons of the overview. */
export const EBtnIndex = { myAnimal: 1, handBook: 2, jiacheng: 3, huishou: 4, Lotto: 5, shop: 6 } as const;
/** What the page for breaking down lists: whole ones, or pieces. */
export const EUiST = { item: 0, chip: 1 } as const;
/** What a list is for: the player's own, or those that can take a place. */
export const EGodAnimalListUiType = { myAnimal: 0, animalList: 1 } as const;
/** The pages of the main screen. */
export const mainPage = { level: 1, star: 2 } as const;

/** Those that can take a place. */
export const GOD_ANIMAL_CANDIDATES_EVT = eventNamed<[list: ListVo]>('GA0_EVT');
export const GOD_ANIMAL_SHOWN_EVT = eventNamed<[record: MainVo]>('GA1_EVT');
export const GOD_ANIMAL_LEVEL_EVT = eventNamed<[record: LevelVo]>('GA2_EVT');
export const GOD_ANIMAL_STAR_EVT = eventNamed<[record: StarVo]>('GA3_EVT');
/** A `mainPage`. */
export const GOD_ANIMAL_SHOW_PAGE_EVT = eventNamed<[page: number]>('GA4_EVT');
export const GOD_ANIMAL_PLACES_EVT = eventNamed<[places: PlacesVo]>('GA6_EVT');
export const GOD_ANIMAL_HANDBOOK_EVT = eventNamed<[pairs: PairVo[]]>('GA7_EVT');
/** What the deployed ones add to all heroes. */
export const GOD_ANIMAL_BONUSES_EVT = eventNamed<[attributes: AttVo[]]>('GA8_EVT');
export const GOD_ANIMAL_STAR_RESULT_EVT = eventNamed<[result: StarResultVo]>('GA9_EVT');
export const GOD_ANIMALS_OWNED_EVT = eventNamed<[list: ListVo]>('GA10_EVT');
export const GOD_ANIMAL_PIECES_EVT = eventNamed<[pieces: PieceVo[]]>('GA11_EVT');
/** What it gives back, and whose it is. */
export const GOD_ANIMAL_REBIRTH_EVT = eventNamed<[returns: BrokenReward[], id: number]>('GA12_EVT');
export const GOD_ANIMAL_BADGES_EVT = eventNamed('GA13_EVT');
export const GOD_ANIMAL_DRAW_STATE_EVT = eventNamed('SCMD_31401');
export const GOD_ANIMALS_DRAWN_EVT = eventNamed<[answer: Answer<31402>]>('SCMD_31402');
/** The kind that appears alone in its light. */
export const GOD_ANIMAL_PRESENTED_EVT = eventNamed<[baseId: number]>('GA14_EVT');
export const GOD_ANIMAL_SKILLS_EVT = eventNamed<[skills: SkillVo[]]>('GA15_EVT');
/** The storage has changed, or what the bag holds for them. */
export const GOD_ANIMAL_GOODS_EVT = eventNamed('GA16_EVT');
export const GOD_ANIMAL_DRAWS_TODAY_EVT = eventNamed<[counter: DrawCounter]>('EVT0');

// ---- breaking down

/** What can be broken down, and an `EUiT`. */
export const GOD_ANIMAL_BREAKABLES_EVT = eventNamed<[candidates: Candidate[], subject: number]>('e1');
export const GOD_ANIMAL_PIECES_CHOSEN_EVT = eventNamed<[change: PieceChange]>('e2');
/** What the chosen ones would bring. */
export const GOD_ANIMAL_BREAKING_GAINS_EVT = eventNamed<[rewards: BrokenReward[]]>('e3');
/** As the so-many-th of several, or by itself. */
export const GOD_ANIMAL_TICKED_EVT = eventNamed<[one: Tapped | Candidate, order?: number]>('e5');
export const GOD_ANIMAL_UNTICKED_EVT = eventNamed<[one: Tapped]>('e6');
/** The subject is an `EUiT`. */
export const GOD_ANIMAL_BREAKING_QUESTION_EVT = eventNamed<[question: BreakingVo, subject: number]>('e7');
