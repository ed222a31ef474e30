import { ModelBase } from '../../../core/mvc/ModelBase.ts';
import { nthPrice, type Tier } from '../../shops/shop/prices.ts';
import type { FairylandRankRow, FairylandRow } from './fairyland/FairylandConst.ts';
import type { DungeonReward } from './rewards.ts';

/** A dungeon, or a floor of a tower. */
export interface DungeonRow {
  id: number;
  /** Its kind. */
  type: number;
  name: string;
  /** The power that it asks for. */
  fc: number;
  unit_id: number;
  /** Its neighbours among those of its kind; 0 at the ends. */
  pre_id: number;
  next_id: number;
  /** What the first clear brings besides, and what each does. */
  first_award: DungeonReward[];
  award: DungeonReward[];
  /** The number of a floor. */
  pass?: number;
  /** How hard a daily dungeon is: a grade of eight, and the level that it is made for. */
  diff?: number;
  diff_lv?: number;
  /** What waits for who has passed a floor, to be taken by himself; "" for nothing. */
  pass_award?: string[] | '';
  /** Of the fairyland: what its stages show, and who must fight there. */
  first_show_award?: DungeonReward[];
  show_award?: DungeonReward[];
  enter_conds?: { type: string; label: string; target_value: string }[];
}

/** A kind: its free attempts a day, and those that a privilege adds. */
export interface KindRow {
  count: number;
  privilege_count?: number;
}

/** What further attempts cost. */
export interface PriceRow extends Tier {
  type: number;
  gold: number;
}

/** A box for who has passed a dungeon. */
export interface BoxRow {
  id: number;
  type: number;
  /** Four boxes show together. */
  group: number;
  id_name: string;
  reward: string[];
}

type Rows<Row> = Record<string, Row>;

/** A row as the screens know it. */
export type KnownDungeon = DungeonRow & { dungeon_id: number };

const table = 'dungeon_data_json';

/** The tables of all dungeons. */
export class DailyDungeonModel extends ModelBase {
  /** The page on which the towers' entrance opens: 0 the tower of heaven, others those of the factions. */
  m_select_scp_index = 0;
  private dungeons?: Rows<KnownDungeon>;
  private byKind = new Map<number, KnownDungeon[]>();

  getDungeonBaseConfig(): Rows<KnownDungeon> {
    if (this.dungeons) return this.dungeons;
    const rows = this.gConfData<Rows<DungeonRow>>(table, 'baseConfig');
    if (!rows) return {};
    // Screens write on theirs.
    this.dungeons = Object.fromEntries(Object.entries(rows).map(([id, row]) => [id, { ...row, dungeon_id: row.id }]));
    this.byKind = grouped(Object.values(this.dungeons), ({ type }) => type);
    return this.dungeons;
  }

  getDungeonBaseConfigVo(id: number): KnownDungeon | undefined {
    return this.getDungeonBaseConfig()[id];
  }

  /** Those of a kind, from the easiest on; none without any. */
  getDungeonBaseCofTypeArr(kind: number): KnownDungeon[] | undefined {
    this.getDungeonBaseConfig();
    return this.byKind.get(kind);
  }

  getDungeonTypeConfig(): Rows<KindRow | undefined> {
    return this.gConfData(table, 'typeConfig') ?? {};
  }

  getDungeonCostConfig(): Rows<PriceRow> {
    return this.gConfData(table, 'costConfig') ?? {};
  }

  getDungeonCostConfigVoArr(kind: number): PriceRow[] {
    return Object.values(this.getDungeonCostConfig()).filter(({ type }) => type === kind);
  }

  /** What the n-th purchase of a day costs. */
  priceOf(kind: number, number: number): PriceRow | undefined {
    return nthPrice(this.getDungeonCostConfigVoArr(kind), number);
  }

  // ---- the fairyland

  /** Its lands. */
  gFaShowCfg(): Rows<FairylandRow | undefined> {
    return this.gConfData('fairyland_data_json', 'secretArea') ?? {};
  }

  gShowData(copy: number): FairylandRow | undefined {
    return this.gFaShowCfg()[copy];
  }

  /** What its ranks get. */
  gFaAward(): Rows<FairylandRankRow> {
    return this.gConfData('fairyland_data_json', 'secretAreaRank') ?? {};
  }

  // ---- boxes

  getDungeonCostAwardConfig(): Rows<BoxRow> {
    return this.gConfData(table, 'costAwardConfig') ?? {};
  }

  /** The boxes of a kind, in the groups that show together. */
  getDungeonCostAwardConfigVoTypeDic(kind: number): BoxRow[][] {
    const boxes = Object.values(this.getDungeonCostAwardConfig()).filter(({ type }) => type === kind);
    return [...grouped(boxes, ({ group }) => group).values()];
  }
}

/** By what they have in common, in the order in which that comes up. */
function grouped<One>(list: readonly One[], keyOf: (one: One) => number): Map<number, One[]> {
  const groups = new Map<number, One[]>();
  for (const one of list) groups.set(keyOf(one), [...groups.get(keyOf(one)) ?? [], one]);
  return groups;
}
