import { expect, test } from 'vitest';
import { openRooms } from '../../core/g.ts';
import { Stage } from '../../engine/Stage.ts';
import { SoundMgr } from '../../res/SoundMgr.ts';
import { ComTabBarUi } from './ComTabBarUi.ts';
import { UiTabRenderer4, UiTabRenderer5, UiTabRenderer10, UiTabRenderer14 } from './UiTabRenderers.ts';
import 'virtual:theme';
import 'virtual:other-skins';

test('a tab row that is used again calls back for the tab that it shows now, once', () => {
  openRooms({ SoundMgr });
  const stage = new Stage(720, 1280);
  for (const Row of [UiTabRenderer4, UiTabRenderer5, UiTabRenderer10, UiTabRenderer14]) {
    const row = stage.addChild(new Row());
    const called: string[] = [];
    for (const tabName of ['丹药', '法宝']) {
      row.data = { tabName, isSelect: false, isVisible: true, clickCb: () => called.push(tabName) };
    }
    (Row === UiTabRenderer14 ? row : row.tabBtn).dispatchEventWith('tap');
    expect(called).toEqual(['法宝']);
  }
});

test('a tab bar tells the chosen tab, which then takes no more taps', () => {
  const told: number[] = [];
  const bar = new Stage(720, 1280).addChild(new ComTabBarUi(['阵容', '羁绊'], index => told.push(index)));
  bar.validateNow();
  const button = (index: number) => (bar.tabList.getRow(index) as UiTabRenderer5).tabBtn;
  bar.selectTab(0);
  button(1).dispatchEventWith('tap');
  expect([told, bar._curIdx]).toEqual([[0, 1], 1]);
  expect([button(0).enabled, button(1).enabled]).toEqual([true, false]);
});
