import { whenThere } from '../../../core/doors.ts';
import { g } from '../../../core/g.ts';
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import { Group } from '../../../engine/display/Group.ts';
import { classes } from '../../../core/registry.ts';
import type { SceneMap } from './SceneMap.ts';

/** Beyond all places on a map. */
const [below, above] = [-1, 1_000_000];

/** Where the idle campaign takes place: the map of the stage, and what others put on it. Raises "entered" when another map shows. */
export class OpenSceneNode extends Group {
  /** Stands from the first map on. */
  sceneMap?: SceneMap;
  /** How many maps are on their way. */
  private underWay = 0;

  /** The game's world stands. */
  initScene(): void {
    g.EntityMgr.initOpenSceneNode(this);
  }

  /** Shows another map; tells whether it could be had. */
  updateMapLayerSync(description: string, picture: string, done: (isThere: boolean) => void): void {
    this.underWay++;
    const end = (isThere: boolean) => {
      this.underWay--;
      done(isThere);
      if (isThere) this.dispatchEventWith('entered');
    };
    whenThere('SceneMap', () => {
      this.sceneMap ??= this.addChild(new classes.SceneMap());
      this.sceneMap.visible = !g.HangupCtrl.pauseHangUp;
      this.sceneMap.syncInitMapInfo(description, picture, end);
    }, () => end(false));
  }

  /** Who waits for the first land sees what was there before. */
  override get isComing(): boolean {
    return this.underWay > 0 && !this.sceneMap?.isInit;
  }

  // ---- who walks there, and what lies around them

  addEntityChild(child: DisplayObject): void {
    this.sceneMap?.entityLayer.addChild(child);
  }

  addEntityEffectChild(child: DisplayObject, isOnTop: boolean): void {
    child.zIndex = isOnTop ? above : below;
    this.addEntityChild(child);
  }

  /** Above all who walk. */
  addChildToTopLayer(child: DisplayObject): void {
    this.sceneMap?.topLayer.addChild(child);
  }

  // ---- the party

  setPlayer(player: NonNullable<SceneMap['player']>): void {
    this.sceneMap?.setPlayer(player);
  }

  setViewToPlayer(): void {
    this.sceneMap?.setViewToPlayer();
  }
}
