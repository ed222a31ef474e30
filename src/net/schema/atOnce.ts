/** The messages that the city needs. Those of all features come with them. */
import * as bag from './bag.ts';
import * as city from './city.ts';
import * as hero from './hero.ts';
import * as known from './known.ts';
import * as recharge from './recharge.ts';
import * as role from './role.ts';
import * as settings from './settings.ts';
import * as welfare from './welfare.ts';

for (const area of [bag, city, hero, recharge, role, settings, welfare]) {
  Object.assign(known.requests, area.requests);
  Object.assign(known.answers, area.answers);
}
