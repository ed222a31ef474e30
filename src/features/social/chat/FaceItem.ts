import { Group } from '../../../engine/display/Group.ts';
import { g } from '../../../core/g.ts';
import { WrapMode } from '../../../core/lists/WrapMode.ts';
import { BonesAni } from '../../../res/BonesAni.ts';
import { FACE_HEIGHT, FACE_WIDTH } from './MsgEumn.ts';

/** A face of the chat, as its table describes it. */
export interface FaceRow {
  id: number;
  width: number;
  /** Its skeleton, in the folder of faces. */
  res_id: string;
}

const rows = (): Record<number, FaceRow | undefined> => g.ResMgr.getDefaultRes('face_data_json')?.[1] ?? {};

const getFaceDataById = (id: number | string): FaceRow | undefined => rows()[Number(id)];

/** All faces, by their numbers. */
export const getFaceList = (): FaceRow[] => Object.values(rows()).filter(row => !!row).sort((one, other) => one.id - other.id);

/** A living face in a cell of its own size. */
export class FaceItem extends Group {
  private figure?: BonesAni;
  private faceId = 0;

  constructor() {
    super();
    this.touchEnabled = this.touchChildren = this.includeInLayout = false;
  }

  /** Shows a face in place of the one before; nothing for a number that no face has. */
  addModel(id: number | string): void {
    const row = getFaceDataById(id);
    if (!row) return this.clear();
    if (row.id === this.faceId) return;
    this.faceId = row.id;
    this.figure ??= this.addChild(Object.assign(new BonesAni(), { forceWrapMode: WrapMode.LOOP }));
    Object.assign(this.figure, { x: row.width / 2, y: FACE_HEIGHT / 2 });
    this.figure.loadBonesByUrl(`face/${row.res_id}`);
    this.figure.playAni('stand1');
  }

  private clear() {
    this.figure?.destroy();
    this.figure = undefined;
    this.faceId = 0;
  }

  override destroy(): void {
    this.clear();
    super.destroy();
  }
}

/** The number of a face, in the words of a line. */
const mark = /\[#(.+?)\]/;

/** Words and the numbers of faces by turns. */
export const cutAtFaces = (text: string): string[] => text.split(mark);
export const widthOfFace = (id: string): number => getFaceDataById(id)?.width ?? FACE_WIDTH;
