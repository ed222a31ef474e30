import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import type { Notice } from '../../../../core/mvc/event.ts';
import { disposeDataGroup, setComponentGray } from '../../../../core/utils/display.ts';
import { ViewUiBase } from '../../../../core/view/ViewUiBase.ts';
import type { RewardVo } from '../../../../ui/item/rewards.ts';
import { dayStatus, LOGIN_CALENDAR_EVT, type SevenLoginInfoVo } from './SevenLoginConst.ts';

const dayCount = 7;
/** The day from which the second hero is announced. */
const secondBanner = 3;

/** The parts of a day's seal. */
interface DaySeal {
  seal: Group;
  red: DisplayObject;
  frame: DisplayObject;
  gotImg: DisplayObject;
}

/** The calendar of seven days: who chooses one sees what it brings. */
export class SevenLoginUi extends ViewUiBase {
  declare closeBtn: Button;
  declare getBtn: Button;
  declare banner: Image;
  /** What the chosen day brings, as a picture and item by item. */
  declare dayImg: Image;
  declare awardList: List;
  private days: DaySeal[] = [];
  private readonly awards = new ArrayCollection<RewardVo>();
  private calendar?: SevenLoginInfoVo;
  /** None until the calendar is known. */
  private selected = 0;

  constructor() {
    super();
    this.aSkCplLit();
    this.vCtrl = g.SevenLoginCtrl;
    this.skinName = 'SevenLoginUiSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.awardList.dataProvider = this.awards;
    this.days = Array.from({ length: dayCount }, (_, index) => {
      const cell = (this as unknown as Record<string, Group>)[`dayGroup${index + 1}`];
      this.button(cell, () => this.selectDay(index + 1));
      const seal = cell.getChildByName('seal') as Group;
      return { seal, red: seal.getChildByName('red')!, frame: seal.getChildByName('frame')!, gotImg: cell.getChildByName('gotImg')! };
    });
    this.button(this.closeBtn, this.onHide);
    this.button(this.getBtn, () => g.SevenLoginCtrl.send30802(this.selected));
    this.aDEvtLit(LOGIN_CALENDAR_EVT, this.showCalendar, this);
  }

  override onShow(): void {
    super.onShow();
    g.SevenLoginCtrl.send30801();
  }

  private showCalendar(event: Notice<typeof LOGIN_CALENDAR_EVT>) {
    const [calendar, proposed] = event.getDataArray();
    this.calendar = calendar;
    this.days.forEach(({ seal, red, gotImg }, index) => {
      const { status } = calendar.day_list[index];
      red.visible = status === dayStatus.due;
      gotImg.visible = status === dayStatus.taken;
      setComponentGray(seal, status !== dayStatus.taken);
    });
    this.selectDay(proposed);
    this.showButton();
    if (this.guideData1) this.guideProgress(this.guideData1);
  }

  private selectDay(day: number) {
    if (!this.calendar || day === this.selected) return;
    this.selected = day;
    this.days.forEach(({ frame }, index) => frame.visible = index + 1 === day);
    this.banner.source = day >= secondBanner ? 'qt_bannerr_02' : 'qt_bannerr_01';
    this.dayImg.source = `qr_art_${day}`;
    const isHero = ({ base_id }: RewardVo) => !!g.HeroCtrl.getHeroBaseByBaseId(base_id);
    this.awards.source = this.calendar.day_list[day - 1].award.map(reward => ({ ...reward, hideSpall: isHero(reward) }));
    this.showButton();
  }

  private showButton() {
    this.getBtn.enabled = this.calendar!.day_list[this.selected - 1].status === dayStatus.due;
  }

  /** A step that points at the button needs it. */
  protected override pointAt(...step: Parameters<ViewUiBase['pointAt']>): DisplayObject {
    if (step[0] === this.getBtn) this.getBtn.enabled = true;
    return super.pointAt(...step);
  }

  override onDestroy(): void {
    disposeDataGroup(this.awardList);
    super.onDestroy();
  }
}
