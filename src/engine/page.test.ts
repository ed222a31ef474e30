import { afterEach, expect, test, vi } from 'vitest';
import { call, copyToClipboard, isMobile, osName, pageOption, runtime, storage } from './page.ts';

afterEach(() => {
  storage.clear();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

/**
 * Reads give null and writes throw, so a text can only come back from the copy that storage keeps
 * in memory.
 */
const refusing = {
  getItem: () => null,
  setItem() { throw new Error('full'); },
  removeItem() {},
  clear() {},
};

test.each([
  ['there is no browser', undefined],
  ['the browser forbids its store', { get localStorage() { throw new Error('forbidden'); } }],
  ['the store is full', { localStorage: refusing }],
])('texts are kept for the time of the page when %s', (_when, window) => {
  vi.stubGlobal('window', window);
  storage.setItem('zone', '3');
  expect(storage.getItem('zone')).toBe('3');
  storage.removeItem('zone');
  expect(storage.getItem('zone')).toBeNull();
});

/** A page whose copy command answers as given. */
function pageWith(execCommand: () => boolean) {
  // Holds the text areas that are on the page now: append adds one, its own remove takes it out.
  const areas = new Set<unknown>();
  const createElement = () => {
    const area = { value: '', style: {}, select() {}, remove: () => areas.delete(area) };
    return area;
  };
  vi.stubGlobal('document', { createElement, execCommand, body: { append: (area: unknown) => areas.add(area) } });
  return areas;
}

test('a copy that the browser refuses is done by the page\'s command, which leaves nothing behind', async () => {
  const said: unknown[] = [];
  // Only the first argument is noted, so the error objects that follow the messages don't matter
  // to the comparison.
  vi.spyOn(console, 'log').mockImplementation(text => said.push(text));
  vi.spyOn(console, 'error').mockImplementation(text => said.push(text));
  vi.stubGlobal('navigator', { clipboard: { writeText: () => Promise.reject(new Error('no')) } });
  pageWith(() => true);
  copyToClipboard('text');
  // The refusal arrives through a promise, after copyToClipboard has returned.
  await vi.waitFor(() => expect(said).toEqual([
    '使用 Clipboard API 复制失败，尝试使用传统方法:', '内容已成功使用传统方法复制到剪贴板']));

  // Without a clipboard the page's command runs within the call, so nothing needs waiting for. It
  // throws here, and the area must be gone all the same.
  vi.stubGlobal('navigator', {});
  const areas = pageWith(() => { throw new Error('broken'); });
  copyToClipboard('text');
  expect(said.at(-1)).toBe('使用传统方法复制到剪贴板时出错:');
  expect(areas.size).toBe(0);
});

test('a host is known by the function that it offers, and gets the texts', () => {
  call('sendToNative', 'nobody hears');
  expect([runtime(), pageOption('userid')]).toEqual(['web', '']);
  const heard = vi.fn();
  vi.stubGlobal('sendToNative', heard);
  vi.stubGlobal('location', { search: '?userid=7' });
  call('sendToNative', '{}');
  expect(heard).toHaveBeenCalledExactlyOnceWith('{}');
  expect([runtime(), pageOption('userid')]).toEqual(['native', '7']);
});

// The same Macintosh agent counts as iOS with 5 touch points and as Mac OS with none; on Windows
// touch changes nothing. The first agent names Linux too, so Android has to be tested before it.
test.each([
  ['Mozilla/5.0 (Linux; Android 14; Pixel) Mobile', 5, 'Android', true],
  ['Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7)', 5, 'iOS', true],
  ['Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7)', 0, 'Mac OS', false],
  ['Mozilla/5.0 (Windows NT 10.0; Win64; x64)', 10, 'Windows', false],
])('%s with %i touch points', (userAgent, maxTouchPoints, os, mobile) => {
  vi.stubGlobal('navigator', { userAgent, maxTouchPoints });
  expect([osName(), isMobile()]).toEqual([os, mobile]);
});
