import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import { Ease } from '../../../../engine/ease.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { removeTweens, tween } from '../../../../engine/tween.ts';
import { Component } from '../../../../engine/ui/Component.ts';
import { g } from '../../../../core/g.ts';
import { getRealmIconUrl } from '../../../../core/lists/HeroConst.ts';
import type { BonesAni } from '../../../../res/BonesAni.ts';
import type { MiddleStar } from '../../../../ui/parts/MiddleStar.ts';

/** Who stands at a place: a hero, or an enemy as the server describes him. */
export interface Standing {
  base_id: number;
  star: number;
  realm: number;
  wakeLev?: number;
  skin_id?: number;
}

/** A place of a team, and who stands there. */
export class EmbattleModelItem extends Component {
  /** Where the figure stands. */
  declare modelGroup: Group;
  /** Rises from the place to which a hero is being dragged. */
  declare lightImg: Image;
  /** The number of the place. */
  declare txtLabel: Label;
  declare nameGp: Group;
  declare realmImg: Image;
  declare nameTxt: Label;
  declare star: MiddleStar;
  hero?: Standing;
  private figure?: BonesAni;
  /** What the figure shows. */
  private look = '';

  /** Shows who stands here now. One who stood here before keeps his figure. */
  updateData(hero?: Standing): void {
    this.hero = hero;
    this.setLigthImgStatus(false);
    this.nameGp.visible = !!hero;
    this.txtLabel.visible = !hero;
    if (!hero) return this.clearItemData();
    const { base_id, star, realm, wakeLev = 0, skin_id = 0 } = hero;
    this.setModel(base_id, skin_id, wakeLev);
    this.realmImg.source = getRealmIconUrl(realm);
    this.nameTxt.text = g.HeroCtrl.getHName(wakeLev, g.HeroCtrl.getHeroBaseByBaseId(base_id)?.name ?? '');
    this.star.showStar(star);
  }

  private setModel(baseId: number, skin: number, wakeLev: number) {
    const look = `${baseId}_${skin}_${wakeLev}`;
    const isNew = look !== this.look;
    this.look = look;
    if (isNew) this.figure = g.GlobalCtrl.getHBonesAni(this.figure, baseId, undefined, skin, wakeLev, () => this.arrive());
    if (this.figure) this.modelGroup.addChild(this.figure);
  }

  /** He comes down from above, and the ground answers with light. */
  private arrive() {
    const { modelGroup, lightImg } = this;
    for (const one of [modelGroup, lightImg]) removeTweens(one);
    tween(modelGroup).set({ anchorOffsetY: 70 }).to({ anchorOffsetY: 0 }, 260, Ease.quadIn);
    tween(lightImg).wait(200).set({ visible: true, alpha: .9 }).to({ alpha: 0 }, 380, Ease.sineOut).set({ visible: false, alpha: 1 });
  }

  /** The figures of two places change over: neither has to be built anew. */
  exchange(other: EmbattleModelItem): void {
    [this.figure, other.figure] = [other.figure, this.figure];
    [this.look, other.look] = [other.look, this.look];
  }

  /** Lends the figure to whoever carries it about; it comes back with the next `updateData`. */
  lift(carrier: Group): void {
    this.nameGp.visible = false;
    if (this.figure) carrier.addChild(this.figure);
  }

  clearItemData(): void {
    this.figure?.removeFromParent();
  }

  setLigthImgStatus(isLit: boolean): void {
    removeTweens(this.lightImg);
    Object.assign(this.lightImg, { visible: isLit, alpha: 1 });
  }

  /** Whether a point of the stage lies in its room. */
  isUnder(x: number, y: number): boolean {
    const at = this.globalToLocal(x, y);
    return at.x >= 0 && at.x < this.width && at.y >= 0 && at.y < this.height;
  }

  override destroy(): void {
    for (const one of [this.modelGroup, this.lightImg]) removeTweens(one);
    this.figure?.destroy();
    this.figure = undefined;
    super.destroy();
  }
}
