import { Group } from '../../engine/display/Group.ts';
import { Image } from '../../engine/display/Image.ts';
import { VerticalLayout } from '../../engine/display/VerticalLayout.ts';
import type { TextStyleName } from '../../engine/text/styles.ts';
import { Label } from '../../engine/text/Label.ts';

/** Shows where there is nothing yet: a picture, and below it why, or what would change that. */
export class StillLife extends Group {
  private readonly picture = new Image();
  private readonly words = new Label();

  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
    this.layout = Object.assign(new VerticalLayout(), { gap: 10, horizontalAlign: 'center' });
    this.addChild(this.picture);
    this.addChild(Object.assign(this.words, { lineSpacing: 8, textAlign: 'center' }));
    this.style = 'quiet';
  }

  get source(): Image['source'] {
    return this.picture.source;
  }
  set source(value: Image['source']) {
    this.picture.source = value;
  }

  get text(): string {
    return this.words.text;
  }
  set text(value: string) {
    this.words.text = value;
  }

  /** Of the words: on paper they are quiet, on a landscape they need another one. */
  get style(): TextStyleName {
    return this.words.style;
  }
  set style(value: TextStyleName) {
    Object.assign(this.words, { style: value, size: 24 });
  }
}
