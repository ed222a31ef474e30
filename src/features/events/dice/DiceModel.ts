import { ModelBase } from '../../../core/mvc/ModelBase.ts';

/** A cell of a map, as the table has it. */
export interface CellRow {
  maze_id: number;
  /** Its number on the track. */
  ground: number;
  /** "x,y" */
  coordinate: string;
  pre: number;
  rear: number;
  expend: string;
  award_pic: string;
  type: number;
  exhibition_item: string[] | '';
}

/** What throws cost, from one number to another. */
export interface CostRow {
  low: string;
  up: string;
  loss: string[];
}

const table = 'travel_world_data_json';

/** What the table says of the board of dice. */
export class DiceModel extends ModelBase {
  getInfoCfg(): Record<string, { val: unknown } | undefined> | undefined {
    return this.gConfData(table, '1');
  }
  getMapCfg(): Record<number, { bg: string } | undefined> | undefined {
    return this.gConfData(table, '2');
  }
  getGirdCfg(): Record<string, CellRow> | undefined {
    return this.gConfData(table, '3');
  }
  getCostCfg(): Record<string, CostRow> | undefined {
    return this.gConfData(table, '7');
  }
}
