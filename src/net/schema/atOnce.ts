/** The messages that the city needs. Those of all features come with them. */
import * as bag from './items/bag.ts';
import * as city from './home/city.ts';
import * as hero from './heroes/hero.ts';
import * as known from './known.ts';
import * as recharge from './shops/recharge.ts';
import * as role from './home/role.ts';
import * as settings from './home/settings.ts';
import * as welfare from './shops/welfare.ts';

for (const area of [bag, city, hero, recharge, role, settings, welfare]) {
  Object.assign(known.requests, area.requests);
  Object.assign(known.answers, area.answers);
}
