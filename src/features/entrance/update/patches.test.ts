import { expect, test } from 'vitest';
import { findPatches } from './patches.ts';
import { percentOf, sizesOf } from './progress.ts';
import { compareVersions } from './versions.ts';

const digest = 'a'.repeat(64);
const entry = (prevVerCode: string, more = {}) => ({ patchSize: 10, patchTime: 7, fileCount: 3, prevVerCode, digest, ...more });
const whole = { '1.00.63': entry('1.00.62'), '1.00.62': entry('1.00.61'), '1.00.61': entry('') };

test('patches are downloaded from the oldest on, without those that are unpacked', () => {
  const task = (version: string) => ({ version, size: 10, time: 7, digest });
  expect(findPatches(whole, '1.00.63', '1.00.61', () => false)).toEqual({ patches: [task('1.00.62'), task('1.00.63')], fileCount: 6 });
  expect(findPatches(whole, '1.00.63', '1.00.61', version => version === '1.00.62')).toEqual({ patches: [task('1.00.63')], fileCount: 3 });
});

test.each([
  ['knows no patch to the target', {}, '更新包前置搜索信息缺失!'],
  ['lacks one on the way', { '1.00.63': entry('1.00.62') }, '更新包前置搜索信息缺失!'],
  ['ends before the installed version', { '1.00.63': entry('1.00.62'), '1.00.62': entry('') }, '更新包后置搜索信息缺失!'],
  ['goes in a circle', { '1.00.63': entry('1.00.62'), '1.00.62': entry('1.00.63') }, '更新包后置搜索信息缺失!'],
  ['has a patch without a digest', { '1.00.63': entry('1.00.61', { digest: undefined }) }, '更新包缺少校验信息，无法确认安全!'],
])('a manifest that %s is refused', (_, manifest, reason) => {
  expect(findPatches(manifest, '1.00.63', '1.00.61', () => false)).toBe(reason);
});

test('versions compare as numbers', () => {
  const order = ['', '1.00.61', '1.00.99', '1.01.00', '9.00.00', '10.00.00'];
  expect(order.toReversed().sort(compareVersions)).toEqual(order);
});

test.each([
  [0, 1_000_000, '0/976.57K', 0],
  [1, 2_000_000, '0.01/1.91M', 1],
  [2_000_000, 2_000_000, '1.91/1.91M', 100],
])('of a download, %i of %i bytes are shown as %s', (done, all, text, percent) => {
  expect([sizesOf(done, all), percentOf(done, all)]).toEqual([text, percent]);
});
