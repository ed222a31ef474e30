/*
 * Checks retries, the time limit and the callbacks of Http against a scripted fetch. Each request
 * is noted in `asked` and takes the next step of `network`, while fake timers let the 20-second
 * limits pass at once.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { EHPostType, Http } from './Http.ts';

let asked: { address: string; method?: string; headers?: unknown; body?: unknown }[];
/** What the network does, request by request; the last goes on. */
let network: (() => Promise<Response>)[];

beforeEach(() => {
  vi.useFakeTimers();
  asked = [];
  vi.stubGlobal('fetch', (address: string, { signal, ...options }: RequestInit) => {
    asked.push({ address, ...options } as any);
    const answer = (network.length > 1 ? network.shift()! : network[0])();
    // A silent network never settles by itself; only the abort signal can end such an attempt.
    return Promise.race([answer, new Promise((_, fail) => signal!.addEventListener('abort', () => fail(new Error('aborted'))))]);
  });
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/**
 * Makes a new Response for each request, since a body can be read only once.
 */
const answer = (text: string, status = 200) => () => Promise.resolve(new Response(text, { status }));
const down = () => Promise.reject(new Error('no network'));
const silence = () => new Promise<Response>(() => {});

test.each([
  { attempts: 3, does: [down, answer('', 502), answer('list')], ends: ['success', 'list'], times: 3 },
  { attempts: 1, does: [down, answer('late')], ends: ['fail'], times: 1 },
  { attempts: 3, does: [down], ends: ['fail'], times: 3 },
  { attempts: 2, does: [silence], ends: ['fail'], times: 2 },
  { attempts: 1, does: [answer('')], ends: ['success'], times: 1 },
])('$attempts attempts end in $ends after $times requests', async ({ attempts, does, ends, times }) => {
  network = does;
  const heard: unknown[][] = [];
  new Http().httpGet('/list', attempts, (...text) => heard.push(['success', ...text]), (...nothing) => heard.push(['fail', ...nothing]));
  // Enough for three attempts of 20 seconds each; the silent case needs 40.
  await vi.advanceTimersByTimeAsync(60_000);
  // Exactly one callback may run, and an empty answer must pass no argument.
  expect(heard).toEqual([ends]);
  expect(asked).toEqual(Array(times).fill({ address: '/list', cache: 'reload' }));
});

test('a form is posted as one; without an address nothing is asked', async () => {
  network = [answer('')];
  // The count rises only if the callback runs with its owner as `this`.
  const owner = { got: 0, success() { this.got++; } };
  const http = new Http();
  http.httpPost('/order', 1, EHPostType.kvalue, 'a=1&b=2', owner.success, undefined, owner);
  http.httpPost('', 1, EHPostType.kvalue, 'a=1', owner.success, undefined, owner);
  await vi.advanceTimersByTimeAsync(0);
  const headers = { 'Content-Type': 'application/x-www-form-urlencoded' };
  // The empty address adds neither a request nor a callback.
  expect([asked, owner.got]).toEqual([[{ address: '/order', method: 'POST', headers, body: 'a=1&b=2' }], 1]);
});
