import type { Answer } from '../../net/schema/index.ts';
import { g, tell } from '../g.ts';
import { ADDITION_ATTR_LIST } from './attributes.ts';

/** How many heroes a line-up has. */
const places = [1, 2, 3, 4, 5, 6];

/** Another player, as his card shows him. */
export interface PlayerCard extends ReturnType<typeof playerCard> {}

export function playerCard(answer: Answer<12064>) {
  const { rid: id, platform, zone_id, name, sex, lev, fc, guild_name: guild, realm_lev, looks, pos_list, ga_list, kfdan_level } = answer;
  return {
    id, platform, zone_id, name, sex, lev, fc, guild, realm_lev, looks, pos_list,
    /** The tier on the ladder of seasons. */
    danName: tell('KfLolCtrl', 'getDanInfo', kfdan_level)?.name ?? '无',
    friendType: g.FriendCtrl.getFriendType(id),
    hero_list: lineUp(answer),
    godAnimalList: ga_list,
  };
}

/** A hero of somebody else, with what that player's guild adds to its career. */
export function heroOfOther(hero: Answer<12064>['hero_list'][number], guildSkills: Answer<12064>['guild_skill_list']) {
  const value = guildSkills.findLast(({ career }) => career === hero.career)?.lev ?? 0;
  return g.HeroCtrl.get20001Data(hero, false, [{ key: ADDITION_ATTR_LIST[hero.career - 1], value }]);
}

/** The hero of each place; none where nobody stands. */
export function lineUp({ hero_list, pos_list, guild_skill_list }: Pick<Answer<12064>, 'hero_list' | 'pos_list' | 'guild_skill_list'>) {
  return places.map(place => {
    const stands = pos_list.find(one => one.pos === place);
    const hero = stands && hero_list.find(one => one.id === stands.id);
    return hero && heroOfOther(hero, guild_skill_list);
  });
}
