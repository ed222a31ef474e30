import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { Panel } from '../../../../engine/ui/Panel.ts';
import { g } from '../../../../core/g.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import { EEvtOp, EEvtSt, EEvtTp, MAZE_CURE_EVT, MAZE_ENCOUNTER_STATE_EVT } from '../MzConst.ts';

/** What heals, by the type of the event: each can do one of two things. */
const cures: Record<number, { title: string; text: number; picture: string; choices: [string, string] } | undefined> = {
  [EEvtTp.type5]: { title: '药草', text: 7706, picture: 'mz_herbs', choices: ['众人回复三成', '救治伤势最重者'] },
  [EEvtTp.type6]: { title: '医者', text: 7707, picture: 'mz_healer', choices: ['治愈所有生者', '阵亡者半数复生'] },
};

/** Herbs, or a healer. */
export class MzHp extends Popup {
  declare frame: Panel;
  declare bgImg: CustomImage;
  declare descLab: Label;
  /** Why there is nothing to do: the player only looks from afar. */
  declare farLab: DisplayObject;
  declare useGp: DisplayObject;
  declare useBtn: DisplayObject;
  declare choiceGp: DisplayObject;
  declare firstBtn: Button;
  declare secondBtn: Button;

  constructor() {
    super('MzHpSk', g.MzCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.useBtn, () => {
      g.MzCtrl.sd20202(EEvtOp.use);
      this.onHide();
    });
    for (const [choice, part] of [this.firstBtn, this.secondBtn].entries()) {
      this.button(part, () => {
        g.MzCtrl.sd20215(choice as 0 | 1);
        this.onHide();
      });
    }
    this.aDEvtLit(MAZE_CURE_EVT, event => this.show(event.getData()), this);
    this.aDEvtLit(MAZE_ENCOUNTER_STATE_EVT, event => {
      const { isCanMv, evtSt } = event.getData();
      this.farLab.visible = !isCanMv && evtSt === EEvtSt.nSel;
      this.useGp.visible = isCanMv && evtSt === EEvtSt.nSel;
      this.choiceGp.visible = isCanMv && evtSt === EEvtSt.seled;
    }, this);
  }

  private show(type: number) {
    const cure = cures[type];
    if (!cure) return;
    this.frame.title = cure.title;
    this.descLab.text = this.gLang(cure.text);
    this.addLoadIcon(this.bgImg, `assets/ui/maze/${cure.picture}.png`, true);
    [this.firstBtn.label, this.secondBtn.label] = cure.choices;
  }
}
