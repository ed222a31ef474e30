/*
 * Plays the mailbox through a simulated player and compares what the screens show with what the
 * role owns. The first three tests each start a player of their own and go on once a view has
 * opened or a numbered answer has come. The last one needs no player: it turns single records into
 * mails and looks at the markup.
 */
import { expect, test } from 'vitest';
import { play } from '../../../../test/player.ts';
import { sendLetter } from '../../../../zone/rules/letters.ts';
import { g } from '../../../core/g.ts';
import { answers, type Answer } from '../../../net/schema/index.ts';
import { emptyRecord } from '../../../net/schema/kinds.ts';
import { paraseInfo } from './records.ts';

const [box, letter] = ['emailUi', 'emailInfoUi'];
/**
 * The item whose count shows how often a letter has paid.
 */
const token = 1000080;

test('a newcomer takes what a letter brings and reads the notice, and the dot in the city goes out', async () => {
  const player = await play();
  expect(player.sees('cityMainUi', 'emailRed')).toBe(true);
  await player.tap('cityMainUi', 'emailFunGp');
  await player.until(box);
  // Counted first, so that the test rests on the difference and not on what a newcomer owns.
  const before = player.role.count(token);
  await player.tap(box, 'mailList.0.body');
  await player.until(letter);
  await player.tap(letter, 'takeBtn');
  await player.answer(16005);
  await player.wait(300);
  expect([player.role.count(token) - before, player.sees(letter, 'takeBtn'), player.sees(letter, 'deleteBtn'), player.sees(box, 'takeRed')])
    .toEqual([1, false, true, false]);
  await player.tap(letter, 'deleteBtn');
  await player.answer(16003);
  await player.wait(600);
  expect(player.read(box, 'emptyGroup')).toBe('目前还没有邮件呢');
  await player.tap(box, 'tabList.0');
  await player.tap(box, 'mailList.0.body');
  // Opening is enough: the notice brings nothing to take, so `EmlInfoUi` reports it as read by
  // itself, and 16006 is awaited for that.
  await player.until(letter);
  await player.answer(16006);
  await player.tap(letter, 'closeBtn');
  await player.wait(600);
  await player.tap(box, 'closeBtn');
  await player.wait(600);
  expect(player.sees('cityMainUi', 'emailRed')).toBe(false);
});

test('what comes while he looks shows at once; two buttons at the same time pay once', async () => {
  const player = await play();
  g.EmailCtrl.openElUi();
  await player.until(box);
  // The box is already open when this letter comes, so its row has to appear without another
  // opening.
  sendLetter(player.role, { title: '谢礼', text: '', gains: [{ base_id: token, num: 5 }] }, player.zone);
  player.tell();
  await player.wait(300);
  expect(player.read(box, 'mailList.0.subjectLabel')).toBe('谢礼');
  const before = player.role.count(token);
  // Sent without waiting for an answer, so the tap on take-all below goes out while this letter
  // may still count as untaken.
  g.EmailCtrl.takeMail(player.role.letters.at(-1)!.id);
  await player.tap(box, 'takeBtn');
  await player.answer(16007);
  await player.wait(600);
  // Five from the new letter and one from the newcomer's make 6; paying the new one twice would
  // make 11.
  expect([player.role.count(token) - before, g.EmailCtrl.isCanReward(1)]).toEqual([6, false]);
});

test('an open letter knows that it was emptied with all others', async () => {
  const player = await play();
  g.EmailCtrl.openElUi();
  await player.until(box);
  await player.tap(box, 'mailList.0.body');
  await player.until(letter);
  // Asked of the controller directly, with the letter open. The list in answer 16000 then reaches
  // the popup, which must stay open and swap its buttons.
  g.EmailCtrl.takeAllMail(1);
  await player.answer(16000);
  expect([player.sees(letter, 'takeBtn'), player.sees(letter, 'deleteBtn')]).toEqual([false, true]);
});

test.each([
  [1, '今日<b>维护</b>，请知悉', '今日<b>维护</b>，请知悉'],
  [1, "详见{link_1,https://example.com/?a='b',公告}, 谢谢", "详见<a href='event:link_1,https://example.com/?a=&#39;b&#39;'><u>公告</u></a>"],
  [2, '{link_1,https://example.com,点我}<b>快</b>', '{link_1,https://example.com,点我}&lt;b&gt;快&lt;/b&gt;'],
])('a letter of the kind %i that says %s', async (mailtype, content, shown) => {
  // Only the type and the text differ from an empty record. In the second case `, 谢谢` vanishes
  // because a piece outside a link shows only what precedes its first comma, here nothing.
  const sent: Answer<16000>['mails'][number] = { ...emptyRecord(answers[16000].mails[0]), mailtype, content };
  expect(paraseInfo(sent).content).toBe(shown);
});
