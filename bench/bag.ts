/** The open bag holds 500 entries, and changes come in a burst: each sets all marks anew, and shows on the page. */
import pieces from '../resource/config/game/comb_data.json';
import functions from '../resource/config/game/function_open_data.json';
import items from '../resource/config/game/item_data.json';
import { BagSysUi } from '../src/features/items/bag/pages/BagSysUi.ts';
import { g } from '../src/core/g.ts';
import { storageTypeGroup } from '../src/core/lists/BackpackConst.ts';
import { tick } from '../src/engine/ticker.ts';
import type { Answer } from '../src/net/schema/index.ts';
import type { Bench } from './kinds.ts';
import { openGame } from './tools/game.ts';

const stage = await openGame({ item_data_json: items, comb_data_json: pieces, function_open_data_json: functions });
g.RoleCtrl.getRoleInfo = () => ({ lev: 100 }) as any;

const kinds = Object.keys(items.get_data).map(Number);
/**
 * Kind and colour follow from the id alone: id 8 has colour 2 each time. A later entry with the
 * same id therefore differs from the earlier one in its quantity only.
 */
const entry = (id: number, quantity: number) =>
  ({ id, old_id: id, pos: 0, base_id: kinds[id % kinds.length], bind: 0, quantity, lev: 1, color: id % 6, exattr: [] });

/** The controller as the zone's answers reach it. */
const bag = g.BackpackCtrl as unknown as Record<'scmd17000' | 'scmd17001', (answer: Answer<17000>) => void>;
const storagetype = storageTypeGroup.backpack;
// Ids run from 1 to 500, while quantities start at 0. The bag is filled before the page is made,
// so the page opens on a full one.
bag.scmd17000({ storagetype, items: Array.from({ length: 500 }, (_, index) => entry(index + 1, index)) });
stage.addChild(new BagSysUi()).onShow();
stage.frame();
let quantity = 0;

export default [
  {
    name: '100 changes of an open bag of 500 entries',
    run: () => {
      // Counts on over the runs, so that an entry gets another quantity than in the run before.
      quantity++;
      // A hundred answers with one entry each, as opposed to one answer with a hundred. The single
      // tick and frame after them show what the whole burst costs.
      for (let id = 1; id <= 100; id++) bag.scmd17001({ storagetype, items: [entry(id, quantity)] });
      tick();
      stage.frame();
    },
    most: 100,
  },
] satisfies Bench[];
