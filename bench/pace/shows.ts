import type { Answer } from '../../src/net/schema/index.ts';

/** In seconds: a usual fight, watched to its end, where the report isn't looked at. */
export const watched = 25;

/** In seconds: he looks at the result and at what a new level brings, puts both away, and sets out again. */
const between = 6;
/** The same at the first speed: the walking in, and each blow. */
const [opening, blow] = [2, 1.45];
/** Players may let battles run faster past these stages. */
const speeds = [{ past: 29, time: .75 }, { past: 11, time: .85 }];

/** How long a battle takes him: the client shows it as long as was measured there, at the highest speed that a player of this stage has. */
export function secondsOf({ round_list }: Answer<14002>, stage: number): number {
  const blows = round_list.reduce((sum, round) => sum + round.skill_action_list.length, 0);
  return between + (opening + blow * blows) * (speeds.find(({ past }) => stage > past)?.time ?? 1);
}
