/*
 * Remembers a label and an icon apart from the skin's parts, so both can be set before a skin
 * stands and outlive its replacement. The setters write through to a part that is there;
 * `partAdded` fills one that comes later.
 */
import type { DisplayObject } from '../display/DisplayObject.ts';
import type { Image } from '../display/Image.ts';
import { Pressable } from './Pressable.ts';

/** Something to press, with a text and an icon, which never take touches themselves; the other parts only if `touchChildren` is set. */
export class Button extends Pressable {
  declare labelDisplay?: DisplayObject & { text: string };
  declare iconDisplay?: Image;
  private labelSet = '';
  private iconSet?: Image['source'];

  constructor() {
    super();
    this.touchChildren = false;
  }

  get label(): string {
    return this.labelSet;
  }
  set label(value: string) {
    this.labelSet = value;
    if (this.labelDisplay) this.labelDisplay.text = value;
  }

  get icon(): Image['source'] {
    return this.iconSet;
  }
  set icon(value: Image['source']) {
    this.iconSet = value;
    if (this.iconDisplay) this.iconDisplay.source = value;
  }

  override partAdded(id: string, part: DisplayObject): void {
    super.partAdded(id, part);
    // The inherited call has just made the part a member by its id, so these comparisons can
    // recognise it.
    if (part !== this.labelDisplay && part !== this.iconDisplay) return;
    part.touchEnabled = false;
    // A falsy label leaves the text that the skin gave.
    if (part === this.labelDisplay && this.labelSet) this.labelDisplay.text = this.labelSet;
    if (part === this.iconDisplay && this.iconSet) this.iconDisplay.source = this.iconSet;
  }
}
