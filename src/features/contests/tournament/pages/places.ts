/** The two teams of a match. */
import { g } from '../../../../core/g.ts';
import { EmbattleModelItem } from '../../../battles/lineUp/places/EmbattleModelItem.ts';
import { MovablePlaces } from '../../../battles/lineUp/places/MovablePlaces.ts';
import { Places } from '../../../battles/lineUp/places/Places.ts';
import type { HeroVo } from '../../../heroes/hero/roster/HeroVo.ts';
import type { Contestant } from '../records.ts';

/** A place of a team, and who stands there: his level tells how far he has come. */
export class WarlMItem extends EmbattleModelItem {
  override updateData(hero?: HeroVo): void {
    super.updateData(hero);
    if (hero) this.nameTxt.text = `${g.HeroCtrl.getHName(hero.wakeLev, hero.name)} ${hero.lev}级`;
  }
}

/** By their places; nobody stands there while a contestant has no rival. */
export const heroesOf = (side?: Contestant): (HeroVo | undefined)[] =>
  Array.from({ length: 6 }, (_, place) => side?.itemList.find(one => one.index === place + 1 && one.hero_data)?.hero_data);

/** A team that the player can only look at. */
export class WarlTeam extends Places {}

/** The player's own: he drags heroes from place to place until the fight begins. */
export class WarlOwnTeam extends MovablePlaces {
  mayMove = (): boolean => true;
  /** What follows when somebody was dropped on a place. */
  moved = (_places: { pos: number; id: number }[]): void => {};

  override show(heroes: readonly (HeroVo | undefined)[]): void {
    this.putBack();
    super.show(heroes);
  }

  override pick(event: Parameters<MovablePlaces['pick']>[0]): void {
    if (this.mayMove()) super.pick(event);
  }

  protected override dropped(from: number, to: number): void {
    const { items } = this;
    const hero = items[from].hero as HeroVo;
    if (to < 0 || !this.mayMove()) return items[from].updateData(hero);
    const other = to === from ? hero : items[to].hero;
    items[from].exchange(items[to]);
    items[to].updateData(hero);
    items[from].updateData(other);
    this.moved(items.flatMap((item, place) => item.hero ? { pos: place + 1, id: (item.hero as HeroVo).id } : []));
  }
}
