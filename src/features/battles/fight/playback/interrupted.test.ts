/*
 * Disturbs battles at awkward moments and checks what is left in the managers of the shared `g`.
 * The reports come from the zone's own `fight` with fixed seeds; `strangeBattle` swaps the rounds
 * of such a report for handmade plays, so that rare ends come up in a single round. Where
 * `executeFinishFight` is replaced, nothing that follows a battle runs, and the test alone decides
 * what comes next. Tests that spy on `g` restore it when they finish, so the next one meets the
 * real methods.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { play, type Player } from '../../../../../test/player.ts';
import { build } from '../../../../../test/rooms.ts';
import { fight } from '../../../../../zone/battle/fight.ts';
import { sideOf, sideOfUnit } from '../../../../../zone/battle/lineups.ts';
import { EFightAttrType, EPlayerType, ERoundObjType } from '../../../land/actors/EntityConst.ts';
import { loadLaterRooms, setLaterRooms } from '../../../../core/doors.ts';
import { g } from '../../../../core/g.ts';
import { ERoundFightType } from '../../../../core/lists/FightConst.ts';
import type { FightSkillPlayListVo } from '../../../../net/schema/battles/fight.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { BonesAni } from '../../../../res/BonesAni.ts';
import { ERoundAiStatus } from './RoundFightAiMgr.ts';

const { attack, defend } = EPlayerType;
const { hero, artifact } = ERoundObjType;
const Key = EFightAttrType;
const animal = { id: 99, base_id: 13040020 };

const reportFor = (player: Player, seed = 1) =>
  fight({ type: ERoundFightType.hangup, scene: 1, sides: [sideOf(player.role), sideOfUnit(10)], seed });

/** A battle of one round, in which heroes come to every special end, and an animal acts. */
function strangeBattle(player: Player): Answer<14002> {
  // The zone's report supplies heroes with real ids and hit points, and a skill that was really
  // used; only the rounds are replaced below. The other side needs at least three heroes, as each
  // of them gets a part.
  const { report } = reportFor(player);
  const [[own], [first, second, third]] = report.role_list.map(side => side.hero_list);
  const { skill_id } = report.round_list[0].skill_action_list[0].skill_play_list[0];
  // In order: the first enemy takes all of `own`'s hit points while a skill after death is
  // announced, `own` still strikes, the second enemy's unyielding ends, the third gets `ovDUSki`,
  // and the animal strikes.
  const plays: Partial<FightSkillPlayListVo>[] = [
    { skill_id, self_group: defend, self_id: first.id, target_group: attack, target_id: own.id,
      target_change_effs: [{ key: Key.hp, val: -own.hp_max.dataNum }, { key: Key.deadUseSkill, val: 1 }] },
    { skill_id, self_id: own.id, target_id: first.id, target_change_effs: [{ key: Key.hp, val: -1 }] },
    { self_group: defend, self_id: second.id, self_change_effs: [{ key: Key.unyield, val: 0 }] },
    { self_group: defend, self_id: third.id, self_change_effs: [{ key: Key.ovDUSki, val: 1 }] },
    { skill_id, self_type: artifact, self_id: animal.id, target_id: first.id, target_change_effs: [{ key: Key.hp, val: -1 }] },
  ];
  // The animal has to be listed on the attackers' side, since the last play names it by its id as
  // the one who acts.
  report.role_list[0].ga_list = [animal];
  report.round_list = [{ round: 1, buff_action_list: [], skill_action_list: plays.map((one, index) => {
    // Each play becomes an action of its own, with orders 1 to 5. In the spread below, a play's
    // own fields win over the usual ones, but the order fields come last and win over both.
    const order = index + 1;
    const usual = { skill_id: 0, action_type: 1, self_group: attack, self_type: hero, self_change_effs: [], target_group: defend,
      target_id: first.id, target_change_effs: [] };
    return { order, skill_play_list: [{ self_id: 0, ...usual, ...one, order, sub_order: 1, sub_order_id: order }] };
  }) }];
  return report;
}

test('a battle can be skipped at any moment: nothing of it goes on, and the next one begins anew', async () => {
  // Without figures every movement is over at once.
  vi.spyOn(BonesAni.prototype, 'loadBones').mockImplementation(() => {});
  const player = await play();
  const finished = vi.spyOn(g.FightCtrl, 'executeFinishFight').mockImplementation(() => {});
  onTestFinished(() => void vi.restoreAllMocks());
  const { EntityMgr, RoundFightAiMgr } = g;
  const frames = vi.spyOn(RoundFightAiMgr, 'executeOneFrame');
  const changes = vi.spyOn(RoundFightAiMgr, 'changeState');
  // Two moments of the set-up, then one for each entry of `ERoundAiStatus`: a status added there
  // is tested as well, and `strangeBattle` has to reach it or the loop below throws.
  const moments: [name: string, hasCome: () => boolean][] = [
    ['while heroes are built', () => EntityMgr.sides[attack].heroes.size === 1],
    ['before the start show', () => EntityMgr.isAllPlayerCreated],
    ...Object.entries(ERoundAiStatus).map(([name, value]): [string, () => boolean] => [name, () => changes.mock.calls.some(([status]) => status === value)]),
  ];
  for (const [name, hasCome] of moments) {
    g.FightCtrl.recvFightFrame(strangeBattle(player));
    for (let pictures = 0; !hasCome(); pictures++) {
      if (pictures > 3000) throw new Error(`The battle never comes to "${name}"`);
      await player.wait(20);
    }
    // `finished` is not cleared after the skip, unlike the two spies below: the one call with
    // `true` that is expected at the end may come from here.
    EntityMgr.fightPass(true);
    for (const spy of [frames, changes]) spy.mockClear();
    // Time for whatever still waits to go off; any frame played or state changed from now on
    // belongs to the battle that was skipped.
    player.hurry(15_000);
    const left = Object.values(EntityMgr.sides).map(({ heroes, animals, waiting }) => heroes.size + animals.size + waiting.length);
    // The name is compared only so that a failure tells at which moment the skip went wrong.
    expect({ name, left, frames: frames.mock.calls.length, changes: changes.mock.calls.length, ends: finished.mock.calls })
      .toEqual({ name, left: [0, 0], frames: 0, changes: 0, ends: [[true]] });
    expect([EntityMgr.getIsFighting(), g.GameWorld.isFighting]).toEqual([false, false]);
    finished.mockClear();
  }
});

test('while the very first battle\'s show is on its way, no other battle takes its place', async () => {
  const player = await play();
  // Only a first value for the type checker: the promise runs its function at once, so the next
  // line already puts the real one in its place.
  let arrive = () => {};
  const show = new Promise<object>(done => arrive = () => done({}));
  setLaterRooms(() => Promise.resolve([[['RoundFightNode'], () => show]]));
  await loadLaterRooms();
  const [first, second] = [1, 2].map(seed => reportFor(player, seed).report);
  g.FightCtrl.recvFightFrame(first);
  // The first battle counts as begun although its show has yet to arrive, so the second report
  // must be turned away.
  expect(g.FightCtrl.gCanFight()).toBe(false);
  g.FightCtrl.recvFightFrame(second);
  arrive();
  await player.until(() => g.EntityMgr.getIsFighting());
  // By identity, as two reports of the same sides look much alike.
  expect(g.FightCtrl.m_roundFightData).toBe(first);
});

test('a skill that the tables lack is struck from where the attacker stands, and takes what was told', async () => {
  const player = await play();
  vi.spyOn(g.FightCtrl, 'executeFinishFight').mockImplementation(() => {});
  onTestFinished(() => void vi.restoreAllMocks());
  const report = strangeBattle(player);
  // The second action, in which `own` takes 1 hit point from the first enemy. It becomes the only
  // one, hence order 1 in place of 2.
  const blow = report.round_list[0].skill_action_list[1];
  Object.assign(blow, { order: 1 });
  Object.assign(blow.skill_play_list[0], { order: 1, skill_id: 987654 });
  report.round_list[0].skill_action_list = [blow];
  const struck = report.role_list[1].hero_list[0];
  const losses: unknown[] = [];
  // Taken off its object and called bare further down, so it must work without a `this` from the
  // call.
  const { finishRoundFight } = g.EntityMgr;
  vi.spyOn(g.EntityMgr, 'finishRoundFight').mockImplementation(() => {
    losses.push(struck.hp.dataNum - g.EntityMgr.getHeroById(struck.id, defend)!.getFightAttri('curHp')!);
    finishRoundFight();
  });
  g.FightCtrl.recvFightFrame(report);
  await player.until(() => g.EntityMgr.getIsFighting());
  for (let second = 0; g.EntityMgr.getIsFighting() && second < 30; second++) await player.wait(1000);
  // One entry means that the battle ended once; a battle still going on after the 30 waits leaves
  // the list empty and fails here too.
  expect(losses).toEqual([1]);
});

test('who leaves the endless trial between two battles finds neither heroes nor a scene left behind', async () => {
  const player = await play();
  const trial = build('ETCtrl', { opETFightUi: undefined, isStageEmpty: false, exeStageShow: undefined, finishEtFight: undefined });
  const { EntityMgr, FightCtrl, GameWorld } = g;
  const { report } = reportFor(player);
  // Without rounds the battle is over as soon as it has begun, which leads straight to the pause
  // between two battles.
  FightCtrl.recvFightFrame({ ...report, type: ERoundFightType.endlessTrial, round_list: [] });
  while (!trial.some(told => (told as string[])[0] === 'exeStageShow')) await player.wait(100);
  // The pause itself: no fight is on, yet the world still counts as fighting and the three heroes
  // stay on the field.
  expect([EntityMgr.getIsFighting(), GameWorld.isFighting, EntityMgr.sides[attack].heroes.size]).toEqual([false, true, 3]);
  EntityMgr.fightPass(true);
  await player.wait(200);
  expect([trial.at(-1), FightCtrl.m_isShowEndless, GameWorld.isFighting]).toEqual([['finishEtFight'], false, false]);
  expect(Object.values(EntityMgr.sides).map(({ heroes }) => heroes.size)).toEqual([0, 0]);
});

test('a page that was hidden in the middle of a skill doubles no damage', async () => {
  const player = await play();
  vi.spyOn(g.FightCtrl, 'executeFinishFight').mockImplementation(() => {});
  onTestFinished(() => void vi.restoreAllMocks());
  const { report, sides } = reportFor(player);
  let field: unknown;
  const { finishRoundFight } = g.EntityMgr;
  vi.spyOn(g.EntityMgr, 'finishRoundFight').mockImplementation(() => {
    field = Object.values(g.EntityMgr.sides).map(side => [...side.heroes].map(([pos, actor]) => [pos, actor.getFightAttri('curHp')]));
    finishRoundFight();
  });
  const late: number[] = [];
  g.FightCtrl.recvFightFrame(report);
  await player.wait(3000);
  // Each time a blow has landed, the page sleeps for a minute.
  const total = vi.spyOn(g.EntityMgr.stage.fightUi!, 'addToTotal');
  for (let frames = 0; g.EntityMgr.getIsFighting() && frames < 5000; frames++) {
    await player.wait(20);
    // Nothing has landed since the last sleep, so the playback goes on picture by picture.
    if (!total.mock.calls.length) continue;
    late.push(total.mock.calls.length);
    player.hurry(60_000, 60_000);
    total.mockClear();
  }
  // Guards the test itself: with hardly any sleeps, equal hit points would prove nothing.
  expect(late.length).toBeGreaterThan(5);
  // Pairs of place and hit points in a list, so the order in which the heroes stand in their map
  // counts too.
  expect(field).toEqual(sides.map(({ fighters }) => fighters.filter(one => one.hp).map(one => [one.pos, one.hp])));
});
