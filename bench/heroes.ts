/** The player has 300 heroes and 500 pieces of gear in his bag; one hero changes, and all badges and the list of heroes follow. */
import functions from '../resource/config/game/function_open_data.json';
import heroTables from '../resource/config/game/hero_data.json';
import weapons from '../resource/config/game/hero_weapon_data.json';
import items from '../resource/config/game/item_data.json';
import { g } from '../src/core/g.ts';
import { equipGroup, shenBingGroup, silkbagGroup, storageTypeGroup } from '../src/core/lists/BackpackConst.ts';
import { tick } from '../src/engine/ticker.ts';
import { HeroSystemUi } from '../src/features/heroes/hero/pages/HeroSystemUi.ts';
import type { Answer } from '../src/net/schema/index.ts';
import { hero, heroIds } from '../zone/rules/heroes/heroes.ts';
import type { Bench } from './kinds.ts';
import { openGame } from './tools/game.ts';

const stage = await openGame({ hero_data_json: heroTables, item_data_json: items, function_open_data_json: functions, hero_weapon_data_json: weapons });
g.RoleCtrl.getRoleInfo = () => ({ lev: 100, coin: 5000, hero_exp: 0 }) as any;

const gear = [...equipGroup, ...shenBingGroup, ...silkbagGroup];
const goods = Object.entries(items.get_data).filter(([, { group }]) => gear.includes(group)).map(([id]) => Number(id));
const bag = g.BackpackCtrl as unknown as { scmd17000(answer: Answer<17000>): void };
bag.scmd17000({ storagetype: storageTypeGroup.backpack, items: Array.from({ length: 500 }, (_, index) =>
  ({ id: index + 1, old_id: index + 1, pos: 0, base_id: goods[index % goods.length], bind: 0, quantity: 1, lev: 1, color: index % 6, exattr: [] })) });

/** The finest there is. */
const eqm_list = [1, 2, 3, 4].map(pos => ({ id: 1000 + pos, base_id: 5_017_000 + 10 * pos, pos, exattr: [] }));
/** Six of them fight; nobody can pay for a level or wear something better, so that every test of a badge runs to its end. */
const nth = (id: number, lev = 5) => hero(id, heroIds[id % heroIds.length], { lev, field_list: id <= 6 ? [{ type: 1 }] : [], eqm_list });
g.HeroCtrl.on20000({ resolve_flag: 0, max_num: 300, buy_count: 0, list: Array.from({ length: 300 }, (_, index) => nth(index + 1)) });
stage.addChild(new HeroSystemUi()).onShow();
stage.frame();
let lev = 5;

export default [
  {
    name: '100 changes of one hero among 300',
    run: () => {
      for (let change = 0; change < 100; change++) g.HeroCtrl.on20002({ flag: 1, list: [nth(3, lev++)] });
      tick();
      stage.frame();
    },
    most: 100,
  },
] satisfies Bench[];
