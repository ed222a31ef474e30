/** The side of the memory benchmark that runs in the page, beside the game: twenty screens that hold what screens usually hold. */
import { g } from '../../src/core/g.ts';
import { mapClass } from '../../src/core/view/ViewConst.ts';
import { ViewUiBase } from '../../src/core/view/ViewUiBase.ts';
import { EResHttpItemType } from '../../src/core/lists/NResMgrConst.ts';
import { register } from '../../src/core/registry.ts';
import { CustomImage } from '../../src/ui/parts/CustomImage.ts';
import { frames, texturesLeft } from './used.ts';

const names = Array.from({ length: 20 }, (_, index) => `benchScreen${index}`);

/** A window with icons, a figure and an effect. */
class BenchScreen extends ViewUiBase {
  constructor() {
    super();
    this.aSkCplLit();
    this.skinName = 'SystemSettingSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const own = names.indexOf(this.m_viewName);
    for (let i = 0; i < 12; i++) this.addChild(new CustomImage()).loadRemoteIcon(`item/${own * 5 + i}.png`);
    const figure = g.GlobalCtrl.getDb('hero/105020');
    figure.playAni('stand');
    const effect = g.GlobalCtrl.getAnimation(1000176, EResHttpItemType.uiEft);
    effect.playAni(-1);
    for (const one of [figure, effect]) this.addChild(one);
  }
}

register('BenchScreen', BenchScreen);
for (const name of names) (mapClass as Map<string, string>).set(name, 'BenchScreen');

async function openAndCloseAll(rounds: number) {
  for (let round = 0; round < rounds; round++) {
    for (const [index, name] of names.entries()) {
      g.ViewMgr.showView(name, [`../icon/hero1/wj_bz_bench${index}.jpg`]);
      await frames(2);
      while (!g.ViewMgr.getViewByName(name)) await frames(1);
      g.ViewMgr.closeView(name);
    }
  }
}

/** Opens and closes all so many times, and answers how many textures there are afterwards. */
export async function texturesAfter(rounds: number): Promise<number> {
  await openAndCloseAll(rounds);
  return texturesLeft();
}
