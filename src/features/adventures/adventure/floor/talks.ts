/** The small windows that cells open: the door of a quiz, a choice between two, and a talk with three answers. */
import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import { g } from '../../../../core/g.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { ADVENTURE_CHOICE_EVT, ADVENTURE_TALK_EVT } from '../AdvConst.ts';
import type { AdvTalkVo } from '../records.ts';

export class AdvEnterUi extends Popup {
  declare btn: Button;

  constructor() {
    super('AdvEnterUiSk', g.AdvCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.btn, () => g.AdvCtrl.openAnsrUi());
  }
}

/** Something is told, and the player answers once. */
abstract class AnswerPopup extends Popup {
  declare descLabel: Label;
  private grid_id = 0;

  /** Each part that answers, and how it says what. */
  protected abstract readonly answers: readonly (readonly [part: DisplayObject, write: (text: string) => void])[];

  protected override childrenCreated(): void {
    super.childrenCreated();
    for (const [index, [part]] of this.answers.entries()) {
      this.button(part, () => {
        g.AdvCtrl.send11073({ index: index + 1, grid_id: this.grid_id });
        this.closeBackFunc();
      });
    }
  }

  protected show({ data: { grid_id, list } }: AdvTalkVo): void {
    this.grid_id = grid_id;
    this.descLabel.text = list[0]?.desc ?? '';
    for (const [index, [, write]] of this.answers.entries()) write(list[index]?.talk ?? '');
  }
}

export class AdvEventUi extends AnswerPopup {
  declare btn1: Button;
  declare btn2: Button;

  constructor() {
    super('AdvEventUiSk', g.AdvCtrl, 'panel');
  }

  protected override get answers() {
    return [this.btn1, this.btn2].map(button => [button, (text: string) => void (button.label = text)] as const);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(ADVENTURE_CHOICE_EVT, event => this.show(event.getData()), this);
  }
}

export class AdvTalkUi extends AnswerPopup {
  declare talkGroup0: DisplayObject;
  declare talkGroup1: DisplayObject;
  declare talkGroup2: DisplayObject;
  declare talkLabel0: Label;
  declare talkLabel1: Label;
  declare talkLabel2: Label;

  constructor() {
    super('AdvTalkUiSk', g.AdvCtrl, 'panel');
  }

  protected override get answers() {
    const parts = [[this.talkGroup0, this.talkLabel0], [this.talkGroup1, this.talkLabel1], [this.talkGroup2, this.talkLabel2]] as const;
    return parts.map(([part, label]) => [part, (text: string) => void (label.text = text)] as const);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(ADVENTURE_TALK_EVT, event => this.show(event.getData()), this);
  }
}
