/** What the running game still holds in the graphics card's memory; for the benchmarks that play in its page. */
import { pixi } from '../../src/engine/display/DisplayObject.ts';
import { liveTextures } from '../../src/engine/display/textures.ts';
import { clock } from '../../src/engine/ticker.ts';
import { stage } from '../../src/main.ts';

export const frames = async (count: number): Promise<void> => {
  for (let i = 0; i < count; i++) await new Promise(requestAnimationFrame);
};

/** How many textures there are once all that was let go has been freed. */
export async function texturesLeft(): Promise<number> {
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
  return liveTextures(pixi(stage!).renderer).length;
}
