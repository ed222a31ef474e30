import { g, tell } from '../../../core/g.ts';
import { funcGroup } from '../../../core/lists/MainConst.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { openFeature } from '../../../core/view/openFeature.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import { dailyDungeonType, dailyDungeonTypeArr } from '../dungeons/DailyDungeonConst.ts';
import { type AssistRow, IType, TRAINING_BADGES_EVT, TRAINING_MODES_EVT, TRAINING_RED, type TrainingRow, ZZType } from './EpncConst.ts';
import { EpncModel } from './EpncModel.ts';

/** By mode: whether something waits there. */
const reds: Partial<Record<number, () => unknown>> = {
  [IType.daily]: () => dailyDungeonTypeArr.some(kind => g.DailyDungeonCtrl.gRedSta(kind)),
  [IType.ggzj]: () => g.DailyDungeonCtrl.gRedSta(dailyDungeonType.runningMan) || g.DailyDungeonCtrl.getSingCampRed(),
  [IType.swjz]: () => g.ETCtrl.gLessARed(),
  [IType.hscb]: () => g.MzCtrl._isRed,
  [IType.jtboss]: () => g.GldBsCtrl.getRed(),
  [IType.jinzhishang]: () => g.YsEctCtrl._isRed,
  [IType.dice]: () => tell('DiceCtrl', 'getRed'),
  [IType.adv]: () => g.AdvCtrl.getRed(),
};

/** By mode: how the player gets there. */
const entries: Partial<Record<number, () => void>> = {
  [IType.daily]: () => openFeature('DailyDungeonCtrl', 'openDDgn'),
  [IType.ggzj]: () => openFeature('DailyDungeonCtrl', 'opSCpCyUi', 0, false),
  [IType.swjz]: () => g.FightCtrl.isStillEndlessFight() ? backToFight() : openFeature('ETCtrl', 'opLessUi'),
  [IType.hscb]: () => g.FightCtrl.isMazeFight() ? backToFight() : openFeature('MzCtrl', 'opMzUi'),
  [IType.jtboss]: () => g.RoleCtrl.getRoleInfo()?.isHasGuild ? openFeature('GldBsCtrl', 'openGldBsUi') : g.GlobalCtrl.showErrorMsg('尚未加入宗门'),
  [IType.jinzhishang]: () => openFeature('YsEctCtrl', 'opYsEct'),
  [IType.dice]: () => openFeature('DiceCtrl', 'opDiceUi'),
  [IType.sgmj]: () => openFeature('DailyDungeonCtrl', 'openFaMainUi'),
  [IType.adv]: () => openFeature('AdvCtrl', 'clkAdv'),
};

const backToFight = () => g.MainCtrl.selectMainFunc(funcGroup.fight);

/** The hubs behind two tabs of the main bar: 历练 leads to the modes in which teams are tried, 助阵 to what helps them. */
export class EpncCtrl extends CtrlBase<EpncModel> {
  override m_curModel = new EpncModel();
  /** How far the player has scrolled the training hub: it opens there again, after a battle too. */
  scrollV = 0;

  override clearCtrlState(): void {
    this.scrollV = 0;
  }

  showMain(): void {
    this.showView(ViewConst.epncUi);
  }

  showZhuZhen(): void {
    this.showView(ViewConst.zhuZhenUi);
  }

  /** The training hub has been created. */
  exeEpncUi(): void {
    this.chkEpncRed();
    g.GlobalCtrl.failChangeCityTabFun();
  }

  // ---- training

  /** The modes that show, in their order. */
  getLLDtls(): TrainingRow[] {
    if (!g.RoleCtrl.getRoleInfo()) return [];
    return Object.entries(this.m_curModel.getConfig()).filter(([, { isshow }]) => isshow)
      .map(([type, { bgImg, desc, function_open_id, sortid, show }]) =>
        ({ type: Number(type), bgImg, desc, function_open_id, sortid, show, isOpen: g.FunOpenCtrl.check(function_open_id, false) }))
      .sort((one, other) => one.sortid - other.sortid);
  }

  getRedByType(type: number): boolean {
    return !!reds[type]?.();
  }

  /** Looks at all modes anew, hidden ones too: they light the tab. */
  setEpncRed(): void {
    for (const [type, { function_open_id }] of Object.entries(this.m_curModel.getConfig())) {
      const isLit = this.getRedByType(Number(type)) && g.FunOpenCtrl.check(function_open_id, false);
      g.RedCtrl.setRedDotState(TRAINING_BADGES_EVT + type, TRAINING_RED, isLit);
    }
    g.MainCtrl.setFuncRedPointVisible('lilian', g.RedCtrl.getRedDotIsShow(TRAINING_RED));
    this.sendEvent(TRAINING_BADGES_EVT);
  }

  /** Something about a mode has changed. */
  chkEpncRed(): void {
    this.setEpncRed();
    this.sendEvent(TRAINING_MODES_EVT, this.getLLDtls());
  }

  clickItem(row: TrainingRow | undefined): void {
    if (row && g.FunOpenCtrl.check(row.function_open_id)) entries[row.type]?.();
  }

  // ---- assistance

  getZZDtls(): AssistRow[] {
    if (!g.RoleCtrl.getRoleInfo()) return [];
    return Object.entries(this.m_curModel.getZhuZhenConfig()).map(([id, row]) =>
      ({ ...row, id: Number(id), isOpen: g.FunOpenCtrl.check(row.function_open_id, false) }));
  }

  clickZhuZhenItem(row: AssistRow | undefined): void {
    if (!row) return g.GlobalCtrl.showErrorMsg('敬请期待');
    if (!g.FunOpenCtrl.check(row.function_open_id)) return;
    if (row.id === ZZType.Cangbaoge) openFeature('HeroCtrl', 'openMagicWeaponBookMainUi');
    else if (row.id === ZZType.SpiritAnimal) openFeature('SpiritAnimalCtrl', 'openSpiritAnimalMainUi');
    else g.GlobalCtrl.showErrorMsg('敬请期待');
  }
}
