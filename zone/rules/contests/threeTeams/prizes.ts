/** What 群英会 brings: challenges by each day's letter, boxes, and the prizes of a week. */
import table from '../../../../resource/config/game/kf_multiarena_data.json' with { type: 'json' };
import type { Role } from '../../../role.ts';
import type { Zone } from '../../../zone.ts';
import { dayOf, weekOf } from '../../calendar.ts';
import type { Gain } from '../../items.ts';
import { sendEarned, sendLetter } from '../../letters.ts';
import { isOn, settledWeek } from './season.ts';
import { rankOf } from './standings.ts';

const { kf_multiarena_base_score: { val: firstPoints }, kf_multiarena_cost_num: { val: price }, kf_multiarena_item_id: { val: ticket } } = table.key;
/** The letter of each day brings so many challenges. */
const invitations = 3;

export const gainsOf = ({ award }: { award: readonly Gain[] }): Gain[] => award.map(({ base_id, num }) => ({ base_id, num }));

/** Whoever comes first after the end of a week sends all their prizes. */
function payAll(zone: Zone) {
  const last = settledWeek(zone);
  const due = zone.store.all().filter(({ three_teams: own }) => own.week && own.week <= last && !own.isPaid).map(one => ({ one, rank: rankOf(one, zone) }));
  for (const { one, rank } of due) {
    const role = zone.store.find(one.rid)!;
    role.three_teams.isPaid = true;
    const band = Object.values(table.rankreward).find(({ low, up }) => low <= rank && rank <= up);
    if (band) sendEarned(role, { title: '群英会排名奖励', text: `本周群英会已经落幕，道友位列第${rank}名，特奉上奖励。下周二再会群英！`, gains: gainsOf(band) }, zone);
  }
}

/** Those of a day that is over. */
function sendBoxes(role: Role, zone: Zone) {
  const { total, opened } = role.three_teams;
  const left = Object.entries(table.targetreward).filter(([num]) => Number(num) <= total && !opened.includes(Number(num)));
  sendEarned(role, { title: '群英会宝箱', text: '道友当日在群英会尚有宝箱未开，特此奉上。', gains: left.flatMap(([, box]) => gainsOf(box)) }, zone);
}

/** The day, or the week, may be a new one for somebody who may fight. */
export function renew(role: Role, zone: Zone): void {
  const { three_teams: own } = role;
  if (own.week && !own.isPaid && own.week <= settledWeek(zone)) payAll(zone);
  const [today, week] = [dayOf(zone.now()), weekOf(zone.now())];
  if (own.day !== today) {
    sendBoxes(role, zone);
    Object.assign(own, { day: today, total: 0, opened: [] });
  }
  if (own.week !== week) Object.assign(own, { week, point: firstPoints, matches: 0, worshipped: [], isPaid: false, offer: [] });
  if (own.invited === today || !isOn(zone)) return;
  own.invited = today;
  sendLetter(role, {
    title: '群英会开启', text: '群英会今日开启，特赠演武令。列三队人马，与各服英杰一较高下！', gains: [{ base_id: ticket, num: invitations * price }],
  }, zone);
}
