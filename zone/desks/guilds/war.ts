import { NOTICE_TYPE } from '../../../src/core/lists/BackpackConst.ts';
import { embattleType } from '../../../src/core/lists/EmbattleConst.ts';
import { ERoundFightType } from '../../../src/core/lists/FightConst.ts';
import { FunOpenType } from '../../../src/core/role/FunOpenConst.ts';
import type { Answer } from '../../../src/net/schema/index.ts';
import { amount } from '../../rules/amount.ts';
import { fightOnRecord } from '../../battle/battle.ts';
import { sideOf } from '../../battle/lineups.ts';
import { answer, type Desk, type Feature, refuse } from '../../desk.ts';
import { isOpenTo } from '../../rules/functions.ts';
import { countGiven, type Guild, guildFor, guildOf, membersOf, tellMembers } from '../../rules/guilds/guilds.ts';
import {
  attacksInWar, awardForRank, boxesOf, boxesUntil, cityIds, garrisonOf, holderOf, isOn, lastWar, lifeOf, nextTerm, openBox, rankOf, spoilsOf,
  type Standing, standings, stateOf, strikeCity, takesPart, unitOf, unpaidWars, type War, type WarState,
} from '../../rules/guilds/war.ts';
import { sendEarned } from '../../rules/letters.ts';
import type { Role } from '../../role.ts';
import { keptByClient } from '../../server/told.ts';
import type { Zone } from '../../zone.ts';
import { reward } from '../items/bag.ts';

const done = { code: 1, msg: '' };
const mostRanked = 50;

const isOpen = (role: Readonly<Role>, zone: Zone) => isOpenTo(role, FunOpenType.SECT_CONTEST, zone);

// ---- the state of the war

const attacksOf = ({ guildWar }: Readonly<Role>, war: War | undefined) => guildWar.war === war?.term.start ? guildWar.attacks : 0;

const base = keptByClient(18125, (role, zone): Answer<18125> => {
  const war = lastWar(role.zone_id, zone);
  const { start, end } = nextTerm(zone);
  const hasBoxes = !!war && !isOn(war, zone) && zone.seconds < boxesUntil(war);
  return {
    ...done, is_cls: Number(!!war?.isJoint), status: Number(!!war && isOn(war, zone)), challenge_stime: start, challenge_etime: end,
    box_etime: hasBoxes ? boxesUntil(war) : 0, challenge_times: attacksOf(role, war),
  };
});

/** The war whose boxes a role may choose from now; none if it has no right to one, or has it already. */
function warOfBox(role: Readonly<Role>, zone: Zone): War | undefined {
  const war = lastWar(role.zone_id, zone);
  const mayTake = war && !isOn(war, zone) && zone.seconds < boxesUntil(war) && takesPart(role, war) && role.guildWar.box !== war.term.start;
  return mayTake && isOpen(role, zone) ? war : undefined;
}

const flags = keptByClient(18134, (role, zone): Answer<18134> => {
  const war = lastWar(role.zone_id, zone);
  return { has_box: Number(!!warOfBox(role, zone)), is_before: Number(!!role.guild_job && (!war || !isOn(war, zone) || takesPart(role, war))) };
});

// ---- rankings

const hurtOf = (list: readonly Standing[], id: number) => amount(list.find(one => one.id === id)?.hurt ?? 0);

function rankGuilds(role: Readonly<Role>, { guilds }: WarState, list: Standing[], zone: Zone) {
  const own = guildOf(role, zone);
  const membersIn = (guild: Guild, zoneId: number) => membersOf(guild, zoneId, zone).length;
  return {
    my_rank: own ? rankOf(list, own.id) : 0, my_gmb_num: own ? membersIn(own, role.zone_id) : 0, my_gdamage: hurtOf(list, own?.id ?? 0),
    rows: list.slice(0, mostRanked).map(({ id, hurt }, index) => {
      const guild = guilds.get(id)!;
      return {
        rank_lev: index + 1, guild_id: amount(id), guild_name: guild.name, guild_members_num: membersIn(guild, guild.zone_id), damage: amount(hurt),
        zone_id: guild.zone_id,
      };
    }),
  };
}

function rankPlayers({ rid, zone_id }: Readonly<Role>, { people }: WarState, list: Standing[]) {
  return {
    my_rank: rankOf(list, rid.dataNum), my_damage: hurtOf(list, rid.dataNum), my_zone_id: zone_id,
    rows: list.filter(({ id }) => people.has(id)).slice(0, mostRanked).map(({ id, hurt }, index) => {
      const one = people.get(id)!;
      return {
        rank_lev: index + 1, role_id: one.rid, role_name: one.name, damage: amount(hurt), vip: one.vip_lev, zone_id: one.zone_id, realm_lev: one.realm_lv,
      };
    }),
  };
}

/** Before the first war nobody has done anything. */
function look(role: Readonly<Role>, zone: Zone): WarState {
  const war = lastWar(role.zone_id, zone);
  return war ? stateOf(war, zone) : { guilds: new Map(), people: new Map(), blows: [] };
}

// ---- attacks

function enter(role: Role, city: number, zone: Zone) {
  guildFor(18133, role, zone);
  if (!isOpen(role, zone)) refuse(18133, '宗门大比尚未开启');
  const war = lastWar(role.zone_id, zone);
  if (!war || !isOn(war, zone)) refuse(18133, '挑战未开启');
  if (!takesPart(role, war)) refuse(18133, '需在挑战阶段前加入宗门才能挑战');
  if (attacksOf(role, war) >= attacksInWar) refuse(18133, '剩余挑战次数不足');
  return { war, garrison: garrisonOf(city) ?? refuse(18133, '没有这座城池') };
}

const desk = {
  18125: (role, _, zone) => base.list(role, zone),
  18126: (role, _, zone) => {
    const state = look(role, zone);
    return {
      ...done,
      city_occupy: cityIds.map(city_id => {
        const { id = 0, name = '', zone_id = 0 } = holderOf(state, city_id) ?? {};
        return { city_id, guild_id: amount(id), guild_name: name, combat_id: unitOf(city_id), zone_id };
      }),
    };
  },
  18127: (role, { city_id }, zone) => {
    const state = look(role, zone);
    const { rows, ...own } = rankGuilds(role, state, standings(state, 'guild', city_id), zone);
    return { ...done, city_id, ...own, my_zone_id: role.zone_id, city_guild_rank: rows };
  },
  18128: (role, { city_id }, zone) => {
    const state = look(role, zone);
    const { rows, ...own } = rankPlayers(role, state, standings(state, 'id', city_id));
    return { ...done, city_id, ...own, city_role_rank: rows };
  },
  18129: (role, _, zone) => {
    const state = look(role, zone);
    const { rows, ...own } = rankGuilds(role, state, standings(state, 'guild'), zone);
    const holders = cityIds.map(city => holderOf(state, city)?.id);
    const citiesOf = (id: number) => holders.filter(one => one === id).length;
    return {
      ...done, ...own, my_zone_id: role.zone_id, my_city_num: citiesOf(role.guild_id.dataNum),
      guild_rank: rows.map(row => ({ ...row, occupy_cities: citiesOf(row.guild_id.dataNum) })),
    };
  },
  18130: (role, _, zone) => {
    const state = look(role, zone);
    const { rows, ...own } = rankPlayers(role, state, standings(state, 'id'));
    return { ...done, ...own, role_rank: rows };
  },
  18131: (role, _, zone) => {
    const war = lastWar(role.zone_id, zone);
    const guild = guildOf(role, zone);
    if (!war || !guild || isOn(war, zone) || zone.seconds >= boxesUntil(war)) return { ...done, all_num: 0, type: 0, award_list: [] };
    const { kind, count, taken } = boxesOf(guild, role.zone_id, war, zone);
    const names = new Map(zone.store.inhabitants(role.zone_id).map(one => [one.rid.dataNum, one.name]));
    return {
      ...done, all_num: count, type: kind,
      award_list: taken.map(({ pos, id, award }) => ({ pos, role_id: amount(id), role_name: names.get(id) ?? '', award_id: award })),
    };
  },
  18132: (role, { pos }, zone) => {
    const guild = guildFor(18132, role, zone);
    const war = warOfBox(role, zone) ?? refuse(18132, '当前没有可领取的宝箱');
    const boxes = boxesOf(guild, role.zone_id, war, zone);
    if (!Number.isInteger(pos) || pos < 1 || pos > boxes.count) refuse(18132, '没有这个宝箱');
    if (boxes.taken.some(one => one.pos === pos)) refuse(18132, '这个宝箱已被同门取走');
    const { award, gains } = openBox(role, pos, boxes);
    role.guildWar.box = war.term.start;
    reward(role, gains);
    // The player is one of them.
    tellMembers(guild, role.zone_id, zone, 18132, { ...done, award_id: award, pos, role_id: role.rid, role_name: role.name });
  },
  18133: (role, { city_id }, zone) => {
    const { war, garrison } = enter(role, city_id, zone);
    const { sides, report } = fightOnRecord({ type: ERoundFightType.gldWr, sides: [sideOf(role, embattleType.gldWr), garrison] }, zone);
    const life = lifeOf(garrison);
    const hurt = life - lifeOf(sides[1]);
    strikeCity(role, city_id, hurt, war);
    role.guildWar = { ...role.guildWar, war: war.term.start, attacks: attacksOf(role, war) + 1 };
    const list = spoilsOf(hurt, life);
    role.gain(list);
    countGiven(role, list);
    return [answer(18133, { ...done, damage: amount(hurt) }), answer(17021, { notice_type: NOTICE_TYPE.battle, list }), report];
  },
  18134: (role, _, zone) => flags.list(role, zone),
  18135: (role, _, zone) => {
    const war = lastWar(role.zone_id, zone);
    return { my_zone_id: role.zone_id, zone_list: war?.isJoint ? war.zones.map(zone_id => ({ zone_id })) : [] };
  },
} satisfies Desk;

/** After a joint war each member of a guild gains by its rank: the letter is written when he is there. */
function payRanks(role: Role, zone: Zone) {
  for (const war of unpaidWars(role, role.guildWar.ranked, zone)) {
    role.guildWar.ranked = war.term.start;
    zone.store.touch(role);
    if (!takesPart(role, war) || !isOpen(role, zone)) continue;
    const rank = rankOf(standings(stateOf(war, zone), 'guild'), role.guild_id.dataNum);
    const text = `本届跨服宗门大比，贵宗位列第${rank}名，特奉上奖励。`;
    sendEarned(role, { title: '宗门大比排名奖励', text, gains: awardForRank(rank) }, zone);
  }
}

function tell(role: Role, zone: Zone) {
  base.tell(role, zone);
  flags.tell(role, zone);
}

/** The war of the guilds over ten cities. */
export const guildWar = {
  desk,
  tell,
  missed: (role, zone) => [...base.missed(role, zone), ...flags.missed(role, zone)],
  beat(role, zone) {
    payRanks(role, zone);
    tell(role, zone);
  },
} satisfies Feature;
