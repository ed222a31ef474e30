/** All desks of the zone: a feature adds its own here. */
import type { Desk } from '../desk.ts';
import { heroes } from './heroes.ts';
import { role } from './role.ts';
import { settings } from './settings.ts';

export { login as gate } from './login.ts';

export const desk: Desk = { ...heroes, ...role, ...settings };
