/*
 * Plays sounds on a clock set by hand, first where nothing can be decoded, then in a browser made
 * of stubs. The order of the tests matters: the stubs stay until the end, and the time only goes
 * forward from one test to the next.
 */
import { afterAll, expect, test, vi } from 'vitest';
import { decodeSound, type Sound } from './sound.ts';
import { clock, tick } from './ticker.ts';

let time = 0;
const realNow = clock.now;
clock.now = () => time;

afterAll(() => {
  clock.now = realNow;
  vi.unstubAllGlobals();
});

function frameAt(now: number) {
  time = now;
  tick();
}

/** Plays a sound and notes its end under a name. */
function play(sound: Sound, over: string[], name: string, plays?: number) {
  const channel = sound.start(0, plays);
  channel.addEventListener('complete', () => over.push(name));
  return channel;
}

// Without samples each pass counts as 1000 ms: "once" is due at 1000 and "twice" at 2000, although
// it was started first. The endless and the stopped one never report an end.
test('without a device, sounds come to their end by the ticker\'s clock', async () => {
  const sound = await decodeSound(new ArrayBuffer(1));
  const over: string[] = [];
  play(sound, over, 'twice', 2);
  play(sound, over, 'once', 1);
  play(sound, over, 'endless');
  play(sound, over, 'stopped', 1).stop();
  frameAt(900);
  expect(over).toEqual([]);
  frameAt(1000);
  frameAt(1e5);
  expect(over).toEqual(['once', 'twice']);
});

/** A browser whose sounds last a second. */
function browser() {
  const listeners = new Map<string, () => void>();
  const sources: { loop: boolean; volume: { value: number }; onended?: () => void }[] = [];
  vi.stubGlobal('AudioContext', class {
    state = 'running';
    currentTime = 0;
    async resume() {}
    /**
     * The level is set at once instead of sliding, so a test can read it right away.
     */
    createGain = () => ({ context: this, connect() {}, gain: { value: 1, setTargetAtTime(to: number) { this.value = to; } } });
    createBufferSource = () => {
      const source = {
        loop: false,
        volume: { value: 1 },
        connect(to: any) { this.volume = to.gain; },
        // Only a started source is listed, so the length of `sources` tells how many sounds were
        // really heard.
        start: () => sources.push(source),
        stop() {},
      };
      return source;
    };
  });
  vi.stubGlobal('OfflineAudioContext', class {
    decodeAudioData = async () => ({ duration: 1 });
  });
  vi.stubGlobal('document', { addEventListener: (type: string, react: () => void) => listeners.set(type, react) });
  return { sources, touch: () => listeners.get('pointerdown')!() };
}

test('music from before the first touch is heard from then on, so is the sound of that touch, but nothing older', async () => {
  const { sources, touch } = browser();
  const sound = await decodeSound(new ArrayBuffer(1));
  const over: string[] = [];
  frameAt(2e5);
  play(sound, over, 'stale', 1);
  const music = play(sound, over, 'music');
  music.volume = .5;
  play(sound, over, 'stopped').stop();
  // At the touch "stale" is 800 ms old, beyond the 300 allowed, and goes on unheard. The music has
  // no such limit, and "click" is new.
  frameAt(2e5 + 800);
  play(sound, over, 'click', 1);
  expect(sources).toHaveLength(0);
  touch();
  // Lets the microtask run that plays the waiting channels once resume() is done.
  await Promise.resolve();
  expect(sources.map(({ loop, volume }) => [loop, volume.value])).toEqual([[true, .5], [false, 1]]);

  // The stub's sources never end by themselves. "click" ends by this call, "stale" by the ticker,
  // 1000 ms after its start.
  sources[1].onended!();
  frameAt(2e5 + 1000);
  expect(over).toEqual(['click', 'stale']);
  play(sound, over, 'later', 1);
  expect(sources).toHaveLength(3);
});
