/**
 * The lands that stages lie in, each described once: its picture and its road grid are both made from this. Places are in pixels from
 * the upper left corner. Groups stand up to 100 pixels beside a clearing's middle, and tall phones don't show the right 130 pixels of
 * the window: clearings keep their distance from the edges.
 */
import type { LookName } from './looks.ts';
import type { Spot } from './shapes.ts';

export interface Land {
  name: string;
  look: LookName;
  /** Where the party enters. */
  entrance: Spot;
  /** Where monsters wait, in the order in which they are visited, and whether they look to the left. */
  clearings: readonly (readonly [x: number, y: number, isLeft: boolean])[];
  /** Each a line from place to place; over water it is a bridge. */
  roads: readonly (readonly Spot[])[];
  /** Shores. */
  waters: readonly (readonly Spot[])[];
  /** Bamboo through which a road leads. */
  groves: readonly (readonly [x: number, y: number, halfWidth: number, halfHeight: number])[];
  /** Gatehouses over a road that leads to the north: the middle of their threshold. */
  gates: readonly Spot[];
  /** Boulders in the way. */
  rocks: readonly (readonly [x: number, y: number, size: number])[];
  /** Houses beside the roads. */
  houses: readonly (readonly [x: number, y: number, kind: 'cottage' | 'mansion' | 'tower'])[];
}

export const size = { width: 1500, height: 2000, cell: 25 };

export const lands: Record<number, Land> = {
  1: {
    name: '青竹谷',
    look: 'spring',
    entrance: [400, 1600],
    clearings: [[1040, 1480, true], [1130, 960, true], [480, 900, false], [720, 420, false]],
    roads: [
      [[400, 1600], [720, 1650], [1040, 1480]],
      [[1040, 1480], [1240, 1300], [1200, 1120], [1130, 960]],
      [[1130, 960], [820, 1030], [480, 900]],
      [[480, 900], [270, 760], [280, 560], [480, 460], [720, 420]],
      [[720, 420], [980, 400], [1160, 560], [1170, 760], [1130, 960]],
      [[400, 1600], [230, 1400], [280, 1180], [480, 900]],
    ],
    waters: [
      [[-60, 1190], [160, 1230], [420, 1250], [640, 1310], [860, 1250], [1100, 1220], [1330, 1250], [1560, 1180],
        [1560, 1290], [1340, 1360], [1110, 1330], [870, 1370], [640, 1430], [400, 1370], [150, 1340], [-60, 1310]],
      [[660, 730], [800, 670], [950, 690], [1010, 790], [930, 880], [790, 890], [680, 840]],
    ],
    groves: [[255, 640, 150, 80]],
    gates: [[1172, 720]],
    rocks: [[742, 1608, .7], [800, 1062, .65]],
    houses: [[1010, 200, 'tower'], [120, 930, 'cottage']],
  },
};
