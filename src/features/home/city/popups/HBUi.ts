import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import { g } from '../../../../core/g.ts';
import { CITY_RED_ENVELOPE_EVT, CITY_RED_ENVELOPE_OPENED_EVT } from '../../../../core/lists/NCityConst.ts';
import type { Notice } from '../../../../core/mvc/event.ts';
import { isComponentGray, setComponentGray } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { BonesAni } from '../../../../res/BonesAni.ts';
import type { RedEnvelope } from '../CityCtrl.ts';

/** How soon a letter of the greeting follows the one before, and the request the tap, in ms. */
const letterTime = 150;
const takeTime = 500;

/** The red envelope of the day: whoever has seen its show may take it. */
export class HBUi extends Popup {
  /** The show's place. */
  declare cp1: Group;
  /** Takes the envelope; grey until the show is over. */
  declare cp2: Button;
  declare cp3: Button;
  /** The greeting. */
  declare cp4: Label;
  private data?: RedEnvelope;
  private readonly bone = new BonesAni();
  /** The tap whose request is still to go out. */
  private times = 0;
  /** The letters that still come, and how many have. */
  private txtTimes = 0;
  private txtIndex = 0;

  constructor() {
    super('HBUiSk', g.CityCtrl);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.cp1.addChild(this.bone);
    this.bone.bonesCompleteCb = () => this.showOver();
    setComponentGray(this.cp2, false);
    this.button(this.cp2, this.take);
    this.button(this.cp3, this.onHide);
    for (const event of [CITY_RED_ENVELOPE_OPENED_EVT, CITY_RED_ENVELOPE_EVT]) this.aDEvtLit(event, this.show, this);
  }

  override onDestroy(): void {
    super.onDestroy();
    for (const handle of [this.times, this.txtTimes]) g.Schedule.removeTimesCall(handle);
  }

  private show(event: Notice<typeof CITY_RED_ENVELOPE_OPENED_EVT | typeof CITY_RED_ENVELOPE_EVT>) {
    const data = event.getData();
    if (!data) return;
    this.data = data;
    this.greet([...data.desc]);
    this.bone.loadBonesByUrl(`ui/${data.modelId}`);
    this.bone.playAni('bainian');
  }

  /** The greeting comes letter by letter. */
  private greet(letters: string[]) {
    g.Schedule.removeTimesCall(this.txtTimes);
    this.txtIndex = 0;
    this.cp4.text = '';
    if (!letters.length) return;
    this.txtTimes = g.Schedule.timesCall(letterTime, letters.length, () => this.cp4.text = letters.slice(0, ++this.txtIndex).join(''));
  }

  /** From now on it can be taken. */
  private showOver() {
    setComponentGray(this.cp2, true);
    this.bone.playAni('stand');
  }

  /** The treasures leap up before they are asked for. */
  private take() {
    if (isComponentGray(this.cp2)) return g.ViewMgr.showTips('主公莫要心急，奖励马上就到');
    if (this.times) return;
    this.bone.playAni('gain');
    this.times = g.Schedule.onceCall(takeTime, () => {
      this.times = 0;
      if (this.data?.canGain === 1 && this.data.hasGain === 0) g.CityCtrl.send19230();
    });
  }
}
