import { Group } from '../engine/display/Group.ts';

/** The scene of round battles. Hidden until one shows. */
export class RoundFightNode extends Group {
  /** The screen over the battle, with its buttons; none yet. */
  fightUi?: Group;
  isFighting = false;

  constructor() {
    super();
    this.visible = false;
  }

  initFight(width: number, height: number): void {
    this.resetView(width, height);
  }

  resetView(width: number, height: number): void {
    Object.assign(this, { width, height });
  }
}
