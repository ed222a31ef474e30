import { skinIn } from '../../../zone/rules/heroes/heroSkins.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';

/** Puts on what the campaign and gifts have brought him. */
export function heroSkins(player: DailyPlayer): void {
  for (const { id, base_id } of [...player.role.items]) {
    const skin = skinIn(base_id);
    if (skin && player.ask(17008, { id, quantity: 1 })) player.ask(20046, { hero_base_id: skin.hero_id, skin_id: skin.skin_id });
  }
}
