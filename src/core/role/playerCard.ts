import type { Answer } from '../../net/schema/index.ts';
import { g } from '../g.ts';
import { ADDITION_ATTR_LIST } from './attributes.ts';

/** How many heroes a line-up has. */
const places = [1, 2, 3, 4, 5, 6];

/** Another player, as his card shows him. */
export interface PlayerCard extends ReturnType<typeof playerCard> {}

export function playerCard(answer: Answer<12064>) {
  const { rid: id, platform, zone_id, name, sex, lev, fc, guild_name: guild, realm_lev, looks, pos_list, ga_list } = answer;
  return {
    id, platform, zone_id, name, sex, lev, fc, guild, realm_lev, looks, pos_list,
    friendType: g.FriendCtrl.getFriendType(id),
    hero_list: lineUp(answer),
    godAnimalList: ga_list,
  };
}

/** The hero of each place, with what the player's guild adds to its career; none where nobody stands. */
function lineUp({ hero_list, pos_list, guild_skill_list }: Answer<12064>) {
  const levels = new Map(guild_skill_list.map(({ career, lev }) => [career, lev]));
  return places.map(place => {
    const stands = pos_list.find(one => one.pos === place);
    const hero = stands && hero_list.find(one => one.id === stands.id);
    if (!hero) return undefined;
    const guildSkill = { key: ADDITION_ATTR_LIST[hero.career - 1], value: levels.get(hero.career) ?? 0 };
    return g.HeroCtrl.get20001Data(hero, false, [guildSkill]);
  });
}
