import { MoveBonesActor } from '../actors/MoveBonesActor.ts';
import { g } from '../../../core/g.ts';
import { pringtAll, printER } from '../../../core/log/Logger.ts';
import { design } from '../../../core/world/fit.ts';
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import { Group } from '../../../engine/display/Group.ts';
import { startMotion } from '../../../engine/ticker.ts';
import type { GhostActor } from '../idleFight/GhostActor.ts';
import { PathFindingAgent } from '../roads/PathFindingAgent.ts';
import { PathLog } from '../roads/PathLog.ts';
import { Point } from '../roads/RoadNode.ts';
import { type EditMonsterData, type EditObjData, type EditSpawnPointData, MapData, readMap } from './MapData.ts';
import { MapLayer } from './MapLayer.ts';

/** The camera keeps the party so many pixels above the middle: amid what the bars leave free. */
const raised = 110;
/** The camera needs about so many ms for most of its way. */
const glideTime = 180;

/** A map that has been asked for. */
interface Wish {
  picture: string;
  done: (isThere: boolean) => void;
  /** What has come of it; null if it couldn't be had. */
  map?: MapData | null;
  hasPicture?: boolean;
}

/** A stage's land, who walks on it, and the camera that follows the party. While nobody sees it, everything on it stands still. */
export class SceneMap extends Group {
  readonly mapLayer = new MapLayer();
  /** Who walks; the lower ones stand in front. */
  readonly entityLayer = Object.assign(new Group(), { name: 'm_entityLayer', sortableChildren: true });
  /** Above them. */
  readonly topLayer = new Group();
  /** The camera moves it. */
  private readonly allCon = this.addChild(new Group());
  /** None before the first map. */
  mapData?: MapData;
  monsterList: EditMonsterData[] = [];
  spawnPointList: EditSpawnPointData[] = [];
  /** Whom the camera follows. */
  player?: GhostActor;
  /** Where the camera looks. */
  private targetPos = new Point();
  /** The last map that was asked for, until it has come. */
  private wish?: Wish;
  private isAwake = false;
  /** The time up to which everything has moved. */
  private clock = 0;

  constructor() {
    super();
    for (const layer of [this.mapLayer, this.entityLayer, this.topLayer]) this.allCon.addChild(layer);
    startMotion(this.live, this);
  }

  // ---- entering a map

  /** The land before stays until the new one has come whole. Of two that are asked for at once, the later counts. */
  syncInitMapInfo(description: string, picture: string, done: (isThere: boolean) => void): void {
    const { wish: before } = this;
    if (before) this.drop(before);
    const wish: Wish = this.wish = { picture, done };
    g.ResMgr.loadUrlRes(description, 'json', content => {
      wish.map = readMap(content);
      this.arrive(wish);
    });
    g.ResMgr.loadRemoteFullIcon(picture, texture => {
      wish.hasPicture = !!texture;
      this.arrive(wish);
    }, wish);
  }

  /** Another one has been asked for meanwhile. */
  private drop(wish: Wish) {
    g.ResMgr.removeFullIcon(wish.picture, wish);
    wish.done(false);
  }

  private arrive(wish: Wish) {
    const { map, hasPicture, picture, done } = wish;
    if (wish !== this.wish || map === undefined || hasPicture === undefined) return;
    this.wish = undefined;
    const isThere = !!map && hasPicture;
    if (isThere) this.init(map, picture);
    // The layer holds the picture by now.
    g.ResMgr.removeFullIcon(picture, wish);
    done(isThere);
  }

  private init(map: MapData, picture: string) {
    pringtAll(`SceneMap.init, ${map.name}`);
    this.mapData = map;
    this.mapLayer.showPicture(picture, map.mapWidth, map.mapHeight);
    PathLog.setLogEnable(false);
    PathFindingAgent.instance.init(map);
    this.monsterList = map.mapItems.filter(isMonster).sort((a, b) => Number(a.objId) - Number(b.objId));
    this.spawnPointList = map.mapItems.filter(isSpawnPoint);
    this.setViewToPlayer();
  }

  get isInit(): boolean {
    return !!this.mapData;
  }

  // ---- the party

  setPlayer(player: GhostActor): void {
    this.player = player;
  }

  /** Without an id, or with 0, also the one that is meant for everybody. */
  getSpawnPoint(spawnId = 0): EditSpawnPointData | undefined {
    const found = this.spawnPointList.find(one => one.spawnId === spawnId)
      ?? (spawnId ? undefined : this.spawnPointList.find(one => one.defaultSpawn));
    if (!found) printER(`地图${this.mapData?.name}不存在这个出生点 spawnId = ${spawnId}`);
    return found;
  }

  /** The party stands at the entrance, and the camera is there already. */
  flashToSpawnPoint(): void {
    if (!this.player) return;
    const place = this.getSpawnPoint();
    this.player.reloadAllActor();
    if (!place) return;
    this.player.setToPoint(place.x, place.y);
    this.setViewToPoint(place.x, place.y, false);
  }

  // ---- the camera

  setViewToPoint(x: number, y: number, isGliding = true): void {
    this.targetPos = new Point(x, y);
    if (!isGliding) this.updateCamera(1);
  }

  setViewToPlayer(): void {
    if (this.player) this.setViewToPoint(this.player.getAimX(), this.player.getAimY(), false);
  }

  /** Goes so much of the way to where it looks; never beyond the land's edges. */
  private updateCamera(share: number) {
    if (!this.mapData) return;
    const { mapData: { mapWidth, mapHeight }, targetPos, allCon } = this;
    const x = within(design.width / 2 - targetPos.x, design.width - mapWidth);
    const y = within(design.height / 2 - raised - targetPos.y, design.height - mapHeight);
    if (x !== allCon.x) allCon.x += (x - allCon.x) * share;
    if (y !== allCon.y) allCon.y += (y - allCon.y) * share;
  }

  // ---- time

  /** All that moves on the map moves from here. */
  private live(now: number) {
    const passed = now - this.clock;
    this.clock = now;
    const isSeen = this.isInit && isShown(this);
    if (isSeen !== this.isAwake) this.wake(isSeen);
    else if (isSeen) this.move(passed);
  }

  private move(ms: number) {
    for (const one of [...this.entityLayer.children]) if (one instanceof MoveBonesActor) one.render(ms);
    if (this.player) this.setViewToPoint(this.player.getAimX(), this.player.getAimY());
    this.updateCamera(1 - Math.exp(-ms / glideTime));
  }

  private wake(isAwake: boolean) {
    this.isAwake = isAwake;
    this.mapLayer.rest(!isAwake);
    for (const one of this.entityLayer.children) {
      if (one instanceof MoveBonesActor) one.setPlaySpeed(isAwake ? g.GameConfig.globalHangUpSpeed : 0);
    }
  }
}

/** A land that is smaller than the window lies at its edge. */
const within = (place: number, least: number) => Math.min(0, Math.max(least, place));

const isMonster = (one: EditObjData): one is EditMonsterData => one.type === 'monster';
const isSpawnPoint = (one: EditObjData): one is EditSpawnPointData => one.type === 'spawnPoint';

function isShown(one: DisplayObject | null): boolean {
  for (; one; one = one.parent) if (!one.visible) return false;
  return true;
}
