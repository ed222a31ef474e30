/** The last script of the launch page: opens the stage and starts the game on it. */
import { openStage, type Stage } from './engine/Stage.ts';
import { call } from './engine/page.ts';
import { startGame } from './game.ts';

/** The running game, for whoever looks at it from outside. */
export let stage: Stage | undefined;

openStage(document.getElementById('game')!).then(opened => {
  stage = opened;
  startGame(opened);
  opened.start();
}).catch((error: Error) => {
  console.error(error);
  call('failLaunch', `游戏无法启动：${error.message}`);
});
