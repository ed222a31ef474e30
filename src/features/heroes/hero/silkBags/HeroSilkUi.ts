import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import { g } from '../../../../core/g.ts';
import { HERO_BADGES_EVT, HERO_SILK_BAGS_EVT, HEROES_CHANGED_EVT } from '../../../../core/lists/HeroConst.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { HeroSilkEquipItemVo } from './silkBags.ts';
import type { HeroVo } from '../roster/HeroVo.ts';
import { IdleShow } from '../figures/IdleShow.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { EShenBingWayType } from '../../../../ui/tips/TipsConst.ts';

/** The places stand on a circle around the hero: its middle, and how far it reaches. */
const radius = 225;

/** The silk bags of a hero. */
export class HeroSilkUi extends Popup {
  declare slotGroup: Group;
  declare figureGroup: Group;
  /** What they do, and all that there are. */
  declare infoBtn: Button;
  declare bookBtn: Button;
  private hero?: HeroVo;
  private readonly figure: IdleShow;

  constructor() {
    super('HeroSilkUiSkin', g.HeroCtrl, 'panel');
    this.figure = new IdleShow(this.figureGroup);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.infoBtn, () => this.hero && g.HeroCtrl.openHeroSilkInfoUi(this.hero));
    this.button(this.bookBtn, () => g.HeroCtrl.openHeroSilkBookSystemUi());
    this.aDEvtLit(HERO_SILK_BAGS_EVT, event => {
      const hero = event.getData();
      this.figure.show(hero.base_id, g.HeroCtrl.getSkinId(hero.base_id), hero.wakeLev);
      this.show(hero);
    }, this);
    // His own silk bags have changed, or those in the bag.
    this.aDEvtLit(HEROES_CHANGED_EVT, this.refresh, this);
    this.aDEvtLit(HERO_BADGES_EVT, this.refresh, this);
  }

  private refresh() {
    const hero = this.hero && g.HeroCtrl.getHeroDataByHeroId(this.hero.id);
    if (hero) this.show(hero);
  }

  private show(hero: HeroVo) {
    this.hero = hero;
    disposeDataGroup(this.slotGroup);
    const places = g.HeroCtrl.getHeroSilkListByHeroData(hero) ?? [];
    for (const [index, data] of places.entries()) {
      const angle = (270 - 360 / places.length * index) * Math.PI / 180;
      this.slotGroup.addChild(Object.assign(new HeroSilkEquipItem(), {
        data, name: `place${data.pos}`, x: radius + radius * Math.cos(angle), y: radius + radius * Math.sin(angle),
      }));
    }
  }

  override onDestroy(): void {
    this.figure.destroy();
    disposeDataGroup(this.slotGroup);
    super.onDestroy();
  }
}

/** A place for a silk bag, and what is worn there. */
export class HeroSilkEquipItem extends VRdBase<HeroSilkEquipItemVo> {
  declare item: Group;
  declare lockImg: DisplayObject;
  declare nameLabel: Label;
  declare stateLabel: Label;
  declare takeOffBtn: DisplayObject;
  declare redImg: DisplayObject;
  private readonly cell: ItemSlot;

  constructor() {
    super();
    this.skinName = 'HeroSilkEquipItemSkin';
    this.cell = this.hold(new ItemSlot(this.item, true));
    this.button(this.item, this.open);
    this.button(this.takeOffBtn, () => this.data && g.HeroCtrl.send20031(this.data.hero_id, this.data.pos));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { base_id, openLev, red } = this.data;
    const row = base_id ? g.PropsCtrl.getItemDataConfigByBaseId(base_id) : undefined;
    this.cell.updateData([], row);
    this.lockImg.visible = openLev !== undefined;
    this.takeOffBtn.visible = !!row;
    this.redImg.visible = red;
    this.stateLabel.text = row ? '' : openLev === undefined ? '未装备' : openLev ? `${openLev}级解锁` : '';
    this.nameLabel.text = row?.name ?? '';
  }

  private open() {
    if (!this.data || this.data.openLev !== undefined) return;
    const { hero_id, pos, base_id, itemData } = this.data;
    const hero = g.HeroCtrl.getHeroDataByHeroId(hero_id);
    if (base_id) g.TipsCtrl.showSilkTips(g.TipsCtrl.getSilkTipsData(base_id, itemData?.id, hero_id, pos, EShenBingWayType.hero_equip));
    else if (hero) g.HeroCtrl.openHeroChoiceSilkUi(hero, pos);
  }
}
