/** God animals, on screen 神器: their limits, and what their model tells. */
import { eventNamed } from '../../../core/mvc/event.ts';
import type { Answer } from '../../../net/schema/index.ts';
import type { DrawCounter } from '../../shops/recharge/drawCounters.ts';
import type {
  AttVo, BreakingVo, BrokenReward, Candidate, LevelVo, ListVo, MainVo, PairVo, PieceChange, PieceVo, PlacesVo, SkillVo, StarResultVo,
  StarVo, Tapped,
} from './records.ts';

export { EUiT, EVT4 } from '../../../core/lists/GAConst.ts';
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
export const LSUP_EVT = eventNamed<[list: ListVo]>('GA0_EVT');
export const MAIN_EVT = eventNamed<[record: MainVo]>('GA1_EVT');
export const LVUP_EVT = eventNamed<[record: LevelVo]>('GA2_EVT');
export const STUP_EVT = eventNamed<[record: StarVo]>('GA3_EVT');
/** The page of the main screen that is to show: a `mainPage`. */
export const MIDX_EVT = eventNamed<[page: number]>('GA4_EVT');
/** The places of the overview. */
export const SMDT_EVT = eventNamed<[places: PlacesVo]>('GA6_EVT');
export const HBOOK_EVT = eventNamed<[pairs: PairVo[]]>('GA7_EVT');
/** What the deployed ones add to all heroes. */
export const ADTN_EVT = eventNamed<[attributes: AttVo[]]>('GA8_EVT');
export const STRSLT_EVT = eventNamed<[result: StarResultVo]>('GA9_EVT');
/** The player's own. */
export const MYLS_EVT = eventNamed<[list: ListVo]>('GA10_EVT');
export const DEBLS_EVT = eventNamed<[pieces: PieceVo[]]>('GA11_EVT');
/** What a rebirth gives back, and whose it is. */
export const RESET_EVT = eventNamed<[returns: BrokenReward[], id: number]>('GA12_EVT');
/** Badges may have changed. */
export const REDDT_EVT = eventNamed('GA13_EVT');
/** The state of the draw has come; and what a draw has brought. */
export const SCMD_31401 = eventNamed('SCMD_31401');
export const SCMD_31402 = eventNamed<[answer: Answer<31402>]>('SCMD_31402');
/** The kind that appears alone in its light. */
export const LTRSLT_EVT = eventNamed<[baseId: number]>('GA14_EVT');
export const SKDT_EVT = eventNamed<[skills: SkillVo[]]>('GA15_EVT');
/** The storage has changed, or what the bag holds for them. */
export const GABAG_EVT = eventNamed('GA16_EVT');
/** Today's draws. */
export const EVT0 = eventNamed<[counter: DrawCounter]>('EVT0');

// ---- breaking down

/** What can be broken down, and an `EUiT`. */
export const EVT1 = eventNamed<[candidates: Candidate[], subject: number]>('e1');
/** Pieces of a kind were chosen. */
export const EVT2 = eventNamed<[change: PieceChange]>('e2');
/** What the chosen ones would bring. */
export const EVT3 = eventNamed<[rewards: BrokenReward[]]>('e3');
/** One was chosen, as the so-many-th of several, or by itself; and one no more. */
export const EVT5 = eventNamed<[one: Tapped | Candidate, order?: number]>('e5');
export const EVT6 = eventNamed<[one: Tapped]>('e6');
/** What the popup asks, and an `EUiT`. */
export const EVT7 = eventNamed<[question: BreakingVo, subject: number]>('e7');
