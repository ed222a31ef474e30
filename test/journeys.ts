/** Who the wanderer can be, and when he sets out. */
import { vi } from 'vitest';
import table from '../resource/config/game/item_data.json' with { type: 'json' };
import { Role } from '../zone/role.ts';
import { enterGuild, guildsIn } from '../zone/rules/guilds/guilds.ts';
import { isHero } from '../zone/rules/heroes/heroes.ts';
import { isSingle } from '../zone/rules/items.ts';
import { contender } from './evening.ts';
import { role as veteran, saved } from './month.ts';
import { openGame, type Player } from './player.ts';

export const name = '云中鹤';

export interface Journey {
  start: Date;
  isNew?: boolean;
  /** He has played for a month, as people do. */
  isOfMonth?: boolean;
  /** What happens whenever he begins anew, and each minute. */
  onBeginning?: (player: Player) => void;
  eachMinute?: (player: Player) => void;
}

const festival = new Date(2026, 0, 12, 10);
/** Before all that happens here. */
const longAgo = new Date(2025, 10, 1).getTime() / 1000;

export const journeys = {
  new: { start: new Date(2026, 0, 5, 10), isNew: true },
  festival: { start: festival },
  feast: { start: new Date(2026, 0, 19, 10) },
  beast: { start: new Date(2026, 1, 2, 10) },
  /** Hours go by: contests begin and end. */
  contests: { start: festival, onBeginning: () => void vi.setSystemTime(Date.now() + 97 * 60_000) },
  month: { start: new Date(2026, 1, 10, 10), isOfMonth: true },
  /** On a line that drops every minute. */
  dropping: { start: festival, eachMinute: ({ zone }) => zone.sessions.forEach(session => session.cutOff()) },
} satisfies Record<string, Journey>;

export async function setOut({ start, isNew, isOfMonth }: Journey): Promise<Player> {
  const player = await openGame('', 'loginUi', isOfMonth ? { ...saved, '100001.json': JSON.stringify({ ...veteran, account: name }) } : {});
  vi.setSystemTime(start);
  if (isOfMonth) {
    await player.login(name);
    return player;
  }
  const { store } = player.zone;
  const role = store.add(Object.assign(new Role(), { account: name, zone_id: 1, name }));
  if (!isNew) {
    makeRich(role);
    store.world.open_time = longAgo;
    enterGuild(role, guildsIn(1, player.zone)[0], player.zone);
  }
  await player.login(name);
  return player;
}

/** Who has some of all that there is, and time behind him. */
function makeRich(role: Role): void {
  Object.assign(role, contender(0), {
    lev: 85, stage: 150, gold: 10_000_000, coin: 1e10, crystal: 100_000, hero_exp: 1e10, vip_exp: 200_000, reg_time: longAgo,
  });
  role.recruit([305020, 305020, 305020, 105020, 205030, 304020, 104010, 403010, 405030, 405030, 104010, 104010], { lev: 60 });
  const things = Object.keys(table.get_data).map(Number).filter(id => !isHero(id));
  role.gain(things.map(base_id => ({ base_id, num: isSingle(base_id) ? 2 : 2000 })));
}
