import { expect, test } from 'vitest';
import { play } from '../../../test/player.ts';
import { push } from '../../../zone/desk.ts';
import { int64 } from '../../net/int64.ts';
import { answers } from '../../net/schema/index.ts';
import { emptyRecord } from '../../net/schema/kinds.ts';
import { lineupHero } from '../../net/schema/shapes.ts';
import { g, openRooms } from '../g.ts';
import { playerCardEvent } from '../lists/GlobalConst.ts';
import { ViewUiBase } from '../view/ViewUiBase.ts';
import type { PlayerCard } from './playerCard.ts';

test("another player's card has his line-up by place, each hero with what the guild adds to its career", async () => {
  const player = await play();
  openRooms({ RoleInfoUi: ViewUiBase });
  const own = player.zone.store.find(g.RoleCtrl.getRoleInfo()!.rid)!;
  const cards: PlayerCard[] = [];
  g.RoleCtrl.addEventListener(playerCardEvent, event => cards.push(event.getData()));
  push(own, 12064, {
    ...emptyRecord(answers[12064]),
    rid: new int64(0, 7),
    hero_list: [[11, 1], [12, 4], [13, 2]].map(([id, career]) => ({ ...emptyRecord(lineupHero), id, career, attr_list: [{ key: 13, value: 5 }] })),
    pos_list: [{ pos: 2, id: 12 }, { pos: 5, id: 11 }, { pos: 6, id: 99 }],
    guild_skill_list: [{ career: 4, lev: 3 }, { career: 9, lev: 8 }, { career: 4, lev: 6 }],
  });
  await player.wait(100);
  const attack = { key: 13, value: 5 };
  expect(cards.map(({ hero_list }) => hero_list.map(one => one && [one.id, one.attr_list]))).toEqual([[
    undefined, [12, [attack, { key: 1000004, value: 6 }]], undefined, undefined, [11, [attack, { key: 1000001, value: 0 }]], undefined,
  ]]);
});
