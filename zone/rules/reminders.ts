/** What the city reminds a player of until he has looked there. */
import { push } from '../desk.ts';
import type { Role } from '../role.ts';

/** The newest of each kind; who is in the game sees it at once. */
export function remind(role: Role, type: number, msg: string): void {
  role.reminders = [...role.reminders.filter(one => one.type !== type), { type, msg }];
  push(role, 11203, { type_list: role.reminders });
}
