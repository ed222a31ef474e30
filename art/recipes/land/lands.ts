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
      [[-60, 1170], [160, 1200], [420, 1200], [640, 1260], [860, 1220], [1100, 1190], [1330, 1210], [1560, 1150],
        [1560, 1250], [1340, 1310], [1110, 1280], [870, 1330], [640, 1370], [400, 1310], [150, 1300], [-60, 1270]],
      [[660, 730], [800, 670], [950, 690], [1010, 790], [930, 880], [790, 890], [680, 840]],
    ],
    groves: [[255, 640, 150, 80]],
    gates: [[1172, 720]],
    rocks: [[742, 1608, .7], [800, 1062, .65]],
    houses: [[1010, 200, 'tower'], [120, 930, 'cottage']],
  },
  2: {
    name: '荷风泽',
    look: 'marsh',
    entrance: [400, 1620],
    clearings: [[1030, 1440, true], [1130, 850, true], [520, 1040, false], [640, 460, false]],
    roads: [
      [[400, 1620], [700, 1630], [1030, 1440]],
      [[1030, 1440], [1210, 1180], [1130, 850]],
      [[1130, 850], [820, 890], [520, 1040]],
      [[520, 1040], [400, 760], [640, 460]],
      [[640, 460], [930, 480], [1130, 850]],
      [[400, 1620], [300, 1330], [520, 1040]],
    ],
    waters: [
      [[-60, 860], [150, 700], [330, 620], [560, 690], [780, 640], [980, 560], [1240, 570], [1560, 640],
        [1560, 1500], [1350, 1620], [1120, 1660], [860, 1540], [700, 1490], [540, 1370], [300, 1350], [120, 1440], [-60, 1420]],
    ],
    groves: [],
    gates: [],
    rocks: [],
    houses: [[950, 250, 'mansion'], [150, 1640, 'cottage'], [1270, 420, 'tower']],
  },
  3: {
    name: '丹枫岭',
    look: 'maple',
    entrance: [1050, 1610],
    clearings: [[420, 1480, false], [330, 900, false], [950, 1030, true], [1000, 460, true]],
    roads: [
      [[1050, 1610], [740, 1660], [420, 1480]],
      [[420, 1480], [210, 1250], [330, 900]],
      [[330, 900], [640, 930], [950, 1030]],
      [[950, 1030], [1190, 900], [1200, 690], [1000, 460]],
      [[1000, 460], [640, 400], [400, 560], [370, 700], [330, 900]],
      [[1050, 1610], [1230, 1380], [1130, 1180], [950, 1030]],
    ],
    waters: [
      [[560, 560], [730, 600], [790, 720], [700, 800], [560, 770], [500, 660]],
      [[-60, 1102], [120, 1142], [330, 1162], [560, 1142], [760, 1242], [1000, 1262], [1260, 1222], [1560, 1252],
        [1560, 1362], [1260, 1322], [1010, 1362], [740, 1342], [560, 1242], [330, 1262], [110, 1242], [-60, 1212]],
    ],
    groves: [[1240, 815, 120, 70]],
    gates: [[372, 690]],
    rocks: [[640, 888, .65]],
    houses: [[640, 250, 'mansion'], [1370, 1120, 'cottage']],
  },
  4: {
    name: '寒江渡',
    look: 'snow',
    entrance: [380, 1610],
    clearings: [[900, 1560, true], [1140, 1060, true], [430, 1010, false], [820, 440, true]],
    roads: [
      [[380, 1610], [620, 1670], [900, 1560]],
      [[900, 1560], [1200, 1420], [1230, 1230], [1140, 1060]],
      [[1140, 1060], [800, 1110], [430, 1010]],
      [[430, 1010], [250, 830], [260, 620], [500, 420], [820, 440]],
      [[820, 440], [1150, 520], [1170, 720], [1140, 1060]],
      [[380, 1610], [220, 1400], [260, 1180], [430, 1010]],
    ],
    waters: [
      [[-60, 1215], [200, 1225], [430, 1215], [700, 1245], [960, 1225], [1230, 1245], [1560, 1175],
        [1560, 1315], [1230, 1355], [980, 1325], [720, 1345], [520, 1325], [200, 1345], [-60, 1355]],
      [[560, 680], [720, 640], [900, 690], [940, 800], [800, 880], [640, 850], [540, 770]],
    ],
    groves: [],
    gates: [[1172, 780]],
    rocks: [[790, 1065, .7]],
    houses: [[1180, 240, 'tower'], [90, 760, 'cottage']],
  },
};
