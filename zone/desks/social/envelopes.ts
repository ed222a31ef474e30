import table from '../../../resource/config/game/hongbao_data.json' with { type: 'json' };
import type { Answer } from '../../../src/net/schema/index.ts';
import { envelopeStatus, IHBType } from '../../../src/features/social/envelopes/ChatHBConst.ts';
import { amount } from '../../rules/amount.ts';
import { type Desk, type Feature, refuse } from '../../desk.ts';
import {
  bringPresents, type Envelope, envelopesFor, handOut, hasShare, kinds, senderOf, sharesOf, takePart, takeShare,
} from '../../rules/social/envelopes/envelopes.ts';
import { gainOf } from '../../rules/items.ts';
import type { Role } from '../../role.ts';
import { keptByClient } from '../../server/told.ts';
import type { Zone } from '../../zone.ts';
import { reward } from '../items/bag.ts';

const { val: leastLevel } = table.primary.unlock_lev;
/** So many of a kind may be opened a day. */
const daily = 5;
/** The luck list names so many. */
const lucky = 30;
const longestMark = 30;
const gold = gainOf('gold,0').base_id;

const leftFor = ({ opened_envelopes: opened }: Readonly<Role>, kind: number): number => Math.max(0, daily - (opened[kind] ?? 0));

function statusFor(role: Readonly<Role>, envelope: Envelope): number {
  if (hasShare(envelope, role)) return envelopeStatus.taken;
  return envelope.left.length ? envelopeStatus.open : envelopeStatus.closed;
}

/** A kind that isn't named could never be opened. */
function listFor(role: Readonly<Role>, zone: Zone): Answer<31701> {
  const envelopes = envelopesFor(role, zone);
  for (const envelope of envelopes) takePart(envelope, zone);
  return {
    remain_num_list: Object.values(IHBType).map(item_type => ({ item_type, remain_num: leftFor(role, item_type) })),
    list: envelopes.map(envelope => {
      const { id, kind, mark } = envelope;
      const sender = senderOf(envelope, zone);
      return { id: amount(id), type: 1, send_id: sender.rid, send_name: sender.name, mark, status: statusFor(role, envelope), item_type: kind };
    }),
  };
}

/** Clients ask for it as soon as their players have come far enough. */
const envelopeList = keptByClient(31701, listFor);

/** Everybody in a zone sees what is new. */
function tellAll({ zone_id }: Readonly<Role>, zone: Zone) {
  for (const { role } of zone.sessions) if (role?.zone_id === zone_id) zone.store.touch(role);
}

const findEnvelope = (role: Readonly<Role>, id: number, zone: Zone) => envelopesFor(role, zone).find(one => one.id === id);

const desk = {
  31700: (role, { id }, zone) => {
    const envelope = findEnvelope(role, id.dataNum, zone) ?? refuse(31702, '红包已经过期');
    const { kind: item_type, mark, left, taken } = envelope;
    const sender = senderOf(envelope, zone);
    return {
      id, type: 1, send_id: sender.rid, send_name: sender.name, looks: sender.looks, total_num: left.length + taken.length, left_num: left.length, mark,
      get_list: sharesOf(envelope, zone).map(({ role: { rid: role_id, name, looks }, gold: cash, time: get_time }) =>
        ({ role_id, name, item_bid: gold, cash, get_time, item_type, looks })),
    };
  },
  31701: (role, _, zone) => envelopeList.list(role, zone),
  31702: (role, { id }, zone) => {
    if (role.lev < leastLevel) refuse(31702, `${leastLevel}级方可抢红包`);
    const envelope = findEnvelope(role, id.dataNum, zone) ?? refuse(31702, '红包已经过期');
    if (hasShare(envelope, role)) refuse(31702, '您已领过这个红包');
    if (!envelope.left.length) refuse(31702, '手慢了，红包已领完');
    const { kind } = envelope;
    if (!leftFor(role, kind)) refuse(31702, '今日此类红包次数已领完，明天再来吧');
    role.opened_envelopes[kind] = (role.opened_envelopes[kind] ?? 0) + 1;
    reward(role, [{ base_id: gold, num: takeShare(envelope, role, zone.seconds) }]);
    return { res: 1, msg: '', id };
  },
  31704: (role, { item_id, mark }, zone) => {
    const entry = role.items.find(one => one.id === item_id && kinds[one.base_id]) ?? refuse(31704, '背包中没有这个红包');
    if ([...mark].length > longestMark) refuse(31704, `赠言不能超过${longestMark}字`);
    handOut(role, entry.base_id, mark.trim() || '恭喜发财，大吉大利', zone);
    role.take(entry, 1);
    tellAll(role, zone);
    return { res: 1, msg: '' };
  },
  31705: (role, _, zone) => {
    const shares = envelopesFor(role, zone).flatMap(one => sharesOf(one, zone)).sort((one, other) => other.gold - one.gold || other.time - one.time);
    return { luck_list: shares.slice(0, lucky).map(({ role: { rid: role_id, name, lev: role_lev, looks }, gold: cash, time: get_time }) =>
      ({ role_id, name, role_lev, item_bid: gold, cash, get_time, looks })) };
  },
} satisfies Desk;

/** Red envelopes, which players and the zone's people hand out to all. */
export const envelopes = {
  desk, tell: envelopeList.tell,
  missed: (role, zone) => role.lev >= leastLevel ? envelopeList.missed(role, zone) : [],
  newDay(role) {
    role.opened_envelopes = {};
  },
  beat(role, zone) {
    if (bringPresents(role, zone)) tellAll(role, zone);
  },
} satisfies Feature;
