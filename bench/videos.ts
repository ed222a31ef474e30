/** The hall of recorded battles: a page of twenty, each with two teams of six. */
import heroes from '../resource/config/game/hero_data.json';
import lists from '../resource/config/game/video_data.json';
import { g, openRooms } from '../src/core/g.ts';
import { tick } from '../src/engine/ticker.ts';
import { VdoMainUi } from '../src/features/contests/videos/VdoMainUi.ts';
import * as screens from '../src/features/contests/videos/screens.ts';
import { int64 } from '../src/net/int64.ts';
import type { Answer } from '../src/net/schema/index.ts';
import type { Bench } from './kinds.ts';
import { openGame } from './tools/game.ts';

const stage = await openGame({ hero_data_json: heroes, video_data_json: lists });
openRooms(screens);
g.RoleCtrl.getRoleInfo = () => ({ rid: new int64(0, 1), lev: 60 }) as any;
g.GameWorld.worldStage = stage;
// Nothing is sent, so a page's records arrive only when fill hands them over.
g.NetMgr.sendMsg = () => {};

const kinds = Object.keys(heroes.heroBase).map(Number);
/**
 * Heroes follow from the number: fighter 2 starts at kind 15 and has 5 stars, as 3 + 2 % 5.
 */
const fighter = (number: number) => ({
  role_id_1: new int64(0, number), name_1: '半盏清茶', zone_id_1: 1, lev_1: 60, fc_1: 200_000 + number, rank_1: number, dan: 0, ga_list_1: [],
  hero_list_1: [1, 2, 3, 4, 5, 6].map(pos => ({ pos, base_id: kinds[(number * 7 + pos) % kinds.length], lev: 60, star: 3 + number % 5, wake_lev: 0 })),
});
/**
 * Record 0 pits fighters 2 and 3, record 19 fighters 40 and 41; number 1 is the player's own id.
 */
const record_list = Array.from({ length: 20 }, (_, index): Answer<14040>['record_list'][number] => ({
  record_id: new int64(0, index), type: 2, combat_type: 0, time: 1_800_000_000 + index, round_now: 3, max_round: 15, result: 1 + index % 2,
  play_num: index, share_num: index, like_num: index, had_liked: 0, had_stored: 0, fighter_list: [fighter(2 * index + 2), fighter(2 * index + 3)],
}));
const hall = g.VdoCtrl as unknown as { rv14040(answer: Answer<14040>): void };
const screen = stage.addChild(new VdoMainUi());
screen.resize(720, 1280);
screen.onShow();
screen.selectTab(1);
g.VdoCtrl.pageSelect(1);

const draw = () => {
  tick();
  stage.frame();
};
const fill = () => {
  hall.rv14040({ res: 1, msg: '', id: 201, record_list });
  draw();
};
const page = screen.getChildByName('cp4') as screens.VdoChildUi['cp4'];
// Gives the page its records before the scrolling benchmark, which fills nothing itself.
fill();

export default [
  {
    name: 'a page of 20 recorded battles opened',
    run: () => {
      g.VdoCtrl.pageSelect(1);
      draw();
      fill();
    },
    most: 16,
  },
  {
    name: 'a frame of scrolling through 20 recorded battles',
    run: () => {
      // Moves 60 a frame and is back at its starting point after 100 frames.
      page.scrollV = (page.scrollV + 60) % 6000;
      draw();
    },
    most: 5.5,
  },
] satisfies Bench[];
