/**
 * The god animals, on screen 神器: artefacts that strike along in battle. By file:
 * - `GAConst.ts`: limits, and what the model tells; `records.ts`: the records that these events carry.
 * - `GAModel.ts`, `lookups.ts`: the tables, and who stands where. `growth.ts`: attributes, costs, returns.
 * - `lists.ts`: the records of the screens. `openings.ts`: how these open, and are told to show them.
 * - `breaking.ts`: the page that breaks them down, and flying swords too. `draw.ts`: the draw. `badges.ts`, `requests.ts`.
 */
import { g } from '../../../core/g.ts';
import { update_role_attribute } from '../../../core/lists/GlobalConst.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { joined } from '../../../core/utils/join.ts';
import type { Answer } from '../../../net/schema/index.ts';
import * as badges from './badges.ts';
import type { GodAnimalReds } from './badges.ts';
import * as breaking from './breaking.ts';
import * as draw from './draw.ts';
import { EUiST, EUiT, GOD_ANIMAL_DRAW_STATE_EVT, GOD_ANIMAL_HANDBOOK_EVT, mainPage, MSTLV_SGC } from './GAConst.ts';
import { GAModel } from './GAModel.ts';
import * as growth from './growth.ts';
import * as lists from './lists.ts';
import * as lookups from './lookups.ts';
import * as openings from './openings.ts';
import type { BrokenReward, StarResultVo } from './records.ts';
import * as requests from './requests.ts';

export class GACtrl extends joined(CtrlBase<GAModel>, badges, breaking, draw, growth, lists, lookups, openings, requests) {
  override m_curModel = new GAModel();
  /** Those that are deployed, by their ids in the storage; none until the server has told. */
  posLs?: Answer<31301>['list'];
  redDt: GodAnimalReds = badges.noReds();

  // ---- the screens

  /** The place for which the list of candidates is open. */
  selPos?: number;
  /** The one on the main screen, its place, or the kind if the player has none; the page; and whether it stays if it's replaced. */
  cSelId?: number;
  cSelPos?: number;
  cSelBId?: number;
  cSelIdx?: number;
  isNoChange = false;
  /** Waits for its screen. */
  stUpRsltDt?: StarResultVo;

  // ---- the draw

  selLtType = 1;
  /** One is free. */
  ltRedState = false;
  scmd31401Data?: Answer<31401>;
  /** A draw was asked for, and what it brings hasn't shown yet. */
  isDrawing = false;
  drawn?: Answer<31402>;

  // ---- breaking down: an `EUiT`, an `EUiST`, the chosen ones by their keys, the chosen pieces, and what these bring

  uiType: number = EUiT.ui1;
  viewType: number = EUiST.item;
  rslvLs: number[] = [];
  selPieBId = 0;
  selPieId = 0;
  selPieNum = 0;
  pieResReward: BrokenReward[] = [];

  override regNetLit(): void {
    this.aNetLit(31301, this.recvPlaces);
    this.aNetLit(31302, this.recvPairs);
    this.aNetLit(31303, answer => this.recvGrown(answer));
    this.aNetLit(31304, this.recvStar);
    this.aNetLit(31305, answer => this.isGranted(answer) && this.upAnimals());
    this.aNetLit(31306, this.recvReborn);
    this.aNetLit(31307, this.recvDeployed);
    this.aNetLit(31308, answer => this.isGranted(answer) && this.send31302());
    this.aNetLit(31309, this.recvTakenOff);
    this.aNetLit(31401, this.recvDrawState);
    this.aNetLit(31402, draw.recvDrawn);
    g.RoleCtrl.getCurlModel().addEventListener(update_role_attribute, event => this.roleGrew(event.getData()), this);
  }

  override initBeforeData(): void {
    this.reqDataBeforeArr = [{ fun: this.sendMsg, level: g.FunOpenCtrl.getFunOpenLev(FunOpenType.GOD_ANIMAL) }];
  }

  override clearCtrlState(): void {
    this.beginAnew(new GACtrl() as this);
  }

  override finishAutoConnect(): void {
    this.isDrawing = false;
  }

  sendMsg(): void {
    this.send31301();
    this.send31302();
    this.send31401();
  }

  /** More places may be open, or another level can be paid. */
  private roleGrew(field: string) {
    if (field === 'lev' || field === 'knife_stone') this.chkAposRed();
  }

  // ---- answers

  private recvPlaces({ list }: Answer<31301>) {
    this.posLs = list;
    this.chkAposRed();
    this.exeUpUi();
    this.exeMainUi();
  }

  private recvPairs(answer: Answer<31302>) {
    this.redDt.tj_red = answer.handbook_list.some(({ status }) => status === 1);
    this.sendEvent(GOD_ANIMAL_HANDBOOK_EVT, this.pairsOf(answer));
    this.checkRed();
  }

  /** The player may look at another one by now, or at the other page: he stays there. */
  private recvGrown(answer: Answer<31303> | Answer<31304>): boolean {
    if (!this.isGranted(answer)) return false;
    this.exeMainUi();
    this.exeUpUi();
    return true;
  }

  private recvStar(answer: Answer<31304>) {
    if (answer.lev === MSTLV_SGC && this.cSelId === answer.id) this.cSelIdx = mainPage.level;
    const result = this.recvGrown(answer) && this.starResultOf(answer.id, answer.lev);
    if (result) this.showGAStRslt(result);
  }

  private recvReborn(answer: Answer<31306>) {
    if (!this.isGranted(answer)) return;
    this.closeMainUi();
    this.closeGALsSysUi();
  }

  private recvDeployed(answer: Answer<31307>) {
    if (!this.isGranted(answer)) return;
    this.closeLsUi();
    this.isNoChange = false;
    this.send31301();
  }

  private recvTakenOff(answer: Answer<31309>) {
    if (!this.isGranted(answer)) return;
    this.closeMainUi();
    this.send31301();
  }

  private recvDrawState(answer: Answer<31401>) {
    this.scmd31401Data = answer;
    this.setLottoRedStatus(answer.left_free_times > 0);
    this.sendEvent(GOD_ANIMAL_DRAW_STATE_EVT);
  }
}
