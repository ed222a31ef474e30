import type { DisplayObject } from '../../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../../engine/display/Group.ts';
import { Image } from '../../../../../engine/display/Image.ts';
import { Ease } from '../../../../../engine/ease.ts';
import type { Label } from '../../../../../engine/text/Label.ts';
import { removeTweens, tween } from '../../../../../engine/tween.ts';
import { EffID } from '../../../../../core/global/ComCt.ts';
import { g } from '../../../../../core/g.ts';
import { GOD_ANIMAL_STAR_RESULT_EVT } from '../../GAConst.ts';
import { disposeDataGroup } from '../../../../../core/utils/display.ts';
import { Popup } from '../../../../../core/view/Popup.ts';
import { loopEffect } from '../../../../../ui/parts/loopEffect.ts';
import { playOnce } from '../../../../../ui/parts/playOnce.ts';
import type { StarResultVo } from '../../records.ts';
import { Artefact } from '../Artefact.ts';

/** In ms: when a part appears, and how long that takes. */
const steps = { shengxingGroup: [500, 300], lastItem: [500, 200], curItem: [900, 200], tianfuGroup: [650, 300], line1: [650, 250], line2: [650, 350], txGroup: [800, 300] } as const;
const [opening, arrow, figure, settling, read] = [200, 700, 1000, 200, 3000];

/** An artefact has gained a star: how it was and how it is, and what it can do now. */
export class GAStRslt extends Popup {
  declare group: Group;
  declare img1: Image;
  declare img2: Image;
  declare img3: Image;
  declare lightImage: Image;
  declare effGroup: Group;
  declare effGroup2: Group;
  declare shengxingGroup: Group;
  declare shengxingHeroEffectGroup: Group;
  declare starUpJiantou: DisplayObject;
  declare lastItem: Group;
  declare curItem: Group;
  declare lastModelGroup: Group;
  declare curModelGroup: Group;
  declare lastStarGroup: Group;
  declare curStarGroup: Group;
  /** What stars add: before, now, and the difference. */
  declare lastLabel: Label;
  declare curLabel: Label;
  declare upLabel: Label;
  declare tianfuGroup: Group;
  declare line1: DisplayObject;
  declare line2: DisplayObject;
  declare txGroup: Group;
  declare nameLabel: Label;
  declare txLabel: Label;
  private readonly artefacts: Artefact[];
  private isRead = false;

  constructor() {
    super('GAStRsltSk', g.GACtrl);
    this.setMaskClickFunc(() => g.GACtrl.closeGAStRslt());
    this.artefacts = [this.lastModelGroup, this.curModelGroup].map(place => new Artefact(place));
  }

  private get lights() {
    return [this.img1, this.img2, this.img3, this.lightImage];
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    for (const one of this.lights) one.visible = false;
    for (const name of Object.keys(steps) as (keyof typeof steps)[]) this[name].alpha = 0;
    this.starUpJiantou.scaleX = this.group.scaleY = 0;
    Object.assign(this.curModelGroup, { scaleX: 1.5, scaleY: 1.5 });
    this.addVTapLit(this.group, () => this.isRead && g.GACtrl.closeGAStRslt());
    this.aDEvtLit(GOD_ANIMAL_STAR_RESULT_EVT, event => this.show(event.getData()), this);
    tween(this.group).to({ scaleY: 1 }, opening).call(this.shine, this);
  }

  private shine() {
    for (const one of this.lights) one.visible = true;
    const effects = [
      playOnce(this.effGroup2, EffID.EFF_1000037), Object.assign(playOnce(this.effGroup2, EffID.EFF_1000036), { scaleX: 2, scaleY: 2 }),
      Object.assign(loopEffect(this.effGroup, EffID.EFF_1000035), { scaleX: 2, scaleY: 2 }),
    ];
    for (const one of effects) this.vSABlend(one);
  }

  private show({ bId, last_star, cur_star, last_add, cur_add, up_add, name, tx_desc }: StarResultVo) {
    this.img1.source = 'wj_art_sxcg';
    for (const artefact of this.artefacts) artefact.show(bId);
    drawStars(this.lastStarGroup, last_star);
    drawStars(this.curStarGroup, cur_star);
    [this.lastLabel.text, this.curLabel.text, this.upLabel.text] = [last_add, cur_add, up_add].map(value => `${value / 100}%`);
    this.nameLabel.text = name ? `${name} Lv.${cur_star + 1}：` : '';
    this.txLabel.text = tx_desc;
    for (const [part, [delay, time]] of Object.entries(steps) as [keyof typeof steps, [number, number]][]) tween(this[part]).wait(delay).to({ alpha: 1 }, time);
    tween(this.starUpJiantou).wait(arrow).to({ scaleX: 1 }, settling, Ease.backOut);
    tween(this.shengxingHeroEffectGroup).wait(steps.curItem[0]).call(() => {
      disposeDataGroup(this.shengxingHeroEffectGroup);
      loopEffect(this.shengxingHeroEffectGroup, EffID.EFF_1000055);
    }).wait(read - steps.curItem[0]).call(() => this.isRead = true);
    tween(this.curModelGroup).wait(figure).to({ scaleX: 1, scaleY: 1 }, settling, Ease.backOut);
  }

  override onDestroy(): void {
    const moved = [this.group, this.starUpJiantou, this.shengxingHeroEffectGroup, this.curModelGroup];
    for (const one of [...moved, ...(Object.keys(steps) as (keyof typeof steps)[]).map(name => this[name])]) removeTweens(one);
    for (const artefact of this.artefacts) artefact.clear();
    for (const place of [this.effGroup, this.effGroup2, this.shengxingHeroEffectGroup]) disposeDataGroup(place);
    super.onDestroy();
  }
}

function drawStars(place: Group, count: number) {
  place.removeChildren();
  for (let index = 0; index < count; index++) place.addChild(new Image('sys_icon_star1'));
}
