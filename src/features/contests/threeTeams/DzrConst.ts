/** The vocabulary of the arena of three teams, and what its model tells. */
import { eventNamed } from '../../../core/mvc/event.ts';
import type { int64 } from '../../../net/int64.ts';
import type { Answer } from '../../../net/schema/index.ts';
import type { PlayerHead } from '../../../ui/heads/HeadSlot.ts';
import type { RewardVo } from '../../../ui/item/rewards.ts';

type Looks = PlayerHead['looks'];

/** What lets one challenge somebody, and how many each challenge takes. */
export const [ticket, price] = [1000110, 3];
/** The last daily box waits for so many challenges. */
export const mostChallenges = 5;

/** The pages of its hall: rivals, and the best three. */
export const hallPage = { arena: 0, best: 1 } as const;
/** A player's sets of teams, each for itself: who attack, and who defend. */
export const teamSet = { attack: 1, defence: 2 } as const;

// ---- the hall

/** Who shows there: 1 one of the best three, 2 a rival. */
export const figureKind = { champion: 1, rival: 2 } as const;

interface Figure {
  index: number;
  id: int64;
  name: string;
  server: number;
  fc: number;
  looks: Looks;
}

export interface RivalVo extends Figure {
  type: typeof figureKind.rival;
  is_robot: number;
  score: number;
}

export interface ChampionVo extends Figure {
  type: typeof figureKind.champion;
  rank: number;
  /** How often he was worshipped, and whether the player has done so. */
  num: number;
  isMb: boolean;
  /** The title that his rank brings. */
  ch?: number;
}

export type FigureVo = RivalVo | ChampionVo;
export type BoxVo = Answer<31801>['target_awards'][number];

export interface HallVo {
  /** The page that it describes. */
  index: number;
  myScore: number;
  /** The best rank ever, and the present one; 0 without one. */
  hRank: number;
  myRank: number;
  /** 1 on its days: then `time` is when the week's prizes are given, otherwise when it opens. */
  status: number;
  time: number;
  /** Challenges of today, tickets, what the rank brings, and the daily boxes. */
  tNum: number;
  lpNum: number;
  goodsLs: RewardVo[];
  awardLs: BoxVo[];
  itLs: FigureVo[];
}

export interface RankingVo {
  sRank: number;
  mRank: number;
  sFg: number;
  sName: string;
  score: number;
  sHead: PlayerHead;
  rankLs: RankVo[];
}

export interface RankVo {
  rank: number;
  name: string;
  ser: number;
  gld: string;
  fight: number;
  score: number;
  head: PlayerHead;
}

// ---- teams

/** A hero at his place, as his head shows him. */
export interface SlotVo {
  id?: number;
  base_id: number;
  lev: number;
  star: number;
  realm: number;
  career: number;
  skin_id?: number;
  wakeLev: number;
  isDgn: boolean;
}

export interface TeamVo {
  fc: number;
  /** By `ECebType`. */
  type: number;
  tname: string;
  /** Others see neither its heroes nor its power. */
  isHide: boolean;
  heroLs: (SlotVo | null)[];
}

/** One of the two before a match. */
export interface SideVo {
  role_id: int64;
  is_atk: number;
  lev: number;
  server: number;
  score: number;
  look: Looks;
  name: string;
  ls: TeamVo[];
}

export interface PreviewVo {
  id: int64;
  order: number;
  roleLs: SideVo[];
}

// ---- matches

/** Both sides of a bout: the challenger at the left. */
export interface BoutVo {
  num: number;
  vid: int64;
  lName: string;
  rName: string;
  lLooks: Looks;
  rLooks: Looks;
  lResult: boolean;
  rResult: boolean;
  lHeroLs: (SlotVo | null)[];
  rHeroLs: (SlotVo | null)[];
}

export interface ResultVo {
  lName: string;
  lScore: number;
  lChange: number;
  lLooks: Looks;
  lLev: number;
  rName: string;
  rScore: number;
  rChange: number;
  rLooks: Looks;
  rLev: number;
  awardLs: { base_id: number; bind: number; quantity: number }[];
  itLs: BoutVo[];
  /** Whether the player has won. */
  isWin: boolean;
  /** "2：1" */
  aScore: string;
}

export type RecordVo = Answer<31809>['list'][number];
export type RecordedBoutVo = Answer<31810>['his_list'][number];

export interface RecordedMatchVo {
  name1: string;
  name2: string;
  scoreLab: string;
  itemList: RecordedBoutVo[];
}

// ---- events

export const THREE_TEAMS_RANKING_EVT = eventNamed<[ranking: RankingVo]>('e2');
export const THREE_TEAMS_HALL_EVT = eventNamed<[hall: HallVo]>('e3');
/** A `hallPage`. */
export const THREE_TEAMS_SHOW_PAGE_EVT = eventNamed<[page: number]>('e4');
export const THREE_TEAMS_FIGURES_EVT = eventNamed<[figures: FigureVo[]]>('e5');
export const THREE_TEAMS_BOXES_EVT = eventNamed<[boxes: BoxVo[]]>('e6');
export const THREE_TEAMS_RECORDS_EVT = eventNamed<[records: RecordVo[]]>('e7');
export const THREE_TEAMS_RECORDED_MATCH_EVT = eventNamed<[match: RecordedMatchVo]>('e8');
export const THREE_TEAMS_MATCH_PREVIEW_EVT = eventNamed<[preview: PreviewVo]>('e9');
/** Teams of a set, by `teamSet`. */
export const THREE_TEAMS_LINE_UPS_EVT = eventNamed<[set: number, teams: TeamVo[]]>('e10');
export const THREE_TEAMS_RESULT_EVT = eventNamed<[result: ResultVo]>('e11');
export const THREE_TEAMS_TICKETS_EVT = eventNamed<[tickets: number]>('e12');
export const THREE_TEAMS_CHALLENGES_TODAY_EVT = eventNamed<[challenges: number]>('e13');
/** The bouts that have begun. */
export const THREE_TEAMS_BOUTS_EVT = eventNamed<[bouts: BoutVo[]]>('e14');
/** Somebody to worship, new records, a box that is ready. */
export const THREE_TEAMS_BADGES_EVT = eventNamed<[canWorship: boolean, hasRecords: boolean, hasBoxes: boolean]>('e15');
export const THREE_TEAMS_STANDING_EVT = eventNamed<[score: number, rank: number]>('e16');
