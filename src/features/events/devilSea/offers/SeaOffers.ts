import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { Scroller } from '../../../../engine/ui/Scroller.ts';
import type { SkinName } from '../../../../engine/ui/skins.ts';
import { g } from '../../../../core/g.ts';
import * as HtmlUtil from '../../../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { compareUpMore } from '../../../../core/utils/sorting.ts';
import { convertActivityTime } from '../../../../core/utils/time.ts';
import { ViewUiBase } from '../../../../core/view/ViewUiBase.ts';
import { Countdown } from '../../../../core/world/Countdown.ts';
import { activityIds } from '../../activityHall/DesenoActivityConst.ts';

/** An offer, and how it stands: those with a low status come first. */
export interface Offer {
  id: number;
  status: number;
}

/** A page of the devil sea with a list of offers, until the event's week ends. */
export abstract class SeaOffers<Row extends Offer> extends ViewUiBase {
  declare timeLabel: Label;
  declare helpBtn: DisplayObject;
  declare scroller: Scroller;
  declare offerList: List;
  private readonly rows = new ArrayCollection<Row>();
  private readonly countdown = new Countdown();

  /** @param help the key of its rules in the table of texts. */
  constructor(skin: SkinName, private readonly help: number) {
    super();
    this.aSkCplLit();
    this.skinName = skin;
    this.vCtrl = g.DevilSeaCtrl;
  }

  /** Asks how the offers stand. */
  protected abstract ask(): void;
  protected abstract get offers(): Row[];

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.offerList.dataProvider = this.rows;
    this.button(this.helpBtn, () => g.TipsCtrl.showTipsByNum(this.help));
  }

  override onShow(): void {
    super.onShow();
    this.scroller.stopAnimation();
    this.scroller.scrollV = 0;
    this.countdown.start(g.DesenoActivityCtrl.m_curModel.getActEndTime(activityIds.devilSea), left =>
      HtmlUtil.setHtml(this.timeLabel, `活动倒计时: <font color='#adfb79'>${convertActivityTime(left)}</font>`));
    this.ask();
  }

  protected showOffers(): void {
    this.rows.source = this.offers.sort(compareUpMore('status', compareUpMore('id')));
  }

  override onHide(): void {
    this.countdown.stop();
    super.onHide();
  }

  override onDestroy(): void {
    this.countdown.stop();
    disposeDataGroup(this.offerList);
    super.onDestroy();
  }
}
