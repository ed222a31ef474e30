import { g } from '../../../core/g.ts';
import { TabViewBase } from '../../../core/view/TabViewBase.ts';
import { ETabType, FUND_BADGES_EVT } from './FundsConst.ts';
import { FundsUi, FundsUi2 } from './FundsUi.ts';

const { tabIndex1: supreme, tabIndex2: shared } = ETabType;

/** Behind the pages. */
const landscapes = { [supreme]: 'zhijunBg', [shared]: 'gongmianBg' };

/** The two funds, a page each. */
export class FundsMianUi extends TabViewBase {
  constructor() {
    super();
    this.isMainUp = true;
    this.vCtrl = g.FundsCtrl;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.initTabList([
      { idx: supreme, label: '至尊基金', resName: 'jj_tab_zzjj', clz: FundsUi2 },
      { idx: shared, label: '共勉基金', resName: 'jj_tab_gmjj', clz: FundsUi },
    ]);
    this.aDEvtLit(FUND_BADGES_EVT, event => {
      const [first, second] = event.getDataArray();
      this.tabBtnDict.get(shared)?.setRed(first);
      this.tabBtnDict.get(supreme)?.setRed(second);
    }, this);
    this.setSelectIdx(shared);
  }

  override onTabChanged(): void {
    const path = `assets/icon/overFlowFunds/${landscapes[this.getSelectIdx() as 0 | 1]}`;
    Object.assign(this.landscape!, { picture: `${path}.jpg`, above: `${path}Up.jpg`, below: `${path}Down.jpg` });
  }
}
