/** The chat, where each line has five living faces. */
import faces from '../resource/config/game/face_data.json';
import functions from '../resource/config/game/function_open_data.json';
import items from '../resource/config/game/item_data.json';
import { g, openRooms } from '../src/core/g.ts';
import { tick } from '../src/engine/ticker.ts';
import { int64 } from '../src/net/int64.ts';
import { ChatData } from '../src/features/social/chat/ChatData.ts';
import { ChatChannel } from '../src/features/social/chat/MsgEumn.ts';
import * as screens from '../src/features/social/chat/screens.ts';
import type { Bench } from './kinds.ts';
import { openGame } from './tools/game.ts';

/**
 * Taken before openGame, and loadIcon after it: each holds what fetch is at that moment. Swapping
 * these lines would change where the faces come from.
 */
const loadNow = globalThis.fetch;
const stage = await openGame({ face_data_json: faces, item_data_json: items, function_open_data_json: functions });
const loadIcon = globalThis.fetch;
openRooms(screens);
// Addresses with /face/ go to the earlier fetch, the others to the one that was in place after
// openGame.
globalThis.fetch = (address, options) => `${address}`.includes('/face/') ? loadNow(address, options) : loadIcon(address, options);
const role = { rid: new int64(0, 1), guild_id: new int64(0, 1), lev: 100, reg_pf: 'inside', zone_id: 1 };
g.RoleCtrl.getRoleInfo = () => role as any;
// The clock stands still, so that times don't differ between runs.
g.NetMgr.getTime = () => 1_800_000_000;
g.GameWorld.worldStage = stage;

const chat = g.ChatCtrl.getCurlModel();
const words = '今晚谁去打年兽[#1][#2]前排还缺一位肉厚的道友[#3]来的点我头像[#4][#5]';
let count = 0;
/**
 * The speaker's number is 2 + count % 9, hence 2 to 10, and never the player's own 1. The first
 * line comes from 3, the ninth from 2. count is raised while rid is made, so timeInfo further on
 * already has the new value.
 */
const say = () => chat.ShowMsg(Object.assign(new ChatData(), {
  channel: ChatChannel.World, rid: new int64(0, 2 + ++count % 9), name: '苏打汽水', lev: 40, msg: words, timeInfo: count,
}));

for (let line = 0; line < 20; line++) say();
// Chosen before the screen is made, so that it finds the channel set when it opens.
chat.channelSelect = chat.gChannelList.indexOf(ChatChannel.World);
const screen = stage.addChild(new screens.ChatMainUi());
screen.resize(720, 1280);
screen.onShow();
const draw = () => {
  tick();
  stage.frame();
};
/** The faces come one after another. */
for (let frame = 0; frame < 100; frame++) {
  draw();
  // A real pause of 30 ms, at least three seconds over the loop: loading goes on only while this
  // code waits.
  await new Promise(resolve => setTimeout(resolve, 30));
}

const tabOf = (channel: number) => chat.gChannelList.indexOf(channel);

export default [
  {
    name: 'the tab 世界 opened with 20 lines of five faces each',
    run: () => {
      // Leaves the tab and draws, so that selecting it again is a real change. Both switches and
      // both frames count towards the limit.
      screen.selectTab(tabOf(ChatChannel.System));
      draw();
      screen.selectTab(tabOf(ChatChannel.World));
      draw();
    },
    most: 15,
  },
  {
    name: 'a hundred lines heard at once in the open chat',
    run: () => {
      for (let line = 0; line < 100; line++) say();
      // One tick and one frame for the hundred lines together, not one for each.
      draw();
    },
    most: 20,
  },
] satisfies Bench[];
