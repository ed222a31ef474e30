/*
 * Drives item cells, the rows built on them, the piece bar and the price button, and checks what
 * can be seen and which controller calls a tap causes. Before each test the controllers are set up
 * anew with ones that note their calls in heard, and a loader that keeps icon requests in icons
 * until a test answers them. The item lookups run for real on the small table in rows. A test
 * usually builds a cell with show, which draws a record on a fresh skin, then reads its visible
 * parts with look or taps it and compares heard.
 */
import { Texture } from 'pixi.js';
import { beforeEach, describe, expect, test } from 'vitest';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/display/Image.ts';
import type { Label } from '../../engine/text/Label.ts';
import { Component } from '../../engine/ui/Component.ts';
import { ProgressBar } from '../../engine/ui/ProgressBar.ts';
import { IEquipAttrType } from '../../core/global/ComCt.ts';
import { g, openRooms } from '../../core/g.ts';
import { AnimationNode } from '../../res/AnimationNode.ts';
import * as ui from '../index.ts';
import type { MiddleStar } from '../parts/MiddleStar.ts';
import { EWayType, type WayType } from '../tips/TipsConst.ts';
import type { ItemRecord } from './ItemRecord.ts';
import { ItemSlot } from './ItemSlot.ts';
import type { ItemRow } from './PropsCtrl.ts';
import 'virtual:theme';

/**
 * The fields in more are spread last and win over the defaults. The defaults matter: quality 4
 * stays below the shine that 5 gets, and type 1 keeps a gift from being one of choice, which takes
 * group 2 with type 3, as 201 has.
 */
const row = (group: number, more: Partial<ItemRow> = {}) => ({ name: '宝', color: 4, group, type: 1, icon: 'gem', desc: '', ...more });

/** By base id; the first three digits are the group where nothing else is said. */
const rows: Record<number, object> = {
  2: row(1), 4: row(1), 100: row(1, { color: 5 }), 200: row(2), 201: row(2, { type: 3 }), 300: row(3, { color: 5, star: 3 }), 400: row(4),
  401: row(4, { realm: 2, star: 5 }), 500: row(5), 1111: row(1111, { realm: 3 }), 1113: row(1113), 2200: row(22, { realm: 1 }), 2400: row(24),
  2500: row(25), 3100: row(31), 3200: row(32), 3400: row(34, { magic_weapon_type: 2, limit: 1 }), 9900: row(99),
};

/**
 * The role's stub reads this when asked, so a test can change it after the setup, as long as it
 * does so before the cell is drawn.
 */
let roleLevel: number;
/** What was asked of others, and what they were given. */
let heard: string[];
/** Icons that are held or under way, and what tells of their arrival. */
let icons: Map<string, (texture?: Texture) => void>;

/** A controller that does all that is asked of it, and answers with a record of what that was. */
const obliging = (more: object = {}) => class {
  /**
   * An object returned from a constructor takes the place of the new instance, so whoever creates
   * this controller gets the proxy.
   */
  constructor() {
    // What more holds is used as it is and leaves no trace in heard. Any other name yields a
    // function, so code that tests whether a method exists will find that it does.
    return new Proxy(more, { get: (own: any, name: string) => own[name] ?? ((...values: any[]) => {
      // Arguments become words: an earlier answer gives the name of the call that made it, an
      // object its base_id, an object without one 'list', and a plain value itself. Thus
      // showItemTips([], row) for 400 is noted as 'showItemTips list 400'.
      const given = values.map(one => one?.answer ?? (one && typeof one === 'object' ? one.base_id ?? 'list' : one));
      // Names such as getSilkTipsData or gYsTipsDt only fetch data, so they are not noted by
      // themselves. They still turn up as arguments: 'showSilkTips getSilkTipsData' proves that
      // the tip was given what the getter returned.
      if (!/^(g[A-Z]|get)/.test(name)) heard.push([name, ...given].join(' '));
      return { answer: name };
    }) });
  }
};

class ResMgr {
  /**
   * Only the item table exists here; the tables of currencies and suits stay undefined, as before
   * they load.
   */
  getDefaultRes = (name: string) => name === 'item_data_json' ? { get_data: rows } : undefined;
  /**
   * Nothing arrives by itself: a test calls the stored callback to deliver a picture. A second
   * request for the same path replaces the first.
   */
  loadRemoteIcon = (path: string, callback: (texture?: Texture) => void, owner: object) => icons.set(path, callback.bind(owner));
  /**
   * Since a release deletes the entry, what remains in icons is what nobody has given back yet.
   */
  removeIcon = (path: string) => icons.delete(path);
}

beforeEach(() => {
  roleLevel = 60;
  heard = [];
  icons = new Map();
  openRooms(ui, {
    ResMgr, McMgr: class { removeLoadMc = () => {}; },
    TipsCtrl: obliging({ getEquipTipsDataByData: (item?: object) => item && { answer: 'equipment' } }),
    GACtrl: obliging(), GnrlCtrl: obliging(), ChatCtrl: obliging(), CombCtrl: obliging(), RankCtrl: obliging(),
    BackpackCtrl: obliging({
      // A level that is missing from the list counts as 0, and so does a missing list.
      getExattrVByK: (list: any[] = [], type: number) => list.find(one => one.type === type)?.value ?? 0,
      // Only 400 can be combined, from 50 pieces; the bar's '30/50' takes its second number from
      // here.
      gHeroComb: (baseId: number) => baseId === 400 ? { num: 50 } : null,
    }),
    HeroCtrl: obliging({
      // The quality 5 of this one hero becomes the picture sys_icon_pz5 on a whole hero.
      getHeroBaseByBaseId: (baseId: number) => baseId === 401 ? { quality: 5 } : undefined,
      // Any skin belongs to hero 401 here, hence 'send20045 401' after a tap on an owned skin.
      getCurlModel: () => ({ gSkinCfg2: () => ({ hero_id: 401 }) }),
    }),
    RoleCtrl: class { getRoleInfo = () => ({ lev: roleLevel }); },
    GlobalCtrl: obliging({
      // Whatever constant is asked for is 60, the same as the starting roleLevel, so the role just
      // reaches the level that spirits of seals need.
      gConstVByK: () => 60,
      // The effect carries its id as its name, which lets the shine tests compare names instead of
      // nodes.
      getComAni: (id: number) => Object.assign(new AnimationNode(), { name: `${id}` }),
    }),
  });
});

const skin = () => Object.assign(new Component(), { skinName: 'GoodItemSkin' });
/**
 * The cast hides that a part may be missing; isSeen accepts null for that case.
 */
const partOf = <T extends DisplayObject>(view: Group, name: string) => view.getChildByName(name) as T;

/**
 * A part counts as seen only if it and its parents up to the view are visible. The loop stops
 * before the view, so the view's own flag is checked at the end; a part that is missing or lies
 * outside the view ends as null and is not seen.
 */
function isSeen(one: DisplayObject | null, view: Group): boolean {
  for (; one && one !== view; one = one.parent) if (!one.visible) return false;
  return !!one && view.visible;
}

/** What can be seen on a cell besides its ground, by the names of the parts. */
function look(view: Group): Record<string, unknown> {
  // Hidden parts give an empty list, which flatMap drops, and their values are never read. An
  // expected {} therefore claims that none of the listed parts can be seen, and an extra mark
  // fails a test just as a missing one does.
  const read = (kind: string, names: string, value: (part: any) => unknown) => names.split(' ')
    .flatMap(name => isSeen(partOf(view, name), view) ? [[name, value(partOf(view, name))]] : []);
  return Object.fromEntries([
    ...read('text', 'goodNum jlLabel levLabel mgLev lbTopL', (label: Label) => label.text),
    ...read('picture', 'realmImg magicWeaponImg pzImg', (image: Image) => image.source),
    ...read('stars', 'middleStar', (stars: MiddleStar) => stars.starNum),
    ...read('mark', 'spImg limitImg grayGroup gouGroup getFlagGroup doubleGroup firstPassGroup', () => true),
  ]);
}

/**
 * The settings go onto the cell before updateData, so that the first drawing already follows them.
 * An empty list as the item together with ofKind makes a cell that knows only the kind.
 */
function show(item: ItemRecord | [] | undefined, settings: Partial<ItemSlot> = {}, ofKind?: number) {
  const view = skin();
  const cell = Object.assign(new ItemSlot(view), settings);
  cell.updateData(item, ofKind ? g.PropsCtrl.getItemDataConfigByBaseId(ofKind) : undefined);
  return { view, cell };
}

/**
 * Builds the list form in which records carry their levels: levels({ hrsLv: 4, hrsStar: 2 }) gives
 * two entries of type and value.
 */
const levels = (values: Partial<Record<keyof typeof IEquipAttrType, number>>) =>
  Object.entries(values).map(([name, value]) => ({ type: IEquipAttrType[name as keyof typeof IEquipAttrType], value }));

describe('a cell shows', () => {
  // Each expected object is the complete look, so defaults show up too: 400 has no realm in its
  // row and gets sys_icon_zy0. The returned seal has an empty exattr of its own, yet shows 5 from
  // scmdData; 12345 is not in the table, so its faction comes from the record.
  test.each<[what: string, item: ItemRecord | [], shown: object, settings?: Partial<ItemSlot>]>([
    ['a single thing', { base_id: 100, quantity: 1 }, { goodNum: '1' }],
    ['a single thing that needs no count', { base_id: 100, quantity: 1, is_show_one: false }, {}],
    ['many coins in short', { base_id: 4, quantity: 155107 }, { goodNum: '15.5万' }],
    ['gold in full', { base_id: 2, quantity: 155107 }, { goodNum: '155107' }],
    ['pieces of a hero without a faction', { base_id: 400 }, { spImg: true, realmImg: 'sys_icon_zy0' }],
    ['a whole hero', { base_id: 401 }, { realmImg: 'sys_icon_zy2', pzImg: 'sys_icon_pz5', middleStar: 5 }, { is_hero_goods: true }],
    ['stars of its own rather than those of its kind', { base_id: 300, star: 5 }, { middleStar: 5 }],
    ['a grey star for none yet', { base_id: 100, isShowGrayStar: true }, { middleStar: 1 }],
    ['a divine weapon without its faction', { base_id: 1111 }, {}],
    ['a magic weapon for a limited time', { base_id: 3400 }, { magicWeaponImg: 'magicWeaponType_2', limitImg: true }],
    ['the levels of a seal', { base_id: 2200, exattr: levels({ sealRefine: 3, sealStren: 5, mgLev: 2 }) },
      { realmImg: 'sys_icon_zy1', jlLabel: '+3', levLabel: '5', mgLev: '2' }],
    ['those that a returned seal had', { base_id: 2200, exattr: [], scmdData: { base_id: 2200, exattr: levels({ sealStren: 5 }) } },
      { realmImg: 'sys_icon_zy1', levLabel: '5' }],
    ['the level and stars of a mount', { base_id: 3100, exattr: levels({ hrsLv: 4, hrsStar: 2 }) }, { lbTopL: '+4', middleStar: 2 }],
    ['the level of jade as stars', { base_id: 2500, exattr: levels({ ysLev: 4 }) }, { middleStar: 4 }],
    ['a thing without a row', { base_id: 12345, quantity: 2, realm: 3 }, { goodNum: '2', realmImg: 'sys_icon_zy3' }],
  ])('%s', (_what, item, shown, settings) => expect(look(show(item, settings).view)).toEqual(shown));

  // One level below the 60 of the constant hides the 2 that the same kind of seal shows in the
  // table above, where the role is at exactly 60.
  test('spirits of seals only from a level of the role on', () => {
    roleLevel = 59;
    expect(look(show({ base_id: 2200, exattr: levels({ mgLev: 2 }) }).view)).toEqual({ realmImg: 'sys_icon_zy1' });
  });

  test.each<[what: string, baseId: number, settings: Partial<ItemSlot>, effects: string[]]>([
    ['a high quality', 100, {}, ['1000018']],
    ['a lower one', 4, {}, []],
    ['equipment', 300, {}, []],
    ['an owner who wants none', 100, { openGridEff: false }, []],
  ])('a shine: %s', (_what, base_id, settings, effects) => {
    // Items 100 and 300 both have quality 5, so the missing effect on 300 comes from its group and
    // not from its colour.
    const { cell } = show({ base_id }, settings);
    cell.setQBg(cell.m_itemBaseData!.color);
    expect(cell.m_topNode.children.map(one => one.name)).toEqual(effects);
  });

  test.each([
    { place: 'normal', seen: false, ground: 'sys_icon_djbg0' },
    { place: 'backpack', seen: true, ground: 'sys_icon_djbg0' },
    { place: 'heroEquipSeal', seen: true, ground: 'sys_icon_djbg1' },
  ] as const)('nothing in the place $place', ({ place, seen, ground }) => {
    // The cell is filled first, so that anything left over from the hero would be found after it
    // is emptied.
    const { cell, view } = show({ base_id: 401, quantity: 3 }, { wayType: EWayType[place] });
    cell.updateData(undefined);
    expect([view.visible, partOf<Image>(view, 'bgImg').source]).toEqual([seen, ground]);
    // In the normal place the view is hidden, and look would report nothing whatever the parts are
    // like. Showing it again makes the check reach the parts themselves.
    view.visible = true;
    expect(look(view)).toEqual({});
  });
});

// The record's remoteIcon goes before the icon of its row. Drawing the next record must release
// the pending 'first' before or while asking for 'gem', and destroy must release the one that has
// arrived.
test('an icon that comes late never lands on another item, and is given back', () => {
  const { cell, view } = show({ base_id: 100, remoteIcon: 'first' });
  const late = icons.get('item/first.png');
  expect(late).toBeDefined();
  cell.updateData({ base_id: 100 });
  expect([...icons.keys()]).toEqual(['item/gem.png']);
  icons.get('item/gem.png')!(Texture.WHITE);
  expect(partOf(view, 'iconImg').visible).toBe(true);
  cell.destroy();
  expect(icons.size).toBe(0);
});

describe('a tap', () => {
  const { normal, facePanel, combChoiceSilk, rankReward } = EWayType;
  // Group 9 differs from the group in any row, so 'send10416 1 9 7' shows that hero, group and id
  // come from the record, while the choice of the tap goes by the row.
  const owned = (base_id: number, more: object = {}) => ({ id: 7, base_id, hero_id: 1, group: 9, ...more });

  // The lists hold the calls in order, and an empty one means that nothing may happen. For magic
  // weapons the border is star 0: with canUp, 0 opens the raising and -1 sends the activation. The
  // ranking reward needs exData; without it nothing is sent.
  test.each<[what: string, baseId: number, place: WayType, answers: string[], more?: object]>([
    ['a silk bag', 500, normal, ['showSilkTips getSilkTipsData']],
    ['a silk bag for the chat', 500, facePanel, ['sendEvent CHAT_EVT1 5 getSilkTipsData']],
    ['a silk bag to be combined', 500, combChoiceSilk, ['clickSilkItem 500']],
    ['a gift', 200, normal, ['openGiftSJSUi 7 200 0']],
    ['a gift of choice', 201, normal, ['openGSUi getIGiftData 0']],
    ['equipment', 300, normal, ['showEquipTips equipment']],
    ['equipment for the chat', 300, facePanel, ['sendEvent CHAT_EVT1 3 equipment']],
    ['pieces', 400, normal, ['sBagDbTips 400']],
    ['a divine weapon', 1111, normal, ['showShenBingTips getShenBingTipsData']],
    ['a divine weapon for the chat', 1111, facePanel, ['send10416 1 9 7']],
    ['a seal', 2200, normal, ['showSealTips getSealTipsData']],
    ['a god animal', 1113, normal, ['showMain 7 1 true']],
    ['a skin', 2400, normal, ['openSkinShowUi 2400', 'send20045 401']],
    ['jade', 2500, normal, ['sYsTips gYsTipsDt']],
    ['a mount, also for the chat', 3100, facePanel, ['opHrsTips gHrsTipsDt']],
    ['a magic weapon', 3400, normal, ['openMagicWeaponTips 3400']],
    ['a magic weapon that can rise', 3400, normal, ['openMagicWeaponUpStarUi 34'], { exData: { canUp: true, star: 0, baseId: 34 } }],
    ['a magic weapon that can be had', 3400, normal, ['send32002 34'], { exData: { canUp: true, star: -1, baseId: 34 } }],
    ['anything else', 9900, normal, ['showItemTips 9900 9900']],
    ['anything else for the chat', 9900, facePanel, ['sendEvent CHAT_EVT1 99 9900 9900']],
    ['a reward of the rankings', 9900, rankReward, ['send15011 3 list'], { exData: { type: 3, id: 5 } }],
    ['a reward that was taken', 9900, rankReward, []],
  ])('on %s', (_what, baseId, wayType, answers, more) => {
    const { view } = show(owned(baseId, more), { wayType });
    // Goes through the part that listens for taps, so the wiring is tested along with the choice;
    // the tests below call clickItemHandler directly.
    partOf(view, 'upGroup').dispatchEventWith('tap');
    expect(heard).toEqual(answers);
  });

  // The record is an empty list, so the handlers get none and fall back on the row. Pieces of
  // group 4 then open the plain item tip, those of group 32 still their own, and a skin sends no
  // request for its hero.
  test.each<[what: string, baseId: number, answers: string[]]>([
    ['equipment', 300, ['showEquipTips equipment']],
    ['pieces of a hero', 400, ['showItemTips list 400']],
    ['pieces of a mount', 3200, ['sBagDbTips 3200']],
    ['a god animal', 1113, ['showMainByBId 1113']],
    ['a skin', 2400, ['openSkinShowUi 2400']],
  ])('where only the kind is known: %s', (_what, baseId, answers) => {
    show([], {}, baseId).cell.clickItemHandler();
    expect(heard).toEqual(answers);
  });

  test('on a whole hero tells of the hero', () => {
    show(owned(401), { is_hero_goods: true }).cell.clickItemHandler();
    expect(heard).toEqual(['openHeroTips getIHeroTipsDt']);
  });

  // The empty cell calls its function only in a place that can be filled. After the change to
  // normal the second tap must add nothing, which is why heard holds a single entry.
  test('does nothing where taps are off, and offers something for an empty place', () => {
    show(owned(100), { isUseClick: false }).cell.clickItemHandler();
    const { cell } = show(undefined, { wayType: EWayType.heroEquipSeal });
    cell.setBackFun(() => heard.push('what to put in'));
    cell.clickItemHandler();
    cell.wayType = EWayType.normal;
    cell.clickItemHandler();
    expect(heard).toEqual(['what to put in']);
  });
});

describe('rows', () => {
  // Feeds the records one after another to the same row and looks only after the last, so a mark
  // that an earlier record left behind becomes visible.
  const drawn = (one: any, ...data: unknown[]) => {
    for (const record of data) one.data = record;
    return look(one);
  };

  test.each<[what: string, Row: new () => any, data: unknown[], shown: object]>([
    ['a count that the screen gives', ui.CommonItemRen, [{ base_id: 100, num: 1, isShowNum: false }], { goodNum: '1' }],
    ['no count without the word for it', ui.CommonItemRen, [{ base_id: 100, num: 5 }], {}],
    ['what was taken and counts double', ui.CommonItemRen, [{ base_id: 100, isGet: 1, is_show_double: 1 }], { getFlagGroup: true, doubleGroup: true }],
    ['no mark of the item before', ui.CommonItemRen, [{ base_id: 100, is_show_double: 1, isSelect: true }, { base_id: 100 }], {}],
    ['the first of a list', ui.BagGAwIRen, [[{ base_id: 100, quantity: 2 }, { base_id: 400 }]], { goodNum: '2' }],
    ['an empty list', ui.BagGAwIRen2, [[{ base_id: 100, quantity: 2 }], []], {}],
    ['a reward of the first pass', ui.BagGAwIRen2, [[{ base_id: 100, is_special_goods: 1 }]], { firstPassGroup: true }],
    ['a reward of each pass', ui.BagGAwIRen2, [[{ base_id: 100, is_special_goods: 1 }], [{ base_id: 100, is_special_goods: 0 }]], {}],
  ])('%s', (_what, Row, data, shown) => expect(drawn(new Row(), ...data)).toEqual(shown));

  // The row is emptied first and then filled, so it must become visible again without losing its
  // own rule for taps: none for CommonItemRen, one call for BagGAwIRen2.
  test.each([[ui.CommonItemRen, { base_id: 100 }, 0], [ui.BagGAwIRen2, [{ base_id: 100 }], 1]] as const)(
    'a cell that comes back with the data answers to taps as its row says', (Row, data, taps) => {
      const one = new Row() as any;
      drawn(one, undefined, data);
      partOf(one, 'upGroup').dispatchEventWith('tap');
      expect([one.visible, heard.length]).toEqual([true, taps]);
    },
  );

  test('goods with their names are higher; heroes show whole', () => {
    const one = new ui.GoodsRndr();
    one.data = { base_id: 401, quantity: 1, showName: true, hideSpall: true };
    expect([one.height, one.cp1.text, one.cp1.style]).toEqual([156, '宝', 'itemColor4']);
    expect(look(one.cp2)).toEqual({ goodNum: '1', realmImg: 'sys_icon_zy2', pzImg: 'sys_icon_pz5', middleStar: 5 });
    // The same row is used again without a name: its height falls from 156 to 104, and the quality
    // and stars of the whole hero must go.
    one.data = { base_id: 400, quantity: 1 };
    expect([one.height, look(one.cp2)]).toEqual([104, { goodNum: '1', realmImg: 'sys_icon_zy0', spImg: true }]);
  });

  test('a bar tells how many pieces are there of those needed', () => {
    const view = new Group();
    const group = view.addChild(Object.assign(new Group(), { name: 'group' }));
    // The slot finds its parts by name, so they are named here before it is created.
    for (const [name, part] of Object.entries({ goodsItem: skin(), progress: new ProgressBar(), red: new Group() })) {
      group.addChild(Object.assign(part, { name }));
    }
    const slot = new ui.ItemBarSlot(view);
    const bar = partOf<ProgressBar>(view, 'progress');
    slot.updateData({ base_id: 400, quantity: 30 });
    expect([bar.visible, bar.value, bar.maximum, bar.labelFunction(0, 0), look(view)])
      .toEqual([true, 30, 50, '30/50', { spImg: true, realmImg: 'sys_icon_zy0' }]);
    // With only the kind known there is no amount to compare with the 50, so the bar is hidden.
    slot.updateData([], g.PropsCtrl.getItemDataConfigByBaseId(400));
    expect(bar.visible).toBe(false);
  });

  test('a price shows its currency, or only the amount; its icon explains itself only when told to', () => {
    const button = new ui.MoneyButton();
    const icon = button._imgType!;
    button.imgType = 4;
    expect([...icons.keys()]).toEqual(['item/gem.png']);
    // This first tap comes before needAddEvt is set and must leave heard empty; only the second
    // one is expected there.
    partOf(icon, 'scaleCon').dispatchEventWith('tap');
    icon.needAddEvt = true;
    partOf(icon, 'scaleCon').dispatchEventWith('tap');
    expect(heard).toEqual(['showItemTips list 4']);
    // A string is taken as the icon's own name, without a lookup in the table, and the gem of
    // currency 4 must have been released by then.
    icon.data = 'coin';
    expect([...icons.keys()]).toEqual(['item/coin.png']);
    // With 0 there is no currency: the icon also leaves the layout, so that it takes up no room
    // beside the amount.
    button.imgType = 0;
    expect([icon.visible, icon.includeInLayout]).toEqual([false, false]);
  });
});
