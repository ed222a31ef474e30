import { ModelBase } from '../../../core/mvc/ModelBase.ts';
import { compareUp } from '../../../core/utils/sorting.ts';
import type { BoxRow, BuffRow, BuffSlot } from './ActBsConst.ts';

interface RankRow {
  low: number;
  up: number;
  award: string[];
}

interface PriceRow {
  min_count: number;
  max_count: number;
  gold: number;
}

/** The beast's table. */
export class ActBsModel extends ModelBase {
  private sheet<Row>(name: string): Record<string, Row | undefined> {
    return this.gConfData('year_beast_data_json', name) ?? {};
  }

  private setting(name: string, fallback = 0): number {
    return this.sheet<{ val: number }>('base')[name]?.val ?? fallback;
  }

  get gBuyCount(): number {
    return this.setting('daily_buy_times');
  }
  get gBaseSc(): number {
    return this.setting('base_score');
  }
  /** So many boxes are shown at least. */
  get gShowLv(): number {
    return this.setting('box_times');
  }
  get gMaxFC(): number {
    return this.setting('fight_max_times');
  }
  /** The beast's figure. */
  get gModId(): number {
    return this.setting('show_figure', 405020);
  }
  /** Its skills, from 1 on. */
  gSkId(number: number): number {
    return this.setting(`skill${number}_show`, 5050101);
  }

  get gRankRw(): RankRow[] {
    return Object.values(this.sheet<RankRow>('rank')) as RankRow[];
  }
  get gAwCfgs(): BoxRow[] {
    return Object.values(this.sheet<BoxRow>('scoreBox')) as BoxRow[];
  }
  gAwCfgByBoxLv(level: number): BoxRow | undefined {
    return this.sheet<BoxRow>('scoreBox')[level];
  }

  // ---- buffs

  private get buffs(): BuffRow[] {
    return (Object.values(this.sheet<BuffRow>('buff')) as BuffRow[]).sort(compareUp('id'));
  }

  gBfCfgById(id: number): BuffRow | undefined {
    return this.sheet<BuffRow>('buff')[id];
  }
  /** Those of a group, one of them chosen. */
  gBfCfgsByGpId(group: number, chosen: number): (BuffRow & { isSel: boolean })[] {
    return this.buffs.filter(one => one.group === group).map(one => ({ ...one, isSel: one.id === chosen }));
  }
  gFstCfgByGpId(group: number): BuffRow | undefined {
    return this.buffs.find(one => one.group === group);
  }
  /** The first that is locked at a difficulty. */
  gBfCfgByDif(difficulty: number): BuffRow | undefined {
    return this.buffs.find(one => one.unlock_lev > difficulty);
  }
  gBfAScore(slots: readonly BuffSlot[]): number {
    return this.sumOf(slots, 'score');
  }
  gBfADif(slots: readonly BuffSlot[]): number {
    return this.sumOf(slots, 'buff_lev');
  }
  private sumOf(slots: readonly BuffSlot[], field: 'score' | 'buff_lev') {
    return slots.reduce((sum, { id }) => sum + (this.gBfCfgById(id)?.[field] ?? 0), 0);
  }

  /** What the n-th fight of a day costs that is bought. */
  gBuyCost(ordinal: number): number {
    const prices = Object.values(this.sheet<PriceRow>('buy')) as PriceRow[];
    return prices.find(({ min_count, max_count }) => min_count <= ordinal && ordinal <= max_count)?.gold ?? 0;
  }
}
