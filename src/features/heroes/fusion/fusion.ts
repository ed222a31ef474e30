/** Fusion: a star for a hero, found by who he is to become. */
import { g } from '../../../core/g.ts';
import { getRealmName } from '../../../core/lists/HeroConst.ts';
import { hFViewDtType } from '../hero/HeroFuseConst.ts';
import type { HeroVo } from '../hero/roster/HeroVo.ts';
import { fits } from '../hero/stars/materials.ts';
import type { FusionTarget, MaterialNode, TappedHero } from './records.ts';

/** The stars that can be had here. */
const stars = [5, 6];
/** This one can't be had. */
const nobody = 505010;

const { fuse } = hFViewDtType;

/** Every kind of hero with each star that it can rise to, but isn't born with. */
export function gHFuHBaseList(): FusionTarget[] {
  const kinds = Object.entries(g.HeroCtrl.getCurlModel().getHeroBaseData() ?? {}).map(([id, row]) => ({ ...row, base_id: Number(id) }));
  return g.HeroFuseCtrl.aHFuBList ??= stars.flatMap(star => kinds
    .filter(kind => kind.base_id !== nobody && !kind.like && kind.star < star && star <= kind.max_star)
    .map(({ base_id, realm }): FusionTarget => ({ type: fuse, base_id, star, realm }))
    .sort((a, b) => a.base_id - b.base_id));
}

/** Those of a faction, or all, with what the player has for them: what he can make comes first. */
export function gHFuTargets(realm: number): FusionTarget[] {
  const targets = gHFuHBaseList().filter(target => !realm || target.realm === realm).map(target => ({ ...target, ...progressOf(gHFuMats(target)) }));
  const isComplete = ({ curNum, maxNum }: FusionTarget) => curNum === maxNum;
  return [...targets.filter(isComplete), ...targets.filter(target => !isComplete(target))];
}

/** What a fusion takes: the hero with a star less, and what that star costs him. */
export function gHFuMats({ base_id, star, realm }: Pick<TappedHero, 'base_id' | 'star' | 'realm'>): MaterialNode[] {
  const self = { base_id, num: 1, star: star - 1, realm, isSelf: false };
  const others = g.HeroCtrl.getHeroStarUpDataListByStar(base_id, star - 1)?.list ?? [];
  return [self, ...others].map((node, listIndex) => ({
    type: fuse, listIndex, base_id: node.base_id, star: node.star, realm: node.realm, num: node.num, isSelf: node.isSelf, name: nameOf(node),
  }));
}

/** Who is asked for: a hero, or anybody of a faction. */
const nameOf = ({ base_id, realm }: Pick<MaterialNode, 'base_id' | 'realm'>) =>
  g.HeroCtrl.getHeroBaseByBaseId(base_id)?.name ?? `${realm ? getRealmName(realm) : '任意'}修士`;

/** How many of the heroes that are asked for there are: nobody counts twice. */
function progressOf(nodes: MaterialNode[]): { curNum: number; maxNum: number } {
  const counted = new Set<HeroVo>();
  for (const node of nodes) {
    const found = g.HeroCtrl.getHeroDataByRealm(0).filter(hero => fits(node, hero) && !counted.has(hero));
    for (const hero of found.slice(0, node.num)) counted.add(hero);
  }
  return { curNum: counted.size, maxNum: nodes.reduce((sum, { num }) => sum + num, 0) };
}

/** Whether the player has enough for a place besides those whom he has chosen already. */
export function chkSUpIRed(node: MaterialNode): boolean {
  const free = g.HeroCtrl.getHeroDataByRealm(0).filter(hero => fits(node, hero) && !g.HeroFuseCtrl.isSaveChoice(hero.id));
  return free.length >= node.num;
}

/** Asks for the star. Whether all is there, the server says. */
export function send20006(): void {
  const { aSIdList: [[id = 0], ...chosen], hBData } = g.HeroFuseCtrl;
  const nodes = hBData ? gHFuMats(hBData) : [];
  const of = (isSelf: boolean) => chosen.filter((_, index) => !!nodes[index + 1]?.isSelf === isSelf).flat().map(one => ({ id: one }));
  g.HeroCtrl.keepHero(id);
  g.HeroCtrl.snMsg(20006, { up_list: [{ id, self_list: of(true), loss_list: of(false), item_list: [] }] });
}

/** Tells of the hero that will come of it. */
export function clickGthBtn({ base_id, star }: { base_id: number; star: number }): void {
  g.GnrlCtrl.openHeroTips(g.GnrlCtrl.getIHeroTipsDt({ base_id, star }));
}
