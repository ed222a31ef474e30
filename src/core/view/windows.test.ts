import { beforeEach, expect, test, vi } from 'vitest';
import type { HorizontalLayout } from '../../engine/display/HorizontalLayout.ts';
import { Stage } from '../../engine/Stage.ts';
import type { Label } from '../../engine/text/Label.ts';
import { clock } from '../../engine/ticker.ts';
import { g, openRooms } from '../g.ts';
import { BOX_PREVIEW_EVT } from '../lists/GlobalConst.ts';
import { CtrlBase } from '../mvc/CtrlBase.ts';
import { ModelBase } from '../mvc/ModelBase.ts';
import { type CbAPreRndr, CbAPreUi } from './CbAPreUi.ts';
import { PageBase } from './PageBase.ts';
import { SystemBaseWin } from './SystemBaseWin.ts';
import { TabViewBase, type TabVo } from './TabViewBase.ts';
import type { ViewUiBase } from './ViewUiBase.ts';
import type { ItemRow } from '../../ui/item/PropsCtrl.ts';
import * as ui from '../../ui/index.ts';
import 'virtual:theme';

let stage: Stage;
/** What the pages, the controller and the game were told. */
let told: string[];

const tell = (what: string) => (...words: unknown[]) => void told.push([what, ...words].join(' '));

class Global extends CtrlBase {
  override m_curModel = new ModelBase();
  override pageSelect = tell('select');
  closeBoxPreviewAward = tell('close preview');
}

beforeEach(() => {
  stage = new Stage(720, 1280);
  told = [];
  openRooms(ui, {
    GlobalCtrl: Global,
    GameWorld: class { winWidth = 720; winHeight = 1280; },
    FunOpenCtrl: class { check = (id: number) => id === 1; },
    RoleCtrl: class { getRoleInfo = () => ({ lev: 40 }); },
    ViewMgr: class { showTips = tell('tip'); awaitPage() {} },
    ResMgr: class { getDefaultRes() {} loadRemoteIcon() {} loadRemoteFullIcon() {} removeIcon() {} removeFullIcon() {} },
    SoundMgr: class { playSound() {} },
  });
});

function open<T extends ViewUiBase>(view: T): T {
  stage.addChild(view);
  view.onShow();
  stage.frame();
  return view;
}

class Page extends PageBase {
  constructor(public override name = 'page') {
    super();
    tell('made')(name);
  }
  override onShow = () => tell('shown')(this.name);
  override onHide = () => tell('left')(this.name);
  override onDestroy = () => tell('over')(this.name);
}

const tab = (idx: number, more: Partial<TabVo> = {}): TabVo =>
  ({ idx, label: `${idx}`, btnWidth: 100, clz: Page, clzCtorParam: `${idx}`, ...more });

function openTabs(tabs: TabVo[]): TabViewBase {
  const view = open(new TabViewBase());
  view.initTabList(tabs);
  return view;
}

test('a locked tab has no button and can not be chosen', () => {
  const view = openTabs([
    tab(1, { openLv: 41 }), tab(2, { openLv: 40 }), tab(3, { funOpenType: 2 }), tab(4, { funOpenType: 1 }),
    tab(5, { checkOpenFun: () => false }),
  ]);
  expect(view.tabBtnGroup.children.map(one => (one as ui.TabButton1).label)).toEqual(['4', '2']);
  expect([view.getFirstOpenIdx(), view.getLastOpenIdx()]).toEqual([2, 4]);
  view.setSelectIdx(4);
  view.setSelectIdx(3);
  view.setSelectIdx(9);
  expect([view.getSelectIdx(), told]).toEqual([4, ['made 4', 'shown 4', 'tip 页签未开启', 'tip 页签未开启']]);
});

test('who comes for a page that is locked finds the first open one', () => {
  const view = openTabs([tab(1, { openLv: 41 }), tab(2), tab(3)]);
  view.setSelectIdx(1);
  expect([view.getSelectIdx(), told]).toEqual([2, ['tip 页签未开启', 'made 2', 'shown 2']]);
});

test('a page is made when its tab is first chosen, kept, and ends with its screen', () => {
  const view = openTabs([tab(1), tab(2), tab(3, { clz: undefined })]);
  for (const idx of [1, 2, 1, 1, 3]) view.setSelectIdx(idx);
  expect(told).toEqual(['made 1', 'shown 1', 'left 1', 'made 2', 'shown 2', 'left 2', 'shown 1', 'left 1']);
  expect(view.viewGroup.children.map(one => one.visible)).toEqual([false, false]);
  told.length = 0;
  view.onDestroy();
  expect(told).toEqual(['over 2', 'over 1']);
});

test.each([
  { count: 5, chosen: 1, scrolled: 240 },
  { count: 5, chosen: 5, scrolled: 0 },
  { count: 2, chosen: 1, scrolled: 0 },
])('of $count tabs, the bar shows the one that is chosen: $chosen', ({ count, chosen, scrolled }) => {
  const view = openTabs(Array.from({ length: count }, (_, i) => tab(i + 1)));
  Object.assign(view.tabScroller, { left: NaN, right: NaN, width: 300 });
  (view.tabBtnGroup.layout as HorizontalLayout).gap = 10;
  view.setSelectIdx(chosen);
  expect(view.tabScroller.scrollH).toBe(scrolled);
  stage.frame();
  expect(view.tabScroller.scrollH).toBe(scrolled);
});

test('a system window keeps its pages; a tap on a tab also tells the controller, or only that', () => {
  const view = new SystemBaseWin();
  view.vCtrl = g.GlobalCtrl;
  view.m_isCanSetName = true;
  view.addTabGroup(['甲', '乙', '丙'], [Page, Page, null]);
  open(view);
  view.selectTab(0);
  const tap = (index: number) => {
    told.length = 0;
    stage.frame();
    (view.tabList.getRow(index) as ui.UiTabRenderer15).tabBtn.dispatchEventWith('tap');
    return [told.join(), view.m_listCollection.source.findIndex(one => one.isSelect), view.panelSkin!.title];
  };
  expect(tap(1)).toEqual(['left page,made page,shown page,select 1', 1, '乙']);
  expect(tap(0)).toEqual(['shown page,left page,select 0', 0, '甲']);
  view.setIsAdjustClick(false);
  expect(tap(2)).toEqual(['select 2', 0, '甲']);
});

test('a window grows from its middle; wanted again while it closes, it comes back with its mask', () => {
  let now = 0;
  const time = vi.spyOn(clock, 'now').mockImplementation(() => now);
  const pass = (ms: number) => {
    now += ms;
    stage.frame();
  };
  const view = open(new CbAPreUi());
  pass(300);
  const { contentGroup: group, m_maskImage: mask } = view;
  const { x, y } = group.localToGlobal(group.width / 2, group.height / 2);
  expect([group.scaleX < 1, Math.round(x), Math.round(y)]).toEqual([true, 360, 640]);
  view.onHide();
  pass(0);
  pass(300);
  expect(mask!.alpha).toBeLessThan(1);
  view.onShow();
  pass(0);
  pass(600);
  expect([group.scaleX, mask!.alpha]).toEqual([1, 1]);
  time.mockRestore();
});

test('the preview of a box shows what it was given last, and any of its buttons closes it', () => {
  const view = open(new CbAPreUi());
  const counts = () => {
    stage.frame();
    const rows = view.awardList.children.filter(row => row.visible) as CbAPreRndr[];
    return rows.map(row => row.getChildByName('numGroup')!.visible && (row.getChildByName('goodNum') as Label).text);
  };
  const data = { base_id: 4, name: '灵石', color: 3, icon: '4' } as ItemRow;
  const rows = (...counts: number[]) => counts.map(count => ({ count, itemId: 4, data }));
  g.GlobalCtrl.sendEvent(BOX_PREVIEW_EVT, rows(3, 4, 5));
  expect(counts()).toEqual(['3', '4', '5']);
  g.GlobalCtrl.sendEvent(BOX_PREVIEW_EVT, rows(12000, 0));
  expect(counts()).toEqual(['1.2万', false]);
  for (const button of [view.okBtn, view.closeBtn!, view.m_maskImage!]) button.dispatchEventWith('tap');
  expect(told).toEqual(Array(3).fill('close preview'));
});
