/** Whom a deed is for. */
export type Aim = 'one' | 'front' | 'back' | 'column' | 'all' | 'weakest' | 'some' | 'self' | 'team' | 'weakestFriend';

/** A part of what a skill does. Shares and chances are percentages. */
export type Deed =
  /** A share of the attack; with `times` at so many random targets, one after the other. */
  | { hurt: number; to: Aim; times?: number }
  /** A share of the attack, given back as life. */
  | { heal: number; to: Aim };

/** What each skill does, in the order in which it happens: the first deed says whom the hero runs to. */
export const skills: Record<number, Deed[]> = {
  10301001: [{ hurt: 90, to: 'one' }],
  10301002: [{ hurt: 150, to: 'front' }],
  10401001: [{ hurt: 100, to: 'one' }],
  10401002: [{ hurt: 130, to: 'back' }],
  10402001: [{ hurt: 80, to: 'one' }, { heal: 60, to: 'weakestFriend' }],
  10402002: [{ heal: 160, to: 'team' }],
  10502001: [{ hurt: 110, to: 'one' }],
  10502002: [{ hurt: 175, to: 'all' }],
  10505001: [{ hurt: 115, to: 'one' }],
  10505002: [{ hurt: 330, to: 'weakest' }],
  10506001: [{ hurt: 105, to: 'one' }],
  10506002: [{ hurt: 150, to: 'all' }],
  20301001: [{ hurt: 90, to: 'one' }],
  20301002: [{ heal: 0, to: 'team' }],
  20403001: [{ hurt: 100, to: 'one' }],
  20403002: [{ hurt: 120, to: 'all' }],
  20408001: [{ hurt: 75, to: 'one' }, { heal: 50, to: 'self' }],
  20408002: [{ heal: 150, to: 'team' }],
  20501001: [{ hurt: 110, to: 'one' }],
  20501002: [{ hurt: 62, to: 'all', times: 6 }],
  20502001: [{ hurt: 80, to: 'one' }],
  20502002: [{ heal: 0, to: 'team' }],
  20503001: [{ hurt: 115, to: 'one' }],
  20503002: [{ hurt: 185, to: 'all' }],
  30202001: [{ hurt: 95, to: 'one' }],
  30202002: [{ hurt: 110, to: 'some' }],
  30401001: [{ hurt: 110, to: 'one' }],
  30401002: [{ hurt: 190, to: 'column' }],
  30402001: [{ hurt: 80, to: 'one' }],
  30402002: [{ heal: 70, to: 'team' }],
  30501001: [{ hurt: 120, to: 'one' }],
  30501002: [{ hurt: 230, to: 'front' }],
  30502001: [{ hurt: 85, to: 'one' }],
  30502002: [{ heal: 0, to: 'self' }],
  30503001: [{ hurt: 112, to: 'one' }],
  30503002: [{ hurt: 180, to: 'all' }],
  40301001: [{ hurt: 95, to: 'one' }],
  40301002: [{ hurt: 130, to: 'front' }],
  40401001: [{ hurt: 100, to: 'one' }],
  40401002: [{ hurt: 115, to: 'some' }],
  40402001: [{ hurt: 80, to: 'one' }],
  40402002: [{ heal: 130, to: 'team' }],
  40501001: [{ hurt: 112, to: 'one' }],
  40501002: [{ hurt: 150, to: 'all' }],
  40502001: [{ hurt: 105, to: 'one' }],
  40502002: [{ hurt: 135, to: 'all' }],
  40503001: [{ hurt: 115, to: 'one' }],
  40503002: [{ hurt: 180, to: 'all' }],
};
