import { g } from '../../../core/g.ts';
import { HANGUP_TQ_ADD_VAL_ID } from '../../../core/lists/GlobalConst.ts';
import { ModelBase } from '../../../core/mvc/ModelBase.ts';
import { color } from '../../../core/text/HtmlUtil.ts';
import { randomArrayIndex } from '../../../core/utils/data.ts';
import { NULL_MAP_ID } from './HangupConst.ts';
import type { BossAward, MinuteGains, Reward } from './records.ts';
import { minuteGains } from './yield.ts';

/** Things by their places, from "0" on: a gap ends the list. */
export type RewardTable = Record<string, { base_id: number; num: number }>;

/** A stage of the main line. */
export interface StageRow {
  chapter: number;
  name: string;
  /** The role's level from which its boss can be challenged. */
  lev_limit: number;
  /** Who guards it. */
  unit_id: number;
  /** What a minute of idling earns here: experience of the role and of heroes, coin, bounty points. */
  pm_role_exp: number;
  pm_hero_exp: number;
  pm_coin: number;
  pm_info: number;
  /** Who is met on the way: base ids of heroes, "id;id"; and how hard they strike. */
  mon_warehouse: string;
  mon_dmg: number;
  /** What it can bring. */
  show_reward: RewardTable;
}

/** A run of stages on one map. */
export interface ChapterTableRow {
  /** The map. */
  scene: number;
  /** Its effects: "id;id". */
  scene_effect: string;
  /** Its stages in order: "1,2". */
  list: string;
  name: string;
  bg_index: number;
  /** What is written when it opens. */
  title: string;
}

/** What passing a stage earns: an award for its boss, a gift, or both. */
export interface StageAwardRow {
  stage_id: number;
  reward?: RewardTable;
  /** 1: it is a gift. */
  show_sign?: number;
  /** The gift's picture: an item; what it is called, what it holds, and the name of its stage. */
  show_res?: number;
  show_name?: string;
  reward_2?: RewardTable;
  name?: string;
}

/** An effect that plays on a map. */
export interface MapEffectRow {
  ani_id: number;
  offsetX: number;
  offsetY: number;
  scaleX: number;
  scaleY: number;
  /** In degrees. */
  angle: number;
  blend_type: number;
}

/** No list of rewards goes on beyond this. */
const mostRewards = 100;
const reached = '#606D93';
const ahead = '#CF5949';

/** The tables of the main line: stages, chapters, awards. */
export class HangupModel extends ModelBase {
  private sheet<Row>(name: string): Record<string, Row> | undefined {
    return this.gConfData('main_guard_data_json', name);
  }

  // ---- stages

  getStageData(stageId: number): StageRow | undefined {
    return this.sheet<StageRow>('stageData')?.[stageId];
  }

  private chapterOf(stageId: number): ChapterTableRow | undefined {
    const stage = this.getStageData(stageId);
    return stage && this.getChapterData(stage.chapter);
  }

  getStageMapId(stageId: number): number {
    return this.chapterOf(stageId)?.scene ?? NULL_MAP_ID;
  }

  /** Who is met on the way: base ids of heroes. */
  getStageMonsterGroup(stageId: number): string[] | null {
    return this.getStageData(stageId)?.mon_warehouse.split(';') ?? null;
  }

  /** How hard a monster strikes: up to a twentieth more or less than usual, never the same. */
  getMonsterAtkValue(stageId: number): number {
    const drawn = randomArrayIndex(10);
    const percent = drawn < 5 ? 95 + drawn : 96 + drawn;
    return Math.floor((this.getStageData(stageId)?.mon_dmg ?? 0) * percent / 100);
  }

  /** What a minute of idling earns the player there. */
  getStageHgInfo(stageId: number): MinuteGains | null {
    const stage = this.getStageData(stageId);
    return stage ? minuteGains(stage, this.giftBonus, privilege => this.vipBonus(privilege)) : null;
  }

  /** The player has the privilege gift that adds to the income; and so much it adds. */
  get hasGift(): boolean {
    return g.WelfareCtrl.getCurlModel().getPrivilegeGiftSats(idlingGift);
  }
  get giftBonus(): number {
    return this.hasGift ? getHangupTqAddVal() : 0;
  }

  /** What the role's VIP rank adds. */
  vipBonus(privilege: string): number {
    const rank = g.RoleCtrl.getRoleInfo()?.vip_lev ?? 0;
    return g.VipCtrl.getCurlModel().getTqCofByLevAndType(rank, privilege)?.value ?? 0;
  }

  getStageLimitLv(stageId: number): number {
    return this.getStageData(stageId)?.lev_limit ?? 0;
  }

  getStageAllAwardData(stageId: number): Reward[] | null {
    const stage = this.getStageData(stageId);
    return stage ? rewardsOf(stage.show_reward) : null;
  }

  getStageName(stageId: number): string {
    return this.getStageData(stageId)?.name ?? '';
  }

  // ---- maps

  getMapEffectInfoByStageId(stageId: number): string {
    return this.chapterOf(stageId)?.scene_effect ?? '';
  }

  getMapEffectData(effectId: number): MapEffectRow | undefined {
    return this.gConfData('effect_data_json', 'hangupmapEffectData')?.[effectId];
  }

  // ---- chapters

  getChapterData(chapter: number): ChapterTableRow | undefined {
    return this.sheet<ChapterTableRow>('chapterData')?.[chapter];
  }

  getIsChapterExist(chapter: number): boolean {
    return !!this.getChapterData(chapter);
  }

  getChapterFirstStageId(chapter: number): number {
    return parseInt(this.getChapterData(chapter)?.list ?? '') || 0;
  }

  /** How far a stage is in its chapter: "挂机中 ......(2/10)". */
  getHgChapterContent(chapter: number, stageId: number): string {
    const stages = this.getChapterData(chapter)?.list.split(',') ?? [];
    const place = stages.indexOf(`${stageId}`) + 1;
    return place ? `挂机中 ......(${place}/${stages.length})` : '';
  }

  getChapterName(chapter: number): string {
    return this.getChapterData(chapter)?.name ?? '';
  }

  getChapterBgIndex(chapter: number): number {
    return this.getChapterData(chapter)?.bg_index ?? 1;
  }

  // ---- awards and gifts

  getBossAwardData(): Record<string, StageAwardRow> | undefined {
    return this.sheet('bossAwardData');
  }

  private awardRows(): StageAwardRow[] {
    return Object.values(this.getBossAwardData() ?? {});
  }

  /** The gifts for stages, the first one's first. */
  getExtAdwData(): StageAwardRow[] {
    return this.awardRows().filter(row => row.show_sign === 1).sort((a, b) => a.stage_id - b.stage_id);
  }

  /** The next stage after this one whose passing earns something; -1 if there is none. */
  getNextStage(stageId: number): number {
    return this.awardRows().find(row => row.stage_id > stageId)?.stage_id ?? -1;
  }

  /** The awards for bosses: those that can be taken first, those that are taken last. `passed` is the stage passed last. */
  getAllBossAwards(taken: ReadonlySet<number>, waiting: ReadonlySet<number>, passed: number): BossAward[] | undefined {
    if (!this.getBossAwardData()) return undefined;
    return this.awardRows().filter(row => row.reward).map((row): BossAward => {
      const stageId = Number(row.stage_id);
      const isGain = taken.has(stageId);
      return {
        isInit: true, stageId, stageName: this.getStageName(stageId), itemData: rewardsOf(row.reward!),
        stageContent: `（${color(passed, passed >= stageId ? reached : ahead)}/${stageId}）`,
        isPass: isGain || waiting.has(stageId), isGain,
      };
    }).sort((a, b) => Number(a.isGain) - Number(b.isGain) || Number(b.isPass) - Number(a.isPass) || a.stageId - b.stageId);
  }
}

/** The privilege gift that adds to the idle income. */
export const idlingGift = 72;

/** What that gift adds, in ten thousandths. */
export function getHangupTqAddVal(): number {
  return Number(g.GlobalCtrl.getCurlModel().getConstDefineDataVo(HANGUP_TQ_ADD_VAL_ID)?.data ?? 0);
}

/** The entries of a table's list of things. */
export function rewardsOf(table: RewardTable): Reward[] {
  const rewards: Reward[] = [];
  for (let place = 0; place < mostRewards && table[place]; place++) {
    rewards.push({ itemId: table[place].base_id, count: table[place].num });
  }
  return rewards;
}
