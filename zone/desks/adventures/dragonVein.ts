/*
 * Answers what players do with the dragon vein: activating it, raising its level, filling,
 * emptying and opening slots, and ending a slot's rest early. The commands that change something
 * check that the vein is open to the player, refuse what can't be, and change the role last;
 * `refuse` doesn't return, and the code after it counts on that. Filling and emptying slots sends
 * the slots along. Other changes of the state are found by `tellBehind`, which compares it with
 * the mark of what the player was last told.
 */
import table from '../../../resource/config/game/dragon_vein_data.json' with { type: 'json' };
import { FunOpenType } from '../../../src/core/role/FunOpenConst.ts';
import type { Answer } from '../../../src/net/schema/index.ts';
import { EType } from '../../../src/features/goals/tasks/AcvConst.ts';
import { did } from '../../rules/deeds.ts';
import { answer, type Desk, type Feature, type Message, type Orders, push, refuse } from '../../desk.ts';
import { isOpenTo } from '../../rules/functions.ts';
import {
  activate, activeFrom, envoyCount, envoysOf, highest, levelOfVein, openSlots, place, slotOf, takeOut,
} from '../../rules/heroes/dragonVein.ts';
import { heroOf } from '../../rules/heroes/heroes.ts';
import type { Role } from '../../role.ts';
import { charge, costOf, missing } from '../../rules/shops/costs.ts';
import { Told } from '../../server/told.ts';
import type { Zone } from '../../zone.ts';

type Command = 12604 | 12605 | 12606 | 12607 | 12608 | 12609;

const done = { res: 1, msg: '' };
/** An emptied slot rests for so many seconds. */
const rest = 12 * 3600;

const upgrades: Record<number, { upgrade_loss: string[] } | undefined> = table.update;
const extensions: Record<number, { dragon_loss: string[]; gold_loss: string[] } | undefined> = table.slotExtend;

/** All open slots, emptied ones too: the client keeps what isn't named. */
const slotsOf = (role: Readonly<Role>): Answer<12603> => ({
  slot_hero_list: Array.from({ length: openSlots(role) }, (_, place) => {
    // `vein.slots` needn't have an entry for every open slot: one without is told with zeros. Its
    // `index` counts from 1, `place` from 0.
    const { hero = 0, cd = 0, lev = 0 } = role.vein.slots.find(one => one.index === place + 1) ?? {};
    return { index: place + 1, hero_id: hero, cd, put_lev: lev };
  }),
});

function describe(role: Readonly<Role>): Answer<12601> {
  const { lev, bought } = role.vein;
  const envoys = envoysOf(role);
  const isReady = envoys.length === envoyCount && levelOfVein(role) >= activeFrom;
  // `active_status` is 0 until six envoys have reached level 80, then 1, and 2 once the vein has a
  // level. The highest level follows the envoys before that and is fixed afterwards: 0 of 80
  // becomes 80 of 180.
  return {
    dragon_level: lev, max_dragon_level: lev ? highest : levelOfVein(role), active_status: lev ? 2 : Number(isReady), slot_num: openSlots(role), player_unlock_num: bought,
    envoy_list: envoys.map(({ id }, place) => ({ index: place + 1, hero_id: id })), ...slotsOf(role),
  };
}

/** How the vein stands, as the client knows it. Slots are told with the answers that change them. */
const told = new Told<string>();
/**
 * The heroes in slots are left out, or each one placed would send the whole state again. The
 * number of slots stays in, so a new slot does count as a change.
 */
const marked = (state: Answer<12601>) => JSON.stringify({ ...state, slot_hero_list: [] });

function list(role: Role): Answer<12601> {
  const state = describe(role);
  told.set(role, marked(state));
  return state;
}

/** Refused while the vein is closed to the player. */
function enter(command: Command, role: Role, zone: Zone) {
  if (!isOpenTo(role, FunOpenType.DGN, zone)) refuse(command, '龙脉尚未开启');
}

/**
 * Looks at all costs before it takes any, so a refusal leaves the role as it was. For the same
 * reason callers pay before they change the vein.
 */
function pay(command: Command, role: Role, price: readonly string[]) {
  const costs = price.map(costOf);
  if (missing(role, costs)) refuse(command, '所需不足');
  charge(role, costs);
}

/**
 * Undefined stands for an open slot without an entry, not for a closed one: 12606 may fill it,
 * 12607 and 12609 refuse it.
 */
function slotAt(command: Command, role: Role, index: number) {
  if (index < 1 || index > openSlots(role)) refuse(command, '灵枢尚未开启');
  return role.vein.slots.find(one => one.index === index);
}

const desk = {
  12601: list,
  12604: (role, _, zone) => {
    enter(12604, role, zone);
    // Status 2 is refused here too, so a vein can't be activated twice.
    if (describe(role).active_status !== 1) refuse(12604, `六位使者皆达${activeFrom}级，方可激活`);
    activate(role);
    return done;
  },
  12605: (role, _, zone) => {
    enter(12605, role, zone);
    const { vein } = role;
    if (!vein.lev) refuse(12605, '龙脉尚未激活');
    // The row of the present level holds the price of the next: row 80 is paid to reach 81. Where
    // there is no row, the vein is at its highest.
    pay(12605, role, upgrades[vein.lev]?.upgrade_loss ?? refuse(12605, '已达上限'));
    vein.lev++;
    return { ...done, dragon_level: vein.lev };
  },
  12606: (role, { index, hero_id }, zone) => {
    enter(12606, role, zone);
    const slot = slotAt(12606, role, index);
    if (slot?.hero) refuse(12606, '灵枢中已有修士');
    // `cd` is the moment at which the rest ends, in the zone's seconds, not a length of time.
    if (slot && slot.cd > zone.seconds) refuse(12606, '灵枢冷却中');
    const hero = heroOf(role, hero_id, 12606);
    if (slotOf(role, hero_id)) refuse(12606, '该修士在龙脉槽位中已上阵');
    if (envoysOf(role).includes(hero)) refuse(12606, '该修士是龙脉使者');
    if (hero.replace_status) refuse(12606, '修士处于置换状态中');
    place(role, hero, index);
    did(role, EType.lmcw);
    // The result shows the hero in his slot.
    return [answer(12603, slotsOf(role)), answer(12606, { ...done, index, hero_id })];
  },
  12607: (role, { index }, zone) => {
    enter(12607, role, zone);
    const slot = slotAt(12607, role, index);
    if (!slot?.hero) refuse(12607, '灵枢中没有修士');
    takeOut(role, slot, zone.seconds + rest);
    return [answer(12607, { ...done, index }), answer(12603, slotsOf(role))];
  },
  12608: (role, { index }, zone) => {
    enter(12608, role, zone);
    // Extensions are numbered by purchase, from 1, and `index` has to name the very next slot:
    // with two open, only 3 will do.
    const price = extensions[role.vein.bought + 1];
    if (!price || index !== openSlots(role) + 1) refuse(12608, '不能开启此灵枢');
    // Who has too little of the item pays with jade.
    const isInBag = !missing(role, price.dragon_loss.map(costOf));
    pay(12608, role, isInBag ? price.dragon_loss : price.gold_loss);
    role.vein.bought++;
    return { ...done, index };
  },
  12609: (role, { index }, zone) => {
    enter(12609, role, zone);
    const slot = slotAt(12609, role, index);
    const left = (slot?.cd ?? 0) - zone.seconds;
    // The seconds still to rest choose the row, both bounds included. Right after a hero has left
    // they are 43,200.
    const row = Object.values(table.cdLoss).find(({ left_low, left_up }) => left >= left_low && left <= left_up);
    if (!slot || !row) refuse(12609, '灵枢已可使用');
    pay(12609, role, row.loss);
    slot.cd = 0;
    return [answer(12609, { ...done, index }), answer(12603, slotsOf(role))];
  },
} satisfies Desk;

const orders = {
  /** Lets emptied slots be used at once. */
  龙脉冷却: (role): Message => {
    for (const slot of role.vein.slots) slot.cd = 0;
    return answer(12603, slotsOf(role));
  },
} satisfies Orders;

/** Heroes in its slots have the level that the strongest have reached. */
export const dragonVein = {
  desk, orders,
  // The client counts a new slot itself when the answer comes: the whole state follows that.
  tellBehind(role) {
    const known = told.get(role);
    // A player who was never told has no mark, and nothing is pushed to him. `list` renews the
    // mark, so one change is pushed once.
    if (known !== undefined && known !== marked(describe(role))) push(role, 12601, list(role));
  },
  missed: role => [answer(12601, list(role))],
} satisfies Feature;
