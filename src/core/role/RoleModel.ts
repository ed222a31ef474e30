import { ModelBase } from '../mvc/ModelBase.ts';

/** A unit that battles are fought against. */
export interface UnitRow {
  hero_base_id: number;
  image_id: number;
}

/** A hero of a unit, and where it stands. */
export interface UnitHeroRow {
  /** The unit's. */
  id: number;
  pos: number;
  hero_base_id: number;
  lev: number;
  stage: number;
  star: number;
  wake_lev: number;
}

/** Tells the changes of the role, and knows the table of units. */
export class RoleModel extends ModelBase {
  getUnitConfig(id: number): UnitRow | undefined {
    return this.gConfData('unit_data_json', 'unit')?.[id];
  }

  /** In a list of the caller's own; none if the unit has no heroes. */
  getUnitHeroConfig(id: number): UnitHeroRow[] | undefined {
    const heroes = Object.values<UnitHeroRow>(this.gConfData('unit_data_json', 'hero') ?? {}).filter(hero => hero.id === id);
    return heroes.length ? heroes : undefined;
  }

  getLookInfoByType<T extends { key: number }>(looks: readonly T[], type: number): T | undefined {
    return looks.find(one => one.key === type);
  }
}
