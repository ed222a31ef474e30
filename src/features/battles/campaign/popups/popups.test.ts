import { expect, test, vi } from 'vitest';
import { play, type Player } from '../../../../../test/player.ts';
import type { Role } from '../../../../../zone/role.ts';
import { g } from '../../../../core/g.ts';
import type { ProgressBar } from '../../../../engine/ui/ProgressBar.ts';

async function idle(role?: Partial<Role>): Promise<Player> {
  const player = await play(role);
  await player.tap('mainUpUi', 'funcBtn7');
  await player.until('hangupUi');
  return player;
}

test('a newcomer collects half an hour\'s income: the bar grows over two levels, and icons fly to where things are counted', async () => {
  const player = await idle();
  const coin = player.owns(4);
  await player.tap('hangupUi', 'gainHgRect');
  await player.until('hgRevenueUi');
  expect(player.read('hgRevenueUi', 'timeLb')).toMatch(/^当前挂机时长：00:30:\d\d\/08:00:00$/);
  await player.tap('hgRevenueUi', 'getReward');
  await player.answer(14106);
  const bar = (g.ViewMgr.getViewByName('hgGainUi') as unknown as { lvProgress: ProgressBar }).lvProgress;
  const values: number[] = [];
  for (let time = 0; time < 1200; time += 50) {
    await player.wait(50);
    values.push(bar.value);
  }
  expect([values[0], Math.max(...values), bar.value]).toEqual([0, 355, 0]);
  expect(['hgTime', 'lvText', 'lvPrecentText', 'lvMaxText'].map(part => player.read('hgGainUi', part))).toEqual(['00:30:00', '3', '0', '/300']);
  const swollen = vi.spyOn(g.MainCtrl, 'sendTvlEft');
  await player.tap('hgGainUi', 'guideClose');
  expect([player.sees('hgGainUi'), player.sees('hgGainEftUi')]).toEqual([false, true]);
  await player.wait(2600);
  expect(swollen.mock.calls.flat().sort()).toEqual([1, 4]);
  expect([player.sees('hgGainEftUi'), player.owns(4) - coin, player.sees('hgRevenueUi', 'noRewardCon')]).toEqual([false, 750, true]);
});

test('who would lose bounty points by collecting is asked first', async () => {
  const player = await idle({ travel: 3980, lev: 22 });
  await player.tap('hangupUi', 'gainHgRect');
  await player.until('hgRevenueUi');
  await player.tap('hgRevenueUi', 'getReward');
  await player.until('aletNormalUi');
  expect(player.read('aletNormalUi', 'descLabel')).toBe('当前已有3980/4000悬赏值，领取后超出上限部分将损失，是否确认领取？');
  await player.tap('aletNormalUi', 'okBtn');
  await player.answer(14106);
  expect([player.role.travel, player.read('hangupUi', 'travelGroup.value')]).toEqual([4000, '4000']);
});

test('the advice for who lacks a level is gone as soon as he has it', async () => {
  const player = await idle({ lev: 9, stage: 11 });
  g.HangupCtrl.oepnRecommend();
  await player.until('hangupRecommend');
  expect(player.read('hangupRecommend', 'levText')).toBe('10级可继续挑战');
  player.role.lev = 10;
  player.tell();
  await player.wait(800);
  expect(player.sees('hangupRecommend')).toBe(false);
});

test('quick idling is free once, then has its price, cools down when it is used up, and is free again on the next day', async () => {
  const player = await idle({ lev: 20, stage: 8, gold: 500 });
  await player.tap('hangupUi', 'gainHgRect');
  await player.until('hgRevenueUi');
  await player.tap('hgRevenueUi', 'quickFightBtn');
  await player.until('hgQuickUi');
  const offer = () => [player.sees('hgQuickUi', 'btnFree') ? player.read('hgQuickUi', 'btnFree') : player.read('hgQuickUi', 'quickBtnGroup._txtNum'),
    player.read('hgQuickUi', 'payText')];
  const use = async (button: string) => {
    await player.tap('hgQuickUi', button);
    await player.until('hgGainUi');
    await player.tap('hgGainUi', 'guideClose');
    expect(player.sees('hgGainEftUi')).toBe(false);
    // A new level is celebrated first.
    if (player.sees('guideRoleLevUi')) {
      await player.until('guideRoleLevUi');
      await player.tap('guideRoleLevUi', 'cp13');
    }
    return offer();
  };
  expect(offer()).toEqual(['免费', '剩余免费次数：1']);
  expect(await use('btnFree')).toEqual(['x50', '剩余付费次数：3次']);
  for (const next of ['x80', 'x100']) expect((await use('quickBtnGroup'))[0]).toBe(next);
  expect(await use('quickBtnGroup')).toEqual(['冷却中', expect.stringMatching(/^冷却时间：\d\d:59:\d\d$/)]);
  const tips = vi.spyOn(g.ViewMgr, 'showTips');
  await player.tap('hgQuickUi', 'btnFree');
  expect(tips).toHaveBeenCalledWith('今日次数不足，请明日再来');
  player.role.quick_idles.day--;
  g.HangupCtrl.newDay();
  await player.answer(14101);
  await player.wait(1100);
  expect(offer()).toEqual(['免费', '剩余免费次数：1']);
});

test('the next chapter begins with its title, which goes by itself, and is the chosen one in their list', async () => {
  const player = await idle({ lev: 10, stage: 10, is_stage_beaten: true });
  await player.tap('hangupUi', 'chapterBtn');
  await player.answer(14108);
  await player.until('chapterEffUi');
  await player.wait(5000);
  expect(player.sees('chapterEffUi')).toBe(false);
  await player.tap('hangupUi', 'mapGro');
  await player.until('hgChapterUi');
  const state = () => ['comImg', 'guaJi', 'tipText'].map(part => part === 'comImg' ? player.sees('hgChapterUi', part) : player.read('hgChapterUi', part));
  expect(state()).toEqual([false, '挂机中 ......(1/10)', '']);
  await player.tapRow('hgChapterUi', 0, 'chapterList');
  expect(state()).toEqual([true, '', '']);
  await player.tapRow('hgChapterUi', 4, 'chapterList');
  expect(state()[2]).toMatch(/^解锁条件：达到\d+级$/);
});

test('a boss\'s award is taken once; its row stays where it is until the window opens again', async () => {
  const player = await idle({ lev: 10, stage: 6 });
  const owned = player.owns(1000080);
  await player.tap('hangupUi', 'bossAwardBtn');
  await player.until('hgBossAwardUi');
  const rows = () => [0, 1, 2].map(index => [player.read('hgBossAwardUi', `itemList.${index}.desLab`),
    ...['goBtn', 'gainBtn', 'gainImage'].filter(part => player.sees('hgBossAwardUi', `itemList.${index}.${part}`))]);
  await player.tap('hgBossAwardUi', 'itemList.0.gainBtn');
  await player.answer(14104);
  expect(rows()).toEqual([['通关青竹谷·二（5/2）', 'gainImage'], ['通关青竹谷·五（5/5）', 'gainBtn'], ['通关青竹谷·八（5/8）', 'goBtn']]);
  expect(player.owns(1000080)).toBe(owned + 1);
  await player.tap('hgBossAwardUi', 'closeBtn');
  await player.tap('hangupUi', 'bossAwardBtn');
  await player.until('hgBossAwardUi');
  expect(rows()[0]).toEqual(['通关青竹谷·五（5/5）', 'gainBtn']);
  await player.tap('hgBossAwardUi', 'itemList.1.goBtn');
  expect(player.sees('hgBossAwardUi')).toBe(false);
});
