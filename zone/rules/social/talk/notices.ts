/** What the zone itself announces. */
import links from '../../../../resource/config/game/notice_data.json' with { type: 'json' };
import { shareToken } from '../../../../src/features/social/chat/tokens.ts';
import { push } from '../../../desk.ts';
import type { Guild } from '../../guilds/guilds.ts';
import type { Role } from '../../../role.ts';
import type { Zone } from '../../../zone.ts';

/** Where a notice shows, by its kind in the table of notices: amid the talk of the world, or on top of the game as well. */
const [news, call, rolling] = [6, 12, 11];
/** The links to where heroes are drawn, in that table. */
export const heroLinks = { recruiting: 10, feast: 9, wishes: 20, chosen: 22 } as const;
export type HeroLink = (typeof heroLinks)[keyof typeof heroLinks];
const treasures = 12;

const [amber, red, green] = ['#c2621a', '#c23b28', '#177a06'];
const coloured = (words: string, colour = amber) => shareToken('str_1', words, colour);

/** Everybody of a zone who is in the game hears it. */
function announce(type: number, msg: string, zoneId: number, zone: Zone): void {
  for (const { role } of zone.sessions) if (role?.zone_id === zoneId) push(role, 10410, { type, msg, limit: [] });
}

/** A hero of five stars has come to somebody. */
export function announceHero({ name, zone_id }: Readonly<Role>, hero: string, zone: Zone, link: HeroLink = heroLinks.recruiting): void {
  const more = shareToken('open_1', link, links[3][link].contents, green);
  announce(news, `${coloured(name)}福缘深厚，招得五星修士${coloured(hero, red)}！${more}`, zone_id, zone);
}

/** A rare silk bag lay among the treasures of a festival; the link leads to them. */
export function announceSilkBag({ name, zone_id }: Readonly<Role>, bag: string, zone: Zone): void {
  const more = shareToken('open_1', treasures, links[3][treasures].contents, green);
  announce(news, `${coloured(name)}启封东汉秘宝，得红色锦囊${coloured(bag, red)}！${more}`, zone_id, zone);
}

export function announceRecruiting({ id, name }: Guild, zoneId: number, zone: Zone): void {
  announce(call, `宗门${coloured(name)}广开山门，招纳同道！${shareToken('handle_1', 1, links[2][1].contents, green, id)}`, zoneId, zone);
}

/** What nobody should miss. */
export const proclaim = (words: string, zoneId: number, zone: Zone): void => announce(rolling, words, zoneId, zone);

/** A guild has been founded. */
export const announceFounding = ({ name, zone_id }: Readonly<Role>, guild: string, zone: Zone): void =>
  proclaim(`${coloured(name)}开山立派，宗门${coloured(guild)}今日现世！`, zone_id, zone);
