import { type ChanceRow, type DrawRow, DrawTable } from '../../halls/draws/DrawTable.ts';

/** What a draw costs and gives whatever hero the player has chosen; what it draws from depends on him. */
interface Favourite {
  unique_id: number;
  uphero_id: number;
  normal_group: number;
}

const favourites = 6;

export class ChoiceTable extends DrawTable {
  constructor(table: string, sheets: ConstructorParameters<typeof DrawTable>[1], private readonly chosen: () => number | undefined) {
    super(table, sheets);
  }

  override run(id: number | undefined): DrawRow | undefined {
    const row = super.run(id);
    const favourite = this.rows<Favourite>(favourites).find(({ unique_id, uphero_id }) => unique_id === id && uphero_id === this.chosen());
    return row && { ...row, normal_group: favourite?.normal_group ?? 0 };
  }

  override chances(id: number, type: number): ChanceRow[] {
    return super.chances(id, type).filter(({ uphero_id }) => uphero_id === this.chosen());
  }
}
