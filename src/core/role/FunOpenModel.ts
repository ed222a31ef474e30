import { ModelBase } from '../mvc/ModelBase.ts';

/** What a function requires. */
export class FunOpenVo {
  id!: number;
  name = '';
  role_level = 0;
  /** The server's day, counted from 1; 0: any. */
  open_day = 0;
  /** The stage of the main line; 0: any. */
  main_guard = 0;
  create_role_day = 0;
  /** Recharged money, for the one function that asks for it. */
  all_recharge = 0;
  /** It was found open: until play ends nobody looks again. */
  isOpen = false;
}

/** The table of functions. */
export class FunOpenModel extends ModelBase {
  private rows?: Map<number, FunOpenVo>;

  private getRows(): Map<number, FunOpenVo> {
    if (this.rows) return this.rows;
    const table = this.gConfData<Record<string, object>>('function_open_data_json', 'funOpenBase');
    const rows = new Map(Object.entries(table ?? {}).map(([id, row]) => [Number(id), Object.assign(new FunOpenVo(), row, { id: Number(id) })]));
    if (table) this.rows = rows;
    return rows;
  }

  getFunOpenBaseVo(id: number): FunOpenVo | undefined {
    return this.getRows().get(id);
  }

  /** By ascending number. */
  getFunOpenBaseList(): FunOpenVo[] {
    return [...this.getRows().values()];
  }
}
