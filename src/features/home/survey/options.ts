import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { g } from '../../../core/g.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import type { Option } from './SyConst.ts';

/** An option of a question, with a mark that shows whether it is chosen. */
abstract class OptionRow extends VRdBase<Option> {
  /** What takes the tap. */
  declare cp1: Group;
  declare cp3: Label;

  constructor(skinName: 'SyDxSkin' | 'SyDuoxSkin') {
    super();
    this.skinName = skinName;
    this.aRdTapLit(this.cp1, () => this.choose(this.data.id));
  }

  protected override dataChanged(): void {
    this.name = `option${this.data.id}`;
    this.cp3.text = this.data.text;
    this.cp1.visible = true;
  }

  protected abstract choose(id: string): void;
}

/** Where only one can be chosen. */
export class SyDxItem extends OptionRow {
  constructor() {
    super('SyDxSkin');
  }

  protected override choose(id: string): void {
    g.SurveyCtrl.seSingle(id);
  }
}

/** Where several can. */
export class SyDuoxItem extends OptionRow {
  constructor() {
    super('SyDuoxSkin');
  }

  protected override choose(id: string): void {
    g.SurveyCtrl.seMany(id);
  }
}

/** Takes what a question offers apart; of a text that holds a comma, what stands before it. */
export function optionsOf(text: string): Option[] {
  return text.split('},{').map(one => one.replace(/[{}"]|\\r/g, '').split(',')).filter(([id]) => id)
    .map(([id, words = '']) => ({ id, text: words }));
}
