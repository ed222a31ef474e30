import type { Combatant } from './Combatant.ts';

/** How a kind of buff works, beside its row in the tables. */
interface BuffKind {
  id: number;
  /** It is a burden: cleansing takes it away, and nobody steals it. */
  isBad?: true;
  /** Who carries it loses its turns … */
  stops?: true;
  /** … or only its great skill. */
  mutes?: true;
  /** Several may lie on one hero. */
  piles?: true;
  /** What it takes or gives at each turn of who carries it, in percent of the caster's attack, where the skill doesn't say. */
  share?: number;
}

const kinds = {
  stun: { id: 101, isBad: true, stops: true }, sleep: { id: 102, isBad: true, stops: true }, fear: { id: 103, isBad: true, stops: true },
  freeze: { id: 104, isBad: true, stops: true }, numb: { id: 105, isBad: true, stops: true },
  silence: { id: 106, isBad: true, mutes: true }, seal: { id: 107, isBad: true, mutes: true },
  /** Strikes its own friends. */
  confuse: { id: 108, isBad: true },
  /** Strikes only who taunts it, where it can choose. */
  taunt: { id: 109, isBad: true },
  burn: { id: 110, isBad: true, share: 50 },
  /** Acts after all others. */
  slow: { id: 111, isBad: true },
  /** Less attack. */
  weak: { id: 112, isBad: true },
  /** For a skill that hurts more with each of them. */
  mark: { id: 113, isBad: true, piles: true },
  /** Heals at each turn. */
  spring: { id: 201, share: 70 },
  /** Takes damage until it's used up. */
  shield: { id: 202 },
  /** More attack, more defence, less damage. */
  strong: { id: 203 }, tough: { id: 204 }, ward: { id: 205 },
  /** Takes a share of what hurts its friends. */
  guard: { id: 206 },
  /** Gives a share of the damage back. */
  thorns: { id: 207 },
  /** Can't fall. */
  stand: { id: 208 },
} satisfies Record<string, BuffKind>;

export type BuffName = keyof typeof kinds;
export const buffKinds: Record<BuffName, BuffKind> = kinds;

/** A buff on a hero. */
export interface Buff {
  /** Its own number in the battle. */
  id: number;
  name: BuffName;
  caster: Combatant;
  /** A percentage, or life. */
  amount: number;
  /** How many more turns of its carrier it lasts. */
  turns: number;
  /** The turn in which it came: that one doesn't count. */
  since: number;
}
