import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import { Ease } from '../../../../engine/ease.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { removeTweens, tween } from '../../../../engine/tween.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { EffID } from '../../../../core/global/ComCt.ts';
import { g } from '../../../../core/g.ts';
import { HERO_AWAKENING_RESULT_EVT, HeroModelScale } from '../../../../core/lists/HeroConst.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import type { HeroWakeResultVo } from '../records.ts';
import { EResHttpItemType } from '../../../../core/lists/NResMgrConst.ts';
import { AnimationNode } from '../../../../res/AnimationNode.ts';
import { BonesAni } from '../../../../res/BonesAni.ts';
import { loopEffect } from '../../../../ui/parts/loopEffect.ts';
import { HRltARen } from './HRltARen.ts';
import { HWakeRtRen } from './HWakeRtRen.ts';

/** In ms from the opening, and how long things take to appear. */
const times = { open: 200, values: 200, talents: 400, frames: 500, arrow: 700, glow: 900, figure: 1000, read: 3000 };
const [short, middle, long] = [200, 300, 500];
/** The awakened one comes in so large. */
const entering = 1.5;

/** A hero has awakened: how he was and how he is, his power, and the talents that have changed. */
export class HWakeRtUi extends Popup {
  declare titleGroup: Group;
  declare titleImg: DisplayObject;
  declare effectGroup: Group;
  /** Before, and after; between them an arrow, and light behind the second. */
  declare lastModel: Group;
  declare crtModel: Group;
  declare modelGroup: Group;
  declare arrowImg: DisplayObject;
  declare glowGroup: Group;
  declare lastName: Label;
  declare crtName: Label;
  declare list: List;
  declare talentList: List;
  declare valueFrame: DisplayObject;
  declare talentFrame: DisplayObject;
  private readonly figures = [new BonesAni(), new BonesAni()];
  /** What comes later waits on this. */
  private readonly turns = {};
  private isRead = false;

  constructor() {
    super('HWakeRtUiSkin', g.HeroCtrl);
  }

  /** What appears by and by. */
  private get parts() {
    return [this.titleImg, this.valueFrame, this.talentFrame, this.modelGroup, this.arrowImg, this.glowGroup, this.crtModel];
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.list.itemRenderer = HRltARen;
    this.talentList.itemRenderer = HWakeRtRen;
    for (const part of this.parts) part.alpha = 0;
    this.titleGroup.scaleY = 0;
    tween(this.titleGroup).to({ scaleY: 1 }, times.open).call(this.playEffects, this);
    this.addVTapLit(this.titleGroup, () => this.isRead && this.onHide());
    this.aDEvtLit(HERO_AWAKENING_RESULT_EVT, event => this.show(event.getData()), this);
  }

  private playEffects() {
    for (const [effect, scale] of [[EffID.EFF_1000037, 1], [EffID.EFF_1000036, 2]]) {
      const player = this.effectGroup.addChild(g.GlobalCtrl.getComAni(effect, EResHttpItemType.uiEft));
      Object.assign(player, { scaleX: scale, scaleY: scale });
      if (player instanceof AnimationNode) player.playAni(1);
    }
    Object.assign(loopEffect(this.effectGroup, EffID.EFF_1000035), { scaleX: 2, scaleY: 2 });
    for (const one of this.effectGroup.children) this.vSABlend(one);
  }

  private show({ base_id, name, wakeLev, attList, tfList }: HeroWakeResultVo) {
    this.lastName.text = g.HeroCtrl.getHName(0, name);
    this.crtName.text = g.HeroCtrl.getHName(wakeLev, name);
    [this.lastModel, this.crtModel].forEach((place, after) => {
      const figure = place.addChild(this.figures[after]);
      g.GlobalCtrl.getHBonesAni(figure, base_id, undefined, g.HeroCtrl.getSkinId(base_id), after && wakeLev, undefined, HeroModelScale.tgl_ui_scale);
    });
    this.appear(this.titleImg, times.frames, middle);
    this.appear(this.valueFrame, times.frames, long);
    this.appear(this.talentFrame, times.frames, long);
    this.appear(this.modelGroup, times.frames, short);
    this.appear(this.glowGroup, times.glow, short);
    this.arrowImg.scaleX = 0;
    tween(this.arrowImg).wait(times.arrow).set({ alpha: 1 }).to({ scaleX: 1 }, short, Ease.backOut);
    tween(this.crtModel).wait(times.figure).set({ alpha: 1, scaleX: entering, scaleY: entering }).to({ scaleX: 1, scaleY: 1 }, short, Ease.backOut);
    tween(this.turns).wait(times.values).call(() => this.list.dataProvider = new ArrayCollection(attList))
      .wait(times.talents - times.values).call(() => this.talentList.dataProvider = new ArrayCollection(tfList))
      .wait(times.glow - times.talents).call(() => loopEffect(this.glowGroup, EffID.EFF_1000055))
      .wait(times.read - times.glow).call(() => this.isRead = true);
  }

  private appear(part: DisplayObject, delay: number, duration: number) {
    tween(part).wait(delay).to({ alpha: 1 }, duration);
  }

  override onDestroy(): void {
    for (const one of [this.turns, this.titleGroup, ...this.parts]) removeTweens(one);
    for (const figure of this.figures) figure.destroy();
    for (const group of [this.effectGroup, this.glowGroup, this.list, this.talentList]) disposeDataGroup(group);
    super.onDestroy();
  }
}
