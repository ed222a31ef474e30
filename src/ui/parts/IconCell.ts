import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/display/Image.ts';
import type { Label } from '../../engine/text/Label.ts';
import type { TouchEvent } from '../../engine/touch.ts';
import { addTapLit, remEvtLit } from '../../core/utils/listeners.ts';
import { HeldIcon } from './HeldIcon.ts';

/** What cells share: they draw into any group of somebody else's skin, and find its parts by name. Skins leave out what they don't need. */
export abstract class IconCell {
  protected readonly icon?: HeldIcon;
  private readonly parts = new Map<string, DisplayObject>();

  constructor(protected view: Group | undefined, iconName: string, private readonly tapped?: DisplayObject | null) {
    if (view) this.findParts(view);
    const image = this.part<Image>(iconName);
    if (image) this.icon = new HeldIcon(image, () => this.iconCame());
    if (tapped) addTapLit(tapped, this.itemClick, this);
  }

  /** All at any depth, in one go; of those with one name the nearest. */
  private findParts(view: Group) {
    for (let level = view.children; level.length; level = level.flatMap(one => one instanceof Group ? one.children : [])) {
      for (const one of level) if (!this.parts.has(one.name)) this.parts.set(one.name, one);
    }
  }

  itemClick(_event: TouchEvent): void {}

  protected iconCame(): void {}

  protected part<T extends DisplayObject>(name: string): T | undefined {
    return this.parts.get(name) as T | undefined;
  }

  protected showPart(name: string, shown: boolean): void {
    const part = this.part(name);
    if (part) part.visible = shown;
  }

  protected setText(name: string, text: string | number): void {
    const label = this.part<Label>(name);
    if (label) label.text = `${text}`;
  }

  protected setSource(name: string, source: string): void {
    const image = this.part<Image>(name);
    if (image) image.source = source;
  }

  /** Its owner is over: it lets go of all. */
  destroy(): void {
    this.icon?.release();
    if (this.tapped) remEvtLit(this.tapped);
    this.parts.clear();
    this.view = undefined;
  }
}
