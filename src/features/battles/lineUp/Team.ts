import type { Answer } from '../../../net/schema/index.ts';
import { g } from '../../../core/g.ts';
import type { HeroVo } from '../../heroes/hero/roster/HeroVo.ts';
import type { HaloRow } from '../../heroes/hero/kinds/rows.ts';
import { haloOf } from './bonds/bonds.ts';

/** So many heroes fight side by side. */
export const EMBATTLE_MAX_COUNT = 6;

export const isSame = (one: HeroVo | undefined, other: HeroVo): boolean => one?.id === other.id && one.role_id.isEqual(other.role_id);

/** The halo of heroes of these kinds. */
export const getMatrixHaloType = (baseIds: readonly number[]): number => haloOf(baseIds.map(id => g.GlobalCtrl.getHeroCountry(id)));

/** All halos, as the tables tell them. */
export const halos = (): HaloRow[] => Object.values(g.EmbattleCtrl.m_curModel.gConfData<Record<string, HaloRow>>('hero_data_json', 'halo') ?? {});

/** Heroes at their six places: three in front, three behind them. */
export class Team {
  readonly places: (HeroVo | undefined)[] = Array<undefined>(EMBATTLE_MAX_COUNT).fill(undefined);

  /** `type`: the kind of line-up. Heroes whom the player no longer has stay out. */
  constructor(readonly type: number, saved: Answer<14012>['pos_list'] = []) {
    for (const { pos, id } of saved) this.places[pos - 1] = g.HeroCtrl.getHeroDataByHeroId(id) ?? undefined;
  }

  get heroes(): HeroVo[] {
    return this.places.filter(one => one !== undefined);
  }

  get baseIds(): number[] {
    return this.heroes.map(one => one.base_id);
  }

  get power(): number {
    return this.heroes.reduce((sum, one) => sum + one.fc, 0);
  }

  get halo(): number {
    return getMatrixHaloType(this.baseIds);
  }

  /** As the server takes it. */
  get list(): Answer<14012>['pos_list'] {
    return this.places.flatMap((one, i) => one ? { pos: i + 1, id: one.id } : []);
  }

  has(hero: HeroVo): boolean {
    return this.places.some(one => isSame(one, hero));
  }

  /** He takes the first free place. */
  add(hero: HeroVo): void {
    this.places[this.places.indexOf(undefined)] = hero;
  }

  remove(hero: HeroVo): void {
    this.places[this.places.findIndex(one => isSame(one, hero))] = undefined;
  }

  swap(one: number, other: number): void {
    const { places } = this;
    [places[one], places[other]] = [places[other], places[one]];
  }
}
