import { expect, test, vi } from 'vitest';
import { play } from '../../../../test/player.ts';
import { hero } from '../../../../zone/rules/heroes/heroes.ts';
import { BonesAni } from '../../../res/BonesAni.ts';

const [city, vein, choice, result, removal, question] = ['cityMainUi', 'dgnUi', 'dgnSel', 'dgnRslt', 'dgnDmt', 'aletNormalUi'];

test('a medallion in the city leads to the vein: it lifts a hero, lets him go, opens a slot, and rises once it is activated', async () => {
  vi.spyOn(BonesAni.prototype, 'loadBones').mockImplementation(() => {});
  const levels = [100, 95, 90, 85, 82, 80];
  const player = await play({
    lev: 70, stage: 120, gold: 1000, hero_exp: 1e6, coin: 1e6, heroes: [
      ...[305020, 105020, 205030, 304020, 104010, 403010].map((id, place) => hero(place + 1, id, { lev: levels[place], star: 9, stage: 5 })),
      hero(7, 405010, { lev: 1, star: 5 }), hero(8, 203010, { lev: 12, star: 3 }),
    ], lineups: { 1: [1, 2, 3, 4, 5, 6].map(id => ({ pos: id, id })) },
  });
  const level = (slot: number) => player.read(vein, `slotList.${slot}.head.levTxt`);
  await player.tap(city, 'dgnGroup');
  await player.until(vein);
  await player.wait(500);
  expect([player.read(vein, 'levelLb'), player.read(vein, 'countLb')]).toEqual(['龙脉等级：80', '0/2']);

  await player.tap(vein, 'slotList.0');
  await player.until(choice);
  await player.wait(500);
  await player.tap(choice, 'heroList.0');
  await player.tap(choice, 'okBtn');
  await player.until(result);
  await player.wait(500);
  expect([player.read(result, 'oldLb'), player.read(result, 'newLb'), level(0)]).toEqual(['1级', '80级', '80']);
  await player.touchAt(360, 1200);
  await player.wait(500);

  await player.tap(vein, 'addBtn');
  await player.until(question);
  await player.tap(question, 'okBtn');
  await player.answer(12601);
  expect([player.read(vein, 'countLb'), player.role.gold]).toEqual(['1/3', 900]);

  await player.tap(vein, 'activeBtn');
  await player.answer(12601);
  await player.wait(5000);
  expect([player.read(vein, 'levelLb'), player.read(vein, 'countLb'), level(0), level(5), level(6)]).toEqual(['龙脉等级：80/180', '7/9', '100', '80', '80']);
  await player.tap(vein, 'upBtn');
  await player.answer(12601);
  expect([player.read(vein, 'levelLb'), level(5)]).toEqual(['龙脉等级：81/180', '81']);

  await player.tap(vein, 'slotList.6');
  await player.until(removal);
  await player.wait(500);
  await player.tap(removal, 'okBtn');
  await player.answer(12603);
  expect([player.role.heroes[6].lev, player.read(vein, 'countLb'), player.read(vein, 'slotList.6.timeLb')]).toEqual([1, '6/9', expect.stringMatching(/^12:00:0[01]$/)]);
});
