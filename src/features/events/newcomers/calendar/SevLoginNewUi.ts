import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import { VerticalLayout } from '../../../../engine/display/VerticalLayout.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import { Component } from '../../../../engine/ui/Component.ts';
import { g } from '../../../../core/g.ts';
import { getCareerLabByCareer1, HBARTICLS_SGC, HERO_CAREER_SGC } from '../../../../core/lists/HeroConst.ts';
import type { Notice } from '../../../../core/mvc/event.ts';
import { getSpecialTime2, getTimeFormat } from '../../../../core/utils/time.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { Countdown } from '../../../../core/world/Countdown.ts';
import type { StandingHero } from '../../../heroes/hero/figures/StandingHero.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import type { MiddleStar } from '../../../../ui/parts/MiddleStar.ts';
import { dayStatus, LOGIN_CALENDAR_EVT, type SevenLoginDayVo, type SevenLoginInfoVo } from './SevenLoginConst.ts';

const dayCount = 8;
/** The days that bring a hero: up to the first one he is shown, then the other. */
const heroDays = { first: 2, last: 8 };
/** Nobody looks closer after a tap on this day. */
const plainDay = 3;

/** The calendar of eight days: a tap on a day takes its reward. */
export class SevLoginNewUi extends Popup {
  declare group: Group;
  declare lookBtn: Button;
  declare titleLab: Label;
  /** The hero who comes next. */
  declare hero: StandingHero;
  declare pzImg: Image;
  declare realmImg: Image;
  declare careerImg: Image;
  declare nameLab: Label;
  declare typeLab: Label;
  declare star: MiddleStar;
  private days: LoginDay[] = [];
  private calendar?: SevenLoginInfoVo;
  /** Whoever is shown stays as he is. */
  private heroId = 0;

  constructor() {
    super('SevLoginNewUiSkin', g.SevenLoginCtrl, 'group');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.star.starLayout = Object.assign(new VerticalLayout(), { gap: -1 });
    this.days = Array.from({ length: dayCount }, (_, index) => (this as unknown as Record<string, LoginDay>)[`dayGroup${index + 1}`]);
    this.days.forEach((cell, index) => this.button(cell, () => this.tapDay(index + 1)));
    this.button(this.lookBtn, () => g.HeroCtrl.opHeroHBMUi({ base_id: this.heroId }, true, false));
    this.aDEvtLit(LOGIN_CALENDAR_EVT, this.showCalendar, this);
  }

  override onShow(): void {
    super.onShow();
    g.SevenLoginCtrl.send30801();
  }

  private showCalendar(event: Notice<typeof LOGIN_CALENDAR_EVT>) {
    this.calendar = event.getData();
    this.days.forEach((cell, index) => cell.show(this.calendar!.day_list[index], this.calendar!.day));
    this.showHero(this.calendar);
    if (this.guideData1) this.guideProgress(this.guideData1);
  }

  private showHero({ day, day_list }: SevenLoginInfoVo) {
    const heroDay = day <= heroDays.first ? heroDays.first : heroDays.last;
    const baseId = day_list[heroDay - 1].award[0].base_id;
    const row = g.HeroCtrl.getHeroBaseByBaseId(baseId);
    if (!row || baseId === this.heroId) return;
    this.heroId = this.hero.hero = baseId;
    this.titleLab.text = `登录${heroDay}天  送`;
    this.pzImg.source = g.PropsCtrl.getHeroPzColor(row.quality);
    this.realmImg.source = HBARTICLS_SGC[row.realm];
    this.careerImg.source = HERO_CAREER_SGC[row.career];
    this.nameLab.text = row.name;
    this.typeLab.text = `强力${getCareerLabByCareer1(row.career)}  ${row.name}`;
    this.star.starNum = row.star;
  }

  private tapDay(day: number) {
    if (!this.calendar) return;
    const { status } = this.calendar.day_list[day - 1];
    if (status === dayStatus.due) g.SevenLoginCtrl.send30802(day);
    else this.days[day - 1].explain();
    this.lookBtn.visible = day !== plainDay;
  }

  override onDestroy(): void {
    for (const cell of this.days) cell.end();
    super.onDestroy();
  }
}

/** A day of it. */
export class LoginDay extends Component {
  declare item: Group;
  declare dayLab: Label;
  declare nameLab: Label;
  private readonly slot: ItemSlot;
  /** Until tomorrow's reward. */
  private readonly countdown = new Countdown();

  constructor() {
    super();
    this.skinName = 'LoginDaySkin';
    this.slot = new ItemSlot(this.item, true);
  }

  show({ day, status, title, award: [reward] }: SevenLoginDayVo, today: number): void {
    const isTaken = status === dayStatus.taken;
    this.currentState = isTaken ? 'taken' : status === dayStatus.due ? 'due' : 'waiting';
    this.nameLab.text = title;
    this.slot.setIsHero(!!g.HeroCtrl.getHeroBaseByBaseId(reward.base_id));
    this.slot.updateData(reward);
    this.slot.setGray(!isTaken);
    this.countdown.stop();
    const name = `第${day}天`;
    if (day === today + 1) this.countdown.start(getSpecialTime2(24), left => this.dayLab.text = left ? getTimeFormat(left) : name);
    else this.dayLab.text = day > today ? `${day - today}天后` : name;
  }

  /** Tells what the reward is. */
  explain(): void {
    this.slot.clickItemHandler();
  }

  end(): void {
    this.countdown.stop();
    this.slot.destroy();
  }
}
