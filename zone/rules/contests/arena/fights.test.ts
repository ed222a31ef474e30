import { expect, test } from 'vitest';
import { lead, meet } from '../../../../test/meet.ts';
import { embattleType } from '../../../../src/core/lists/EmbattleConst.ts';
import { fight } from '../../../battle/fight.ts';
import { sideOf } from '../../../battle/lineups.ts';
import { appraiseAll } from '../../heroes/roster.ts';
import { drawOffer } from './fights.ts';

test('whoever has two strong heroes behind weak ones is offered somebody whom he usually beats, each time', () => {
  const { zone, roles: [role] } = meet([60]);
  lead(role);
  for (const [place, one] of role.heroes.entries()) {
    Object.assign(one, place < 4 ? { lev: 30, star: 4 } : { lev: 90, star: 8 }, { field_list: [{ type: embattleType.base }] });
  }
  appraiseAll(role);
  const wins = (id: typeof role.rid) => Array.from({ length: 20 }).filter((_, seed) =>
    fight({ type: 1, scene: 1, sides: [sideOf(role), sideOf(zone.store.look(id)!)], seed: 100 + seed }).report.result).length;
  for (let times = 0; times < 5; times++) {
    drawOffer(role, zone);
    expect(role.arena.offer).toHaveLength(3);
    expect(Math.max(...role.arena.offer.map(wins))).toBeGreaterThan(10);
  }
});
