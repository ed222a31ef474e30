/*
 * Plays the guild screens against a zone running in the same process: taps and typed text go
 * through the client, while the tests also change the zone's roles and guilds directly. The tests
 * cover joining and being sent away, founding and managing a guild, the price of an announcement,
 * and acceptance while the player is elsewhere. After a direct change on the zone's side the
 * client has to hear of it, by tell(), a push or a request, before an assertion can hold. The
 * waits between the steps leave time for answers and for windows to open or close.
 */
import { expect, test, vi } from 'vitest';
import { playMember } from '../../../../test/member.ts';
import { play, type Player } from '../../../../test/player.ts';
import { push } from '../../../../zone/desk.ts';
import { enterGuild, foundGuild, guildOf, leaveGuild } from '../../../../zone/rules/guilds/guilds.ts';
import { Role } from '../../../../zone/role.ts';
import { g } from '../../../core/g.ts';
import { EFuncType } from '../../../core/lists/NCityConst.ts';
import { JoinType, Positions } from './GuildConst.ts';

const [list, home, hall] = ['guildListUi', 'guildMainUi', 'guildInfoUi'];

/** Somebody else in the zone. */
const neighbour = (player: Player, name: string, lev = 20) => player.zone.store.add(Object.assign(new Role(), { name, lev, zone_id: 1 }));

/**
 * Used by the last test, where a neighbour and not the player founds the guild.
 */
const settings = { name: '同舟社', board: '同舟共济', join_type: JoinType.approved, join_lev: 10, flag_id: 2 };

test('at level 16 a player finds an open guild in the city, and stands in its home; when he is sent away it closes', async () => {
  const player = await play({ lev: 16 });
  g.CityCtrl.selectFunc(EFuncType.guild);
  await player.until(list);
  // Gives the names of those buttons that are visible in a row, so ['joinBtn'] also proves that
  // applyBtn is hidden.
  const button = (row: number) => ['joinBtn', 'applyBtn'].filter(name => player.sees(list, `guildList.${row}.${name}`));
  expect([button(0), button(1), player.read(list, 'guildList.2.applyBtn'), player.read(list, 'guildList.3.conditionLabel')])
    .toEqual([['joinBtn'], ['applyBtn'], '已满员', '需要达到20级']);
  await player.tap(list, 'notFullBox');
  // The same place in the list now holds a guild that isn't full but whose conditions the player
  // doesn't meet, which shows that the box has filtered the rows.
  expect(player.read(list, 'guildList.2.applyBtn')).toBe('条件不足');
  await player.tap(list, 'guildList.0.joinBtn');
  await player.until(home);
  expect([player.sees(list), player.role.guild_job]).toEqual([false, Positions.Member]);
  await player.tap(home, 'hallGp');
  await player.until(hall);
  expect([player.read(hall, 'memberLabel'), player.read(hall, 'leaveBtn'), player.sees(hall, 'noticeBtn')]).toEqual(['人数：8/11', '退出', false]);
  await player.tap(hall, 'closeBtn');
  await player.wait(300);
  expect([player.sees(hall), player.sees(home)]).toEqual([false, true]);
  await player.tap(home, 'hallGp');
  await player.until(hall);
  // Leaves on the zone's side, without a tap, as if somebody else had decided it. Both windows
  // must then close by themselves and the model must forget the guild.
  leaveGuild(player.role, guildOf(player.role, player.zone)!, player.zone);
  player.tell();
  await player.wait(300);
  expect([player.sees(hall), player.sees(home), g.GuildCtrl.m_curModel.guildInfo]).toEqual([false, false, undefined]);
});

test('at level 24 he founds one: who applies lights the city, is accepted, and becomes an elder', async () => {
  const player = await play({ lev: 24 });
  g.CityCtrl.selectFunc(EFuncType.guild);
  await player.until(list);
  await player.tap(list, 'createBtn');
  await player.until('guildCreateUi');
  // A spy still lets the real sendMsg run, so the founding below reaches the zone. It is set
  // before the first tap to prove that a guild without a name is never sent.
  const sent = vi.spyOn(g.NetMgr, 'sendMsg');
  await player.tap('guildCreateUi', 'createBtn');
  expect(sent).not.toHaveBeenCalledWith(18003, expect.anything());
  player.type('guildCreateUi', 'nameText', '同舟社');
  // One step to the right turns the way of joining into the approved one, which is checked on the
  // zone's guild below.
  await player.tap('guildCreateUi', 'limits.typeRight');
  await player.tap('guildCreateUi', 'createBtn');
  await player.until(home);
  const friend = neighbour(player, '素心人');
  const guild = guildOf(player.role, player.zone)!;
  expect([guild.name, guild.join_type, player.sees('guildCreateUi')]).toEqual(['同舟社', JoinType.approved, false]);
  guild.visitors.left = 0;
  // Written straight into the zone's guild, so the client knows nothing of it until the request
  // for 18014 on the next line. That answer sets guild_info_flag and with it the badge on the
  // hall.
  guild.applicants.push({ rid: friend.rid, time: 0 });
  g.GuildCtrl.send18014Msg();
  await player.wait(300);
  expect([player.sees(home, 'hallRed'), g.GuildCtrl.m_curModel.guild_red_status]).toEqual([true, true]);
  await player.tap(home, 'hallGp');
  await player.until(hall);
  await player.tap(hall, 'approveBtn');
  await player.until('guildApproveListUi');
  await player.tap('guildApproveListUi', 'applicantList.0.acceptBtn');
  // Accepting takes two rounds: the answer to 18015 makes the client ask for 18014 again, and only
  // that empty list shows emptyGroup and clears the flag. Hence the further wait.
  await player.answer(18015);
  await player.wait(500);
  expect([friend.guild_name, player.sees('guildApproveListUi', 'emptyGroup'), g.GuildCtrl.m_curModel.guild_info_flag]).toEqual(['同舟社', true, false]);
  await player.tap('guildApproveListUi', 'closeBtn');
  await player.wait(700);
  await player.tap(hall, 'memberList.1.manageBtn');
  await player.until('guildManagerSettingUi');
  // The order is that of this array and not of the screen. The four names are what a leader may do
  // about a plain member.
  const shown = ['handOver', 'dismissVice', 'dismissElder', 'appointVice', 'appointElder', 'expel'].filter(name => player.sees('guildManagerSettingUi', `${name}Btn`));
  expect(shown).toEqual(['handOver', 'appointVice', 'appointElder', 'expel']);
  await player.tap('guildManagerSettingUi', 'appointElderBtn');
  await player.answer(18008);
  expect(friend.guild_job).toBe(Positions.Elder);
  // Whoever else comes stands in the open hall at once.
  enterGuild(neighbour(player, '后来者'), guild, player.zone);
  // The open hall must take in the newcomer without being opened again. The three are the founder,
  // the accepted friend and this one.
  await player.wait(500);
  expect([player.read(hall, 'memberLabel'), player.read(hall, 'memberList.2.nameLabel')]).toEqual(['人数：3/11', '后来者']);
});

test('an announcement that was free when an officer was asked costs nothing without another question', async () => {
  const player = await playMember({ lev: 24, gold: 500 });
  player.role.guild_job = Positions.Elder;
  player.tell();
  g.GuildCtrl.openGuildInfoUi();
  await player.until(hall);
  // The guild's record has to be there first, since recruit_count is read from it.
  await player.answer(18000);
  const question = 'aletNormalUi';
  await player.tap(hall, 'recruitBtn');
  await player.until(question);
  const guild = guildOf(player.role, player.zone)!;
  // The count changes while the free question is still open, both in the zone and, by the push, in
  // the client. Confirming must then bring a second question with the price instead of spending
  // anything.
  guild.recruit_count = 1;
  push(player.role, 18022, { count: 1 });
  await player.wait(100);
  await player.tap(question, 'okBtn');
  await player.until(() => player.sees(question) && player.read(question, 'descLabel').includes('100仙玉'));
  expect(player.role.gold).toBe(500);
  await player.wait(600);
  await player.tap(question, 'okBtn');
  await player.answer(18020);
  // The price named in the second question is taken once: 500 - 100 = 400.
  expect(player.role.gold).toBe(400);
});

test('who is accepted while he is elsewhere stays there; an elder sees who applies as long as he is one', async () => {
  const player = await play({ lev: 20 });
  const leader = neighbour(player, '掌灯人', 30);
  foundGuild(leader, settings, player.zone);
  const guild = guildOf(leader, player.zone)!;
  const tips = vi.spyOn(g.ViewMgr, 'showTips');
  // He enters as an elder by the zone's doing, with no guild window open, so a tip is expected and
  // the home must stay closed.
  enterGuild(player.role, guild, player.zone, Positions.Elder);
  guild.applicants.push({ rid: neighbour(player, '后来者').rid, time: 0 });
  player.tell();
  await player.wait(500);
  expect([player.sees(home), tips.mock.calls, g.GuildCtrl.m_curModel.guild_red_status]).toEqual([false, [['您已加入宗门']], true]);
  // The applicant is still waiting. Losing the post is enough to put out the flag.
  player.role.guild_job = Positions.Member;
  g.GuildCtrl.send18000Msg();
  await player.wait(300);
  expect(g.GuildCtrl.m_curModel.guild_info_flag).toBe(false);
});
