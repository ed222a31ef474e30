/** What game and server tell each other about magic weapons. What heroes wear comes with their own records. */
import { g } from '../../../../core/g.ts';
import { MAGIC_WEAPONS_CHANGED_EVT } from '../../../../core/lists/HeroConst.ts';
import { SOUND_WEARUNIVERSAL } from '../../../../core/lists/LoadConst.ts';
import type { Answer, Ask } from '../../../../net/schema/index.ts';
import type { ChosenMaterial } from './materials.ts';

type Places = Ask<32005>['list'];

/** Badges of heroes go by what is activated: whoever hears of it finds them as they are now. */
function tellOfChange() {
  g.HeroCtrl.checkHeroSysRed();
  g.HeroCtrl.sendEvent(MAGIC_WEAPONS_CHANGED_EVT);
}

// ---- the collection

export function send32000(): void {
  g.HeroCtrl.snMsg(32000);
}

export function rv32000({ lv, val, magic_weapon_list, resonance_list }: Answer<32000>): void {
  Object.assign(g.HeroCtrl, {
    magicWeaponLv: lv, magicWeaponVal: val,
    magicWeaponDic: new Map(magic_weapon_list.map(({ item_id, star }) => [item_id, star])),
    magicWeaponResonanceDic: new Map(resonance_list.map(({ group_id, star }) => [group_id, star])),
  });
  tellOfChange();
}

/** Raises the level of the book. */
export function send32001(): void {
  g.HeroCtrl.snMsg(32001);
}

export function rv32001({ res, msg, lv, val }: Answer<32001>): void {
  if (!res) return g.GlobalCtrl.showErrorMsg(msg);
  Object.assign(g.HeroCtrl, { magicWeaponLv: lv, magicWeaponVal: val });
  tellOfChange();
  g.ViewMgr.showTips('升级成功');
}

/** Activates a weapon. */
export function send32002(baseId: number): void {
  g.HeroCtrl.snMsg(32002, { item_id: baseId });
}

export function rv32002(answer: Answer<32002>): void {
  if (hasGrown(answer)) g.HeroCtrl.openMagicWeaponActSuccessUi(answer.item_id);
}

/** Gives a weapon a star, for this material. */
export function send32003(baseId: number, materials: ChosenMaterial[]): void {
  g.HeroCtrl.snMsg(32003, { item_id: baseId, loss_list: materials });
}

export function rv32003(answer: Answer<32003>): void {
  if (hasGrown(answer)) g.HeroCtrl.openMagicWeaponUpSuccessUi(answer.item_id);
}

function hasGrown({ res, msg, item_id, star }: Answer<32002>): boolean {
  if (!res) {
    g.GlobalCtrl.showErrorMsg(msg);
    return false;
  }
  g.HeroCtrl.magicWeaponDic.set(item_id, star);
  tellOfChange();
  return true;
}

/** Activates a resonance, or gives it a star. */
export function send32004(groupId: number): void {
  g.HeroCtrl.snMsg(32004, { group_id: groupId });
}

export function rv32004({ res, msg, group_id, star }: Answer<32004>): void {
  if (!res) return g.GlobalCtrl.showErrorMsg(msg);
  g.HeroCtrl.magicWeaponResonanceDic.set(group_id, star);
  g.ViewMgr.showTips(star ? '升星成功' : '激活成功');
  tellOfChange();
}

// ---- on heroes

/** A hero puts weapons on; `isOneKey`: the best for all places. */
export function send32005(heroId: number, list: Places, isOneKey = false): void {
  g.HeroCtrl.magicWeaponIsOneKey = isOneKey;
  g.HeroCtrl.snMsg(32005, { hero_id: heroId, list });
}

export function rv32005({ res, msg }: Answer<32005>): void {
  if (res) {
    g.ViewMgr.showTips(g.HeroCtrl.magicWeaponIsOneKey ? '已按法宝战力一键穿戴' : '已穿戴该法宝');
    g.SoundMgr.playSound(SOUND_WEARUNIVERSAL);
  } else {
    g.GlobalCtrl.showErrorMsg(msg);
  }
  g.HeroCtrl.magicWeaponIsOneKey = false;
}

/** He takes them off. */
export function send32006(heroId: number, list: Places, isOneKey = false): void {
  g.HeroCtrl.magicWeaponIsOneKey = isOneKey;
  g.HeroCtrl.snMsg(32006, { hero_id: heroId, list });
}

export function rv32006({ res, msg }: Answer<32006>): void {
  if (res) g.ViewMgr.showTips(g.HeroCtrl.magicWeaponIsOneKey ? '已卸下所有法宝' : '已卸下该法宝');
  else g.GlobalCtrl.showErrorMsg(msg);
  g.HeroCtrl.magicWeaponIsOneKey = false;
}

/** He takes one over from another hero. */
export function send32007(oldHeroId: number, heroId: number, pos: number, baseId: number): void {
  g.HeroCtrl.snMsg(32007, { old_hero_id: oldHeroId, hero_id: heroId, pos, item_id: baseId });
}

export function rv32007({ res, msg, hero_id }: Answer<32007>): void {
  if (!res) return g.GlobalCtrl.showErrorMsg(msg);
  const hero = g.HeroCtrl.getHeroDataByHeroId(hero_id);
  if (!hero) return;
  g.ViewMgr.showTips(`修士${hero.name}已穿戴法宝`);
  g.HeroCtrl.closeMagicWeaponRobUi();
}
