import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import { Image } from '../../../engine/display/Image.ts';
import { removeTweens } from '../../../engine/tween.ts';
import { g } from '../../../core/g.ts';
import { EffID } from '../../../core/global/ComCt.ts';
import { getRealmIconUrl, starUpItemType } from '../../../core/lists/HeroConst.ts';
import { rUiClkEft, uRUiClkEft } from '../../../core/utils/clickEffect.ts';
import { disposeDataGroup, setComponentGray } from '../../../core/utils/display.ts';
import type { HeroStarUpNodeVo } from '../hero/records.ts';
import { HeroMarks } from '../../../ui/heads/HeroMarks.ts';
import { playOnce } from '../../../ui/parts/playOnce.ts';
import { qualityColor } from '../../../ui/item/PropsConst.ts';
import type { MaterialNode } from './records.ts';

/** Heroes of a kind that a star takes: who they are, how many are needed, and how many are chosen. A tap leads to the choice. */
export class HeroStarUpItemSlot extends HeroMarks {
  /** A `starUpItemType`: whose choice that is. */
  type: number = starUpItemType.heroStarUp;
  /** So many are chosen. */
  curNum = 0;
  /** The player has enough: its red mark returns when the place is no longer full. */
  isRed = false;
  m_itemData?: MaterialNode;
  private readonly body = this.part('itemGroup');

  constructor(view: Group, noTap = false) {
    super(view, 'iconImg', noTap ? undefined : view.getChildByName('upGroup'));
    if (this.body && !noTap) rUiClkEft(this.body);
  }

  /** Shows whom it asks for, or nothing. */
  updateData(node?: MaterialNode, isKept = true): void {
    this.resetView();
    if (!this.view || !node) return;
    if (isKept) this.m_itemData = node;
    this.view.visible = true;
    const { base_id, star, realm, num, name = '' } = node;
    this.setText('nameLabel', name);
    this.showPart('nameLabel', true);
    this.setSource('bgImg', g.PropsCtrl.getHeroQualityByColor(g.PropsCtrl.getHeroQuality(star)) ?? '');
    const icon = base_id ? g.GlobalCtrl.getHeroQaData(base_id, star)?.icon : 'randomcard';
    if (icon) this.icon?.load(`herocard/${icon}.png`);
    this.setRealm(realm);
    this.setStarNum(star);
    this.setNum(0, num);
  }

  setNum(chosen: number, needed: number): void {
    this.curNum = chosen;
    this.showPart('numGroup', true);
    this.setText('goodNum', `${chosen}/${needed}`);
    const portrait = this.part('iconImg');
    if (portrait) setComponentGray(portrait, chosen > 0);
  }

  private setStarNum(count: number) {
    const place = this.part<Group>('starGroup');
    if (!place) return;
    place.removeChildren();
    const [shown, kind] = count > 5 ? [count - 5, 2] : [count, 1];
    for (let index = 0; index < shown; index++) place.addChild(new Image(`sys_icon_star${kind}`));
    place.visible = true;
  }

  private setRealm(realm: number) {
    if (!realm) return;
    this.setSource('typeImg', getRealmIconUrl(realm));
    this.showPart('realmGroup', true);
  }

  /** With `isPassing` the mark will come back as it was. */
  setRed(isRed: boolean, isPassing = false): void {
    if (!isPassing) this.isRed = isRed;
    this.showRed(isRed);
  }

  resetView(): void {
    this.icon?.release();
    if (!this.view) return;
    removeTweens(this.view);
    this.setScale(this.itemScale);
    this.view.visible = false;
    this.setSource('bgImg', g.PropsCtrl.getQualityByColor(qualityColor.color0));
    for (const name of ['numGroup', 'starGroup', 'realmGroup', 'nameLabel', 'effectGroup']) this.showPart(name, false);
    this.showRed(false);
    disposeDataGroup(this.part<Group>('effectGroup'));
  }

  // ---- effects

  /** It swells once, and light bursts from it. */
  override setTween(): void {
    super.setTween();
    this.playTweenEffect();
  }

  playTweenEffect(): void {
    this.play(EffID.EFF_1000012, 2);
  }

  /** It goes up in light. */
  playRongHeEffect(): void {
    this.play(EffID.EFF_1000013, 1.2);
  }

  private play(effectId: number, scale: number) {
    const place = this.part<Group>('effectGroup');
    if (!this.view || !place) return;
    place.visible = true;
    disposeDataGroup(place);
    const effect: DisplayObject = playOnce(place, effectId);
    Object.assign(effect, { scaleX: scale, scaleY: scale, touchEnabled: false });
  }

  override itemClick(): void {
    const node = this.m_itemData;
    if (!node) return;
    if (this.type === starUpItemType.heroFuse) g.HeroFuseCtrl.opHCUiFun(node);
    else g.HeroCtrl.opHCUiFun(node as unknown as HeroStarUpNodeVo);
  }

  override destroy(): void {
    this.resetView();
    if (this.body) uRUiClkEft(this.body);
    this.m_itemData = undefined;
    super.destroy();
  }
}
