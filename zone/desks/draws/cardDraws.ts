import pubData from '../../../resource/config/game/pub_data.json' with { type: 'json' };
import { NOTICE_TYPE } from '../../../src/core/lists/BackpackConst.ts';
import type { Answer } from '../../../src/net/schema/index.ts';
import { type Desk, type Feature, push, refuse } from '../../desk.ts';
import { endOfDay } from '../../rules/calendar.ts';
import { draw, type Pool } from '../../rules/draws.ts';
import { heroesWhere, kinds } from '../../rules/heroes/handbook.ts';
import { gainOf } from '../../rules/items.ts';
import { sendEarned } from '../../rules/letters.ts';
import type { Sale } from '../../rules/shops/pay.ts';
import type { Role } from '../../role.ts';
import { roomOf } from '../../rules/heroes/roster.ts';
import type { Zone } from '../../zone.ts';
import { reward } from '../items/bag.ts';

type CardDraw = Answer<30420>['draw_list'][number];

const drawIds = Object.keys(pubData[3]).map(Number);
/** Places where cards are kept. */
const slots = 4;
/** In days: the draws follow one another, from the role's first day on. */
const duration = 7;
const heroesOfCard = 10;

/** One of five stars is worth more than all of fewer. */
const worthOf = ({ ids }: CardDraw['group_list'][number]) => ids.reduce((sum, { base_id }) => sum + (heroesOfCard + 1) ** kinds[base_id].star, 0);

const pool: Pool<number> = { kind: 'cards', lots: [
  { weight: 4, prizes: heroesWhere(row => row.star === 5) }, { weight: 30, prizes: heroesWhere(row => row.star === 4) },
  { weight: 66, prizes: heroesWhere(row => row.star === 3) },
] };

/** A draw that is on, with what the player has of it. */
function findDraw(role: Role, id: number, zone: Zone): CardDraw | undefined {
  const close_time = endOfDay(role.reg_time, duration * id);
  if (!drawIds.includes(id) || zone.seconds < endOfDay(role.reg_time, duration * (id - 1)) || zone.seconds >= close_time) return undefined;
  const { count } = pubData[3][id as 1 | 2];
  return role.card_draws[id] ??= { draw_id: id, refresh_time: 0, close_time, status: 0, buy_status: 0, count, group_list: [] };
}

const cardOf = ({ group_list }: CardDraw, id: number) => group_list.find(({ group_id }) => group_id === id);

const listDraws = (role: Role, zone: Zone): Answer<30420> => ({ draw_list: drawIds.flatMap(id => findDraw(role, id, zone) ?? []) });

/** With the gift of a draw it begins anew, once. */
const gift = (id: number): Sale => ({
  obstacle(role, zone) {
    const own = findDraw(role as Role, id, zone);
    if (!own || own.buy_status) return '活动已结束';
    return own.status ? undefined : '请先领取抽到的修士';
  },
  deliver(role, zone) {
    const { count, gift_item } = pubData[3][id as 1 | 2];
    Object.assign(findDraw(role, id, zone)!, { status: 0, buy_status: 1, count, group_list: [] });
    reward(role, gift_item.map(gainOf), NOTICE_TYPE.popup);
    push(role, 30420, listDraws(role, zone));
  },
});

const desk = {
  30420: (role, _, zone) => listDraws(role, zone),
  30421: (role, { draw_id }, zone) => {
    const own = findDraw(role, draw_id, zone);
    if (!own || own.status) refuse(30421, '活动已结束');
    if (own.count < 1) refuse(30421, '次数已用完');
    if (cardOf(own, 0)) refuse(30421, '请先处理新抽到的卡');
    own.count--;
    const ids = Array.from({ length: heroesOfCard }, () => ({ base_id: draw(role, pool, zone) }));
    // The first ones fill the places; then a new one waits until the player has decided.
    const group_id = own.group_list.length < slots ? own.group_list.length + 1 : 0;
    own.group_list.push({ group_id, ids });
    return { res: 1, msg: '', draw_id, count: own.count, group_id, ids };
  },
  30422: (role, { draw_id, group_id }, zone) => {
    const own = findDraw(role, draw_id, zone);
    const fresh = own && cardOf(own, 0);
    const place = own && cardOf(own, group_id);
    if (!fresh || !place) refuse(30422, '没有可替换的卡');
    place.ids = fresh.ids;
    own.group_list = own.group_list.filter(one => one !== fresh);
    return { res: 1, msg: '', draw_id, group_id };
  },
  30423: (role, { draw_id, group_id }, zone) => {
    const own = findDraw(role, draw_id, zone);
    const card = own && group_id > 0 && cardOf(own, group_id);
    if (!card || own.status) refuse(30423, '没有可领取的卡');
    if (role.heroes.length + card.ids.length > roomOf(role)) refuse(30423, '修士剩余空间不足');
    own.status = 1;
    role.recruit(card.ids.map(({ base_id }) => base_id));
    return { res: 1, msg: '', draw_id, group_id };
  },
} satisfies Desk;

/** Cards are drawn, each a group of heroes; of four that the player keeps he takes one. */
export const cardDraws = {
  desk,
  /** Who has taken none when a draw is over gets the best. */
  newDay(role, zone) {
    for (const own of Object.values(role.card_draws)) {
      if (own.close_time > zone.seconds || own.status || !own.group_list.length) continue;
      own.status = 1;
      const [{ ids }] = own.group_list.toSorted((one, other) => worthOf(other) - worthOf(one));
      sendEarned(role, { title: '抽签奖励', text: '抽签已结束，道友尚未择签，特将最好的一签奉上。', gains: ids.map(({ base_id }) => ({ base_id, num: 1 })) }, zone);
    }
  },
  sales: Object.fromEntries(drawIds.map(id => [pubData[3][id as 1 | 2].charge_id, gift(id)])),
} satisfies Feature;
