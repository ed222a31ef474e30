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
  /** In the order of the table, which is too long to be searched each time. */
  private heroesByUnit?: Map<number, UnitHeroRow[]>;

  getUnitConfig(id: number): UnitRow | undefined {
    return this.gConfData('unit_data_json', 'unit')?.[id];
  }

  /** In a list of the caller's own; none if the unit has no heroes. */
  getUnitHeroConfig(id: number): UnitHeroRow[] | undefined {
    return this.getHeroesByUnit()?.get(id)?.slice();
  }

  private getHeroesByUnit() {
    const rows = this.gConfData<Record<string, UnitHeroRow>>('unit_data_json', 'hero');
    if (!rows || this.heroesByUnit) return this.heroesByUnit;
    const heroes = this.heroesByUnit = new Map<number, UnitHeroRow[]>();
    for (const hero of Object.values(rows)) heroes.set(hero.id, [...heroes.get(hero.id) ?? [], hero]);
    return heroes;
  }

  getLookInfoByType<T extends { key: number }>(looks: readonly T[], type: number): T | undefined {
    return looks.find(one => one.key === type);
  }
}
