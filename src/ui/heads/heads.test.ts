/*
 * Checks the cells for player heads, hero heads, jades and divine weapons, each built on its skin
 * and driven by updates and taps. `PropsCtrl` is the real one, while small stubs replace the other
 * controllers and write what they are asked into `heard`. Before each test the shared records are
 * emptied and the rooms opened anew. Icons arrive only when a test runs the stored callback, so a
 * portrait can be kept waiting.
 */
import { Texture } from 'pixi.js';
import { beforeEach, expect, test } from 'vitest';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/display/Image.ts';
import { Component } from '../../engine/ui/Component.ts';
import { openRooms } from '../../core/g.ts';
import { int64 } from '../../net/int64.ts';
import { AnimationNode } from '../../res/AnimationNode.ts';
import { PropsCtrl } from '../item/PropsCtrl.ts';
import * as parts from '../parts/index.ts';
import { EHeadWayType, EShenBingWayType } from '../tips/TipsConst.ts';
import { ComHeroHeadSlot } from './ComHeroHeadSlot.ts';
import { HeadSlot } from './HeadSlot.ts';
import { itemType } from './NComHeroHeadConst.ts';
import { ShenBingItemSlot } from './ShenBingItemSlot.ts';
import { YsItemSlot } from './YsItemSlot.ts';
import 'virtual:theme';

/** What the cells asked others for. */
let heard: string[];
/** Icons that are held or under way, and what tells of their arrival. */
let icons: Map<string, () => void>;
/**
 * Names of the screens that `viewIsVisible` reports as open; empty unless a test sets it.
 */
let openScreens: string[];

const own = new int64(0, 1);
const other = new int64(0, 2);
/**
 * The clock stands still, so a look's time can be set exactly on it or one past it.
 */
const now = 1000;

class ResMgr {
  /**
   * Loads nothing: the callback waits under its path, bound to its owner, until a test calls it.
   */
  loadRemoteIcon = (path: string, callback: (texture: Texture) => void, owner: object) =>
    icons.set(path, () => callback.call(owner, Texture.WHITE));
  /**
   * Giving an icon back drops its entry, so the keys that remain are the icons still held or
   * awaited.
   */
  removeIcon = (path: string) => icons.delete(path);
}
class RoleCtrl {
  getRoleInfo = () => ({ rid: own });
  Send12064 = (id: int64, lineup: number) => heard.push(`card of ${id.dataStr}, line-up ${lineup}`);
}
class SettingCtrl {
  openSettingUi = (tab = 0) => heard.push(`settings ${tab}`);
  getCurlModel = () => ({
    // Ten times the id keeps a look's portrait apart from a plain icon: look 11 leads to
    // `hero/110.png`, while icon 3 would lead to `hero/3.png`. Border 0 has no row.
    getHeadConfigById: (id: number) => ({ icon: id * 10 }), getHeadBorderConfigById: (id: number) => id ? { id } : undefined,
  });
}
class ViewMgr {
  showTips = (text: string) => heard.push(text);
  viewIsVisible = (name: string) => openScreens.includes(name);
  /**
   * Opens at once, as `whenScreensLoaded` does below, so the answer to a tap can be read right
   * after it.
   */
  leadTo = (open: () => void) => open();
}
class GlobalCtrl {
  /**
   * The node carries its id as its name, by which a test can tell which border was added.
   */
  getComAni = (id: number) => Object.assign(new AnimationNode(), { name: `${id}` });
}
class HeroCtrl {
  opHeroHBMUi = ({ base_id }: { base_id: number }) => heard.push(`handbook ${base_id}`);
  opHCiceEUi = (place: number) => heard.push(`choice for ${place}`);
}
class LoadCtrl {
  whenScreensLoaded = (open: () => void) => open();
}
class McMgr {
  removeLoadMc = () => {};
}
class NetMgr {
  getTime = () => now;
}

// The stubs read these variables when they are called, so fresh ones assigned here reach them all.
beforeEach(() => {
  heard = [];
  icons = new Map();
  openScreens = [];
  openRooms(parts, { ResMgr, RoleCtrl, SettingCtrl, ViewMgr, GlobalCtrl, HeroCtrl, LoadCtrl, McMgr, NetMgr, PropsCtrl });
});

const view = (skinName: string) => Object.assign(new Component(), { skinName });
const partOf = <T extends DisplayObject>(one: Group, name: string) => one.getChildByName(name) as T;
const tap = (one: Group, name = 'headGroup') => partOf(one, name).dispatchEventWith('tap');

// Each row gives the place, the player tapped and the expected answer; undefined means that
// nothing may be heard.
test.each([
  ['mainUpUi', own, 'settings 0'],
  ['setting', own, 'settings 1'],
  ['chat_province', other, '同省频道中无法查看'],
  ['chat_mixWorld', other, 'card of 2, line-up 1'],
  ['warlordsGuess', other, 'card of 2, line-up 13'],
  ['normal', other, 'card of 2, line-up 1'],
  ['normal', own, undefined],
] as const)('a tap on a head of the place %s', (way, role_id, answer) => {
  const head = view('PlayerHeadSkin');
  const slot = Object.assign(new HeadSlot(head), { wayType: EHeadWayType[way] });
  // The two ids differ on purpose: the cards asked for are those of 2, so `role_id` decides and
  // not the 9 in `id`.
  slot.updateData({ id: new int64(0, 9), role_id });
  tap(head);
  expect(heard).toEqual(answer ? [answer] : []);
});

test('the ranks tell who taps his own head; cells that are empty, or were told to, answer nothing', () => {
  openScreens = ['rankListUi'];
  const head = view('PlayerHeadSkin');
  const slot = new HeadSlot(head);
  // Without a `role_id` the `id` itself tells that this is the player's own head.
  slot.updateData({ id: own });
  tap(head);
  expect(heard.splice(0)).toEqual(['这是你自己']);
  slot.isUseClick = false;
  tap(head);
  // Taps are allowed again before the cell is emptied, so the silence that follows comes from the
  // emptiness and not from the switch.
  slot.isUseClick = true;
  slot.updateData();
  tap(head);
  expect(heard).toEqual([]);
  expect(partOf<Image>(head, 'bgImg').source).toBe('sys_bg_wjitem0');
});

test('only the first of the warlords keeps its place when it is empty', () => {
  for (const wayType of [EHeadWayType.warlordsFirst, EHeadWayType.normal]) {
    const head = view('PlayerHeadSkin');
    const slot = Object.assign(new HeadSlot(head), { wayType, needNoHeroBg: false });
    // Filled first and then emptied, so that hiding is seen as a change and a leftover player
    // would answer the tap.
    slot.updateData({ id: other });
    slot.updateData(null);
    expect(head.visible).toBe(wayType === EHeadWayType.warlordsFirst);
    tap(head);
  }
  expect(heard).toEqual([]);
});

test('a cell that shows another player keeps nothing of the one before', () => {
  const head = view('PlayerHeadSkin');
  const slot = new HeadSlot(head);
  const seen = () => ['iconImg', 'emptyHead', 'back'].filter(name => partOf(head, name).visible);
  const borders = () => partOf<Group>(head, 'borderGroup').children.map(one => one.name);
  // Both levels are given, and the label shows `lev`, 7, not `level`, 5. Look 1 sets the portrait
  // in place of icon 3, look 2 the border 12, and look 7 holds a time: one past the clock shows
  // `back`, while exactly the clock's time, as in the second update, does not.
  slot.updateData({ lev: 7, level: 5, icon: 3, looks: [{ key: 1, val: 11 }, { key: 2, val: 12 }, { key: 7, val: now + 1 }] });
  const late = icons.get('hero/110.png')!;
  late();
  expect([seen(), borders(), partOf<any>(head, 'levTxt').text]).toEqual([['iconImg', 'back'], ['12'], '7']);

  // This portrait never arrives, so the empty head has to show in place of the first player's
  // picture, and border and level have to go.
  slot.updateData({ icon: 4, looks: [{ key: 7, val: now }] });
  expect([seen(), borders(), partOf<any>(head, 'levTxt').text]).toEqual([['emptyHead'], [], '']);
  expect([...icons.keys()], 'the first portrait was given back').toEqual(['hero/4.png']);
  // `hero/4.png` is still awaited here; destroying the cell has to give back even an icon that has
  // not come.
  slot.destroy();
  expect([...icons.keys()]).toEqual([]);
});

// Columns are the hero, the level shown, the stars and the border. Level 0 hides the label, 13
// stars take border 6, and a hero without stars gets border 0.
test.each([
  [{ star: 5, lev: 120 }, '120', 5, 'sys_icon_djbg5'],
  [{ star: 13, lev: 0 }, undefined, 13, 'sys_icon_djbg6'],
  [{ lev: 1, isDgn: true }, '1', 0, 'sys_icon_djbg0'],
])('the head of a hero: %o', (hero, level, stars, border) => {
  const head = view('HeroHeadSkin');
  const slot = new ComHeroHeadSlot(head, false);
  slot.updateData({ base_id: 205010, ...hero });
  const label = partOf<any>(head, 'levTxt');
  expect([label.visible ? label.text : undefined, partOf<parts.MiddleStar>(head, 'middleStar').starNum]).toEqual([level, stars]);
  expect(partOf<Image>(head, 'borderImg').source).toBe(border);
  tap(head);
  expect(heard).toEqual(['handbook 205010']);
  slot.setNum(0);
  expect(label.visible).toBe(false);
});

test.each([['normal', 'sys_icon_djbg0'], ['adventureHero', 'sys_icon_djbg1'], ['heroTran', 'sys_icon_djbg5']] as const)(
  'an empty hero head of the kind %s has a border of its own', (kind, border) => {
    const head = view('HeroHeadSkin');
    const slot = new ComHeroHeadSlot(head, false);
    slot.setType(itemType[kind]);
    // A hero is shown first, so a border, level or record left over from it would be noticed after
    // the empty update.
    slot.updateData({ base_id: 205010, star: 3, lev: 9 });
    slot.updateData();
    tap(head);
    expect([partOf<Image>(head, 'borderImg').source, partOf(head, 'levTxt').visible]).toEqual([border, false]);
    expect([slot.itemData, heard]).toEqual([undefined, []]);
  });

// Level 5 gives five stars of kind 1, level 7 gives 7 - 5 = 2 of kind 2, and level 12 a single one
// of kind 3. Level 0 gives none, so its row needs no kind.
test.each([[0, 0], [5, 5, 1], [7, 2, 2], [12, 1, 3]])('a jade of level %i shows %i stars', (star, count, kind?: number) => {
  const cell = view('JadeSlotSkin');
  const slot = new YsItemSlot(cell);
  const baseDt = { color: 4, icon: 1 } as any;
  // Five stars are drawn beforehand: if the second update added to them, level 7 would show seven
  // and not two.
  slot.updateData({ baseId: 1, baseDt, star: 5 });
  slot.updateData({ baseId: 1, baseDt, star });
  const stars = partOf<Group>(cell, 'starGp').children as Image[];
  expect(stars.map(one => one.source)).toEqual(Array(count).fill(`sys_icon_star${kind}`));
});

// A lock takes away only the mark that offers a weapon; on a hero's place the tap still opens the
// choice. The bag shows no mark even when unlocked, and only the normal way has ground 1.
test.each([
  ['hero_equip', false, true, 'sys_icon_djbg0', ['choice for 5']],
  ['hero_equip', true, false, 'sys_icon_djbg0', ['choice for 5']],
  ['backpack', false, false, 'sys_icon_djbg0', []],
  ['normal', false, true, 'sys_icon_djbg1', []],
] as const)('an empty place for a divine weapon: %s, locked: %s', (way, isLocked, offers, ground, answer) => {
  const cell = view('DivineWeaponSlotSkin');
  const slot = Object.assign(new ShenBingItemSlot(cell), { wayType: EShenBingWayType[way] });
  slot.updateData([], isLocked);
  // The weapon cell listens on its whole view, so the tap goes to the cell itself and not to a
  // part of it.
  cell.dispatchEventWith('tap');
  expect([partOf(cell, 'addImg').visible, partOf<Image>(cell, 'bgImg').source, heard]).toEqual([offers, ground, answer]);
});
