import { g } from '../core/g.ts';

/** Who moves on the scenes: the heroes of the idle campaign, and those of battles. */
export class EntityMgr {
  /** How many battle speeds there are to choose from. */
  maxFightSpeed = 1;
  /** The heroes of the idle campaign fight. */
  isHangUping = false;

  setMaxFightSpeed(count: number): void {
    this.maxFightSpeed = count;
  }

  /** A screen that covers everything spares the scene below it from being drawn. */
  setOpenSceneVisible(visible: boolean): void {
    g.GameWorld.m_openSceneNode!.visible = visible;
  }
}
