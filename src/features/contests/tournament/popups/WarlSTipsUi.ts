import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { funcGroup } from '../../../../core/lists/MainConst.ts';
import { setHtml } from '../../../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { getRewardVoList } from '../../../../ui/item/rewards.ts';
import type { TournamentCtrl } from '../TournamentCtrl.ts';

/** So many of the champion's prizes fit in. */
const shownPrizes = 3;

/** A contest begins: the way there. */
export class WarlSTipsUi extends Popup {
  declare nameLabel: Label;
  declare textLabel: Label;
  declare prizeList: List;
  declare laterBtn: DisplayObject;
  declare goBtn: DisplayObject;

  constructor(private readonly ctrl: TournamentCtrl = g.WarlordsCtrl) {
    super('WarlSTipsSk', ctrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { edition, m_curModel } = this.ctrl;
    this.nameLabel.text = edition.name;
    setHtml(this.textLabel, this.ctrl.gLang(edition.startText));
    const prizes = getRewardVoList(m_curModel.gRACfg(1)?.show_award.slice(0, shownPrizes));
    this.prizeList.dataProvider = new ArrayCollection(prizes);
    this.button(this.laterBtn, this.onHide);
    this.button(this.goBtn, this.go);
  }

  /** The city closes what stands over it: the window opens behind that. */
  private go() {
    this.onHide();
    g.MainCtrl.selectMainFunc(funcGroup.city);
    this.ctrl.openWarMainUi();
  }

  override onDestroy(): void {
    disposeDataGroup(this.prizeList);
    super.onDestroy();
  }
}

/** The same between servers. */
export class WarlSTipsUi_c extends WarlSTipsUi {
  constructor() {
    super(g.WarlordsKfCtrl);
  }
}
