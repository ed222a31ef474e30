/** What the client knows of the war. */
import type { UnitHeroRow } from '../../../core/role/RoleModel.ts';
import type { int64 } from '../../../net/int64.ts';
import type { RewardVo } from '../../../ui/item/rewards.ts';

export interface GldWrBase {
  /** Guilds of several servers fight. */
  isKf: boolean;
  /** Cities can be attacked. */
  isOpen: boolean;
  /** When the attacks begin (next) and end, and until when boxes can be taken; in the server's seconds. */
  sTime: number;
  eTime: number;
  awrdTime: number;
  /** Attacks made, and how many there are. */
  doneNums: number;
  maxNums: number;
}

export interface GldWrCity {
  cityId: number;
  cityIcon: number;
  /** Who holds it: 0 nobody. */
  gldId: int64;
  gldName: string;
  serId: number;
  /** The player's own guild holds it. */
  isSelf: boolean;
  /** The unit that defends it. */
  combatId: number;
  /** Looked up when the city is first given out. */
  cityName?: string;
  combatLs?: UnitHeroRow[];
  /** What a victory brings, once somebody wants to attack. */
  items?: RewardVo[];
}

export interface GldWrRankRow {
  rank: number;
  id: int64;
  name: string;
  hurt: int64;
  serId: number;
  dtType: number;
  /** Of guilds: their members, and the cities that they hold. */
  nums?: number;
  occupy?: number;
  /** Of players. */
  vip?: number;
  realm_lev?: number;
}

/** A ranking, with the player's own line. */
export interface GldWrRank {
  /** An `ERkDt`. */
  dtType: number;
  sName: string;
  /** 0: not ranked. */
  sRank: number;
  sHurt: int64;
  sSerId: number;
  sNums?: number;
  sOccupy?: number;
  rankLs: GldWrRankRow[];
}

export interface GldWrBox {
  /** From 0. */
  posId: number;
  bType: number;
  isDone: boolean;
  /** Who has taken it, and what was in it. */
  id?: int64;
  name?: string;
  awardId?: number;
  item?: RewardVo;
}

export interface GldWrAwardInfo {
  nums: number;
  bType: number;
  boxLs: GldWrBox[];
}
