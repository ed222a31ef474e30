/** Starts the game on a stage: in the page, and in tests. */
import { type Door, setLaterRooms } from './core/doors.ts';
import { closeRooms, g, openRooms } from './core/g.ts';
import * as Base64 from './core/text/Base64.ts';
import { Main } from './core/world/Main.ts';
import type { Stage } from './engine/Stage.ts';
import { resources } from './engine/resources/ResourceManager.ts';
import { setThemeAdapter } from './engine/ui/theme.ts';
import * as firstRooms from './firstRooms.ts';
import { is } from './core/registry.ts';

export function startGame(stage: Stage): void {
  closeRooms();
  openRooms(...Object.values(firstRooms));
  setThemeAdapter({ getTheme: () => import('virtual:theme') });
  setLaterRooms(() => later.openRooms(), () => later.openFeatures(), () => later.openEvents());
  resources.versionController = g.VersionController;
  // Pages of the operator that hold the game use these too.
  Object.assign(globalThis, { is, Base64 });
  stage.addChild(new Main(openMonitors));
}

/** What comes behind the first rooms, and how. */
export const later = {
  async openRooms(): Promise<Door[]> {
    const [laterRooms, { rooms, doors }] = await Promise.all([import('./laterRooms.ts'), import('virtual:screens')]);
    openRooms(...Object.values(laterRooms), ...rooms);
    g.LoginCtrl.registerAllNetLinstener([...Object.values(firstRooms), ...Object.values(laterRooms)]);
    return doors;
  },

  async openFeatures(): Promise<void> {
    const [featureRooms] = await Promise.all([import('./featureRooms.ts'), resources.wholeGroup('features')]);
    const rooms = Object.values(featureRooms);
    openRooms(...rooms);
    g.GameWorld.openScenes();
    g.LoginCtrl.registerAllNetLinstener(rooms);
  },

  async openEvents(): Promise<void> {
    const rooms = Object.values(await import('./eventRooms.ts'));
    openRooms(...rooms);
    g.LoginCtrl.registerAllNetLinstener(rooms);
  },
};

async function openMonitors(stage: Stage): Promise<void> {
  const monitors = await import('./features/devtools/monitors/monitors.ts');
  openRooms(monitors);
  new monitors.Vconsole();
  g.MemoryStatManager.setup(stage);
  g.GPUMemoryStat.setup(stage, g.MemoryStatManager);
}
