import { expect, test } from 'vitest';
import { lead, meet } from '../../../../test/meet.ts';
import { embattleType } from '../../../../src/core/lists/EmbattleConst.ts';
import { fight } from '../../../battle/fight.ts';
import { sideOf } from '../../../battle/lineups.ts';
import { appraiseAll } from '../../heroes/roster.ts';
import { drawOffer, rivalsOf } from './duels.ts';
import { enter, rankOf, standings } from './standings.ts';

test('who has climbed until all before him are stronger still finds somebody there whom he usually beats', () => {
  const { zone, roles: [role] } = meet([60]);
  lead(role);
  for (const one of role.heroes) Object.assign(one, { lev: 90, star: 8, field_list: [{ type: embattleType.base }] });
  appraiseAll(role);
  enter(role, zone);
  const { ranks } = standings(zone);
  // The weakest stand at the end: he comes to stand behind the best.
  ranks.splice(12, 0, ranks.pop()!);
  const weaker = ranks.at(-1)!;
  ranks.splice(15, 0, ranks.pop()!);
  drawOffer(role, zone);
  const rivals = rivalsOf(role, zone);
  const wins = rivals.map(one => Array.from({ length: 20 }).filter((_, seed) =>
    fight({ type: 1, scene: 1, sides: [sideOf(role), sideOf(one)], seed: 100 + seed }).report.result === 1).length);
  expect([rivals.length, rankOf(role, zone), rivals.every(one => rankOf(one, zone) < 13)]).toEqual([5, 13, true]);
  expect([Math.max(...wins) > 10, rivals.at(-1)!.rid.dataNum]).toEqual([true, weaker]);
});
