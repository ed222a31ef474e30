/*
 * Lets tools work in the slots of a mountain and hands out what they find. The find is drawn when
 * a tool is placed, waits in its slot until end_time and is collected from there, which also
 * raises the count of the current pass. A pass lasts for one term; passOf replaces it when it has
 * ended, so code that reads or changes the current one goes through that function. Slots and pass
 * are each kept as a view for the client, and the regular beat sends reminders and whatever
 * changed with time.
 */
import table from '../../../resource/config/game/jade_mine_data.json' with { type: 'json' };
import passTable from '../../../resource/config/game/jade_mine_order_data.json' with { type: 'json' };
import { FunOpenType } from '../../../src/core/role/FunOpenConst.ts';
import { speedUpPrice } from '../../../src/features/adventures/mountain/prices.ts';
import type { Answer, AnswerNumber } from '../../../src/net/schema/index.ts';
import { EType } from '../../../src/features/goals/tasks/AcvConst.ts';
import { dayOf, endOfDay } from '../../rules/calendar.ts';
import { did } from '../../rules/deeds.ts';
import { answer, type Desk, type Feature, push, refuse } from '../../desk.ts';
import { pickLot } from '../../rules/draws.ts';
import { isOpenTo } from '../../rules/functions.ts';
import { type Gain, gainOf } from '../../rules/items.ts';
import { sendEarned } from '../../rules/letters.ts';
import { Ladder, takeSteps } from '../../rules/shops/ladders.ts';
import type { Sale } from '../../rules/shops/pay.ts';
import { hasPrivilege, moreMountain } from '../../rules/shops/privileges.ts';
import { remind } from '../../rules/reminders.ts';
import type { Role } from '../../role.ts';
import { emptySlot, mountainPass, type MountainSlot } from '../../roles/adventures/mountain.ts';
import { keptByClient } from '../../server/told.ts';
import type { Zone } from '../../zone.ts';
import { joined, reward } from '../items/bag.ts';

const isOpen = (role: Readonly<Role>, zone: Zone) => isOpenTo(role, FunOpenType.JZS_DUNGEON, zone);

// ---- the slots

const slotRows: Record<number, { privilege_active: number } | undefined> = table[2];
/**
 * Keyed by an id that comes from the request, hence the undefined: an unknown tool has to be
 * refused.
 */
const tools: Record<number, { time: number } | undefined> = table[3];
const finds = Object.values(table[4]);
const prices = Object.values(table[5]);

/** In seconds: clients' clocks may be ahead of ours or behind it by so much. Who taps as soon as his says so isn't sent away. */
const grace = 2;

const isMore = (role: Readonly<Role>, zone: Zone) => hasPrivilege(role, moreMountain, zone);
/** Who has the privilege ends one tool's work a day for nothing. */
const isFree = (role: Readonly<Role>, zone: Zone) => isMore(role, zone) && role.mountain.free_day !== dayOf(zone.now());

/**
 * In seconds, and negative once the end has passed.
 */
const timeLeft = ({ end_time }: MountainSlot, zone: Zone) => end_time - zone.seconds;
/**
 * With a grace of 2, a slot that ends at 100 can be collected from 98 on. The tool is checked too,
 * as a slot without one has nothing to give whatever its end_time says.
 */
const isReady = (slot: MountainSlot, zone: Zone) => slot.shovel_id > 0 && timeLeft(slot, zone) <= grace;

/**
 * Ids count from 1, while slots are kept from 0, which is why requests look up id - 1. An absent
 * or negative end of the privilege is sent as 0.
 */
const mine = keptByClient(20101, (role, zone): Answer<20101> => ({
  res: 1, msg: '', is_active_privilege: Number(isMore(role, zone)), is_free: Number(isFree(role, zone)),
  privilege_expire_time: Math.max(0, role.privileges[moreMountain] ?? 0),
  list: role.mountain.slots.map(({ item_id, shovel_id, end_time }, place) => ({ id: place + 1, item_id, shovel_id, end_time })),
}));

/** A slot that the player may use. */
function usableSlot(role: Role, id: number, command: AnswerNumber, zone: Zone): MountainSlot {
  if (!isOpen(role, zone)) refuse(command, '禁制山尚未开放');
  // An id of 0 or one past the last slot finds nothing and is refused.
  const slot = role.mountain.slots[id - 1] ?? refuse(command, '没有这处矿位');
  return slotRows[id]?.privilege_active && !isMore(role, zone) ? refuse(command, '需激活禁制山特权') : slot;
}

function collect(role: Role, ready: MountainSlot[], zone: Zone): void {
  // Must come before the slots are emptied, as that overwrites item_id and num in the very same
  // objects.
  const gains = joined(ready.map(({ item_id: base_id, num }) => ({ base_id, num })));
  for (const slot of ready) Object.assign(slot, emptySlot());
  // Counts tools, not pieces: three ready slots add 3, however much each holds. If the term has
  // just ended, passOf starts the next one first and the count goes to that.
  passOf(role, zone).count += ready.length;
  for (const kind of [EType.hdys1, EType.hdys2]) did(role, kind, ready.length);
  reward(role, gains);
}

// ---- the pass

/** In days. */
const term = 28;
const terms = passTable.yszlinfo;
/**
 * One ladder for each term, made of the rows with its term_id. A step has its threshold as its id,
 * so a step is reached when the count of the pass gets to that number.
 */
const ladders = Object.keys(terms).map(id => new Ladder(Object.values(passTable.yszlreward).filter(row => `${row.term_id}` === id)
  .map(row => ({ id: row.num, free: row.award.map(gainOf), paid: row.award2.map(gainOf) })), ({ id }) => id));

/** Rewards that are reached and weren't taken, of one threshold or of all. */
function takeDue(own: Role['mountain']['pass'], id?: number): Gain[] {
  // Terms count from 1. An id without a ladder has nothing due.
  const ladder = ladders[own.id - 1];
  return ladder ? takeSteps(ladder, own.count, !!own.is_adv, own, id) : [];
}

/** One term follows the other, from the day on that the mountain is open to a role. */
function passOf(role: Role, zone: Zone): Role['mountain']['pass'] {
  const { mountain } = role;
  // Ends are noticed when somebody looks, not by a timer. After a long absence a single new term
  // starts, counted from now. While the mountain is closed the old pass is returned as it is.
  if (mountain.pass.end_time <= zone.seconds && isOpen(role, zone)) {
    // What is still due has to be taken and sent by letter before the pass is replaced, since the
    // new one knows neither the old count nor what was paid for.
    const gains = takeDue(mountain.pass);
    sendEarned(role, { title: '禁制山战令奖励', text: '上期战令已毕，道友尚有奖励未领，特此送上。', gains }, zone);
    // With 3 ladders the ids go 1, 2, 3 and then 1 again.
    mountain.pass = { ...mountainPass(), id: mountain.pass.id % ladders.length + 1, end_time: endOfDay(zone.seconds, term) };
  }
  return mountain.pass;
}

/**
 * One entry for each threshold taken on either side. Free [5, 10] and paid [5] give 5 with both
 * flags set and 10 with only is_reward.
 */
const takenFrom = ({ free, paid }: Role['mountain']['pass']): Answer<20111>['count_award'] => [...new Set([...free, ...paid])].map(count =>
  ({ count, is_reward: Number(free.includes(count)), is_adv_reward: Number(paid.includes(count)) }));

const pass = keptByClient(20110, (role, zone): Answer<20110> => {
  const own = passOf(role, zone);
  const { id, is_adv, end_time, count } = own;
  return { res: 1, msg: '', id, is_adv, end_time, status: Number(isOpen(role, zone)), count, count_award: takenFrom(own) };
});

const paidSide: Sale = {
  // Reads the pass as it stands, without starting a term. One that was paid for but has ended
  // doesn't stand in the way of buying again.
  obstacle(role, zone) {
    if (!isOpen(role, zone)) return '禁制山尚未开放';
    const { is_adv, end_time } = role.mountain.pass;
    return is_adv && end_time > zone.seconds ? '已购买战令' : undefined;
  },
  // Through passOf, so that a purchase after the end of a term counts for the new one.
  deliver: (role, zone) => void (passOf(role, zone).is_adv = 1),
};

// ---- the desk

const done = { res: 1, msg: '' };

const desk = {
  20101: (role, _, zone) => mine.list(role, zone),
  20102: (role, { shovel_id, id }, zone) => {
    const slot = usableSlot(role, id, 20102, zone);
    const tool = tools[shovel_id] ?? refuse(20102, '没有这种工具');
    // All that can be refused is checked before the tool is spent.
    if (slot.shovel_id) refuse(20102, '这处矿位正在使用');
    if (!role.count(shovel_id)) refuse(20102, '工具不足');
    role.spend(shovel_id, 1);
    // The whole row is the prize, so that one draw settles both the item and its number. Only rows
    // of this tool take part.
    const [{ item_id, num }] = pickLot(finds.filter(row => row.shovel_id === shovel_id).map(row => ({ weight: row.weight, prizes: [row] }))).prizes;
    // Clearing is_told lets the reminder speak of this find as well, once it is due.
    Object.assign(slot, { shovel_id, item_id, num, end_time: zone.seconds + tool.time, is_told: false });
    return done;
  },
  20103: (role, { id }, zone) => {
    const slot = usableSlot(role, id, 20103, zone);
    // No grace here: a slot with 1 second left can already be collected, but can still be sped up
    // too.
    if (!slot.shovel_id || timeLeft(slot, zone) <= 0) refuse(20103, '无需加速');
    const price = isFree(role, zone) ? 0 : speedUpPrice(prices, timeLeft(slot, zone));
    if (role.gold < price) refuse(20103, '仙玉不足');
    // A free use is marked with today, after which isFree says no until the day changes.
    if (price) role.spendGold(price);
    else role.mountain.free_day = dayOf(zone.now());
    // The tool stays in its slot; it is merely ready now and still has to be collected.
    slot.end_time = zone.seconds;
    return done;
  },
  20104: (role, { id }, zone) => {
    // Doesn't ask for the privilege of the slot, so a find that is ready can be fetched after the
    // privilege has ended.
    const slot = role.mountain.slots[id - 1];
    if (!slot || !isReady(slot, zone)) refuse(20104, '尚无可领取之物');
    collect(role, [slot], zone);
    return done;
  },
  20106: (role, _, zone) => {
    const ready = role.mountain.slots.filter(slot => isReady(slot, zone));
    if (!ready.length) refuse(20106, '尚无可领取之物');
    collect(role, ready, zone);
    return done;
  },
  20110: (role, _, zone) => pass.list(role, zone),
  20112: (role, { count: id }, zone) => {
    // Fetched first, as this may start a new term; the count asked for is then looked up in that
    // one.
    const own = passOf(role, zone);
    const gains = takeDue(own, id);
    if (!gains.length) refuse(20112, '奖励尚不可领取');
    reward(role, gains);
    // The second answer tells of it.
    pass.list(role, zone);
    return [answer(20112, done), answer(20111, { count_award: takenFrom(own) })];
  },
} satisfies Desk;

// ---- reminders

/** In the city; it leads to the mountain. */
const reminder = 2;

/** Of the mountain itself once, and of each find. */
function remindOf(role: Role, zone: Zone): void {
  // Grace is turned round for reminders: a slot that ends at 100 can be collected from 98 on but
  // is told of only from 102 on.
  const { mountain } = role;
  // A client that heard of it before its own clock says so wouldn't light its badges.
  const found = mountain.slots.filter(slot => slot.shovel_id && !slot.is_told && timeLeft(slot, zone) <= -grace);
  // One reminder serves both cases, and a find goes before the news that the mountain is open.
  // Either way is_known is set, so a role whose first reminder was of a find never gets the other
  // text.
  if (mountain.is_known && !found.length) return;
  remind(role, reminder, found.length ? '禁制山已有所得，可前往领取' : '禁制山已开启，携工具可往采玉');
  mountain.is_known = true;
  for (const slot of found) slot.is_told = true;
  // Its badges light up too.
  if (found.length) push(role, 20101, mine.list(role, zone));
  // Reached only when a flag was changed above; a beat with nothing to tell leaves the store
  // alone.
  zone.store.touch(role);
}

/** The restriction mountain: tools that are left there find jade, and a pass counts what was found. */
export const mountain = {
  desk,
  tell(role, zone) {
    mine.tell(role, zone);
    pass.tell(role, zone);
  },
  missed: (role, zone) => [...mine.missed(role, zone), ...pass.missed(role, zone)],
  /** Privileges and terms end by themselves. */
  beat(role, zone) {
    // For a closed mountain neither reminders nor changes are sent.
    if (!isOpen(role, zone)) return;
    remindOf(role, zone);
    mine.tell(role, zone);
    pass.tell(role, zone);
  },
  sales: { [terms[1].charge_id]: paidSide },
} satisfies Feature;
