/** What heroes have by other means than level, stage and star: shown power and battles both take it from here. */
import type { AttributeMap } from '../src/core/role/AttrNameConst.ts';
import type { HeroInfo } from '../src/net/schema/hero.ts';
import { handbookGains } from './handbook.ts';
import { starStagesOf, together } from './heroes.ts';
import { jadeGains } from './jade.ts';
import type { Role } from './role.ts';
import { sealGains } from './seals.ts';
import { silkGains } from './silkBags.ts';

/** What a player has for all his heroes alike. A feature that gives them something adds a line here. */
const common: ((role: Readonly<Role>) => AttributeMap)[] = [handbookGains];

/** What a hero has for itself: what it wears, or what its career or faction brings it. Or here. */
const own: ((hero: HeroInfo, role: Readonly<Role>) => AttributeMap)[] = [starStagesOf, silkGains, jadeGains, sealGains];

/** Answers for each hero of a player what it has; what is common to all is reckoned once. */
export function gainsOf(role: Readonly<Role>): (hero: HeroInfo) => AttributeMap {
  const shared = common.map(gains => gains(role));
  return hero => together(...shared, ...own.map(gains => gains(hero, role)));
}
