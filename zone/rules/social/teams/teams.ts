/** All small teams: who comes, who goes, and what clients hear of them. */
import type { int64 } from '../../../../src/net/int64.ts';
import type { ImmortalFateInfo } from '../../../../src/net/schema/social/teams.ts';
import { amount } from '../../amount.ts';
import { dayOf, weekOfDay } from '../../calendar.ts';
import { push } from '../../../desk.ts';
import { names } from '../../../people/friends.ts';
import { call, listed } from '../../../people/listed.ts';
import { isPerson } from '../../../people/people.ts';
import type { Role } from '../../../role.ts';
import type { Zone } from '../../../zone.ts';
import { firstTeams } from './firstTeams.ts';
import { dealTasks } from './tasks.ts';
import { changed, isFull, membersOf, newMember, newTeam, type Team } from './team.ts';

/** The zone's people have founded the first ones. */
export function teamsIn({ store }: Zone): Team[] {
  store.touch(store.world);
  return store.world.teams ??= firstTeams(store);
}

// ---- what clients hear

const nobody: ImmortalFateInfo = { id: amount(0), name: '', lv: 0, score: 0, member_list: [] };

export function describeTeam(team: Team | undefined, zone: Zone): ImmortalFateInfo {
  if (!team) return nobody;
  const { id, name, lv, score, members } = team;
  const today = dayOf(zone.now());
  return {
    id, name, lv, score, member_list: members.flatMap(({ rid, day, daily, weekly }) => {
      const role = zone.store.look(rid);
      const isThisWeek = weekOfDay(day) === weekOfDay(today);
      return role ? [{ ...listed(role, zone), daily_score: day === today ? daily : 0, weekly_score: isThisWeek ? weekly : 0 }] : [];
    }),
  };
}

/** Somebody isn't a candidate any more: his name goes from the members' list. */
export function forgetApplicants(team: Team, ids: readonly int64[], zone: Zone): void {
  team.applicants = team.applicants.filter(({ id }) => !ids.some(one => one.isEqual(id)));
  for (const member of membersOf(team, zone)) {
    for (const id of ids) push(member, 32109, { server_id: zone.store.look(id)?.zone_id ?? 0, role_id: id });
  }
}

// ---- coming and going

/** He no longer applies anywhere, and nobody waits for his answer. */
function withdraw({ rid }: Readonly<Role>, zone: Zone) {
  for (const team of teamsIn(zone)) {
    if (names(team.applicants, rid)) forgetApplicants(team, [rid], zone);
    team.invited = team.invited.filter(({ id }) => !id.isEqual(rid));
  }
}

export function found(role: Role, name: string, zone: Zone): void {
  withdraw(role, zone);
  const team = newTeam(role.rid, name);
  teamsIn(zone).push(team);
  dealTasks(role);
  changed(team, zone);
}

export function join(team: Team, role: Role, zone: Zone): void {
  withdraw(role, zone);
  team.members.push(newMember(role.rid));
  if (isPerson(role)) call(role, zone);
  else dealTasks(role);
  if (isFull(team)) {
    forgetApplicants(team, team.applicants.map(({ id }) => id), zone);
    team.invited = [];
  }
  changed(team, zone);
}

/** What it has in his box is lost to him. */
export function leave(team: Team, rid: int64, zone: Zone): void {
  changed(team, zone);
  const role = zone.store.find(rid);
  if (role && !isPerson(role)) role.team_level = -1;
  team.members = team.members.filter(one => !one.rid.isEqual(rid));
  const { world } = zone.store;
  if (!team.members.length) world.teams = world.teams!.filter(one => one !== team);
}
