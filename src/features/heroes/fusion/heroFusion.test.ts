import { expect, test, vi } from 'vitest';
import { play } from '../../../../test/player.ts';
import { hero } from '../../../../zone/rules/heroes/heroes.ts';
import { item } from '../../../../zone/rules/items.ts';
import { g } from '../../../core/g.ts';
import { ECebType, embattleType } from '../../../core/lists/EmbattleConst.ts';
import { HeroStars } from './HeroStars.ts';

const fights = { field_list: [{ type: 1 }] };
const view = 'heroFuseUi';
const pills = (quantity: number) => item(100, 1001120, { quantity });
type Player = Awaited<ReturnType<typeof play>>;

/** Taps the card of a hero, and waits until he stands there. */
async function choose(player: Player, row: number) {
  await player.tap(view, `heroList.${row}.item0.goodsItem`);
  await player.wait(700);
}

test('a pill in the bag opens the terrace, where a newcomer sees what he can make, and makes it', async () => {
  const heroes = [hero(1, 205010, fights), hero(2, 104010, fights), hero(3, 104010), ...[403010, 203010, 103010].map((id, index) => hero(4 + index, id)),
    hero(9, 403010, { lock_status: 1 })];
  const player = await play({ lev: 19, heroes, items: [pills(1)] });
  g.GetWayCtrl.getWayHandler(g.GetWayCtrl.getGetWayDataByKey(g.PropsCtrl.getItemDataConfigByBaseId(1001120)!.openview!));
  await player.until(view);
  const listed = (row: number) => [player.read(view, `heroList.${row}.nameLabel`), player.read(view, `heroList.${row}.progressLabel`)];
  expect([listed(0), listed(1)]).toEqual([['夜无咎', '4/4'], ['石万仞', '3/4']]);
  await player.tap(view, 'itemGroup2');
  expect(player.read(view, 'heroList.0.nameLabel')).toBe('夜无咎');

  await choose(player, 0);
  const counts = () => [0, 1, 2].map(slot => player.read(view, `slot${slot}.goodNum`));
  expect(counts()).toEqual(['0/1', '0/1', '0/2']);
  for (const slot of [0, 1, 2]) {
    await player.tap(view, `slot${slot}`);
    await player.until('heroFuseChoiceUi');
    await player.tap('heroFuseChoiceUi', 'autoBtn');
    await player.tap('heroFuseChoiceUi', 'okBtn');
  }
  expect(counts()).toEqual(['1/1', '1/1', '2/2']);
  // What is chosen and not confirmed doesn't count.
  await player.tap(view, 'slot2');
  await player.until('heroFuseChoiceUi');
  await player.tap('heroFuseChoiceUi', 'heroList.0.item0');
  expect(player.read('heroFuseChoiceUi', 'countLabel')).toBe('已选择：1/2');
  await player.tap('heroFuseChoiceUi', 'closeBtn');
  expect(counts()).toEqual(['1/1', '1/1', '2/2']);

  await player.tap(view, 'fuseBtn');
  await player.answer(20006);
  await player.until('heroAttributeResultUi');
  expect(player.role.heroes.map(({ id, star }) => [id, star])).toEqual([[1, 5], [2, 5], [6, 3], [9, 3]]);
  expect([counts(), player.role.count(1001120)]).toEqual([['0/1', '0/1', '0/2'], 1]);
});

const weapon = { id: 900, base_id: 7205010, pos: 1, exattr: [{ type: 2, target: 0, value: 12, desc: '' }] };
/** One silk bag is made for others than who he will be. */
const silk = [9060040, 9060120].map((base_id, index) => ({ id: 901 + index, base_id, pos: index + 1, exattr: [] }));
const grown = { star: 7, lev: 80, stage: 5 };

test('a hero of 7 stars becomes another of his faction, with his divine weapon, wears the looks of the other, and fights beside none of them', async () => {
  const { trial, expedition } = embattleType;
  const [first, second] = [ECebType.type26, ECebType.type27];
  const standing = (...types: number[]) => ({ field_list: types.map(type => ({ type })) });
  const heroes = [hero(1, 205010, { ...grown, ...standing(trial, expedition, second), weapon_list: [weapon], jinnang_list: silk }), hero(2, 105020, fights),
    hero(3, 205020), hero(4, 205020, standing(trial, first)), hero(5, 105060, { star: 16, ...fights })];
  const lineups = Object.fromEntries([[trial, 1, 4], [expedition, 1], [first, 4], [second, 1]].map(([kind, ...ids]) => [kind, ids.map(id => ({ pos: id, id }))]));
  const player = await play({ lev: 70, heroes, lineups, items: [pills(6)], worn_skins: { 205020: 1 } });
  g.HeroFuseCtrl.openHFuUi();
  await player.until(view);
  await player.tap(view, 'itemGroup2');
  await choose(player, 1);
  expect([player.sees(view, 'tranBtn'), player.sees('aletNormalUi')]).toEqual([false, false]);
  await choose(player, 0);
  await player.tap(view, 'tranBtn');
  expect(player.sees('aletNormalUi')).toBe(false);
  await player.tap(view, 'addBtn');
  await player.until('heroFuseChoiceUi');
  await player.tap('heroFuseChoiceUi', 'heroList.0.item0');
  await player.tap('heroFuseChoiceUi', 'okBtn');
  await player.wait(700);
  expect([player.read(view, 'countLabel'), player.read(view, 'resultSpot.nameLabel')]).toEqual(['1/1', '白玉衡']);
  await player.tap(view, 'tranBtn');
  await player.until('aletNormalUi');
  await player.tap('aletNormalUi', 'okBtn');
  await player.answer(20048);
  await player.until('heroTranSuccessUi');
  expect(player.read('heroTranSuccessUi', 'crtLabel')).toBe('白玉衡');
  const [converted] = player.role.heroes;
  expect(converted).toMatchObject({ id: 1, base_id: 205020, name: '白玉衡', skin_id: 1, ...grown, weapon_list: [{ ...weapon, base_id: 7205020 }], jinnang_list: [silk[1]] });
  expect([converted.field_list, player.role.lineups[trial]]).toEqual([[{ type: expedition }], [{ pos: 4, id: 4 }]]);
  expect(player.role.heroes.map(({ id }) => id)).toEqual([1, 2, 4, 5]);
  expect(player.role.items.map(({ id, quantity }) => [id, quantity])).toEqual([[100, 1], [901, 1]]);
  await player.touchAt(360, 1100);
  expect(player.sees('heroTranSuccessUi')).toBe(true);
  await player.wait(3000);
  await player.touchAt(360, 1100);
  await player.wait(600);
  expect([player.sees('heroTranSuccessUi'), player.read(view, 'pillLabel'), player.sees(view, 'tranBtn')]).toEqual([false, '1', false]);
});

test('the zone refuses what is not his to convert, and takes nothing', async () => {
  const heroes = [hero(1, 205010, { star: 9 }), hero(2, 205010, { star: 9, ...fights }), hero(3, 205020), hero(4, 205020), hero(5, 205020, { lock_status: 1 }),
    hero(6, 205010), hero(7, 105020), hero(8, 105020), hero(9, 205010)];
  const player = await play({ lev: 70, heroes, items: [pills(10)] });
  const said = vi.spyOn(g.GlobalCtrl, 'showErrorMsg');
  const ask = async (id: number, obj_base_id: number, copies: number[], more = {}) => {
    Object.assign(player.role, more);
    const before = JSON.stringify([player.role.heroes, player.role.items]);
    g.HeroFuseCtrl.snMsg(20048, { id, obj_base_id, consume_list: copies.map(one => ({ id: one })) });
    for (said.mockClear(); !said.mock.lastCall;) await player.wait(20);
    expect(JSON.stringify([player.role.heroes, player.role.items])).toBe(before);
    return said.mock.lastCall[0];
  };
  for (const copies of [[3], [3, 3], [3, 6], [3, 4, 5]]) expect(await ask(1, 205020, copies)).toBe('材料修士数量不够');
  expect(await ask(1, 205020, [3, 5])).toBe('所选修士已锁定或已上阵');
  expect(await ask(2, 205020, [3, 4])).toBe('所选修士已锁定或已上阵');
  expect(await ask(1, 105020, [7, 8])).toBe('无法转化为该修士');
  expect(await ask(1, 205010, [6, 9])).toBe('无法转化为该修士');
  expect(await ask(1, 205020, [3, 4], { items: [pills(9)] })).toBe('转化丹数量不够');
  expect(await ask(1, 205020, [3, 4], { lev: 69, items: [pills(10)] })).toBe('70级开启修士转化！');
});

test.each([[5, 0, [1, 1, 1, 1, 1], undefined, undefined], [7, 0, [2, 2], undefined, undefined], [10, 0, [3], 6, undefined], [12, 1, [3], 10, '2']])(
  'a hero of %i stars, awakened %i times, has stars %j beside a large one %s and the number %s', (star, wakeLev, kinds, large, count) => {
    const stars = new HeroStars();
    stars.show(star, wakeLev);
    expect(stars.starGroup.children.map(one => (one as unknown as { source: string }).source)).toEqual(kinds.map(kind => `sys_icon_star${kind}`));
    expect(stars.largeImg.visible ? stars.largeImg.source : undefined).toBe(large && `sys_icon_star${large}`);
    expect(stars.countLabel.visible ? stars.countLabel.text : undefined).toBe(count);
  },
);
