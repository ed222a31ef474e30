/** Starts the game on a stage: in the page, and in tests. */
import { openRooms } from './core/g.ts';
import { Main } from './core/world/Main.ts';
import type { Stage } from './engine/Stage.ts';
import { rooms } from './rooms.ts';

export function startGame(stage: Stage): void {
  openRooms(...rooms);
  stage.addChild(new Main());
}
