/** A screen of 200 parts, 60 labels among them: built from its skin, laid out and drawn. */
import { Texture } from 'pixi.js';
import type { Classes, Member } from '../build/skins/classes.ts';
import { compileSkin } from '../build/skins/compile.ts';
import { setAssetAdapter } from '../src/engine/assets.ts';
import { Group } from '../src/engine/display/Group.ts';
import { Image } from '../src/engine/display/Image.ts';
import { openStage } from '../src/engine/Stage.ts';
import { Label } from '../src/engine/text/Label.ts';
import { Component } from '../src/engine/ui/Component.ts';
import { addSkins } from '../src/engine/ui/skins.ts';
import type { Bench } from './kinds.ts';

/** How many skins there are that were never built. */
const fresh = 200;
const word = () => String.fromCharCode(...Array.from({ length: 4 }, () => 0x4e00 + Math.floor(Math.random() * 3000)));

const label = (size: number, i: number) =>
  `<Label text="${word()}$" x="${i}10" y="12" size="${size + i % 3 * 3}" stroke="${i % 2 * 2}" textColor="#4b3524"/>`;

/** Ten rows of twenty parts, their texts in sizes that the browser hasn't painted yet. */
const text = (size: number) => `<Skin w="720" h="1280" states="done">
  <Group repeat="0-9" id="row$" x="20" y="1$0" w="680" h="110">
    <Image source="card" w="100%" h="100%"/>
    <Image repeat="1-9" name="star$" source="star" x="$0" bottom="8" visible.done="true"/>
    ${[0, 1, 2, 3, 4, 5].map(i => label(size, i)).join('')}
    <Group right="10" cy="0" w="200" h="60">
      <Image source="button" w="100%" h="100%"/>
      <Image source="icon" cx="0" cy="0"/>
    </Group>
  </Group>
</Skin>`;

/** What the compiler has to know of the three classes; reading it from their sources takes a file system. */
const members = new Map<string, Member>();
const numbers = ['x', 'y', 'width', 'height', 'right', 'bottom', 'horizontalCenter', 'verticalCenter', 'percentWidth', 'percentHeight',
  'size', 'stroke', 'textColor'];
for (const name of numbers) members.set(name, { kind: { is: 'number' } });
for (const name of ['name', 'text', 'source']) members.set(name, { kind: { is: 'text' } });
members.set('visible', { kind: { is: 'boolean' } });
const yes = () => true;
const classes = { all: [], chain: () => [], members: () => members, isComponent: yes, isPublished: yes, descends: yes } as unknown as Classes;
const world = { classes, skins: new Set<string>(), styles: new Set<string>(), componentSkins: {}, hosts: new Map(), imports: yes };

for (let i = 0; i < fresh; i++) {
  const { code, faults: [fault] } = compileSkin(`Screen${i}`, text(18 + i / 7), world);
  if (fault) throw fault;
  addSkins({ [`Screen${i}`]: new Function('Group', 'Image', 'Label', `return host => {${code}}`)(Group, Image, Label) });
}
setAssetAdapter({ getAsset: (source, callback, owner) => callback.call(owner, Texture.WHITE, source) });
const stage = await openStage(document.body);

function show(name: string) {
  const screen = new Component();
  screen.skinName = name;
  stage.addChild(screen);
  stage.frame();
  stage.removeChild(screen);
}

let next = 0;

export default [
  { name: 'a new screen of 200 parts', run: () => show(`Screen${next++ % fresh}`), most: 50 },
  { name: 'a screen of 200 parts shown again', run: () => show('Screen0'), most: 20 },
] satisfies Bench[];
