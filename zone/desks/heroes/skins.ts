import { answer, type Desk, type Feature, push, refuse } from '../../desk.ts';
import { endSkins, skinOn, skinsOf, wearSkin } from '../../rules/heroes/heroSkins.ts';
import type { Answer } from '../../../src/net/schema/index.ts';
import type { Role } from '../../role.ts';

const news = (role: Role, hero_base_id: number): Answer<20047> =>
  ({ res: 1, msg: '', hero_base_id, skin_id: skinOn(role, hero_base_id), active_skin_list: skinsOf(role, hero_base_id) });

function endWhatIsOver(role: Role, now: number) {
  for (const baseId of endSkins(role, now)) push(role, 20047, news(role, baseId));
}

const desk = {
  20045: (role, { hero_base_id }, { seconds }) => {
    endWhatIsOver(role, seconds);
    return { res: 1, msg: '', hero_base_id, active_skin_list: skinsOf(role, hero_base_id) };
  },
  20046: (role, { hero_base_id, skin_id }, { seconds }) => {
    endWhatIsOver(role, seconds);
    if (!skinsOf(role, hero_base_id).some(one => one.skin_id === skin_id)) refuse(20046, '尚未获得这件时装');
    wearSkin(role, hero_base_id, skin_id);
    return [answer(20046, { res: 1, msg: '' }), answer(20047, news(role, hero_base_id))];
  },
} satisfies Desk;

/** Skins of heroes; their items are used in the bag. */
export const heroSkins = {
  desk,
  beat(role, zone) {
    if (!role.hero_skins.some(({ expire }) => expire > 0 && expire <= zone.seconds)) return;
    endWhatIsOver(role, zone.seconds);
    zone.store.touch(role);
  },
} satisfies Feature;
