import type { Answer } from '../../net/schema/index.ts';
import type { HeroCell } from '../../ui/heads/HeroItemSlot.ts';
import { eventNamed } from '../mvc/event.ts';

/** The line-ups that the server keeps of each player, by their kinds: mostly one for a mode. */
export const embattleType = {
  base: 1, type2: 2, type3: 3, type4: 4, type5: 5, arena: 6, trial: 7, expedition: 8, runningMan: 9, guildDungeon: 10, key11: 11,
  key12: 12, warlords: 13, guildBossJg: 14, guildBossQd: 15, fairyland_wei: 16, fairyland_shu: 17, fairyland_wu: 18,
  fairyland_qun: 19, gldWr: 22, swdDf: 23, actBs: 24, maze: 25, singCamp_wei: 32, singCamp_shu: 33, singCamp_wu: 34,
  singCamp_qun: 35, qmbg: 36, devilsea: 37,
} as const;

/** The battle that a line-up is set for: it begins once the line-up is saved. */
export const embattleSecType = {
  none: 0, hangup: 1, expedition: 2, runningMan: 3, guildDungeon: 4, guildBossJg: 5, guildBossQd: 6, fairyland_wei: 7,
  fairyland_shu: 8, fairyland_wu: 9, fairyland_qun: 10, gldWr: 11, swdDf: 12, actBs: 13, maze: 14, hyBoss: 15, singCamp_wei: 16,
  singCamp_shu: 17, singCamp_wu: 18, singCamp_qun: 19, qmbg: 20, lingshi: 21, hero: 22, arena: 23, spiritAnimal_home: 31, faBao: 32,
} as const;

/** The modes in which a hero of another player can help. */
export const embattleHelpType = { emdless: 1, expedition: 2, singCamp: 3 } as const;

/** The teams of contests in which several fight: two of the ranked league; three that attack in the arena of many, and three that defend. */
export const ECebType = { type20: 20, type21: 21, type26: 26, type27: 27, type28: 28, type29: 29, type30: 30, type31: 31 } as const;

/** A hero who stands in one of these can't be given away: the main one, the arena's, and a team of the ranked league. */
export const showLockEmbattleTypeArr: readonly number[] = [embattleType.base, embattleType.arena, ECebType.type20];

// ---- on the models of line-ups

/** In the list of all halos. */
export const MARKED_HALO_EVT = eventNamed<[halo: number]>('e1');
export const LINE_UP_CAME_EVT = eventNamed<[lineUp: Answer<14012>]>('e3');
/** The teams of a contest came. */
export const TEAMS_CAME = eventNamed<[{ teams: Answer<14310>['list'] }]>('teamsCame');
/** A hero was tapped in the list from which a line-up is set. */
export const HERO_TAPPED = eventNamed<[hero: HeroCell]>('heroTapped');
