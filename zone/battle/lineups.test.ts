import { expect, test } from 'vitest';
import dungeons from '../../resource/config/game/dungeon_data.json' with { type: 'json' };
import { peopleOf } from '../people/people.ts';
import { sideOf, sideOfUnit } from './lineups.ts';

test('lists name the power that teams have in battle, those of players and those of the tables', () => {
  const people = peopleOf(1);
  expect(people.map(one => sideOf(one).fc)).toEqual(people.map(one => one.fc));
  const rows = Object.values(dungeons.baseConfig);
  expect(rows.filter(({ fc, unit_id }) => sideOfUnit(unit_id).fc !== fc)).toEqual([]);
});
