import { expect, test } from 'vitest';
import { embattleType } from '../../../src/core/lists/EmbattleConst.ts';
import { hero } from '../heroes/heroes.ts';
import { lineUpOf, setLineUp, strongestTeam } from './lineups.ts';
import { Role } from '../../role.ts';
import { giveUp, leaveLineups } from '../heroes/roster.ts';

test('when the last hero has left a line-up, the main team stands there again', () => {
  for (const leave of [leaveLineups, (role: Role, one: Role['heroes'][number]) => giveUp(role, [one])]) {
    const role = new Role();
    const main = lineUpOf(role, embattleType.base);
    const single = hero(9, 305020);
    role.heroes.push(single);
    for (const kind of [embattleType.arena, embattleType.singCamp_wu]) setLineUp(role, kind, [{ pos: 1, id: 9 }]);
    expect(lineUpOf(role, embattleType.arena)).toEqual([{ pos: 1, id: 9 }]);
    leave(role, single);
    expect([lineUpOf(role, embattleType.arena), lineUpOf(role, embattleType.singCamp_wu)]).toEqual([main, []]);
  }
});

test('of several heroes of a kind only the best counts for the strongest team', () => {
  const powers = [[105020, 900], [105020, 800], [205010, 100], [105020, 700], [305010, 500], [405010, 400], [104010, 300], [203010, 200], [304020, 50]];
  const team = strongestTeam(powers.map(([kind, fc], place) => ({ ...hero(place + 1, kind), fc })));
  expect(team.map(({ fc }) => fc)).toEqual([900, 500, 400, 300, 200, 100]);
});
