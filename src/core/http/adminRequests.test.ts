/*
 * Compares a signed form with its expected text and an MD5 computed by Node.
 */
import { createHash } from 'node:crypto';
import { expect, test } from 'vitest';
import { signedForm } from './adminRequests.ts';

test('a form is sorted, encoded, and signed over the text that travels', () => {
  // The slice leaves half a surrogate pair, which encodeURIComponent would throw on.
  const form = signedForm({ player_id: 7, platform: 'inside', content: '道 & "义"=1', cut: '😀'.slice(0, 1) }, 'key');
  const text = 'content=%E9%81%93%20%26%20%22%E4%B9%89%22%3D1&cut=%EF%BF%BD&platform=inside&player_id=7';
  expect(form).toBe(`${text}&sign=${createHash('md5').update(`${text}key`).digest('hex')}`);
  expect(new URLSearchParams(form).get('content')).toBe('道 & "义"=1');
});
