/*
 * Checks how the events' controller keeps its record of draws and payments, and how the marks in
 * the hall follow it. The tests push made-up answers to a player, wait until they are handled, and
 * then read the hall through `standing` or a view's labels. The order of pushes matters, since
 * later answers change the record that an earlier one set up.
 */
import { expect, test } from 'vitest';
import { play } from '../../../../test/player.ts';
import { push } from '../../../../zone/desk.ts';
import { g } from '../../../core/g.ts';
import { type Answer, answers } from '../../../net/schema/index.ts';
import { emptyRecord } from '../../../net/schema/kinds.ts';
import { EEnterType } from '../activityHall/DesenoActivityConst.ts';

const [recruit, payments] = [1101, 1201];

/** How an activity stands in the hall: open, lit. */
const standing = (id: number) => {
  // Read anew at each call, so that a result kept in a variable stays as it was at that moment.
  const hall = g.SwingGiftCtrl.getCurlModel();
  return [hall.getStatusById(id), hall.getRedById(id)];
};

test('heroes are drawn one after another; the hall is lit while a draw is free or a reward waits, and dark for the next player', async () => {
  const player = await play({ lev: 30 });
  // Fields that a test doesn't name are filled in from the empty record of that command.
  const tell = async <N extends 19036 | 19037 | 19039 | 12390>(command: N, record: Partial<Answer<N>>) => {
    push(player.role, command, { ...emptyRecord(answers[command]), ...record } as Answer<N>);
    await player.wait(100);
  };
  const stage = (status: number) => [{ stage: 5, status, items: [] }];
  const asked: number[] = [];
  const { sendMsg } = g.NetMgr;
  // Until it is put back, no message leaves the client: draws are only counted, and the answers
  // are those that `tell` pushes.
  g.NetMgr.sendMsg = ((command: number) => void (command === 19037 && asked.push(command))) as typeof sendMsg;
  await tell(19036, { activity_id: recruit, entrance: EEnterType.swing, status: 1, left_free_times: 1, stage_list: stage(0) });
  const first = standing(recruit);

  g.SwingGiftCtrl.send19037(1);
  // The first request is still unanswered, so this one isn't sent: `asked` holds one entry.
  g.SwingGiftCtrl.send19037(1);
  expect([first, asked]).toEqual([[true, true], [19037]]);
  // A refusal ends the waiting too, so the next request goes out.
  await tell(19037, { res: 0, msg: '仙玉不足' });
  g.SwingGiftCtrl.send19037(1);
  expect(asked).toEqual([19037, 19037]);
  await tell(19037, { res: 1, times: 1, stage_list: stage(0) });
  const drawn = standing(recruit);
  // A stage with status 1 waits to be taken and lights the hall; status 2 is taken and darkens it
  // again.
  await tell(19037, { res: 1, times: 1, stage_list: stage(1) });
  const reached = standing(recruit);
  await tell(19039, { res: 1, stage_list: stage(2) });
  expect([drawn, reached, standing(recruit)]).toEqual([[true, false], [true, true], [true, false]]);

  // Nine of ten were drawn today.
  await tell(12390, { stat_list: [{ type: 7, today_num: 9, max: 10 }] });
  // Nine and ten make 19, over the maximum of 10, so nothing is sent and the count stays at two.
  g.SwingGiftCtrl.send19037(10);
  expect(asked).toHaveLength(2);
  g.NetMgr.sendMsg = sendMsg;

  g.SwingGiftCtrl.clearCtrlState();
  expect([standing(recruit), g.SwingGiftCtrl.getCurlModel().scmd19036Data]).toEqual([[false, false], undefined]);
});

test('what payments have earned can be taken when they no longer count; an activity that leaves its hall takes its mark along', async () => {
  const player = await play({ lev: 30 });
  const step = (money: number, status: number) => ({ money, status, items: [] });
  const record = { activity_id: payments, entrance: EEnterType.swing, status: 1, end_time: 0, acc_charge: 0, acc_list: [step(6, 0), step(30, 0)] };
  const states = [];
  push(player.role, 19040, record);
  // The first step needs 6: a charge of 5 leaves the hall dark, 6 lights it.
  for (const acc_charge of [5, 6]) {
    push(player.role, 19041, { activity_id: payments, acc_charge });
    await player.wait(100);
    states.push(standing(payments));
  }
  // The activity closes with its step still waiting, so it stands as not open but lit, until the
  // answer 19042 takes the step.
  push(player.role, 19040, { ...record, status: 2, acc_list: [step(6, 1)] });
  await player.wait(100);
  states.push(standing(payments));
  push(player.role, 19042, { res: 1, msg: '', activity_id: payments, money: 6 });
  await player.wait(100);
  expect([...states, standing(payments)]).toEqual([[true, false], [true, true], [false, true], [false, false]]);

  push(player.role, 19040, { ...record, acc_list: [step(6, 1)] });
  // The same activity, now with no hall: open and lit a moment ago, it must lose both in the hall
  // it left.
  push(player.role, 19040, { ...record, entrance: 0 });
  await player.wait(100);
  expect(standing(payments)).toEqual([false, false]);
});

test('new heroes are drawn like those at the feast, and from the result once more', async () => {
  const player = await play({ lev: 30 });
  const { SwingGiftCtrl: ctrl } = g;
  const stage_list = [5, 10, 20, 40, 60].map(stage => ({ stage, status: 0, items: [{ base_id: 2, quantity: 120 }] }));
  push(player.role, 19078, { ...emptyRecord(answers[19078]), activity_id: 2801, unique_id: 2801001, status: 1, left_up_times: 60, stage_list });
  await player.wait(100);
  ctrl.showHeroRecruitAwardNewUi();
  await player.until('SwingGiftHeroRecruitAwardNewUi');
  expect(player.read('SwingGiftHeroRecruitAwardNewUi', 'countLab')).toBe('当前已招募次数 : 0');
  g.ViewMgr.closeView('SwingGiftHeroRecruitAwardNewUi');
  ctrl.showHeroRecruitAwardInfoNewUi();
  await player.until('swingGiftHeroRecruitAwardInfoNewUi');
  expect(player.read('swingGiftHeroRecruitAwardInfoNewUi', 'upNameLab')).toBe('赤炎子');
  g.ViewMgr.closeView('swingGiftHeroRecruitAwardInfoNewUi');

  push(player.role, 19079, { ...emptyRecord(answers[19079]), res: 1, times: 1, hero_list: [{ base_id: 103010 }], left_up_times: 59, cur_stage: 1, stage_list });
  await player.until('swingGiftEffectNewUi');
  // An open view doesn't yet mean that its button shows, so that is awaited apart.
  await player.until(() => player.sees('swingGiftEffectNewUi', 'againBtn'));
  await player.tap('swingGiftEffectNewUi', 'againBtn');
  await player.until('recruitTipsUi');
  // The result of the draw has gone into the record of the activity: 59 of the 60 are left.
  expect(ctrl.getCurlModel().scmd19078Data).toMatchObject({ cur_stage: 1, left_up_times: 59 });
});
