/** The guilds of the zones: who belongs to which stands with the roles, what a guild shares stands here. */
import table from '../../../resource/config/game/guild_data.json' with { type: 'json' };
import { Positions } from '../../../src/features/guilds/guild/GuildConst.ts';
import type { int64 } from '../../../src/net/int64.ts';
import type { Answer, AnswerNumber } from '../../../src/net/schema/index.ts';
import { daySeconds, dayStart } from '../../../src/core/utils/serverDay.ts';
import { EType } from '../../../src/features/goals/tasks/AcvConst.ts';
import { amount } from '../amount.ts';
import { Random } from '../../battle/random.ts';
import { dayOf } from '../calendar.ts';
import { did } from '../deeds.ts';
import { answer, type Message, present, push, refuse } from '../../desk.ts';
import type { GuildDungeon } from './guildDungeon.ts';
import { firstGuilds } from './guildPeople.ts';
import { type Gain, gainOf } from '../items.ts';
import { listed } from '../../people/listed.ts';
import { firstPlayerId, zoneOfPerson } from '../../people/people.ts';
import type { Role } from '../../role.ts';
import type { Zone } from '../../zone.ts';

/** What the members of a guild share; the world keeps it, and writes it often. */
export interface Guild {
  id: number;
  name: string;
  lev: number;
  /** At this level. */
  exp: number;
  board: string;
  flag_id: number;
  join_type: number;
  join_lev: number;
  /** Announcements published. */
  recruit_count: number;
  /** Letters sent on a day. */
  letters: { day: number; count: number };
  /** Who has applied, and when, in seconds. */
  applicants: { rid: int64; time: number }[];
  /** How many of the zone's people are still to come, and when the next one does, in seconds. */
  visitors: { left: number; next: number };
  /** None until a member has looked there. */
  dungeon?: GuildDungeon;
  /** What players have given its lucky beast, by the weeks in which it was fed: when each began, in seconds. */
  beast_gifts?: Record<number, number>;
}

const levels: Record<number, { exp: number } | undefined> = table[4];

/** All guilds of a zone: its people have founded the first ones. */
export const guildsIn = (zoneId: number, zone: Zone): Guild[] => zone.store.world.guilds[zoneId] ??= firstGuilds(zoneId);

/** The guild of a role; none if it has none. */
export function guildOf(role: Readonly<Role>, zone: Zone): Guild | undefined {
  const id = role.guild_id.dataNum;
  return id ? guildsIn(role.zone_id, zone).find(one => one.id === id) : undefined;
}

/** The same for a desk that serves members only; whoever has another post than is needed is refused as well. */
export function guildFor(command: AnswerNumber, role: Readonly<Role>, zone: Zone, leastPost: number = Positions.Member): Guild {
  const guild = guildOf(role, zone) ?? refuse(command, '您还没有宗门');
  if (role.guild_job < leastPost) refuse(command, '您的职位不足');
  return guild;
}

/** To look at: the highest posts first, of equals the strongest. */
export function membersOf(guild: Guild, zoneId: number, zone: Zone): Readonly<Role>[] {
  return zone.store.inhabitants(zoneId).filter(one => one.guild_id.dataNum === guild.id)
    .sort((one, other) => other.guild_job - one.guild_job || other.fc - one.fc);
}

/** All in the guild of a role, itself included. */
export function matesOf(role: Readonly<Role>, zone: Zone): Readonly<Role>[] {
  const guild = guildOf(role, zone);
  return guild ? membersOf(guild, role.zone_id, zone) : [];
}

export const roomIn = ({ lev }: Guild): number => 10 + lev;

export const powerOf = (members: readonly Readonly<Role>[]): number => members.reduce((sum, { fc }) => sum + fc, 0);

/** Tells something to all members who are in the game. */
export function tellMembers<N extends AnswerNumber>(guild: Guild, zoneId: number, zone: Zone, command: N, record: Answer<N>): void {
  for (const { role } of zone.sessions) if (role?.zone_id === zoneId && role.guild_id.dataNum === guild.id) push(role, command, record);
}

// ---- what members bring

const contribution = gainOf('contribution,0').base_id;

/** Of what a member gains for something that he has done for the guild, contribution is what he has given today. */
export function countGiven(role: Role, gains: readonly Gain[]): void {
  role.membership.given += gains.find(({ base_id }) => base_id === contribution)?.num ?? 0;
}

/** The guild gains experience: "guild_exp" among rewards is meant for it. */
export function raiseGuild(guild: Guild, exp: number, zoneId: number, zone: Zone): void {
  guild.exp += exp;
  for (let need; (need = levels[guild.lev]?.exp ?? Infinity) <= guild.exp;) {
    // The last level only fills.
    if (!levels[guild.lev + 1]) {
      guild.exp = need;
      break;
    }
    guild.exp -= need;
    guild.lev++;
  }
  tellMembers(guild, zoneId, zone, 18027, { lev: guild.lev, exp: amount(guild.exp) });
}

// ---- what they are told

/** Letters that the guild has sent today. */
export const lettersToday = ({ letters }: Guild, zone: Zone): number => letters.day === dayOf(zone.now()) ? letters.count : 0;

export const isOfficer = ({ guild_job }: Readonly<Role>): boolean => guild_job > Positions.Member;

/** Who has applied, as an officer may know it. */
export function listApplicants(role: Readonly<Role>, zone: Zone): Answer<18014> {
  const applicants = isOfficer(role) && guildOf(role, zone)?.applicants || [];
  const people = new Map(applicants.length ? zone.store.inhabitants(role.zone_id).map(one => [one.rid.dataNum, one]) : []);
  return {
    list: applicants.flatMap(({ rid }) => {
      const one = people.get(rid.dataNum);
      return one ? [{ role_id: rid, name: one.name, lev: one.lev, vip: one.vip_lev, looks: one.looks }] : [];
    }),
  };
}

/** The guild as a member knows it. Clients ask for those who apply only once: they hear of them each time. Nothing for who has no guild. */
export function describeGuild(role: Readonly<Role>, zone: Zone): Message[] {
  const guild = guildOf(role, zone);
  if (!guild) return [];
  const { name, lev, exp, board, flag_id, join_type, join_lev, recruit_count } = guild;
  const members = membersOf(guild, role.zone_id, zone);
  return [answer(18000, {
    name, lev, board, flag_id, join_type, join_lev, recruit_count, exp: amount(exp), leader_name: members[0]?.name ?? '', mem_num: members.length,
    max_mem_num: roomIn(guild), fc: amount(powerOf(members)), post: role.guild_job, mail_count: lettersToday(guild, zone),
  }), answer(18014, listApplicants(role, zone))];
}

/** Tells a member about the guild anew. */
export function informOfGuild(role: Readonly<Role>, zone: Zone): void {
  for (const { command, record } of describeGuild(role, zone)) present.get(role)?.send(command, record);
}

/** Officers hear that somebody has applied, or doesn't any more. */
export function tellApplicants(guild: Guild, zoneId: number, zone: Zone): void {
  for (const { role } of zone.sessions) {
    if (role?.zone_id === zoneId && role.guild_id.dataNum === guild.id && isOfficer(role)) push(role, 18014, listApplicants(role, zone));
  }
}

/** A day brings the zone's people as much contribution. */
const dailyContribution = 500;

export function describeMember(role: Readonly<Role>, zone: Zone): Answer<18001>['members'][number] {
  const { rid: role_id, name, lev, vip_lev: vip, looks, guild_job: post, fc, realm_lv: realm_lev, membership: { active_lev, given }, day } = role;
  const member = { role_id, name, lev, vip, looks, post, fc, active_lev, realm_lev };
  if (zoneOfPerson(role_id) === undefined) {
    return { ...member, daily_value: day === dayOf(zone.now()) ? given : 0, status: Number(present.has(role)), last_login: role.login_time };
  }
  const now = zone.seconds;
  const dayGone = (now - dayStart(now)) / daySeconds;
  const diligence = new Random(role_id.dataNum + dayOf(zone.now())).between(0.4, 1);
  const { is_online: status, online_time: last_login } = listed(role, zone);
  return { ...member, status, daily_value: 10 * Math.floor(dailyContribution / 10 * diligence * dayGone), last_login };
}

// ---- coming and going

const memberIs = { there: 1, gone: 2 };

/** All others see who has come or gone, and how many they are now. */
function tellOfMember(role: Readonly<Role>, guild: Guild, flag: number, zone: Zone) {
  tellMembers(guild, role.zone_id, zone, 18010, { flag, members: [describeMember(role, zone)] });
  for (const { role: other } of zone.sessions) {
    if (other && other !== role && other.zone_id === role.zone_id && other.guild_id.dataNum === guild.id) informOfGuild(other, zone);
  }
}

/** A role becomes a member; it no longer applies anywhere. */
export function enterGuild(role: Role, guild: Guild, zone: Zone, post: number = Positions.Member): void {
  for (const one of guildsIn(role.zone_id, zone)) withdraw(one, role, zone);
  Object.assign(role, { guild_id: amount(guild.id), guild_name: guild.name, guild_job: post });
  role.membership.since = zone.seconds;
  did(role, EType.jGld);
  tellOfMember(role, guild, memberIs.there, zone);
}

export function withdraw(guild: Guild, { rid, zone_id }: Readonly<Role>, zone: Zone): void {
  const left = guild.applicants.filter(one => !one.rid.isEqual(rid));
  if (left.length === guild.applicants.length) return;
  guild.applicants = left;
  tellApplicants(guild, zone_id, zone);
}

export function leaveGuild(role: Role, guild: Guild, zone: Zone): void {
  Object.assign(role, { guild_id: amount(0), guild_name: '', guild_job: 0 });
  tellOfMember(role, guild, memberIs.gone, zone);
}

/** Founds a guild; its number is never given again. */
export function foundGuild(role: Role, settings: Pick<Guild, 'name' | 'board' | 'join_type' | 'join_lev' | 'flag_id'>, zone: Zone): void {
  const { world } = zone.store;
  const guild: Guild = {
    ...settings, id: firstPlayerId + ++world.founded_guilds, lev: 1, exp: 0, recruit_count: 0, letters: { day: 0, count: 0 }, applicants: [],
    visitors: { left: 5, next: zone.seconds + 10 },
  };
  guildsIn(role.zone_id, zone).push(guild);
  enterGuild(role, guild, zone, Positions.Leader);
}

/** It ends for all its members. */
export function dissolveGuild(guild: Guild, zoneId: number, zone: Zone): void {
  for (const { rid } of membersOf(guild, zoneId, zone)) {
    const member = zone.store.find(rid);
    if (member) leaveGuild(member, guild, zone);
  }
  zone.store.world.guilds[zoneId] = guildsIn(zoneId, zone).filter(one => one !== guild);
}
