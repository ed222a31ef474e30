/** The handbook: which kinds of heroes the player has had, and how far each entry has come. */
import { g } from '../../../../core/g.ts';
import { HANDBOOK_HEROES_EVT, HERO_HANDBOOK_EVT, HSTAGEM_SGC } from '../../../../core/lists/HeroConst.ts';
import type { FILTER_HANDBOOK_HEROES_EVT } from '../../../../core/lists/HeroConst.ts';
import type { Notice } from '../../../../core/mvc/event.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import type { HandbookHero } from '../records.ts';
import type { HeroBaseRow } from '../kinds/rows.ts';
import { tables } from '../kinds/tables.ts';

/** A kind that the player has had: star 0 until it's activated. */
export type HandbookEntry = Answer<20013>['ids'][number];

export function send20013(): void {
  g.HeroCtrl.snMsg(20013);
}

/** Activates an entry, for a reward. The handbook comes anew then, and after a star too. */
export function send20067(baseId: number): void {
  g.HeroCtrl.snMsg(20067, { hero_base_id: baseId });
}

/** Raises the star of an entry. */
export function send20068(baseId: number): void {
  g.HeroCtrl.snMsg(20068, { hero_base_id: baseId });
}

export function on20013(answer: Answer<20013>): void {
  const ctrl = g.HeroCtrl;
  ctrl.m20013Dt = answer;
  ctrl.m20013Ids = answer.ids.filter(({ base_id }) => ctrl.getHeroBaseByBaseId(base_id))
    .sort((a, b) => ctrl.coreSort(a, b) || ctrl.baseIdSort(a, b));
  getHandBookDataByRealm2(ctrl.hbRealm, ctrl.hbSelctRealm);
  ctrl.updateHeroTabRed();
  ctrl.sendEvent(HERO_HANDBOOK_EVT, answer);
}

export function getHeroTuJianList(): HandbookEntry[] | undefined {
  return g.HeroCtrl.m20013Ids;
}

export function getHeroTuJianListById(baseId: number): HandbookEntry | null {
  return g.HeroCtrl.m20013Ids?.find(one => one.base_id === baseId) ?? null;
}

/** Whether an entry waits to be activated, or for a star. */
export function isShowHeroTuJianReds(): boolean {
  return !!g.HeroCtrl.m20013Dt?.ids.some(({ star, max_star }) => !star || star < max_star);
}

// ---- the list of all kinds

/** Its page has chosen a faction or a career. */
export function gHBDtByRlm(event: Notice<typeof FILTER_HANDBOOK_HEROES_EVT>): void {
  const ctrl = g.HeroCtrl;
  const [value, filterType] = event.getDataArray()!;
  ctrl.hbRealm = value;
  ctrl.hbSelctRealm = filterType ? 1 : 0;
  if (ctrl.m20013Dt) getHandBookDataByRealm2(value, ctrl.hbSelctRealm);
  else send20013();
}

/** Lists the kinds of a faction, or of a career; 0 for all. */
export function getHandBookDataByRealm2(value: number, filterType = 0): void {
  const ctrl = g.HeroCtrl;
  ctrl.hblst = [];
  if (!g.RoleCtrl.getRoleInfo()) return;
  const column = filterType ? 'career' : 'realm';
  ctrl.hblst = Object.entries(tables().getHeroBaseData() ?? {})
    .filter(([, row]) => row.manual === 1 && (!value || row[column] === value)).map(([id, row]) => handbookHero(Number(id), row));
  ctrl.sendEvent(HANDBOOK_HEROES_EVT, ctrl.hblst);
}

function handbookHero(base_id: number, base_data: HeroBaseRow): HandbookHero {
  const { career, star } = base_data;
  const stage = Math.min(star, HSTAGEM_SGC);
  const isActivate = !!getHeroTuJianListById(base_id)?.star;
  return { base_id, base_data, career, star, wakeLev: 0, stage, lev: g.HeroCtrl.gHLevLimit(star, stage), isActivate };
}
