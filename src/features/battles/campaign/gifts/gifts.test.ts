import { expect, test, vi } from 'vitest';
import { play } from '../../../../../test/player.ts';
import { g } from '../../../../core/g.ts';

const hub = 'hangupHaoLiUi';

test('gifts for time online and for stages are taken from their pages, each once', async () => {
  const player = await play({ lev: 12, stage: 41, online_time: 290 });
  const owned = player.owns(1000080);
  const gained = () => player.owns(1000080) - owned;
  await player.tap('mainUpUi', 'funcBtn7');
  await player.until('hangupUi');
  await player.tap('hangupUi', 'zzhlCon');
  await player.until(hub);

  const tips = vi.spyOn(g.GlobalCtrl, 'showErrorMsg');
  const next = () => player.read(hub, 'currView.nextLab');
  expect(next()).toMatch(/^下一档奖励：00:00:0\d$/);
  await player.tap(hub, 'currView.getAllBtn');
  expect(tips).toHaveBeenLastCalledWith('没有可领取的奖励');
  await player.wait(11_000);
  expect(next()).toMatch(/^下一档奖励：00:(09|10):/);
  await player.tapRow(hub, 0, 'currView.giftList');
  await player.answer(30123);
  expect([gained(), player.sees(hub, 'currView.giftList.0.gotImg')]).toEqual([1, true]);

  await player.tap(hub, 'tabBtnGroup.tab1');
  await player.wait(300);
  const gift = (index: number) => [player.read(hub, `currView.giftList.${index}.nameLab`), player.sees(hub, `currView.giftList.${index}.gotImg`)];
  expect(gift(0)).toEqual(['通关青竹谷·十', false]);
  await player.tap(hub, 'currView.getAllBtn');
  await player.answer(14109);
  expect([gained(), gift(0)]).toEqual([16, ['通关寒江渡·十', false]]);
  await player.tapRow(hub, 0, 'currView.giftList');
  await player.answer(14109);
  expect([gained(), gift(0), gift(1)]).toEqual([21, ['通关寒江渡·十', true], ['通关桃花坞·十', false]]);
  await player.tap(hub, 'currView.getAllBtn');
  expect(tips).toHaveBeenCalledTimes(2);
});
