import type { DisplayObject } from '../../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../../engine/display/Group.ts';
import type { Image } from '../../../../../engine/display/Image.ts';
import type { Label } from '../../../../../engine/text/Label.ts';
import { removeTweens, tween } from '../../../../../engine/tween.ts';
import type { Button } from '../../../../../engine/ui/Button.ts';
import { g } from '../../../../../core/g.ts';
import { GOD_ANIMAL_DRAW_STATE_EVT, GOD_ANIMAL_DRAWS_TODAY_EVT, GOD_ANIMALS_DRAWN_EVT } from '../../GAConst.ts';
import { tabType } from '../../../../../core/lists/RechargeConst.ts';
import { EShowType, RECRUIT_TEN_COUNT } from '../../../../../core/lists/RecruitConst.ts';
import { format } from '../../../../../core/text/StringUtil.ts';
import { EBtnSoundType } from '../../../../../core/utils/clickEffect.ts';
import { disposeDataGroup } from '../../../../../core/utils/display.ts';
import { getTimeFormat } from '../../../../../core/utils/time.ts';
import { ViewUiBase } from '../../../../../core/view/ViewUiBase.ts';
import { Countdown } from '../../../../../core/world/Countdown.ts';
import { BASE_ID_GODANIMAL_LOTTO_ID } from '../../../../../ui/item/PropsConst.ts';
import { loopEffect } from '../../../../../ui/parts/loopEffect.ts';
import { playOnce } from '../../../../../ui/parts/playOnce.ts';
import { Artefact } from '../Artefact.ts';

/** All kinds, and where they hover before the mirror. */
const hovering: [baseId: number, x: number, y: number][] = [
  [13040060, 168, -35], [13040050, 213, 150], [13040040, -240, 135], [13040030, -170, -35], [13040020, -112, 340], [13040010, 0, -135], [13040070, 90, 320],
];
const figureScale = .6;
/** The whirl in the mirror, and the light that bursts out of it. */
const [whirl, burst] = [1000237, 1000238];
/** In ms: how long nothing can be tapped, and when the light is over what has come. */
const [veiled, revealed] = [1300, 900];
const rules = ['1.【搜寻神器】分为单次搜寻和十连搜寻，单次搜寻需要消耗1枚寻灵铃或220仙玉，十连搜寻需要消耗10枚寻灵铃或2000仙玉',
  '2.每天0点会刷新3次免费搜寻次数，前一天未消耗次数不累计到新的一天', '3.每天仙玉搜寻神器次数上限为10次'].join('\n');

/** What one of the two buttons asks for. */
interface Offer {
  price: number;
  isGold: boolean;
  isCheaper: boolean;
}

/** The mirror in which the player searches for artefacts: all kinds hover before it. */
export class GALtUi extends ViewUiBase {
  declare tipsBtn: DisplayObject;
  declare awardBtn: DisplayObject;
  declare shopBtn: DisplayObject;
  declare closeBtn: Button;
  /** Those with a 1 draw once, those with a 2 ten times. */
  declare freeBtn1: Button;
  declare freeBtn2: Button;
  declare onceBtn1: Button;
  declare onceBtn2: Button;
  declare freeGreen1: DisplayObject;
  declare freeRecruit1: Label;
  declare onceRed1: DisplayObject;
  declare onceIcon1: Image;
  declare onceIcon2: Image;
  declare onceRecruit1: Label;
  declare onceRecruit2: Label;
  declare zheImg0: DisplayObject;
  declare zheLab0: Label;
  declare zheImg: DisplayObject;
  declare zheLab: Label;
  /** The privilege, which makes draws cheaper. */
  declare activeImg: Image;
  declare activeLab: Label;
  /** How many were drawn today. */
  declare cp0: Label;
  declare assetLab: Label;
  declare numLab: Label;
  declare freeTimeLab: Label;
  declare modelGroup: Group;
  declare effectGroup: Group;
  declare effectGroup2: Group;
  declare maskGroup: Group;
  private readonly artefacts: Artefact[] = [];
  private readonly free = new Countdown();

  constructor() {
    super();
    this.aSkCplLit();
    this.isMainUp = true;
    this.vCtrl = g.GACtrl;
    this.skinName = 'GALtUiSk';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { GACtrl: ctrl } = g;
    this.button(this.tipsBtn, () => g.ETCtrl.opETdescUi([{ title: '基础规则', desc: rules }]));
    this.button(this.awardBtn, () => ctrl.showLtAwrdUi());
    this.button(this.shopBtn, () => ctrl.showLtShop());
    this.button(this.closeBtn, () => ctrl.closeLtUi(), EBtnSoundType.voice3);
    this.button(this.freeBtn1, () => ctrl.send31402(1));
    this.button(this.freeBtn2, () => ctrl.send31402(RECRUIT_TEN_COUNT));
    this.button(this.onceBtn1, () => this.draw(1));
    this.button(this.onceBtn2, () => this.draw(RECRUIT_TEN_COUNT));
    this.button(this.activeImg, () => {
      if (ctrl.scmd31401Data && !this.isPrivileged) g.RechargeCtrl.showRechargeView(tabType.privilegeShop);
    });
    this.aDEvtLit(GOD_ANIMAL_DRAW_STATE_EVT, this.showDraws, this);
    this.aDEvtLit(GOD_ANIMALS_DRAWN_EVT, this.play, this);
    this.aDEvtLit(GOD_ANIMAL_DRAWS_TODAY_EVT, event => {
      const counter = event.getData();
      if (counter) this.cp0.text = `${this.gLang(8301)}${counter.cur}/${counter.max}`;
    }, this);
    Object.assign(loopEffect(this.effectGroup2, whirl), { scaleX: 2, scaleY: 2 });
    for (const [baseId, x, y] of hovering) {
      const artefact = new Artefact(this.modelGroup, figureScale, x, y);
      artefact.show(baseId);
      this.artefacts.push(artefact);
    }
  }

  override onShow(): void {
    super.onShow();
    g.GACtrl.send31401();
  }

  private get isPrivileged() {
    return g.GACtrl.scmd31401Data?.active === 1;
  }

  // ---- what a draw costs

  private showDraws() {
    const [state, costs] = [g.GACtrl.scmd31401Data, this.costs];
    if (!state || !costs) return;
    this.assetLab.text = `${g.PropsCtrl.findGoodsNum(BASE_ID_GODANIMAL_LOTTO_ID)}`;
    this.numLab.text = format('仙玉抽取次数：[0]/[1]', state.left_buy_times, costs.gold_times);
    this.activeLab.visible = !this.isPrivileged;
    this.activeImg.source = this.isPrivileged ? 'ss_icon_sqtq2' : 'ss_icon_sqtq1';
    write(this.offer(1), this.onceIcon1, this.onceRecruit1, [this.zheImg0, this.zheLab0]);
    write(this.offer(RECRUIT_TEN_COUNT), this.onceIcon2, this.onceRecruit2, [this.zheImg, this.zheLab]);
    this.showFree(state.left_free_times > 0);
    if (state.left_free_times > 0) {
      this.free.stop();
      this.freeTimeLab.text = format('剩余免费次数：[0]', state.left_free_times);
    } else {
      this.free.start(state.next_free_time, left => {
        this.freeTimeLab.text = left ? format('[0]后刷新', getTimeFormat(left)) : '';
        if (!left) this.showFree(true);
      });
    }
  }

  private get costs() {
    return g.GACtrl.m_curModel.getGodAnimalLottoLossConfig(g.GACtrl.selLtType);
  }

  private showFree(isFree: boolean) {
    for (const part of [this.freeBtn1, this.freeGreen1, this.freeRecruit1]) part.visible = isFree;
    for (const part of [this.onceBtn1, this.onceRed1, this.onceIcon1, this.onceRecruit1]) part.visible = !isFree;
    if (isFree) this.zheImg0.visible = this.zheLab0.visible = false;
  }

  /** Bells are taken first, then gold as often as a day allows; ten draws for gold are a day's whole share. */
  private offer(times: number): Offer {
    const [state, costs] = [g.GACtrl.scmd31401Data!, this.costs!];
    const isOne = times === 1;
    const bells = g.PropsCtrl.getRewardVo((isOne ? costs.single_item_loss : costs.multi_item_loss)[0])?.quantity ?? 0;
    const isAllowed = isOne ? state.left_buy_times > 0 : state.left_buy_times === costs.gold_times;
    if (g.PropsCtrl.findGoodsNum(BASE_ID_GODANIMAL_LOTTO_ID) >= bells || !isAllowed) return { price: bells, isGold: false, isCheaper: false };
    return { price: g.GACtrl.searchPrice(times), isGold: true, isCheaper: this.isPrivileged };
  }

  private draw(times: number) {
    if (!g.GACtrl.scmd31401Data || !this.costs) return;
    if (this.offer(times).isGold) g.RecruitCtrl.showTips(times, EShowType.godAnimal);
    else g.GACtrl.send31402(times);
  }

  // ---- what it brings

  private play() {
    this.showDraws();
    this.maskGroup.visible = true;
    disposeDataGroup(this.effectGroup);
    Object.assign(playOnce(this.effectGroup, burst), { scaleX: 4, scaleY: 4 });
    removeTweens(this.maskGroup);
    tween(this.maskGroup).wait(revealed).call(() => g.GACtrl.endDraw()).wait(veiled - revealed).call(() => this.maskGroup.visible = false);
  }

  override onDestroy(): void {
    removeTweens(this.maskGroup);
    this.free.stop();
    for (const artefact of this.artefacts) artefact.clear();
    for (const place of [this.effectGroup, this.effectGroup2]) disposeDataGroup(place);
    super.onDestroy();
    // Who leaves during the show sees at once what has come.
    g.GACtrl.endDraw();
  }
}

function write({ price, isGold, isCheaper }: Offer, icon: Image, label: Label, marks: DisplayObject[]) {
  icon.source = isGold ? 'tubiao_2' : 'tubiao_33';
  label.text = `${price}`;
  for (const mark of marks) mark.visible = isCheaper;
}
