import { expect, test } from 'vitest';
import { meet } from '../../../test/meet.ts';
import { enterGuild, foundGuild, guildOf } from '../../rules/guilds/guilds.ts';

const piece = 4105050;

test('players give each other pieces: each loses none, is thanked, and can give so many a day; nobody fills his own request', () => {
  const { zone, roles: [asking, giving], ask, wait } = meet([20, 20]);
  foundGuild(asking, { name: '同舟社', board: '', join_type: 2, join_lev: 10, flag_id: 1 }, zone);
  const guild = guildOf(asking, zone)!;
  guild.visitors.left = 0;
  ask(asking, 18041, { pos: 1, base_id: piece });
  expect(ask(asking, 18046, {})).toMatchObject({ res: 0, msg: '宗门中尚无同门' });
  asking.aid.requests = [];
  enterGuild(giving, guild, zone);
  for (const [pos, base_id, res] of [[3, piece, 0], [1, 1000050, 0], [1, piece, 1], [2, piece, 0]]) expect(ask(asking, 18041, { pos, base_id }).res).toBe(res);
  // They are alone: nobody else sends anything.
  ask(asking, 18046, {});
  wait(3600);
  expect(ask(asking, 18040, {})).toMatchObject({ list: [], my_list: [{ be_count: 0 }] });
  expect(ask(asking, 18042, { id: asking.rid, pos: 1 }).res).toBe(0);
  const give = () => ask(giving, 18042, { id: asking.rid, pos: 1 }).res;
  expect([give(), give(), give(), give()]).toEqual([1, 1, 1, 0]);
  expect([giving.contribution, giving.aid.free, ask(giving, 18040, {}).list]).toEqual([60, 3, []]);
  expect([ask(asking, 18043, { pos: 1 }).res, ask(asking, 18043, { pos: 1 }).res, asking.count(piece)]).toEqual([1, 0, 3]);
  expect(ask(asking, 18044, {}).res).toBe(0);
});
