import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import { Ease } from '../../../../engine/ease.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { removeTweens, tween } from '../../../../engine/tween.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import { Component } from '../../../../engine/ui/Component.ts';
import { g } from '../../../../core/g.ts';
import { EffID } from '../../../../core/global/ComCt.ts';
import {
  ERecruitType, RARE_HEROES_PRESENTED_EVT, RECRUIT_AGAIN_EVT, RECRUIT_EFFECTS_EVT, type RecruitAgainVo, RECRUITED_HEROES_EVT,
  type RecruitEffect, type RecruitType,
} from '../../../../core/lists/RecruitConst.ts';
import type { Notice } from '../../../../core/mvc/event.ts';
import * as HtmlUtil from '../../../../core/text/HtmlUtil.ts';
import { ViewUiBase } from '../../../../core/view/ViewUiBase.ts';
import { type HeroCell, HeroItemSlot } from '../../../../ui/heads/HeroItemSlot.ts';
import { playThrough } from '../../../../ui/parts/loopEffect.ts';
import { SOUND_ONE_CARD, SOUND_OPENING, SOUND_TEN_CARDS } from '../sounds.ts';
import { placesOf, sizeOf, turnTimeOf } from './places.ts';

/** From so many stars on a hero is presented before the cards turn up, by how he was drawn. */
const presented: Partial<Record<RecruitType, number>> = { [ERecruitType.friend]: 4, [ERecruitType.famous]: 5, [ERecruitType.swingGift]: 4, [ERecruitType.swingGiftNew]: 4, [ERecruitType.xjRecruit]: 4 };
/** The recruit points that each hero brings. */
const points: Partial<Record<RecruitType, number>> = { [ERecruitType.friend]: 2, [ERecruitType.famous]: 10 };
/** In ms: a card opens after its edge was seen. */
const turnTime = 220;

interface Card {
  view: Component;
  slot: HeroItemSlot;
}

/** The heroes that a draw has brought: light opens, the rare ones are presented, and then all cards turn up. */
export class RecruitEffectUi extends ViewUiBase {
  /** Holds the effects, and below them the cards. */
  declare itemGroup: Group;
  declare confirmBtn: Button;
  declare againBtn: Button;
  declare currenyImage: Image;
  declare countLabel: Label;
  declare pointGp: Group;
  declare pointLab: Label;
  protected heroes: HeroCell[] = [];
  /** How it opens, ten cards, one card. */
  private effects: RecruitEffect[] = [];
  private readonly cards: Card[] = [];
  protected again?: RecruitAgainVo;

  constructor() {
    super();
    this.aSkCplLit();
    this.vCtrl = g.RecruitCtrl;
    this.skinName = 'RecruitEffectUiSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.setIsNeedTween(false);
    for (const sound of [SOUND_OPENING, SOUND_ONE_CARD, SOUND_TEN_CARDS]) g.SoundMgr.loadSound(sound);
    this.button(this.confirmBtn, this.confirmBtnClick);
    this.button(this.againBtn, () => this.again && this.repeat(this.again));
    this.aDEvtLit(RECRUIT_EFFECTS_EVT, this.begin, this);
    this.aDEvtLit(RECRUIT_AGAIN_EVT, this.updateAgainView, this);
    this.aDEvtLit(RECRUITED_HEROES_EVT, this.playShow, this);
    this.aDEvtLit(RARE_HEROES_PRESENTED_EVT, this.showCardHandler, this);
    if (this.guideData1) this.guideProgress(this.guideData1);
  }

  override onDestroy(): void {
    // Who leaves before the end can draw again, and gets his chat back.
    this.resetReStatus();
    g.RecruitCtrl.setIsRecruiting(false);
    for (const one of this.effects) one.destroy();
    this.effects = [];
    for (const { view, slot } of this.cards) {
      removeTweens(view);
      slot.destroy();
    }
    super.onDestroy();
  }

  protected confirmBtnClick(): void {
    g.RecruitCtrl.closeRecruitEffectView();
  }

  protected repeat({ recruitType, count }: RecruitAgainVo): void {
    g.RecruitCtrl.againRecruit(recruitType, count);
  }

  /** The next draw can begin. */
  protected resetReStatus(): void {
    g.RecruitCtrl.resetReStatus();
  }

  // ---- the show

  /** Other heroes are to come: those before are gone. */
  private begin(event: Notice<typeof RECRUIT_EFFECTS_EVT>) {
    this.effects = event.getData();
    const { winWidth, winHeight } = g.GameWorld;
    for (const one of this.effects) {
      Object.assign(one, { x: winWidth / 2, y: winHeight / 2, visible: false, touchEnabled: false, touchChildren: false });
      this.itemGroup.addChild(one);
    }
    for (const { view, slot } of this.cards) {
      removeTweens(view);
      slot.updateData();
      view.visible = false;
    }
    this.heroes = [];
  }

  protected playShow(event: Notice<typeof RECRUITED_HEROES_EVT>): void {
    this.heroes = event.getData();
    g.HeroCtrl.expectNewcomers(this.rare);
    if (g.RecruitCtrl.no_tips_recruit_eff) return this.present();
    g.SoundMgr.playSound(SOUND_OPENING);
    this.playEffect(0, EffID.EFF_100006307, () => this.present());
  }

  private playEffect(index: number, id: number, done: () => void) {
    const effect = this.effects[index];
    if (!effect) return done();
    effect.visible = true;
    playThrough(effect, id, () => {
      effect.visible = false;
      done();
    });
  }

  private get rare(): number[] {
    const least = presented[this.again?.recruitType ?? ERecruitType.none] ?? Infinity;
    return this.heroes.filter(({ star = 0 }) => star >= least).map(({ base_id }) => base_id);
  }

  /** Each rare hero is seen alone first. */
  private present() {
    const { rare } = this;
    if (rare.length) g.HeroCtrl.sPrevLs(rare);
    else this.showCardHandler();
  }

  /** The cards fly to their places, and turn. */
  protected showCardHandler(): void {
    const count = this.heroes.length;
    if (!count) return this.showAgainView();
    this.heroes.forEach((hero, index) => this.deal(hero, index));
    const isOne = count === 1;
    g.SoundMgr.playSound(isOne ? SOUND_ONE_CARD : SOUND_TEN_CARDS);
    this.playEffect(isOne ? 2 : 1, isOne ? EffID.EFF_100006309 : EffID.EFF_100006308, () => this.showAgainView());
  }

  private deal(hero: HeroCell, index: number) {
    const { view, slot } = this.cards[index] ??= this.makeCard();
    slot.updateData(hero);
    slot.showQualityEffect();
    const count = this.heroes.length;
    const [x, y] = placesOf(count)[index];
    const { winWidth, winHeight } = g.GameWorld;
    const size = sizeOf(count);
    this.itemGroup.addChildAt(view, 0);
    Object.assign(view, { visible: false, x: winWidth / 2 + x, y: winHeight / 2 + y, scaleX: .05, scaleY: size });
    tween(view).wait(turnTimeOf(count)).set({ visible: true }).to({ scaleX: size }, turnTime, Ease.backOut);
  }

  private makeCard(): Card {
    const view = Object.assign(new Component(), { skinName: 'HeroItemSlotSkin' });
    Object.assign(view, { anchorOffsetX: view.width / 2, anchorOffsetY: view.height });
    return { view, slot: Object.assign(new HeroItemSlot(view, true), { isShowLev: false }) };
  }

  // ---- once more

  private updateAgainView(event: Notice<typeof RECRUIT_AGAIN_EVT>) {
    for (const one of [this.againBtn, this.currenyImage, this.countLabel, this.confirmBtn, this.pointGp]) one.visible = false;
    this.again = event.getData();
    if (!this.again || this.again.isPoint) return;
    const { count, iconPath, haveCount, needCount } = this.again;
    this.againBtn.label = `再招募${count}次`;
    this.currenyImage.source = iconPath;
    HtmlUtil.setHtml(this.countLabel, `${HtmlUtil.color(haveCount, haveCount >= needCount ? '#90fd60' : '#ff5551')}/${needCount}`);
  }

  protected showAgainView(): void {
    const { again } = this;
    const canRepeat = !!again && !again.isPoint;
    this.currentState = canRepeat ? 'again' : 'single';
    this.confirmBtn.visible = true;
    if (!again) return;
    for (const one of [this.againBtn, this.currenyImage, this.countLabel]) one.visible = canRepeat;
    this.resetReStatus();
    const gained = (points[again.recruitType] ?? 0) * this.heroes.length;
    this.pointGp.visible = gained > 0 && !g.RecruitCtrl.werePointsFull;
    this.pointLab.text = `x${gained}`;
    g.GuideCtrl.guideRecruitEffectUiHandler();
  }
}
