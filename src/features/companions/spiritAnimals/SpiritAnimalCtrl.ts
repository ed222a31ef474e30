/**
 * What screens of spirit animals need, by file:
 * - `SpiritAnimalConst.ts`: events (all raised on `getCurlModel()`, without data), tabs, limits, the order of materials.
 * - `SpiritAnimalModel.ts`, `rows.ts`: the tables. Costs and rewards are lists of texts: `toRewardList(row, 'loss')`.
 * - `animals.ts`: what the player has (`getAnimalInfo`, `getAnimalStar`, `getAnimalStageMaterialVal` …), what can be done (`canUpStar`,
 *   `isAwakeningDue` …), and sums: `attributesOf(baseId)` of one animal, `attributesOfAllAnimals()` of all with the handbook.
 * - `garden.ts`: `getSC_32019()`, `getProduceInfo(type)`, rules; `sAHomeType` is the enclosure that is fought for.
 * - `pass.ts`: the garden's battle pass, and `advUiDt` for its offer. `badges.ts`: the keys of badges. `openings.ts`: how screens open, and
 *   what they are handed as `exData`.
 * - `requests.ts`: a function for each request (`send32012` …).
 * - Here: the state by itself. Answers change it, and open what celebrates them.
 */
import { g } from '../../../core/g.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { deleteDic, marriageLine } from '../../../core/utils/data.ts';
import { joined } from '../../../core/utils/join.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { SpiritAnimalInfo } from '../../../net/schema/companions/spiritAnimals.ts';
import type { Answer } from '../../../net/schema/index.ts';
import * as animals from './animals.ts';
import { registerAnimalReds } from './badges.ts';
import * as garden from './garden.ts';
import type { ProduceInfo } from './garden.ts';
import * as openings from './openings.ts';
import * as pass from './pass.ts';
import type { GardenPassOffer } from './pass.ts';
import * as requests from './requests.ts';
import {
  SPIRIT_ANIMAL_HANDBOOK_EVT, SPIRIT_ANIMALS_CHANGED_EVT, SPIRIT_ANIMALS_DEPLOYED_EVT, SPIRIT_GARDEN_CHANGED_EVT,
  SPIRIT_GARDEN_PASS_EVT, SpiritAnimalDeployType,
} from './SpiritAnimalConst.ts';
import { SpiritAnimalModel } from './SpiritAnimalModel.ts';

/** How often the garden is asked for, in ms. */
const INTERVAL_TIME = 30_000;

/** The player's spirit animals, their garden, and its battle pass. */
export class SpiritAnimalCtrl extends joined(CtrlBase<SpiritAnimalModel>, animals, garden, pass, openings, requests) {
  override m_curModel = new SpiritAnimalModel();

  // ---- the player's animals, by their base ids

  readonly animalInfoDic: Record<number, SpiritAnimalInfo | undefined> = {};
  /** By animal and material: how much of it the animal was ever fed. */
  readonly stageMaterialDic: Record<string, number | undefined> = {};
  readonly animalBookStarDic: Record<number, number | undefined> = {};
  /** By place; and the same as a list, in the server's order. */
  readonly animalDeployDic: Record<number, number | undefined> = {};
  deployArr: number[] = [];
  animalHasNum = 0;
  animalAwakeNum = 0;
  /** The one on the screen of growth. */
  crtUpStarAnimalBaseId = 0;

  // ---- the garden, and its pass: none until the server has told

  SC_32019?: Answer<32019>;
  /** By kind of enclosure. */
  produceDic: Record<number, ProduceInfo | undefined> = {};
  /** The enclosure for which the player fights. */
  sAHomeType = 0;
  SC_32024?: Answer<32024>;
  /** What the offer of the paid side shows. */
  advUiDt?: GardenPassOffer;
  private homeTimer = 0;

  get spiritHomeLevel(): number {
    return this.SC_32019?.home_lv ?? 0;
  }

  get reiki_val(): number {
    return this.SC_32024?.reiki_val ?? 0;
  }

  /** The term of the pass in which the player is. */
  get cruTermId(): number {
    const rows = Object.values(this.m_curModel.getSpiritAnimalZlRewardConfig());
    return (rows.find(({ num }) => num > this.reiki_val) ?? rows.at(-1))?.term_id ?? 1;
  }

  // ---- its life

  override regNetLit(): void {
    this.aNetLit(32010, this.rv32010);
    this.aNetLit(32011, this.rv32011);
    this.aNetLit(32012, this.rv32012);
    this.aNetLit(32013, this.rv32013);
    this.aNetLit(32014, this.rv32014);
    this.aNetLit(32015, this.rv32015);
    this.aNetLit(32016, this.rv32016);
    this.aNetLit(32017, this.rv32017);
    this.aNetLit(32018, this.rv32018);
    this.aNetLit(32019, this.rv32019);
    this.aNetLit(32020, this.rv32020);
    this.aNetLit(32021, this.rv32021);
    this.aNetLit(32022, this.isGranted);
    this.aNetLit(32024, this.rv32024);
  }

  override initBeforeData(): void {
    this.reqDataBeforeArr = [{ fun: this.addHomeTimer, level: g.FunOpenCtrl.getFunOpenLev(FunOpenType.SPIRIT_ANIMAL) }];
  }

  override registerRed(): void {
    registerAnimalReds();
  }

  override reqDataBeforeEnter(): void {
    this.send32010();
    this.send32015();
    this.send32017();
    this.send32024();
  }

  override clearCtrlState(): void {
    this.clearHomeTimer();
    for (const known of [this.animalInfoDic, this.stageMaterialDic, this.animalBookStarDic, this.animalDeployDic]) deleteDic(known);
    Object.assign(this, { deployArr: [], animalHasNum: 0, animalAwakeNum: 0, crtUpStarAnimalBaseId: 0, sAHomeType: 0, produceDic: {} });
    this.SC_32019 = this.SC_32024 = this.advUiDt = undefined;
  }

  // ---- the garden is asked for again and again

  addHomeTimer(): void {
    this.clearHomeTimer();
    this.homeTimer = g.Schedule.timesCall(INTERVAL_TIME, 0, this.updateSAHomeTimer, this);
    this.updateSAHomeTimer();
  }

  clearHomeTimer(): void {
    g.Schedule.removeTimesCall(this.homeTimer);
    this.homeTimer = 0;
  }

  /** While goods wait and nobody looks, there is nothing to learn. */
  updateSAHomeTimer(): void {
    const isWatched = !!g.ViewMgr.getViewByName(ViewConst.spiritAnimalMainUi);
    if (this.isOpen() && (isWatched || !this.isCanGetHomeTypeProduceReward())) this.send32019();
  }

  // ---- answers

  /** A record has come, or changed. What isn't listed of its materials stays. */
  private store(info: SpiritAnimalInfo) {
    this.animalInfoDic[info.base_id] = info;
    for (const { material_id, value } of info.stage_material_list) this.stageMaterialDic[marriageLine(info.base_id, material_id)] = value;
  }

  private calAnimalHasNum() {
    const own = Object.values(this.animalInfoDic);
    this.animalHasNum = own.length;
    this.animalAwakeNum = own.filter(one => one?.wake_up).length;
  }

  private tellAnimals() {
    this.calAnimalHasNum();
    this.sendEvent(SPIRIT_ANIMALS_CHANGED_EVT);
  }

  private rv32010({ spirit_animal_list }: Answer<32010>) {
    for (const one of spirit_animal_list) this.store(one);
    this.tellAnimals();
  }

  private rv32011(info: Answer<32011>) {
    this.store(info);
    this.tellAnimals();
  }

  private rv32012(answer: Answer<32012>) {
    if (!this.isGranted(answer)) return;
    const { base_id, star, star_lv } = answer;
    const info = this.getAnimalInfo(base_id);
    const isNew = !star && !star_lv;
    if (isNew || !info) this.send32011(base_id);
    if (isNew) return this.openSpiritAnimalActSuccessUi(base_id);
    if (info) {
      Object.assign(info, { star, star_lv });
      this.tellAnimals();
    }
    if (!star_lv) this.openSpiritAnimalUpSuccessUi(base_id);
  }

  private rv32013(answer: Answer<32013>) {
    const info = this.isGranted(answer) && this.getAnimalInfo(answer.base_id);
    if (!info) return;
    const isHigher = info.stage !== answer.stage;
    this.store({ ...info, stage: answer.stage, stage_material_list: answer.material_list });
    this.sendEvent(SPIRIT_ANIMALS_CHANGED_EVT);
    if (isHigher) this.openSpiritAnimalUpStageSuccessUi(answer.base_id);
  }

  private rv32014(answer: Answer<32014>) {
    if (!this.isGranted(answer)) return;
    const info = this.getAnimalInfo(answer.base_id);
    if (info) {
      info.wake_up = 1;
      this.tellAnimals();
    } else {
      this.send32011(answer.base_id);
    }
    this.openSpiritAnimalAwakeSuccessUi(answer.base_id);
  }

  private rv32015({ ids }: Answer<32015>) {
    for (const { base_id, star } of ids) this.animalBookStarDic[base_id] = star;
    this.sendEvent(SPIRIT_ANIMAL_HANDBOOK_EVT);
  }

  private rv32016(answer: Answer<32016>) {
    if (!this.isGranted(answer)) return;
    this.animalBookStarDic[answer.base_id] = answer.star;
    this.sendEvent(SPIRIT_ANIMAL_HANDBOOK_EVT);
    g.GlobalCtrl.showErrorMsg(answer.star ? '图鉴升级成功' : '图鉴激活成功');
  }

  private rv32017({ list }: Answer<32017>) {
    deleteDic(this.animalDeployDic);
    for (const { pos, base_id } of list) this.animalDeployDic[pos] = base_id;
    this.deployArr = list.map(({ base_id }) => base_id);
    this.calAnimalHasNum();
    this.sendEvent(SPIRIT_ANIMALS_DEPLOYED_EVT);
  }

  private rv32018(answer: Answer<32018>) {
    if (!this.isGranted(answer)) return;
    g.GlobalCtrl.showErrorMsg(answer.type === SpiritAnimalDeployType.down ? '灵兽已下阵' : '灵兽已上阵');
    this.closeSpiritAnimalDeployListUi();
  }

  private rv32019(home: Answer<32019>) {
    this.SC_32019 = home;
    this.produceDic = Object.fromEntries(home.enclosure_list.map(({ type, lv, list, type_remain_list }) => [type, {
      type, lv, list: Object.fromEntries(list.map(({ base_id, num: quantity, bind }) => [base_id, { base_id, quantity, bind }])),
      type_remain_dic: Object.fromEntries(type_remain_list.map(({ id, sec }) => [id, sec])),
    }]));
    this.sendEvent(SPIRIT_GARDEN_CHANGED_EVT);
  }

  private rv32020(answer: Answer<32020>) {
    if (this.SC_32019) this.SC_32019.home_lv = answer.home_lv;
    if (!this.isGranted(answer)) return;
    if (answer.home_lv) this.openSpiritAnimalHomeUpSucUi();
    this.sendEvent(SPIRIT_GARDEN_CHANGED_EVT);
  }

  private rv32021(answer: Answer<32021>) {
    if (!this.isGranted(answer) || !this.SC_32019) return;
    this.SC_32019.home_lv_list.push({ home_lv: answer.home_lv });
    this.sendEvent(SPIRIT_GARDEN_CHANGED_EVT);
  }

  private rv32024(record: Answer<32024>) {
    this.SC_32024 = record;
    this.sendEvent(SPIRIT_GARDEN_PASS_EVT);
  }
}
