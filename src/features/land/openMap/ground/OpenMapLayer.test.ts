/*
 * Draws small maps as text, packs them into the binary format that OpenMapInfo reads, and checks
 * what it and OpenMapLayer make of them: refused files, overlapping loads, ways, and requests for
 * ground pictures. Tests that need a layer go through open, which puts the packed map into the
 * shared table of files and waits until the load reports success. The stubbed fetch answers from
 * that table, so a file has to be in it before it is asked for.
 */
import { zipSync } from 'fflate';
import { beforeEach, expect, test, vi } from 'vitest';
import { GameConfig } from '../../../../core/config/GameConfig.ts';
import { g, openRooms } from '../../../../core/g.ts';
import { endGame } from '../../../../engine/end.ts';
import { resources } from '../../../../engine/resources/ResourceManager.ts';
import { runLater } from '../../../../engine/ticker.ts';
import { SizeData } from '../../../../core/utils/geometry.ts';
import { ResMgr } from '../../../../res/ResMgr.ts';
import { MAPFLAG_MOVEABLE, OpenMapInfo } from './OpenMapInfo.ts';
import { OpenMapLayer } from './OpenMapLayer.ts';

/** A map's file, drawn with "." and "#". The picture of each cell is numbered by it, in folder 7. */
function fileOf(drawing: string[], { entry = 'griddata', width = drawing[0].length, height = drawing.length } = {}): ArrayBuffer {
  // Cells are stored row after row, 14 bytes each, so column x of row y has the number y * width +
  // x. The header takes width and height as given, even where they contradict the drawing; the
  // damaged maps below depend on that.
  const letters = [...drawing.join('')];
  const cells = new DataView(new ArrayBuffer(letters.length * 14));
  letters.forEach((letter, index) => {
    cells.setUint16(index * 14 + 2, index, true);
    cells.setUint16(index * 14 + 4, letter === '#' ? 0 : MAPFLAG_MOVEABLE, true);
    cells.setInt8(index * 14 + 6, 7);
  });
  const header = new DataView(new ArrayBuffer(52));
  header.setInt32(4, width, true);
  header.setInt32(8, height, true);
  // A second entry goes in front, so a reader that simply took the first one would get the wrong
  // bytes.
  const archive = zipSync({ 'other.txt': new Uint8Array(9), [entry]: new Uint8Array(cells.buffer) });
  return new Uint8Array([...new Uint8Array(header.buffer), ...archive]).buffer;
}

/** By their last names. */
let files: Record<string, ArrayBuffer | Promise<ArrayBuffer>>;

beforeEach(() => {
  endGame();
  openRooms({ ResMgr, GameConfig });
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  files = {};
  // The table is read at the moment of the request, so a test may replace it at will. A promise in
  // it holds the answer back until the test resolves it, and an unknown name gets a 404.
  vi.stubGlobal('fetch', async (address: string) => {
    const name = address.replace(/.*\//, '');
    return files[name] ? new Response(await files[name]) : new Response('', { status: 404 });
  });
});

async function open(drawing: string[], view = new SizeData(128, 128)): Promise<OpenMapLayer> {
  files['map.jmap'] = fileOf(drawing);
  // Each layer test uses the same file name, so whatever is held under that path is dropped before
  // the new drawing is asked for.
  resources.destroy(g.ResMgr.getResAbsolutePath('map.jmap'));
  const layer = new OpenMapLayer(view);
  expect(await new Promise(done => layer.syncInitMapInfo2('map.jmap', 'ground/', '', done))).toBe(true);
  return layer;
}

test('a damaged map is a failed load, and the one before stays', () => {
  const info = new OpenMapInfo();
  const whole = fileOf(['.#', '..']);
  expect(info.loadFromByte(whole)).toBe(true);
  // The sizes contradict the two cells in different ways. Height 2 asks for four cells, whereas -1
  // times -2 is exactly 2, so comparing the product with the number of cells would not expose the
  // negative size.
  const damaged = {
    'nothing': new ArrayBuffer(0),
    'cut off in its header': whole.slice(0, 20),
    'cut off in its cells': whole.slice(0, -40),
    'without cells': fileOf(['..'], { entry: 'grid' }),
    'with too few cells': fileOf(['..'], { height: 2 }),
    'of no size': fileOf(['..'], { width: 0 }),
    'of a negative size': fileOf(['..'], { width: -1, height: -2 }),
    'of an absurd size': fileOf(['..'], { width: 2 ** 31 - 1, height: 2 ** 31 - 1 }),
  };
  for (const [what, file] of Object.entries(damaged)) expect(info.loadFromByte(file), what).toBe(false);
  // These answers still come from the first map. Column 2 of row 0 would be cell 0 * 2 + 2, the
  // free first cell of the next row, so it is only refused if x is checked by itself.
  expect([[0, 0], [1, 0], [1, 1], [2, 0], [0, -1]].map(([x, y]) => info.canMove(x, y))).toEqual([true, false, true, false, false]);
  expect([info.getTileName(1, 1), info.getTileName(2, 0)]).toEqual(['007/00003.jpg', '']);
});

test('of two maps that are asked for at once the later counts, whichever comes first', async () => {
  let letGo: (file: ArrayBuffer) => void = () => {};
  files = { 'slow.jmap': new Promise(done => letGo = done), 'fast.jmap': fileOf(['...']) };
  const info = new OpenMapInfo();
  const slow = new Promise(done => info.loadFromRemote2('slow.jmap', done));
  const fast = new Promise(done => info.loadFromRemote2('fast.jmap', done));
  // Both answers arrive while the slow file is still held back: an overtaken request is reported
  // as failed at once, not when its file comes.
  expect([await slow, await fast]).toEqual([false, true]);
  letGo(fileOf(['.....']));
  // Gives the late file time to be processed; if it still counted, the width would now be 5.
  await new Promise(setImmediate);
  expect(info.getWidth()).toBe(3);
});

test.each([
  { what: 'in plain sight', map: ['....', '....'], to: [100, 50], way: [[100, 50]] },
  { what: 'round a wall, the destination first', map: ['.#.', '.#.', '...'], to: [90, 10], way: [[90, 10], [80, 48], [48, 80], [16, 48]] },
  { what: 'towards a rock, as far as one can see', map: ['...#'], to: [110, 10], way: [[64, 0]] },
  { what: 'towards a rock close by', map: ['.#..'], to: [40, 10], way: undefined },
  { what: 'to where nobody can go', map: ['.#..'], to: [110, 10], way: undefined },
  { what: 'out of the map', map: ['..'], to: [999, 10], way: [[32, 0]] },
])('a way $what', async ({ map, to: [x, y], way }) => {
  const layer = await open(map);
  // Bends are middles of cells: column 1, row 2 gives 1.5 * 32 = 48 and 2.5 * 32 = 80. A way that
  // stops short of a blocked goal ends at the upper left corner of the last free cell instead,
  // such as 64, 0 for column 2.
  expect(layer.getWalkPath(10, 10, x, y)?.map(point => [point.x, point.y])).toEqual(way);
});

test('only the ground around the camera is loaded, and a piece more whither it goes; the camera stays within the map', async () => {
  const layer = await open(Array.from({ length: 20 }, () => '.'.repeat(20)));
  // The requests are only recorded and stay unanswered.
  const spy = vi.spyOn(g.ResMgr, 'loadGameRemoteRes').mockImplementation(() => {});
  // Moving the camera merely books a drawing, which runLater carries out. Clearing the spy first
  // leaves just the pictures that this move added.
  const shownAfter = (x: number, y: number) => {
    spy.mockClear();
    layer.moveCamera(x, y);
    runLater();
    return spy.mock.calls.map(([path]) => path);
  };
  // Two columns and rows of pictures fill the view; each covers 2 × 2 cells.
  expect(shownAfter(0, 0)).toEqual(['ground/007/00000.jpg', 'ground/007/00002.jpg', 'ground/007/00040.jpg', 'ground/007/00042.jpg']);
  // The camera went from 64 to 128, so columns 1 and 2 are in view and column 3 is fetched ahead.
  // Column 1 was there already and is not asked for again. Sorting puts the names into the order
  // of the requests, row by row.
  expect(shownAfter(128, 64)).toEqual(['ground/007/00004.jpg', 'ground/007/00044.jpg', 'ground/007/00006.jpg', 'ground/007/00046.jpg'].sort());
  shownAfter(9999, 9999);
  // The map is 20 * 32 = 640 pixels wide and half a view is 64, so the camera stops at 576 and the
  // layer lies at 64 - 576 = -512.
  expect([layer.getCurCameraPos(), layer.getMapMovePos()]).toEqual([{ x: 576, y: 576 }, { x: -512, y: -512 }]);
});
