import { ArrayCollection } from '../../engine/ui/ArrayCollection.ts';
import type { List } from '../../engine/ui/List.ts';
import type { ViewUiBase } from '../../core/view/ViewUiBase.ts';
import type { CustomImage } from '../parts/CustomImage.ts';
import type { CustomTab } from './CustomTabs.ts';

/** The bar of a screen without further pages: in the middle its one tab tells where the player is. */
export function showOnlyTab(screen: ViewUiBase & { tabBg?: CustomImage; tabList: List }, sourceUrl: string, nameStr: string): void {
  if (screen.tabBg) screen.addLoadIcon(screen.tabBg, 'hero1/wj_tab_bg.png');
  Object.assign(screen.tabList, { itemRendererSkinName: 'OnlyTabSkin', right: undefined, horizontalCenter: 0 });
  screen.tabList.dataProvider = new ArrayCollection<CustomTab>([{ sourceUrl, nameStr, isShowLine: false }]);
  screen.tabList.selectedIndex = 0;
}
