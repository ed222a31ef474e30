/** How players stand to each other. */
import type { int64 } from '../../src/net/int64.ts';
import { friendRelationType } from '../../src/features/social/friends/FriendConst.ts';
import type { Role } from '../role.ts';

const { friend, black, none } = friendRelationType;

const relationTo = ({ relations }: Readonly<Role>, id: int64): number => relations.find(one => one.id.isEqual(id))?.type ?? none;

export const isFriend = (role: Readonly<Role>, id: int64): boolean => relationTo(role, id) === friend;

export const isBlocked = (role: Readonly<Role>, id: int64): boolean => relationTo(role, id) === black;
