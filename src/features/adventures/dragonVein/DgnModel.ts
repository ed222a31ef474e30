import { ModelBase } from '../../../core/mvc/ModelBase.ts';

interface Costs {
  upgrade_loss: string[];
}
/** What a slot costs: items, or jade for who has too few. */
interface SlotCosts {
  dragon_loss: string[];
  gold_loss: string[];
}
/** What it costs to end a rest, by the seconds that are left of it. */
interface RestCosts {
  left_low: number;
  left_up: number;
  loss: string[];
}

const table = 'dragon_vein_data_json';

/** The tables of the dragon vein. */
export class DgnModel extends ModelBase {
  private rows<Row>(sheet: string): Record<string, Row | undefined> {
    return this.gConfData(table, sheet) ?? {};
  }

  /** The slots of an active vein, and those before that. */
  get gMax(): number {
    return this.rows<{ val: number }>('base').max_slot_num?.val ?? 0;
  }
  get gAMax(): number {
    return this.rows<{ val: number }>('base').max_unlock_num?.val ?? 0;
  }

  /** What it costs to rise from a level. */
  gCostConfig(level: number): Costs | undefined {
    return this.rows<Costs>('update')[level];
  }

  /** What the n-th slot costs that is bought. */
  gLockConfig(number: number): SlotCosts | undefined {
    return this.rows<SlotCosts>('slotExtend')[number];
  }

  gTimeConfig(seconds: number): RestCosts | undefined {
    return Object.values(this.rows<RestCosts>('cdLoss')).find(row => seconds >= row!.left_low && seconds <= row!.left_up);
  }
}
