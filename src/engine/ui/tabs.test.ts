import { expect, test } from 'vitest';
import { Group } from '../display/Group.ts';
import { Stage } from '../Stage.ts';
import { TabBar } from './TabBar.ts';
import { ViewStack } from './ViewStack.ts';

/** Counts how often it is laid out. */
class Page extends Group {
  times = 0;

  override updateDisplayList(width: number, height: number): void {
    this.times++;
    super.updateDisplayList(width, height);
  }
}

test('tabs and pages follow each other, and a page is laid out once it shows', () => {
  const stage = new Stage(720, 1280);
  const stack = stage.addChild(new ViewStack());
  const pages = ['丹药', '法宝'].map(name => stack.addChild(Object.assign(new Page(), { name })));
  const tabs = stage.addChild(Object.assign(new TabBar(), { viewStack: stack }));
  stage.frame();
  expect([tabs.selectedItem, pages.map(page => page.times)]).toEqual(['丹药', [1, 0]]);

  const tab = tabs.getRow(1)!;
  Object.assign(tab, { width: 100, height: 60 });
  stage.frame();
  const { x, y } = tab.localToGlobal(50, 30);
  stage.touches.begin(x, y);
  stage.touches.end(x, y);
  stage.frame();
  expect([stack.selectedChild, pages.map(page => [page.visible, page.times])]).toEqual([pages[1], [[false, 1], [true, 1]]]);

  stack.addChild(Object.assign(new Page(), { name: '碎片' }));
  stack.selectedIndex = 2;
  stage.frame();
  expect([tabs.selectedItem, tabs.children.length, tabs.getRow(2)?.selected]).toEqual(['碎片', 3, true]);
});

test('the page that shows stays while others come and go; when it goes, the next one shows', () => {
  const stack = new ViewStack();
  const [a, b, c] = ['a', 'b', 'c'].map(name => Object.assign(new Page(), { name }));
  for (const page of [b, c]) stack.addChild(page);
  stack.selectedChild = c;
  stack.addChildAt(a, 0);
  expect([stack.selectedIndex, stack.selectedChild]).toEqual([2, c]);
  stack.removeChild(a);
  expect(stack.selectedChild).toBe(c);
  stack.removeChild(c);
  expect([stack.selectedChild, b.visible]).toEqual([b, true]);
});
