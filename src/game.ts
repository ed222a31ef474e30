/** Starts the game on a stage: in the page, and in tests. */
import { openRooms } from './core/g.ts';
import { setAssetAdapter } from './engine/assets.ts';
import type { GameEvent } from './engine/events.ts';
import { loadFont } from './engine/resources/fonts.ts';
import { resources } from './engine/resources/ResourceManager.ts';
import { call } from './engine/page.ts';
import type { Stage } from './engine/Stage.ts';
import { callLater } from './engine/ticker.ts';
import { addComponents } from './engine/ui/skins.ts';
import { loadOtherSkins, loadTheme, setThemeAdapter } from './engine/ui/theme.ts';
import { rooms } from './rooms.ts';
import { openView, prepareStage } from './screens.ts';

export async function startGame(stage: Stage): Promise<void> {
  openRooms(...rooms);
  for (const room of rooms) addComponents(room);
  setAssetAdapter(resources);
  // The page has loaded the theme's script by now.
  setThemeAdapter({ getTheme: () => import('virtual:theme'), getOtherSkins: () => import('virtual:other-skins') });
  await Promise.all([loadTheme('resource/default.thm.json'), resources.loadConfig('resource/')]);
  await loadGroup('preload');
  stage.addEventListener('openView', ({ data }: GameEvent) => loadOtherSkins().then(
    () => openView(stage, data.name, data.with),
    () => call('failLaunch', '游戏加载失败，请检查网络后重试'),
  ));
  prepareStage(stage);
  openView(stage, 'gateUi');
  // Large, and only titles need it: they stand in the device's face until it arrives.
  void loadFont('Ma Shan Zheng', resources.locate('resource/assets/fonts/title.woff2'));
  // They come after the first picture; whoever opens the next screen waits for them, and hears of a failure.
  callLater(() => loadOtherSkins().catch(() => {}));
}

/** What is missing has been named by then: the game goes on without it. */
function loadGroup(name: string): Promise<void> {
  return new Promise(ready => {
    for (const end of ['groupComplete', 'groupError']) resources.listenOnce(end, () => ready());
    resources.loadGroup(name);
  });
}
