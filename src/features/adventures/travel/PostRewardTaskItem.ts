import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { removeTweens, tween } from '../../../engine/tween.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { ProgressBar } from '../../../engine/ui/ProgressBar.ts';
import { g } from '../../../core/g.ts';
import * as StringUtil from '../../../core/text/StringUtil.ts';
import { getTimeFormat } from '../../../core/utils/time.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import { Countdown } from '../../../core/world/Countdown.ts';
import { ItemSlot } from '../../../ui/item/ItemSlot.ts';
import type { MoneyButton } from '../../../ui/item/MoneyButton.ts';
import { BASE_ID_GOLD } from '../../../ui/item/PropsConst.ts';
import { alertType } from '../../../ui/notices/AlertConst.ts';
import type { CustomImage } from '../../../ui/parts/CustomImage.ts';
import type { MiddleStar } from '../../../ui/parts/MiddleStar.ts';
import { areMet } from './rules.ts';
import { BOUNTY_HERO_CHOICE_EVT, BOUNTY_HEROES_BACK_EVT, rarityNames, type TravelTask } from './TravelConst.ts';

/** A bounty on the board: what it pays, and the button for the next step. */
export class PostRewardTaskItem extends VRdBase<TravelTask | undefined> {
  declare bgImg: CustomImage;
  declare item: Group;
  /** The title; the points that it takes. */
  declare lab1: Label;
  declare lab0: Label;
  declare levImg: Image;
  declare levText: Label;
  declare star: MiddleStar;
  declare numGro: Group;
  declare timeProgress: ProgressBar;
  /** Sends heroes, brings them back at once, takes the reward. */
  declare btn_paiQian: Button;
  declare pqLab: Label;
  declare btn_jiasu: MoneyButton;
  declare btn_com: Button;
  private readonly slot: ItemSlot;
  private readonly clock = new Countdown();

  constructor() {
    super();
    this.touchChildren = true;
    this.skinName = 'PostRewardTaskItemSkin';
    this.slot = this.hold(new ItemSlot(this.item));
    this.btn_jiasu.imgType = BASE_ID_GOLD;
    this.timeProgress.labelFunction = (value, maximum) => getTimeFormat(maximum - value);
    this.button(this.btn_paiQian, this.send);
    this.button(this.btn_jiasu, this.hurry);
    this.button(this.btn_com, () => this.data && g.TravelCtrl.send30203(this.data.id));
  }

  protected override dataChanged(): void {
    this.clock.stop();
    if (!this.data) return;
    const { base_id, item_list, travel_value } = this.data;
    const rarity = g.TravelCtrl.rarityOf(base_id)?.rare_id ?? 1;
    // The pictures are numbered from the rarest on.
    const picture = rarityNames.length - rarity;
    this.slot.updateData(item_list[0]);
    this.lab1.text = g.TravelCtrl.getEventConfigByBaseId(base_id)?.event_name ?? '';
    this.lab0.text = `  ${travel_value}`;
    this.star.starNum = rarity;
    this.levImg.source = `com_bg_xs_yy${picture}`;
    this.levText.text = rarityNames[rarity];
    this.bgImg.loadRemoteIcon(`travel/com_bg_xs_y${picture}.png`);
    this.showStep();
  }

  private showStep() {
    const task = this.data!;
    const isRunning = g.TravelCtrl.isRunning(task);
    const isDone = g.TravelCtrl.isDone(task);
    show(!task.finish_time, this.numGro, this.pqLab);
    show(!isRunning, this.btn_paiQian);
    show(isDone, this.btn_com);
    show(isRunning, this.btn_jiasu, this.timeProgress);
    if (isDone) g.TravelCtrl.sendEvent(BOUNTY_HEROES_BACK_EVT);
    if (!isRunning) return;
    this.clock.start(task.finish_time, left => {
      if (!left) return this.showStep();
      const maximum = 60 * task.rare_time;
      Object.assign(this.timeProgress, { maximum, value: Math.max(0, maximum - left) });
      this.btn_jiasu.label = StringUtil.format('[0]加速', this.price);
    });
  }

  /** What it costs now to have its heroes back. Just sent, they are away no longer than the bounty takes, whatever our clock says. */
  private get price(): number {
    const { finish_time, rare_time } = this.data!;
    return g.TravelCtrl.getCostByTime(Math.min(finish_time - g.NetMgr.getTime(), 60 * rare_time)) ?? 0;
  }

  /** Fades in, so long after the others. */
  appear(delay = 0): void {
    removeTweens(this);
    this.alpha = 0;
    tween(this as DisplayObject).wait(delay).to({ alpha: 1 }, 100);
  }

  private send() {
    const { data: task } = this;
    if (!task || task.finish_time) return;
    if (g.TravelCtrl.points < task.travel_value) return g.ViewMgr.showTips('悬赏值不足');
    if (!g.TravelCtrl.isAutomaticDispatch) {
      return g.TravelCtrl.showViewThen(ViewConst.travelDispatchUi, () => g.TravelCtrl.sendEvent(BOUNTY_HERO_CHOICE_EVT, task));
    }
    const heroes = g.TravelCtrl.getHeroList(task.cond_list);
    if (heroes.length && areMet(g.TravelCtrl.conditionsOf(task.cond_list), heroes)) g.TravelCtrl.send30202(task.id, heroes);
    else g.ViewMgr.showTips('派遣修士不满足条件');
  }

  private hurry() {
    const { data: task } = this;
    if (!task) return;
    const finish = () => g.TravelCtrl.send30203(task.id);
    if (!g.TravelCtrl.isShowJiaSuTip) return finish();
    const str = `是否花费${this.price}仙玉直接完成任务`;
    g.AlertCtrl.showAlert({ type: alertType.normal, title: '提示', str, isShowNoTips: true, backFun: (_, isTicked) => {
      g.TravelCtrl.isShowJiaSuTip = !isTicked;
      finish();
    } });
  }

  override vRDestroy(): void {
    super.vRDestroy();
    removeTweens(this);
    this.clock.stop();
    this.btn_jiasu.vRDestroy();
    this.bgImg.destroy();
  }
}

const show = (isShown: boolean, ...parts: DisplayObject[]) => {
  for (const part of parts) part.visible = isShown;
};
