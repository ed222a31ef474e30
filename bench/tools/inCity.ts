/** The side of the city's benchmark that runs in the page, beside the game. */
import { Container, Sprite, Text, Texture } from 'pixi.js';
import { g } from '../../src/core/g.ts';
import { funcGroup } from '../../src/core/lists/MainConst.ts';
import { EStateGroup } from '../../src/core/world/StateMgr.ts';
import { pixi } from '../../src/engine/display/DisplayObject.ts';
import type { Stage } from '../../src/engine/Stage.ts';
import type { Scroller } from '../../src/engine/ui/Scroller.ts';
import { clock } from '../../src/engine/ticker.ts';
import { EMapT } from '../../src/features/adventures/maze/MzConst.ts';
import { stage } from '../../src/main.ts';
import { showInPage } from '../../test/inPage.ts';
import type { Result } from './compare.ts';
import { contexts, measure, timeOf } from './measure.ts';

/** Enters the city, and lets it come to rest. */
const enter = () => showInPage('cityMainUi', false);

/** The script's time of the frame in which the loading ends and the city stands, and that of a known screen. */
export async function arrive(): Promise<[ours: number, theirs: number]> {
  while (!stage) await new Promise(requestAnimationFrame);
  const { frame } = stage;
  let time = 0;
  stage.frame = function (this: Stage) {
    const wasLoading = g.StateMgr.isCurState(EStateGroup.load);
    const taken = timeOf(() => frame.call(this));
    if (wasLoading && g.StateMgr.isCurState(EStateGroup.main)) time = taken;
  };
  await enter();
  return [time, timeOf(drawKnownScreen)];
}

/** 200 pictures, and 60 words that the browser hasn't painted yet. */
export function drawKnownScreen(): void {
  const screen = new Container();
  const word = () => String.fromCharCode(...Array.from({ length: 4 }, () => 0x4e00 + Math.floor(Math.random() * 3000)));
  for (let i = 0; i < 200; i++) screen.addChild(new Sprite({ texture: Texture.WHITE, x: i * 3, y: i * 6 }));
  for (let i = 0; i < 60; i++) screen.addChild(new Text({ text: word(), style: { fontSize: 24 }, x: i % 6 * 110, y: i * 20 }));
  stage!.renderer!.render(screen);
}

/** Goes to the land of the idle campaign, and waits until all strike there; no monster falls. */
async function enterFight(): Promise<void> {
  await enter();
  g.MainCtrl.selectMainFunc(funcGroup.fight);
  const { EntityMgr } = g;
  const fighters = () => [EntityMgr.myActor, EntityMgr.enemyActor].flatMap(group => group?.getChildren() ?? []);
  while (fighters().length < 6 || !fighters().every(one => one.isAttacking)) {
    await new Promise(requestAnimationFrame);
    for (const one of EntityMgr.enemyActor?.getChildren() ?? []) one.setMaxLifeCount(1_000_000);
  }
}

/** Goes into a maze in which all stand where they may; answers what moves its map on by a finger's breadth. */
async function enterMaze(): Promise<() => void> {
  await showInPage('mzUi', false);
  const { MzCtrl, ViewMgr } = g;
  const events = Object.keys(MzCtrl.m_curModel.gConfData<object>('maze_data_json', 'maze_event_data')!).map(Number);
  const cells = Object.entries(MzCtrl.m_curModel.gMapCfg!).filter(([, row]) => row.map_type === EMapT.evt).map(([id]) => Number(id));
  const event_list = cells.map((index, place) => ({ index, event_id: events[place % events.length], status: 0, fc: 83_530, relic_list: [] }));
  MzCtrl.rd20201({
    res: 1, msg: '', layer: 1, reset_time: 0, is_activity_open: 1, open_diff: 0, is_diff: 0, event_list, relic_list: [], rent_list: [], boos_reward: [],
  });
  await new Promise(done => setTimeout(done, 3000));
  const { mapScroller } = ViewMgr.getViewByName('mzUi') as unknown as { mapScroller: Scroller };
  return () => void (mapScroller.scrollV = (mapScroller.scrollV + 15) % 1600);
}

const scenes = { city: enter, fight: enterFight, maze: enterMaze };

/** A frame of the city at rest, of the campaign's show or of a map that scrolls, beside 2,000 moving pictures. */
export async function measureFrame(name: string, most: number, scene: keyof typeof scenes = 'city'): Promise<Result> {
  const entered = await scenes[scene]();
  const move = typeof entered === 'function' ? entered : () => {};
  contexts.add(pixi(stage!).renderer.gl);
  const root = new Container({ isRenderGroup: true });
  const moving = Array.from({ length: 2000 }, () => root.addChild(new Sprite(Texture.WHITE)));
  let now = clock.now();
  clock.now = () => now;
  return measure({
    name,
    ours() {
      now += 1000 / 60;
      move();
      stage!.frame();
    },
    theirs() {
      for (let i = 0; i < moving.length; i++) {
        moving[i].position.set((now + i * 9) % 720, i % 1280);
        moving[i].rotation = now / 1000 + i;
      }
      stage!.renderer!.render(root);
    },
    most,
  });
}
