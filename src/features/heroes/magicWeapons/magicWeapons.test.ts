import { expect, test } from 'vitest';
import { play } from '../../../../test/player.ts';
import { hero } from '../../../../zone/rules/heroes/heroes.ts';
import { item } from '../../../../zone/rules/items.ts';
import { g } from '../../../core/g.ts';

/** For attack, defence and support, of the lowest grade, and what stands in for them. */
const [needle, charm, incense, fragment] = [3400010, 3400110, 3400210, 1001210];
const line = { field_list: [{ type: 1 }] };
const bag = (...owned: [baseId: number, quantity: number][]) => owned.map(([baseId, quantity], index) => item(900 + index, baseId, { quantity }));
const [main, rise, choice] = ['magicWeaponBookMainUi', 'magicWeaponUpStarUi', 'magicWeaponChoiceUi'];

test('助阵 leads to the book, where a tap activates a weapon; chosen material raises it; book and resonance go up, and all heroes gain', async () => {
  const player = await play({
    lev: 28, stage: 41, heroes: [hero(1, 205010, line)], last_hero_id: 1, items: bag([needle, 5], [charm, 1], [fragment, 1]), magic_weapons: [{ item_id: incense, star: 0 }],
  });
  const tips: string[] = [];
  g.ViewMgr.showTips = tip => void tips.push(`${tip}`);
  const power = () => player.role.heroes[0].fc;
  const powers = [power()];
  await player.wait(1000);
  expect(player.sees('mainUpUi', 'funcRed3')).toBe(true);
  await player.tap('mainUpUi', 'funcBtn3');
  await player.until('zhuZhenUi');
  expect(player.sees('zhuZhenUi', 'cp1.red')).toBe(true);
  await player.tap('zhuZhenUi', 'cp1');
  await player.until(main);
  const marks = (row: number) => ['activateImg', 'riseImg', 'asleepImg'].map(mark => player.sees(main, `itemList.${row}.${mark}`));
  expect([0, 1, 2].map(marks)).toEqual([[true, false, false], [true, false, false], [false, false, false]]);
  for (const row of [0, 1]) {
    await player.tap(main, `itemList.${row}`);
    await player.until('magicWeaponActSuccessUi');
    g.ViewMgr.closeView('magicWeaponActSuccessUi');
    await player.wait(500);
  }
  expect([0, 1, 2].map(marks)).toEqual([[false, true, false], [false, false, false], [false, false, false]]);

  // One copy by name, and two pieces of the grade, among which that copy isn't offered.
  await player.tap(main, `itemList.0`);
  await player.until(rise);
  const costs = () => [0, 1].map(row => player.read(rise, `lossList.${row}.numLb`));
  expect([costs(), player.sees(rise, 'lossList.1.redImg')]).toEqual([['1/1', '0/2'], true]);
  await player.tap(rise, 'upBtn');
  expect(tips.at(-1)).toBe('选择的材料不满足条件');
  await player.tap(rise, 'lossList.1.randomGroup');
  await player.until(choice);
  expect(g.HeroCtrl.getChoiceColorItemVoArr(3).map(one => one.base_id)).toEqual([fragment, needle, needle, needle]);
  await player.tap(choice, 'itemList.0');
  await player.tap(choice, 'closeBtn');
  await player.wait(600);
  expect(costs()).toEqual(['1/1', '0/2']);
  await player.tap(rise, 'lossList.1.randomGroup');
  await player.until(choice);
  await player.tap(choice, 'allBtn');
  await player.tap(choice, 'itemList.2');
  expect([player.read(choice, 'selectLb'), tips.at(-1)]).toEqual(['已选择2/2', '选择材料已满']);
  await player.tap(choice, 'okBtn');
  await player.wait(600);
  expect([costs(), player.sees(rise, 'lossList.1.redImg')]).toEqual([['1/1', '2/2'], false]);
  await player.tap(rise, 'upBtn');
  await player.until('magicWeaponUpSuccessUi');
  expect([g.HeroCtrl.getMagicWeaponStar(needle), player.role.count(needle), player.role.count(fragment)]).toEqual([1, 2, 0]);
  expect([costs(), player.read(rise, 'crtLb')]).toEqual([['1/1', '0/4'], '【1星激活】：攻击提升12%。']);
  g.ViewMgr.closeView('magicWeaponUpSuccessUi');
  g.HeroCtrl.closeMagicWeaponUpStarUi();
  await player.wait(600);
  powers.push(power());

  expect([player.read(main, 'barLb'), player.sees(main, 'upLevelRed')]).toEqual(['4/3', true]);
  await player.tap(main, 'upLevelBtn');
  await player.answer(32001);
  powers.push(power());
  expect([player.read(main, 'levelLb'), player.read(main, 'barLb')]).toEqual(['1级', '1/3']);
  await player.tap(main, 'upLevelBtn');
  expect(tips.at(-1)).toBe('未达到升级条件');

  const resonance = 'magicWeaponResonanceUi';
  await player.tap(main, 'resonanceBtn');
  await player.until(resonance);
  const row = 'itemList.0';
  expect([player.read(resonance, `${row}.crtLb`), player.read(resonance, `${row}.conditionLb`)]).toEqual(['共鸣属性：未激活', '激活法宝图鉴']);
  await player.tap(resonance, `${row}.upBtn`);
  await player.answer(32004);
  powers.push(power());
  expect([player.read(resonance, `${row}.crtLb`), player.read(resonance, `${row}.conditionLb`)]).toEqual(['共鸣属性：攻击+20', '法宝均升至1星']);
  expect(player.sees(resonance, `${row}.goodsList.1.maskImg`)).toBe(true);
  // Those of higher grades give rates.
  await player.tap(resonance, 'tabList.2');
  expect(player.read(resonance, `${row}.nextLb`)).toBe('下一级：攻击加成+0.5%');
  expect(powers).toEqual([...new Set(powers)].toSorted((one, other) => one - other));
});

test('a weapon that serves as many as it can is taken over from somebody; whoever wears it takes it off', async () => {
  const heroes = [hero(1, 205010, { ...line, star: 6 }), hero(2, 204030, { ...line, star: 7 })];
  const player = await play({ lev: 30, stage: 41, heroes, last_hero_id: 2, magic_weapons: [{ item_id: needle, star: 0 }, { item_id: charm, star: 5 }] });
  const [screen, rob] = ['magicWeaponReplaceUi', 'magicWeaponRobUi'];
  const worn = () => player.role.heroes.map(one => one.magic_weapon_list.map(({ pos, base_id }) => `${pos}:${base_id === needle ? 'needle' : 'charm'}`).join());
  const names = () => [0, 1, 2].map(row => player.read(screen, `posList.${row}.nameLb`));
  const open = async (id: number) => {
    g.HeroCtrl.openMagicWeaponReplaceUi(1, id);
    await player.until(screen);
  };
  await open(1);
  expect(names()).toEqual(['可添加', '7星解锁', '8星解锁']);
  await player.tap(screen, 'itemList.1');
  await player.answer(32005);
  expect([worn(), names()[0], player.read(screen, 'itemList.0.wearLb')]).toEqual([['1:needle', ''], '青蜂针', '穿戴人数：1/1']);
  g.ViewMgr.closeView('magicWeaponReplaceUi');
  await player.wait(600);

  await open(2);
  await player.tap(screen, 'itemList.0');
  await player.answer(32005);
  await player.tap(screen, 'posList.1');
  // What he wears elsewhere isn't offered again.
  expect(player.read(screen, 'itemList.0.effectLb')).toBe('青蜂针：攻击提升10%。');
  await player.tap(screen, 'tabList.2');
  expect(player.sees(screen, 'emptyGroup')).toBe(true);
  await player.tap(screen, 'tabList.1');
  await player.tap(screen, 'itemList.0');
  await player.until(rob);
  await player.tap(rob, 'heroList.0.robBtn');
  await player.answer(32007);
  await player.wait(600);
  expect([worn(), player.sees(rob)]).toEqual([['', '1:charm,2:needle'], false]);
  await player.tap(screen, 'itemList.0');
  await player.answer(32006);
  expect(worn()).toEqual(['', '1:charm']);
});

test('what can be done with a weapon depends on where its tip was opened', async () => {
  const wears = [{ base_id: needle, star: 3, pos: 1 }];
  const player = await play({ lev: 30, heroes: [hero(1, 205010, { star: 6, magic_weapon_list: wears })], last_hero_id: 1, magic_weapons: [{ item_id: needle, star: 3 }] });
  const tip = 'magicWeaponTips';
  const [place] = g.HeroCtrl.getHeroMagicWeaponList(g.HeroCtrl.getHeroDataByHeroId(1)!);
  const asleep = { kind: 'book', baseId: charm, star: -1, canUp: false };
  const seen: unknown[] = [];
  for (const exData of [undefined, asleep, { ...asleep, canUp: true }, { ...asleep, star: 5 }, place]) {
    g.HeroCtrl.openMagicWeaponTips({ base_id: needle, exData });
    await player.until(tip);
    const states = [0, 3, 4].map(row => (g.ViewMgr.getViewByName(tip)!.getChildByName('starList') as unknown as { getRow(row: number): { currentState: string } }).getRow(row).currentState);
    seen.push([['upBtn', 'changeBtn'].filter(button => player.sees(tip, button)).join(), player.read(tip, 'upBtn'), states.join()]);
    if (exData !== place) g.HeroCtrl.closeMagicWeaponTips();
    await player.wait(600);
  }
  expect(seen).toEqual([
    ['', '激活', 'noAct,noAct,noAct'], ['', '激活', 'noAct,noAct,noAct'], ['upBtn', '激活', 'noAct,noAct,noAct'],
    ['', '升星', 'hasAct,hasAct,hasAct'], ['upBtn,changeBtn', '升星', 'hasAct,hasAct,noAct'],
  ]);
  await player.tap(tip, 'changeBtn');
  await player.until('magicWeaponReplaceUi');
  expect([player.sees(tip), player.sees('magicWeaponReplaceUi', 'itemList.0.selectImg')]).toEqual([false, true]);
});
