import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/display/Image.ts';
import type { Label } from '../../engine/text/Label.ts';
import type { TouchEvent } from '../../engine/touch.ts';
import { addTapLit, remEvtLit } from '../../core/utils/listeners.ts';
import { HeldIcon } from '../parts/HeldIcon.ts';

/** What these cells share: they draw into somebody else's view, whose parts they find by name. Skins leave out what they don't need. */
export abstract class IconCell {
  protected readonly icon?: HeldIcon;

  constructor(protected view: Group | undefined, iconName: string, private readonly tapped?: DisplayObject | null) {
    const image = this.part<Image>(iconName);
    if (image) this.icon = new HeldIcon(image, () => this.iconCame());
    if (tapped) addTapLit(tapped, this.itemClick, this);
  }

  itemClick(_event: TouchEvent): void {}

  protected iconCame(): void {}

  protected part<T extends DisplayObject>(name: string): T | undefined {
    return this.view?.getChildByName(name) as T | null ?? undefined;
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
    this.view = undefined;
  }
}
