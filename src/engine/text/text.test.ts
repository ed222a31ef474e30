/*
 * Labels, text fields and countdowns are built, changed and then asked for their sizes, lines and
 * events. Expected sizes are counted in widths of a Chinese letter or compared with an earlier
 * reading, so that the tests hold whatever font a machine has. Tests of touches put the labels on
 * a stage and drive its touches directly. The default font and the named styles are shared by the
 * whole module, so a test that changes the font sets it back.
 */
import { expect, test } from 'vitest';
import { Stage } from '../Stage.ts';
import { BitmapLabel } from './BitmapLabel.ts';
import { EditableText } from './EditableText.ts';
import { Label, type TextRun } from './Label.ts';
import { linesOf } from './lines.ts';
import { lookOf, setDefaultFont } from './looks.ts';
import { addTextStyles } from './styles.ts';

const size = 20;
const look = lookOf(new Label().settings);
/**
 * The given settings are assigned after the size, so a size among them wins.
 */
const label = (text: string, settings: Partial<Label> = {}) => Object.assign(new Label(text), { size }, settings);
/** The width of a Chinese letter: fonts differ between machines. */
const em = label('国').width;

// A comma or a closing mark may not begin a line, nor an opening bracket end one, so a letter or
// the bracket moves down although it would fit. A number stays whole, and spaces at a break stay
// on the line before it. Where the breaks of the Latin row fall depends on the font, so it names
// no lines.
test.each([
  ['修仙之路漫漫其修远兮', 5, ['修仙之路漫', '漫其修远兮']],
  ['修仙之路漫，漫其修远兮。', 5, ['修仙之路', '漫，漫其修', '远兮。']],
  ['修仙之路（漫漫）其修', 5, ['修仙之路', '（漫漫）其', '修']],
  ['他说：“走吧！”', 6, ['他说：“走', '吧！”']],
  ['仙仙仙仙 999999', 6, ['仙仙仙仙 ', '999999']],
  ['abcdefghijklmnopqrstuvwxyz', 4, undefined],
  ['一  \n\n二', 9, ['一  ', '', '二']],
])('%s wraps at %i letters', (text, count, expected) => {
  const { list } = linesOf([{ text, look }], count * look.width('国', ''));
  const lines = list.map(line => line.pieces.map(one => one.text).join(''));
  if (expected) expect(lines).toEqual(expected);
  else expect(lines.length).toBeGreaterThan(1);
  // Wrapping may drop nothing but the line feeds.
  expect(lines.join('')).toBe(text.replaceAll('\n', ''));
});

test('sizes are told at once, spaces and line feeds included', () => {
  const one = label('购买');
  const { width, height } = one;
  expect(width).toBeGreaterThan(0);
  one.text = '购买   ';
  expect(one.width).toBeGreaterThan(width);
  one.text = '购买\n购买';
  // The longest line gives the width, so two equal lines are as wide as one.
  expect([one.width, one.height]).toEqual([width, 2 * height]);
  one.lineSpacing = 7;
  // The spacing lies between lines: two lines have one gap, which adds 7 and not 14.
  expect(one.height).toBe(2 * height + 7);
  one.size = 40;
  expect(one.width).toBe(2 * width);
});

test('maxWidth leaves short text narrow and wraps long text, on the stage too', () => {
  const stage = new Stage(720, 1280);
  const one = stage.addChild(label('修仙', { maxWidth: 5 * em }));
  stage.validateNow();
  // Read while the text fits on one line; the wrapped text is measured against this height.
  const { width, height } = one;
  one.text = '修仙之路漫漫其修远兮';
  expect(width).toBeLessThan(one.width);
  // Ten letters at five to a line make two lines.
  expect([one.width, one.height]).toEqual([5 * em, 2 * height]);
  stage.validateNow();
  // Asked again after a layout, which must not change what was told before it.
  expect([one.width, one.height]).toEqual([5 * em, 2 * height]);
  one.text = '修仙';
  expect([one.width, one.height]).toEqual([width, height]);
});

test('a tap on a link that runs over two lines raises "link"; beside it the label lets touches through', () => {
  const stage = new Stage(720, 1280);
  const below = stage.addChild(label('底', { width: 720, height: 1280, touchEnabled: true }));
  const flow: TextRun[] = [
    { text: '仙盟招募：' },
    { text: '前往加入仙盟', style: { underline: true, textColor: 0x2d8948, href: 'event:guild,7' } },
    { text: '吧' },
  ];
  // Twelve letters at eight to a line: 仙盟招募：前往加 | 入仙盟吧. Aligned to the right, the second line
  // begins at 4 em, so the link covers 5 to 8 em above and 4 to 7 em below.
  const one = stage.addChild(label('', { textFlow: flow, width: 8 * em, textAlign: 'right' }));
  const heard: unknown[] = [];
  one.addEventListener('link', event => heard.push(event.data));
  below.addEventListener('tap', () => heard.push('below'));
  const tap = (x: number, y: number) => {
    stage.touches.begin(x, y);
    stage.touches.end(x, y);
  };
  // The label has two lines, so half its height is one line.
  const line = one.height / 2;
  tap(7 * em, line / 2);
  tap(5.5 * em, line * 1.5);
  expect(heard).toEqual(['guild,7', 'guild,7']);
  // This point lies in 仙盟招募：, which has no link, so the touch goes on to the label below.
  tap(2 * em, line / 2);
  expect(heard).toEqual(['guild,7', 'guild,7', 'below']);
});

test('a box keeps its place in the text: it wraps like a letter, makes its line higher and tells where it stands', () => {
  const box = { width: 2 * em, height: 3 * em };
  const plain = label('仙仙仙');
  // Three letters leave 1 em of the 4, too little for a box of 2 em. The box and the next letter
  // then fill 3 em, so the second box moves down as well.
  const one = label('', { textFlow: [{ text: '仙仙仙' }, { text: '[笑]', box }, { text: '仙' }, { text: '[哭]', box }], width: 4 * em });
  expect(one.text).toBe('仙仙仙[笑]仙[哭]');
  const [first, second] = one.boxes;
  // 仙仙仙 | [笑]仙 | [哭]
  expect([first.x, second.x]).toEqual([0, 0]);
  expect(first.y).toBeGreaterThanOrEqual(plain.height);
  expect(second.y).toBeGreaterThanOrEqual(first.y + box.height);
  expect(one.height).toBeGreaterThanOrEqual(second.y + box.height);
  // One plain line and two lines as high as their boxes, with less than 6 pixels to spare.
  expect(one.height).toBeLessThan(plain.height + 2 * box.height + 6);
});

test('a named style sets what it names, until another one comes; what is set afterwards stands over it', () => {
  addTextStyles({ title: { size: 40, textColor: 0x5d3217, bold: true }, quiet: { textColor: 0x8a6b4a } });
  const one = label('藏宝阁', { stroke: 2 });
  const { width } = one;
  one.style = 'title';
  // The style names no stroke, so the 2 set before stays; going from size 20 to 40 doubles the
  // width.
  expect([one.size, one.textColor, one.stroke, one.width]).toEqual([40, 0x5d3217, 2, 2 * width]);
  one.size = size;
  one.style = 'quiet';
  // The second style names neither size nor bold: the size set by hand stays, while the bold that
  // came with the first style goes with it.
  expect([one.size, one.textColor, one.bold, one.stroke, one.width]).toEqual([size, 0x8a6b4a, false, 2, width]);
});

test('another default font has every label measured anew', () => {
  // Narrow Latin letters, because their width differs between a proportional font and one with
  // equal widths.
  const one = label('iiii');
  const { width } = one;
  setDefaultFont('monospace');
  expect(one.width).not.toBe(width);
  // Besides proving that the old width returns, this gives the tests after it the usual font back.
  setDefaultFont();
  expect(one.width).toBe(width);
});

test('a text field takes what it allows, and says what the player did', () => {
  const stage = new Stage(720, 1280);
  const field = stage.addChild(Object.assign(new EditableText(), { width: 200, height: 40, restrict: '0-9', maxChars: 3 }));
  const heard: string[] = [];
  for (const type of ['focus', 'change', 'enter', 'blur']) field.addEventListener(type, () => heard.push(type));
  stage.touches.begin(10, 10);
  stage.touches.end(10, 10);
  // Of these characters four are digits, and three fit. The next input brings nothing new, so a
  // single change is expected from both.
  field.type('1a2b34');
  field.type('123x');
  field.enter();
  // Text set by the program passes neither the restriction nor the limit, and raises no change.
  field.text = 'set by the game';
  expect(field.text).toBe('set by the game');
  expect(heard).toEqual(['focus', 'change', 'enter', 'blur']);
});

test('a countdown is as wide as the label it stands for', () => {
  const settings = { size: 26, bold: true, letterSpacing: 2 };
  const countdown = Object.assign(new BitmapLabel('12:00:59'), settings);
  // Look.width adds the spacing to each letter, the last included: eight characters at 2 make 16
  // pixels that both widths must hold.
  expect(countdown.width).toBe(Object.assign(new Label('12:00:59'), settings).width);
});
