/** The board of dice: another map is laid out, with a stone for each cell and bubbles over the best. */
import functions from '../resource/config/game/function_open_data.json';
import items from '../resource/config/game/item_data.json';
import journeys from '../resource/config/game/travel_world_data.json';
import { g, openRooms } from '../src/core/g.ts';
import { tick } from '../src/engine/ticker.ts';
import { DiceUi } from '../src/features/events/dice/DiceUi.ts';
import * as screens from '../src/features/events/dice/screens.ts';
import type { Answer } from '../src/net/schema/index.ts';
import type { Bench } from './kinds.ts';
import { openGame } from './tools/game.ts';

const stage = await openGame({ function_open_data_json: functions, item_data_json: items, travel_world_data_json: journeys });
openRooms(screens);
g.RoleCtrl.roleData = { lev: 60, looks: [], every_day_charge: 0 } as any;
g.GameWorld.worldStage = stage;
// Replaced by nothing, so that testing badges takes no part in the time of the board.
g.DiceCtrl.checkRed = () => {};

/**
 * Taken off its controller, the method has lost its `this`; that is why run hands g.DiceCtrl to
 * call().
 */
const { rd20501 } = g.DiceCtrl as unknown as { rd20501(answer: Answer<20501>): void };
const screen = stage.addChild(new DiceUi());
screen.resize(720, 1280);
screen.onShow();
let maze_id = 1;

export default [
  {
    name: 'a board of dice, laid out anew',
    run: () => {
      // Goes round 1, 2, 3 and starts at 1, so the first run lays out map 2. No run gets the map
      // of the one before, which might need no new layout.
      maze_id = maze_id % 3 + 1;
      rd20501.call(g.DiceCtrl, {
        maze_id, round: 1, index: 1, max_round: 3, percent: 0, left_free_times: 5, buy_times: 0, is_show: 0, treasure_list: [{ index: 1, status: 1 }],
      });
      tick();
      stage.frame();
      // Counted after the tick and the frame. A board that is laid out only in part would
      // otherwise pass as a fast one.
      if (screen.tileGroup.children.length !== 30) throw new Error('The board lacks cells');
    },
    most: 22,
  },
] satisfies Bench[];
