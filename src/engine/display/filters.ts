import { AlphaFilter, ColorMatrixFilter as PixiFilter } from 'pixi.js';

/**
 * Recolours what it is set on, by four rows of five numbers: how much of the old red, green, blue and alpha goes into
 * the new red, green, blue and alpha, and what is added (1 being full).
 */
export class ColorMatrixFilter extends PixiFilter {
  constructor(matrix: readonly number[]) {
    super({ resolution: 'inherit' });
    this.matrix = [...matrix] as PixiFilter['matrix'];
  }

  /** Without WebGL only grey can be had: where red, green and blue become the same. */
  getCanvasFilterString(): string {
    const [red, green, blue] = [0, 5, 10].map(start => this.matrix.slice(start, start + 5).join());
    return red === green && green === blue ? 'grayscale(1)' : '';
  }
}

/** For what can't be used right now. One for all: a filter may sit on any number of objects. */
export const greyFilter = new ColorMatrixFilter([
  .3, .6, 0, 0, 0,
  .3, .6, 0, 0, 0,
  .3, .6, 0, 0, 0,
  0, 0, 0, 1, 0,
]);

/** Fades what it is set on as one picture: with `alpha` alone, what lies behind its parts would shine through them. */
export class FadeFilter extends AlphaFilter {
  constructor(alpha: number) {
    super({ alpha, resolution: 'inherit' });
  }

  getCanvasFilterString(): string {
    return `opacity(${this.alpha})`;
  }
}
