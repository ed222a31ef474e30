/** What the tournaments tell their screens. Between servers everybody has the number of his zone. */
import type { int64 } from '../../../net/int64.ts';
import type { Answer } from '../../../net/schema/index.ts';
import * as HtmlUtil from '../../../core/text/HtmlUtil.ts';
import type { HeroVo } from '../../heroes/hero/roster/HeroVo.ts';

type Zoned<Record> = Record & { zone_id?: number };
type Listed<Record extends { list: unknown[] }> = Omit<Record, 'list'> & { list: Zoned<Record['list'][number]>[] };

export type ContestState = Answer<14241>;
export type OwnMatch = Listed<Answer<14242>>;
export type BetMatch = Listed<Answer<14243>>;
export type Side = BetMatch['list'][number];
export type Bracket = Listed<Answer<14244>>;
export type BracketEntry = Bracket['list'][number];
export type Honours = Omit<Answer<14246>, 'top_list'> & { top_list: Zoned<Answer<14246>['top_list'][number]>[] };
export type History = Answer<14248>;
export type LastResult = Answer<14249>;
export type Champions = { top_list: Zoned<Answer<14251>['top_list'][number]>[] };

/** A place of a line-up, and the hero who stands there. */
export interface Slot {
  /** From 1. */
  index: number;
  heroId: number;
  baseId?: number;
  hero_data?: HeroVo;
}

/** One side of a match. */
export interface Contestant extends Zoned<Pick<Side, 'role_id' | 'name' | 'lev' | 'fc' | 'result' | 'win' | 'looks'>> {
  itemList: Slot[];
}

type Looks = Side['looks'];

/** A bet that is decided. */
export interface BetRecord {
  id1: int64;
  sId1: number;
  name1: string;
  looks1: Looks;
  /** What the player has bet on this side. */
  coin1: number;
  isWin1: boolean;
  id2: int64;
  sId2: number;
  name2: string;
  looks2: Looks;
  coin2: number;
  isWin2: boolean;
  /** The player's coins behind the stake, and after the match. */
  oCoin: number;
  nCoin: number;
  result: boolean;
  time: number;
}

/** How a player is called, as text and in markup: with the number of his server, where there are several. */
export const fullName = ({ name, zone_id }: { name: string; zone_id?: number }): string => zone_id ? `【S${zone_id}】${name}` : name;
export const nameInMarkup = (one: { name: string; zone_id?: number }): string => HtmlUtil.escape(fullName(one));
