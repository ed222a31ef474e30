import type { Answer } from '../../src/net/schema/index.ts';
import { Message } from '../../zone/desk.ts';

/** In seconds, at the first speed: the walking in, and each blow. */
const [opening, blow] = [1.5, 1.2];
/** Players may let battles run faster past these stages. */
const speeds = [{ past: 29, time: .75 }, { past: 11, time: .85 }];

/** How long he watches the battles of a reply: as was measured in the client, at the highest speed that a player of this stage has. */
export function secondsOf(reply: unknown, stage: number): number {
  const reports = [reply].flat().flatMap(one => one instanceof Message && one.command === 14002 ? one.record as Answer<14002> : []);
  const blows = reports.flatMap(({ round_list }) => round_list).reduce((sum, round) => sum + round.skill_action_list.length, 0);
  return (opening * reports.length + blow * blows) * (speeds.find(({ past }) => stage > past)?.time ?? 1);
}
