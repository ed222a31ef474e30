import { Image } from '../../engine/display/Image.ts';

/** The red dot at the corner of what has something free behind it: a finger on it taps what lies below. */
export class RedMark extends Image {
  constructor() {
    super('red_dot');
    this.touchEnabled = false;
  }
}
