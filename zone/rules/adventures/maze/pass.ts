/** The battle pass of the maze: each finished cell counts for it. */
import passTable from '../../../../resource/config/game/maze_order_data.json' with { type: 'json' };
import type { Answer } from '../../../../src/net/schema/index.ts';
import { endOfDay } from '../../calendar.ts';
import { type Gain, gainOf } from '../../items.ts';
import { sendEarned } from '../../letters.ts';
import type { Role } from '../../../role.ts';
import { mazePass } from '../../../roles/adventures/maze.ts';
import { Ladder, takeSteps } from '../../shops/ladders.ts';
import type { Sale } from '../../shops/pay.ts';
import { keptByClient } from '../../../server/told.ts';
import type { Zone } from '../../../zone.ts';
import { isOpen } from './laying.ts';

/** In days. */
const term = 28;
const ladder = new Ladder(Object.values(passTable.order_award).map(({ value: id, award, award2 }) =>
  ({ id, free: award.map(gainOf), paid: award2.map(gainOf) })), ({ id }) => id);

/** Rewards that are reached and weren't taken, of one threshold or of all. */
export const takeDue = (own: Role['maze']['pass'], id?: number): Gain[] => takeSteps(ladder, own.exp, !!own.is_adv, own, id);

/** One term follows the other, from the day on that the maze is open to a role. What was forgotten in the last one comes by letter. */
export function passOf(role: Role, zone: Zone): Role['maze']['pass'] {
  const { maze } = role;
  if (maze.pass.end_time <= zone.seconds && isOpen(role, zone)) {
    const gains = takeDue(maze.pass);
    sendEarned(role, { title: '迷阵战令奖励', text: '上期战令已毕，道友尚有奖励未领，特此送上。', gains }, zone);
    maze.pass = { ...mazePass(), id: 1, end_time: endOfDay(zone.seconds, term) };
  }
  return maze.pass;
}

export const takenFrom = ({ free, paid }: Role['maze']['pass']): Answer<20231>['exp_award'] => [...new Set([...free, ...paid])].map(exp =>
  ({ exp, is_reward: Number(free.includes(exp)), is_adv_reward: Number(paid.includes(exp)) }));

/** What the client keeps of it. */
export const pass = keptByClient(20230, (role, zone): Answer<20230> => {
  const own = passOf(role, zone);
  const { id, is_adv, end_time, exp } = own;
  return { id, is_adv, end_time, status: Number(isOpen(role, zone)), exp, count_award: takenFrom(own) };
});

export const paidSide: Sale = {
  obstacle(role, zone) {
    if (!isOpen(role, zone)) return '迷阵尚未开放';
    const { is_adv, end_time } = role.maze.pass;
    return is_adv && end_time > zone.seconds ? '已购买战令' : undefined;
  },
  deliver: (role, zone) => void (passOf(role, zone).is_adv = 1),
};
