import { expect, test, vi } from 'vitest';
import { openHeroTab } from '../../../../../test/heroTab.ts';
import { play } from '../../../../../test/player.ts';
import { hero } from '../../../../../zone/rules/heroes/heroes.ts';
import { g } from '../../../../core/g.ts';

/** The last of them can have twenty stars. */
const kinds = [205010, 204030, 103010, 304020, 305020, 405030];
const team = (levels: number[]) => levels.map((lev, index) => hero(index + 1, kinds[index], { lev, star: 5, stage: 3 }));

test('the six best raise the master level once they have reached it together; the mark shows that by itself, and goes out', async () => {
  const player = await play({ lev: 30, coin: 1e6, hero_exp: 1e6, heroes: team([25, 24, 23, 22, 21, 9]) });
  g.HeroCtrl.opHSysUi();
  await player.until('heroSystemUi');
  const mark = () => player.sees('heroSystemUi', 'shenWuRed');
  expect(mark()).toBe(false);
  await player.tap('heroSystemUi', 'shenWuGp');
  await player.until('heroDestinyUi');
  expect([player.read('heroDestinyUi', 'levelLabel'), player.read('heroDestinyUi', 'masterLabel')]).toEqual(['天命等级：9级', '0级']);
  const tips = vi.spyOn(g.ViewMgr, 'showTips');
  await player.tap('heroDestinyUi', 'riseGroup');
  expect(tips.mock.calls.at(-1)?.[0]).toBe('所有修士达到10级时可激活天命大师1级');
  g.HeroCtrl.send31902();
  await player.wait(100);
  expect([player.role.destiny_master, tips.mock.calls.at(-1)?.[0]]).toEqual([0, '所有修士达到10级时可激活']);

  // Who holds the others back is a tap away.
  await player.tap('heroDestinyUi', 'heroGroup.gpMod5');
  await player.until('heroMainUi');
  await player.tap('infoui', 'btnGroup');
  await player.answer(20004);
  await player.tap('heroMainUi', 'closeBtn');
  await player.wait(600);
  expect([player.sees('heroDestinyUi', 'riseRed'), player.read('heroDestinyUi', 'levelLabel')]).toEqual([true, '天命等级：14级']);
  const before = player.role.heroes.map(({ fc }) => fc);
  await player.tap('heroDestinyUi', 'riseGroup');
  await player.answer(31902);
  expect([player.read('heroDestinyUi', 'masterLabel'), player.sees('heroDestinyUi', 'riseRed')]).toEqual(['1级', false]);
  expect(player.role.heroes.every(({ fc }, index) => fc > before[index])).toBe(true);
  await player.tap('heroDestinyUi', 'closeBtn');
  await player.wait(600);
  expect(mark()).toBe(false);
});

test('after the last master level there is nothing left to do', async () => {
  const player = await play({ lev: 130, heroes: team([130, 130, 130, 130, 130, 130]), destiny_master: 12 });
  g.HeroCtrl.opHeroDestinyUi();
  await player.until('heroDestinyUi');
  expect([player.read('heroDestinyUi', 'riseBtn'), player.sees('heroDestinyUi', 'hintLabel'), player.sees('heroDestinyUi', 'riseRed')]).toEqual(['已满级', false, false]);
});

test('a hero of seventeen stars has two god powers: the player chooses both, and nothing of a closed place', async () => {
  const heroes = [hero(1, kinds[5], { lev: 100, star: 17, stage: 5, field_list: [{ type: 1 }] })];
  const player = await play({ lev: 90, heroes, lineups: { 1: [{ pos: 1, id: 1 }] } });
  const tab = await openHeroTab(player, 1, 'GodPower');
  const marks = () => [0, 1, 2].map(place => player.sees('GodPower', `skillList.${place}.redImg`));
  expect([marks(), player.sees('heroMainUi', `${tab}.redImg`), player.read('GodPower', 'skillList.2.openLb')]).toEqual([[true, true, false], true, '绝世3星激活']);
  await player.tap('GodPower', 'skillList.0');
  await player.until('heroGodPowerChangeUi');
  const tips = vi.spyOn(g.ViewMgr, 'showTips');
  await player.tap('heroGodPowerChangeUi', 'itemList.2.itemList.0');
  expect([tips.mock.calls.at(-1)?.[0], player.read('heroGodPowerChangeUi', 'skillNameLb')]).toEqual(['该修士暂无此神通', '焚天']);
  await player.tap('heroGodPowerChangeUi', 'itemList.0.itemList.1');
  await player.tap('heroGodPowerChangeUi', 'itemList.1.itemList.2');
  const { fc } = player.role;
  await player.tap('heroGodPowerChangeUi', 'saveBtn');
  await player.answer(20072);
  await player.wait(600);
  expect(player.role.heroes[0].pos_talent_list).toEqual([{ pos: 1, talent_id: 102 }, { pos: 2, talent_id: 203 }]);
  expect([player.sees('heroGodPowerChangeUi'), marks(), player.sees('heroMainUi', `${tab}.redImg`), player.role.fc > fc]).toEqual([false, [false, false, false], false, true]);
  await player.tap('GodPower', 'skillList.0');
  await player.until('heroGodPowerSkillTipsUi');
  expect(player.read('heroGodPowerSkillTipsUi', 'skillNameLb')).toBe('负岳');
  for (const [pos, talent_id] of [[3, 301], [1, 301], [9, 101]]) g.HeroCtrl.send20072(1, [{ pos, talent_id }]);
  await player.wait(200);
  expect(player.role.heroes[0].pos_talent_list).toHaveLength(2);
});

test('resonance tells of both who belong together, and of one who is enough for himself', async () => {
  const player = await play({ heroes: [hero(1, 103010), hero(2, 305010)] });
  g.HeroCtrl.opHeroResonanceUi(g.HeroCtrl.getHeroDataByHeroId(1)!);
  await player.until('heroResonanceUi');
  const names = () => [0, 1].map(place => player.sees('heroResonanceUi', `member${place}`) && player.read('heroResonanceUi', `member${place}.name`));
  expect(names()).toEqual(['石万仞', '青石翁']);
  g.HeroCtrl.opHeroResonanceUi(g.HeroCtrl.getHeroDataByHeroId(2)!);
  expect(names()).toEqual(['陆沉舟', false]);
});
