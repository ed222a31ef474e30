/** The side of the battles' benchmark that runs in the page, beside the game. */
import { g } from '../../src/core/g.ts';
import { ERoundFightType, SPEED_3_VIP_LEVEL } from '../../src/core/lists/FightConst.ts';
import { funcGroup } from '../../src/core/lists/MainConst.ts';
import { ViewConst } from '../../src/core/view/ViewConst.ts';
import { clock } from '../../src/engine/ticker.ts';
import { stage } from '../../src/main.ts';
import { withAnimals } from '../../test/companions.ts';
import { showInPage } from '../../test/inPage.ts';
import { fight } from '../../zone/battle/fight.ts';
import { sideOfUnit } from '../../zone/battle/lineups.ts';
import { texturesLeft } from './used.ts';

/** Two units of six heroes, of whom nearly every one does something else. Animals strike along with both. */
const units = [900011, 900012];
const level = 60;

const pause = (ms: number) => new Promise(ready => setTimeout(ready, ms));

export async function enter(): Promise<void> {
  await showInPage('cityMainUi', false);
  await new Promise<void>(done => g.LoadCtrl.whenScreensLoaded(done));
  // Who plays at this speed has come a long way.
  const role = g.RoleCtrl.getRoleInfo()!;
  g.NetMgr.sendMsg(10110, { cmd: `设等级 ${level}` });
  while (role.lev !== level) await pause(50);
  role.vip_lev = SPEED_3_VIP_LEVEL;
  g.GlobalCtrl.updateFightSpeed();
  g.GlobalCtrl.curSpeedIndex = g.GlobalCtrl.maxSpeedIndex;
  // The jump opens nearly all features at once, which ask the zone, and load: who plays on has that behind him.
  await pause(4000);
}

/** Plays a battle frame by frame, by a clock of its own: however busy the machine is, it sees the same frames. */
export async function playBattle(span = 1000 / stage!.frameRate): Promise<void> {
  const { frame } = stage!;
  const { now: realTime } = clock;
  let now = realTime();
  clock.now = () => now;
  stage!.frame = () => {};
  const draw = () => {
    now += span;
    frame.call(stage!);
  };
  const [attackers, defenders] = units.map(sideOfUnit).map(withAnimals);
  g.FightCtrl.recvFightFrame(fight({ type: ERoundFightType.test, scene: 1, sides: [attackers, defenders], seed: 1 }).report);
  while (!g.EntityMgr.getIsFighting() || !g.RoundFightAiMgr.frame) {
    draw();
    await pause(20);
  }
  while (g.EntityMgr.getIsFighting()) {
    await new Promise<void>(done => {
      // The browser's trace knows it by this name.
      setTimeout(function battleFrame() {
        draw();
        done();
      }, 1);
    });
  }
  const ahead = now - realTime();
  clock.now = () => realTime() + ahead;
  stage!.frame = frame;
  await pause(1000);
  for (const name of [ViewConst.fightSuccessUi, ViewConst.fightFailUi]) g.ViewMgr.closeView(name);
  await pause(500);
}

/** Plays so many battles, and answers how many textures there are afterwards. */
export async function texturesAfter(battles: number): Promise<number> {
  const hurried = 100;
  while (battles--) await playBattle(hurried);
  // A battle leads back to the idle land, where other monsters and effects come and go by themselves.
  g.MainCtrl.selectMainFunc(funcGroup.city);
  await pause(500);
  return texturesLeft();
}
