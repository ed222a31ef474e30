import { activityStatus } from '../../../core/global/ComCt.ts';
import { g } from '../../../core/g.ts';
import { NEW_DAY_EVT, update_role_attribute } from '../../../core/lists/GlobalConst.ts';
import { EActivityId } from '../../../core/lists/NCityConst.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import type { Notice } from '../../../core/mvc/event.ts';
import { joined } from '../../../core/utils/join.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { Drawing } from '../halls/draws/Drawing.ts';
import * as artifacts from './draws/artifacts.ts';
import * as swords from './draws/swords.ts';
import * as dailyStars from './dailyStars.ts';
import { ACTIVITY_CHANGED_EVT, activityIds } from './DesenoActivityConst.ts';
import { DesenoActivityModel } from './DesenoActivityModel.ts';
import * as drawOdds from './drawOdds.ts';
import * as cycleExchange from './exchange/cycleExchange.ts';
import * as restrictions from './draws/restrictions.ts';
import * as returnHelp from './returnHelp.ts';
import * as wishes from './draws/wishes.ts';
import type { SkinOffer } from './gifts/dress.ts';
import * as dress from './gifts/dress.ts';
import * as levelGifts from './gifts/levelGifts.ts';
import * as rankEvents from './gifts/rankEvents.ts';
import * as recharges from './gifts/recharges.ts';
import * as snapUp from './gifts/snapUp.ts';
import * as weekend from './gifts/weekend.ts';
import * as openings from './openings.ts';
import * as tabs from './tabs.ts';
import * as themeGifts from './themeGifts.ts';
import * as voucherWheel from './voucherWheel.ts';

/** Their buttons in the city. */
const buttons: Record<number, number | undefined> = {
  [activityIds.rechargeRank]: EActivityId.rechargerank, [activityIds.dailyStars]: EActivityId.dailyUpStar, [activityIds.devilSea]: EActivityId.devilsea,
  [activityIds.voucherWheel]: EActivityId.voucherwheel,
};

/** Activities that run for a while: which do, and those that have no controller of their own. */
export class DesenoActivityCtrl extends joined(
  CtrlBase<DesenoActivityModel>, artifacts, cycleExchange, dailyStars, drawOdds, dress, levelGifts, openings, rankEvents, recharges, restrictions, returnHelp,
  snapUp, swords, tabs, themeGifts, voucherWheel, weekend, wishes,
) {
  override m_curModel = new DesenoActivityModel();
  /** What is drawn in halls, where a notice brings it. */
  readonly drawing = new Drawing();
  /** Whose board is awaited, to show what its ranks bring. */
  awaitedBoard?: number;
  /** Skins for sale, the realm whose ones show, and whether one is being paid for. */
  skinLs?: SkinOffer[];
  pRealm = 0;
  buyDis = false;
  /** What is given to who helps others to come back is known. */
  hasHelpShop = false;
  /** The themes whose gifts are sold, by their activities. */
  readonly themeGiftDic = new Map<number, Answer<19362>>();
  /** The button in the city that leads to such gifts; 0 for none. */
  lastThmeId = 0;
  /** Voucher wheels, by their activities; and when one was asked to turn last, by the ticker. */
  readonly wheels = new Map<number, Answer<19363>>();
  wheelAskedAt = -Infinity;

  override regNetLit(): void {
    this.aNetLit(19002, list => this.m_curModel.scmd19002Handler(list));
    this.aNetLit(19003, list => this.m_curModel.scmd19003Handler(list));
    this.aNetLit(19013, this.on19013);
    this.aNetLit(19014, this.on19014);
    this.aNetLit(19024, this.on19024);
    this.aNetLit(19025, this.on19025);
    this.aNetLit(19362, this.rv19362);
    this.hearArtifacts();
    this.hearSwords();
    this.hearWheel();
    this.hearRestrictions();
    this.hearReturnHelp();
    this.hearWishes();
    this.hearDresses();
    this.hearLevelGifts();
    this.hearRecharges();
    this.hearSnapUp();
    this.hearStageEvents();
    this.hearTaxes();
    this.hearWeekend();
    this.addEventListener(ACTIVITY_CHANGED_EVT, this.updateSingleHandler, this);
    g.RoleCtrl.addEventListener(update_role_attribute, event => this.attributeChanged(event.getData()), this);
    g.DailyDungeonCtrl.addEventListener(NEW_DAY_EVT, () => this.m_curModel.rankRechargeAct(), this);
  }

  /** Draws open with a level. */
  override initBeforeData(): void {
    const { restrictions, swords, wishes } = this.m_curModel;
    this.reqDataBeforeArr = [
      { fun: this.sd30607, level: wishes.setting('point_hero_role_lev') ?? Infinity },
      { fun: this.sd30611, level: swords.setting('horse_draw_role_lev') ?? Infinity },
      { fun: this.send19305, level: restrictions.setting(1) ?? Infinity },
    ];
  }

  override reqDataBeforeEnter(): void {
    this.askAll();
    this.send19101();
  }

  override finishAutoConnect(): void {
    this.drawing.end();
    this.askAll();
    // What came with a level, and is known since.
    if (this.m_curModel.scmd30607Data) this.sd30607();
    if (this.m_curModel.scmd30611Data) this.sd30611();
  }

  override clearCtrlState(): void {
    this.m_curModel.clearCtrlState();
    this.drawing.forget();
    this.themeGiftDic.clear();
    this.wheels.clear();
    this.hasHelpShop = false;
    this.lastThmeId = 0;
  }

  /** The list, and what no list names. */
  private askAll() {
    this.send19002();
    this.send31501();
    this.sd20305();
    this.send19329();
  }

  send19002(): void {
    this.snMsg(19002);
  }

  private attributeChanged(field: string) {
    // Some of its pages open with a level.
    if (field === 'lev') {
      this.m_curModel.checkXianShiActOpen();
      this.askThemeAtLevel();
    } else if (field === 'crystal') this.crystalsChanged();
    else if (field === 'help_point') this.helpPointsChanged();
  }

  /** What has closed has no button any more. */
  private updateSingleHandler(event: Notice<typeof ACTIVITY_CHANGED_EVT>) {
    const id = event.getData();
    if (id === activityIds.themeGifts) this.updateThemeIcon();
    const button = buttons[id];
    if (button && this.m_curModel.getActivityStatus(id) !== activityStatus.open) g.CityCtrl.delAcivityBtn(button);
  }
}
