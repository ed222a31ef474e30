import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { HANDBOOK_LINEUP_CLAIMS_EVT } from '../../../../core/lists/HeroConst.ts';
import { EBtnSoundType } from '../../../../core/utils/clickEffect.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { ViewUiBase } from '../../../../core/view/ViewUiBase.ts';
import type { StrategyRow } from '../kinds/rows.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import { showOnlyTab } from '../../../../ui/tabs/onlyTab.ts';

/** Line-ups that others recommend, with a reward for each hero of theirs whom the player has had. */
export class HeroTjzrUi extends ViewUiBase {
  declare tabBg: CustomImage;
  declare list: List;
  declare tabList: List;
  declare backBtn: DisplayObject;
  private readonly rows = new ArrayCollection<StrategyRow>();

  constructor() {
    super();
    this.isMainUp = true;
    this.aSkCplLit();
    this.vCtrl = g.HeroCtrl;
    this.skinName = 'HeroTjzrUiSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    showOnlyTab(this, 'zhuangban_grxx_zb', '攻略');
    this.list.dataProvider = this.rows;
    this.button(this.backBtn, () => this.onHide(), EBtnSoundType.voice3);
    this.aDEvtLit(HANDBOOK_LINEUP_CLAIMS_EVT, this.fill, this);
    this.fill();
  }

  override onDestroy(): void {
    disposeDataGroup(this.list);
    disposeDataGroup(this.tabList);
    super.onDestroy();
  }

  private fill() {
    this.rows.source = Object.values(g.HeroCtrl.getCurlModel().getHeroTjzrConfig());
  }
}
