import { ModelBase } from '../../../core/mvc/ModelBase.ts';

type Sheet<Row> = Record<string, Row | undefined>;

/** What undoing a seal costs in a round. */
export interface RoundRow {
  id: number;
  consume: string[];
}

/** So many seals open a box. */
export interface BoxRow {
  num: number;
  gift: string[];
}

/** So much damage in a day brings a reward. */
export interface HarmRow {
  id: number;
  harm: number;
  harm_award: string[];
}

/** So many yuan bring a reward; it shows from another sum on. */
export interface PaymentRow {
  id: number;
  charge: number;
  show: number;
  gift: string[];
}

/** A pack: for money, by its worth in yuan; for gold; or for nothing. */
export interface PackRow {
  /** Under this charge id it is sold. */
  gift_id: number;
  /** Its place. */
  id: number;
  name: string;
  price?: number;
  gold?: number;
  purchase_times: number;
  /** 1: each day, 2: for the whole run. */
  limit_buy_type: number;
  award: string[];
}

/** A task, and how many points of the pass it brings. */
export interface TaskRow {
  id: number;
  /** The page on which it stands: 1 or 2. */
  task_type: number;
  word: string;
  value: number;
  num: number;
  /** What is counted, by `EType`. */
  type: number;
  /** It has a way there. */
  jump?: number;
}

/** The tables of the devil sea. What the player has there, `DevilSeaCtrl` knows. */
export class DevilSeaModel extends ModelBase {
  private sheet<Row>(name: string): Sheet<Row> {
    return this.gConfData('devilsea_data_json', name) ?? {};
  }
  private rows<Row>(name: string): Row[] {
    return Object.values(this.sheet<Row>(name)) as Row[];
  }

  getDevilseaRoundCfgVo(round: number): RoundRow | undefined {
    return this.sheet<RoundRow>('devilseaRoundData')[round];
  }

  getDevilseaBoxCfgVo(box: number): BoxRow | undefined {
    return this.sheet<BoxRow>('devilseaBoxData')[box];
  }

  getDevilseaChallengeConfig(): HarmRow[] {
    return this.rows('devilseaChallengeData');
  }

  getDevilseaChallengeBaseCfgVo(id: number): { val: number } | undefined {
    return this.sheet<{ val: number }>('devilseaChallengeBaseData')[id];
  }

  getDevilseaRechargeConfig(): PaymentRow[] {
    return this.rows('devilseaRechargeData');
  }

  getDevilseaGiftConfig(): PackRow[] {
    return this.rows('devilseaGiftData');
  }
  getDevilseaGiftCfgVo(id: number): PackRow | undefined {
    return this.sheet<PackRow>('devilseaGiftData')[id];
  }
  getFreeGiftCfgVo(): PackRow | undefined {
    return this.getDevilseaGiftConfig().find(({ price, gold }) => !price && !gold);
  }

  /** The tasks of a page. */
  getDevilseaZhanLingTaskCfgVo(page: number): TaskRow[] {
    return this.rows<TaskRow>('devilseaZhanLingData').filter(({ task_type }) => task_type === page);
  }
}
