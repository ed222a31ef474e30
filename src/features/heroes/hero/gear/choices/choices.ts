/** Offers what the current hero could wear in a place: silk bags, jade or flying swords, from the bag or from other heroes. */
import { g } from '../../../../../core/g.ts';
import { GEAR_CHOICE_EVT, GEAR_OFFERS_EVT, ICType } from '../../../../../core/lists/HeroConst.ts';
import { ViewConst } from '../../../../../core/view/ViewConst.ts';
import type { HeroVo } from '../../roster/HeroVo.ts';
import { gearChoices } from './kinds.ts';
import { choicePage, type HCSRItemVo, type OfferedPiece } from './records.ts';

/** The hero only tells the screen for whom it was asked: the lists serve the current one. */
export function openHeroChoiceSilkUi(hero: Pick<HeroVo, 'id'>, place: number, kind: number = ICType.silk): void {
  g.HeroCtrl.silkTarPos = place;
  g.HeroCtrl.showViewThen(ViewConst.heroChoiceSilkUi, () => g.HeroCtrl.sendEvent(GEAR_CHOICE_EVT, hero, kind));
}

export function closeHeroChoiceSilkUi(): void {
  g.HeroCtrl.closeView(ViewConst.heroChoiceSilkUi);
}

/** Fills a page: that of the bag now, that of other heroes when the server has told what they wear. */
export function gHCSilkDt(page: number, kind: number): void {
  const hero = g.HeroCtrl.gCurHeroDt();
  if (!hero) return;
  const { inBag, askHeroes } = gearChoices[kind];
  const place = g.HeroCtrl.silkTarPos;
  if (page === choicePage.bag) offer(kind, choicePage.bag, inBag(place));
  else askHeroes(hero.id, place);
}

/** What other heroes wear has come. */
export function offerWorn(kind: number, pieces: OfferedPiece[]): void {
  const { isOffered } = gearChoices[kind];
  offer(kind, choicePage.heroes, pieces.filter(piece => isOffered?.(piece, g.HeroCtrl.silkTarPos) ?? true));
}

function offer(kind: number, page: number, pieces: OfferedPiece[]) {
  const hero = g.HeroCtrl.gCurHeroDt();
  if (!hero) return;
  const { describe, ranks } = gearChoices[kind];
  const place = g.HeroCtrl.silkTarPos;
  const offers = pieces.map((piece): HCSRItemVo => ({
    vType: kind, pageIndex: page,
    silk_base_id: piece.base_id, silk_id: piece.id ?? 0, silk_pos: piece.pos, exattr: piece.exattr,
    target_id: hero.id, target_base_id: hero.base_id, target_pos: place,
    hero_id: piece.hero_id, hero_name: piece.hero_name,
    ...describe(piece, place),
  }));
  const first = (one: HCSRItemVo, other: HCSRItemVo) => ranks.reduce((order, rank) => order || rank(other) - rank(one), 0);
  g.HeroCtrl.sendEvent(GEAR_OFFERS_EVT, offers.sort(first), page, kind);
}

/** A hero has put something on, or taken it over; refused, the choice stays open. */
export function onGearChosen({ res, msg }: { res: number; msg: string }): void {
  if (res) closeHeroChoiceSilkUi();
  else g.GlobalCtrl.showErrorMsg(msg);
}

/** A hero has taken something off. */
export function onGearRefused({ res, msg }: { res: number; msg: string }): void {
  if (!res) g.GlobalCtrl.showErrorMsg(msg);
}

/** Leads to where more of a kind is found. */
export function linkTo(kind: number): void {
  gearChoices[kind].findMore();
}
