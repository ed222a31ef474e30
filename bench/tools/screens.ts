/** The side of the memory benchmark that runs in the page, beside the game: twenty screens that hold what screens usually hold. */
import { g } from '../../src/core/g.ts';
import { mapClass } from '../../src/core/view/ViewConst.ts';
import { ViewUiBase } from '../../src/core/view/ViewUiBase.ts';
import { liveTextures } from '../../src/engine/display/textures.ts';
import { pixi } from '../../src/engine/display/DisplayObject.ts';
import { clock } from '../../src/engine/ticker.ts';
import { stage } from '../../src/main.ts';
import { EResHttpItemType } from '../../src/registry/NResMgrConst.ts';
import { register } from '../../src/registry/registry.ts';
import { CustomImage } from '../../src/ui/parts/CustomImage.ts';

declare const gc: () => void;

const names = Array.from({ length: 20 }, (_, index) => `benchScreen${index}`);
const frames = async (count: number) => {
  for (let i = 0; i < count; i++) await new Promise(requestAnimationFrame);
};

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

/** What lies in memory once all that was let go has been freed. */
async function used(): Promise<{ kilobytes: number; textures: number }> {
  const { now } = clock;
  for (let minute = 1; minute <= 10; minute++) {
    clock.now = () => now() + minute * 60_000;
    await frames(3);
  }
  // PixiJS keeps for a minute what it no longer draws.
  const { gc: collector } = pixi(stage!).renderer;
  const { maxUnusedTime } = collector;
  collector.maxUnusedTime = 0;
  collector.run();
  collector.maxUnusedTime = maxUnusedTime;
  await frames(3);
  gc();
  const { usedJSHeapSize } = (performance as any).memory;
  return { kilobytes: usedJSHeapSize / 1024, textures: liveTextures(pixi(stage!).renderer).length };
}

/** How much more is used after fifty rounds than after ten: by then the browser has compiled most of what runs. */
export async function growth(): Promise<{ kilobytes: number; textures: number }> {
  await openAndCloseAll(10);
  const before = await used();
  await openAndCloseAll(40);
  const after = await used();
  return { kilobytes: after.kilobytes - before.kilobytes, textures: after.textures - before.textures };
}
