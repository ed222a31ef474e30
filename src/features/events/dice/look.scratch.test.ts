import { test } from 'vitest';
import { photograph } from '../../../../test/camera.ts';
import { play } from '../../../../test/player.ts';
import { g } from '../../../core/g.ts';
test('look', async () => {
  const player = await play({ lev: 60, stage: 100, gold: 500 });
  player.role.dice.map = Number(process.env.MAP ?? 1);
  player.role.dice.cell = Number(process.env.CELL ?? 1);
  g.DiceCtrl.opDiceUi();
  await player.until('diceUi');
  await player.wait(1500);
  await photograph(player, 'dice1');
}, 60000);
