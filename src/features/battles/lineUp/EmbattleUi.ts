import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { removeTweens, tween } from '../../../engine/tween.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { CheckBox } from '../../../engine/ui/ToggleButton.ts';
import { callByName, g } from '../../../core/g.ts';
import { setZfIcon } from '../../../core/global/ComCt.ts';
import { embattleSecType, embattleType, LINE_UP_CAME_EVT } from '../../../core/lists/EmbattleConst.ts';
import { FIGHT_ENEMY_INFO_EVT } from '../../../core/lists/FightConst.ts';
import { getRealmName } from '../../../core/lists/HeroConst.ts';
import type { Notice } from '../../../core/mvc/event.ts';
import { checkTimesClickInTimer } from '../../../core/utils/throttle.ts';
import { openFeature, type Way } from '../../../core/view/openFeature.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { GuideStep } from '../../home/guide/GuideCtrl.ts';
import type { HeroVo } from '../../heroes/hero/roster/HeroVo.ts';
import { int64 } from '../../../net/int64.ts';
import type { Answer } from '../../../net/schema/index.ts';
import * as StorageUtils from '../../../core/utils/StorageUtils.ts';
import type { CustomImage } from '../../../ui/parts/CustomImage.ts';
import type { EmbattleResonanceUi } from './bonds/EmbattleResonanceUi.ts';
import {
  fairylandFaction, helperIn, helperRefusal, helpersFor, helpersPlaces, getHelpStatus, ownPlaces, teamOf, towerFaction,
} from './picking/helpers.ts';
import { byPower, LineUpUi } from './LineUpUi.ts';
import type { Places } from './places/Places.ts';
import { resonancesOf } from './bonds/resonance.ts';
import { ERenItem, ERenItem2 } from './picking/rows.ts';
import { type Start, startOf } from './starts.ts';
import type { Team } from './Team.ts';
import { Teams } from './Teams.ts';

/** In ms, from one resonance that is told to the next. */
const resonancePause = 700;

/** How strong a guild's boss is that all fight together. */
const endless = '999999999';
/** The power of enemies who have more than the player's team, and of others. */
const [stronger, usual] = [0xff7461, 0xffe08a];

/** The steps of a guide that point at the first heroes of the list. */
const guidedHero = /^itemGroup_item([0-2])$/;

const tellSaved = () => g.GlobalCtrl.showErrorMsg('保存成功');

/** The player sets the line-up for a battle, with the enemies before his eyes; or one that defends him while he is away. */
export class EmbattleUi extends LineUpUi {
  declare enemies: Places;
  declare enemyGp: Group;
  declare _defPowerGp: Group;
  declare _defNameTxt: Label;
  declare defPowerNum: Label;
  declare _defComBg: CustomImage;
  declare _defComIcon: CustomImage;
  /** Whether resonances are told. */
  declare _resonanceGp: CheckBox;
  /** What a land of the fairies asks for. */
  declare siGuoTipImg: DisplayObject;
  declare cp12: Label;
  declare challengeBtn: Button;
  /** Leads to line-ups that fight well. */
  declare adviceBtn: Button;
  private lineUp?: Answer<14012>;
  private start?: Start;
  private enemyHaloId = 0;
  /** In ms: the team sets itself no sooner again. */
  protected readonly autoPause: number = 1500;
  /** Heroes of others may join, where the line-up's mode has such. */
  protected readonly takesHelpers: boolean = true;
  /** Resonances that are still to be told hang on this. */
  private readonly popups = {};

  constructor() {
    super();
    this.aSkCplLit();
    this.vCtrl = g.EmbattleCtrl;
    this.skinName = 'EmbattleUiSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { haireHeight } = g.GameWorld;
    this._defPowerGp.y += haireHeight;
    // Their heads show below it, their feet still stand before the player's team.
    this.enemyGp.y += haireHeight * .6;
    this.button(this.adviceBtn, () => g.EmbattleCtrl.openRecommondBattle());
    this.button(this.challengeBtn, () => this.fight());
    this.button(this._defComIcon, () => g.EmbattleCtrl.showMatrixUi(this.enemyHaloId));
    this._resonanceGp.selected = StorageUtils.getItemToDic(StorageUtils.CHECK_TIPS_RESONANCE) === true;
    this.addObjEvtLit(this._resonanceGp, 'change', () => StorageUtils.setItem(StorageUtils.CHECK_TIPS_RESONANCE, this._resonanceGp.selected), this);
    this.aDEvtLit(LINE_UP_CAME_EVT, this.showLineUp, this);
    this.aDEvtLit(FIGHT_ENEMY_INFO_EVT, this.showEnemies, this);
    const { m_embattle_type, m_embattleSgin } = g.EmbattleCtrl;
    this.showBackground(m_embattle_type);
    g.EmbattleCtrl.send14012(m_embattle_type, m_embattleSgin);
  }

  override onDestroy(): void {
    removeTweens(this.popups);
    g.ViewMgr.closeView(ViewConst.embattleResonanceUi);
    this.enemies.destroy();
    super.onDestroy();
  }

  /** A line-up came: the one that was asked for, or another one that it is to give way to. */
  private showLineUp(event: Notice<typeof LINE_UP_CAME_EVT>) {
    const lineUp = this.lineUp = event.getData();
    const { type, sign } = lineUp;
    this.start = startOf(type, sign);
    this.showBackground(type);
    this.showTeams(new Teams([teamOf(this.takesHelpers ? lineUp : { ...lineUp, assist_list: [] })]));
    this.rows = type === embattleType.maze ? ERenItem2 : ERenItem;
    this.picker.begin(0, towerFaction(type));
    this.sendFightEnemyInfo();
    this.dealBtnLogic();
    this.showDemand();
    if (this.guideData1) this.guideProgress(this.guideData1);
  }

  protected dealBtnLogic(): void {
    const isForBattle = !!this.start?.fight;
    this.challengeBtn.visible = isForBattle;
    this.cp9.visible = !isForBattle;
    this.onKeyBtn.visible = this.lineUp?.type !== embattleType.qmbg;
  }

  // ---- the enemies

  /** Asks who waits there. */
  protected sendFightEnemyInfo(): void {
    const { enemy } = this.start ?? {};
    const found = enemy && callByName(...enemy);
    const unit = found instanceof int64 ? found.dataNum : Number(found) || 0;
    if (unit || enemy === 0) g.FightCtrl.send14015(unit, this.lineUp!.type);
    else this.hideEnemies();
  }

  /** Nobody waits there: the player's team gets the room. */
  private hideEnemies(): void {
    this.currentState = 'alone';
    this.enemies.show([]);
    this._defPowerGp.visible = false;
  }

  private showEnemies(event: Notice<typeof FIGHT_ENEMY_INFO_EVT>) {
    const { name, fc, halo_id, hero_list } = event.getData();
    this.currentState = 'facing';
    this._defPowerGp.visible = true;
    this._defNameTxt.text = name;
    this.defPowerNum.text = this.lineUp?.type === embattleType.guildBossJg ? endless : `${fc}`;
    this.comparePowers();
    this.enemyHaloId = halo_id;
    setZfIcon(halo_id, this._defComBg, this._defComIcon);
    this.enemies.show([1, 2, 3, 4, 5, 6].map(place => hero_list.find(one => one.pos === place)));
  }

  private comparePowers() {
    this.defPowerNum.textColor = Number(this.defPowerNum.text) > (this.teams?.current.power ?? 0) ? stronger : usual;
  }

  // ---- who may fight

  protected override candidates(filter: number, byCareer: boolean): HeroVo[] {
    const { helpers } = this;
    const used = helpers.filter(one => getHelpStatus(one) === 1);
    return [...helpers.filter(one => !used.includes(one)), ...super.candidates(filter, byCareer), ...used];
  }

  /** In the maze the filter is for them too. */
  private get helpers(): HeroVo[] {
    const { type = 0 } = this.takesHelpers && this.lineUp || {};
    const { filter, isByCareer } = this.picker;
    return helpersFor(type).filter(one => type !== embattleType.maze || !filter || (isByCareer ? one.career : one.realm) === filter);
  }

  protected override refusal(hero: HeroVo): string {
    return super.refusal(hero) || helperRefusal(hero, this.teams!.current);
  }

  protected override setAlone(): void {
    if (!checkTimesClickInTimer(this.autoPause)) super.setAlone();
  }

  protected override strongest(): HeroVo[] {
    const { intRmType: faction, num } = this.demand ?? {};
    if (!faction) return byPower([...super.strongest(), ...this.lineUp?.type === embattleType.maze ? this.helpers : []]);
    const all = byPower(g.HeroCtrl.getHeroDataByRealm(0));
    // Only one of each kind can stand there.
    const wanted = all.filter((one, i) => one.realm === faction && all.findIndex(other => other.base_id === one.base_id) === i).slice(0, num);
    return [...wanted, ...all.filter(one => !wanted.includes(one))];
  }

  protected override joined(heroes: HeroVo[]): void {
    if (!this._resonanceGp.selected) return;
    removeTweens(this.popups);
    for (const [i, one] of resonancesOf(this.teams!.current, heroes).entries()) {
      tween(this.popups).wait(resonancePause * i).call(() => {
        g.ViewMgr.showViewThen(ViewConst.embattleResonanceUi, view => (view as EmbattleResonanceUi).setData(one), ['hero.json']);
      });
    }
  }

  // ---- what a land of the fairies asks for

  private get demand() {
    const isFairyland = this.lineUp && fairylandFaction(this.lineUp.type);
    return isFairyland ? g.DailyDungeonCtrl.getFaEmbattleData(this.lineUp!.type) : undefined;
  }

  private get isDemandMet() {
    const { demand } = this;
    return !demand || this.teams!.current.heroes.filter(one => one.realm === demand.intRmType).length >= demand.num;
  }

  private showDemand() {
    const { demand } = this;
    this.siGuoTipImg.visible = this.cp12.visible = !!demand;
    if (!demand) return;
    this.cp12.text = `需要上阵${demand.num}个${getRealmName(demand.intRmType)}修士`;
    this.cp12.style = this.isDemandMet ? 'FontStyle2' : 'FontStyle3';
  }

  protected override showChanges(): void {
    super.showChanges();
    this.comparePowers();
    if (this.lineUp) this.showDemand();
  }

  // ---- saving and fighting

  protected override save(): void {
    if (this.teams) this.send(ownPlaces(this.teams.current), tellSaved);
  }

  private send(list: Answer<14012>['pos_list'], saved: () => void) {
    const { type, sign } = this.lineUp!;
    g.EmbattleCtrl.send14010({ type, sign, list }, saved);
  }

  /** A second tap would begin a second battle. */
  private fight() {
    const { start, teams } = this;
    if (!start?.fight || !teams || g.EmbattleCtrl.isSaving || !g.FightCtrl.gCanFight()) return;
    const team = teams.current;
    if (!this.isDemandMet) return g.GlobalCtrl.showErrorMsg(this.cp12.text);
    if (team.type === embattleType.maze && !this.hire(team)) return;
    const [ctrl, method, ...values] = start.fight;
    const helper = start.takesHelper ? [helperIn(team)] : [];
    const begin = () => openFeature(...[ctrl, method, ...values, ...helper] as unknown as Way);
    this.send(ownPlaces(team), () => {
      if (!start.sign) tellSaved();
      // A battle may have come meanwhile that was asked for by the tap before.
      if (!start.isAtOnce && !g.FightCtrl.isBattleOn()) begin();
    });
    if (!start.isAtOnce || !team.heroes.length) return;
    begin();
    if (start.sign === embattleSecType.hangup) this.closeUi();
  }

  /** Heroes hired for the maze go there by a way of their own. */
  private hire(team: Team): boolean {
    if (!team.heroes.length) g.ViewMgr.showTips('至少上阵一个修士');
    else g.MzCtrl.sd20216(helpersPlaces(team));
    return team.heroes.length > 0;
  }

  // ---- the guide

  /** Points at a part, or at one of the first heroes; before they are there, the step waits. */
  override guideProgress(step: GuideStep): DisplayObject | undefined {
    this.guideData1 = step;
    if (!this.lineUp) return undefined;
    this.validateNow();
    const row = guidedHero.exec(step.targetPath)?.[1];
    const target = row ? this.picker.cp6.getRow(Number(row)) : g.GuideCtrl.getTarget(step, this);
    if (!target) return undefined;
    this.guideData1 = undefined;
    return this.pointAt(target, step);
  }
}
