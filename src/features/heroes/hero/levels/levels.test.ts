import { expect, test } from 'vitest';
import { openHeroTab } from '../../../../../test/heroTab.ts';
import { findPart } from '../../../../../test/parts.ts';
import { play, type Player } from '../../../../../test/player.ts';
import { hero } from '../../../../../zone/rules/heroes/heroes.ts';
import { item } from '../../../../../zone/rules/items.ts';
import { g } from '../../../../core/g.ts';
import { embattleType } from '../../../../core/lists/EmbattleConst.ts';

const pill = 1000050;
const read = (player: Player, part: string) => player.read('infoui', part);
const sees = (player: Player, part: string) => player.sees('infoui', part);

async function open(player: Player, id = 1) {
  g.HeroCtrl.send20001(id);
  await player.until('heroMainUi');
}

test('a hero gains as many levels as the purse suffices for, is promoted at the highest one, and a popup tells what that brought', async () => {
  const player = await play({ heroes: [hero(1, 205010, { lev: 7 })], hero_exp: 490, coin: 5000, items: [item(1, pill, { quantity: 2 })] });
  await open(player);
  const power = Number(read(player, 'powerTxt'));
  expect([read(player, 'levLabel'), read(player, 'levMaxLabel'), read(player, 'shengJiBtn')]).toEqual(['7', '/10', '升3级']);
  await player.tap('infoui', 'btnGroup');
  await player.answer(20004);
  expect([read(player, 'levLabel'), player.role.hero_exp, player.role.coin]).toEqual(['10', 5, 4696]);
  expect(Number(read(player, 'powerTxt'))).toBeGreaterThan(power);
  expect([sees(player, 'btnGroup'), sees(player, 'shengjieRed'), read(player, 'expLabel')]).toEqual([false, true, '2/1']);

  await player.tap('infoui', 'stageUpBtn');
  await player.until('heroPromotionUi');
  expect(['attrNameLabel', 'curValueLabel', 'nextValueLabel'].map(part => player.read('heroPromotionUi', `attrGroup.item0.${part}`)))
    .toEqual(['等级上限：', '10', '25']);
  await player.tap('heroPromotionUi', 'upBtn');
  await player.until('heroAttributeResultUi');
  expect(player.sees('heroPromotionUi')).toBe(false);
  expect([player.role.heroes[0].stage, player.owns(pill), player.role.coin]).toEqual([2, 1, 3196]);
  expect([read(player, 'levMaxLabel'), sees(player, 'btnGroup')]).toEqual(['/25', true]);
});

test('levels are marked for the team, which comes first, and not for copies on the bench', async () => {
  const heroes = [hero(1, 205010), hero(2, 205010, { field_list: [{ type: embattleType.base }] })];
  const player = await play({ heroes, hero_exp: 1000, coin: 5000 });
  await open(player, 2);
  expect([player.sees('heroMainUi', 'cp1'), sees(player, 'shengJiRed')]).toEqual([false, true]);
  await player.tap('heroMainUi', 'cp2');
  await player.answer(20001);
  expect([player.sees('heroMainUi', 'cp2'), sees(player, 'btnGroup'), sees(player, 'shengJiRed')]).toEqual([false, true, false]);
  // Nor is one for who stands in the dragon vein, who can't have any.
  const { getLevUpRedByHero, getHeroDataByHeroId } = g.HeroCtrl;
  const isMarked = () => getLevUpRedByHero(getHeroDataByHeroId(2)!);
  expect(isMarked()).toBe(true);
  player.role.heroes[1].dragon_vein_status = 1;
  player.tell();
  await player.answer(20002);
  expect(isMarked()).toBe(false);
});

test('a held button goes on while the player can pay, and stops once the finger slips, the tab is left or something is short', async () => {
  const player = await play({ heroes: [hero(1, 205010, { lev: 60, stage: 5, star: 8 })], hero_exp: 13_000 * 6, coin: 1e6 });
  await open(player);
  const button = () => findPart(player.stage, 'infoui', 'btnGroup')!;
  const levels = async (ms: number) => {
    const before = player.role.heroes[0].lev;
    await player.wait(ms);
    return player.role.heroes[0].lev - before;
  };
  button().dispatchEventWith('touchBegin');
  expect(await levels(450)).toBe(2);
  button().dispatchEventWith('touchCancel');
  expect(await levels(450)).toBe(0);
  button().dispatchEventWith('touchBegin');
  await player.tap('heroMainUi', 'tabList.0');
  expect(await levels(450)).toBe(0);
  await openHeroTab(player, 1, 'infoui');
  button().dispatchEventWith('touchBegin');
  expect(await levels(2000)).toBe(3);
  expect(player.sees('backpackNorGetWayTips')).toBe(true);
});
