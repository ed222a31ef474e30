/*
 * Checks each land's road grid by building the map with `mapOf`, reading it back through `readMap`
 * and setting up a path finder on it. The map items give the places, entrance first and then the
 * clearings in order, and the walk from place to place relies on that order.
 */
import { expect, test } from 'vitest';
import { PathFindingAgent } from '../../../src/features/land/roads/PathFindingAgent.ts';
import { PathLog } from '../../../src/features/land/roads/PathLog.ts';
import { readMap } from '../../../src/features/land/scene/MapData.ts';
import { mapOf } from './ground.ts';
import { lands } from './lands.ts';

PathLog.setLogEnable(false);

test.each(Object.values(lands))('$name: groups find room at every clearing, and get there by the roads', land => {
  const map = readMap(JSON.parse(JSON.stringify(mapOf(land))))!;
  const agent = new PathFindingAgent();
  agent.init(map);
  const valueAt = (x: number, y: number) => agent.getRoadNodeByPixel(x, y)?.value;
  const places = map.mapItems.map(({ x, y }) => [x, y]);
  for (const [x, y] of places) {
    for (let right = -140; right <= 140; right += 20) {
      for (let down = -140; down <= 140; down += 20) expect(valueAt(x + right, y + down), `${x + right},${y + down}`).toBe(0);
    }
    // What tall phones show of the window at the land's right edge.
    expect(x + 150).toBeLessThan(map.mapWidth - 130);
  }
  // Closes the tour: from the last clearing back to the first, not to the entrance. Dropping the
  // first entry below lines `index` up with the place before, so `round[index]` is where each leg
  // starts.
  const round = [...places, places[1]];
  for (const [index, [x, y]] of round.slice(1).entries()) {
    const [fromX, fromY] = round[index];
    const path = agent.seekPath(fromX, fromY, x, y);
    expect(path.at(-1)).toBe(agent.getRoadNodeByPixel(x, y));
    // No way round the whole land.
    const length = path.slice(1).reduce((sum, node, step) => sum + Math.hypot(node.px - path[step].px, node.py - path[step].py), 0);
    expect(length).toBeLessThan(1.9 * Math.hypot(x - fromX, y - fromY));
  }
});
