/** The vocabulary of friends, and what their model tells. */
import { eventNamed } from '../../../core/mvc/event.ts';
import type { Answer } from '../../../net/schema/index.ts';

/** What became of a relation, as 11802 tells. */
export const friendType = { add: 1, update: 2, delete: 3 } as const;

/** How another player stands to the role. */
export const friendRelationType = { friend: 0, black: 1, none: 2 } as const;

/** So many gifts can be received a day. */
export const GET_VIGOR_MAX_NUM = 50;
export const FRIEND_MAX_NUM = 100;
export const FRIENE_MAX_ENEMY = 100;

/** The tabs of the friends' window: the black list, applications, friends, the small team. */
export const tabType = { hmd: 0, sqlb: 1, hy: 2, xy: 3 } as const;

/** The buttons of a player's card. */
export const RoleSmallIconType = { Inform: 1, AddBlack: 2, DelBlack: 3, AddFri: 4, DelFri: 5, PK: 6, JCXY: 7 } as const;

/** Relations or gifts have changed: carries the last whole list, if one has come. */
export const FRIENDS_CHANGED_EVT = eventNamed<[friends?: Answer<11801>]>('e2');
/** Carries the player that was searched for. */
export const FRIEND_FOUND_EVT = eventNamed<[found: Answer<11808>]>('e4');
export const FRIENDS_SUGGESTED_EVT = eventNamed<[suggested: Answer<11810>['attrs']]>('e5');
export const FRIEND_APPLICANTS_EVT = eventNamed<[applicants: Answer<11811>['friend_request']]>('e6');
export const FRIEND_APPLICATION_SENT_EVT = eventNamed('e10');
