/** What can be walked on. */
export interface Ground {
  canMove(x: number, y: number): boolean;
}

/** How far one comes on a straight line: the last cell, and whether the line ends there. */
export interface Reach {
  isThrough: boolean;
  x: number;
  y: number;
}

/** Walks from a point straight to another, through every cell that the line touches. Points count in cells. The first cell isn't asked. */
export function isAbleToThrough(ground: Ground, fromX: number, fromY: number, toX: number, toY: number): Reach {
  const slope = fromX === toX ? 0 : (toY - fromY) / (toX - fromX);
  const [stepX, stepY] = [toX > fromX ? 1 : -1, toY > fromY ? 1 : -1];
  const reach = { isThrough: false, x: Math.floor(fromX), y: Math.floor(fromY) };
  /** Within a column. */
  const goToRow = (row: number) => {
    while ((row - reach.y) * stepY > 0) {
      if (!ground.canMove(reach.x, reach.y + stepY)) return false;
      reach.y += stepY;
    }
    return true;
  };
  for (const end = Math.floor(toX); reach.x !== end; reach.x += stepX) {
    const border = stepX > 0 ? reach.x + 1 : reach.x;
    if (!goToRow(Math.floor(toY + slope * (border - toX))) || !ground.canMove(reach.x + stepX, reach.y)) return reach;
  }
  reach.isThrough = goToRow(Math.floor(toY));
  return reach;
}
