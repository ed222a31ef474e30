import { CtrlBase } from '../core/mvc/CtrlBase.ts';
import type { Answer } from '../net/schema/index.ts';
import * as divineWeapons from './divineWeapons.ts';
import * as equipment from './equipment.ts';
import * as handbook from './handbook.ts';
import { type HeroBaseRow, HeroModel } from './HeroModel.ts';
import * as jade from './jade.ts';
import * as magicWeapons from './magicWeapons.ts';
import * as mounts from './mounts.ts';
import * as seals from './seals.ts';
import * as silkBags from './silkBags.ts';
import * as skins from './skins.ts';
import * as talents from './talents.ts';

type SentHero = Answer<12064>['hero_list'][number];
type Attributes = SentHero['attr_list'];

/** What a file of this folder exports is an operation of the controller. */
const features = { ...divineWeapons, ...equipment, ...handbook, ...jade, ...magicWeapons, ...mounts, ...seals, ...silkBags, ...skins, ...talents };
type Features = typeof features;

// oxlint-disable-next-line typescript/no-unsafe-declaration-merging -- the last line of this file assigns them
export interface HeroCtrl extends Features {}

/** The player's heroes, and the tables that tell of all heroes. */
// oxlint-disable-next-line typescript/no-unsafe-declaration-merging
export class HeroCtrl extends CtrlBase<HeroModel> {
  override m_curModel = new HeroModel();
  /** The stars of the magic weapons that are activated. */
  magicWeaponDic = new Map<number, number>();

  getHeroBaseByBaseId(baseId: number): HeroBaseRow | undefined {
    return this.m_curModel.getHeroBaseData()?.[baseId];
  }

  /** A hero as the server sends it, as the game knows it. One of another player brings what that player's guild adds. */
  get20001Data({ wake_lev, dragon_vein_status, attr_list, ...hero }: SentHero, _isOwn = true, more: Attributes = []) {
    return { ...hero, wakeLev: wake_lev, isDgn: !!dragon_vein_status, attr_list: [...attr_list, ...more] };
  }
}

Object.assign(HeroCtrl.prototype, features);
