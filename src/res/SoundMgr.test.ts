/*
 * Plays music, effects, skills and voices through SoundMgr with the real ResMgr and checks what is
 * fetched, heard and held. The name of a file travels the whole way: the fetch stub returns the
 * address as the content, the decoder stub cuts the name out of it, and the wrapped `Sound.start`
 * puts it into `playing` with its channel. Files come only while `arrival()` is awaited, and a
 * sound ends only when `now` is moved and `tick()` called.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { GameConfig } from '../core/config/GameConfig.ts';
import { g, openRooms } from '../core/g.ts';
import { Schedule } from '../core/world/Schedule.ts';
import { endGame } from '../engine/end.ts';
import { resources } from '../engine/resources/ResourceManager.ts';
import { Sound, type SoundChannel } from '../engine/sound.ts';
import { clock, tick } from '../engine/ticker.ts';
import { PlatformMgr } from '../features/entrance/platform/PlatformMgr.ts';
import { ResMgr } from './ResMgr.ts';
import { SoundMgr } from './SoundMgr.ts';

let now: number;
/** The paths of what was fetched, below the folder of all sounds. */
let fetched: string[];
/**
 * While true, requests are answered with 404, and the load ends without a sound.
 */
let isLineDown: boolean;
/** What plays, by the name of its file. */
let playing: Set<{ name: string; channel: SoundChannel }>;

beforeEach(() => {
  endGame();
  // Must run before `fetched` is emptied: it names what the previous test left in `resources`.
  // Before the first test it is undefined.
  for (const path of fetched ?? []) resources.destroy(`resource/assets/audio/${path}`);
  now = 0;
  clock.now = () => now;
  fetched = [];
  isLineDown = false;
  playing = new Set();
  // Must come before `start` is read from the prototype below, or that would be the previous
  // test's wrapper instead of the engine's method.
  vi.restoreAllMocks();
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  vi.stubGlobal('document', { addEventListener() {} });
  vi.stubGlobal('fetch', async (address: string) => {
    fetched.push(address.replace('resource/assets/audio/', ''));
    return new Response(address, { status: isLineDown ? 404 : 200 });
  });
  // A sound's samples are its name; it lasts a second.
  vi.stubGlobal('OfflineAudioContext', class {
    decodeAudioData = async (bytes: ArrayBuffer) =>
      ({ duration: 1, name: /\w+(?=\.\w+$)/.exec(new TextDecoder().decode(bytes))![0] });
  });
  const { start } = Sound.prototype;
  vi.spyOn(Sound.prototype, 'start').mockImplementation(function (this: Sound, ...place) {
    const channel = start.apply(this, place);
    const one = { name: (this as unknown as { samples: { name: string } }).samples.name, channel };
    playing.add(one);
    channel.addEventListener('complete', () => playing.delete(one));
    const { stop } = channel;
    // A sound leaves `playing` by its "complete" event when it ends, and by this wrapper when it
    // is stopped.
    channel.stop = () => {
      stop.apply(channel);
      playing.delete(one);
    };
    return channel;
  });
  openRooms({ GameConfig, PlatformMgr, ResMgr, Schedule, SoundMgr });
  g.ResMgr.initMgr();
});

/** What plays, with its volume, in the order of the starts. */
const heard = () => [...playing].map(({ name, channel }) => `${name} ${channel.volume}`);
/**
 * Builds the usual .m4a address, so it doesn't fit music or Android's files.
 */
const holders = (name: string) => g.ResMgr.getRemoteReferCount(`assets/audio/sound/${name}.m4a`);

/** Until all files that were asked for have come, also those that waited for a channel. */
async function arrival() {
  // Three rounds at least. A round with a new request sets `quiet` to 0, which the loop raises to
  // 1, so two quiet rounds must follow it.
  for (let quiet = 0; quiet < 3; quiet++) {
    const before = fetched.length;
    await new Promise<void>(setImmediate);
    tick();
    if (fetched.length > before) quiet = 0;
  }
}

test('a sound is loaded by its first play and heard from the next, as loud as the player wants it at any moment', async () => {
  g.SoundMgr.playSound('ui/btnclick');
  g.SoundMgr.playSound('ui/btnclick');
  await arrival();
  // The second play finds the entry of the first, still without a node, and asks for nothing more.
  expect([fetched, heard()]).toEqual([['sound/ui/btnclick.m4a'], []]);
  g.SoundMgr.playSound('ui/btnclick');
  expect(heard()).toEqual(['btnclick 0']);
  g.SoundMgr.resumeSound();
  g.SoundMgr.playSound('ui/btnclick');
  expect(heard()).toEqual(['btnclick 0.5', 'btnclick 0.5']);
  g.SoundMgr.quietSound();
  // A new volume is only remembered while sounds are quiet; resumeSound brings it out.
  g.SoundMgr.soundVol = 0.8;
  expect(heard()).toEqual(['btnclick 0', 'btnclick 0']);
  g.SoundMgr.resumeSound();
  expect(heard()).toEqual(['btnclick 0.8', 'btnclick 0.8']);
  // Both sounds began at 0 and last a second, so this tick ends them.
  now = 1000;
  tick();
  g.SoundMgr.playSound('ui/btnclick');
  g.SoundMgr.removeSoundCache('ui/btnclick');
  expect([heard(), holders('ui/btnclick')]).toEqual([[], 0]);
});

test('the last music wished for plays, silently until it may be heard, and anew after it was stopped or missing', async () => {
  isLineDown = true;
  g.SoundMgr.playMusic('city');
  await arrival();
  isLineDown = false;
  // The failed load removed its entry, so city is asked for again although it is still the current
  // music. When it comes, fight is current, and city stays silent.
  g.SoundMgr.playMusic('city');
  g.SoundMgr.playMusic('fight');
  await arrival();
  expect([fetched, heard()]).toEqual([['music/city.m4a', 'music/city.m4a', 'music/fight.m4a'], ['fight 0']]);
  g.SoundMgr.resumeMusic();
  expect(heard()).toEqual(['fight 0.5']);
  const [begun] = playing;
  g.SoundMgr.playMusic('fight');
  expect([...playing]).toEqual([begun]);
  g.SoundMgr.stopMusic();
  expect(heard()).toEqual([]);
  // stopMusic emptied the current address, so the same name starts anew, at once, from the node
  // that was kept.
  g.SoundMgr.playMusic('fight');
  expect(heard()).toEqual(['fight 0.5']);
  g.SoundMgr.playMusic('city');
  expect(heard()).toEqual(['city 0.5']);
  // This also empties the current address, so a city that comes through loadMusic matches nothing
  // and doesn't play.
  g.SoundMgr.removeMusicCache('city');
  g.SoundMgr.loadMusic('city');
  expect(heard()).toEqual([]);
});

test('skills sound only while battles are watched, and none outlives its battle, not even one that comes late', async () => {
  // The city uses it too.
  g.SoundMgr.loadSound('skill/1001_1');
  g.SoundMgr.loadSound('ui/win');
  await arrival();
  g.SoundMgr.resumeSound();
  g.SoundMgr.playSkillSound('skill/1001_1');
  g.SoundMgr.playSound('ui/win');
  // Marking a sound as a skill puts it under the skill switch, still off here, though it was
  // loaded as a plain sound.
  expect(heard()).toEqual(['1001_1 0', 'win 0.5']);
  g.SoundMgr.resumeAllSkillSound();
  expect(heard()).toEqual(['1001_1 0.5', 'win 0.5']);
  g.SoundMgr.loadSkillSound('skill/1002_1');
  // 1002_1 is still on its way: its entry goes and its request is withdrawn, so it can't be heard
  // later.
  g.SoundMgr.removeAllSkillSound();
  await arrival();
  expect(heard()).toEqual(['win 0.5']);
  expect(['skill/1001_1', 'skill/1002_1', 'ui/win'].map(holders)).toEqual([0, 0, 1]);
  expect(g.SoundMgr.isSoundInCache('skill/1002_1')).toBe(false);
});

test('each screen has the voice of the hero it shows, whatever other screens show', async () => {
  // Equal in content but two objects: voices are kept by the owner itself, so list and details
  // don't share an entry.
  const [list, details] = [{}, {}];
  g.SoundMgr.resumeSound();
  g.SoundMgr.playHeroFreeSound(105020, list);
  g.SoundMgr.playHeroFreeSound(105020, details);
  // Withdraws list's wish for 105020 before it has come; that of details stands, so one voice of
  // each hero is heard.
  g.SoundMgr.playHeroFreeSound(205010, list);
  await arrival();
  expect(heard()).toEqual(['105020_f 0.5', '205010_f 0.5']);
  g.SoundMgr.playHeroFreeSound(105020, list);
  expect(heard()).toEqual(['105020_f 0.5', '105020_f 0.5']);
  g.SoundMgr.removeFreeSoundUse(list);
  expect([heard(), holders('hero/105020_f')]).toEqual([['105020_f 0.5'], 1]);
  isLineDown = true;
  // The voice of 105020 is silenced before the new one is asked for, so details has none until the
  // second request succeeds.
  g.SoundMgr.playHeroFreeSound(103010, details);
  await arrival();
  isLineDown = false;
  g.SoundMgr.playHeroFreeSound(103010, details);
  await arrival();
  expect(heard()).toEqual(['103010_f 0.5']);
});

test('Android\'s app gets files of its own, and some sounds are never loaded', async () => {
  vi.spyOn(g.PlatformMgr, 'channelType', 'get').mockReturnValue('Android');
  g.SoundMgr.playMusic('city');
  for (const name of ['ui/win', 'skill/130400201_2', 'skill/130400201_0']) g.SoundMgr.playSound(name);
  await arrival();
  // Only _2 is on the list of shielded names; _0 is loaded like any other. Sorted, because music
  // waits for its turn and the order of requests isn't the point.
  expect(fetched.toSorted()).toEqual(['ogg/music/city.ogg', 'ogg/sound/skill/130400201_0.ogg', 'ogg/sound/ui/win.ogg']);
});
