import type { Group } from '../engine/display/Group.ts';
import type { GameEvent } from '../engine/events.ts';
import { storage } from '../engine/page.ts';
import type { EditableText } from '../engine/text/EditableText.ts';
import type { Label } from '../engine/text/Label.ts';
import type { Button } from '../engine/ui/Button.ts';
import { Component } from '../engine/ui/Component.ts';
import { heroFigure } from './files.ts';
import { ZoneLine } from './ZoneLine.ts';

/** The way in: a name, and a button that leads to the zone. */
export class GateUi extends Component {
  declare heroGroup: Group;
  declare nameInput: EditableText;
  declare enterBtn: Button;
  declare tipLabel: Label;
  private readonly line = new ZoneLine();

  constructor() {
    super();
    this.skinName = 'GateUiSkin';
    this.nameInput.text = storage.getItem('showroomName') ?? '云中鹤';
    this.enterBtn.addEventListener('tap', this.enter, this);
    this.line.addEventListener('entered', this.entered, this);
    this.line.addEventListener('refused', ({ data }: GameEvent) => this.stay(data), this);
    this.line.addEventListener('close', () => this.stay('仙山云深，暂时无路可通'), this);
  }

  protected override async childrenCreated() {
    const hero = await heroFigure('110101');
    if (!hero || !this.stage) return;
    hero.scaleX = hero.scaleY = 1.5;
    this.heroGroup.addChild(hero);
  }

  private enter() {
    const name = this.nameInput.text.trim();
    if (!name) return this.stay('请先报上道号');
    storage.setItem('showroomName', name);
    this.enterBtn.enabled = false;
    this.tipLabel.text = '正在进入仙山…';
    this.line.enter(name);
  }

  private entered({ data: role }: GameEvent) {
    this.line.removeListenersOf(this);
    this.stage?.dispatchEventWith('openView', false, { name: 'yardUi', with: { line: this.line, role } });
  }

  /** Says why the gate stays shut. */
  private stay(reason: string) {
    this.tipLabel.text = reason;
    this.enterBtn.enabled = true;
  }
}
