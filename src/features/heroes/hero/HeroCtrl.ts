import { g } from '../../../core/g.ts';
import { BAG_ENTRIES_CHANGED_EVT, BAG_ENTRIES_GONE_EVT } from '../../../core/lists/BackpackConst.ts';
import { update_role_attribute } from '../../../core/lists/GlobalConst.ts';
import {
  ETrnOp, FILTER_HANDBOOK_HEROES_EVT, FILTER_HEROES_EVT, HANDBOOK_NEXT_HERO_EVT, HANDBOOK_PREVIOUS_HERO_EVT, ICType, NEXT_HERO_EVT,
  PREVIOUS_HERO_EVT,
} from '../../../core/lists/HeroConst.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { joined } from '../../../core/utils/join.ts';
import type { Answer } from '../../../net/schema/index.ts';
import * as advice from './advice/advice.ts';
import * as awakening from './stars/awakening.ts';
import * as badges from './badges.ts';
import * as destiny from './destiny/destiny.ts';
import type { HeroDestinyData } from './destiny/destiny.ts';
import * as godPower from './destiny/godPower.ts';
import * as gearChoices from './gear/choices/choices.ts';
import * as divineWeapons from './divineWeapons/divineWeapons.ts';
import * as gearEffects from './gear/effects.ts';
import * as equipment from './equipment/equipment.ts';
import * as jade from './jade/jade.ts';
import * as jadeStrengthening from './jade/jadeStrengthening.ts';
import type { YsQhUiVo } from './jade/jadeStrengthening.ts';
import * as magicWeaponBadges from '../magicWeapons/operations/badges.ts';
import * as magicWeaponGrowth from '../magicWeapons/operations/growth.ts';
import * as magicWeaponMaterials from '../magicWeapons/operations/materials.ts';
import type { ChosenMaterial, MagicWeaponChoiceItemVo } from '../magicWeapons/operations/materials.ts';
import * as magicWeaponMessages from '../magicWeapons/operations/messages.ts';
import * as magicWeaponOpenings from '../magicWeapons/operations/openings.ts';
import * as magicWeaponWearing from '../magicWeapons/operations/wearing.ts';
import type { WornPiece } from './gear/pieces.ts';
import * as seals from './seals/seals.ts';
import type { HSCItRenVo, WornSeal } from './seals/records.ts';
import * as silkBags from './silkBags/silkBags.ts';
import * as swordBook from './swords/book.ts';
import type { HrsRsvVo, SwordEntry } from './swords/records.ts';
import * as swordReturns from './swords/returns.ts';
import * as swordTraining from './swords/training.ts';
import * as swordWearing from './swords/wearing.ts';
import * as handbook from './handbook/entries.ts';
import * as handbookPages from './handbook/pages.ts';
import * as strategies from './handbook/strategies.ts';
import type { HandbookEntry } from './handbook/entries.ts';
import { HeroModel } from './HeroModel.ts';
import type { HeroVo } from './roster/HeroVo.ts';
import * as kinds from './kinds/kinds.ts';
import * as levels from './levels/levels.ts';
import * as promotions from './levels/promotions.ts';
import * as locks from './roster/locks.ts';
import * as messages from './roster/messages.ts';
import * as newcomers from './newcomers/newcomers.ts';
import * as openings from './openings.ts';
import type { HandbookHero, HandbookRecord, HeroStarUpNodeVo, IHeroStarUpChoiceData } from './records.ts';
import * as overview from './overview.ts';
import * as automaticResolving from './resolve/automatic.ts';
import * as beginnings from './resolve/beginnings.ts';
import * as resolving from './resolve/choice.ts';
import * as sealResolving from './resolve/seals.ts';
import * as results from './results/results.ts';
import * as roster from './roster/roster.ts';
import * as skinItems from './skins/items.ts';
import * as wardrobe from './skins/wardrobe.ts';
import type { ActiveSkin } from './skins/wardrobe.ts';
import { checkHeroRed, getPageRed } from './tabs.ts';
import * as choices from './stars/choices.ts';
import * as needs from './stars/needs.ts';
import * as starUp from './stars/starUp.ts';
import * as talents from './kinds/talents.ts';

/** The player's heroes, and what the tables tell of all heroes. What it remembers begins anew with the next player. */
export class HeroCtrl extends joined(
  CtrlBase<HeroModel>,
  { checkHeroRed, getPageRed },
  advice,
  automaticResolving,
  awakening,
  badges,
  beginnings,
  choices,
  destiny,
  divineWeapons,
  equipment,
  gearChoices,
  gearEffects,
  godPower,
  handbook,
  handbookPages,
  jade,
  jadeStrengthening,
  kinds,
  levels,
  locks,
  magicWeaponBadges,
  magicWeaponGrowth,
  magicWeaponMaterials,
  magicWeaponMessages,
  magicWeaponOpenings,
  magicWeaponWearing,
  messages,
  needs,
  newcomers,
  openings,
  promotions,
  overview,
  resolving,
  results,
  roster,
  sealResolving,
  seals,
  silkBags,
  skinItems,
  starUp,
  strategies,
  swordBook,
  swordReturns,
  swordTraining,
  swordWearing,
  talents,
  wardrobe,
) {
  override m_curModel = new HeroModel();

  // ---- the player's heroes

  /** By id; none until the server has told them. */
  heroScmdDt?: Record<number, HeroVo>;
  /** The hero whose screen is open, or was last. */
  curHDt: HeroVo | null = null;
  /** Whom the arrows of that screen lead to: ids in the order of the list in which the player found the hero. */
  heroIdLs: number[] = [];
  /** The faction that lists show, or with filter type 1 the career; 0 for all. */
  cBSelctRealm = 0;
  cBFilterSelectType = 0;
  /** How many heroes the player has room for, and how often he has bought more. */
  maxN = 0;
  buyC = 0;
  /** New heroes of 3 stars are broken down at once. */
  autoResolveHero = false;
  /** The skins that kinds of heroes wear. */
  weaSkinList: { base_id: number; skin_id: number }[] = [];
  /** The page that the screen of all heroes shows: 0 the player's, 1 the handbook. */
  heroSysType = 0;

  /** Those of the main line-up, and which of them have something to do. */
  szHeroList: HeroVo[] = [];
  szRedList: number[] = [];
  heroRed = false;

  get mainSzHeroList(): HeroVo[] {
    return this.szHeroList;
  }
  get heroSystemRed(): boolean {
    return this.heroRed;
  }

  /** A hero as he was when he last asked to grow. */
  lastStarUpDt: HeroVo | null = null;

  // ---- what the player gives for a star

  /** For the first, second and third kind that is asked for: what counts, and what he is choosing just now. */
  saveCLs1: IHeroStarUpChoiceData[] = [];
  saveCLs2: IHeroStarUpChoiceData[] = [];
  saveCLs3: IHeroStarUpChoiceData[] = [];
  tempCLs1: IHeroStarUpChoiceData[] = [];
  tempCLs2: IHeroStarUpChoiceData[] = [];
  tempCLs3: IHeroStarUpChoiceData[] = [];
  /** Which of them he is choosing for, what is asked for there, and how many he has. */
  cCiceUiIdx = 0;
  curCiceUNDt: HeroStarUpNodeVo | null = null;
  cCiceUiCNum = 0;
  /** Which of them hold copies of the hero himself. */
  starUpSelfArr: number[] = [];
  /** A `starUpViewType`. */
  viewType = 0;

  // ---- the handbook

  /** As the server told it last; and the entries that the tables know, core heroes first. */
  m20013Dt: Answer<20013> | null = null;
  m20013Ids?: HandbookEntry[];
  /** The heroes that its page lists: those of a faction, or with filter type 1 of a career; 0 for all. */
  hblst: HandbookHero[] = [];
  hbRealm = 0;
  hbSelctRealm = 0;
  /** Whom its screens present, and whether without buttons or attributes. */
  curHBData: HandbookRecord | null = null;
  hbSBtn = true;
  hbHideAtt = false;
  /** How many rewards were taken for each recommended line-up. */
  heroTjzrRewardList: Answer<20069>['lineup_list'] = [];

  // ---- heroes whom the player has just won

  /** Those that are still to be presented, and the one who is. */
  preLs: number[] = [];
  preBid = 0;

  // ---- skins, and destiny

  /** The skins that the player has, by kinds of heroes, as far as the server was asked. */
  haslist: Record<number, ActiveSkin[]> = {};
  /** Whose skins are on the screen; the one that he wears, and the one that is chosen. */
  heroBaseId = 0;
  wearSkinId = 0;
  curSkinId = 0;
  /** The item of a skin that an award has brought, until the player has read it. */
  skHId = 0;
  /** It holds until the server tells another one. */
  heroDestinyData: HeroDestinyData = {};

  // ---- resolving

  /** The heroes that are chosen for it, and the seals, by their ids. */
  resolveList: number[] = [];
  resSealList: number[] = [];
  /** Who has just joined the player and is to go by himself, and the timer that sees to it. */
  autoResolveList: HeroVo[] = [];
  autoResolveTimerId = 0;

  // ---- gear

  /** A universal material may stand in for copies of a divine weapon unasked. */
  notTips = false;
  /** The place for which silk bags, jade or flying swords are chosen. */
  silkTarPos = 0;
  /** The jade that is being strengthened, the materials chosen for it (entries of the bag, and how many), and whether they are on their way. */
  ysQhUiDt: YsQhUiVo | null = null;
  ysQhMsDt: Map<number, number> | null = null;
  isYsQhSent = false;
  /** The seal that grows on the screen, its tab, and all that could. */
  sealDt: WornSeal | null = null;
  sealCulUiIdx = 0;
  sealLsDt: HSCItRenVo[] | null = null;
  /** The master levels of a hero when he last asked for more: of strengthening, and of refining. */
  lsStrLev = 0;
  lsJlLev = 0;
  /** Whose master levels are on the screen, and which. */
  dsHeroId = 0;
  dsUiIndex = 0;
  /** How many floors of the camp towers were passed with the last victory, until the player has read it; and what comes after that. */
  passjhNum = 0;
  cbFun?: () => void;
  /** The flying sword that is being trained, the tab of its screen, and all that heroes wear. */
  hrsDt: WornPiece | null = null;
  cHrsIdx: number = ETrnOp.op0;
  hrsTrnLs: SwordEntry[] = [];
  /** The swords that can be resolved, as they were listed last. */
  hrsRsvLs: HrsRsvVo[] = [];
  /** A pair of the sword book can be activated. */
  bookRed = false;

  // ---- magic weapons

  /** Level and points of their book. */
  magicWeaponLv = 0;
  magicWeaponVal = 0;
  /** The stars of the weapons that are activated, and of the resonances. */
  magicWeaponDic = new Map<number, number>();
  magicWeaponResonanceDic = new Map<number, number>();
  /** The material that is chosen for a star, and what there is to choose from, by grade. */
  magicWeaponSelectColorDic = new Map<number, ChosenMaterial[]>();
  magicWeaponSelectColorItemVoArrDic = new Map<number, MagicWeaponChoiceItemVo[]>();
  /** How many heroes wear a weapon, and those weapons that one more could wear. */
  wearMagicWeaponDic = new Map<number, number>();
  magicWeaponCanWearArr: number[] = [];
  /** The player has last asked for all places of a hero at once. */
  magicWeaponIsOneKey = false;

  override regNetLit(): void {
    this.aNetLit(20000, this.on20000);
    this.aNetLit(20001, this.on20001);
    this.aNetLit(20002, this.on20002);
    this.aNetLit(20003, this.on20003);
    this.aNetLit(20099, this.on20099);
    this.aNetLit(20004, this.on20004);
    this.aNetLit(20005, this.on20005);
    this.aNetLit(20006, this.on20006);
    this.aNetLit(20007, this.on20007);
    this.aNetLit(20008, this.on20008);
    this.aNetLit(20010, this.on20010);
    for (const command of [20011, 20020, 20021] as const) this.aNetLit(command, this.onGearRefused);
    this.aNetLit(20022, this.on20022);
    this.aNetLit(20023, this.on20023);
    this.aNetLit(20015, this.scmd20015Handler);
    this.aNetLit(20071, this.rv20071);
    this.aNetLit(20013, this.on20013);
    this.aNetLit(20014, this.on20014);
    this.aNetLit(20012, this.on20012);
    this.aNetLit(20016, this.on20016);
    this.aNetLit(20017, this.on20017);
    this.aNetLit(20018, this.on20018);
    this.aNetLit(20044, this.rv20044);
    this.aNetLit(14024, this.scRemove);
    this.aNetLit(20069, this.rv20069);
    for (const command of [20030, 20032, 20050, 20052, 20055, 20057] as const) this.aNetLit(command, this.onGearChosen);
    this.aNetLit(20031, this.onGearRefused);
    this.aNetLit(20051, this.onGearRefused);
    this.aNetLit(20054, this.on20054);
    this.aNetLit(20033, ({ list }) => this.offerWorn(ICType.silk, list));
    this.aNetLit(20053, ({ list }) => this.offerWorn(ICType.ys, list));
    this.aNetLit(20058, ({ res, msg, list }) => res ? this.offerWorn(ICType.hrs, list) : g.GlobalCtrl.showErrorMsg(msg));
    this.aNetLit(20040, this.on20040);
    this.aNetLit(20041, this.on20041);
    this.aNetLit(20042, this.on20042);
    this.aNetLit(20043, this.on20043);
    this.aNetLit(20065, this.rd20065);
    this.aNetLit(20066, this.rd20066);
    for (const command of [20056, 20062, 20064] as const) this.aNetLit(command, this.onGearRefused);
    this.aNetLit(20059, this.on20059);
    this.aNetLit(20060, this.on20060);
    this.aNetLit(20061, this.on20061);
    this.aNetLit(20063, this.on20063);
    this.aNetLit(20045, this.on20045);
    this.aNetLit(20046, ({ res, msg }) => res || g.GlobalCtrl.showErrorMsg(msg));
    this.aNetLit(20047, this.on20047);
    this.aNetLit(20049, this.on20049);
    this.aNetLit(20072, this.on20072);
    this.aNetLit(31901, this.on31901);
    this.aNetLit(31902, this.on31902);
    this.aNetLit(32000, this.rv32000);
    this.aNetLit(32001, this.rv32001);
    this.aNetLit(32002, this.rv32002);
    this.aNetLit(32003, this.rv32003);
    this.aNetLit(32004, this.rv32004);
    this.aNetLit(32005, this.rv32005);
    this.aNetLit(32006, this.rv32006);
    this.aNetLit(32007, this.rv32007);
    this.aNetLit(32099, ({ msg }) => g.GlobalCtrl.showErrorMsg(msg));
    this.addEventListener(FILTER_HEROES_EVT, this.gDtByRlm, this);
    this.addEventListener(PREVIOUS_HERO_EVT, this.cliLft, this);
    this.addEventListener(NEXT_HERO_EVT, this.cliRgt, this);
    this.addEventListener(FILTER_HANDBOOK_HEROES_EVT, this.gHBDtByRlm, this);
    this.addEventListener(HANDBOOK_PREVIOUS_HERO_EVT, this.cliHBLft, this);
    this.addEventListener(HANDBOOK_NEXT_HERO_EVT, this.cliHBRgt, this);
    g.RoleCtrl.addEventListener(update_role_attribute, this.updateRoleAttribute, this);
    g.BackpackCtrl.addEventListener(BAG_ENTRIES_CHANGED_EVT, this.updateGoods, this);
    g.BackpackCtrl.addEventListener(BAG_ENTRIES_GONE_EVT, this.loseGoods, this);
  }

  override registerRed(): void {
    this.registerMagicWeaponReds();
  }

  override initBeforeData(): void {
    this.reqDataBeforeArr = [{ level: g.FunOpenCtrl.getFunOpenLev(FunOpenType.FEI_JIAN), fun: this.sd20063 }];
  }

  override reqDataBeforeEnter(): void {
    this.send20000();
    this.send31901();
    this.send20069();
    this.send20013();
    this.send32000();
  }

  /** Nobody knows whether the materials have arrived. */
  override startAutoConnect(): void {
    if (this.isYsQhSent) this.cHYsQhUi();
  }

  override clearCtrlState(): void {
    this.beginAnew(new HeroCtrl() as this, 'heroDestinyData');
  }
}
