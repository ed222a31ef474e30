import type { Fight } from './fight.ts';

/** A battle that can be fought again, blow by blow. */
export interface BattleRecord extends Partial<BattleNote> {
  id: number;
  fight: Fight;
}

/** What lists tell of a battle, which is fought again only for who watches it. */
export interface BattleNote {
  /** When it was fought, in seconds. */
  time: number;
  isWon: boolean;
  /** How many rounds it took, of how many. */
  rounds: [played: number, most: number];
  /** How both stood then. In a tournament their rank is the count of matches that its round has. */
  fighters: Standing[];
  /** Of the ranked ladder: 1 the regular season, 2 the contest of the best. */
  season?: number;
}

export interface Standing {
  lev: number;
  /** 0 without one. */
  rank?: number;
  /** The tier of the ranked ladder. */
  dan?: number;
}

/** The battles that can be watched again, in a file of their own. */
export class Records {
  /** The oldest first. */
  battles: BattleRecord[] = [];
  /** The number of the last one. */
  last = 0;

  find(id: number): BattleRecord | undefined {
    return this.battles.find(one => one.id === id);
  }
}
