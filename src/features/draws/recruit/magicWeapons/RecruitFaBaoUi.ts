/*
 * Shows the page where magic weapons are drawn from a furnace, with the weapons of the present
 * term and the progress towards the guaranteed one. All figures come from the controller's pool
 * data and are shown again when the pool event arrives. A draw first checks the cost, then plays
 * its effects unless they are switched off, and only then sends the request. Two pairs of effects
 * are made once at creation and live as long as the page.
 */
import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { ProgressBar } from '../../../../engine/ui/ProgressBar.ts';
import { g } from '../../../../core/g.ts';
import { EffID } from '../../../../core/global/ComCt.ts';
import { LimitGiftType } from '../../../../core/lists/WelfareConst.ts';
import { openFeature } from '../../../../core/view/openFeature.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { EResHttpItemType } from '../../../../core/lists/NResMgrConst.ts';
import { MAGIC_WEAPON_POOL_EVT, type RecruitEffect } from '../../../../core/lists/RecruitConst.ts';
import type { RewardVo } from '../../../../ui/item/rewards.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import { loopEffect, playThrough } from '../../../../ui/parts/loopEffect.ts';
import { RedType } from '../../../../ui/red/RedType.ts';
import { DrawPage } from '../DrawPage.ts';
import { tabType as shopTab } from '../../../../core/lists/ShopConst.ts';
import { SOUND_GATHERING } from '../sounds.ts';
import { currentPeriod } from './choice.ts';

/** Behind the furnace, and before it: what always circles it, and what plays before each draw. */
const circling = [EffID.EFF_100006310, EffID.EFF_100006311];
/**
 * The order matters: the first of each pair is moved behind the furnace, and `draw` waits for the
 * end of the last one.
 */
const seeking = [EffID.EFF_100006312, EffID.EFF_100006313];

/**
 * An item without a configured icon uses its own id, so 500 becomes item/500.png.
 */
const iconOf = (baseId: number) => `item/${g.PropsCtrl.getItemDataConfigByBaseId(baseId)?.icon ?? baseId}.png`;

/** A weapon of the pool. */
export class RecruitFaBaoUpShowItem extends VRdBase<RewardVo> {
  declare bgImg: Image;
  declare icon: CustomImage;
  declare upImg: DisplayObject;
  declare gp: Group;

  constructor() {
    super();
    this.skinName = 'RecruitFaBaoUpShowItemSkin';
    this.button(this.gp, () => this.data && g.BackpackCtrl.openItemTipsUi(this.data.base_id, false));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    this.icon.loadRemoteIcon(iconOf(this.data.base_id));
    // Without a configured colour the background is common_bg_pop3.
    this.bgImg.source = `common_bg_pop${g.PropsCtrl.getItemDataConfigByBaseId(this.data.base_id)?.color ?? 3}`;
  }

  /** Marks what comes more often. */
  isShowUpImg(isShown = false): void {
    this.upImg.visible = isShown;
  }
}

/** Magic weapons are sought in a furnace. */
export class RecruitFaBaoUi extends DrawPage {
  declare boxGroup: Group;
  declare item1: RecruitFaBaoUpShowItem;
  declare item2: RecruitFaBaoUpShowItem;
  declare item3: RecruitFaBaoUpShowItem;
  declare item4: RecruitFaBaoUpShowItem;
  /** The weapon that is certain some day. */
  declare itemGp: Group;
  declare imgNull: DisplayObject;
  declare typeIcon: CustomImage;
  declare resetBtn: Group;
  declare proBar: ProgressBar;
  declare pointLab: Label;
  declare targetNum3: Label;
  declare exchangeFunGp: Group;
  declare multiBtnRed: Image;
  declare faBaoRed: Image;
  protected readonly ruleText = 10021;
  protected readonly giftType = LimitGiftType.type_1;
  private lasting: RecruitEffect[] = [];
  /**
   * Made once and hidden between draws, so each draw shows and plays the same two again.
   */
  private passing: RecruitEffect[] = [];

  constructor() {
    super();
    this.name = 'RecruitFaBaoUi';
    this.isMainUp = true;
    this.aSkCplLit();
    this.vCtrl = g.RecruitCtrl;
    this.skinName = 'RecruitFaBaoUiSkin';
  }

  protected get costId(): number {
    return g.RecruitCtrl.getFaBaoCostId();
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.bindRedType(RedType.FaBao_recruit_RedType_ten, this.multiBtnRed);
    this.bindRedType(RedType.FaBao_recruit_RedType_gift, this.faBaoRed);
    this.button(this.shopFunGp, () => openFeature('ShopCtrl', 'openShopUi', shopTab.xian_jie));
    this.button(this.exchangeFunGp, () => {
      // The recruit view is closed before the weapon book opens.
      g.RecruitCtrl.closeRecruitView();
      g.HeroCtrl.openMagicWeaponBookMainUi();
    });
    this.button(this.itemGp, this.showChosen);
    this.button(this.resetBtn, () => g.ViewMgr.showView(ViewConst.recruitFaBaoCheckUi, ['recruit.json']));
    this.addObjEvtLit(this.checkBtn, 'change', () => g.RecruitCtrl.noTips_recruit_faBao = this.checkBtn.selected, this);
    this.aDEvtLit(MAGIC_WEAPON_POOL_EVT, this.refresh, this);
    this.lasting = circling.map(id => this.place(loopEffect(this.boxGroup, id)));
    this.passing = seeking.map(id => this.place(this.boxGroup.addChild(g.GlobalCtrl.getComAni(id, EResHttpItemType.uiEft))));
    // Only the first of each pair moves to the bottom. The circling one goes last and so lies
    // lowest, with the seeking one just above it; the second of each pair stays in front.
    for (const [back] of [this.passing, this.lasting]) this.boxGroup.addChildAt(back, 0);
    // They would otherwise be seen before the first draw.
    for (const one of this.passing) one.visible = false;
  }

  /**
   * Puts an effect at the middle of the box and keeps it from taking touches, so it does not block
   * the taps of what lies under it.
   */
  private place(effect: RecruitEffect): RecruitEffect {
    return Object.assign(effect, { x: this.boxGroup.width / 2, y: this.boxGroup.height / 2, touchEnabled: false, touchChildren: false });
  }

  override onDestroy(): void {
    // Both pairs are destroyed here, including the two that may be hidden at the time.
    for (const one of [...this.lasting, ...this.passing]) one.destroy();
    for (const cell of [this.item1, this.item2, this.item3, this.item4]) cell.vRDestroy();
    super.onDestroy();
  }

  protected updateView(): void {
    const { update_time, option, left_times, progress, max_progress } = g.RecruitCtrl.recruitFaBaoNetInfo;
    this.checkBtn.selected = g.RecruitCtrl.noTips_recruit_faBao;
    this.countTo(update_time, 'up池更新倒计时');
    const period = currentPeriod();
    // With three `up` weapons, the first of `show` falls to the fourth cell. While the term is
    // unknown, the cells stay as they are.
    if (period) this.showWeapons(g.PropsCtrl.getRewardVoList([...period.up.slice(0, 3), period.show[0]]));
    // Option 0 means that no single weapon is guaranteed, so the placeholder takes the place of
    // the icon.
    this.imgNull.visible = !option;
    this.typeIcon.visible = !!option;
    if (option) this.typeIcon.loadRemoteIcon(iconOf(option));
    this.targetNum3.text = `${left_times}`;
    Object.assign(this.proBar, { minimum: 0, maximum: max_progress, value: progress });
    this.pointLab.text = `${progress}/${max_progress}`;
  }

  private showWeapons(weapons: (RewardVo | null)[]) {
    [this.item1, this.item2, this.item3, this.item4].forEach((cell, index) => {
      // A missing weapon leaves the cell with its earlier data.
      if (weapons[index]) cell.data = weapons[index];
      // The fourth cell holds the ordinary weapon, so it alone goes without the mark.
      cell.isShowUpImg(cell !== this.item4);
    });
  }

  /** What it is; where nothing was chosen, or three, the player can choose these. */
  private showChosen() {
    const { option } = g.RecruitCtrl.recruitFaBaoNetInfo;
    // A guaranteed weapon shows its tips; option 0 has no item to show, so the choice of three
    // opens instead.
    if (option) g.BackpackCtrl.openItemTipsUi(option);
    else g.ViewMgr.showView(ViewConst.recruitFaBaoSelectUi, ['recruit.json']);
  }

  protected draw(count: number): void {
    // Checked before the lock and the effects, so a draw that cannot be paid plays nothing and
    // sends nothing.
    if (!g.RecruitCtrl.checkIsEnoughByFaBao(count)) return g.GlobalCtrl.showErrorMsg('道具不足');
    // The count travels as `type`. The same function serves both the direct way and the one after
    // the effects.
    const send = () => g.RecruitCtrl.snMsg(30404, { type: count });
    if (g.RecruitCtrl.noTips_recruit_faBao) return send();
    // Holds from here until the last effect has ended, just before the request is sent.
    this.lock(true);
    g.SoundMgr.playSound(SOUND_GATHERING);
    // Both effects start together and each hides itself at its end.
    this.passing.forEach((effect, index) => {
      effect.visible = true;
      playThrough(effect, seeking[index], () => {
        effect.visible = false;
        // Both effects end here, but only the last may go on; otherwise one tap would send two
        // requests.
        if (index !== seeking.length - 1) return;
        this.lock(false);
        send();
      });
    });
  }
}
