/** Operations of the recharges' model: the terms of battle passes and their rewards, in the order of the tables. */
import { g } from '../../../../core/g.ts';

/** A term of a battle pass. */
export interface PassTermRow {
  id: number;
  /** A `ZhanLingType`. */
  type: number;
  term_id: number;
  /** What its paid side costs. */
  charge_id: number;
  /** On its tab; above 0 it has a title's picture. */
  name: string;
  tab_icon: string;
  titleImg?: number;
  /** It tells how long it lasts. */
  checkTime?: number;
  /** The key of its rules in the table of texts. */
  tips_num: number;
  /** What sells the paid side: the name of that screen, its ground and its texts. */
  viewName: string;
  bgRes: string;
  advDes2?: string;
  advDes3?: string;
}

/** A step of a battle pass: what reaching a value brings, and what that brings besides to those who have paid. */
export interface PassRewardRow {
  id: number;
  type: number;
  term_id: number;
  val: number;
  general_award: string[];
  advanced_award?: string[];
}

const rows = <Row>(sheet: number): Row[] =>
  Object.values(g.RechargeCtrl.m_curModel.gConfData<Record<string, Row>>('common_war_order_data_json', sheet) ?? {});

export const getZlTypeList = (type: number): PassTermRow[] => rows<PassTermRow>(1).filter(row => row.type === type);

export const getZlConfigByTypeAndTermId = (type: number, term: number): PassTermRow | undefined =>
  getZlTypeList(type).find(row => row.term_id === term);

export const getZlRewardCofVo = (id: number): PassRewardRow | undefined => rows<PassRewardRow>(2).find(row => row.id === id);

export const getZlRewardTypeList = (type: number): PassRewardRow[] => rows<PassRewardRow>(2).filter(row => row.type === type);

export const getZlRewardTermList = (type: number, term: number): PassRewardRow[] =>
  getZlRewardTypeList(type).filter(row => row.term_id === term);
