import { expect, test } from 'vitest';
import { play, type Player } from '../../../../test/player.ts';
import { g } from '../../../core/g.ts';
import { funcGroup } from '../../../core/lists/MainConst.ts';
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import { Image } from '../../../engine/display/Image.ts';
import { resources } from '../../../engine/resources/ResourceManager.ts';
import { runningSkeletons } from '../../../engine/skeleton/running.ts';
import { runningTweens } from '../../../engine/tween.ts';
import type { HangupHeroActor } from '../../land/idleFight/HangupHeroActor.ts';
import { RoadNodeVale } from '../../land/roads/RoadNode.ts';

const party = (): HangupHeroActor[] => g.EntityMgr.myActor?.getChildren() ?? [];
const places = () => party().map(({ x, y }) => [x, y]);

async function goToLand(player: Player): Promise<void> {
  g.MainCtrl.selectMainFunc(funcGroup.fight);
  await player.until('hangupUi');
}

const monsters = (): HangupHeroActor[] => g.EntityMgr.enemyActor?.getChildren() ?? [];
const seesMap = () => g.GameWorld.m_openSceneNode!.sceneMap!;

test('the party beats monsters at one clearing after the other, and awards fly into the income', async () => {
  const player = await play();
  await goToLand(player);
  const { monsterList, topLayer } = seesMap();
  expect(party()).toHaveLength(3);
  const visited: number[] = [];
  let awards = 0;
  let flying = 0;
  for (let time = 0; time < 120_000 && visited.length <= monsterList.length; time += 100) {
    await player.wait(100);
    const { x, y } = g.EntityMgr.enemyActor!;
    const point = monsterList.findIndex(one => one.x === x && one.y === y);
    if (monsters().length === 3 && visited.at(-1) !== point) visited.push(point);
    awards = Math.max(awards, topLayer.numChildren);
    flying = Math.max(flying, g.ViewMgr.getViewByName('hangupUi')!.children.filter(one => one instanceof Image && `${one.source}`.startsWith('tubiao_')).length);
  }
  // The first one is passed by on the way in.
  expect(visited).toEqual([...monsterList.keys()].map(index => (index + 1) % monsterList.length).concat(1));
  expect([awards, flying].map(count => count > 0)).toEqual([true, true]);
  // The camera has followed.
  const { x: left } = party()[0].localToGlobal();
  expect(left).toBeGreaterThan(0);
  expect(left).toBeLessThan(720);
});

test('the heroes stay together, each in his own place, and strike whom they face from nearby', async () => {
  const player = await play();
  await goToLand(player);
  const blows: { distance: number; isFacing: boolean }[] = [];
  const spreads: number[] = [];
  const pairs = { all: 0, hidden: 0 };
  const still = new Map<HangupHeroActor, { x: number; y: number; since: number }>();
  let longest = 0;
  let isOnRoads = true;
  for (let time = 0; time < 300_000; time += 200) {
    await player.wait(20);
    player.hurry(180);
    const heroes = party();
    for (const one of heroes) {
      one.setMtCallback(() => {
        const { target } = one;
        if (target) blows.push({ distance: Math.hypot(target.x - one.x, target.y - one.y), isFacing: target.x > one.x === one.dirIsRight() });
      });
      const { x, y, since } = still.get(one) ?? { since: time };
      still.set(one, { x: one.x, y: one.y, since: x === one.x && y === one.y ? since : time });
      longest = Math.max(longest, time - since);
    }
    const others = heroes.flatMap((one, index) => heroes.slice(index + 1).map(other => ({ x: Math.abs(one.x - other.x), y: Math.abs(one.y - other.y) })));
    spreads.push(Math.max(...others.map(({ x, y }) => Math.hypot(x, y))));
    pairs.all += others.length;
    pairs.hidden += others.filter(({ x, y }) => x < 50 && y < 50).length;
    isOnRoads &&= [...heroes, ...monsters()].every(one => one.isMoving || one.roadNode?.value !== RoadNodeVale.unwalkable);
  }
  expect(Math.max(...spreads)).toBeLessThan(550);
  expect(longest).toBeLessThan(12_000);
  expect(pairs.hidden / pairs.all).toBeLessThan(.08);
  expect(isOnRoads).toBe(true);
  expect(blows.length).toBeGreaterThan(100);
  expect(blows.filter(one => one.distance > 300 || !one.isFacing).length / blows.length).toBeLessThan(.03);
});

test('whoever leaves the land in mid-fight leaves nobody there, and finds the party at the entrance', async () => {
  const player = await play();
  await goToLand(player);
  const entrance = seesMap().getSpawnPoint()!;
  const leave = async () => {
    g.MainCtrl.selectMainFunc(funcGroup.city);
    await player.until('cityMainUi');
    await player.wait(3000);
    expect([party().length, monsters().length, g.EntityMgr.isHangUping]).toEqual([0, 0, false]);
  };
  for (const moment of [0, 300, 700, 4000, 7000]) {
    await player.wait(moment);
    await leave();
    await goToLand(player);
    expect(party()).toHaveLength(3);
    expect(Math.hypot(party()[0].x - entrance.x, party()[0].y - entrance.y)).toBeLessThan(200);
  }
  // A battle takes the place of the show, and gives it back.
  await player.wait(3000);
  g.HangupCtrl.pauseHangUp = true;
  await player.wait(3000);
  expect([party().length, monsters().length]).toEqual([0, 0]);
  g.HangupCtrl.pauseHangUp = false;
  expect([party().length, monsters().length]).toEqual([3, 3]);
  // What covers the land stops it.
  g.EntityMgr.setOpenSceneVisible(false);
  await player.wait(100);
  const before = places();
  await player.wait(2000);
  expect(places()).toEqual(before);
});

test('an hour of it leaves nothing behind', async () => {
  const player = await play();
  await goToLand(player);
  const count = (one: DisplayObject): number => one.children.reduce((sum, child) => sum + count(child), 1);
  const most = { objects: 0, tweens: 0, skeletons: 0 };
  for (let seconds = 0; seconds < 3600; seconds += 5) {
    // What new monsters need comes meanwhile.
    await player.wait(50);
    player.hurry(4950, 300);
    most.objects = Math.max(most.objects, count(seesMap()));
    most.tweens = Math.max(most.tweens, runningTweens());
    most.skeletons = Math.max(most.skeletons, runningSkeletons());
  }
  const fights = g.HangupCtrl.crtFightMonsterIndex;
  expect(fights).toBeGreaterThan(200);
  expect(most.objects).toBeLessThan(300);
  expect(most.tweens).toBeLessThan(30);
  expect(most.skeletons).toBe(6);
});

test('a land that can\'t be had is asked for again when the tab is chosen', async () => {
  const player = await play();
  resources.destroy(g.ResMgr.getResAbsolutePath('assets/map/1/1.json'));
  const { fetch } = globalThis;
  globalThis.fetch = async (address, options) =>
    `${address}`.includes('map/1/1.json') ? new Response('', { status: 404 }) : fetch(address, options);
  await goToLand(player);
  expect(party()).toHaveLength(0);
  expect(player.complaints.splice(0)).toEqual([expect.stringContaining('has failed to load')]);
  globalThis.fetch = fetch;
  await goToLand(player);
  expect(party()).toHaveLength(3);
});

test('a hero runs to his target and strikes until it has fallen, wherever the group has put it', async () => {
  const player = await play();
  await goToLand(player);
  const { EntityMgr, HangupCtrl } = g;
  // The show makes way.
  HangupCtrl.canPrepare = false;
  EntityMgr.finishHangupFight();
  const [hero] = party();
  const point = EntityMgr.getMonsterList()![0];
  EntityMgr.addHangupMonster(1, hero.getBaseId(), 10);
  EntityMgr.addHangupMonster(3, hero.getBaseId(), 10);
  EntityMgr.fixHangupOrientate(point, true);
  const [front, back] = EntityMgr.enemyActor!.getChildren()!;
  expect([front, back].map(({ x, y }) => [x - point.x, y - point.y])).toEqual([[0, 100], [-100, 0]]);
  const fallen: HangupHeroActor[] = [];
  const hits: number[] = [];
  front.setMaxLifeCount(3);
  front.setRemoveCallback(one => fallen.push(one));
  hero.setMtCallback(() => hits.push(fallen.length));
  hero.attackHero(front);
  for (let time = 0; time < 30_000 && !fallen.length; time += 200) player.hurry(200);
  player.hurry(3000);
  expect([fallen, hits, hero.isInFighting()]).toEqual([[front], [0, 0, 0], false]);
  expect(EntityMgr.enemyActor!.getCanAtkedChildren()).toEqual([back]);
});
