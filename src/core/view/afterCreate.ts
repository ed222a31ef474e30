/**
 * What a controller does as soon as one of its screens has been created. Data doesn't come this way: whoever opens the screen hands
 * it over by `showViewThen`, and a step that did no more than that has no line here once its screen is built.
 */
import type { CtrlName, MethodName } from '../names.ts';
import { ViewConst } from './ViewConst.ts';

type Constant = keyof typeof ViewConst;
type Steps<Method> = { readonly [K in Constant]?: Method };

/** By controller: the screen, and the method that runs. */
const methods: { readonly [Ctrl in CtrlName]?: Steps<MethodName<Ctrl>> } = {
  RecruitCtrl: { recruitMainUi: 'exeAfterRecruitView' },
  HeroCtrl: {
    heroSystemUi: 'exeHSysUi',
    heroHandBookMainUi: 'exeHBMUi',
    heroTjzrUi: 'exeHeroTjzrUi',
  },
  BackpackCtrl: { backpackSystemUi: 'exeBagSysUi' },
  ETCtrl: { eTMainUi: 'exeElessTUi', eTBfUi: 'exeEBuffUi' },
  DailyDungeonCtrl: {
    runningManUi: 'exeRunMan', runningManUi2: 'exeRunMan', sCampCopyUi: 'exeSCpCy', faMainUi: 'exeFaMainUi',
    faSelectUi: 'exeFaSelUi',
  },
  RelicsAdvCtrl: { relicsAdvUi: 'exeRelAdvUi' },
  EpncCtrl: { epncUi: 'exeEpncUi' },
  GnrlCtrl: { gnrlMain: 'exeMainUi', heroTips: 'exeHeroTips' },
  GldBsCtrl: { gldBsUi: 'exeGldBsUi' },
  AcvCtrl: { taskMainUi: 'exeAcvAct' },
  GACtrl: { gAUp: 'exeUpUi', gAMain: 'exeMainUi', gAStRslt: 'exeGAStRslt', gALtUi: 'exeLtUi' },
  GldWrCtrl: { gldWrUi: 'exeGldWrUi', gldWrCtInfo: 'exeCtInfo' },
  YsEctCtrl: { ysEctZlUi: 'exeZlUi', ysEctUi: 'exeYsEct' },
  ActBsCtrl: { actBsUi: 'exeActBsUi' },
  CityCtrl: { hbUi: 'exeHBUi' },
  WelfareCtrl: { welfareUi: 'exeWelfareUi' },
  MzCtrl: { mzUi: 'exeMzUi', mazeZlUi: 'exeZlUi' },
  GzlCtrl: { gzlUi: 'exeZlUi' },
  SongliGifCtrl: { oneGifUi: 'exeOneGifUi' },
  DesenoActivityCtrl: { xsFsn: 'exeXsFsn' },
  DiceCtrl: { diceUi: 'exeDiceUi' },
  XunBCtrl: { treasureUi: 'exeTsMain' },
  SwingGiftCtrl: { swingGiftEffectNewUi: 'sdXbXjzmCjEvt', swingGiftEffectUi: 'upDayNums' },
  DgnCtrl: { dgnUi: 'exeMain' },
  RechargeCtrl: { rechargeHallUi: 'exeRcgUi', dbGiftUi: 'exeDbgUi' },
  ElrCtrl: { elrMain: 'exeMain', elrShop: 'exeShop' },
  BackRwdCtrl: { backRwd: 'exeBackRwd' },
  GlobalCtrl: { zhuZhenUi: 'failChangeCityTabFun' },
};

/** By the screen's name. */
export const afterCreate: ReadonlyMap<string, { ctrl: string; method: string }> = new Map(Object.entries(methods).flatMap(
  ([ctrl, screens]) => Object.entries(screens).map(([id, method]) => [ViewConst[id as Constant], { ctrl, method }]),
));
