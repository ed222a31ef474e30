import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import { Group } from '../../../../engine/display/Group.ts';
import { Image } from '../../../../engine/display/Image.ts';
import { g } from '../../../../core/g.ts';
import { BonesAni } from '../../../../res/BonesAni.ts';
import type { AnimationNode } from '../../../../res/AnimationNode.ts';
import { loopEffect, playThrough } from '../../../../ui/parts/loopEffect.ts';
import { EEvtSt, EEvtTp, EMapT, lastFloor, type MzCellVo, type MzEvtVo, type MzFloorVo } from '../MzConst.ts';
import { MzFRBox } from './MzFRBox.ts';
import { cellSize, isOnHexagon, type Spot } from './spots.ts';

const [gate, arrow, light, crumbling, fierceCrumbling, chest] = [1000293, 1000295, 1000296, 1000297, 1000298, 1000303];
/** The middle of the hexagon, and where figures stand on it. */
const middle = { x: cellSize.width / 2, y: 110 };
const [feet, hostFeet, figureScale] = [118, 122, .85];
/** Guards in the fog are seen from so many rows away. */
const sight = 2;

/** What guards leave, by the type of their event. */
const boxes: Record<number, string | undefined> = { [EEvtTp.type1]: 'dj_icon_bx1', [EEvtTp.type2]: 'dj_icon_bx2', [EEvtTp.type8]: 'dj_icon_bx3' };
const isHost = (type: number) => type === EEvtTp.type6 || type === EEvtTp.type7;
const isGuard = (type: number) => type === EEvtTp.type1 || type === EEvtTp.type2;

/** A cell of the map, with all that is to be seen on it. */
export class MzCell extends Group {
  private readonly ground = this.addChild(new Image());
  private readonly lights = this.addChild(new Group());
  private readonly picture = this.addChild(Object.assign(new Image(), { x: 0, y: -20 }));
  private readonly figures = this.addChild(new Group());
  /** Over all of it. */
  private readonly mark = this.addChild(new Group());
  private box?: MzFRBox;
  /** What stands there now, so that nothing is built twice. */
  private shownFigure = '';
  /** Negative while the player can't reach it. */
  private shownLight = 0;
  /** Who guards it stands in the fog: nobody sees him, nor can go there. */
  isHiddenGuard = false;

  constructor(spot: Spot) {
    super();
    Object.assign(this, { x: spot.x, y: spot.y, ...cellSize, touchChildren: false, hitArea: { contains: isOnHexagon } });
  }

  show(cell: MzCellVo, event: MzEvtVo | undefined, floor: MzFloorVo, rowsAhead: number): void {
    const isExit = cell.mapT === EMapT.toNxt;
    const isOver = isExit && floor.isAwrd && floor.layer === lastFloor;
    const isReady = cell.isOpr && !floor.isAwrd;
    this.touchEnabled = cell.mapT !== EMapT.barrier && cell.mapT !== EMapT.blank;
    const stone = floor.isDif ? 'dj_pic_tb' : 'dj_pic_ta';
    this.ground.source = this.touchEnabled && !isOver ? `${stone}${isReady && cell.mapT !== EMapT.walk ? 2 : 1}` : '';
    const present = cell.mapT === EMapT.evt ? event : undefined;
    this.picture.source = present?.strImg ?? '';
    this.showEvent(present, cell.isMist && rowsAhead > sight);
    this.light(isExit ? exitLight(floor) : isReady && present ? light : 0, cell.isOpr);
  }

  private showEvent(event: MzEvtVo | undefined, isFar: boolean) {
    const { modId = '', fsnId = 0, eType = 0, evtSt, fight = 0 } = event ?? {};
    const isWon = evtSt === EEvtSt.isRm;
    this.isHiddenGuard = isFar && isGuard(eType) && !isWon;
    this.stand(isWon || this.isHiddenGuard ? '' : modId, fsnId, isHost(eType));
    const hasBox = !!event && !this.isHiddenGuard && (isWon || fight > 0);
    if (hasBox) {
      this.box ??= this.addChild(Object.assign(new MzFRBox(), { x: 19 }));
      this.box.sImgBox(boxes[eType] ?? '');
      this.box.sFight(fight);
      this.box.sFightShow(!isWon);
      if (isWon) this.box.sBoxPos(0, 10);
      else this.box.rsBoxPos();
    }
    if (this.box) this.box.visible = hasBox;
  }

  private stand(model: string, skin: number, isHostly: boolean) {
    const wanted = model && `${model};${skin}`;
    if (wanted === this.shownFigure) return;
    this.shownFigure = wanted;
    empty(this.figures);
    if (!model) return;
    const figure = this.figures.addChild(Object.assign(new BonesAni(), { x: middle.x, y: isHostly ? hostFeet : feet }));
    if (!isHostly) return void g.GlobalCtrl.getHBonesAni(figure, Number(model), 5, skin, 0, undefined, figureScale);
    Object.assign(figure, { scaleX: figureScale, scaleY: figureScale });
    figure.loadBonesByUrl(`ui/${model}`);
    figure.playAni('stand');
  }

  /** The arrow points at what the player can reach. */
  private light(effect: number, isInReach = false) {
    const wanted = isInReach ? effect : -effect;
    if (wanted === this.shownLight) return;
    this.shownLight = wanted;
    for (const group of [this.lights, this.mark]) empty(group);
    if (!effect) return;
    Object.assign(loopEffect(this.lights, effect), middle);
    if (isInReach) Object.assign(loopEffect(this.mark, arrow), { x: middle.x, y: -58 });
  }

  /** Another one was chosen: it falls into the clouds. */
  crumble(isDifficult: boolean): void {
    this.touchEnabled = false;
    this.ground.source = this.picture.source = '';
    this.stand('', 0, false);
    this.light(0);
    if (this.box) this.box.visible = false;
    const id = isDifficult ? fierceCrumbling : crumbling;
    const effect = this.addChild(Object.assign(g.GlobalCtrl.getComAni(id), middle)) as AnimationNode;
    playThrough(effect, id, () => effect.destroy());
  }

  override destroy(): void {
    for (const group of [this.figures, this.lights, this.mark]) empty(group);
    super.destroy();
  }
}

/** The chest stands before the way on, until it is emptied. */
const exitLight = ({ isAwrd, layer }: MzFloorVo) => isAwrd ? layer < lastFloor ? gate : 0 : chest;

function empty(group: Group) {
  for (const one of [...group.children]) (one as DisplayObject & { destroy(): void }).destroy();
}
