import type { BuffName } from './buffs.ts';

/** Whom a deed is for. Of the enemies, `one` is who stands opposite; friends are others than the hero itself. */
export type Aim =
  | 'one' | 'front' | 'back' | 'column' | 'all' | 'weakest' | 'three' | 'angriestTwo'
  | 'self' | 'team' | 'friend' | 'weakestFriend' | 'burdenedFriend' | 'selfAndBehind'
  /** Whom the skill has hit and not felled. */
  | 'struck';

/** A part of what a skill does. Shares and chances are percentages; a chance that isn't given is certainty. */
export type Deed =
  /** A share of the attack as damage. */
  | {
    hurt: number; to: Aim;
    /** So many blows, each at one of them by chance. */
    times?: number;
    /** This much more against who is nearly dead, and less of it the more life is left. */
    moreIfWounded?: number;
    /** So much of the bodily defence doesn't count. */
    pierces?: number;
    /** More for each mark; the marks are used up. */
    perMark?: number;
  }
  /** A share of the attack as life. */
  | { heal: number; to: Aim }
  /** A buff, and how many turns it lasts; without a number until the end. What it amounts to is a percentage, or a share of attack or life. */
  | { give: BuffName; to?: Aim; turns?: number; chance?: number; percent?: number; ofAttack?: number; ofLife?: number }
  | { anger: number; to?: Aim; chance?: number }
  /** Takes burdens away: so many, or those of some kinds. */
  | { cleanse: number | 'all' | BuffName[]; to: Aim }
  /** Takes a buff from each and carries it on; each adds so much to the attack. */
  | { steal: number; strengthens?: number }
  /** A share of the hero's own life. */
  | { lose: number }
  /** The skill once more, perhaps only when it has felled somebody. */
  | { again: number; ifFelled?: true }
  /** After a critical blow lightning strikes one more; or after any. */
  | { lightning: number; isCertain?: true };

/** What each skill does, in this order: the first deed says whom the hero runs to. The players read the same in its description. */
export const skills: Record<number, Deed[]> = {
  5050101: [{ hurt: 110, to: 'one' }, { give: 'burn', turns: 1 }],
  5050102: [{ hurt: 150, to: 'all' }, { give: 'fear', turns: 2, chance: 50 }],
  10301001: [{ hurt: 90, to: 'one' }, { give: 'stun', turns: 1, chance: 20 }],
  10301002: [{ hurt: 150, to: 'front' }, { give: 'taunt', turns: 2 }, { give: 'shield', to: 'self', ofLife: 12 }],
  10302001: [{ hurt: 105, to: 'one', moreIfWounded: 20 }],
  10302002: [{ hurt: 120, to: 'three' }],
  10401001: [{ hurt: 100, to: 'one' }, { anger: -1 }],
  10401002: [{ hurt: 130, to: 'back' }, { give: 'silence', turns: 2, chance: 60 }],
  10402001: [{ hurt: 80, to: 'one' }, { heal: 60, to: 'weakestFriend' }],
  10402002: [{ heal: 160, to: 'team' }, { give: 'strong', to: 'team', percent: 15, turns: 2 }],
  10502001: [{ hurt: 110, to: 'one' }, { give: 'burn', turns: 1 }],
  10502002: [{ hurt: 175, to: 'all' }, { give: 'burn', turns: 2 }],
  10505001: [{ hurt: 115, to: 'one', moreIfWounded: 50 }],
  10505002: [{ hurt: 110, to: 'weakest', times: 3 }, { again: 100, ifFelled: true }],
  10506001: [{ hurt: 105, to: 'one' }, { give: 'fear', turns: 1, chance: 30 }],
  10506002: [{ hurt: 150, to: 'all' }, { give: 'fear', turns: 2, chance: 50 }],
  20301001: [{ hurt: 90, to: 'one' }, { give: 'tough', to: 'self', percent: 10, turns: 2 }],
  20301002: [{ give: 'guard', to: 'self', percent: 30, turns: 2 }, { give: 'ward', to: 'self', percent: 25, turns: 2 }],
  20302001: [{ hurt: 75, to: 'one' }, { heal: 45, to: 'weakestFriend' }],
  20302002: [{ heal: 130, to: 'team' }],
  20403001: [{ hurt: 100, to: 'one' }, { give: 'slow', turns: 1 }],
  20403002: [{ hurt: 120, to: 'all' }, { give: 'freeze', turns: 1, chance: 40 }],
  20408001: [{ hurt: 75, to: 'one' }, { heal: 50, to: 'selfAndBehind' }],
  20408002: [{ heal: 150, to: 'team' }, { give: 'ward', to: 'team', percent: 10, turns: 3 }],
  20501001: [{ hurt: 110, to: 'one' }, { again: 30 }],
  20501002: [{ hurt: 62, to: 'all', times: 6 }],
  20502001: [{ hurt: 80, to: 'one' }, { cleanse: 1, to: 'burdenedFriend' }],
  20502002: [{ give: 'shield', to: 'team', ofAttack: 140, turns: 2 }, { cleanse: 'all', to: 'team' }],
  20503001: [{ hurt: 115, to: 'one' }, { give: 'numb', turns: 1, chance: 20 }],
  20503002: [{ hurt: 185, to: 'all' }, { lightning: 60 }],
  30202001: [{ hurt: 95, to: 'one' }],
  30202002: [{ hurt: 110, to: 'three' }, { give: 'confuse', turns: 1, chance: 40 }],
  30301001: [{ hurt: 95, to: 'one' }, { give: 'weak', percent: 10, turns: 1 }],
  30301002: [{ hurt: 130, to: 'front' }, { give: 'ward', to: 'self', percent: 25, turns: 2 }],
  30401001: [{ hurt: 110, to: 'one', pierces: 10 }],
  30401002: [{ hurt: 190, to: 'column' }],
  30402001: [{ hurt: 80, to: 'one' }, { give: 'spring', to: 'weakestFriend', turns: 1 }],
  30402002: [{ give: 'spring', to: 'team', ofAttack: 70, turns: 3 }, { cleanse: ['burn'], to: 'team' }],
  30501001: [{ hurt: 120, to: 'one' }, { lose: 3 }],
  30501002: [{ lose: 20 }, { hurt: 230, to: 'front' }, { give: 'stand', to: 'self', turns: 1 }],
  30502001: [{ hurt: 85, to: 'one' }, { give: 'weak', percent: 10, turns: 2 }],
  30502002: [{ give: 'ward', to: 'self', percent: 40, turns: 2 }, { give: 'thorns', to: 'self', percent: 30, turns: 2 }],
  30503001: [{ hurt: 112, to: 'one' }, { heal: 30, to: 'self' }],
  30503002: [{ hurt: 180, to: 'all' }, { give: 'strong', to: 'team', percent: 10, turns: 2 }],
  40301001: [{ hurt: 95, to: 'one' }, { anger: -1, chance: 20 }],
  40301002: [{ hurt: 130, to: 'front' }, { give: 'weak', percent: 20, turns: 2 }],
  40302001: [{ hurt: 100, to: 'one' }, { again: 20 }],
  40302002: [{ hurt: 70, to: 'all', times: 5 }],
  40401001: [{ hurt: 100, to: 'one' }],
  40401002: [{ hurt: 115, to: 'three' }, { give: 'sleep', turns: 1, chance: 60 }],
  40402001: [{ hurt: 80, to: 'one' }, { anger: 1, to: 'friend' }],
  40402002: [{ heal: 130, to: 'team' }, { anger: 1, to: 'team' }],
  40501001: [{ hurt: 112, to: 'one' }, { give: 'mark' }],
  40501002: [{ hurt: 150, to: 'all', perMark: 40 }],
  40502001: [{ hurt: 105, to: 'one' }, { anger: -1 }],
  40502002: [{ hurt: 135, to: 'all' }, { give: 'seal', to: 'angriestTwo', turns: 2 }],
  40503001: [{ hurt: 115, to: 'one' }, { steal: 1 }],
  40503002: [{ hurt: 180, to: 'all' }, { steal: 1, strengthens: 5 }],
};
