/** Starts the game on a stage: in the page, and in tests. */
import { g, openRooms } from './core/g.ts';
import * as Base64 from './core/text/Base64.ts';
import { Main } from './core/world/Main.ts';
import type { Stage } from './engine/Stage.ts';
import { resources } from './engine/resources/ResourceManager.ts';
import { setThemeAdapter } from './engine/ui/theme.ts';
import * as firstRooms from './firstRooms.ts';
import { is } from './registry/registry.ts';

export function startGame(stage: Stage): void {
  openRooms(...Object.values(firstRooms));
  setThemeAdapter({ getTheme: () => import('virtual:theme'), getOtherSkins: openLaterRooms });
  resources.versionController = g.VersionController;
  // Pages of the operator that hold the game use these too.
  Object.assign(globalThis, { is, Base64 });
  stage.addChild(new Main());
}

/** Skins come with the rooms that they belong to. */
async function openLaterRooms(): Promise<void> {
  const [laterRooms] = await Promise.all([import('./laterRooms.ts'), import('virtual:other-skins')]);
  openRooms(...Object.values(laterRooms));
  g.GameWorld.openScenes();
  g.LoginCtrl.registerAllNetLinstener();
}
