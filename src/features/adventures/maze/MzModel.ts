import { g } from '../../../core/g.ts';
import { ModelBase } from '../../../core/mvc/ModelBase.ts';
import type { TermRow } from '../../goals/passes/purchase.ts';
import { EEvtTp, type RelicRow } from './MzConst.ts';

interface EventRow {
  type: number;
  /** What its guards leave. */
  show_award: string[];
}

/** A threshold of a term, with its free and its paid rewards. */
interface ThresholdRow {
  term_id: string;
  value: number;
  award: string[];
  award2: string[];
}

type Settings = Record<string, { val: number | string } | undefined>;

const table = 'maze_data_json';
const passTable = 'maze_order_data_json';

/** The tables of the maze. */
export class MzModel extends ModelBase {
  /** All cells: the kind of each, by its id. */
  get gMapCfg(): Record<number, { map_type: number }> | undefined {
    return this.gConfData(table, 'maze_map');
  }

  // ---- events

  gEvtCfg(eventId: number): EventRow | undefined {
    return this.gConfData<Record<number, EventRow>>(table, 'maze_event_data')?.[eventId];
  }

  gEAwrdCfg(eventId: number): string[] | undefined {
    return this.gEvtCfg(eventId)?.show_award;
  }

  gETypeCfg(eventId: number): number {
    return this.gEvtCfg(eventId)?.type ?? EEvtTp.type1;
  }

  /** What shows an event: a picture on its cell, or a figure. */
  gEPathCfg(eventId: number, isPicture: boolean): string | undefined {
    const row = this.gConfData<Record<number, { photo: string; model: string } | undefined>>(table, 'maze_event_type')?.[this.gETypeCfg(eventId)];
    return isPicture ? row?.photo : row?.model;
  }

  gRmCfg(relicId: number): RelicRow | undefined {
    return this.gConfData<Record<number, RelicRow | undefined>>(table, 'maze_drop_data')?.[relicId];
  }

  // ---- settings

  private setting(name: string, usual: number | string) {
    return this.gConfData<Settings>(table, 'maze_data')?.[name]?.val ?? usual;
  }

  /** The potion that heals. */
  get gBloodCs(): number {
    return Number(this.setting('mysterious_item_id', 1));
  }

  get gOpLv(): number {
    return Number(this.setting('open_lev', 30));
  }

  /** Who leads the last floor when it is a difficult one, and its skin. */
  get gDifBsId(): string {
    return `${this.setting('special_boss_model', '405020')}`;
  }

  get gDifFsnId(): number {
    return Number(this.setting('special_boss_skin', 0));
  }

  // ---- the pass

  gZlinfo(term: number): TermRow | undefined {
    return this.gConfData<Record<number, TermRow | undefined>>(passTable, 'order_days')?.[term];
  }

  /** The thresholds of all terms. */
  gZlRward(): ThresholdRow[] {
    return Object.values(this.gConfData<Record<string, ThresholdRow>>(passTable, 'order_award') ?? {});
  }

  /** What its paid side costs. */
  getZlMoneyById(term: number): number {
    return g.GlobalCtrl.getCurlModel().getChargeData(this.gZlinfo(term)?.charge_id ?? 0)?.price ?? 0;
  }
}
