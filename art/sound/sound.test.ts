/*
 * Checks the finished samples of effects and music by measuring them, and then the paths under
 * which sounds are asked for. Peaks bound the loudness from both sides, and steps between
 * neighbouring samples reveal clicks. Nothing is compared with a stored recording, so a recipe may
 * change as long as it stays within these limits.
 */
import { expect, test } from 'vitest';
import heroes from '../../resource/config/game/hero_data.json';
import { effect, effectNames } from './effects.ts';
import { sound } from './index.ts';
import { city, fight } from './music.ts';
import { RATE, type Wave } from './wave.ts';

const peak = (wave: Wave) => wave.reduce((highest, one) => Math.max(highest, Math.abs(one)), 0);

/** The largest step between neighbours: a click is one that stands out. */
const largestStep = (wave: Wave) => wave.reduce((largest, one, i) => Math.max(largest, Math.abs(one - (wave[i - 1] ?? one))), 0);

test.each([...effectNames, 'hero/10101_f', 'skill/130400201_0', 'skill/130400201_3', 'packin/step', 'unheard/of'])(
  '%s is heard, doesn\'t clip and ends softly', name => {
    const wave = effect(name);
    // Silence would fail here. The upper limit lies just above .85, the most that level() lets
    // through (.5 + .35).
    expect(peak(wave)).toBeGreaterThan(.3);
    expect(peak(wave)).toBeLessThan(.9);
    expect(Math.abs(wave.at(-1)!)).toBeLessThan(.001);
  });

test.each([['city', city], ['fight', fight]])('the music "%s" never falls silent and has no click at its seam', (_name, make) => {
  const wave = make();
  expect(peak(wave)).toBeLessThan(.9);
  // Looks at each second by itself, since one peak over the whole piece would hide a gap.
  // subarray() stops at the end, so a last, shorter stretch is held to the same limit.
  for (let at = 0; at < wave.length; at += RATE) expect(peak(wave.subarray(at, at + RATE))).toBeGreaterThan(.1);
  // In a loop the last sample is followed by the first, so that step must be well below the
  // largest one inside the piece.
  expect(Math.abs(wave[0] - wave.at(-1)!)).toBeLessThan(largestStep(wave) / 2);
});

test('no two heroes have the same voice', () => {
  const ids = Object.keys(heroes.model);
  // Joined to strings, equal samples count once in the set; the arrays themselves would differ by
  // identity.
  expect(new Set(ids.map(id => effect(`hero/${id}_f`).join())).size).toBe(ids.length);
});

test('a sound is the same file under both of its addresses, and other paths have none', async () => {
  const file = await sound('assets/audio/sound/ui/btnclick.m4a');
  expect(await sound('assets/audio/ogg/sound/ui/btnclick.ogg')).toEqual(file);
  expect(await sound('assets/ui/kit.png')).toBeUndefined();
});
