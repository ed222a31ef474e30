import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import { HeroModelScale } from '../../../core/lists/HeroConst.ts';
import type { Notice } from '../../../core/mvc/event.ts';
import { EBtnSoundType } from '../../../core/utils/clickEffect.ts';
import { destroyAnimations, disposeDataGroup, setComponentGray } from '../../../core/utils/display.ts';
import { convertNumber } from '../../../core/text/StringUtil.ts';
import { getTimeFormat } from '../../../core/utils/time.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import type { HeroVo } from '../../heroes/hero/roster/HeroVo.ts';
import { BonesAni } from '../../../res/BonesAni.ts';
import { ComHeroHeadSlot } from '../../../ui/heads/ComHeroHeadSlot.ts';
import { getGoodsNumByBaseId } from '../../../ui/item/owned.ts';
import type { SmallIcon } from '../../../ui/item/SmallIcon.ts';
import { playOnce } from '../../../ui/parts/playOnce.ts';
import {
  type DgnSlotVo, type DgnStateVo, DRAGON_VEIN_ACTIVATED_EVT, DRAGON_VEIN_LEVEL_UP_EVT, DRAGON_VEIN_SLOTS_EVT, DRAGON_VEIN_STATE_EVT,
  SGC0,
} from './DgnConst.ts';

const texts = { level: 8501, lines: 8502, rules: 8515 };
const effects = { burst: 1000308, slots: 1000309, risen: 1000310, light: 1000311 };
const effectSize = 2.5;
const places = [0, 1, 2, 3, 4, 5];
/** The first slots show one after another, in ms from the reveal on; then the cover goes. */
const [firstSlot, nextSlot, coverTime] = [150, 100, 2750];
const lightTime = 850;
/** The dragon of light grows brighter with the vein, up to this level. */
const [dimmest, brightLevel] = [.4, 150];

/** The dragon vein: its envoys or its level, and the slots whose heroes it lifts. */
export class DgnUi extends ViewUiBase {
  declare upCon: Group;
  declare descLb: Label;
  declare levelLb: Label;
  // ---- before it is active
  declare envoyGp: Group;
  declare lightImg: DisplayObject;
  declare activeGp: Group;
  declare activeBtn: Button;
  // ---- from then on
  declare dragonGp: Group;
  declare levelGp: Group;
  declare costGp: Group;
  declare upBtn: Button;
  declare upRed: DisplayObject;
  // ---- the slots
  declare countLb: Label;
  declare itemLb: Label;
  declare itemBtn: DisplayObject;
  declare addBtn: Button;
  declare slotList: List;
  declare helpBtn: DisplayObject;
  declare backBtn: Button;
  declare effectGp: Group;
  /** Nothing can be tapped while the activation shows. */
  declare coverGp: Group;
  private readonly slots = new ArrayCollection<DgnSlotVo>();
  private envoys: Envoy[] = [];
  private dragon?: BonesAni;
  private readonly steps: number[] = [];

  constructor() {
    super();
    this.aSkCplLit();
    this.vCtrl = g.DgnCtrl;
    this.skinName = 'DgnUiSk';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { DgnCtrl, Schedule, TipsCtrl } = g;
    this.upCon.y += g.GameWorld.haireHeight;
    this.descLb.text = this.gLang(texts.lines);
    this.slotList.dataProvider = this.slots;
    this.coverGp.visible = false;
    this.envoys = places.map(place => new Envoy(this.envoyGp.getChildByName(`envoy${place}`) as Group));
    for (const envoy of this.envoys) this.button(envoy.view, () => envoy.hero && g.HeroCtrl.send20001(envoy.hero.id));
    this.button(this.activeBtn, () => {
      this.activeGp.visible = false;
      DgnCtrl.sd12604();
    });
    this.button(this.upBtn, () => DgnCtrl.sd12605());
    this.button(this.addBtn, () => DgnCtrl.clkAddBtn());
    this.button(this.itemBtn, () => DgnCtrl.opPath());
    this.button(this.helpBtn, () => TipsCtrl.showTipsByNum(texts.rules));
    this.button(this.backBtn, this.onHide, EBtnSoundType.voice3);
    this.aDEvtLit(DRAGON_VEIN_STATE_EVT, event => this.showVein(event.getData()), this);
    this.aDEvtLit(DRAGON_VEIN_SLOTS_EVT, this.showSlots, this);
    this.aDEvtLit(DRAGON_VEIN_ACTIVATED_EVT, this.beginShow, this);
    this.aDEvtLit(DRAGON_VEIN_LEVEL_UP_EVT, () => this.flash(effects.risen), this);
    Schedule.timesCall(1000, 0, this.countDown, this);
  }

  override onDestroy(): void {
    g.Schedule.removeTimesCallByCallback(this.countDown, this);
    for (const step of this.steps) g.Schedule.removeTimesCall(step);
    for (const envoy of this.envoys) envoy.show();
    for (const part of [this.dragonGp, this.effectGp]) destroyAnimations(part);
    disposeDataGroup(this.slotList);
    super.onDestroy();
  }

  // ---- the vein

  private showVein(state: DgnStateVo) {
    const { cSt, lv, mLv, count, mCount, dgnCn, heroLs } = state;
    const isActive = cSt === SGC0.sec1;
    this.envoyGp.visible = !isActive;
    this.lightImg.alpha = Math.min(1, dimmest + mLv / brightLevel);
    this.activeGp.visible = cSt === SGC0.sec0;
    this.levelGp.visible = this.dragonGp.visible = isActive;
    this.levelLb.text = this.gLang(texts.level) + (isActive ? `${lv}/${mLv}` : mLv);
    this.countLb.text = `${count}/${mCount}`;
    this.itemLb.text = `${dgnCn}`;
    const last = heroLs.findLastIndex(Boolean);
    for (const [place, envoy] of this.envoys.entries()) envoy.show(isActive ? undefined : heroLs[place], place === last);
    if (isActive) this.showLevel(state);
  }

  private showLevel({ lv, mLv, costLs, lvRed }: DgnStateVo) {
    if (!this.dragon) {
      this.dragon = this.dragonGp.addChild(new BonesAni());
      this.dragon.loadBonesByUrl('ui/qinglong');
      this.dragon.playAni('animation');
    }
    const isHighest = lv >= mLv;
    for (const place of [0, 1, 2]) {
      const cost = isHighest ? undefined : costLs[place];
      const cell = this.costGp.getChildByName(`cost${place}`) as Group;
      cell.visible = cell.includeInLayout = !!cost;
      if (!cost) continue;
      (cell.getChildByName('icon') as SmallIcon).data = cost.base_id;
      const label = cell.getChildByName('num') as Label;
      label.text = convertNumber(cost.quantity, 1);
      label.style = getGoodsNumByBaseId(cost.base_id) >= cost.quantity ? 'newfontStyle4' : 'newfontStyle24';
    }
    this.upBtn.label = isHighest ? '已达上限' : '升 级';
    setComponentGray(this.upBtn, !isHighest);
    this.upRed.visible = lvRed;
  }

  // ---- the slots

  private showSlots(event: Notice<typeof DRAGON_VEIN_SLOTS_EVT>) {
    const [slots, isRevealed] = event.getDataArray();
    this.slots.source = [...slots];
    this.addBtn.visible = slots.some(one => one.isLock);
    if (!isRevealed) return;
    this.flash(effects.slots);
    for (const [place, slot] of slots.slice(0, places.length).entries()) {
      this.later(firstSlot + nextSlot * place, () => {
        slot.isShow = true;
        this.slots.itemUpdated(slot);
      });
    }
    this.later(coverTime, () => this.coverGp.visible = false);
  }

  private countDown() {
    for (const row of this.slotList.children) (row as DgnUiRd).showTime();
  }

  // ---- shows

  private beginShow() {
    this.coverGp.visible = true;
    this.flash(effects.burst);
    this.later(lightTime, () => this.flash(effects.light));
  }

  private later(time: number, act: () => void) {
    this.steps.push(g.Schedule.onceCall(time, act));
  }

  private flash(effect: number) {
    Object.assign(playOnce(this.effectGp, effect), { scaleX: effectSize, scaleY: effectSize });
  }
}

/** One of those who guide the vein. */
class Envoy {
  hero?: HeroVo;
  private readonly holder: Group;
  private readonly levelLb: Label;
  private shown = '';

  constructor(readonly view: Group) {
    this.holder = view.getChildByName('holder') as Group;
    this.levelLb = view.getChildByName('levelLb') as Label;
    view.visible = false;
  }

  /** The last one gives the vein its level. */
  show(hero?: HeroVo, isLast = false): void {
    this.hero = hero;
    this.view.visible = !!hero;
    const look = hero ? [hero.base_id, hero.star, hero.skin_id, hero.wakeLev].join() : '';
    if (look !== this.shown) disposeDataGroup(this.holder);
    if (hero && look !== this.shown) {
      const { base_id, star, skin_id, wakeLev } = hero;
      g.GlobalCtrl.getHBonesAni(this.holder.addChild(new BonesAni()), base_id, star, skin_id, wakeLev, undefined, HeroModelScale.mz_ui_scale);
    }
    this.shown = look;
    if (hero) Object.assign(this.levelLb, { text: `${hero.lev}级`, style: isLast ? 'newfontStyle91' : 'newfontStyle4' });
  }
}

/** A slot, with its hero or what it waits for. */
export class DgnUiRd extends VRdBase<DgnSlotVo> {
  declare head: Group;
  declare addImg: DisplayObject;
  declare lockImg: DisplayObject;
  declare restGp: Group;
  declare timeLb: Label;
  declare redImg: DisplayObject;
  private readonly slot: ComHeroHeadSlot;

  constructor() {
    super();
    this.skinName = 'DgnUiRdSk';
    this.slot = this.hold(new ComHeroHeadSlot(this.head));
    this.button(this, () => g.DgnCtrl.clkPutRd(this.data));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { heroDt, isLock, isCLock, isCd, isShow, red } = this.data;
    this.slot.updateData(heroDt);
    this.addImg.visible = !heroDt && !isLock && !isCd;
    this.lockImg.visible = !heroDt && isLock;
    this.restGp.visible = !heroDt && !isLock && isCd;
    this.redImg.visible = red;
    this.visible = isShow;
    setComponentGray(this, isCLock);
    this.showTime();
  }

  /** How long it still rests. */
  showTime(): void {
    if (!this.data?.isCd) return;
    const left = Math.max(0, Math.ceil(this.data.eTime - g.NetMgr.getTime()));
    this.timeLb.text = getTimeFormat(left);
    if (!left) g.DgnCtrl.upTimeSt(this.data);
  }
}
