import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { SkinName } from '../../../engine/ui/skins.ts';
import { g } from '../../../core/g.ts';
import type { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { EBtnSoundType } from '../../../core/utils/clickEffect.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import type { CustomImage } from '../../../ui/parts/CustomImage.ts';
import type { CustomTab } from '../../../ui/tabs/CustomTabs.ts';
import { showOnlyTab } from '../../../ui/tabs/onlyTab.ts';

/** A tab by its picture and its name. */
export const guildTab = (sourceUrl: string, nameStr: string): CustomTab => ({ sourceUrl, nameStr, isShowLine: false, isShowRed: false });

/** One of the guild's houses from inside: it fills the screen below the player's purse, with its tabs at the lower edge. */
export abstract class GuildScreen extends ViewUiBase {
  declare tabBg: CustomImage;
  declare tabList: List;
  declare closeBtn: DisplayObject;
  protected readonly tabs: ArrayCollection<CustomTab>;

  constructor(skin: SkinName, tabs: CustomTab[], ctrl: CtrlBase<any> = g.GuildCtrl) {
    super();
    this.tabs = new ArrayCollection(tabs);
    this.isMainUp = true;
    this.aSkCplLit();
    this.vCtrl = ctrl;
    this.skinName = skin;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const [{ sourceUrl, nameStr }, ...others] = this.tabs.source;
    if (others.length) {
      this.addLoadIcon(this.tabBg, 'hero1/wj_tab_bg.png');
      this.tabList.dataProvider = this.tabs;
      this.tabList.selectedIndex = 0;
    } else showOnlyTab(this, sourceUrl!, nameStr!);
    this.button(this.closeBtn, this.onHide, EBtnSoundType.voice3);
  }

  override onDestroy(): void {
    disposeDataGroup(this.tabList);
    super.onDestroy();
  }
}
