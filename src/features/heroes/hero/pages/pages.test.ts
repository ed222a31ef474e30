import { expect, test, vi } from 'vitest';
import { play } from '../../../../../test/player.ts';
import { hero } from '../../../../../zone/rules/heroes/heroes.ts';
import { Component } from '../../../../engine/ui/Component.ts';
import { g } from '../../../../core/g.ts';
import { HeroFilterBaseComp } from '../filters/HeroFilterBaseComp.ts';
import { HeroItemRdBase } from '../filters/HeroItemRdBase.ts';
import type { HeroVo } from '../roster/HeroVo.ts';
import { HeroItemSlot } from '../../../../ui/heads/HeroItemSlot.ts';
import { EWayType, type WayType } from '../../../../ui/tips/TipsConst.ts';

/** Two fight; the demons are 夜无咎 and 石万仞, controllers 夜无咎 and 流萤. */
const line = { field_list: [{ type: 1 }] };
const heroes = () => [
  hero(1, 205010, line), hero(2, 103010, line), hero(3, 302020), hero(4, 104010, { lev: 5 }), hero(5, 405030, { star: 13 }), hero(6, 305020),
];

test('a player finds his heroes, filters them, opens one, and goes on to the next with the arrows', async () => {
  const player = await play({ heroes: heroes() });
  const names = () => Array.from({ length: 8 }, (_, i) => `goodsList.${Math.floor(i / 4)}.item${i % 4 + 1}`)
    .filter(cell => player.sees('heroSystemUi', cell)).map(cell => player.read('heroSystemUi', `${cell}.nameLabel`)).join();
  await player.tap('mainUpUi', 'funcBtn2');
  await player.until('heroSystemUi');
  expect(names()).toBe('鹤归云,石万仞,归墟子,青石翁,夜无咎,流萤');
  expect(player.read('heroSystemUi', 'numLabel')).toBe('6/100');
  await player.tap('heroSystemUi', 'typeGroup.item1');
  expect(names()).toBe('石万仞,夜无咎');
  await player.tap('heroSystemUi', 'filterBtn');
  await player.tap('heroSystemUi', 'typeGroup.item2');
  expect(names()).toBe('夜无咎,流萤');

  await player.tap('heroSystemUi', 'goodsList.0.item1');
  await player.until('heroMainUi');
  const shown = () => [player.read('heroMainUi', 'nameLabel'), player.sees('heroMainUi', 'cp1'), player.sees('heroMainUi', 'cp2')];
  expect(shown()).toEqual(['夜无咎', false, true]);
  await player.tap('heroMainUi', 'cp2');
  await player.answer(20001);
  expect(shown()).toEqual(['流萤', true, false]);
  await player.tap('heroMainUi', 'closeBtn');
  await player.wait(600);
  expect(player.sees('heroMainUi')).toBe(false);
  expect(names()).toBe('夜无咎,流萤');
});

test('whoever is locked or fights says so where he would be given away; a fighter can be taken out of the line-up there', async () => {
  const player = await play({ heroes: heroes(), lineups: { 1: [{ pos: 1, id: 1 }, { pos: 2, id: 2 }] } });
  const tips = vi.spyOn(g.ViewMgr, 'showTips').mockImplementation(() => {});
  const give = (id: number, wayType: WayType) => {
    const cell = Object.assign(new Component(), { skinName: 'HeroItemSlotSkin' });
    const slot = Object.assign(new HeroItemSlot(cell), { wayType });
    slot.updateData(g.HeroCtrl.getHeroDataByHeroId(id));
    slot.setLockStatus(g.HeroCtrl.gLock(g.HeroCtrl.getHeroDataByHeroId(id)!));
    slot.itemClick();
    slot.destroy();
  };
  g.HeroCtrl.send20001(3);
  await player.until('heroMainUi');
  await player.tap('heroMainUi', 'cp5');
  await player.answer(20014);
  expect([player.sees('heroMainUi', 'cp4'), player.sees('heroMainUi', 'cp5')]).toEqual([true, false]);
  give(3, EWayType.heroChoiceUi);
  give(4, EWayType.heroChoiceUi);
  expect(tips.mock.calls).toEqual([['锁定成功'], ['修士处于锁定状态中']]);
  give(2, EWayType.heroChoiceUi);
  await player.until('aletNormalUi');
  await player.tap('aletNormalUi', 'okBtn');
  await player.answer(14024);
  expect(player.role.lineups[1]).toEqual([{ pos: 1, id: 1 }]);
  expect(g.HeroCtrl.gLock(g.HeroCtrl.getHeroDataByHeroId(2)!)).toBe(false);
});

class Rows extends HeroItemRdBase {
  override update(): void {
    this.itemSolt.setSelect(this.dataVo!.id === 4);
  }
}
class Chosen extends HeroFilterBaseComp {
  protected override getItemRenderer = () => Rows;
  protected override filterHeroList = (all: HeroVo[]) => all.filter(one => one.star < 5).sort((a, b) => a.base_id - b.base_id);
}

test('a list of heroes as a part of another screen keeps to its own choice, and says when there is nobody', async () => {
  const player = await play({ heroes: heroes() });
  const list = Object.assign(new Chosen(), { name: 'chosen', skinName: 'HeroFilterCompSkin' });
  player.stage.addChild(list);
  list.setEmptyStr('无人');
  const shown = () => [list.currentState, list.dataSource()!.map(one => one.name).join()];
  await player.wait(100);
  expect(shown()).toEqual(['normal', '石万仞,夜无咎,流萤']);
  expect([0, 1].map(i => player.sees('chosen', `list.${i}.gouGroup`))).toEqual([false, true]);
  await player.tap('chosen', 'item4');
  expect([...shown(), player.sees('chosen', 'emptyLab')]).toEqual(['empty', '', true]);
  await player.tap('chosen', 'filterBtn');
  await player.tap('chosen', 'item2');
  expect(shown()).toEqual(['normal', '夜无咎,流萤']);
  list.onDestroy();
});
