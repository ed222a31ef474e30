import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/display/Image.ts';
import type { Label } from '../../engine/text/Label.ts';
import { g, tell } from '../../core/g.ts';
import { EffID } from '../../core/global/ComCt.ts';
import { getRealmIconUrl } from '../../core/lists/HeroConst.ts';
import { rUiClkEft, uRUiClkEft } from '../../core/utils/clickEffect.ts';
import { setAddBlendModel } from '../../core/utils/display.ts';
import { addTapLit, remEvtLit } from '../../core/utils/listeners.ts';
import { AnimationNode } from '../../res/AnimationNode.ts';
import { qualityColor } from '../item/PropsConst.ts';
import { loopEffect } from '../parts/loopEffect.ts';
import type { MiddleStar } from '../parts/MiddleStar.ts';
import { EItemType, EWayType, type WayType } from '../tips/TipsConst.ts';
import { HeroMarks } from './HeroMarks.ts';
import { explainLock, tapHero } from './heroTaps.ts';

/** A hero as its owner describes it to a cell: one of somebody's, or a kind. */
export interface HeroCell {
  /** None of a mere kind. */
  id?: number;
  base_id: number;
  star?: number;
  lev?: number;
  wakeLev?: number;
  skin_id?: number;
  career?: number;
  /** Where they are missing, those of its kind. */
  realm?: number;
  quality?: number;
  /** Another picture in place of its portrait: "randomcard" for one that isn't known yet. */
  remoteIcon?: string;
  /** What keeps it from being given away: the line-ups in which it stands, and who else holds it. */
  field_list?: readonly number[];
  lock_status?: number;
  replace_status?: number;
  arena_status?: number;
  isDgn?: boolean;
}

/** Where a hero is offered as material, its cell shows by itself whether it can be given away. */
const giving: WayType[] = [EWayType.resolve, EWayType.heroRelife, EWayType.herotran];

/** Frames higher than this have room for an effect. */
const largeFrame = 200;

/** A hero in a cell: as a card, or as small as an item. A tap does what befits the place. */
export class HeroItemSlot extends HeroMarks {
  wayType: WayType = EWayType.normal;
  /** An `EItemType`. */
  itemType: number = EItemType.bgType;
  isShowLev = true;
  isShowStar = true;
  isShowPz = true;
  isShowCareer = false;
  isShowRealm = true;
  isShowName = true;
  /** On cards, heroes bound by destiny have their level in white. */
  isShowDestiny = false;
  /** Without a hero the cell is gone; otherwise its empty frame stays. */
  nullVisible = true;
  m_itemData?: HeroCell;
  private quality?: DisplayObject;

  constructor(view: Group, noTap = false) {
    super(view, 'iconImg', noTap ? undefined : view.getChildByName('upGroup'));
    if (noTap) return;
    this.showPart('lockGroup', false);
    const body = this.part('itemGroup');
    if (body) rUiClkEft(body);
    const handbook = this.part('opHeroHBMUi');
    if (handbook) addTapLit(handbook, this.clickOpenHeroHBMUi, this);
  }

  private get isItem() {
    return this.itemType === EItemType.itemType;
  }

  // ---- drawing

  /** Shows a hero, or nothing. One that isn't kept can't be tapped. */
  updateData(hero?: HeroCell | null, isKept = true): void {
    this.resetView();
    if (!this.view || !hero) return;
    if (isKept) this.m_itemData = hero;
    this.view.visible = true;
    const row = g.HeroCtrl.getHeroBaseByBaseId(hero.base_id);
    const { star = 0, career = 0, quality = -1, field_list = [] } = hero;
    this.setSource('pzImg', g.PropsCtrl.getHeroPzColor(quality >= 0 ? quality : row?.quality ?? 0));
    this.showPart('pzImg', this.isShowPz);
    this.setSource('careerImg', g.PropsCtrl.getHeroCareer(career));
    this.showPart('careerImg', this.isShowCareer);
    this.setFrame(g.PropsCtrl.getHeroQuality(star));
    if (row) this.write(g.HeroCtrl.getHName(hero.wakeLev ?? 0, row.name));
    if (hero.remoteIcon) this.setIcon(hero.remoteIcon);
    else if (row) this.loadPortrait(hero);
    this.setRealm(hero.realm || row?.realm || 0);
    this.setStarNum(star);
    this.setLev(hero.lev ?? 0);
    if (giving.includes(this.wayType)) this.setLockStatus(g.HeroCtrl.gLock(hero));
    this.setShangZhen(this.wayType === EWayType.backpack && field_list.includes(1));
  }

  private write(name: string) {
    this.setText('nameLabel', name);
    this.showPart('nameLabel', this.isShowName);
    this.showPart('nameBg', this.isShowName);
  }

  private setFrame(colour: number) {
    const { PropsCtrl } = g;
    const frame = (this.isItem ? PropsCtrl.getHeroItemBgByColor(colour) : PropsCtrl.getHeroQualityByColor(colour)) ?? '';
    this.setSource('bgImg', frame);
    this.setSource('nameBg', frame && `${frame}_1`);
  }

  private loadPortrait({ base_id, skin_id }: HeroCell) {
    this.setIcon(this.isItem ? base_id : g.GlobalCtrl.getHeroQaData(base_id, undefined, skin_id)?.icon ?? base_id);
  }

  setIcon(name: string | number): void {
    this.icon?.load(`${this.isItem ? 'item' : 'herocard'}/${name}.png`);
  }

  /** On a card it also decides the land behind the hero. */
  setRealm(realm: number): void {
    if (realm) this.setSource('landImg', `hero_land${realm}`);
    this.showPart('landImg', !!realm);
    this.setSource('typeImg', getRealmIconUrl(realm));
    this.showPart('realmGroup', this.isShowRealm);
  }

  setLev(level: number): void {
    if (!this.isShowLev || !level) return;
    this.setLevCount(true);
    this.setText('goodNum', this.isItem ? level : `${level}级`);
    const label = this.part<Label>('goodNum');
    if (label) label.style = this.isItem ? 'FontStyle3' : this.isOrdinary ? 'FontStyle2' : 'FontStyle1';
  }

  private get isOrdinary() {
    return this.isShowDestiny && !!this.m_itemData && !tell('HeroCtrl', 'checkInDestinyHero', this.m_itemData.id);
  }

  setStarNum(star: number): void {
    const stars = this.part<MiddleStar>('middleStar');
    if (!stars) return;
    if (this.isShowStar) stars.showStar(star);
    stars.visible = this.isShowStar;
    if (star > 10 && this.part<Image>('bgImg')!.height > largeFrame) this.playEff(star > 15 ? EffID.EFF_1000091 : EffID.EFF_1000090);
  }

  /** The empty cell. */
  resetView(): void {
    this.icon?.release();
    this.m_itemData = undefined;
    if (!this.view) return;
    this.view.visible = !this.nullVisible;
    this.setFrame(qualityColor.lowest);
    this.setSource('pzImg', g.PropsCtrl.getHeroPzColor(1));
    this.setSource('careerImg', g.PropsCtrl.getHeroCareer(1));
    this.showPart('pzImg', this.isShowPz);
    this.showPart('careerImg', this.isShowCareer);
    for (const name of ['numGroup', 'middleStar', 'realmGroup', 'nameLabel', 'nameBg', 'landImg']) this.showPart(name, false);
    this.setSelect(false);
    this.setLockStatus(false);
    this.setShangZhen(false);
    this.setYuanZhu(false);
    this.showRed(false);
    this.setCarryOut(false);
    this.removeEff();
  }

  // ---- effects

  /** Plays round the cell, in place of the one before. */
  playEff(effectId: number): void {
    this.removeEff();
    const place = this.part<Group>('effectGroup');
    if (!place) return;
    const player = loopEffect(place, effectId);
    if (!(player instanceof AnimationNode)) return void (place.visible = true);
    Object.assign(player, { x: place.width / 2, y: place.height / 2 });
    place.visible = true;
  }

  removeEff(): void {
    const place = this.part<Group>('effectGroup');
    if (!place) return;
    for (const effect of [...place.children]) effect.destroy();
    this.quality = undefined;
    place.visible = false;
  }

  /** A rare hero is revealed: a lotus opens under his card, and light rises behind his name. */
  showQualityEffect(): void {
    const place = this.part<Group>('effectGroup');
    if (!this.view || !place || !this.m_itemData) return;
    const effect = { 4: EffID.EFF_100006314, 5: EffID.EFF_100006315 }[this.m_itemData.star ?? 0];
    place.visible = !!effect;
    if (!effect) return;
    const body = place.parent!;
    body.setChildIndex(place, body.getChildIndex(this.part('iconImg')!) + 1);
    this.quality?.destroy();
    this.quality = loopEffect(place, effect);
    const isClip = this.quality instanceof AnimationNode;
    if (isClip) setAddBlendModel(this.quality);
    Object.assign(this.quality, isClip ? { x: this.view.width / 2, y: this.view.height + 56 } : { x: 1, y: -6 });
  }

  // ---- taps

  override itemClick(): void {
    if (this.m_itemData && !Array.isArray(this.m_itemData)) tapHero(this.m_itemData, this.wayType, this);
  }

  /** Whether the hero can't be given away: then the player reads why. */
  checkLock(): boolean {
    if (this.isLock && this.m_itemData) explainLock(this.m_itemData);
    return this.isLock;
  }

  clickOpenHeroHBMUi(): void {
    if (this.m_itemData) g.HeroCtrl.opHeroHBMUi(this.m_itemData, true, false);
  }

  override destroy(): void {
    this.resetView();
    const body = this.part('itemGroup');
    if (body) uRUiClkEft(body);
    const handbook = this.part('opHeroHBMUi');
    if (handbook) remEvtLit(handbook);
    super.destroy();
  }
}
