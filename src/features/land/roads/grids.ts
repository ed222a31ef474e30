/** The shapes that a road grid can have: where the cells of each lie. */
import { Point, RoadNode } from './RoadNode.ts';

/** Converts between pixels, a grid's own axes ("world") and the columns and rows of the road data ("derect"). */
export interface IMapRoad {
  getNodeByPixel(x: number, y: number): RoadNode;
  getNodeByDerect(dx: number, dy: number): RoadNode;
  getNodeByWorldPoint(cx: number, cy: number): RoadNode;
  getWorldPointByPixel(x: number, y: number): Point;
  getPixelByWorldPoint(cx: number, cy: number): Point;
  getDerectByPixel(x: number, y: number): Point;
  getDerectByWorldPoint(cx: number, cy: number): Point;
  getPixelByDerect(dx: number, dy: number): Point;
}

/** The rows and columns of a grid, the size of a cell, and the whole pixels of half a cell. */
export type GridSizes = [rows: number, columns: number, width: number, height: number, halfWidth: number, halfHeight: number];

abstract class Grid implements IMapRoad {
  protected declare readonly columns: number;
  protected declare readonly width: number;
  protected declare readonly height: number;
  protected declare readonly halfWidth: number;
  protected declare readonly halfHeight: number;

  /**
   * The number of rows is passed over by the empty place in the pattern, since no conversion needs
   * it.
   */
  constructor(...[, columns, width, height, halfWidth, halfHeight]: GridSizes) {
    Object.assign(this, { columns, width, height, halfWidth, halfHeight });
  }

  abstract getWorldPointByPixel(x: number, y: number): Point;
  abstract getPixelByWorldPoint(cx: number, cy: number): Point;
  abstract getDerectByPixel(x: number, y: number): Point;
  abstract getDerectByWorldPoint(cx: number, cy: number): Point;
  abstract getPixelByDerect(dx: number, dy: number): Point;

  /**
   * The node gets the centre of the cell as px and py, not the pixel that was asked for: among
   * squares of 64 by 32, 100, 50 gives 96, 48.
   */
  getNodeByPixel(x: number, y: number): RoadNode {
    const world = this.getWorldPointByPixel(x, y);
    return nodeAt(this.getPixelByWorldPoint(world.x, world.y), world, this.getDerectByPixel(x, y));
  }

  /**
   * Goes through the centre pixel to find the world point, so getPixelByDerect must return a place
   * inside the cell.
   */
  getNodeByDerect(dx: number, dy: number): RoadNode {
    const pixel = this.getPixelByDerect(dx, dy);
    return nodeAt(pixel, this.getWorldPointByPixel(pixel.x, pixel.y), new Point(dx, dy));
  }

  getNodeByWorldPoint(cx: number, cy: number): RoadNode {
    const { x, y } = this.getPixelByWorldPoint(cx, cy);
    return this.getNodeByPixel(x, y);
  }
}

const nodeAt = (pixel: Point, world: Point, derect: Point): RoadNode => Object.assign(new RoadNode(), {
  px: pixel.x, py: pixel.y, cx: world.x, cy: world.y, dx: derect.x, dy: derect.y,
});

/** Squares, or oblongs, in rows. */
export class MapRoad90Angle extends Grid {
  /**
   * The left and upper edges belong to a cell, the right and lower ones to the next: with a width
   * of 64, x = 63 is in column 0 and x = 64 in column 1.
   */
  getWorldPointByPixel(x: number, y: number): Point {
    return new Point(Math.floor(x / this.width), Math.floor(y / this.height));
  }

  getPixelByWorldPoint(cx: number, cy: number): Point {
    // halfWidth is rounded down and taken off the far edge, so an odd size puts the centre on the
    // upper side: a width of 5 gives 5 - 2 = 3.
    return new Point(Math.floor((cx + 1) * this.width - this.halfWidth), Math.floor((cy + 1) * this.height - this.halfHeight));
  }

  getDerectByPixel(x: number, y: number): Point {
    return this.getWorldPointByPixel(x, y);
  }

  getDerectByWorldPoint(cx: number, cy: number): Point {
    return new Point(cx, cy);
  }

  getPixelByDerect(dx: number, dy: number): Point {
    return this.getPixelByWorldPoint(dx, dy);
  }
}

/** Diamonds: their own axes run down to the right and down to the left; every other row of the data is shifted by half a cell. */
export class MapRoad45Angle extends Grid {
  getWorldPointByPixel(x: number, y: number): Point {
    // Measured in cells from the top corner of the first diamond. For the pixel 96, 16 and cells
    // of 64 by 32, across is 1 and down .5, so cx is ceil(1.5) - 1 = 1 and, with 10 columns, cy is
    // 9 - ceil(.5) = 8.
    const [across, down] = [x / this.width - .5, y / this.height];
    return new Point(Math.ceil(across + down) - 1, this.columns - 1 - Math.ceil(across - down));
  }

  /**
   * Undoes getWorldPointByPixel. The shift by columns - 1, which keeps cy from going below 0
   * within the road data, is taken off first: for 1, 8 and 10 columns offset is -1, so x is 3 * 32
   * = 96 and y is 1 * 16 = 16.
   */
  getPixelByWorldPoint(cx: number, cy: number): Point {
    const offset = cy - (this.columns - 1);
    return new Point(Math.floor((cx + 1 - offset) * this.halfWidth), Math.floor((cx + 1 + offset) * this.halfHeight));
  }

  getDerectByPixel(x: number, y: number): Point {
    const world = this.getWorldPointByPixel(x, y);
    // The bounding boxes of neighbouring diamonds overlap, so the data position is read from the
    // centre and not from the pixel itself.
    const centre = this.getPixelByWorldPoint(world.x, world.y);
    // Centres of odd rows lie on whole multiples of the width, hence ceil - 1: x = 64 with a width
    // of 64 is column 0, where floor would say 1.
    return new Point(Math.ceil(centre.x / this.width) - 1, Math.floor(centre.y / this.halfHeight) - 1);
  }

  getDerectByWorldPoint(cx: number, cy: number): Point {
    const offset = cy - (this.columns - 1);
    // A step along either axis goes down one row, so the row is the sum. For 1, 9 with 10 columns
    // offset is 0, which gives column floor(1 / 2) = 0 and row 1.
    return new Point(Math.floor((cx - offset) / 2), cx + offset);
  }

  getPixelByDerect(dx: number, dy: number): Point {
    const odd = dy % 2;
    // Even rows have their centre at half a width, odd ones at a full width: with cells of 64 by
    // 32, 1, 0 lies at 96, 16 and 0, 1 at 64, 32.
    return new Point(Math.floor((dx + odd) * this.width + (1 - odd) * this.halfWidth), Math.floor((dy + 1) * this.halfHeight));
  }
}

/** Hexagons with flat tops, in columns; every other one lies half a cell lower. */
export class MapRoadHoneycomb extends Grid {
  getWorldPointByPixel(x: number, y: number): Point {
    // Bands are a quarter of a cell wide and columns three bands apart. With a width of 64, x = 50
    // is in band 3 and so at first taken for column 1.
    const band = Math.floor(x / (this.width / 4));
    const column = Math.floor(band / 3);
    // Odd columns start half a cell lower, so the strip above them becomes row -1, and nothing
    // higher goes below that.
    const row = column % 2 ? Math.max(-1, Math.floor(y / this.height - .5)) : Math.floor(y / this.height);
    // Only in every third band the slanted sides of two columns interlock.
    if (band % 3 || this.isInside(column, row, x, y)) return new Point(column, row);
    // The pixel is beyond the slanted side, so it belongs to the column on the left, which is
    // shifted by half a cell against this one. Two of its cells come into question; if it isn't in
    // the first, it must be in the second.
    const [first, second] = column % 2 ? [row, row + 1] : [row - 1, row];
    return new Point(column - 1, this.isInside(column - 1, first, x, y) ? first : second);
  }

  /** Asks for the slanted sides only. */
  private isInside(cx: number, cy: number, x: number, y: number): boolean {
    const centre = this.getPixelByWorldPoint(cx, cy);
    const slope = 2 * this.height / this.width;
    // The hexagon is half a width wide on either side at its middle and narrows to a quarter at
    // its top and bottom. With 64 by 56 the slope is 1.75, so 28 above the centre 32 - 28 / 1.75 =
    // 16 pixels are left. Top and bottom edges aren't tested, so the caller has to choose fitting
    // rows.
    return this.width / 2 - Math.abs(x - centre.x) >= Math.abs(y - centre.y) / slope;
  }

  getPixelByWorldPoint(cx: number, cy: number): Point {
    const { x, y } = this.getPixelByDerect(cx, cy);
    return new Point(Math.floor(x), Math.floor(y));
  }

  getDerectByPixel(x: number, y: number): Point {
    return this.getWorldPointByPixel(x, y);
  }

  getDerectByWorldPoint(cx: number, cy: number): Point {
    return new Point(cx, cy);
  }

  getPixelByDerect(dx: number, dy: number): Point {
    // Not rounded, unlike getPixelByWorldPoint. For 1, 0 and cells of 64 by 56, x is 5 / 4 * 64 =
    // 80 and y is (0 + .5 * 2) * 56 = 56.
    return new Point((2 + 3 * dx) / 4 * this.width, (dy + .5 * (1 + dx % 2)) * this.height);
  }
}

/** Hexagons with pointed tops, in rows: the other honeycomb with x and y exchanged. */
export class MapRoadHoneycomb2 implements IMapRoad {
  private readonly inner: MapRoadHoneycomb;

  constructor(...sizes: GridSizes) {
    // The sizes go on unexchanged: width is measured from point to point, which here is down the
    // map, and height across it.
    this.inner = new MapRoadHoneycomb(...sizes);
  }

  getNodeByPixel(x: number, y: number): RoadNode {
    return transposedNode(this.inner.getNodeByPixel(y, x));
  }

  getNodeByDerect(dx: number, dy: number): RoadNode {
    return transposedNode(this.inner.getNodeByDerect(dy, dx));
  }

  getNodeByWorldPoint(cx: number, cy: number): RoadNode {
    return transposedNode(this.inner.getNodeByWorldPoint(cy, cx));
  }

  getWorldPointByPixel(x: number, y: number): Point {
    return transposedPoint(this.inner.getWorldPointByPixel(y, x));
  }

  getPixelByWorldPoint(cx: number, cy: number): Point {
    return transposedPoint(this.inner.getPixelByWorldPoint(cy, cx));
  }

  getDerectByPixel(x: number, y: number): Point {
    return transposedPoint(this.inner.getDerectByPixel(y, x));
  }

  getDerectByWorldPoint(cx: number, cy: number): Point {
    return transposedPoint(this.inner.getDerectByWorldPoint(cy, cx));
  }

  getPixelByDerect(dx: number, dy: number): Point {
    return transposedPoint(this.inner.getPixelByDerect(dy, dx));
  }
}

const transposedPoint = ({ x, y }: Point) => new Point(y, x);

const transposedNode = (node: RoadNode): RoadNode => {
  // All six values are read before Object.assign writes into the same node. Changing it in place
  // is harmless, as the inner grid makes a new node for each call.
  const { px, py, cx, cy, dx, dy } = node;
  return Object.assign(node, { px: py, py: px, cx: cy, cy: cx, dx: dy, dy: dx });
};
