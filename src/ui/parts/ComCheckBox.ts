import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/display/Image.ts';
import type { GameEvent } from '../../engine/events.ts';
import type { Label } from '../../engine/text/Label.ts';
import type { CheckBox } from '../../engine/ui/ToggleButton.ts';
import { addEvtLit, addTapLit, remEvtLit } from '../../core/utils/listeners.ts';

const usualStyle = 'newfontStyle35';

const part = <T extends DisplayObject>(view: Group, name: string) => view.getChildByName(name) as T;

/** A check box over the part of a skin, with its text in the box's own group or, for other types than 1, beside it. */
export class ComCheckBox {
  private readonly cxBox: CheckBox;
  private readonly label: Label;

  constructor(view: Group, type = 1) {
    const itemGroup = part<Group>(view, 'itemGroup');
    const checkGroup = part<Group>(itemGroup, 'checkGroup');
    this.cxBox = part(checkGroup, 'cxBox');
    const labels = [part<Label>(checkGroup, 'label1'), part<Label>(itemGroup, 'label2')];
    if (type !== 1) labels.reverse();
    this.label = labels[0];
    labels[1].text = '';
  }

  /** Called when the player, not the program, changes it. */
  setChangeFun(changed: (event: GameEvent) => void): void {
    addEvtLit(this.cxBox, 'change', changed);
  }

  setText(text: string, style = usualStyle): void {
    Object.assign(this.label, { style, text });
  }

  setColor(textColor: number): void {
    this.label.textColor = textColor;
  }

  setSelected(selected: boolean): void {
    this.cxBox.selected = selected;
  }

  get selected(): boolean {
    return this.cxBox.selected;
  }
}

/** A part of a skin that a tap ticks. */
export class ComCheckBox2 {
  private readonly selectGro: DisplayObject;
  private readonly lab: Label;
  private readonly bg: Image;

  constructor(private readonly view: Group) {
    this.selectGro = part(view, 'selectGro');
    this.lab = part(view, 'lab');
    this.bg = part(view, 'bg');
    this.setSelected(false);
    addTapLit(view, () => this.setSelected(!this.selected));
  }

  setText(text: string, style = usualStyle): void {
    Object.assign(this.lab, { style, text });
  }

  setColor(textColor: number): void {
    this.lab.textColor = textColor;
  }

  setIcon(source: Image['source']): void {
    this.bg.source = source;
  }

  setSelected(selected: boolean): void {
    this.selectGro.visible = selected;
  }

  get selected(): boolean {
    return this.selectGro.visible;
  }

  destroy(): void {
    remEvtLit(this.view);
  }
}
