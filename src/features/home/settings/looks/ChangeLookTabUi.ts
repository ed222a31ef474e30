/*
 * Builds the dressing room's tab bar and opens it on one page. Each entry ties an index from
 * changeLookType to a page class, and the border page also has a check that turns false while
 * GameConfig.isShieldCharge is set. The list has to be in place before an index is selected, and
 * that index comes from the settings model, so whoever opens the room decides there which page
 * shows first.
 */
import { g } from '../../../../core/g.ts';
import { changeLookType } from '../../../../core/lists/SettingConst.ts';
import { TabViewBase } from '../../../../core/view/TabViewBase.ts';
import { TabButton1 } from '../../../../ui/tabs/TabButton1.ts';
import { ChangeLookBubbleUi, ChangeLookHeadBorderUi, ChangeLookTitleUi } from './adornments.ts';
import { ChangeLookFigureUi, ChangeLookHeadUi } from './bodies.ts';

const { Figure, Head, HeadBorder, Title, Bubble } = changeLookType;

/** The dressing room: a page for each kind of look. */
export class ChangeLookTabUi extends TabViewBase {
  override getSkinName(): string {
    return 'ChangeLookTabSkin';
  }

  /** They lie on paper. */
  override getTabIconUrl(): string {
    return '';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // TabButton3 is declared below, which works because this runs when a view is built, after the
    // whole module has been evaluated.
    const button = { btnClz: TabButton3, btnWidth: 128 };
    // From the right.
    this.initTabList([
      { idx: Bubble, label: '气泡', clz: ChangeLookBubbleUi, ...button },
      { idx: Title, label: '称号', clz: ChangeLookTitleUi, ...button },
      { idx: HeadBorder, label: '头像框', clz: ChangeLookHeadBorderUi, checkOpenFun: () => !g.GameConfig.isShieldCharge, ...button },
      { idx: Head, label: '头像', clz: ChangeLookHeadUi, ...button },
      { idx: Figure, label: '形象', clz: ChangeLookFigureUi, ...button },
    ]);
    this.setSelectIdx(g.SettingCtrl.getCurlModel().changeLookType);
  }

  /** The settings around it stay. */
  override onHide(): void {}
}

/** A tab that only has a name. */
export class TabButton3 extends TabButton1 {
  protected override getSkinName(): string {
    return 'TabButtonSkin3';
  }
}
