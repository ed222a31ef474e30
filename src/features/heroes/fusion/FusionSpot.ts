import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { removeTweens, tween } from '../../../engine/tween.ts';
import { Component } from '../../../engine/ui/Component.ts';
import { g } from '../../../core/g.ts';
import { EffID } from '../../../core/global/ComCt.ts';
import { getRealmIconUrl, HeroModelScale } from '../../../core/lists/HeroConst.ts';
import { disposeDataGroup, setVisibleAndLayout } from '../../../core/utils/display.ts';
import { BonesAni } from '../../../res/BonesAni.ts';
import { loopEffect } from '../../../ui/parts/loopEffect.ts';
import { playOnce } from '../../../ui/parts/playOnce.ts';
import type { HeroStars } from './HeroStars.ts';

/** Who is awaited: one whom the player is to choose, or one who will come of it. */
export const awaited = { anybody: 'jjf_pic_gth', result: 'jjf_pic_wh' } as const;

/** The heights between which the picture of who is awaited floats, and in ms how long it takes from one to the other. */
const [low, middle, high] = [390, 370, 350];
const floating = 800;

/** A hero as he stands here. */
export interface StandingRecord {
  base_id: number;
  star: number;
  realm: number;
  wakeLev?: number;
  skin_id?: number;
  tName: string;
}

/** Where a hero stands, or is awaited: his figure, the light around him, and who he is. */
export class FusionSpot extends Component {
  declare effectGroup: Group;
  declare awaitedImg: Image;
  declare holder: Group;
  declare infoGroup: Group;
  declare realmImg: Image;
  declare nameLabel: Label;
  declare levLabel: Label;
  declare stars: HeroStars;
  private figure?: BonesAni;

  constructor() {
    super();
    this.skinName = 'FusionSpotSkin';
    this.clear();
  }

  /** Nobody is there. */
  clear(): void {
    this.hidePicture();
    disposeDataGroup(this.effectGroup);
    disposeDataGroup(this.holder);
    this.figure = undefined;
    this.infoGroup.visible = false;
  }

  /** A circle of light waits for somebody. */
  await(picture: (typeof awaited)[keyof typeof awaited]): void {
    this.clear();
    Object.assign(loopEffect(this.effectGroup, EffID.EFF_1000153), { scaleX: 2, scaleY: 2 });
    Object.assign(this.awaitedImg, { source: picture, visible: true, y: middle });
    tween(this.awaitedImg).to({ y: high }, floating).call(this.float, this);
  }

  private float() {
    tween(this.awaitedImg, { loop: true }).to({ y: low }, floating).to({ y: high }, floating);
  }

  /** Somebody is on his way. */
  hidePicture(): void {
    removeTweens(this.awaitedImg);
    this.awaitedImg.visible = false;
  }

  show({ base_id, star, realm, wakeLev = 0, skin_id = 0, tName }: StandingRecord): void {
    this.clear();
    this.figure = this.holder.addChild(new BonesAni());
    g.GlobalCtrl.getHBonesAni(this.figure, base_id, undefined, skin_id, wakeLev, undefined, HeroModelScale.tgl_ui_scale, true);
    this.nameLabel.text = tName;
    this.realmImg.source = getRealmIconUrl(realm);
    this.stars.show(star, wakeLev);
    setVisibleAndLayout(this.levLabel, false);
    this.infoGroup.visible = true;
    this.flash(EffID.EFF_1000011, 2);
  }

  /** Beside his name, where that matters. */
  showLevel(lev: number): void {
    this.levLabel.text = `${lev}级`;
    setVisibleAndLayout(this.levLabel, true);
  }

  /** Light bursts where he stands. */
  flash(effectId: number, scale: number): void {
    disposeDataGroup(this.effectGroup);
    Object.assign(playOnce(this.effectGroup, effectId), { scaleX: scale, scaleY: scale });
  }

  override destroy(): void {
    this.clear();
  }
}
