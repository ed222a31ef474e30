import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { loopEffect } from '../../../ui/parts/loopEffect.ts';
import { Artefact } from '../../companions/godAnimals/screens/Artefact.ts';
import type { StandingHero } from '../../heroes/hero/figures/StandingHero.ts';
import { EventPage } from '../halls/EventPage.ts';
import {
  ARTIFACT_PACK_BOUGHT_EVT, ARTIFACT_PACK_EVT, HERO_PACK_BOUGHT_EVT, HERO_PACK_EVT, RESTRICTION_PACK_BOUGHT_EVT, RESTRICTION_PACK_EVT,
  SKIN_PACK_BOUGHT_EVT, SKIN_PACK_EVT,
} from '../recruitEvents/SwingGiftConst.ts';

/** A pack that an event sells, and who stands beside it. */
type Offer = Answer<19076> & Partial<Answer<19035>>;

/** The first pack of an event: what is in it, and how often it can be had. */
abstract class PackPage extends EventPage {
  declare hero: StandingHero;
  declare deseLab: Label;
  declare priceLab2: Label;
  declare numLab: Label;
  declare goodsList: List;
  declare buyBtn: Button;
  /** Shows the hero in a battle. */
  declare lookBtn: DisplayObject;
  protected offer?: Offer;

  constructor(activity: number, scene: string, skin = 'SwingGiftLimitTimeGiftSkin') {
    super(skin, g.SwingGiftCtrl, activity);
    this.dress(scene);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.buyBtn, () => this.ifOpen(() => this.offer && g.RechargeCtrl.rechargeMoney(this.offer.list[0].charge_id)));
    this.button(this.lookBtn, () => this.offer?.record_id && this.watch(this.offer.record_id));
  }

  protected showOffer(offer: Offer | undefined): void {
    if (offer?.activity_id !== this.activity) return;
    this.offer = offer;
    const { gift_name, end_time, hero_base_id = 0, skid_id = 0, record_id, list: [{ items, origin }] } = offer;
    this.deseLab.text = gift_name;
    this.priceLab2.text = `价值 : ${origin}`;
    this.goodsList.dataProvider = new ArrayCollection(items);
    this.lookBtn.visible = !!record_id?.dataNum;
    if (hero_base_id) this.hero.dress(hero_base_id, skid_id);
    this.countTo(end_time);
    this.showCount();
  }

  /** It was bought: so often by now. */
  protected count({ charge_id, buy_times }: { charge_id: number; buy_times: number }): void {
    const pack = this.offer?.list.find(one => one.charge_id === charge_id);
    if (!pack) return;
    pack.buy_times = buy_times;
    this.showCount();
  }

  protected showCount(): void {
    const [{ buy_times, limit, price }] = this.offer!.list;
    const isSold = buy_times === limit;
    this.numLab.text = `限购 : ${buy_times}/${limit}`;
    this.buyBtn.enabled = !isSold;
    this.buyBtn.label = isSold ? '已购买' : `${price} 元抢购`;
  }

  override onDestroy(): void {
    disposeDataGroup(this.goodsList);
    super.onDestroy();
  }
}

/** A pack with a hero. */
export class MidAutumnActivityPage2 extends PackPage {
  constructor(activity: number) {
    super(activity, 'swingGift/xshl');
    this.aDEvtLit(HERO_PACK_EVT, event => this.showOffer(event.getData()));
    this.aDEvtLit(HERO_PACK_BOUGHT_EVT, event => this.count(event.getData()));
  }

  override onShow(): void {
    super.onShow();
    g.SwingGiftCtrl.send19035(this.activity);
  }
}

/** The light in which artifacts hover. */
const aura = 1000223;

/** A pack for artifacts; the one that the pavilion promises this week hovers over it. */
export class SwingGiftLimitTimeGiftUi extends PackPage {
  declare modelGroup: Group;
  private readonly artefact: Artefact;

  constructor(activity: number) {
    super(activity, 'swingGift/sqth');
    Object.assign(loopEffect(this.modelGroup, aura), { y: -115, scaleX: 1.6, scaleY: 1.6 });
    this.artefact = new Artefact(this.modelGroup);
    this.aDEvtLit(ARTIFACT_PACK_EVT, () => this.showOffer(g.SwingGiftCtrl.getCurlModel().scmd19076Data));
    // The record has counted along.
    this.aDEvtLit(ARTIFACT_PACK_BOUGHT_EVT, () => this.offer && this.showCount());
  }

  override onShow(): void {
    super.onShow();
    g.SwingGiftCtrl.send19076(this.activity);
    const { artifacts, scmd19071Data: draw } = g.DesenoActivityCtrl.getCurlModel();
    this.artefact.show(Number(artifacts.run(draw?.unique_id)?.show_item ?? 0));
  }

  override onDestroy(): void {
    this.artefact.clear();
    super.onDestroy();
  }
}

/** A pack for who draws restrictions. */
export class JadeDrawLimitTimeGiftUi extends PackPage {
  constructor(activity: number) {
    super(activity, 'swingGift/yslb');
    this.aDEvtLit(RESTRICTION_PACK_EVT, event => this.showOffer(event.getData()));
    this.aDEvtLit(RESTRICTION_PACK_BOUGHT_EVT, event => this.count(event.getData()));
  }

  override onShow(): void {
    super.onShow();
    g.SwingGiftCtrl.send19091(this.activity);
  }
}

/** A hero's dress, and what it brings him. */
export class SwingGiftFashionGiftUi extends PackPage {
  declare attrLab: Label;

  constructor(activity: number) {
    super(activity, 'swingGift/szlb', 'SwingGiftFashionGiftSkin');
    this.aDEvtLit(SKIN_PACK_EVT, event => this.showOffer(event.getData()));
    this.aDEvtLit(SKIN_PACK_BOUGHT_EVT, event => this.count(event.getData()));
  }

  override onShow(): void {
    super.onShow();
    g.SwingGiftCtrl.send19083(this.activity);
  }

  protected override showOffer(offer: Offer): void {
    super.showOffer(offer);
    if (this.offer === offer) this.attrLab.text = g.HeroCtrl.m_curModel.getSkinConfig(offer.hero_base_id ?? 0, offer.skid_id ?? 0)?.att_txt ?? '时装已集齐';
  }
}
