import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import { Ease } from '../../../engine/ease.ts';
import { removeTweens, tween } from '../../../engine/tween.ts';
import { g } from '../../../core/g.ts';
import { EffID } from '../../../core/global/ComCt.ts';
import { HeroModelScale } from '../../../core/lists/HeroConst.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { CONVERSION_RESULT_EVT } from '../hero/HeroFuseConst.ts';
import { BonesAni } from '../../../res/BonesAni.ts';
import { loopEffect } from '../../../ui/parts/loopEffect.ts';
import { playOnce } from '../../../ui/parts/playOnce.ts';
import type { HeroStars } from './HeroStars.ts';
import type { ConversionResult } from './records.ts';

/** In ms: how long the title takes to open; then, from when the result is known, when things appear. */
const opening = 200;
const times = { heroes: 500, arrow: 700, glow: 900, shrink: 1000, read: 3000 };
const [short, middle] = [200, 300];
/** The new one comes in so large. */
const entering = 1.5;

/** A hero has become another: who he was, and who he is. */
export class HTranTip extends Popup {
  declare titleGroup: Group;
  declare titleImg: DisplayObject;
  declare effectGroup: Group;
  /** Before, and after; between them an arrow, and light behind the second. */
  declare heroGroup: DisplayObject;
  declare lastModel: Group;
  declare crtModel: Group;
  declare lastStars: HeroStars;
  declare crtStars: HeroStars;
  declare nameGroup: DisplayObject;
  declare lastLabel: DisplayObject & { text: string };
  declare crtLabel: DisplayObject & { text: string };
  declare arrowImg: DisplayObject;
  declare glowGroup: Group;
  /** Shows as soon as a tap closes it. */
  declare closeLabel: DisplayObject;
  /** What comes later waits on this. */
  private readonly turns = {};

  constructor() {
    super('HTranTipSk', g.HeroFuseCtrl);
    this.setMaskClickFunc(() => this.closeLabel.visible && this.onHide());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    for (const part of this.parts) part.alpha = 0;
    this.titleGroup.scaleY = this.arrowImg.scaleX = 0;
    tween(this.titleGroup).to({ scaleY: 1 }, opening).call(() => {
      this.titleImg.alpha = 1;
      playOnce(this.effectGroup, EffID.EFF_1000037);
      for (const effect of [playOnce(this.effectGroup, EffID.EFF_1000036), loopEffect(this.effectGroup, EffID.EFF_1000035)]) {
        Object.assign(effect, { scaleX: 2, scaleY: 2 });
      }
    });
    this.aDEvtLit(CONVERSION_RESULT_EVT, event => this.show(event.getData()), this);
  }

  /** What appears by and by. */
  private get parts() {
    return [this.titleImg, this.heroGroup, this.nameGroup, this.glowGroup];
  }

  private show({ curHeroData: before, lastHeroData: now }: ConversionResult) {
    this.place(this.lastModel, before.base_id, 0, now.wakeLev);
    this.place(this.crtModel, now.base_id, now.skin_id, now.wakeLev);
    this.lastStars.show(before.star, now.wakeLev);
    this.crtStars.show(now.star, now.wakeLev);
    this.lastLabel.text = before.tName;
    this.crtLabel.text = g.HeroCtrl.getHName(now.wakeLev, g.HeroCtrl.getHeroBaseByBaseId(now.base_id)?.name ?? '');
    tween(this.heroGroup).wait(times.heroes).to({ alpha: 1 }, middle);
    tween(this.nameGroup).wait(times.heroes).to({ alpha: 1 }, short);
    tween(this.arrowImg).wait(times.arrow).to({ scaleX: 1 }, short, Ease.backOut);
    tween(this.glowGroup).wait(times.glow).call(() => loopEffect(this.glowGroup, EffID.EFF_1000055)).to({ alpha: 1 }, short);
    tween(this.crtModel).set({ scaleX: entering, scaleY: entering }).wait(times.shrink).to({ scaleX: 1, scaleY: 1 }, short, Ease.backOut);
    tween(this.turns).wait(times.read).call(() => this.closeLabel.visible = true);
  }

  private place(holder: Group, baseId: number, skin: number, wakeLev: number) {
    const figure = holder.addChild(new BonesAni());
    g.GlobalCtrl.getHBonesAni(figure, baseId, undefined, skin, wakeLev, undefined, HeroModelScale.tgl_ui_scale, true);
  }

  override onDestroy(): void {
    for (const one of [this.turns, this.titleGroup, this.arrowImg, this.crtModel, ...this.parts]) removeTweens(one);
    for (const group of [this.effectGroup, this.glowGroup, this.lastModel, this.crtModel]) disposeDataGroup(group);
    super.onDestroy();
  }
}
