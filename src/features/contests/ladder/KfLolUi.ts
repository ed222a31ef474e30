import { g } from '../../../core/g.ts';
import { TabViewBase } from '../../../core/view/TabViewBase.ts';
import { RedType } from '../../../ui/red/RedType.ts';
import { tabType } from './KfLolConst.ts';
import { KfSeaUi } from './legends/KfSeaUi.ts';
import { KfCbatLUi } from './records/KfCbatLUi.ts';
import { KfLolMatchUi } from './season/KfLolMatchUi.ts';

const { tabIndex_1, tabIndex_2, tabIndex_3 } = tabType;

/** The land behind each page. */
const lands = { [tabIndex_1]: 'kf_bg', [tabIndex_2]: 'kf_bg_sjcq', [tabIndex_3]: 'kf_bg_tzjl' };

/** The ladder of seasons: its matches, the best of each season, and what was fought. */
export class KfLolUi extends TabViewBase {
  constructor() {
    super();
    this.isMainUp = true;
    this.vCtrl = g.KfLolCtrl;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.initTabList([
      { idx: tabIndex_1, label: '赛季匹配', resName: 'kfdws_tab_sjpp', clz: KfLolMatchUi },
      { idx: tabIndex_2, label: '赛季传奇', resName: 'kfdws_tab_sjcq', clz: KfSeaUi },
      { idx: tabIndex_3, label: '挑战记录', resName: 'kfdws_tab_tzjl', clz: KfCbatLUi },
    ]);
    this.bindTabRedType(tabIndex_1, RedType.Kflol_Match);
    this.setSelectIdx(g.KfLolCtrl.m_curModel.select_tab_index);
  }

  override onTabChanged(): void {
    const land = `assets/ui/kfLol/${lands[this.getSelectIdx() as keyof typeof lands]}`;
    Object.assign(this.landscape!, { picture: `${land}_middle.jpg`, above: `${land}_top.jpg`, below: `${land}_bottom.jpg` });
  }
}
