import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { RadioButton } from '../../../../engine/ui/RadioButton.ts';
import { g } from '../../../../core/g.ts';
import { disposeDataGroup, setComponentGray } from '../../../../core/utils/display.ts';
import { timeLeft } from '../../../../core/utils/time.ts';
import { PageBase } from '../../../../core/view/PageBase.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { Countdown } from '../../../../core/world/Countdown.ts';
import type { StandingHero } from '../../../heroes/hero/figures/StandingHero.ts';
import { HALL_DRESS_OFFER_EVT, HALL_SKIN_OFFERS_EVT } from '../DesenoActivityConst.ts';
import type { DressOffer, SkinOffer } from './dress.ts';

/** A dress that is offered for a few days. */
export class XsFsn extends Popup {
  declare hero: StandingHero;
  declare descLab: Label;
  declare timeLab: Label;
  declare goodsList: List;
  declare lookBtn: DisplayObject;
  declare buyBtn: Button;
  private offer?: DressOffer;
  private readonly countdown = new Countdown();

  constructor() {
    super('XsFsnSk', g.DesenoActivityCtrl, 'panel');
    this.descLab.text = this.gLang(8001);
    this.buyBtn.label = this.gLang(8002);
    this.button(this.lookBtn, () => this.offer && g.DesenoActivityCtrl.playVdo(this.offer.cdId));
    this.button(this.buyBtn, () => {
      if (!this.offer) return;
      if (this.offer.isOp) g.DesenoActivityCtrl.clkBuy(this.offer.chgId);
      else g.ViewMgr.showTips('活动已结束');
    });
    this.aDEvtLit(HALL_DRESS_OFFER_EVT, event => this.show(event.getData()), this);
  }

  private show(offer: DressOffer) {
    this.offer = offer;
    const { isOp, eTime, itemLs } = offer;
    if (itemLs.length) this.goodsList.dataProvider = new ArrayCollection(itemLs);
    const skin = g.HeroCtrl.gskCfg(itemLs[0]?.base_id ?? 0);
    if (skin) this.hero.dress(skin.hero_id, skin.skin_id);
    setComponentGray(this.buyBtn, isOp);
    this.countdown.start(eTime, left => {
      this.timeLab.text = timeLeft(left);
      if (!left) this.onHide();
    });
  }

  override onDestroy(): void {
    this.countdown.stop();
    disposeDataGroup(this.goodsList);
    super.onDestroy();
  }
}

/** First purchases bring their bonus once more. */
export class SFResetUi extends Popup {
  declare goBtn: Button;
  declare okBtn: Button;

  constructor() {
    super('SFResetUiSk', g.DesenoActivityCtrl, 'panel');
    for (const button of [this.goBtn, this.okBtn]) this.button(button, () => {
      g.RechargeCtrl.sRecharge();
      this.onHide();
    });
  }

  /** A tap beside it does nothing. */
  override onCLickMaskImg(): void {}
}

/** Realms, and before them all. */
const realms = 5;

/** Skins for sale, of one realm or of all. */
export class DsoSkin extends PageBase {
  declare skinList: List;
  declare item0: RadioButton;
  private readonly skins = new ArrayCollection<SkinOffer>();

  constructor() {
    super();
    this.aSkCplLit();
    this.vCtrl = g.DesenoActivityCtrl;
    this.skinName = 'DsoSkinSk';
    this.skinList.itemRenderer = DsoSkinRd;
    this.skinList.dataProvider = this.skins;
    this.addObjEvtLit(this.item0.group, 'change', () => g.DesenoActivityCtrl.sSkinRealm(Number(this.item0.group!.selectedValue) % realms), this);
    this.aDEvtLit(HALL_SKIN_OFFERS_EVT, event => this.skins.source = event.getData(), this);
  }

  override onShow(): void {
    super.onShow();
    this.item0.selected = true;
    g.DesenoActivityCtrl.sd19336();
  }

  override onDestroy(): void {
    disposeDataGroup(this.skinList);
    super.onDestroy();
  }
}

/** One of them. */
export class DsoSkinRd extends VRdBase<SkinOffer | undefined> {
  declare nameLab: Label;
  declare awardList: List;
  declare lookBtn: Button;
  declare buyBtn: Button;
  /** Whoever can't buy it is told why. */
  declare closedBtn: Button;

  constructor() {
    super();
    this.skinName = 'DsoSkinRdSk';
    this.button(this.lookBtn, () => this.data && g.DesenoActivityCtrl.chkSkin(this.data));
    this.button(this.buyBtn, () => this.data && g.DesenoActivityCtrl.buySkin(this.data));
    this.button(this.closedBtn, () => g.ViewMgr.showTips(g.DesenoActivityCtrl.gLang(553)));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { gift_name, price, items, is_buy } = this.data;
    this.nameLab.text = gift_name;
    this.buyBtn.label = `${price}元`;
    this.buyBtn.visible = is_buy === 1;
    this.closedBtn.visible = !is_buy;
    this.awardList.dataProvider = new ArrayCollection(items.slice(0, 2));
  }

  override vRDestroy(): void {
    disposeDataGroup(this.awardList);
    super.vRDestroy();
  }
}
