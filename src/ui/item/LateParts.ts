import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { Component } from '../../engine/ui/Component.ts';
import type { SkinName } from '../../engine/ui/skins.ts';

/** The ids in a skin, once it has been built somewhere. */
const idsIn = new Map<SkinName, string[]>();

/** Parts that few cells ever show: their skin is built with the first of them that is needed. A list of cells opens in a quarter of the time. */
export class LateParts extends Component {
  late: SkinName = '';

  /** Nobody knows before one has been built. */
  mayHold(id: string): boolean {
    return idsIn.get(this.late)?.includes(id) ?? true;
  }

  build(): void {
    idsIn.set(this.late, []);
    this.skinName = this.late;
  }

  override partAdded(id: string, part: DisplayObject): void {
    super.partAdded(id, part);
    idsIn.get(this.late)!.push(id);
  }
}
