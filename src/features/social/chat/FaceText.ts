import { Group } from '../../../engine/display/Group.ts';
import type { Label, TextRun } from '../../../engine/text/Label.ts';
import { cutAtFaces, FaceItem, widthOfFace } from './FaceItem.ts';
import { FACE_HEIGHT } from './MsgEumn.ts';

/** Words with living faces among them: the label inside it shows the words, and keeps room for the faces. */
export class FaceText extends Group {
  private faces: FaceItem[] = [];

  get label(): Label {
    return this.children[0] as Label;
  }

  /** The words, where a face is told as "[#12]". */
  show(runs: readonly TextRun[]): void {
    const faces: string[] = [];
    this.label.textFlow = runs.flatMap(run => cutAtFaces(run.text).flatMap((piece, index): TextRun[] => {
      if (!(index % 2)) return piece ? [{ ...run, text: piece }] : [];
      faces.push(piece);
      return [{ text: `[#${piece}]`, style: run.style, box: { width: widthOfFace(piece), height: FACE_HEIGHT } }];
    }));
    for (const one of this.faces.splice(faces.length)) one.destroy();
    for (const [index, id] of faces.entries()) (this.faces[index] ??= this.addChild(new FaceItem())).addModel(id);
    this.markLayout();
  }

  /** The faces stand where the lines leave them room. */
  protected override arrangeContent(width: number, height: number): void {
    super.arrangeContent(width, height);
    const { label } = this;
    for (const [index, { x, y }] of label.boxes.entries()) Object.assign(this.faces[index], { x: label.x + x, y: label.y + y });
  }

  override destroy(): void {
    for (const one of this.faces.splice(0)) one.destroy();
    super.destroy();
  }
}
