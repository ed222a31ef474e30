import table from '../../../resource/config/game/guild_data.json' with { type: 'json' };
import { FunOpenType } from '../../../src/core/role/FunOpenConst.ts';
import { JoinType, Positions } from '../../../src/features/guilds/guild/GuildConst.ts';
import { amount } from '../../rules/amount.ts';
import { dayOf } from '../../rules/calendar.ts';
import { answer, type Desk, type Feature, push, refuse } from '../../desk.ts';
import { isOpenTo } from '../../rules/functions.ts';
import { settle } from '../../rules/guilds/guildPeople.ts';
import {
  describeGuild, describeMember, dissolveGuild, enterGuild, foundGuild, type Guild, guildFor, guildOf, guildsIn, informOfGuild, isOfficer,
  leaveGuild, lettersToday, listApplicants, membersOf, powerOf, roomIn, tellApplicants, tellMembers, withdraw,
} from '../../rules/guilds/guilds.ts';
import { sendLetter } from '../../rules/letters.ts';
import { faultIn } from '../../rules/names.ts';
import { call } from '../../people/listed.ts';
import { isPerson, placeAmongPeople, zoneOfPerson } from '../../people/people.ts';
import type { Role } from '../../role.ts';
import { announceFounding, announceRecruiting } from '../../rules/social/talk/notices.ts';
import type { Zone } from '../../zone.ts';

const { Member, Elder, ScoutLeader, Leader } = Positions;
const { 2: foundingLevel, 5: namePrice, 7: announcementPrice, 21: foundingCharge } = table.cfg;
const letterPrice = 50;
const lettersADay = 5;
const longestNotice = 100;
const longestSubject = 20;
const longestLetter = 300;
const highestLimit = 60;

const done = (msg: string) => ({ res: 1, msg });

type Command = 18003 | 18019;

function checkName(command: Command, name: string, role: Role, zone: Zone, own?: Guild) {
  const taken = guildsIn(role.zone_id, zone).filter(one => one !== own).map(one => one.name);
  const fault = faultIn(name, { shortest: 2, longest: 6, taken });
  if (fault) refuse(command, fault);
}

function checkLimits(command: 18003 | 18013, type: number, level: number) {
  if (!Object.values(JoinType).includes(type as 1) || level < 1 || level > highestLimit) refuse(command, '加入条件有误');
}

function pay(command: 18019 | 18020 | 18048, role: Role, price: number) {
  if (role.gold < price) refuse(command, '仙玉不足');
  role.spendGold(price);
}

/** A member on whom somebody of a higher post acts. */
function memberBelow(command: 18008 | 18009 | 18021, role: Role, id: Role['rid'], zone: Zone): Role {
  const member = zone.store.find(id);
  if (!member || member === role || !member.guild_id.isEqual(role.guild_id) || member.zone_id !== role.zone_id) refuse(command, '对方不在宗门中');
  if (member.guild_job >= role.guild_job) refuse(command, '您的职位不足');
  return member;
}

/** A member has another post: he hears of it, and all see it. */
function appoint(member: Role, post: number, guild: Guild, zone: Zone) {
  member.guild_job = post;
  informOfGuild(member, zone);
  tellMembers(guild, member.zone_id, zone, 18010, { flag: 1, members: [describeMember(member, zone)] });
}

const isFull = (guild: Guild, zoneId: number, zone: Zone) => membersOf(guild, zoneId, zone).length >= roomIn(guild);

const desk = {
  18000: (role, _, zone) => describeGuild(role, zone),
  18001: (role, _, zone) => {
    const guild = guildOf(role, zone);
    return guild && { members: membersOf(guild, role.zone_id, zone).map(one => describeMember(one, zone)) };
  },
  18003: (role, { name, board, join_type, need_lev, flag_id }, zone) => {
    if (guildOf(role, zone)) refuse(18003, '您已有宗门');
    if (!isOpenTo(role, FunOpenType.GUILD, zone)) refuse(18003, '宗门尚未开启');
    if (role.lev < foundingLevel.val && role.money < foundingCharge.val) refuse(18003, '未达到创建条件');
    name = name.trim();
    checkName(18003, name, role, zone);
    checkLimits(18003, join_type, need_lev);
    if (board.length > longestNotice) refuse(18003, `公告不能超过${longestNotice}字`);
    foundGuild(role, { name, board, join_type, join_lev: need_lev, flag_id }, zone);
    announceFounding(role, name, zone);
    return done('创建成功');
  },
  18004: (role, { id }, zone) => {
    const guild = guildsIn(role.zone_id, zone).find(one => id.isEqualNum(one.id)) ?? refuse(18004, '宗门不存在');
    if (guildOf(role, zone)) refuse(18004, '您已有宗门');
    if (!isOpenTo(role, FunOpenType.GUILD, zone)) refuse(18004, '宗门尚未开启');
    if (role.lev < guild.join_lev) refuse(18004, `需要达到${guild.join_lev}级`);
    if (isFull(guild, role.zone_id, zone)) refuse(18004, '宗门已满员');
    if (guild.join_type === JoinType.open) {
      enterGuild(role, guild, zone);
      return done(`成功加入${guild.name}`);
    }
    if (!guild.applicants.some(({ rid }) => rid.isEqual(role.rid))) guild.applicants.push({ rid: role.rid, time: zone.seconds });
    tellApplicants(guild, role.zone_id, zone);
    return done('已提交申请');
  },
  18005: (role, _, zone) => {
    const guild = guildFor(18005, role, zone);
    if (role.guild_job < Leader) {
      leaveGuild(role, guild, zone);
      return done('已退出宗门');
    }
    const others = membersOf(guild, role.zone_id, zone).filter(one => one !== role);
    dissolveGuild(guild, role.zone_id, zone);
    for (const one of others) push(one, 18099, { msg: '宗门已解散' });
    return done('宗门已解散');
  },
  18006: (role, _, zone) => ({
    guild_list: guildsIn(role.zone_id, zone).map(guild => {
      const { id, name, lev, board, join_lev, join_type, flag_id, applicants } = guild;
      const members = membersOf(guild, role.zone_id, zone);
      const leader = members[0];
      return {
        guild_id: amount(id), name, lev, board, join_lev, join_type, flag_id, banner: name.slice(0, 2), mem_num: members.length, max_mem_num: roomIn(guild),
        leader_name: leader?.name ?? '', leader_id: leader?.rid ?? amount(0), leader_lev: leader?.lev ?? 0, fc: amount(powerOf(members)),
        in_apply: Number(applicants.some(({ rid }) => rid.isEqual(role.rid))),
      };
    }),
  }),
  18008: (role, { role_id, post }, zone) => {
    const guild = guildFor(18008, role, zone, ScoutLeader);
    const member = memberBelow(18008, role, role_id, zone);
    if (![Member, Elder, ScoutLeader].includes(post as 10) || post >= role.guild_job) refuse(18008, '您的职位不足');
    appoint(member, post, guild, zone);
    return done('任命成功');
  },
  18009: (role, { role_id }, zone) => {
    const guild = guildFor(18009, role, zone, Elder);
    const member = memberBelow(18009, role, role_id, zone);
    leaveGuild(member, guild, zone);
    push(member, 18099, { msg: '您已被请出宗门' });
    return done(`${member.name}已离开宗门`);
  },
  18012: (role, { content }, zone) => {
    const guild = guildFor(18012, role, zone, ScoutLeader);
    if (content.length > longestNotice) refuse(18012, `公告不能超过${longestNotice}字`);
    guild.board = content;
    return { ...done('公告已修改'), content };
  },
  18013: (role, { type, lev }, zone) => {
    const guild = guildFor(18013, role, zone, Elder);
    checkLimits(18013, type, lev);
    Object.assign(guild, { join_type: type, join_lev: lev });
    return { ...done(''), type, lev };
  },
  18014: (role, _, zone) => listApplicants(role, zone),
  18015: (role, { role_id, type }, zone) => {
    const guild = guildFor(18015, role, zone, Elder);
    const applicant = guild.applicants.some(({ rid }) => rid.isEqual(role_id)) && zone.store.find(role_id);
    if (!applicant) refuse(18015, '申请已失效');
    if (!type) {
      withdraw(guild, applicant, zone);
      return done('已拒绝');
    }
    if (isFull(guild, role.zone_id, zone)) refuse(18015, '宗门已满员');
    enterGuild(applicant, guild, zone);
    return done(`${applicant.name}加入宗门`);
  },
  18019: (role, { name }, zone) => {
    const guild = guildFor(18019, role, zone, Leader);
    name = name.trim();
    if (name === guild.name) refuse(18019, '名字没有改变');
    checkName(18019, name, role, zone, guild);
    pay(18019, role, namePrice.val);
    guild.name = name;
    for (const { rid } of membersOf(guild, role.zone_id, zone)) zone.store.find(rid)!.guild_name = name;
    return done('改名成功');
  },
  18020: (role, _, zone) => {
    const guild = guildFor(18020, role, zone, Elder);
    if (isFull(guild, role.zone_id, zone)) refuse(18020, '宗门已满员');
    pay(18020, role, guild.recruit_count ? announcementPrice.val : 0);
    guild.recruit_count++;
    guild.visitors = { left: guild.visitors.left + 3, next: zone.seconds + 10 };
    tellMembers(guild, role.zone_id, zone, 18022, { count: guild.recruit_count });
    announceRecruiting(guild, role.zone_id, zone);
    return done('招募公告已发布');
  },
  18021: (role, { role_id }, zone) => {
    const guild = guildFor(18021, role, zone, Leader);
    const member = memberBelow(18021, role, role_id, zone);
    const post = member.guild_job;
    // Before anybody is told: a guild has one leader.
    role.guild_job = post;
    appoint(member, Leader, guild, zone);
    appoint(role, post, guild, zone);
    return done(`${member.name}成为掌门`);
  },
  18048: (role, { title, content }, zone) => {
    const guild = guildFor(18048, role, zone);
    if (!isOpenTo(role, FunOpenType.GUILD_MAIL, zone)) refuse(18048, '宗门传书尚未开启');
    if (!title.trim() || !content.trim()) refuse(18048, '需先编辑邮件标题/内容');
    if (title.length > longestSubject) refuse(18048, `标题不能超过${longestSubject}字`);
    if (content.length > longestLetter) refuse(18048, `内容不能超过${longestLetter}字`);
    const count = lettersToday(guild, zone) + 1;
    if (count > lettersADay) refuse(18048, '宗门每日发送数量已达上限');
    pay(18048, role, count > 1 ? letterPrice : 0);
    guild.letters = { day: dayOf(zone.now()), count };
    for (const { rid } of membersOf(guild, role.zone_id, zone)) {
      if (zoneOfPerson(rid) === undefined) sendLetter(zone.store.find(rid)!, { title, text: content, from: role }, zone);
    }
    tellMembers(guild, role.zone_id, zone, 18023, { count });
    return done('发送成功');
  },
} satisfies Desk;

// ---- what the zone's people do

/** Between two of those who come to a guild, in seconds. */
const betweenVisitors = 40;

/** Where one of the zone's people leads, who has applied is accepted within a minute. */
function acceptWaiting(role: Role, zone: Zone) {
  for (const guild of zone.store.world.guilds[role.zone_id] ?? []) {
    const application = guild.applicants.find(({ rid }) => rid.isEqual(role.rid));
    if (!application || zone.seconds < application.time + 20 + guild.id % 30) continue;
    const leader = membersOf(guild, role.zone_id, zone)[0];
    if (!leader || !isPerson(leader) || isFull(guild, role.zone_id, zone)) continue;
    zone.store.touch(role);
    zone.store.touch(zone.store.world);
    return enterGuild(role, guild, zone);
  }
}

/** Those of the zone's people who have no guild come to one that looks for members: who is most like its leader first. */
function sendVisitor(role: Role, zone: Zone) {
  const guild = guildOf(role, zone);
  if (!guild?.visitors.left || zone.seconds < guild.visitors.next) return;
  guild.visitors = { left: guild.visitors.left - 1, next: zone.seconds + betweenVisitors };
  zone.store.touch(zone.store.world);
  const distance = ({ lev }: Readonly<Role>) => Math.abs(lev - role.lev);
  const [visitor] = zone.store.inhabitants(role.zone_id).filter(one => isPerson(one) && !one.guild_job && one.lev >= guild.join_lev
    && isOpenTo(one, FunOpenType.GUILD, zone) && !guild.applicants.some(({ rid }) => rid.isEqual(one.rid)))
    .sort((one, other) => distance(one) - distance(other));
  if (!visitor || isFull(guild, role.zone_id, zone)) return;
  if (guild.join_type === JoinType.open) {
    const member = zone.store.find(visitor.rid)!;
    // Nobody joins while he is away.
    call(member, zone);
    return enterGuild(member, guild, zone);
  }
  guild.applicants.push({ rid: visitor.rid, time: zone.seconds });
  tellApplicants(guild, role.zone_id, zone);
}

/** Guilds: their members and posts, who joins, and what they write to each other. */
export const guild = {
  desk,
  missed: (role, zone) => {
    const members = desk[18001](role, {}, zone);
    return [...describeGuild(role, zone), ...members ? [answer(18001, members)] : []];
  },
  newDay: (role, zone) => {
    role.membership.given = 0;
    informOfGuild(role, zone);
  },
  beat: (role, zone) => {
    if (!role.guild_job) acceptWaiting(role, zone);
    else if (isOfficer(role)) sendVisitor(role, zone);
  },
  mend: role => {
    const place = placeAmongPeople(role.rid);
    if (place !== undefined && !role.membership.isSettled) settle(role, place);
  },
} satisfies Feature;
