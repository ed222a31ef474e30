import { type Desk, type Feature, isRepeated, refuse } from '../../desk.ts';
import { destinyLevel, destinyList, isOffered, masterLevels } from '../../rules/heroes/destiny.ts';
import { heroOf } from '../../rules/heroes/heroes.ts';

const desk = {
  31901: (role, _, zone) => destinyList.list(role, zone),
  31902: role => {
    const next = masterLevels[role.destiny_master + 1] ?? refuse(31902, '天命大师已满级');
    if (destinyLevel(role) < next.need_all_hero_lv) refuse(31902, `所有修士达到${next.need_all_hero_lv}级时可激活`);
    return { res: 1, msg: '', destiny_big_lev: ++role.destiny_master };
  },
  20072: (role, { id, pos_talent_list }) => {
    const hero = heroOf(role, id, 20072);
    const places = pos_talent_list.map(({ pos }) => pos);
    if (!places.length || isRepeated(places) || !pos_talent_list.every(one => isOffered(hero, one))) refuse(20072, '该修士暂无此神通');
    const kept = hero.pos_talent_list.filter(({ pos }) => !places.includes(pos));
    hero.pos_talent_list = [...kept, ...pos_talent_list].sort((one, other) => one.pos - other.pos);
    return { res: 1, msg: '', pos_talent_list: hero.pos_talent_list };
  },
} satisfies Desk;

/** Destiny, and god powers. */
export const destiny = { desk, tell: destinyList.tell, missed: destinyList.missed } satisfies Feature;
