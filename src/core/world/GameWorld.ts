import type { DisplayObject, Point } from '../../engine/display/DisplayObject.ts';
import { Group } from '../../engine/display/Group.ts';
import { Image } from '../../engine/display/Image.ts';
import { runtime } from '../../engine/page.ts';
import type { Stage } from '../../engine/Stage.ts';
import { setTextScale } from '../../engine/text/Writing.ts';
import type { RoundFightNode } from '../../features/battles/fight/stage/RoundFightNode.ts';
import { PosData, SizeData } from '../utils/geometry.ts';
import { classes } from '../registry.ts';
import type { OpenSceneNode } from '../../features/land/scene/OpenSceneNode.ts';
import { EGameFixType } from '../config/GameConfig.ts';
import { g, tell } from '../g.ts';
import { printER, printf } from '../log/Logger.ts';
import { ViewNode } from '../view/ViewNode.ts';
import { design, type Fit, fitStage } from './fit.ts';
import { EStateGroup } from './StateMgr.ts';

/** The side fillers are at least so wide: what reaches out of the game's area stays hidden. */
const leastFiller = 220;

/** Where browsers have a notch on phones: its share of the height. */
const notchShare = 62 / 932;

/** The root of all that the game shows: its layers, fitted to the stage, and the measures that screens go by. */
export class GameWorld extends Group implements Fit {
  readonly DESIGN_RESOLUTION = new SizeData(design.width, design.height);
  worldStage?: Stage;
  /** The stage counts in the page's pixels; it draws as finely as the device can. */
  stageWidth = 0;
  stageHeight = 0;
  stageOrigX = 0;
  stageOrigY = 0;
  fixStageWidth = 0;
  fixStageHeight = 0;
  uiScale = 1;
  winWidth = 0;
  winHeight = 0;
  reverseUiScale = 1;
  openSceneScale = 1;
  /** The scene lies below the screens from when its room is open, the battle from the first one on. */
  m_openSceneNode?: OpenSceneNode;
  m_roundFightNode?: RoundFightNode;
  readonly m_viewNode = this.addLayer(new ViewNode(), 'm_viewNode', 0);
  private m_leftFixHeightBg?: Image;
  private m_rightFixHeightBg?: Image;
  private m_topFixWidthBg?: Image;
  private m_bottomFixWidthBg?: Image;
  /** The notch as a share of the window's height, as the platform told it. */
  private m_hairHeightRate = 0;
  /** The notch in the design's pixels; -1 until it is known. */
  private _haireHeight = -1;

  private addLayer<T extends DisplayObject>(layer: T, name: string, place: number): T {
    return this.addChildAt(Object.assign(layer, { name }), place);
  }

  openScenes(): void {
    this.m_openSceneNode = this.addLayer(new classes.OpenSceneNode(), 'm_openSceneNode', 0);
    if (this.winWidth) this.updateScenes(true);
  }

  /** The layer of battles comes with the first one. */
  openFight(): RoundFightNode {
    const fight = this.addLayer(new classes.RoundFightNode(), 'm_roundFightNode', 1);
    fight.initFight(this.winWidth, this.winHeight);
    this.placeLayer(fight, this.uiScale);
    return this.m_roundFightNode = fight;
  }

  /** A screen that covers everything spares the scenes below it from being drawn. */
  coverScenes(isCovered: boolean): void {
    if (this.m_openSceneNode) g.EntityMgr.setOpenSceneVisible(!isCovered);
    if (this.m_roundFightNode) this.m_roundFightNode.isCovered = isCovered;
  }

  /** Takes the stage, and has the game begin. */
  initWorld(stage: Stage | undefined, width: number, height: number): void {
    if (!stage) return;
    stage.frameRate = g.GameConfig.frameRate;
    Object.assign(this, { worldStage: stage, stageWidth: width, stageHeight: height });
    g.StateMgr.setState(EStateGroup.start);
  }

  /** The first files are there, and the platform has told the notch: the layers come to stand. */
  startEnterWorld(notchRate = 0): void {
    this.m_hairHeightRate = notchRate;
    this.worldStage!.addEventListener('resize', this.fixWinFormResize, this);
    try {
      this.fixViewport();
      this.updateViewScale(true);
    } catch (error) {
      const { message, stack } = error as Error;
      printER(`startEnterWorld, error:message:${message},\nstack${stack}`);
    }
  }

  /** Fits the design to the stage as it is now: it may have changed while the first files came. */
  fixViewport(): void {
    const { width, height } = this.worldStage!;
    Object.assign(this, { stageWidth: width, stageHeight: height }, fitStage(g.GameConfig.gameFixType, width, height));
    printf(`gameHeightFix, winWidth:${this.winWidth}, winHeight:${this.winHeight}`);
  }

  /** Tells the layers their sizes, and puts them in their places. */
  updateViewScale(isFirst: boolean): void {
    // Letters are painted in the size in which they show.
    setTextScale(this.uiScale);
    if (isFirst) this.m_viewNode.initView();
    else this.m_viewNode.resizeAllView(this.winWidth, this.winHeight);
    this.placeLayer(this.m_viewNode, this.uiScale);
    this.updateScenes(isFirst);
  }

  private updateScenes(isFirst: boolean) {
    const { m_openSceneNode: scene, m_roundFightNode: fight, winWidth, winHeight, openSceneScale } = this;
    if (fight) {
      fight.resetView(winWidth, winHeight);
      this.placeLayer(fight, this.uiScale);
    }
    if (!scene) return;
    if (isFirst) scene.initScene();
    this.placeLayer(scene, openSceneScale);
  }

  private placeLayer(layer: DisplayObject, scale: number) {
    Object.assign(layer, { x: this.stageOrigX, y: this.stageOrigY, scaleX: scale, scaleY: scale });
  }

  private fixWinFormResize() {
    this.fixViewport();
    this.updateViewScale(false);
    this.placeFillers();
  }

  // ---- what covers the stage beside the game

  fixStageBg(): void {
    const { gameFixType } = g.GameConfig;
    const add = (source: string, settings: Partial<Image>) => this.addChild(Object.assign(new Image(source), settings));
    if (gameFixType !== EGameFixType.auto) {
      const scale9Grid: Image['scale9Grid'] = [2, 0, 2, design.height];
      this.m_leftFixHeightBg = add('loginfixbg_jpg', { scale9Grid });
      this.m_rightFixHeightBg = add('loginfixbg_jpg', { scale9Grid, scaleX: -1 });
    }
    if (gameFixType === EGameFixType.fixAll) {
      this.m_topFixWidthBg = add('loginfixbg_jpg', {});
      this.m_bottomFixWidthBg = add('loginfixbg_jpg', { scaleY: -1 });
    }
    this.placeFillers();
  }

  /** They reach outwards from the edges of the game's area; mirrored ones count from their outer side. */
  private placeFillers() {
    const { stageOrigX, stageOrigY, fixStageWidth, fixStageHeight } = this;
    const width = Math.max(leastFiller, stageOrigX);
    const height = Math.max(design.height, this.stageHeight);
    const sides = { width, height, anchorOffsetX: width };
    const bands = { width: fixStageWidth, height: stageOrigY, anchorOffsetY: stageOrigY, x: stageOrigX };
    place(this.m_leftFixHeightBg, { ...sides, x: stageOrigX });
    place(this.m_rightFixHeightBg, { ...sides, x: stageOrigX + fixStageWidth });
    place(this.m_topFixWidthBg, { ...bands, y: stageOrigY });
    place(this.m_bottomFixWidthBg, { ...bands, y: stageOrigY + fixStageHeight });
  }

  // ---- background and return

  exePause(): void {}

  exeResume(): void {
    g.Schedule.exeResume();
    tell('WelfareCtrl', 'seeAdGain');
  }

  // ---- what screens go by

  /** The notch's height in the design's pixels; -1 while it can't be known yet. */
  get haireHeight(): number {
    if (this._haireHeight !== -1) return this._haireHeight;
    const { testHairHeight = 0 } = g.GameConfig;
    if (runtime() === 'web') {
      if (!g.LoadCtrl.isInitPlatform) return -1;
      this._haireHeight = g.PlatformMgr.isOutside() ? Math.ceil(notchShare * this.winHeight) : testHairHeight;
    } else {
      this._haireHeight = Math.ceil(this.m_hairHeightRate * this.winHeight) || testHairHeight;
    }
    return this._haireHeight;
  }

  get isLiuHaiPing(): boolean {
    return this.haireHeight > 0;
  }

  get isEqualWidth(): boolean {
    return Math.trunc(100 * Math.abs(this.winWidth - design.width)) === 0;
  }

  get isEqualHeight(): boolean {
    return Math.trunc(100 * Math.abs(this.winHeight - design.height)) === 0;
  }

  /** The battle's screen, and whether a battle shows. */
  get fightUi(): Group | undefined {
    return this.m_roundFightNode?.fightUi;
  }

  get isFighting(): boolean {
    return !!this.m_roundFightNode?.isFighting;
  }

  /** A point of the stage in the pixels of the screens. */
  convertWorldToViewPos({ x, y }: Point): PosData {
    return new PosData((x - this.stageOrigX) / this.uiScale, (y - this.stageOrigY) / this.uiScale);
  }
}

function place(filler: Image | undefined, box: Partial<Image>) {
  if (filler) Object.assign(filler, box);
}
