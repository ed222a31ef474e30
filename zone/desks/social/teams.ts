import table from '../../../resource/config/game/immortal_fate_data.json' with { type: 'json' };
import { NOTICE_TYPE } from '../../../src/core/lists/BackpackConst.ts';
import { FunOpenType } from '../../../src/core/role/FunOpenConst.ts';
import type { int64 } from '../../../src/net/int64.ts';
import type { Answer, AnswerNumber } from '../../../src/net/schema/index.ts';
import { dayStart, daySeconds } from '../../../src/core/utils/serverDay.ts';
import { applicantAnswer, InviteTabType, teamAnswer, teamDeed } from '../../../src/features/social/teams/XianYuanConst.ts';
import { Random } from '../../battle/random.ts';
import { answer, type Desk, type Feature, type Message, push, refuse } from '../../desk.ts';
import { isOpenTo } from '../../rules/functions.ts';
import { gainOf } from '../../rules/items.ts';
import { faultIn } from '../../rules/names.ts';
import { applicationTo, friendsOf, names, nearestTo } from '../../people/friends.ts';
import { listed } from '../../people/listed.ts';
import { isPerson } from '../../people/people.ts';
import { isBlocked, isFriend } from '../../people/relations.ts';
import type { Role } from '../../role.ts';
import { noTasks } from '../../roles/goals/tasks.ts';
import { takeTask, ToldTasks } from '../../rules/tasks.ts';
import { callOut, hearPeople } from '../../rules/social/teams/captains.ts';
import { countPoints, dealTasks, reachedIn, tasks, taskStates } from '../../rules/social/teams/tasks.ts';
import { changed, isFree, isFull, membersOf, type Team, teamOf } from '../../rules/social/teams/team.ts';
import { describeTeam, forgetApplicants, found, join, leave, teamsIn } from '../../rules/social/teams/teams.ts';
import { keptByClient, Told } from '../../server/told.ts';
import type { Zone } from '../../zone.ts';
import { reward } from '../items/bag.ts';

const { 2: { val: boxPoints }, 3: { val: boxAward }, 4: { val: foundingRank }, 5: { val: [renaming] } } = table.fateBaseData;

/** So many players are suggested, out of so many who have come about as far. */
const [suggested, considered] = [8, 24];
/** Between two open invitations of a team lie so many seconds. */
const callPause = 60;

const texts = {
  closed: '仙缘尚未开启', none: '您还没有仙缘', taken: '您已有仙缘', gone: '该仙缘已解散', full: '小队已满员', outdated: '对方已不在列表中', captain: '只有队长可以如此',
  matched: '对方已有仙缘',
};

// ---- what the client knows

const ownTeam = keptByClient(32101, (role, zone) => describeTeam(teamOf(role, zone), zone));
const toldTasks = new ToldTasks();
/** The team whose tasks it knows, and what lies in the box. */
const toldBox = new Told<string>();

const boxOf = (role: Readonly<Role>, zone: Zone): number => teamOf(role, zone)?.members.find(({ rid }) => rid.isEqual(role.rid))?.box ?? 0;
const markOf = (role: Readonly<Role>, zone: Zone) => `${teamOf(role, zone)?.id.dataStr} ${boxOf(role, zone)}`;

function listTasks(role: Role, zone: Zone): Answer<32120> {
  const states = taskStates(role, zone);
  toldTasks.mark(role, states);
  toldBox.set(role, markOf(role, zone));
  return {
    next_refresh_time: dayStart(zone.seconds) + daySeconds, score: boxOf(role, zone),
    task_list: states.map(({ id, progress: value, status }) => ({ id, value, status })),
  };
}

/** Whoever comes to a team, or leaves it, hears of all tasks; others of what has moved on. */
function tellTasks(role: Role, zone: Zone) {
  if (!toldTasks.knows(role)) return;
  const known = toldBox.get(role);
  const now = markOf(role, zone);
  if (known?.split(' ')[0] !== now.split(' ')[0]) return push(role, 32120, listTasks(role, zone));
  for (const { id, progress: value, status } of toldTasks.steps(role, taskStates(role, zone))) push(role, 32123, { id, value, status });
  if (known !== now) push(role, 32124, { score: boxOf(role, zone) });
  toldBox.set(role, now);
}

/** What one does moves the tasks of both. */
function tell(role: Role, zone: Zone) {
  ownTeam.tell(role, zone);
  const team = teamOf(role, zone);
  for (const member of team ? membersOf(team, zone) : [role]) tellTasks(member as Role, zone);
}

// ---- what a request needs

function teamFor(command: AnswerNumber, role: Readonly<Role>, zone: Zone): Team {
  return teamOf(role, zone) ?? refuse(command, texts.none);
}

function checkFree(command: AnswerNumber, role: Readonly<Role>, zone: Zone) {
  if (!isOpenTo(role, FunOpenType.XIAN_YUAN, zone)) refuse(command, texts.closed);
  if (teamOf(role, zone)) refuse(command, texts.taken);
}

function checkName(name: string, zone: Zone) {
  const taken = teamsIn(zone).map(one => one.name);
  const fault = faultIn(name, { shortest: 2, longest: 6, taken });
  if (fault) refuse(32199, fault);
}

const isCaptain = ({ id }: Team, { rid }: Readonly<Role>) => id.isEqual(rid);

function rename(team: Team, role: Role, name: string, zone: Zone) {
  if (!isCaptain(team, role)) refuse(32199, texts.captain);
  checkName(name, zone);
  if (role.gold < renaming.num) refuse(32199, '仙玉不足');
  role.spendGold(renaming.num);
  team.name = name;
  changed(team, zone);
  for (const member of membersOf(team, zone)) push(member, 32112, { name });
}

// ---- applications and invitations

function apply(role: Role, team: Team, zone: Zone) {
  checkFree(32107, role, zone);
  if (isFull(team)) refuse(32107, texts.full);
  const captain = zone.store.look(team.id);
  if (!captain || names(team.applicants, role.rid)) return;
  if (isPerson(captain)) return void team.applicants.push(applicationTo(role.rid, zone));
  // Who has blocked him keeps that to himself.
  if (isBlocked(captain, role.rid)) return;
  team.applicants.push({ id: role.rid, due: 0 });
  push(captain, 32110, listed(role, zone));
}

function follow(role: Role, team: Team, isAccepted: boolean, zone: Zone) {
  const isInvited = names(team.invited, role.rid);
  team.invited = team.invited.filter(({ id }) => !id.isEqual(role.rid));
  if (!isAccepted) return;
  checkFree(32107, role, zone);
  if (!isInvited) refuse(32107, '邀请已失效');
  if (isFull(team)) refuse(32107, texts.full);
  join(team, role, zone);
}

function invite(team: Team, id: int64, zone: Zone): boolean {
  const other = zone.store.look(id);
  if (!other || !isFree(other, zone)) return false;
  if (names(team.invited, id)) return true;
  team.invited.push(isPerson(other) ? applicationTo(id, zone) : { id, due: 0 });
  if (!isPerson(other) && !isBlocked(other, team.id)) push(other, 32111, describeTeam(team, zone));
  return true;
}

/** Friends, or others who have come about as far. */
function candidatesFor(role: Readonly<Role>, type: number, zone: Zone): Readonly<Role>[] {
  const isCandidate = (one: Readonly<Role>) => one !== role && isFree(one, zone) && !isBlocked(role, one.rid);
  if (type === InviteTabType.fri) return friendsOf(role).flatMap(({ id }) => zone.store.look(id) ?? []).filter(isCandidate);
  const strangers = nearestTo(role, zone).filter(one => isCandidate(one) && !isFriend(role, one.rid));
  return new Random(Math.floor(Math.random() * 2 ** 31)).some(strangers.slice(0, considered), suggested);
}

const invitationsTo = (role: Readonly<Role>, zone: Zone) => teamsIn(zone).filter(team => names(team.invited, role.rid) && !isBlocked(role, team.id));
const applicantsOf = (team: Team, zone: Zone) => team.applicants.flatMap(({ id }) => zone.store.look(id) ?? []).map(one => listed(one, zone));

/** What the client keeps of its own team, with who waited for an answer while it wasn't there. */
function stateOf(role: Role, zone: Zone): Message[] {
  const team = teamOf(role, zone);
  const waiting = team ? applicantsOf(team, zone).map(one => answer(32110, one))
    : invitationsTo(role, zone).map(one => answer(32111, describeTeam(one, zone)));
  return [answer(32101, ownTeam.list(role, zone)), ...waiting];
}

// ---- its end

const ends: Record<number, ((team: Team, role: Role, zone: Zone) => Message | void) | undefined> = {
  [teamDeed.dissolve](team, role, zone) {
    if (!isCaptain(team, role)) refuse(32199, texts.captain);
    if (team.members.length > 1) refuse(32199, '当前小队内有其他仙师，无法解除');
    leave(team, role.rid, zone);
  },
  /** The captain stays, whoever of the two wants it. */
  [teamDeed.part](team, _, zone) {
    const other = team.members.find(({ rid }) => !rid.isEqual(team.id)) ?? refuse(32199, '小队中没有其他仙师');
    leave(team, other.rid, zone);
  },
  [teamDeed.leave](team, role, zone) {
    if (isCaptain(team, role)) refuse(32199, '队长不能退出，只能解除仙缘');
    leave(team, role.rid, zone);
  },
  [teamDeed.call](team, role, zone) {
    if (isFull(team)) refuse(32199, texts.full);
    if (team.called.time + callPause > zone.seconds) refuse(32199, '刚刚已广邀仙友，请稍候再试');
    team.called = { time: zone.seconds, isAnswered: false };
    callOut(role, team, zone);
    return answer(32199, { msg: '已在仙缘频道广邀仙友' });
  },
};

const done = { res: 1, msg: '' };

const desk = {
  32100: (_, { page, num }, zone) => {
    const teams = teamsIn(zone).toSorted((one, other) => Number(isFull(one)) - Number(isFull(other)));
    const size = Math.max(1, num);
    const shown = teams.slice((page - 1) * size, page * size);
    return { page, num: Math.ceil(teams.length / size), total: teams.length, immortal_fate_list: shown.map(team => describeTeam(team, zone)) };
  },
  32101: (role, _, zone) => stateOf(role, zone),
  32102: (role, { name }, zone) => {
    name = name.trim();
    const own = teamOf(role, zone);
    if (own) return rename(own, role, name, zone);
    checkFree(32199, role, zone);
    if (role.vip_lev < foundingRank) refuse(32199, `仙师阶级${foundingRank}才可创建仙缘`);
    checkName(name, zone);
    found(role, name, zone);
  },
  32103: (role, { type }, zone) => ({ ...done, list: candidatesFor(role, type, zone).map(one => listed(one, zone)) }),
  32104: (role, { type }, zone) => ends[type]?.(teamFor(32199, role, zone), role, zone),
  32105: (role, _, zone) => ({ ...done, invite_list: invitationsTo(role, zone).map(team => describeTeam(team, zone)) }),
  32106: (role, _, zone) => ({ ...done, apply_list: applicantsOf(teamFor(32106, role, zone), zone) }),
  32107: (role, { type, id }, zone) => {
    const team = teamsIn(zone).find(one => one.id.isEqual(id)) ?? refuse(32107, texts.gone);
    if (type === teamAnswer.apply) apply(role, team, zone);
    else follow(role, team, type === teamAnswer.accept, zone);
    return { ...done, type, id };
  },
  32108: (role, { list }, zone) => {
    const team = teamFor(32108, role, zone);
    if (isFull(team)) refuse(32108, texts.full);
    const invited = list.filter(({ role_id }) => invite(team, role_id, zone));
    if (!invited.length) refuse(32108, texts.matched);
    return { ...done, list: invited };
  },
  32109: (role, { type, server_id, role_id }, zone) => {
    const team = teamFor(32199, role, zone);
    const isMeant = (id: int64) => id.isEqual(role_id) || type === applicantAnswer.refuse && !role_id.dataNum;
    const meant = team.applicants.filter(({ id }) => isMeant(id)).map(({ id }) => id);
    // Both members' lists lose them by this.
    forgetApplicants(team, meant, zone);
    if (type !== applicantAnswer.accept) return;
    const applicant = meant.length ? zone.store.find(role_id) : undefined;
    if (!applicant) return [answer(32109, { server_id, role_id }), answer(32199, { msg: texts.outdated })];
    if (!isFree(applicant, zone)) refuse(32199, texts.matched);
    if (isFull(team)) refuse(32199, texts.full);
    join(team, applicant, zone);
  },
  32120: (role, _, zone) => listTasks(role, zone),
  32121: (role, { id }, zone) => {
    const team = teamFor(32121, role, zone);
    const task = takeTask(role, role.team_tasks, tasks, id, reachedIn(role, zone)) ?? refuse(32121, '任务尚未完成');
    countPoints(team, task, zone);
    reward(role, task.gains);
    return { ...done, id, score: boxOf(role, zone) };
  },
  32122: (role, _, zone) => {
    const member = teamFor(32122, role, zone).members.find(({ rid }) => rid.isEqual(role.rid))!;
    if (member.box < boxPoints) refuse(32122, '缘分尚不足以开启宝匣');
    member.box -= boxPoints;
    reward(role, boxAward.map(gainOf), NOTICE_TYPE.popup);
    return { ...done, score: member.box };
  },
} satisfies Desk;

/** Small teams, whose two members may come from different zones. */
export const teams = {
  desk, tell,
  missed: (role, zone) => isOpenTo(role, FunOpenType.XIAN_YUAN, zone) ? [...stateOf(role, zone), answer(32120, listTasks(role, zone))] : [],
  newDay(role, zone) {
    role.team_tasks = noTasks();
    if (teamOf(role, zone)) dealTasks(role);
    if (toldTasks.knows(role)) push(role, 32120, listTasks(role, zone));
  },
  beat(role, zone) {
    if (!isOpenTo(role, FunOpenType.XIAN_YUAN, zone)) return;
    hearPeople(role, teamOf(role, zone), zone);
    tellTasks(role, zone);
  },
  dealings: { immortal_fate_data: role => ({ hand: role.team_tasks, tasks }) },
} satisfies Feature;
