import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { g, tell } from '../../../core/g.ts';
import { HeroModelScale } from '../../../core/lists/HeroConst.ts';
import { WrapMode } from '../../../core/lists/WrapMode.ts';
import * as HtmlUtil from '../../../core/text/HtmlUtil.ts';
import type { BonesAni } from '../../../res/BonesAni.ts';
import { FigureEffects } from '../../../ui/parts/FigureEffects.ts';
import type { HeroStat } from '../fight/ends/successInfo.ts';

/** The hero who did most in a battle, with his name: he shows what he can do, and then stands. After a lost one he hangs his head. */
export class BestHero {
  private figure?: BonesAni;
  private readonly effects = new FigureEffects();

  constructor(private readonly place: Group, private readonly name: Label, private readonly isBeaten: boolean) {}

  show({ name, base_id }: HeroStat): void {
    HtmlUtil.setHtml(this.name, HtmlUtil.escape(HtmlUtil.changeShuStr(name)));
    this.endShow();
    const skin = Number(tell('HeroCtrl', 'getSkinId', base_id) ?? 0);
    const arrived = (figure: BonesAni) => this.arrive(figure, g.GlobalCtrl.getHeroFreeEftIds(base_id, 5, skin));
    this.figure = g.GlobalCtrl.getHBonesAni(this.figure, base_id, 5, skin, 0, arrived, HeroModelScale.fight_result_ui_scale);
  }

  private arrive(figure: BonesAni, effectIds: string[] | null) {
    if (figure.parent !== this.place) this.place.addChild(figure);
    if (this.isBeaten) return this.hangHead(figure);
    if (figure.isAniExist('free')) this.effects.load(effectIds, () => this.showOff(figure));
  }

  private hangHead(figure: BonesAni) {
    figure.forceWrapMode = WrapMode.LOOP;
    figure.playAni('beaten');
  }

  private showOff(figure: BonesAni) {
    figure.playAni('free');
    this.effects.play(figure);
    figure.bonesCompleteCb = () => {
      this.endShow();
      figure.playAni('stand');
    };
  }

  private endShow() {
    this.effects.clear();
    if (this.figure) this.figure.bonesCompleteCb = undefined;
  }

  destroy(): void {
    this.endShow();
    this.figure?.destroy();
    this.figure?.removeFromParent();
    this.figure = undefined;
  }
}
