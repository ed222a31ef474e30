/** What the zone's people do about small teams: those who wait for a partner take who applies; others follow invitations. */
import { ChatChannel } from '../../../../src/features/social/chat/MsgEumn.ts';
import { shareToken } from '../../../../src/features/social/chat/tokens.ts';
import type { int64 } from '../../../../src/net/int64.ts';
import { Random } from '../../../battle/random.ts';
import { push } from '../../../desk.ts';
import { names, nearestTo } from '../../../people/friends.ts';
import { listed } from '../../../people/listed.ts';
import { isPerson, zoneOfPerson } from '../../../people/people.ts';
import type { Role } from '../../../role.ts';
import type { Application } from '../../../roles/social/friends.ts';
import { speak } from '../talk/channels.ts';
import type { Zone } from '../../../zone.ts';
import { isFree, isFull, type Team } from './team.ts';
import { describeTeam, join, teamsIn } from './teams.ts';

const isInvented = (id: int64) => zoneOfPerson(id) !== undefined;
const isDue = ({ due }: Application, { seconds }: Zone) => due > 0 && due <= seconds;

/** Invented captains take who has applied, if he is still free. */
function answerApplicant(role: Role, zone: Zone) {
  const team = teamsIn(zone).find(team => isInvented(team.id) && team.applicants.some(one => one.id.isEqual(role.rid) && isDue(one, zone)));
  if (team && !isFull(team)) join(team, role, zone);
}

/** One of them invites whoever has come far enough. */
function court(role: Role, zone: Zone) {
  role.is_courted = true;
  zone.store.touch(role);
  const [team] = new Random(role.rid.dataNum).some(teamsIn(zone).filter(one => isInvented(one.id) && !isFull(one)), 1);
  if (!team) return;
  team.invited.push({ id: role.rid, due: 0 });
  push(role, 32111, describeTeam(team, zone));
}

/** After an open invitation somebody applies within so many seconds. */
const [soonest, latest] = [10, 40];

function answerTeam(team: Team, zone: Zone) {
  const ready = team.invited.find(one => isInvented(one.id) && isDue(one, zone));
  const invited = ready && zone.store.find(ready.id);
  if (invited) {
    team.invited = team.invited.filter(one => one !== ready);
    if (isFree(invited, zone) && !isFull(team)) return join(team, invited, zone);
  }
  const { called } = team;
  if (called.isAnswered || isFull(team) || called.time + new Random(called.time).between(soonest, latest) > zone.seconds) return;
  called.isAnswered = true;
  const captain = zone.store.find(team.id)!;
  const stranger = nearestTo(captain, zone).find(one => isPerson(one) && isFree(one, zone) && !names(team.applicants, one.rid));
  if (!stranger) return;
  team.applicants.push({ id: stranger.rid, due: 0 });
  push(captain, 32110, listed(stranger, zone));
}

/** So often one of the waiting captains speaks up, in seconds. */
const pause = 400;
const spokenAt = new WeakMap<Zone, number>();

/** The line in the chat with which a team looks for somebody. */
export const callOut = (captain: Readonly<Role>, { id, name }: Team, zone: Zone): void =>
  speak(captain, ChatChannel.XIANYUAN, shareToken('team_id', id.dataStr, name), zone);

function speakUp(zone: Zone) {
  if (zone.seconds < (spokenAt.get(zone) ?? 0) + pause) return;
  spokenAt.set(zone, zone.seconds);
  const [team] = new Random(zone.seconds).some(teamsIn(zone).filter(one => isInvented(one.id) && !isFull(one)), 1);
  const captain = team && zone.store.look(team.id);
  if (captain) callOut(captain, team, zone);
}

/** What they do while a player is there. */
export function hearPeople(role: Role, own: Team | undefined, zone: Zone): void {
  speakUp(zone);
  if (own) return answerTeam(own, zone);
  if (!role.is_courted) court(role, zone);
  answerApplicant(role, zone);
}
