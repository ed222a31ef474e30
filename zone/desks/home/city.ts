import { answers, type Answer } from '../../../src/net/schema/index.ts';
import { emptyRecord } from '../../../src/net/schema/kinds.ts';
import { dayOf } from '../../rules/calendar.ts';
import { answer, type Desk, type Feature, refuse } from '../../desk.ts';
import { gainOf } from '../../rules/items.ts';
import type { Role } from '../../role.ts';
import type { Zone } from '../../zone.ts';
import { reward } from '../items/bag.ts';

/** What the red envelopes say: one after the other, day by day. */
const greetings = [
  '云开见月，万事如意！\n今日的福缘，已为道友备好。', '一炉丹香，满山好运！\n愿道友道心澄明，所求皆得。',
  '鹤鸣九霄，喜讯自来！\n愿道友剑锋所指，无往不利。', '松风入怀，福气满袖！\n愿道友修行路上，常遇知己。',
  '灯火万家，仙山有你！\n愿道友财源广进，灵石满仓。', '朝霞为礼，晚星作伴！\n愿道友今日开门见宝。',
  '七星高照，福寿绵长！\n愿道友神采飞扬，仙途坦荡。',
];
const inEnvelope = ['gold,88', 'coin,8888'].map(gainOf);
/** The activity, and the skeleton of its show. */
const envelope = 3701;

function envelopeOf(role: Readonly<Role>, zone: Zone): Answer<19229> {
  const today = dayOf(zone.now());
  return {
    ...emptyRecord(answers[19229]), res: 1, activity_id: envelope, status: 1, is_show: 1,
    is_reward: Number(role.red_envelope_day === today), module_id: envelope, greetings: greetings[today % greetings.length],
  };
}

const desk = {
  11203: ({ reminders }) => ({ type_list: reminders }),
  11204: (role, { type }) => {
    role.reminders = role.reminders.filter(one => one.type !== type);
    return answer(11203, { type_list: role.reminders });
  },
  19229: (role, _, zone) => envelopeOf(role, zone),
  19230: (role, _, zone) => {
    const today = dayOf(zone.now());
    if (role.red_envelope_day === today) refuse(19230, '今日已领取过红包！');
    role.red_envelope_day = today;
    reward(role, inEnvelope);
    return { res: 1, msg: '' };
  },
} satisfies Desk;

/** The gate of the home city: what it reminds of, and the red envelope of the day. */
export const city = {
  desk, missed: (role, zone) => [answer(11203, { type_list: role.reminders }), answer(19229, envelopeOf(role, zone))],
} satisfies Feature;
