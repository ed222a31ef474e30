import { g } from '../../../core/g.ts';
import { pringtAll } from '../../../core/log/Logger.ts';
import type { AnimationNode } from '../../../res/AnimationNode.ts';

/** Enters the maps of stages. */
export class SceneMgr {
  /** The map that is shown; 0 if there is none. */
  private mapId = 0;

  /** Enters the map of a stage; tells the idle campaign whether it could be had. */
  enterOpenScene(mapId: number, stageId: number): void {
    pringtAll(`SceneMgr.enterOpenScene, mapId:${mapId}, stageId:${stageId}`);
    const file = `assets/map/${mapId}/${mapId}`;
    g.EntityMgr.m_openSceneNode?.updateMapLayerSync(`${file}.json`, `${file}.jpg`, isThere => this.finishEnterScene(mapId, stageId, isThere));
  }

  private finishEnterScene(mapId: number, stageId: number, isThere: boolean) {
    if (isThere) this.mapId = mapId;
    g.HangupCtrl.recvEnterSceneResult(stageId, isThere);
    if (isThere) this.showEffects(g.HangupCtrl.getMapEffect(stageId) ?? []);
  }

  isCurMap(mapId: number): boolean {
    return mapId === this.mapId;
  }

  /** The player leaves the game: the next one enters anew. */
  resetOpenMapStatus(): void {
    this.mapId = 0;
    this.showEffects([]);
  }

  private showEffects(effects: AnimationNode[]) {
    g.EntityMgr.m_openSceneNode?.sceneMap?.mapLayer.showEffects(effects);
  }
}
