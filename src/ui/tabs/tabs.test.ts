import { expect, test } from 'vitest';
import { openRooms } from '../../core/g.ts';
import { Stage } from '../../engine/Stage.ts';
import { SoundMgr } from '../../res/SoundMgr.ts';
import { ComTabBarUi } from './ComTabBarUi.ts';
import { CustomTabImageItem, CustomTabLeftImageItem, CustomTabSpecialItem } from './CustomTabs.ts';
import { UiTabRenderer4, UiTabRenderer5, UiTabRenderer10, UiTabRenderer14 } from './UiTabRenderers.ts';
import 'virtual:theme';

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

test.each([
  [CustomTabImageItem, true, ['ui/viewclick']], [CustomTabLeftImageItem, false, []], [CustomTabSpecialItem, true, []],
])('a tab of the kind %o tells what its record carries; a line where none is asked for: %s, sounds: %j', (Row, hasLine, sounds) => {
  const told: unknown[] = [];
  openRooms({ SoundMgr: class { playSound = (sound: string) => told.push(sound); } });
  const row = new Stage(720, 1280).addChild(Object.assign(new Row(), { skinName: 'CustomTabLeftImageItemSkin' }));
  row.data = { nameStr: '仙', isShowRed: true, exData: 7, clickCb: exData => told.push(exData) };
  expect([row.lineImg!.visible, row.redImg!.visible, row.labelDisplay!.text]).toEqual([hasLine, true, '仙']);
  (Row === CustomTabSpecialItem ? row : row.getChildByName('clickCon')!).dispatchEventWith('tap');
  expect(told).toEqual([7, ...sounds]);
});

test('a tab takes its pictures from the folder of tab icons before it looks among the loaded ones', () => {
  const row = new CustomTabImageItem();
  row.data = { tabName: 'sys_tab' };
  expect([row.upRes, row.downRes]).toEqual(['sys_tab1', 'sys_tab2']);
  row.data = { tabName: 'sys_tab', sourceUrl: 'lotus' };
  expect([row.data.upRes, row.data.downRes]).toEqual(['resource/assets/icon/tab/lotus_1.png', 'resource/assets/icon/tab/lotus_2.png']);
});
