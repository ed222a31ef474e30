import type { Group } from '../../../engine/display/Group.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { Scroller } from '../../../engine/ui/Scroller.ts';
import { g } from '../../../core/g.ts';
import type { CustomTab } from '../../../ui/tabs/CustomTabs.ts';
import { EmbattleUi } from './EmbattleUi.ts';

/** A mode whose line-up can be set here. */
interface ArmyRow {
  id: number;
  /** 0: always. */
  function_open_id: number;
  sort: number;
  tab: string;
  army_name: string;
  embattleType: number;
  embattleSign: number;
}

/** The line-ups of all modes, side by side: none of them leads into a battle from here. */
export class EmbattleCollectUi extends EmbattleUi {
  declare tabGp: Group;
  declare tabScroller: Scroller;
  declare tabBtnGroup: List;
  protected override readonly autoPause = 300;
  /** They come along into battles only. */
  protected override readonly takesHelpers = false;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.currentState = 'tabs';
    this.tabGp.height += g.GameWorld.haireHeight;
  }

  /** The first mode stands at the right end. */
  override onShow(): void {
    const rows = Object.values(g.EmbattleCtrl.m_curModel.gConfData<Record<string, ArmyRow>>('army_data_json', 1) ?? {})
      .filter(row => !row.function_open_id || g.FunOpenCtrl.check(row.function_open_id, false)).sort((one, other) => other.sort - one.sort);
    this.tabBtnGroup.dataProvider = new ArrayCollection<CustomTab>(rows.map(row => ({
      sourceUrl: row.tab, nameStr: row.army_name, clickCb: () => this.clickTabLogic(row),
    })));
    this.tabBtnGroup.selectedIndex = rows.length - 1;
    super.onShow();
    this.validateNow();
    this.tabScroller.scrollH = Math.max(0, this.tabScroller.contentWidth - this.tabScroller.width);
  }

  private clickTabLogic({ embattleType, embattleSign }: ArmyRow) {
    g.EmbattleCtrl.send14012(embattleType, embattleSign);
  }

  protected override sendFightEnemyInfo(): void {}

  /** They are only saved. */
  protected override dealBtnLogic(): void {
    this.cp9.visible = this.onKeyBtn.visible = true;
    this.challengeBtn.visible = false;
  }
}
