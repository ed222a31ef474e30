/** After every change of a hero the workshop's badge asks who could gain a star: among 300 heroes, of whom nobody can. */
import functions from '../resource/config/game/function_open_data.json';
import heroTables from '../resource/config/game/hero_data.json';
import items from '../resource/config/game/item_data.json';
import { g } from '../src/core/g.ts';
import { hero, heroIds } from '../zone/rules/heroes/heroes.ts';
import type { Bench } from './kinds.ts';
import { openGame } from './tools/game.ts';

await openGame({ hero_data_json: heroTables, item_data_json: items, function_open_data_json: functions });
g.RoleCtrl.getRoleLv = () => 100;

/** Those of 3 stars are locked: every search runs to its end. */
const kinds: Record<number, { star: number }> = heroTables.heroBase;
const nth = (id: number, baseId = heroIds[id % heroIds.length]) => hero(id, baseId, { lock_status: Number(kinds[baseId].star === 3) });
g.HeroCtrl.on20000({ resolve_flag: 0, max_num: 300, buy_count: 0, list: Array.from({ length: 300 }, (_, index) => nth(index + 1)) });

export default [
  {
    name: 'who can gain a star among 300 heroes',
    run: () => {
      if (g.TianGongLuCtrl.getHeroUpStarRed()) throw new Error('Somebody can: the search has ended early');
    },
    most: 3,
  },
] satisfies Bench[];
