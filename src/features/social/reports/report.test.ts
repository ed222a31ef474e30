/*
 * Drives the report popup through a simulated player, from choosing a reason to the request that
 * goes out. `open` sets up another role, opens the popup on it and feeds in chat lines; each test
 * then taps, types and checks the tips, the request or the drawn text.
 */
import { expect, test, vi } from 'vitest';
import { findPart } from '../../../../test/parts.ts';
import { play, type Player } from '../../../../test/player.ts';
import { push } from '../../../../zone/desk.ts';
import { Role } from '../../../../zone/role.ts';
import { g } from '../../../core/g.ts';
import type { FaceText } from '../chat/FaceText.ts';

const screen = 'roleInformUi';

/** Opens the report of a player who has said this in the chat. */
async function open(player: Player, ...said: string[]): Promise<Role> {
  const other = player.zone.store.add(Object.assign(new Role(), { account: '墨尘', zone_id: 1, name: '墨尘' }));
  g.SettingCtrl.openRoleInformUi({ roleId: other.rid, roleName: other.name });
  await player.until(screen);
  // The popup replaces its lines with each record it gets, so the zone's own answer must be in
  // before the lines below are pushed; coming later, it would wipe them.
  await player.answer(10418);
  await player.wait(600);
  // With nothing said no record is pushed, and the popup keeps the one that was answered.
  if (said.length) push(player.role, 10418, { id: other.rid, chat_log_list: said.map(content => ({ channel: 1, content })) });
  await player.wait(200);
  return other;
}

test('a report needs a reason, and words or evidence; the evidence goes out in the order in which it was said', async () => {
  const player = await play({ lev: 20 });
  const tips = vi.spyOn(g.ViewMgr, 'showTips');
  const sent = vi.spyOn(g.SettingCtrl, 'send12095');
  const { rid } = await open(player, '买灵石找我', '你好', '再买[#3]一些');
  // No reason is chosen yet, so this tap yields the first of the expected tips.
  await player.tap(screen, 'sendBtn');
  // The last choice counts, and tapping 3 a second time doesn't take it back.
  for (const reason of [5, 3, 3]) await player.tap(screen, `reason${reason}`);
  await player.tap(screen, 'sendBtn');
  for (const line of [2, 1, 0, 1]) await player.tap(screen, `chatList.${line}.box`);
  await player.tap(screen, 'sendBtn');
  // A single call: the two earlier taps on send ended in tips.
  expect(sent.mock.calls).toEqual([[rid, 3, '', '[世界]墨尘：买灵石找我\n[世界]墨尘：再买[#3]一些\n']]);
  await player.answer(12095);
  await player.wait(600);
  expect(tips.mock.calls.flat()).toEqual(['请选择举报选项', '请勾选举报证据或输入理由', '举报成功']);
  expect(player.sees(screen)).toBe(false);
});

test("others' words show as they are: only faces look like faces", async () => {
  const player = await play({ lev: 20 });
  await open(player, "<a href='event:1'>点我</a>[#12]{str_1,甲,red}[#7]");
  const { label } = findPart(player.stage, screen, 'chatList.0.content') as FaceText;
  const face = { width: 45, height: 45 };
  // The first two pieces are the channel and the name, hence the slice. A face has a box of its
  // own size; words have none, even where they look like markup.
  expect(label.textFlow.slice(2).map(({ text, box }) => [text, box])).toEqual([
    ["<a href='event:1'>点我</a>", undefined], ['[#12]', face], ['{str_1,甲,red}', undefined], ['[#7]', face],
  ]);
});

test('who has said nothing can be reported in words', async () => {
  const player = await play({ lev: 20 });
  await open(player);
  expect(player.sees(screen, 'emptyLabel')).toBe(true);
  // A reason and typed words suffice here, as evidence is only demanded when the text is empty.
  await player.tap(screen, 'reason1');
  player.type(screen, 'textInput', '以外挂取胜');
  await player.tap(screen, 'sendBtn');
  await player.answer(12095);
  await player.wait(600);
  expect(player.sees(screen)).toBe(false);
});
