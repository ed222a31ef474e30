/*
 * Plays whole scenes of walking, fighting and idling with a clock that moves only when a test says
 * so. Commands go in through CommandMgr or an automatic state, pass lets time run in small steps,
 * and the results are read from the actors' positions and from the shared list of clips played.
 * All clips use one description and one picture, so they last equally long and differ only by the
 * name they note down.
 */
import { createCanvas } from '@napi-rs/canvas';
import { beforeEach, expect, test, vi } from 'vitest';
import { GameConfig } from '../../../core/config/GameConfig.ts';
import { g, openRooms } from '../../../core/g.ts';
import { Schedule } from '../../../core/world/Schedule.ts';
import { endGame } from '../../../engine/end.ts';
import { clock, runLater, tick } from '../../../engine/ticker.ts';
import { McAni } from '../../../res/McAni.ts';
import { McMgr } from '../../../res/McMgr.ts';
import { ResMgr } from '../../../res/ResMgr.ts';
import { MajorActor } from './actors/MajorActor.ts';
import { EMonsterAiStatus, MonsterActor } from './actors/MonsterActor.ts';
import type { MoveActor } from './actors/MoveActor.ts';
import { CommandMgr } from './commands/CommandMgr.ts';
import { MajorAiMgr, MapAutoAi } from './commands/MajorAiMgr.ts';
import { EWheelDir } from './commands/walking.ts';

const picture = new Uint8Array(createCanvas(4, 4).toBuffer('image/png'));
/** Plays for 400 ms. */
const data = { file: 'all.png', frames: { a: [0, 0, 1, 1] }, clips: { action: { rate: 10, frames: ['a', 'a', 'a', 'a'].map(name => [name, 0, 0]), labels: { 2: '@normal' } } } };

/**
 * The time in milliseconds that the engine's clock reports; pass moves it on.
 */
let now: number;
/** What the player's actor has shown, one after another. */
let shown: string[];
let major: MajorActor;
const commands = CommandMgr.gInst;

beforeEach(async () => {
  endGame();
  now = 0;
  clock.now = () => now;
  openRooms({ ResMgr, McMgr, Schedule, GameConfig });
  // Any address ending in .json gets the clip description, everything else the picture.
  vi.stubGlobal('fetch', async (address: string) => address.endsWith('.json') ? Response.json(data) : new Response(picture));
  g.ResMgr.initMgr();
  const first = clip();
  // Loading needs real turns of the event loop as well as ticks. Waiting for one clip here means
  // that the tests start with the shared description and picture loaded; the game's time stays at
  // 0 meanwhile.
  while (!first.isMcExist) {
    await new Promise<void>(setImmediate);
    tick();
  }
  shown = [];
  major = new MajorActor();
  MajorAiMgr.gInst.setState();
  // Open land, with a bend on each way.
  major.map = { getWalkPath: (fromX, _fromY, toX, toY) => toX > 1000 ? undefined : [{ x: toX, y: toY }, { x: fromX, y: toY }] };
  // Dressing empties the list of shown clips, so it has to come before anything a test wants to
  // find there.
  dress(major);
  for (const name of ['atk1', 'atk2', 'atk3', 'skill0']) major.updateSkillBody(name, named(name));
});

const clip = () => new McAni('clips/all.json', 'clips/all.png', 'action');

function named(name: string): McAni {
  const one = clip();
  // The original method is taken before it is replaced and is called with the clip itself as
  // receiver, so the clip plays as usual after its name is noted.
  const { playAct } = one;
  one.playAct = function (this: McAni, ...play) {
    shown.push(name);
    playAct.apply(this, play);
  };
  return one;
}

function dress(actor: MoveActor) {
  actor.setIdleBody(named('idle'));
  actor.setRunBody(named('walk'));
  actor.setHitBody(named('hit'));
  // Standing idle notes a clip of its own, which is wiped at once so that a test begins with an
  // empty list.
  actor.playIdle();
  shown = [];
}

function pass(milliseconds: number) {
  // Time advances in steps of 25 ms, with the booked calls run after each tick. One big jump would
  // skip the states in between that the tests look for.
  for (const end = now + milliseconds; now < end;) {
    now += 25;
    tick();
    runLater();
  }
}

const place = ({ x, y }: MoveActor) => [x, y];

test('a walk goes round its bends in one run; another command turns it, and nothing turns a skill', () => {
  commands.majorMove({ x: 30.7, y: 60 });
  pass(175);
  // The way leads down to 0, 60 first and only then to the right, so x is still 0 on the first
  // leg. The target 30.7 ends up as 30.
  expect(major.x).toBe(0);
  pass(250);
  expect([place(major), shown]).toEqual([[30, 60], ['walk', 'idle']]);

  shown = [];
  commands.majorMove({ x: 900, y: 60 });
  pass(500);
  commands.majorMove({ x: 0, y: 60 });
  pass(100);
  // Only one walk is noted although the direction changed: turning does not start the running clip
  // again.
  expect([major.dirIsRight(), shown]).toEqual([false, ['walk']]);
  expect(commands.majorSpell(1)).toBe(true);
  pass(100);
  const stop = place(major);
  commands.majorMove({ x: 900, y: 60 });
  pass(250);
  // 350 ms after the spell its clip of 400 ms is still playing, and the new move has not shifted
  // the actor by a pixel.
  expect([place(major), shown, major.getIsAttacking()]).toEqual([stop, ['walk', 'idle', 'skill0'], true]);
  pass(150);
  expect(major.getIsAttacking()).toBe(false);
});

test('the wheel leads on until something is in the way', () => {
  major.map = { getWalkPath: (_fromX, _fromY, toX, toY) => [{ x: Math.min(toX, 300), y: toY }] };
  commands.majorDirMove({ x: 60, y: 0 }, EWheelDir.right);
  pass(500);
  // The single command named 60, so getting past 100 shows that the way was extended without
  // another one. The map then ends each way at 300, where he stops.
  expect(major.x).toBeGreaterThan(100);
  pass(1000);
  expect([place(major), shown]).toEqual([[300, 0], ['walk', 'idle']]);
});

test('blows that are asked for in time follow each other as a chain of three; each lands once', () => {
  const landed = vi.fn();
  major.setAtkFrameCallback(landed);
  // Twenty requests within 1000 ms yield three blows: asking again during a blow does not start it
  // afresh or make it land twice.
  for (let i = 0; i < 20; i++) {
    commands.majorNormalAttack();
    pass(50);
  }
  expect([shown, landed.mock.calls.length]).toEqual([['atk1', 'atk2', 'atk3'], 3]);
  pass(500);
  commands.majorNormalAttack();
  pass(50);
  expect(shown.at(-1)).toBe('atk1');
});

test('left alone he walks from point to point, until his time is over', () => {
  const points = [{ x: 100, y: 0 }, { x: 0, y: 100 }];
  MajorAiMgr.gInst.setState(new MapAutoAi({ posGroup: points, spaceTime: 3000 }));
  const visited = new Set<string>();
  for (let i = 0; i < 120; i++) {
    pass(25);
    // Positions become text such as "100,0", because a set would treat two equal arrays as
    // different.
    visited.add(`${place(major)}`);
  }
  expect(points.every(({ x, y }) => visited.has(`${[x, y]}`))).toBe(true);
  // The 3000 ms are used up, but a walk already begun may still finish; only after that must the
  // position stay the same.
  pass(2000);
  const end = place(major);
  pass(2000);
  expect(place(major)).toEqual(end);
});

test('a monster comes and strikes; who hits it makes it flinch, and a dead one does nothing more', () => {
  const monster = new MonsterActor();
  dress(monster);
  monster.updateSkillBody('attack', named('attack'));
  major.setCurPos({ x: 0, y: 100 });
  monster.setCurPos({ x: 350, y: 60 });
  pass(6500);
  // It has come down to the player's row and stands 50 pixels to his right, hence facing left.
  expect([place(monster), monster.dirIsRight(), shown.includes('attack')]).toEqual([[50, 100], false, true]);
  // The attack has to be over first, so that the list then holds nothing but the flinch. The
  // second hit falls into the first flinch and does not start it again.
  while (monster.m_aiStatus === EMonsterAiStatus.attacking) pass(25);
  shown = [];
  monster.attackedByMajor(10, 300);
  monster.attackedByMajor(10, 300);
  expect(shown).toEqual(['hit']);
  pass(350);
  expect(monster.getIsHitting()).toBe(false);
  monster.dead();
  shown = [];
  // Longer than the 6500 ms in which it came and struck when alive.
  pass(9000);
  expect([shown, monster.isCanAttacked()]).toEqual([[], false]);
});
