import { g } from '../../../../core/g.ts';
import { compareUp } from '../../../../core/utils/sorting.ts';
import type { RewardSource } from '../../../../ui/item/rewards.ts';

/** What a run of a draw, or a term, costs and gives besides, once and ten times; and the rules that players read. */
export interface DrawRow {
  unique_id?: number;
  term_id?: number;
  name: string;
  desc: string;
  /** The item that it promises; several as one text. */
  show_item?: number | string;
  /** What it draws from. */
  normal_group: number;
  single_item_loss: RewardSource[];
  single_gold_loss: RewardSource[];
  single_award: RewardSource[];
  multi_item_loss: RewardSource[];
  multi_gold_loss: RewardSource[];
  multi_award: RewardSource[];
}

/** A kind of prize in a group, and its weight in ten-thousandths. */
export interface LibraryRow {
  group: number;
  type: number;
  weight: number;
  dec?: string;
}

/** A kind of prize, as players read of it. */
export interface Grade {
  type: number;
  weight: number;
  name: string;
  chance: string;
}

/** How likely a prize is, in words. */
export interface ChanceRow {
  id: number;
  unique_id?: number;
  term_id?: number;
  type: number;
  prob: string;
  hero_id?: number;
  /** It holds while the player favours this hero, where he can choose one. */
  uphero_id?: number;
  item_id?: number;
  /** So many of the item come at once; tables call it one way or the other. */
  item_num?: number;
  number?: number;
  /** 1 for what comes more often than others of its kind, in some draws. */
  is_up?: number;
}

/** The numbers under which a table has its parts. */
interface Sheets {
  runs: number;
  library: number;
  chances: number;
  settings?: number;
}

/** The table of an event's draw: all are alike, but for the numbers of their parts. */
export class DrawTable {
  constructor(private readonly table: string, private readonly sheets: Sheets) {}

  run(id: number | undefined): DrawRow | undefined {
    return this.rows<DrawRow>(this.sheets.runs).find(row => idOf(row) === id);
  }

  library(group: number, type: number): LibraryRow | undefined {
    return this.rows<LibraryRow>(this.sheets.library).find(row => row.group === group && row.type === type);
  }

  /** Those of one kind of prize. */
  chances(id: number, type: number): ChanceRow[] {
    return this.rows<ChanceRow>(this.sheets.chances).filter(row => idOf(row) === id && row.type === type).sort(compareUp('id'));
  }

  /** The kinds of prizes that a run has, the rarest first. */
  grades(id: number | undefined): Grade[] {
    const { normal_group: group = 0 } = this.run(id) ?? {};
    return this.rows<LibraryRow>(this.sheets.library).filter(row => row.group === group).sort(compareUp('type'))
      .map(({ type, dec, weight }) => ({ type, weight, name: dec ?? '', chance: `${weight / 100}%` }));
  }

  /** Shows all that can come, grade after grade. */
  openOdds(id: number, grades: Grade[] = this.grades(id)): void {
    g.GnrlCtrl.openOdds(grades.map(({ type, name }) => ({
      title: name,
      itemList: this.chances(id, type).map(({ hero_id, item_id, item_num, number, prob }) =>
        ({ bId: hero_id ?? item_id ?? 0, num: item_num ?? number ?? 1, probability: Math.round(parseFloat(prob) * 100) })),
    })));
  }

  setting(key: string | number): number | undefined {
    const { settings } = this.sheets;
    return settings === undefined ? undefined : this.sheet<{ val: number }>(settings)[key]?.val;
  }

  protected rows<Row>(sheet: number): Row[] {
    return Object.values(this.sheet<Row>(sheet));
  }

  private sheet<Row>(sheet: number): Record<string, Row | undefined> & Record<string, Row> {
    return g.ResMgr.getDefaultRes(this.table)?.[sheet] ?? {};
  }
}

const idOf = ({ unique_id, term_id }: { unique_id?: number; term_id?: number }) => unique_id ?? term_id;
