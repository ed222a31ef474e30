import { expect, test, vi } from 'vitest';
import { play } from '../../../../test/player.ts';
import { g } from '../../../core/g.ts';
import { SHOW_CHANNEL_NOTICE_BUTTON_EVT } from '../../../core/lists/NCityConst.ts';

test("the city hears of a channel's notice as soon as it has a title and a text; then it can be read", async () => {
  const player = await play();
  const told: boolean[] = [];
  g.CityCtrl.addEventListener(SHOW_CHANNEL_NOTICE_BUTTON_EVT, event => told.push(event.getData()));
  for (const text of ['', '贺礼<font color="#a93322">一份</font>', undefined]) {
    g.ScsmCtrl.backScsmData('庆典', text);
    await player.wait(200);
  }
  expect(told).toEqual([false, true, false]);

  g.ScsmCtrl.backScsmData('庆典', '贺礼<font color="#a93322">一份</font>');
  const asked = vi.spyOn(g.LoginCtrl, 'reqGg');
  g.ScsmCtrl.clickScsmBtn();
  await player.until('scsmUi');
  await player.wait(200);
  expect(['titleTxt', 'descTxt'].map(part => player.read('scsmUi', `descList.0.${part}`))).toEqual(['庆典', '贺礼一份']);
  expect(asked).toHaveBeenCalledTimes(1);
  await player.tap('scsmUi', 'okBtn');
  expect(player.sees('scsmUi')).toBe(false);
});
