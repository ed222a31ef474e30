/** Privileges: bought for money or jade, they last for some days or for good. */
import { dayStart } from '../../../src/core/utils/serverDay.ts';
import type { Role } from '../../role.ts';
import type { Zone } from '../../zone.ts';

/** More income from idling, and one quick idling more each day. */
export const [richIdling, swiftIdling] = [72, 73];
/** Larger rewards for bounties, and more of them. */
export const [richBounties, manyBounties] = [101, 102];
/** More places for tools on the restriction mountain, and one of them done at once each day. */
export const moreMountain = 24001;
/** More attempts in the fairyland. */
export const moreFairyland = 20001;
/** Draws of god animals cost a fifth less 仙玉. */
export const cheapSearch = 31401;

const lastsBeyond = ({ privileges }: Readonly<Role>, id: number, moment: number) => privileges[id] === -1 || (privileges[id] ?? 0) > moment;

export const hasPrivilege = (role: Readonly<Role>, id: number, zone: Zone): boolean => lastsBeyond(role, id, zone.seconds);

/** For what it gives by the day: on its last one it holds until that is over, and what was used by it stays free. */
export const hasPrivilegeToday = (role: Readonly<Role>, id: number, zone: Zone): boolean => lastsBeyond(role, id, dayStart(zone.seconds));
