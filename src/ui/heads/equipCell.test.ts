/*
 * Checks a hero's equipment cell in a started game: its labels follow a piece's attributes, a tap
 * goes where the piece and the cell's way type send it, and a selection reaches the combining
 * controller only on request. Tests await `play` before `cell` builds a fresh skin and slot. Where
 * taps or choices matter, spies stand in for controller methods, so calls are recorded and not
 * carried out.
 */
import { expect, test, vi } from 'vitest';
import { play } from '../../../test/player.ts';
import { g } from '../../core/g.ts';
import { IEquipAttrType } from '../../core/global/ComCt.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/text/Label.ts';
import { Component } from '../../engine/ui/Component.ts';
import { EWayType, type WayType } from '../tips/TipsConst.ts';
import { type EquipInSlot, HeroEquipItemSlot } from './HeroEquipItemSlot.ts';

const [sword, seal, weaponOfMagic] = [5004010, 2210320, 3400010];
const { normal, hero_equip, comb } = EWayType;

function cell(wayType: WayType = normal) {
  const view = new Component();
  view.skinName = 'HeroEquipItemSlotSkin';
  const slot = Object.assign(new HeroEquipItemSlot(view as Group), { wayType });
  // Gives an empty string when the label or its direct parent is hidden; ancestors further up are
  // not looked at.
  const read = (name: string) => {
    const part = view.getChildByName(name) as Label;
    return part.visible && part.parent!.visible ? part.text : '';
  };
  return { view, slot, read };
}

/**
 * Every piece gets the same three attributes, a spirit level too, so what a sword leaves out
 * depends on its kind and not on its data.
 */
const grown = (base_id: number): EquipInSlot => ({
  base_id, exattr: [[IEquipAttrType.sealStren, 12], [IEquipAttrType.sealRefine, 3], [IEquipAttrType.mgLev, 2]]
    .map(([type, value]) => ({ type, value, target: 0, desc: '' })),
});

test('a cell shows how far a piece has grown; only seals have spirits', async () => {
  await play({ lev: 200 });
  const { view, slot, read } = cell();
  slot.updateData(grown(seal));
  expect([...['levLabel', 'jlLabel', 'mgLev'].map(read), view.getChildByName('realmImg')!.visible]).toEqual(['12', '+3', '2', true]);
  // The same slot is filled again, so the seal's spirit level 2 has to vanish and not merely stay
  // unwritten.
  slot.updateData(grown(sword));
  expect([...['levLabel', 'jlLabel', 'mgLev'].map(read), view.getChildByName('realmImg')!.visible]).toEqual(['12', '+3', '', false]);
  slot.updateData();
  expect(view.visible).toBe(false);
});

test('a tap on a cell explains what lies there, or offers what could lie there', async () => {
  await play();
  const told: string[] = [];
  const hear = <T extends object>(ctrl: T, ...names: (keyof T & string)[]) => {
    for (const name of names) vi.spyOn(ctrl as Record<string, () => unknown>, name).mockImplementation(() => told.push(name));
  };
  hear(g.TipsCtrl, 'showEquipTips', 'showSealTips');
  hear(g.HeroCtrl, 'openMagicWeaponTips', 'opHCiceEUi');
  hear(g.CombCtrl, 'selectItem');
  const tap = (wayType: WayType, item: EquipInSlot | []) => {
    const { slot, view } = cell(wayType);
    slot.updateData(item);
    view.getChildByName('upGroup')!.dispatchEventWith('tap');
    // Hands over the names and empties the list, so each tap reports only its own calls.
    return told.splice(0);
  };
  expect([sword, seal, weaponOfMagic].flatMap(base_id => tap(normal, { base_id }))).toEqual(['showEquipTips', 'showSealTips', 'openMagicWeaponTips']);
  expect([tap(normal, []), tap(hero_equip, []), tap(comb, { base_id: sword })]).toEqual([[], ['opHCiceEUi'], ['selectItem']]);
});

test('among things to be combined a mark makes a piece the chosen one, each time; one that is known to be so is only marked', async () => {
  await play();
  const choose = vi.spyOn(g.CombCtrl, 'selectItem').mockReturnValue();
  const { view, slot } = cell(comb);
  slot.updateData({ base_id: sword });
  // The two told selections give two calls with the sword's id, though the second changes nothing;
  // unselecting gives none, and the last step only shows the mark.
  for (const [isSelected, isToldOf] of [[true, true], [true, true], [false, true], [true, false]]) slot.setSelect(isSelected, isToldOf);
  expect([choose.mock.calls, view.getChildByName('selectImg')!.visible]).toEqual([[[sword], [sword]], true]);
});
