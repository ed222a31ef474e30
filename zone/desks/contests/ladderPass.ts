import table from '../../../resource/config/game/duan_war_order_data.json' with { type: 'json' };
import type { Answer } from '../../../src/net/schema/index.ts';
import { answer, type Desk, type Feature, refuse } from '../../desk.ts';
import type { Role } from '../../role.ts';
import { takeDue, termOf, winsOf } from '../../rules/contests/ladder/pass.ts';
import { renew } from '../../rules/contests/ladder/renewal.ts';
import { mayJoin, seasonAt } from '../../rules/contests/ladder/seasons.ts';
import type { Sale } from '../../rules/shops/pay.ts';
import { keptByClient } from '../../server/told.ts';
import type { Zone } from '../../zone.ts';
import { reward } from '../items/bag.ts';

const takenFrom = ({ ladder: { pass: { free, paid } } }: Readonly<Role>): Answer<19159>['lev_award'] => [...new Set([...free, ...paid])].map(win_num =>
  ({ win_num, is_reward: Number(free.includes(win_num)), is_adv_reward: Number(paid.includes(win_num)) }));

const pass = keptByClient(19158, (role, zone): Answer<19158> => {
  if (!mayJoin(role, zone)) return { id: 0, end_time: 0, status: 0, win_num: 0, is_adv: 0, win_num_award: [] };
  renew(role, zone);
  const { id, end } = seasonAt(zone);
  return { id: termOf(id), end_time: end, status: 1, win_num: winsOf(role), is_adv: Number(role.ladder.pass.is_bought), win_num_award: takenFrom(role) };
});

const desk = {
  19158: (role, _, zone) => pass.list(role, zone),
  19160: (role, { win_num }, zone) => {
    if (!mayJoin(role, zone)) refuse(19160, '段位战令尚未开启');
    renew(role, zone);
    const gains = takeDue(role, win_num);
    if (!gains.length) refuse(19160, '奖励尚不可领取');
    reward(role, gains);
    // The second answer tells of it.
    pass.list(role, zone);
    return [answer(19160, { res: 1, msg: '' }), answer(19159, { lev_award: takenFrom(role) })];
  },
} satisfies Desk;

const paidSide: Sale = {
  obstacle(role, zone: Zone) {
    if (!mayJoin(role, zone)) return '段位战令尚未开启';
    return role.ladder.pass.is_bought && role.ladder.season === seasonAt(zone).id ? '已购买战令' : undefined;
  },
  deliver(role, zone) {
    renew(role, zone);
    role.ladder.pass.is_bought = true;
  },
};

/** The battle pass of the ladder: a term each season. */
export const ladderPass = {
  desk, tell: pass.tell, missed: pass.missed, sales: Object.fromEntries(Object.values(table.phase).map(({ charge_id }) => [charge_id, paidSide])),
} satisfies Feature;
