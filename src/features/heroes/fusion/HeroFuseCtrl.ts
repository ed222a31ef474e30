import { g } from '../../../core/g.ts';
import { starUpViewType } from '../../../core/lists/HeroConst.ts';
import { FUSION_ENTRIES_EVT, FUSION_ENTRY_TAPPED_EVT, type FusionMode, hFViewDtType } from '../hero/HeroFuseConst.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { joined } from '../../../core/utils/join.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { HeroCell } from '../../../ui/heads/HeroItemSlot.ts';
import * as choices from './choices.ts';
import * as conversion from './conversion.ts';
import * as fusion from './fusion.ts';
import { HeroFuseModel } from './HeroFuseModel.ts';
import type { ConversionResult, FusionTarget, MaterialNode, TappedHero, TappedRecord } from './records.ts';

const none = (): number[][] => [[], [], [], []];

/** The pictures behind the screen, and what has to be there when it opens. */
const landscape = ['', '_shang', '_xia'].map(part => `common/tqt_bg_tongquetai${part}.jpg`);

/**
 * Makes heroes of higher stars by what the player has, and turns heroes into others of their faction. What he chooses here counts
 * apart from what he chooses on a hero's own screen.
 */
export class HeroFuseCtrl extends joined(CtrlBase<HeroFuseModel>, choices, conversion, fusion) {
  override m_curModel = new HeroFuseModel();

  /** All stars that can be had by fusion. */
  aHFuBList?: FusionTarget[];
  /** The hero, or the star, that was tapped last. */
  hBData: TappedRecord | null = null;
  /** For each place of a fusion the heroes that are being chosen for it, and those that count. */
  aTIdList = none();
  aSIdList = none();
  /** The same for a conversion. */
  tTIdlist: number[] = [];
  sTIdlist: number[] = [];
  /** For what he is choosing. */
  cChUiNdata: MaterialNode | null = null;
  /** What the conversion that is under way will have brought. */
  tranSuiData: ConversionResult | null = null;

  override regNetLit(): void {
    this.aNetLit(20048, this.rv20048);
  }

  override clearCtrlState(): void {
    this.beginAnew(new HeroFuseCtrl() as this);
  }

  // ---- the screen

  openHFuUi(): void {
    this.initList(false);
    g.HeroCtrl.setViewType(starUpViewType.heroFuse);
    this.showView(ViewConst.heroFuseUi, landscape);
  }

  cloHFuUi(): void {
    this.closeView(ViewConst.heroFuseUi);
  }

  /** Lists whom a faction has to offer; 0 for all of them. */
  gHFuseData(selectIndex: number, viewType: FusionMode): void {
    this.sendEvent(FUSION_ENTRIES_EVT, viewType === hFViewDtType.fuse ? this.gHFuTargets(selectIndex) : this.gHTransData(selectIndex));
  }

  /** Of one whom the player doesn't have only kind and star count. */
  clickHeroItem({ id = 0, base_id, star = 0 }: HeroCell): void {
    const goods_base = g.HeroCtrl.getHeroBaseByBaseId(base_id);
    if (!goods_base) return;
    const hero: TappedHero = g.HeroCtrl.getHeroDataByHeroId(id) ?? { base_id, star, realm: goods_base.realm };
    const { wakeLev = 0, realm } = hero;
    const tCfg = this.gHTranCgf(hero.star, wakeLev, realm);
    if (id && !tCfg) return g.ViewMgr.showTips('绝世修士无法转化');
    const { hBData } = this;
    const isSameKind = hBData?.base_id === base_id && hBData.star === hero.star && (hBData.wakeLev ?? 0) === wakeLev;
    if (!isSameKind) this.initList(false);
    this.hBData = { ...hero, tCfg, goods_base, tName: g.HeroCtrl.getHName(wakeLev, goods_base.name) };
    this.sendEvent(FUSION_ENTRY_TAPPED_EVT, this.hBData);
  }

  /** Forgets whom the player has tapped. */
  clearData(): void {
    this.hBData = null;
  }
}
