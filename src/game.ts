/** Starts the game on a stage: in the page, and in tests. */
import { g, openRooms } from './core/g.ts';
import * as Base64 from './core/text/Base64.ts';
import { Main } from './core/world/Main.ts';
import type { Stage } from './engine/Stage.ts';
import { resources } from './engine/resources/ResourceManager.ts';
import { is } from './registry/registry.ts';
import { rooms } from './rooms.ts';

export function startGame(stage: Stage): void {
  openRooms(...rooms);
  resources.versionController = g.VersionController;
  // Pages of the operator that hold the game use these too.
  Object.assign(globalThis, { is, Base64 });
  stage.addChild(new Main());
}
