import { AlphaFilter, ColorMatrixFilter as PixiFilter, type Renderer, WebGLRenderer } from 'pixi.js';

/**
 * Recolours what it is set on, by four rows of five numbers: how much of the old red, green, blue and alpha goes into
 * the new red, green, blue and alpha, and what is added (1 being full).
 */
export class ColorMatrixFilter extends PixiFilter {
  constructor(matrix: readonly number[]) {
    super({ resolution: 'inherit' });
    this.matrix = [...matrix] as PixiFilter['matrix'];
  }

  /** Without WebGL only tones of one colour can be had. */
  getCanvasFilterString(): string {
    const [red, green, blue] = [0, 5, 10].map(start => this.matrix[start] / this.matrix[start + 1]);
    return red === green && green === blue ? 'grayscale(1) sepia(.3)' : '';
  }
}

/** For what can't be used right now: like warm ink on old paper. One for all: a filter may sit on any number of objects. */
export const greyFilter = new ColorMatrixFilter([
  .32, .64, 0, 0, 0,
  .3, .6, 0, 0, 0,
  .26, .52, 0, 0, 0,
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

/** The graphics card makes a program of each kind of filter, and everything stands still meanwhile: better before the first one shows. */
export function prepareFilters(renderer: Renderer | undefined): void {
  if (!(renderer instanceof WebGLRenderer)) return;
  for (const filter of [greyFilter, new FadeFilter(1)]) renderer.shader.bind(filter, true);
}
