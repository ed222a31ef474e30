import { g } from '../core/g.ts';
import { EVT26 } from '../core/lists/HeroConst.ts';
import { CtrlBase } from '../core/mvc/CtrlBase.ts';
import { joined } from '../core/utils/join.ts';
import { ViewConst } from '../core/view/ViewConst.ts';
import type { Answer } from '../net/schema/index.ts';
import { RedType } from '../ui/red/RedType.ts';
import * as divineWeapons from './divineWeapons.ts';
import * as equipment from './equipment.ts';
import * as handbook from './handbook.ts';
import { type HeroBaseRow, HeroModel } from './HeroModel.ts';
import { type Attributes, type HeroVo, heroVo, type SentHero } from './HeroVo.ts';
import * as jade from './jade.ts';
import * as magicWeapons from './magicWeapons.ts';
import * as mounts from './mounts.ts';
import * as roster from './roster.ts';
import * as seals from './seals.ts';
import * as silkBags from './silkBags.ts';
import * as skins from './skins.ts';
import * as talents from './talents.ts';

/** The player's heroes, and the tables that tell of all heroes. */
export class HeroCtrl extends joined(
  CtrlBase<HeroModel>,
  divineWeapons,
  equipment,
  handbook,
  jade,
  magicWeapons,
  mounts,
  roster,
  seals,
  silkBags,
  skins,
  talents,
) {
  override m_curModel = new HeroModel();
  /** The player's heroes by id; none until the server has told them. */
  heroScmdDt?: Record<number, HeroVo>;
  /** The hero whose screen is open, or was last. */
  curHDt: HeroVo | null = null;
  /** The stars of the magic weapons that are activated. */
  magicWeaponDic = new Map<number, number>();

  override regNetLit(): void {
    this.aNetLit(20000, this.on20000);
    this.aNetLit(20001, this.on20001);
    this.aNetLit(20002, this.on20002);
    this.aNetLit(20003, this.on20003);
    this.aNetLit(32000, this.rv32000);
    this.aNetLit(32002, this.rv32002);
  }

  override registerRed(): void {
    const tab = RedType.MagicWeaponMainUi_tab;
    g.RedMgr.register(RedType.ZzTab_MagicWeaponMainUi, { childs: [tab] });
    g.RedMgr.register(tab, { childs: [
      RedType.getMagicWeaponBookUpStarColorTipsNum, RedType.getMagicWeaponResonanceColorTipsNum,
      RedType.getMagicWeaponBookUpLevelTipsNum, RedType.FaBao_recruit_RedType,
    ] });
  }

  override reqDataBeforeEnter(): void {
    this.snMsg(20000);
    this.snMsg(32000);
  }

  override clearCtrlState(): void {
    this.heroScmdDt = undefined;
    this.curHDt = null;
  }

  getHeroBaseByBaseId(baseId: number): HeroBaseRow | undefined {
    return this.m_curModel.getHeroBaseData()?.[baseId];
  }

  /** A hero as the server sends it, as the game knows it. One of another player brings what that player's guild adds. */
  get20001Data(hero: SentHero, _isOwn = true, more: Attributes = []): HeroVo {
    return heroVo(hero, more);
  }

  /** All heroes; those that the tables don't know are left out. */
  private on20000({ list }: Answer<20000>) {
    this.heroScmdDt = {};
    this.store(list.filter(hero => this.getHeroBaseByBaseId(hero.base_id)));
    this.tellRoster();
  }

  /** One hero, asked for to open its screen. */
  private on20001(hero: Answer<20001>) {
    this.store([hero]);
    this.tellRoster();
    this.curHDt = this.heroScmdDt![hero.id];
    this.showView(ViewConst.heroMainUi);
  }

  private on20002({ flag, list }: Answer<20002>) {
    const known = this.heroScmdDt;
    if (!known) return;
    this.store(flag === 1 ? list.filter(hero => hero.id in known) : list);
    this.curHDt = this.curHDt && (known[this.curHDt.id] ?? this.curHDt);
    this.tellRoster();
  }

  private on20003({ ids }: Answer<20003>) {
    for (const { id } of ids) delete this.heroScmdDt?.[id];
    this.tellRoster();
  }

  private store(heroes: SentHero[]) {
    for (const hero of heroes) (this.heroScmdDt ??= {})[hero.id] = this.get20001Data(hero);
  }

  private tellRoster() {
    this.m_curModel.sendEvent(EVT26, this.sortHeroList(this.getHeroDataByRealm(0)));
  }
}
