import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { removeTweens, tween } from '../../../engine/tween.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import { HeroModelScale } from '../../../core/lists/HeroConst.ts';
import { destroyAnimations, disposeDataGroup } from '../../../core/utils/display.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import { FilterButtons } from '../../heroes/hero/filters/FilterButtons.ts';
import type { HeroVo } from '../../heroes/hero/roster/HeroVo.ts';
import { BonesAni } from '../../../res/BonesAni.ts';
import { ComHeroHeadSlot } from '../../../ui/heads/ComHeroHeadSlot.ts';
import { HeroItemSlot } from '../../../ui/heads/HeroItemSlot.ts';
import { EWayType } from '../../../ui/tips/TipsConst.ts';
import { type DgnSlotVo, DRAGON_VEIN_DISMISSAL_EVT, DRAGON_VEIN_HERO_PLACED_EVT, DRAGON_VEIN_HEROES_EVT } from './DgnConst.ts';

const texts = { whatFollows: 8503, rest: 8504, lifted: 8508 };

/** The player chooses a hero for a slot. */
export class DgnSel extends Popup {
  declare realm0: Group;
  declare realm1: Group;
  declare realm2: Group;
  declare realm3: Group;
  declare realm4: Group;
  declare heroList: List;
  declare emptyLabel: DisplayObject;
  declare okBtn: Button;
  private readonly heroes = new ArrayCollection<HeroVo>();

  constructor() {
    super('DgnSelSk', g.DgnCtrl, 'panel');
    this.heroList.dataProvider = this.heroes;
    const factions = new FilterButtons([this.realm0, this.realm1, this.realm2, this.realm3, this.realm4]);
    factions.show(0);
    factions.choose(0);
    factions.all.forEach((part, faction) => this.button(part, () => {
      factions.choose(faction);
      g.DgnCtrl.sSelType(faction);
    }));
    this.button(this.okBtn, () => {
      g.DgnCtrl.sd12606();
      this.onHide();
    });
    this.aDEvtLit(DRAGON_VEIN_HEROES_EVT, event => {
      this.heroes.source = event.getData();
      this.emptyLabel.visible = !this.heroes.length;
    }, this);
  }

  override onDestroy(): void {
    g.DgnCtrl.resetPutDt();
    disposeDataGroup(this.heroList);
    super.onDestroy();
  }
}

/** One of those to choose from. */
export class DgnSelRd extends VRdBase<HeroVo> {
  private readonly slot: HeroItemSlot;

  constructor() {
    super();
    this.skinName = 'HeroItemSlotSkin';
    this.slot = this.hold(Object.assign(new HeroItemSlot(this), { wayType: EWayType.dgnSel }));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    this.slot.updateData(this.data);
    this.slot.setSelect(g.DgnCtrl.selHeroDt?.id === this.data.id);
  }
}

/** Whether a hero is to leave his slot, and which level he has then. */
export class DgnDmt extends Popup {
  declare now: Group;
  declare then: Group;
  declare descLb: Label;
  declare restLb: Label;
  declare okBtn: Button;
  declare noBtn: Button;
  private readonly slots: ComHeroHeadSlot[];

  constructor() {
    super('DgnDmtSk', g.DgnCtrl, 'panel');
    this.slots = [this.now, this.then].map(part => new ComHeroHeadSlot(part));
    this.descLb.text = g.DgnCtrl.gLang(texts.whatFollows);
    this.restLb.text = g.DgnCtrl.gLang(texts.rest);
    this.button(this.noBtn, this.onHide);
    this.button(this.okBtn, () => {
      g.DgnCtrl.sd12607();
      this.onHide();
    });
    this.aDEvtLit(DRAGON_VEIN_DISMISSAL_EVT, event => this.ask(event.getData()), this);
  }

  private ask({ heroDt, oldLv }: DgnSlotVo) {
    if (!heroDt) return;
    this.slots[0].updateData(heroDt);
    this.slots[1].updateData({ ...heroDt, lev: oldLv, isDgn: false });
  }

  override onDestroy(): void {
    for (const slot of this.slots) slot.destroy();
    super.onDestroy();
  }
}

/** In ms: the panel unrolls, and then light turns behind the hero. */
const [unrolling, turning] = [200, 3000];
const figureSize = 1.5;

/** A hero has taken his place, and what level he has there. */
export class DgnRslt extends Popup {
  declare panel: Group;
  declare lightImg: DisplayObject;
  declare holder: Group;
  declare descLb: Label;
  declare oldLb: Label;
  declare newLb: Label;

  constructor() {
    super('DgnRsltSk', g.DgnCtrl);
    this.descLb.text = g.DgnCtrl.gLang(texts.lifted);
    this.lightImg.visible = false;
    this.panel.scaleY = 0;
    tween(this.panel).to({ scaleY: 1 }, unrolling).call(() => {
      this.lightImg.visible = true;
      tween(this.lightImg, { loop: true }).to({ rotation: 360 }, turning);
    });
    this.aDEvtLit(DRAGON_VEIN_HERO_PLACED_EVT, event => this.show(event.getData()), this);
  }

  private show({ heroDt, oldLv }: DgnSlotVo) {
    if (!heroDt) return;
    const { base_id, star, wakeLev, lev } = heroDt;
    const figure = this.holder.addChild(new BonesAni());
    g.GlobalCtrl.getHBonesAni(figure, base_id, star, 0, wakeLev, undefined, HeroModelScale.tgl_ui_scale * figureSize, true);
    this.oldLb.text = `${oldLv}级`;
    this.newLb.text = `${lev}级`;
  }

  override onDestroy(): void {
    for (const part of [this.panel, this.lightImg]) removeTweens(part);
    destroyAnimations(this.holder);
    super.onDestroy();
  }
}
