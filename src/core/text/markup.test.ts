import { expect, test } from 'vitest';
import * as Base64 from './Base64.ts';
import { color, escape, link, parseHtml, parser } from './HtmlUtil.ts';

test.each([
  [color(link('前往获取'), '#2D8948'), [['前往获取', { textColor: 0x2d8948, underline: true, href: 'event:' }]]],
  ["拥有：<font color='#ff00' size=24>3<font color=#BBFB97>/5</font></font>\n。", [
    ['拥有：', {}], ['3', { textColor: 0xff00, size: 24 }], ['/5', { textColor: 0xbbfb97, size: 24 }], ['\n。', {}],
  ]],
  ["<font\u00a0color='#448822' bold=true>绿</font><a href = ''><u>前往</u></a>", [
    ['绿', { textColor: 0x448822, bold: true }], ['前往', { href: '', underline: true }],
  ]],
  [parseHtml('去', 65280, 30, true, false, true, 'item,1>0'), [['去', { href: 'event:item,1>0', bold: true, textColor: 0xff00, size: 30 }]]],
  // What a player calls himself brings no links, and what is no tag of ours stays.
  [color(escape("<a href='event:x'>点我</a>&lt;"), '#fff'), [["<a href='event:x'>点我</a>&lt;", { textColor: 0xfff }]]],
  // Nothing that the painter can't take.
  ["<font color='#ffffffff' size=x>字</font><font color=red size=0>符</font>", [['字', {}], ['符', {}]]],
  ['3 < 5 <i>斜</i> </u><font color=', [['3 < 5 <i>斜</i> ', {}], ['<font color=', {}]]],
])('%s', (markup, runs) => {
  expect(parser(markup).map(({ text, style }) => [text, style])).toEqual(runs);
});

test('bytes come back from Base64, also when it is broken into lines or cut off', () => {
  const bytes = Array.from({ length: 256 }, (_, i) => String.fromCharCode(i)).join('');
  for (const text of [bytes, bytes.slice(0, 255), bytes.slice(0, 254), '']) expect(Base64.base64decode(Base64.base64encode(text))).toBe(text);
  expect(Base64.base64encode('仙')).toBe(Base64.base64encode('\xd9'));
  expect(['QU\nJD\r\nRA==', 'QUI=QUI=', 'QUJDR', '=QUJD'].map(Base64.base64decode)).toEqual(['ABCD', 'AB', 'ABC', 'ABC']);
});
