/** The side of the way in's benchmark that runs in the built page, beside the game. */
import { g } from '../../src/core/g.ts';
import type { EditableText } from '../../src/engine/text/EditableText.ts';
import { stage } from '../../src/main.ts';
import { findPart } from '../../test/parts.ts';

const pause = (ms: number) => new Promise(done => setTimeout(done, ms));

async function until(happened: () => unknown): Promise<void> {
  while (!happened()) await pause(10);
}

/** A new player logs in, and taps 进入仙山 a second after the login has shown. Answers after how many seconds he sees the city. */
export async function goIn(): Promise<number> {
  await until(() => findPart(stage!, 'loginUi', 'input'));
  const second = pause(1000);
  (findPart(stage!, 'loginUi', 'input') as EditableText).text = '云中鹤';
  findPart(stage!, 'loginUi', 'loginBtn')!.dispatchEventWith('tap');
  await until(() => findPart(stage!, 'selectServerUi', 'cp4') && g.LoginCtrl.m_curSelectServerData);
  await second;
  const start = performance.now();
  findPart(stage!, 'selectServerUi', 'cp4')!.dispatchEventWith('tap');
  await until(() => findPart(stage!, 'cityMainUi') && !stage!.showsOldPicture);
  return (performance.now() - start) / 1000;
}
