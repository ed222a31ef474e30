import { expect, test } from 'vitest';
import { publicInterfaceKey, signed } from '../../src/core/http/signing.ts';
import { readForm } from './forms.ts';

const text = 'name=%E9%9D%92%20%261%2B1&time=7';
const form = signed(text, publicInterfaceKey);

test.each([
  ['as it was signed', form, { name: '青 &1+1', time: '7' }],
  ['with a blank behind it', `${form} `, { name: '青 &1+1', time: '7' }],
  ['with another value', form.replace('=7', '=8'), undefined],
  ['with the same values, written in another way', form.replace('%20', '+'), undefined],
  ['signed with another key', signed(text, 'key'), undefined],
  ['without a signature', text, undefined],
  ['that is empty', '', undefined],
])('a form %s', (_, body, fields) => expect(readForm(body)).toEqual(fields));
