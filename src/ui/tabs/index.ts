export { ComTabBarUi } from './ComTabBarUi.ts';
export { CustomTabImageItem, CustomTabItem, CustomTabLeftImageItem, CustomTabSpecialItem } from './CustomTabs.ts';
export { TabButton1 } from './TabButton1.ts';
export * from './UiTabRenderers.ts';
