import { expect, test } from 'vitest';
import { play, type Player } from '../../test/player.ts';
import { g } from '../core/g.ts';
import { funcGroup } from '../core/lists/MainConst.ts';
import { resources } from '../engine/resources/ResourceManager.ts';
import type { HangupHeroActor } from '../hangupFight/HangupHeroActor.ts';

const party = (): HangupHeroActor[] => g.EntityMgr.myActor?.getChildren() ?? [];
const places = () => party().map(({ x, y }) => [x, y]);

async function goToLand(player: Player): Promise<void> {
  g.MainCtrl.selectMainFunc(funcGroup.fight);
  await player.until('hangupUi');
}

test('the party runs from clearing to clearing, waits while nobody sees it, and begins anew at the entrance', async () => {
  const player = await play();
  await goToLand(player);
  const sceneMap = g.GameWorld.m_openSceneNode!.sceneMap!;
  const entrance = sceneMap.getSpawnPoint()!;
  expect(party()).toHaveLength(3);
  const { monsterList } = sceneMap;
  const arrivals = monsterList.map(() => false);
  for (let time = 0; time < 60_000 && arrivals.includes(false); time += 200) {
    player.hurry(200);
    const [{ x, y }] = party();
    monsterList.forEach((point, index) => arrivals[index] ||= Math.hypot(x - point.x, y - point.y) < 20);
    expect(party().every(hero => hero.roadNode?.value !== 1)).toBe(true);
  }
  expect(arrivals).toEqual(monsterList.map(() => true));
  // The camera has followed.
  const { x: left } = party()[0].localToGlobal();
  expect(left).toBeGreaterThan(0);
  expect(left).toBeLessThan(720);

  player.hurry(2500);
  g.EntityMgr.setOpenSceneVisible(false);
  player.hurry(100);
  const before = places();
  player.hurry(5000);
  expect(places()).toEqual(before);
  g.EntityMgr.setOpenSceneVisible(true);

  g.MainCtrl.selectMainFunc(funcGroup.city);
  await player.until('cityMainUi');
  expect(party()).toHaveLength(0);
  await goToLand(player);
  expect(Math.hypot(party()[0].x - entrance.x, party()[0].y - entrance.y)).toBeLessThan(200);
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
