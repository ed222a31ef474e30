import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import { removeTweens, tween } from '../../../engine/tween.ts';
import { g } from '../../../core/g.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import { EActSt, EEtype, EGtype, type ElrCell } from './ElrConst.ts';
import { Lights } from './Lights.ts';

const { eType1, eType2, eType3, eType4, eType5, eType6 } = EEtype;
const icons: Record<number, string | undefined> = {
  [eType1]: 'qm_icon_zhandou', [eType2]: 'zc_icon_bgp', [eType3]: 'zc_icon_ty', [eType4]: 'qm_icon_bxsj', [eType5]: 'qm_icon_xyczd2', [eType6]: 'qm_icon_xyc1',
};
const grounds = { covered: 'qm_icon_gezi2', open: 'qm_icon_gezi1' };

const effects = { turnedOver: 1000314, dissolved: 1000315 };
/** In ms: when a cell that is being revealed shows what it holds, dissolves, and is gone. */
const times = { icon: 433, dissolving: 1233, end: 1266 };
const cellsInLine = 4;
/** One of the eight signs for each place: neighbours bear different ones. */
const signOf = (place: number) => `qm_sign${(place * 3 + Math.floor(place / cellsInLine)) % 8}`;

/** A cell of the floor. */
export class ElrMainRd extends VRdBase<ElrCell | undefined> {
  declare cellGroup: Group;
  declare groundImg: Image;
  declare signImg: Image;
  declare iconImg: Image;
  /** Around what can be opened; and an eye has looked at it. */
  declare frameImg: DisplayObject;
  declare seenImg: DisplayObject;
  declare effectGroup: Group;
  private readonly lights: Lights;
  /** The steps of its revealing that are still to come. */
  private steps: number[] = [];
  /** The cell that is being revealed. */
  private revealed?: ElrCell;

  constructor() {
    super();
    this.skinName = 'ElrMainRdSk';
    this.lights = new Lights(this.effectGroup);
    this.button(this.cellGroup, () => this.data && g.ElrCtrl.opGrid(this.data));
  }

  protected override dataChanged(): void {
    const { data } = this;
    // All cells are shown anew whenever one has changed.
    if (data?.isEft && data === this.revealed) return;
    this.stop();
    if (!data) return;
    this.draw(data);
    if (data.isEft) this.reveal(data);
  }

  private draw({ eType, status }: ElrCell) {
    const isNear = g.ElrCtrl.baseDt?.opSt === EActSt.open && (status === EGtype.gType1 || status === EGtype.gType2);
    removeTweens(this.frameImg);
    this.frameImg.visible = isNear;
    this.frameImg.alpha = 1;
    this.signImg.alpha = isNear ? 1 : .6;
    if (isNear) tween(this.frameImg, { loop: true }).to({ alpha: 0.5 }, 600).to({ alpha: 1 }, 600);
    this.iconImg.source = icons[eType] ?? '';
    this.iconImg.visible = status === EGtype.gType2 || status === EGtype.gType3;
    this.seenImg.visible = status === EGtype.gType2;
    this.showGround(status === EGtype.gType4 ? undefined : status === EGtype.gType3 ? grounds.open : grounds.covered);
  }

  /** The way to the next floor, and who guards it, have none. */
  private showGround(source: string | undefined) {
    const eType = this.data?.eType;
    this.groundImg.visible = !!source && eType !== eType5 && eType !== eType6;
    if (source) this.groundImg.source = source;
    this.signImg.visible = this.groundImg.visible && source === grounds.covered && !this.iconImg.visible;
    this.signImg.source = signOf(this.itemIndex);
  }

  private reveal(cell: ElrCell) {
    this.revealed = cell;
    this.showGround(grounds.open);
    this.iconImg.visible = false;
    this.lights.play(effects.turnedOver);
    this.later(times.icon, () => {
      this.iconImg.visible = true;
      if (cell.status !== EGtype.gType4) this.end(cell);
    });
    if (cell.status !== EGtype.gType4) return;
    this.later(times.dissolving, () => this.lights.play(effects.dissolved));
    this.later(times.end, () => {
      this.groundImg.visible = this.iconImg.visible = false;
      this.end(cell);
    });
  }

  private later(ms: number, act: () => void) {
    this.steps.push(g.Schedule.onceCall(ms, act));
  }

  private end(cell: ElrCell) {
    g.ElrCtrl.resetAct(cell);
    this.stop();
  }

  private stop() {
    for (const step of this.steps) g.Schedule.removeTimesCall(step);
    this.steps = [];
    this.revealed = undefined;
  }

  // ---- how it comes

  sRender(isShown: boolean): void {
    removeTweens(this.cellGroup);
    Object.assign(this.cellGroup, { visible: isShown, scaleX: 1, scaleY: 1, alpha: 1 });
  }

  /** It grows out of the ground, after those to the left of it and above. */
  sAction(): void {
    this.stop();
    const column = this.itemIndex % cellsInLine;
    const line = Math.floor(this.itemIndex / cellsInLine) + 1;
    this.sRender(true);
    Object.assign(this.cellGroup, { scaleX: 0.1, scaleY: 0.1, alpha: 0 });
    tween(this.cellGroup).wait(80 * column + 50 * line).to({ scaleX: 1.1, scaleY: 1.1, alpha: 1 }, 220).to({ scaleX: 1, scaleY: 1 }, 20);
  }

  override vRDestroy(): void {
    this.stop();
    this.lights.destroy();
    removeTweens(this.frameImg);
    removeTweens(this.cellGroup);
    super.vRDestroy();
  }
}
