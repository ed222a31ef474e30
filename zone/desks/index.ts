/** All desks of the zone: a feature adds its own here. */
import { join } from '../../src/core/utils/join.ts';
import type { Desk } from '../desk.ts';
import { animalWheel } from './animalWheel.ts';
import { arena } from './arena.ts';
import { bag } from './bag.ts';
import { battles } from './battles.ts';
import { cardDraws } from './cardDraws.ts';
import { chat } from './chat.ts';
import { city } from './city.ts';
import { combining } from './combining.ts';
import { developer } from './developer.ts';
import { guides } from './guides.ts';
import { handbook } from './handbook.ts';
import { hangup } from './hangup.ts';
import { heroes } from './heroes.ts';
import { heroLevels } from './heroLevels.ts';
import { lineups } from './lineups.ts';
import { looks } from './looks.ts';
import { magicWeapons } from './magicWeapons.ts';
import { office } from './office.ts';
import { rankings } from './rankings.ts';
import { recharge } from './recharge.ts';
import { reports } from './reports.ts';
import { recruit } from './recruit.ts';
import { recruitEvents } from './recruitEvents.ts';
import { role } from './role.ts';
import { settings } from './settings.ts';
import { shops } from './shops.ts';
import { starDesk } from './stars.ts';
import { survey } from './survey.ts';
import { treasureHunt } from './treasureHunt.ts';
import { weaponPool } from './weaponPool.ts';
import { weixin } from './weixin.ts';
import { welfare } from './welfare.ts';

export { login as gate } from './login.ts';

export const desk: Desk = join(
  animalWheel,
  arena,
  bag,
  battles,
  cardDraws,
  chat,
  city,
  combining,
  developer,
  guides,
  handbook,
  hangup,
  heroes,
  heroLevels,
  lineups,
  looks,
  magicWeapons,
  office,
  rankings,
  recharge,
  recruit,
  recruitEvents,
  reports,
  role,
  settings,
  shops,
  starDesk,
  survey,
  treasureHunt,
  weaponPool,
  weixin,
  welfare,
);
