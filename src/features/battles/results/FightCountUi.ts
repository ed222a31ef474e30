import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { TabBar } from '../../../engine/ui/TabBar.ts';
import { g } from '../../../core/g.ts';
import { BATTLE_STATISTICS_COLUMN_EVT, BATTLE_STATISTICS_EVT } from '../../../core/lists/FightConst.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { type BattleStats, type CountColumn, FightCountUiIndex } from '../fight/ends/statistics.ts';
import type { CustomImage } from '../../../ui/parts/CustomImage.ts';
import type { CustomTab } from '../../../ui/tabs/CustomTabs.ts';
import type { FightCountItemVo } from './FightCountItem.ts';

const tabNames = { [FightCountUiIndex.hurt]: '伤害', [FightCountUiIndex.beHut]: '承伤', [FightCountUiIndex.zhiLiao]: '治疗' };

/** How high the window is without heroes, and what each takes of it; more than six are scrolled to. */
const [frameHeight, rowHeight, mostRows] = [254, 118, 6];

/** What each hero of a battle did, the attackers on the left. */
export class FightCountUi extends Popup {
  declare window: Group;
  /** It tells who has won. */
  declare bgImg: CustomImage;
  declare leftName: Label;
  declare rightName: Label;
  declare tabs: TabBar;
  declare leftList: List;
  declare rightList: List;
  private stats?: BattleStats;

  constructor() {
    super('FightCountUiSkin', g.FightCtrl, 'window');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const columns = Object.values(FightCountUiIndex);
    this.tabs.dataProvider = new ArrayCollection(columns.map((column): CustomTab =>
      ({ exData: column, tabName: tabNames[column], isRedVisible: false, skinName: 'TabButtonSkin' })));
    this.addObjEvtLit(this.tabs, 'change', () => g.FightCtrl.selectCountStatus(columns[this.tabs.selectedIndex]), this);
    this.aDEvtLit(BATTLE_STATISTICS_EVT, event => this.showBattle(event.getData()), this);
    this.aDEvtLit(BATTLE_STATISTICS_COLUMN_EVT, event => this.showColumn(event.getData()), this);
  }

  private showBattle(stats: BattleStats) {
    this.stats = stats;
    this.leftName.text = stats.leftName;
    this.rightName.text = stats.rightName;
    const { leftListDic: { 0: left }, rightListDic: { 0: right } } = stats;
    this.window.height = frameHeight + rowHeight * Math.min(mostRows, Math.max(left.length, right.length));
    this.addLoadIcon(this.bgImg, `fight/fight_bg_log_${stats.isWin ? 1 : 0}.png`);
  }

  private showColumn(column: CountColumn) {
    if (!this.stats) return;
    const rows = (side: BattleStats['leftListDic']) => side[column].map((countVo): FightCountItemVo => ({ countVo, indexId: column }));
    this.leftList.dataProvider = new ArrayCollection(rows(this.stats.leftListDic));
    this.rightList.dataProvider = new ArrayCollection(rows(this.stats.rightListDic));
  }

  override onDestroy(): void {
    super.onDestroy();
    for (const list of [this.tabs, this.leftList, this.rightList]) disposeDataGroup(list);
  }
}
