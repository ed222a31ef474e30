/**
 * What players do, as all tasks count it. A desk says `did`; whoever deals a task remembers where the count stood, and reads how far it
 * has come since. So nobody has to be told.
 */
import { EType } from '../../src/features/goals/tasks/AcvConst.ts';
import { friendRelationType } from '../../src/features/social/friends/FriendConst.ts';
import type { Role } from '../role.ts';

/** What a role has reached, however it did: that counts from the beginning, also for a task that was dealt later. */
const states: Record<number, ((role: Readonly<Role>) => number) | undefined> = {
  [EType.lv]: role => role.lev,
  [EType.fval]: role => role.fc,
  [EType.hFrn]: role => role.relations.filter(({ type }) => type === friendRelationType.friend).length,
  [EType.heroLv]: role => Math.max(0, ...role.heroes.map(({ lev }) => lev)),
  [EType.lvPs]: role => role.stage - 1 + Number(role.is_stage_beaten),
  [EType.hdjxwj]: role => Math.max(0, ...role.heroes.map(({ star }) => star)),
};

/** A player has done something that tasks may count, so many times. */
export function did(role: Role, kind: number, times = 1): void {
  role.deeds[kind] = (role.deeds[kind] ?? 0) + times;
}

/** Where the count of a kind stands for a task that is dealt now. */
export const dealt = (role: Readonly<Role>, kind: number): number => states[kind] ? 0 : role.deeds[kind] ?? 0;

/** How far a task of a kind has come since it was dealt. */
export const progressOf = (role: Readonly<Role>, kind: number, since: number): number =>
  states[kind]?.(role) ?? (role.deeds[kind] ?? 0) - since;
