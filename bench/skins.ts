/** A screen of 200 parts, 60 labels among them: built, put on the stage and laid out. */
import '../test/environment.ts';
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { runTheme } from '../build/skins/run.ts';
import { ThemeCompiler } from '../build/skins/theme.ts';
import { Stage } from '../src/engine/Stage.ts';
import { Component } from '../src/engine/ui/Component.ts';

/** How many skins there are that were never built. */
const fresh = 200;

/** Ten rows of twenty parts. */
const screen = (name: number) => `<Skin w="720" h="1280" states="done">
  <Group repeat="0-9" id="row$" x="20" y="1$0" w="680" h="110">
    <Image source="a/card.png" w="100%" h="100%"/>
    <Image repeat="1-9" name="star$" source="a/star.png" x="$0" bottom="8" visible.done="true"/>
    <Label repeat="0-5" text="${name}号 龙魂珠$" x="1$0" y="12" size="22" textColor="#4b3524"/>
    <Group right="10" cy="0" w="200" h="60">
      <Image source="a/button.png" w="100%" h="100%"/>
      <Image source="a/icon.png" cx="0" cy="0"/>
    </Group>
  </Group>
</Skin>`;

const folder = mkdtempSync(join(tmpdir(), 'skins'));
mkdirSync(join(folder, 'eui_skins'));
for (let i = 0; i < fresh; i++) writeFileSync(join(folder, `eui_skins/Screen${i}.xml`), screen(i));
const { code, faults } = new ThemeCompiler(resolve(import.meta.dirname, '..'), ['src/engine'], folder).compile();
rmSync(folder, { recursive: true });
if (faults.length) throw new Error(faults[0]);
await runTheme(code);

const stage = new Stage(720, 1280);

function show(name: string) {
  const screen = new Component();
  screen.skinName = name;
  stage.addChild(screen);
  stage.validateNow();
  stage.removeChild(screen);
}

let next = 0;

export default [
  { name: 'a new screen of 200 parts', run: () => show(`Screen${next++ % fresh}`), most: 10 },
  { name: 'a screen of 200 parts shown again', run: () => show('Screen0'), most: 2 },
];
