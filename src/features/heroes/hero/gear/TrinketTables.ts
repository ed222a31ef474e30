import type { AttributeMap } from '../../../../core/role/AttrNameConst.ts';
import type { RewardSource } from '../../../../ui/item/PropsCtrl.ts';
import { MagicWeaponTables } from '../../magicWeapons/operations/MagicWeaponTables.ts';

/** Costs or rewards: "coin,500", or base id, bound, count. */
type Goods = string[];
type Rows<Row> = Record<string, Row>;

export interface WeaponLevelRow {
  /** The step to the next level costs so many copies of the weapon, and this. */
  num: number;
  loss: Goods;
  attr: AttributeMap;
}

/** A talent of a divine weapon, by the level that opens it. */
export interface WeaponTalentRow {
  lev: number;
  desc: string;
}

export interface SilkBagRow {
  /** Combat power. */
  fc: number;
  desc2: string;
  /** The heroes whom it suits; empty: all. */
  limit: number[];
}

export interface SealRow {
  /** The faction whose heroes can wear it. */
  country_type: number;
  /** What it is worth when resolved. */
  resolve_soul: number;
  /** The highest levels of strengthening and refining. */
  max_lev: number;
  max_refine_lev: number;
}

/** A level of strengthening or refining. */
export interface SealLevelRow {
  loss: Goods;
  attr: AttributeMap;
  /** Refining also costs seals of the same family: "{colour,count}". */
  num?: string;
  /** What comes back of that when a seal of this level is resolved: goods, and seals of the family as in `num`, one after the other. */
  back: Goods;
  return_num?: string;
}

/** A master level: the level of strengthening, or of refining, that both seals of a hero must have, and what it gives him. */
export interface SealMasterRow {
  stren_lev?: number;
  refine_lev?: number;
  attr: AttributeMap;
}

export interface SealSpiritRow {
  attr: AttributeMap;
  loss: Goods;
  return: Goods;
}

/** Attributes that count once so many floors of the camp towers were passed. */
export interface SealActivationRow {
  id: number;
  color: number;
  attr: AttributeMap;
  /** So many floors of the factions' towers, up to the next step. */
  min_sum_pass_fb: number;
  max_sum_pass_fb: number;
  desc: string;
}

export interface JadeRow {
  /** Empty for a jade that grants a skill. */
  attr: AttributeMap | '';
  desc2: string;
  /** Combat power. */
  fc: number;
}

/** A place for jade. */
export interface JadePlaceRow {
  need_role_lev: number;
  need_star: number;
  /** The type of jade that goes there. */
  need_type: number;
  pos_name: string;
}

export interface MountRow {
  max_lev: number;
  /** What it is good at. */
  type: string;
  /** What comes back when it is resolved, and when its training is undone. */
  decompose_return: string[];
  reborn_return: string[];
}

export interface MountStarRow {
  /** What the star adds to attack and life, and to the other attributes, in ten-thousandths. */
  attr_per_1: number | '';
  attr_per_2: number | '';
  /** Copies of the mount itself that the next star costs. */
  loss_other: { self?: number };
  item_loss: RewardSource[];
  /** How many copies are in a mount with this star. */
  reborn_return_num: number;
}

/** Two mounts that strengthen all heroes, once the player has owned both. */
export interface SwordPairRow {
  handbook_id: number;
  horse_id1: number;
  horse_id2: number;
  title: string;
  attr: AttributeMap;
  /** What that is worth for each hero. */
  power: number;
}

export interface MountSkillRow {
  star: number;
  skill_desc: string;
}

/** The tables of what heroes wear besides equipment: divine weapons, silk bags, seals, jade, mounts. */
export class TrinketTables extends MagicWeaponTables {
  protected rows<Row>(table: string, name: string | number): Rows<Row> {
    return this.gConfData(`hero_${table}_data_json`, name) ?? {};
  }
  private row<Row>(table: string, name: string, key: number): Row | undefined {
    return this.rows<Row>(table, name)[key];
  }

  // ---- divine weapons

  /** By hero: its weapon, and the star from which it can wear that. */
  gHSBBDt(): Rows<{ weapon_id: number; need_star: number }> {
    return this.rows('weapon', 'base_info');
  }
  getHeroShenBingStrengthenData(): Rows<WeaponLevelRow> {
    return this.rows('weapon', 'strengthen');
  }
  /** By weapon: the talent of its own. */
  getHeroShenBingStrengthenTalentData(): Rows<WeaponTalentRow> {
    return this.rows('weapon', 'strengthen_talent');
  }
  /** By level: the talents of every weapon. */
  getHeroShenBingTalentInfoData(): Rows<{ desc: string }> {
    return this.rows('weapon', 'talent_info');
  }

  // ---- silk bags

  getHeroJinNangInfoData(baseId: number): SilkBagRow | undefined {
    return this.row('jinnang', 'infoBase', baseId);
  }
  /** What a silk bag does for some heroes. */
  getHeroJinNangDescData(): Rows<{ item_id: number; hero: number[]; desc: string }> {
    return this.rows('jinnang', 'desc');
  }

  /** A place for silk bags. */
  getHeroJinNangPosData(place: number): { need_role_lev: number } | undefined {
    return this.row('jinnang', 'pos', place);
  }

  // ---- seals

  getHeroSealInfoData(): Rows<SealRow> {
    return this.rows('seal', 1);
  }
  /** The levels of strengthening and refining, by 10000 * type + 1000 * colour + level. */
  getHeroSealLevUpData(): Rows<SealLevelRow> {
    return this.rows('seal', 2);
  }
  getHeroSealJlData(): Rows<SealLevelRow> {
    return this.rows('seal', 3);
  }
  /** Master levels of refining, and of strengthening. */
  getHeroSealJlDsData(): Rows<SealMasterRow> {
    return this.rows('seal', 4);
  }
  getHeroSealStrengDsData(): Rows<SealMasterRow> {
    return this.rows('seal', 5);
  }
  /** By 10 * seal + colour: the seal of the same family in that colour. */
  getHeroSealMapData(): Rows<{ to_bid: number }> {
    return this.rows('seal', 6);
  }
  /** By 10000 * colour + number. */
  getMgJhCfg(): Rows<SealActivationRow> {
    return this.rows('seal_destiny', 2);
  }
  /** By 10000 * colour + level. */
  getMgLevCfg(): Rows<SealSpiritRow> {
    return this.rows('seal_destiny', 3);
  }
  gMgMLevCfg(): Rows<{ lev_max: number }> {
    return this.rows('seal_destiny', 4);
  }

  // ---- jade

  /** By 100 * jade + level. */
  gYsBCfg(): Rows<JadeRow> {
    return this.rows('jade', 'hero_jade_data');
  }
  /** By 1000 * kind + 100 * colour + level: the experience to the next level, and what the jade is worth as material. */
  getJadeLevCfg(): Rows<{ exp: number; back_exp: number }> {
    return this.rows('jade', 'hero_jade_lev');
  }
  getJadePosCfg(): Rows<JadePlaceRow> {
    return this.rows('jade', 'hero_jade_pos');
  }
  getYsQhMaxCfg(): Rows<{ type: number; color: number; stren_lev: number }> {
    return this.rows('jade', 'hero_jade_limit');
  }
  /** The experience in a material. */
  getJadeExpCfg(): Rows<{ exp: number }> {
    return this.rows('jade', 'hero_jade_exp');
  }
  /** By the type of the item: 1 grants attributes, others a skill. */
  getJadeTypeCfg(): Rows<{ jade_type: number }> {
    return this.rows('jade', 'hero_jade_type');
  }

  // ---- mounts: their levels by 1000 * colour + level, their stars by 100 * colour + star

  gHrsBsCfg(baseId: number): MountRow | undefined {
    return this.row('horse', 'hero_horse_data', baseId);
  }
  /** Whom a mount suits (base ids with commas, empty: all), and how many heroes may wear it at once (0: any number). */
  gHrsRdCfg(baseId: number): { suit_hero: string; wear_num: number } | undefined {
    return this.row('horse', 'hero_horse_wear', baseId);
  }
  gHrsLvCfg(key: number): { attr: AttributeMap } | undefined {
    return this.row('horse', 'hero_horse_lev_attr', key);
  }
  /** What the next level costs; empty at the last. */
  gHrsCsLvCfg(key: number): { item_loss: RewardSource[] | ''; return: RewardSource[] } | undefined {
    return this.row('horse', 'hero_horse_lev_data', key);
  }
  gHrsCsStar(key: number): MountStarRow | undefined {
    return this.row('horse', 'hero_horse_star', key);
  }
  /** By 100 * mount + star. */
  gHrsTlCfg(key: number): MountSkillRow | undefined {
    return this.row('horse', 'hero_horse_skill', key);
  }
  /** How many stars a mount can have, and what it costs to undo its training. */
  gHrsMaxStar(): number {
    return this.rows<{ val: number }>('horse', 'hero_horse_key').max_star?.val ?? 0;
  }
  gHrsReborn(): number {
    return this.rows<{ val: number }>('horse', 'hero_horse_key').reborn_gold?.val ?? 0;
  }
  /** What a piece of a mount is worth when resolved. */
  gHrsPiece(baseId: number): { award: string[] } | undefined {
    return this.row('horse', 'hero_horse_piece', baseId);
  }
  gHrsBook(): Rows<SwordPairRow> {
    return this.rows('horse', 'hero_horse_handbook');
  }
}
