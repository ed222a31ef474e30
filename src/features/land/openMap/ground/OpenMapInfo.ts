import { unzipSync } from 'fflate';
import { g } from '../../../../core/g.ts';
import { ByteArray } from '../../../../engine/bytes.ts';
import type { ResourceType } from '../../../../engine/formats.ts';
import { warn } from '../../../../engine/warn.ts';
import { type MapData, readMap } from '../../scene/MapData.ts';

/** What a cell's flags say: one can walk there; it is shielded. */
export const MAPFLAG_MOVEABLE = 0x8000;
export const MAPFLAG_SHIELD = 0x4000;

/** So many cells are more than any map has. */
const mostCells = 1_000_000;
/** Bytes: the file's own fields, before the archive with the cells; and a cell. */
const headerSize = 52;
const cellSize = 14;
/** Where the fields of a cell that are used begin. */
const [ftImg, flag, objRoot] = [2, 4, 6];

/** The cells of a large map: where one can walk, and which picture lies there. */
export class OpenMapInfo {
  /** The description of a map that came as JSON; it has no cells. */
  mapData?: MapData;
  private width = 0;
  private height = 0;
  private cells = new DataView(new ArrayBuffer(0));
  /** Hears whether the map has come that was asked for last. */
  private m_syncCb?: (isThere: boolean) => void;

  getWidth(): number {
    return this.width;
  }

  getHeight(): number {
    return this.height;
  }

  // ---- reading

  /** Reads a map that is loaded already. */
  loadFromRes(name: string): boolean {
    return this.loadFromByte(g.ResMgr.getDefaultRes<ArrayBuffer>(name));
  }

  loadFromRemote2(url: string, done: (isThere: boolean) => void): void {
    this.load(url, 'binary', done, content => this.loadFromByte(content));
  }

  loadFromRemote(url: string, done: (isThere: boolean) => void): void {
    this.load(url, 'json', done, content => {
      const map = readMap(content);
      if (map) this.mapData = map;
      return !!map;
    });
  }

  /** Of two that are asked for at once, the later counts. */
  private load(url: string, type: ResourceType, done: (isThere: boolean) => void, read: (content: any) => boolean) {
    this.m_syncCb?.(false);
    const callback = this.m_syncCb = (isThere: boolean) => done(isThere);
    g.ResMgr.loadUrlRes(url, type, content => {
      if (this.m_syncCb !== callback) return;
      this.m_syncCb = undefined;
      callback(read(content));
    });
  }

  /** Keeps the map before if the file can't be used. */
  loadFromByte(file = new ArrayBuffer(0)): boolean {
    try {
      const bytes = new ByteArray(new Uint8Array(file));
      // The version comes first.
      bytes.position = 4;
      const [width, height] = [bytes.readInt32(), bytes.readInt32()];
      const cells = readCells(bytes.bytes.subarray(headerSize), width, height);
      Object.assign(this, { width, height, cells });
      return true;
    } catch (error) {
      warn(`a map can't be used (${(error as Error).message})`);
      return false;
    }
  }

  // ---- the cells

  canMove(x: number, y: number): boolean {
    return this.hasFlag(x, y, MAPFLAG_MOVEABLE);
  }

  isShield(x: number, y: number): boolean {
    return this.hasFlag(x, y, MAPFLAG_SHIELD);
  }

  private hasFlag(x: number, y: number, wanted: number): boolean {
    return this.isInside(x, y) && (this.cells.getUint16(this.placeOf(x, y) + flag, true) & wanted) !== 0;
  }

  /** The picture that lies there: "003/00012.jpg"; none outside. */
  getTileName(x: number, y: number): string {
    if (!this.isInside(x, y)) return '';
    const cell = this.placeOf(x, y);
    const folder = this.cells.getInt8(cell + objRoot);
    const picture = this.cells.getUint16(cell + ftImg, true);
    return `${folder < 0 ? `00${folder}` : `${folder}`.padStart(3, '0')}/${`${picture}`.padStart(5, '0')}.jpg`;
  }

  private isInside(x: number, y: number): boolean {
    return x >= 0 && y >= 0 && x < this.width && y < this.height;
  }

  private placeOf(x: number, y: number): number {
    return (y * this.width + x) * cellSize;
  }
}

/** Row by row. Unpacks no more than a map can have, whatever the archive holds. */
function readCells(archive: Uint8Array, width: number, height: number): DataView {
  const size = width * height * cellSize;
  if (width <= 0 || height <= 0 || width * height > mostCells) throw new Error(`it has ${width} × ${height} cells`);
  const { griddata } = unzipSync(archive, {
    filter: ({ name, originalSize }) => name === 'griddata' && originalSize >= size && originalSize <= mostCells * cellSize,
  });
  if (!griddata || griddata.length < size) throw new Error('it lacks cells');
  return new DataView(griddata.buffer, griddata.byteOffset, size);
}
