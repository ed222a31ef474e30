import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { startTick, stopTick } from '../../../engine/ticker.ts';
import { g, tell } from '../../../core/g.ts';
import { HeroModelScale } from '../../../core/lists/HeroConst.ts';
import * as HtmlUtil from '../../../core/text/HtmlUtil.ts';
import type { HeroStat } from '../fight/ends/successInfo.ts';
import { WrapMode } from '../../../core/lists/WrapMode.ts';
import type { AnimationNode } from '../../../res/AnimationNode.ts';
import type { BonesAni } from '../../../res/BonesAni.ts';

/** The hero who did most in a battle, with his name: he shows what he can do, and then stands. After a lost one he hangs his head. */
export class BestHero {
  private figure?: BonesAni;
  /** They belong to his show, and begin once all have come. */
  private effectIds: number[] = [];
  private effects: AnimationNode[] = [];

  constructor(private readonly place: Group, private readonly name: Label, private readonly isBeaten: boolean) {}

  show({ name, base_id }: HeroStat): void {
    HtmlUtil.setHtml(this.name, HtmlUtil.escape(HtmlUtil.changeShuStr(name)));
    this.endShow();
    const skin = Number(tell('HeroCtrl', 'getSkinId', base_id) ?? 0);
    const arrived = (figure: BonesAni) => this.arrive(figure, (g.GlobalCtrl.getHeroFreeEftIds(base_id, 5, skin) ?? []).map(Number));
    this.figure = g.GlobalCtrl.getHBonesAni(this.figure, base_id, 5, skin, 0, arrived, HeroModelScale.fight_result_ui_scale);
  }

  private arrive(figure: BonesAni, effectIds: number[]) {
    if (figure.parent !== this.place) this.place.addChild(figure);
    if (this.isBeaten) return this.hangHead(figure);
    if (!figure.isAniExist('free')) return;
    this.effectIds = effectIds;
    for (const id of effectIds) g.GlobalCtrl.isEffectExist(id, true);
    if (this.isReady()) this.showOff();
    else startTick(this.waitForEffects, this);
  }

  private hangHead(figure: BonesAni) {
    figure.forceWrapMode = WrapMode.LOOP;
    figure.playAni('beaten');
  }

  private isReady() {
    return this.effectIds.every(id => g.GlobalCtrl.isEffectExist(id));
  }

  private waitForEffects() {
    if (this.isReady()) this.showOff();
  }

  private showOff() {
    stopTick(this.waitForEffects, this);
    const { figure } = this;
    if (!figure) return;
    figure.playAni('free');
    this.effects = this.effectIds.map(id => g.GlobalCtrl.getHeroFreeEffect(id)).filter(one => !!one);
    for (const one of this.effects) one.setParentEx(figure);
    figure.bonesCompleteCb = () => {
      this.endShow();
      figure.playAni('stand');
    };
  }

  private endShow() {
    stopTick(this.waitForEffects, this);
    for (const one of this.effects) one.destroy();
    this.effects = [];
    if (this.figure) this.figure.bonesCompleteCb = undefined;
  }

  destroy(): void {
    this.endShow();
    this.figure?.destroy();
    this.figure?.removeFromParent();
    this.figure = undefined;
  }
}
