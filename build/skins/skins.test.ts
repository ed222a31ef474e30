import { readdirSync, readFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { beforeAll, expect, test } from 'vitest';
import { pictureNames } from '../../art/serve.ts';
import type { Group } from '../../src/engine/display/Group.ts';
import type { Image } from '../../src/engine/display/Image.ts';
import { Stage } from '../../src/engine/Stage.ts';
import { Label } from '../../src/engine/text/Label.ts';
import { Button } from '../../src/engine/ui/Button.ts';
import { Component } from '../../src/engine/ui/Component.ts';
import { addComponents } from '../../src/engine/ui/skins.ts';
import { compileSkin } from './compile.ts';
import * as room from './fixture/index.ts';
import { namingScripts, wordsIn } from './plugin.ts';
import { runTheme } from './run.ts';
import { ThemeCompiler } from './theme.ts';

const root = resolve(import.meta.dirname, '../..');

test('every skin of the game is sound, and shows pictures that there are', async () => {
  const { faults, warnings } = new ThemeCompiler(root).compile(await pictureNames());
  expect([...faults, ...warnings]).toEqual([]);
});

/** Parts of the kit that no screen uses so far. */
const spare = ['ComHSliderBarSkin2', 'CustomTabImageItemSkin2', 'CustomTabLeftImageItemSkin'];

test('every skin comes along with a script that names it: a name put together from parts would leave its screen empty in browsers', () => {
  const { theme, skins } = new ThemeCompiler(root).compile();
  const scripts = readdirSync(root + '/src', { recursive: true, encoding: 'utf8' }).filter(one => namingScripts.test(`src/${one}`));
  const named = new Set([theme, ...scripts.map(one => readFileSync(`${root}/src/${one}`, 'utf8'))].flatMap(wordsIn));
  for (const [name, code] of skins) for (const word of wordsIn(code)) if (word !== name) named.add(word);
  expect([...skins.keys()].filter(name => !named.has(name) && !spare.includes(name))).toEqual([]);
});

const compiler = new ThemeCompiler(root, ['src/engine', 'build/skins/fixture'], 'build/skins/fixture');

beforeAll(async () => {
  const { theme, skins, faults, warnings } = compiler.compile(['kit_json', 'card', 'star', 'press_up', 'press_down']);
  expect([...faults, ...warnings]).toEqual([]);
  addComponents(room);
  for (const one of [theme, ...skins.values()]) await runTheme(one);
});

/** The mail screen of the fixture, on a stage. */
function openMail() {
  const stage = new Stage(720, 1280);
  const mail = stage.addChild(new room.MailUi());
  stage.validateNow();
  return { stage, mail, part: <T>(id: string) => (mail as unknown as Record<string, T>)[id] };
}

test('parts are members by their ids, sized and placed as the skin says', () => {
  const { mail, part } = openMail();
  const back = part<Image>('back');
  expect([mail.width, mail.height, back.width, back.height, back.scale9Grid]).toEqual([600, 400, 600, 400, [4, 4, 8, 8]]);
  expect([mail.okBtn.width, mail.okBtn.x, mail.okBtn.y, mail.okBtn.label]).toEqual([300, 150, 320, '领取']);
  expect(mail.okBtn.labelDisplay!.text).toBe('领取');
  const texts = mail.children.filter(one => one instanceof Label).map(one => [one.text, one.textColor, one.size]);
  expect(texts.slice(0, 2)).toEqual([['', 0x7a2a1a, 30], ['一 & 二\n"三"', 0xfff2cc, 24]]);
});

test('repeated parts, cells of the game and layouts stand as told', () => {
  const { mail, part } = openMail();
  const cells = part<Group>('cells').children as unknown as room.ItemCell[];
  expect(cells.map(one => [one.iconImg.source, one.quality, one.x, one.y])).toEqual([
    ['assets/icon/101.png', 'rare', 230, 0], ['assets/icon/102.png', 'rare', 230, 110], ['assets/icon/103.png', 'rare', 230, 220],
  ]);
  expect([part('cell2'), cells[0].tip]).toEqual([cells[1], Component]);
  expect([part<Label>('fromLab').text, part<Label>('atLab').text]).toEqual(['寄件人', '时间']);
  expect(part<Group>('coinGp').getChildByName('icon')).toHaveProperty('source', 'assets/coin.png');
  expect(part<Group>('coinGp')).toMatchObject({ anchorOffsetX: 40, anchorOffsetY: 20, scaleX: .5, mask: part('back') });
  expect(mail.getChildByName('iconImg')).toBe(part<room.ItemCell>('spare').iconImg);
});

test('states change what they name and give it back', () => {
  const { stage, mail, part } = openMail();
  const seen = () => [mail.redImg!.visible, part<Label>('titleLab').size, mail.okBtn.label, mail.okBtn.enabled];
  expect(seen()).toEqual([false, 30, '领取', true]);
  mail.currentState = 'taken';
  expect(seen()).toEqual([false, 20, '已领取', false]);
  mail.currentState = 'unread';
  expect(seen()).toEqual([true, 30, '领取', true]);

  const [picture] = mail.okBtn.children as unknown as Image[];
  stage.touches.begin(300, 350);
  expect(picture.source).toBe('press_down');
  stage.touches.end(300, 350);
  expect(picture.source).toBe('press_up');
});

test('a bound member follows its component, also after the skin was built anew', () => {
  const { mail, part } = openMail();
  expect(part<Label>('kindLab').text).toBe('letters');
  mail.mail = { title: '第一封' };
  expect(mail.heading).toBe('第一封');
  mail.skinName = 'MailUiSkin';
  expect(mail.heading).toBe('第一封');
  mail.mail = { title: '第二封' };
  expect(mail.heading).toBe('第二封');
  mail.mail = undefined;
  expect(mail.heading).toBe('');
});

test('a component made by the program gets the skin of its class in the theme', () => {
  const button = new Button();
  button.label = '好';
  new Stage(720, 1280).addChild(button);
  expect([button.width, button.height, button.labelDisplay?.text]).toEqual([120, 60, '好']);
});

test.each([
  ['<Skin><Imag/></Skin>', 1, 'there is no component <Imag>. Did you mean Image?'],
  ['<Skin>\n<Image sorce="card"/></Skin>', 2, '<Image> has no sorce. Did you mean source?'],
  ['<Skin>\n\n<Image\n  id="a"\n  width="3"/></Skin>', 5, 'width is written w'],
  ['<Skin><Image x="left"/></Skin>', 1, 'x of <Image> is "left", but takes a number'],
  ['<Skin><Image visible="no"/></Skin>', 1, 'visible of <Image> is "no", but takes true or false'],
  ['<Skin><Image fillMode="repaet"/></Skin>', 1, 'fillMode of <Image> is "repaet", but takes scale or repeat. Did you mean repeat?'],
  ['<Skin><Label color="#fff2cc"/></Skin>', 1, '<Label> has no color. Did you mean textColor?'],
  ['<Skin><Image src="card"/></Skin>', 1, '<Image> has no src. It has source, grid, fillMode.'],
  ['<Skin><List dataProvider="card"/></Skin>', 1, 'dataProvider of <List> is "card", but takes what a member of the component holds: {name}'],
  ['<Skin><Label text="{data.name}!"/></Skin>', 1, 'text is "{data.name}!", but a {member} stands alone, without other text'],
  ['<Skin><Image source="{icon}" source.down="card"/></Skin>', 1, "source follows a member of the component, so it can't depend on states as well"],
  ['<Skin><Label style="titel"/></Skin>', 1, 'style of <Label> is "titel", but takes a text style of the theme. Did you mean title?'],
  ['<Skin><Button skin="PresSkin"/></Skin>', 1, 'skin of <Button> is "PresSkin", but takes a skin. Did you mean PressSkin?'],
  ['<Skin states="open">\n<Image alpha.opne="0"/></Skin>', 2, 'there is no state opne: name it in <Skin states="…">. Did you mean open?'],
  ['<Skin><Group mask="bakc"/><Image id="back"/></Skin>', 1, 'there is no part bakc in this skin. Did you mean back?'],
  ['<Skin><Group layout="pile 4 centre"/></Skin>', 1, "PileLayout can't take centre. Did you mean center?"],
  ['<Skin><ItemCell tip="MialUi"/></Skin>', 1, 'there is no class MialUi. Did you mean MailUi?'],
  ['<Skin><Group layout="pile gap=wide"/></Skin>', 1, 'gap of PileLayout is wide, but takes a number'],
  ['<Skin><Image id="a"/>\n<Image id="a"/></Skin>', 2, 'the id a stands twice: parts that are looked up in their group take name="a"'],
  ['<Skin><Image id="children"/></Skin>', 1, 'Component has a member children of its own: take another id, or name="children"'],
  ['<Skin><Image><Label/></Image></Skin>', 1, "<Image> can't hold parts"],
  ['<Skin>\n<Group>\n</Skin>', 3, "<Group> of line 2 isn't closed before </Skin>"],
  ['<Skin>\n<Label text="a < b"/></Skin>', 2, 'this tag can\'t be read: <Label text="a < b"/></Skin>'],
  ['<Skin>\n<Label>text</Label></Skin>', 2, 'texts stand in an attribute (text="…"): text'],
])('%s', (text, line, message) => {
  const [fault] = compileSkin('Some', text, compiler.world).faults;
  expect([fault?.line, fault?.message]).toEqual([line, message]);
});

test('a skin must fit the class that takes it', () => {
  const faultsOf = (text: string) => compileSkin('MailUiSkin', text, compiler.world).faults.map(one => one.message);
  expect(faultsOf('<Skin><Label id="titelLab" text="{mial.title}"/><Image id="okBtn"/></Skin>')).toEqual([
    'MailUi has no mial to follow. Did you mean mail?',
    'okBtn is made as <Image>, but MailUi declares it as Button',
    'MailUi needs a part titleLab (Label). Did you mean titelLab?',
  ]);
  expect(faultsOf('<Skin><Labl id="titleLab"/><Button id="okBtn" label="{heading}"/><Image id="kind"/></Skin>')).toEqual([
    'there is no component <Labl>. Did you mean Label?',
    'a skin can follow only what is set, not the getter or method heading of MailUi',
    'MailUi has a member kind of its own: take another id, or name="kind"',
  ]);
});

test('so must one that a class hands to its base', () => {
  expect(compileSkin('PressSkin', '<Skin><Label id="lableDisplay"/></Skin>', compiler.world).faults.map(one => one.message))
    .toEqual(['PressUi needs a part labelDisplay (Label). Did you mean lableDisplay?']);
});

test('an unknown picture is only a warning', () => {
  const { faults, warnings } = compileSkin('Some', '<Skin><Image source="crad"/><Image source="a/b.png"/></Skin>', compiler.world);
  expect([...faults, ...warnings].map(one => one.message)).toEqual(['there is no picture crad. Did you mean card?']);
});
