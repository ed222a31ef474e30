import { beforeEach, expect, test, vi } from 'vitest';
import { GameConfig } from '../core/config/GameConfig.ts';
import { g, openRooms } from '../core/g.ts';
import { endGame } from '../engine/end.ts';
import { resources } from '../engine/resources/ResourceManager.ts';
import { Sound, type SoundChannel } from '../engine/sound.ts';
import { ResMgr } from './ResMgr.ts';
import { SoundMgr } from './SoundMgr.ts';

/** What plays, by the name of its file. */
let channels: Record<string, SoundChannel>;
let isLineDown: boolean;

beforeEach(() => {
  endGame();
  openRooms({ GameConfig, ResMgr, SoundMgr });
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  channels = {};
  isLineDown = false;
  vi.spyOn(resources, 'loadAddress').mockImplementation((address, type, callback) => {
    const name = /\w+(?=\.m4a)/.exec(address)![0];
    const sound = new Sound();
    const { start } = sound;
    sound.start = (...place) => channels[name] = start.apply(sound, place);
    void Promise.resolve().then(() => callback!(isLineDown ? undefined : sound, address));
  });
});

/** The volumes of what plays. */
const heard = () => Object.fromEntries(Object.entries(channels).map(([name, channel]) => [name, channel.volume]));
const arrivals = () => new Promise<void>(setImmediate);

test('sounds are heard once they are there and the player wants them, in play as in later plays', async () => {
  g.SoundMgr.playSound('ui/btnclick');
  await arrivals();
  g.SoundMgr.playSound('ui/btnclick');
  expect(heard()).toEqual({});
  g.SoundMgr.resumeSound();
  g.SoundMgr.playSound('ui/btnclick');
  expect(heard()).toEqual({ btnclick: 0.5 });
  g.SoundMgr.quietSound();
  expect(heard()).toEqual({ btnclick: 0 });
});

test('the last music wished for plays, silently until it may be heard, and anew after it was stopped or missing', async () => {
  isLineDown = true;
  g.SoundMgr.playMusic('city');
  await arrivals();
  isLineDown = false;
  g.SoundMgr.playMusic('city');
  g.SoundMgr.playMusic('fight');
  await arrivals();
  expect(heard()).toEqual({ fight: 0 });
  g.SoundMgr.resumeMusic();
  expect(heard()).toEqual({ fight: 0.5 });
  const { fight } = channels;
  g.SoundMgr.stopMusic();
  g.SoundMgr.playMusic('fight');
  expect(channels.fight).not.toBe(fight);
});
