/*
 * Shows seven sign-in lanterns, each with the reward of one day. Showing the page asks for the
 * activity's record, and its event hands each lantern its entry, from which the lantern draws
 * itself. A tap on a due lantern asks for that day's reward. The lanterns belong to the page,
 * which has to end them when it goes.
 */
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { g } from '../../../core/g.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { ItemSlot } from '../../../ui/item/ItemSlot.ts';
import { getItemLbStyle } from '../../../ui/item/PropsConst.ts';
import { goalStatus } from '../activityHall/goals.ts';
import { EventPage } from '../halls/EventPage.ts';
import { FESTIVAL_SIGN_IN_EVT } from './MidAutumnActivityConst.ts';

type SignIn = Answer<19145>;

/** A lantern is lit for each day on which the player comes. */
export class MidAutumnActivityPage7 extends EventPage {
  declare day1: SignInLantern;
  declare day2: SignInLantern;
  declare day3: SignInLantern;
  declare day4: SignInLantern;
  declare day5: SignInLantern;
  declare day6: SignInLantern;
  declare day7: SignInLantern;

  constructor(activity: number) {
    super('MidAutumnActivityPage7Skin', g.MidAutumnActivityCtrl, activity);
  }

  /**
   * The order matters: showDays gives the first entry of the list to day1, and so on.
   */
  private get lanterns(): SignInLantern[] {
    return [this.day1, this.day2, this.day3, this.day4, this.day5, this.day6, this.day7];
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // isDue is read at the tap, not when the button is made, so it follows each new record. It is
    // true only with data, which is why data! holds.
    for (const lantern of this.lanterns) this.button(lantern, () => lantern.isDue && this.ifOpen(() => g.MidAutumnActivityCtrl.send19146(lantern.data!.day)));
    this.aDEvtLit(FESTIVAL_SIGN_IN_EVT, this.showDays, this);
  }

  override onShow(): void {
    super.onShow();
    g.MidAutumnActivityCtrl.send19145(this.activity);
  }

  private showDays() {
    const signIn = g.MidAutumnActivityCtrl.getCurlModel().scmd19145Data;
    // The shared record may belong to another activity or not have come yet; the lanterns then
    // keep what they show.
    if (signIn?.activity_id !== this.activity) return;
    this.countTo(signIn.end_time);
    // The list is used in the order in which it came. If it has fewer than seven entries, the
    // lanterns left over get undefined and hide.
    for (const [place, lantern] of this.lanterns.entries()) lantern.data = signIn.list[place];
  }

  override onDestroy(): void {
    for (const lantern of this.lanterns) lantern.vRDestroy();
    super.onDestroy();
  }
}

/**
 * Skin states by status; a status outside these three would give undefined.
 */
const states = { [goalStatus.open]: 'ahead', [goalStatus.due]: 'due', [goalStatus.taken]: 'taken' };

/** The reward of a day. */
export class SignInLantern extends VRdBase<SignIn['list'][number] | undefined> {
  declare goodItem: Group;
  declare dayLab: Label;
  declare nameLab: Label;
  private readonly slot: ItemSlot;

  constructor() {
    super();
    this.skinName = 'SignInLanternSkin';
    // Built once the skin is set, because goodItem comes from it. The grid's own effect is off, as
    // playEff() below is called for due rewards alone.
    this.slot = this.hold(Object.assign(new ItemSlot(this.goodItem, true), { openGridEff: false }));
  }

  get isDue(): boolean {
    return this.data?.status === goalStatus.due;
  }

  protected override dataChanged(): void {
    this.visible = !!this.data;
    if (!this.data) return;
    const { day, status, items: [reward] } = this.data;
    // A reward unknown to the table still shows its slot, with an empty name in the style of
    // colour 0.
    const row = g.PropsCtrl.getItemDataConfigByBaseId(reward.base_id);
    this.slot.updateData(reward);
    this.dayLab.text = `第${day}天`;
    Object.assign(this.nameLab, { text: row?.name ?? '', style: getItemLbStyle(row?.color ?? 0) });
    this.currentState = states[status as keyof typeof states];
    if (this.isDue) this.slot.playEff();
  }
}
