import { g } from '../../../core/g.ts';
import { changeLookType, tabType } from '../../../core/lists/SettingConst.ts';
import { Logger, LogerType } from '../../../core/log/Logger.ts';
import { ModelBase } from '../../../core/mvc/ModelBase.ts';
import { compareUp, type Comparison } from '../../../core/utils/sorting.ts';
import type { Answer } from '../../../net/schema/index.ts';

/** A portrait that players can choose. */
export interface HeadRow {
  name: string;
  /** Its file below the heroes' icons: the hero whose owners may wear it. */
  icon: number;
  sort: number;
}

/** A border around portraits; its id is that of its effect. */
export interface HeadBorderRow {
  id: number;
  name: string;
  desc: string;
  /** In seconds; 0 for good. */
  time: number;
  /** It is offered to who has paid so much. */
  show: number;
  /** The item that gives it. */
  item_id?: number;
}

/** A body that players can choose; its id is that of a hero's look. */
export interface FigureRow {
  id: number;
  base_id: number;
  name: string;
  icon: number;
  sort: number;
  /** What it takes: the hero, and so many stars of him. */
  cond1_txt: string;
  cond2_txt: string;
  star: number;
}

export interface TitleRow {
  id: number;
  name: string;
  /** How to get it. */
  desc: string;
  attr_txt: string;
  /** How long it lasts, where that isn't counted. */
  txt: string;
}

/** The ground behind what a player says in the chat. */
export interface BubbleRow {
  id: number;
  name: string;
  desc: string;
  attr: string;
  /** As with head borders. */
  time: number;
  item_id?: number;
}

/** What a channel gives to its players. */
export interface ChannelGift {
  /** Such as "coin,500". */
  award: string[];
  /** The channel's page. */
  link: string;
}

/** What players ask often. */
export interface Question {
  question: string;
  answer: string;
}

/** The portrait of new players, and of who wears one that the table doesn't know. */
export const usualHead = 100001;

/** Which looks there are, what the server has told of the player's own, and where the settings open. */
export class SettingModel extends ModelBase {
  tabType: number = tabType.Info;
  changeLookType: number = changeLookType.Figure;

  /** The player's titles, head borders, heads, figures and chat bubbles; none before the server has listed them. */
  scmd12211Data?: Answer<12211>;
  scmd12221Data?: Answer<12221>;
  scmd12231Data?: Answer<12231>;
  scmd12241Data?: Answer<12241>;
  scmd12251Data?: Answer<12251>;
  /** The bubble that is chosen to be looked at. */
  choose_bubbleId = 0;
  /** All titles, in the order in which they show: one that was worn stays ahead. */
  private titles?: TitleRow[];

  /** The next role has looks of its own. */
  forgetLooks(): void {
    this.scmd12211Data = this.scmd12221Data = this.scmd12231Data = this.scmd12241Data = this.scmd12251Data = undefined;
    this.choose_bubbleId = 0;
    this.titles = undefined;
  }

  // ---- what there is

  getHeadConfigById(id: number): HeadRow | undefined {
    const heads: Record<string, HeadRow> = this.gConfData('image_data_json', 1) ?? {};
    if (!heads[id]) Logger.warn(LogerType.printWarn, `getHeadConfigById,异常, id:${id}`);
    return heads[id] ?? heads[usualHead];
  }

  getHeadBorderConfigById(id: number): HeadBorderRow | undefined {
    return this.rowsOf<HeadBorderRow>('image_frame_data_json').find(row => row.id === id);
  }

  getFigureConfigById(id: number): FigureRow | undefined {
    return this.rowsOf<FigureRow>('figure_data_json').find(row => row.id === id);
  }

  /** The figure of a hero. */
  getFigureConfigByBaseId(baseId: number): FigureRow | undefined {
    return this.rowsOf<FigureRow>('figure_data_json').find(row => row.base_id === baseId);
  }

  getTitleConfigById(id: number): TitleRow | undefined {
    return this.rowsOf<TitleRow>('designation_data_json').find(row => row.id === id);
  }

  getBubbleConfigById(id: number): BubbleRow | undefined {
    return this.rowsOf<BubbleRow>('bubble_data_json').find(row => row.id === id);
  }

  private rowsOf<Row>(table: string): Row[] {
    return Object.values<Row>(this.gConfData(table, 1) ?? {});
  }

  get gQueCfg(): Question[] {
    return Object.values(this.gConfData('service_tips_data_json', 'fqa') ?? {});
  }

  /** What channels give to their players, by the channel's id. */
  getSFGiftConfig(): Record<string, ChannelGift> | undefined {
    return this.gConfData('service_tips_data_json', 'newyeargift');
  }

  // ---- what the player has

  getTitleDataById(id: number): Answer<12211>['arr'][number] | undefined {
    return this.scmd12211Data?.arr.find(one => one.id === id);
  }

  getHeadBorderDataById(id: number): Answer<12221>['arr'][number] | undefined {
    return this.scmd12221Data?.arr.find(one => one.id === id);
  }

  getFigureDataById(id: number): Answer<12241>['arr'][number] | undefined {
    return this.scmd12241Data?.arr.find(one => one.id === id);
  }

  getBubbleDataById(id: number): Answer<12251>['arr'][number] | undefined {
    return this.scmd12251Data?.arr.find(one => one.id === id);
  }

  /** The bubble that is worn. */
  get current_bubbleId(): number {
    return this.scmd12251Data?.wear_id ?? 0;
  }

  /** The player's titles, as they show; when they were listed anew, the one that is worn comes first. */
  getShowTitleList(isListedAnew: boolean): TitleRow[] {
    this.titles ??= this.rowsOf<TitleRow>('designation_data_json').sort(compareUp('id'));
    if (isListedAnew) this.titles.sort(wornFirst(this.scmd12211Data));
    return this.titles.filter(({ id }) => this.getTitleDataById(id));
  }

  /** All borders that are offered to the player, whether he has them or not; the worn one comes first in the same way. */
  getHeadBorderList(isListedAnew: boolean): HeadBorderRow[] {
    const paid = g.RoleCtrl.getRoleInfo()?.money ?? 0;
    const borders = this.rowsOf<HeadBorderRow>('image_frame_data_json').filter(({ show }) => show <= paid).sort(compareUp('id'));
    return isListedAnew ? borders.sort(wornFirst(this.scmd12221Data)) : borders;
  }
}

function wornFirst(owned: Answer<12211> | undefined): Comparison<{ id: number }> {
  const worn = owned?.arr.find(({ state }) => state === 1)?.id;
  return (a, b) => Number(b.id === worn) - Number(a.id === worn);
}
