import type { Point } from '../../../../engine/display/DisplayObject.ts';
import type { MajorActor } from '../actors/MajorActor.ts';
import { NormalSpellAction, SpellAction } from './striking.ts';
import { DirAction, MoveAction, type WheelDir } from './walking.ts';

/** Takes the player's commands to the actor whom he steers. */
export class CommandMgr {
  static readonly gInst = new CommandMgr();
  /** None while no map is open. */
  major?: MajorActor;

  /** The point itself is rounded down to whole pixels. */
  majorMove(point: Point): void {
    if (!this.major) return;
    Object.assign(point, { x: Math.floor(point.x), y: Math.floor(point.y) });
    this.major.setSingleAction(new MoveAction(this.major, point));
  }

  majorDirMove(point: Point, direction: WheelDir): void {
    if (this.major && !this.major.getIsHitting()) this.major.setSingleAction(new DirAction(this.major, point, direction));
  }

  stopMajorMove(): void {
    if (this.major?.getIsMoving()) this.major.clearAllAction();
  }

  majorNormalAttack(): void {
    if (!this.major || this.major.getIsHitting()) return;
    this.stopMajorMove();
    this.major.setNormalSpellQueue([new NormalSpellAction(this.major)]);
  }

  /** Answers whether he will; a blow that hits him doesn't keep him from it. */
  majorSpell(skillId: number): boolean {
    this.stopMajorMove();
    return !!this.major?.setNormalSpellQueue([new SpellAction(this.major, skillId)]);
  }
}
