/** A small team of two, as the world keeps it. */
import table from '../../../../resource/config/game/immortal_fate_data.json' with { type: 'json' };
import { FunOpenType } from '../../../../src/core/role/FunOpenConst.ts';
import type { int64 } from '../../../../src/net/int64.ts';
import { isOpenTo } from '../../functions.ts';
import { isPerson } from '../../../people/people.ts';
import type { Role } from '../../../role.ts';
import type { Application } from '../../../roles/social/friends.ts';
import type { Zone } from '../../../zone.ts';

export interface Member {
  rid: int64;
  /** The last day on which he has brought something, and how much on that day and in its week. */
  day: number;
  daily: number;
  weekly: number;
  /** What lies in his box. */
  box: number;
}

export interface Team {
  /** The captain's, who comes first among the members. */
  id: int64;
  name: string;
  lv: number;
  /** At this level. */
  score: number;
  members: Member[];
  /** Who wants to join, and whom it has invited. */
  applicants: Application[];
  invited: Application[];
  /** The tasks that have brought their points on a day. */
  counted: { day: number; ids: number[] };
  /** When it last invited whoever hears it, in seconds, and whether somebody has answered. */
  called: { time: number; isAnswered: boolean };
}

export const room = table.fateBaseData[1].val as number;

export const newMember = (rid: int64): Member => ({ rid, day: 0, daily: 0, weekly: 0, box: 0 });

export const newTeam = (id: int64, name: string): Team => ({
  id, name, lv: 0, score: 0, members: [newMember(id)], applicants: [], invited: [], counted: { day: 0, ids: [] }, called: { time: 0, isAnswered: true },
});

const isMember = ({ members }: Team, rid: int64) => members.some(one => one.rid.isEqual(rid));

/** The team of a role; none if it has none. */
export const teamOf = ({ rid }: Readonly<Role>, zone: Zone): Team | undefined => zone.store.world.teams?.find(team => isMember(team, rid));

export const isFull = ({ members }: Team): boolean => members.length >= room;

/** Whether somebody could join a team. */
export const isFree = (role: Readonly<Role>, zone: Zone): boolean => isOpenTo(role, FunOpenType.XIAN_YUAN, zone) && !teamOf(role, zone);

export const membersOf = ({ members }: Team, zone: Zone): Readonly<Role>[] => members.flatMap(({ rid }) => zone.store.look(rid) ?? []);

/** Its members are told what has changed as soon as they are touched; their heroes gain by its level. */
export function changed({ members, lv }: Team, zone: Zone): void {
  zone.store.touch(zone.store.world);
  for (const { rid } of members) {
    const role = zone.store.find(rid);
    if (role && !isPerson(role)) role.team_level = lv;
  }
}
