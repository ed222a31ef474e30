import { ModelBase } from '../../../../core/mvc/ModelBase.ts';

export interface MxTaskRow {
  id: number;
  type: number;
  /** The first task's says by "[0]" how far the player is. */
  name: string;
  value: number;
  front_ward: string[];
}

export class MxActModel extends ModelBase {
  /** How many tasks the last reward asks for. */
  getTaskNumber(): number {
    return this.gConfData('new_data_json', 1)![1].task_number;
  }

  getTasks(): Record<number, MxTaskRow | undefined> {
    return this.gConfData('new_data_json', 2)!;
  }
}
