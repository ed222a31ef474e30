import { expect, test } from 'vitest';
import { findPart } from '../../../../../test/parts.ts';
import { play, type Player } from '../../../../../test/player.ts';
import { stars } from '../../../../../zone/desks/heroes/stars.ts';
import { hero } from '../../../../../zone/rules/heroes/heroes.ts';
import { item } from '../../../../../zone/rules/items.ts';
import { Role } from '../../../../../zone/role.ts';
import { g } from '../../../../core/g.ts';
import { tabsOf } from '../tabs.ts';

const openTab = (player: Player, key: string) =>
  player.tapRow('heroMainUi', tabsOf(g.HeroCtrl.curHDt!).findIndex(tab => tab.key === key), 'tabList');

const line = { field_list: [{ type: 1 }] };

/** He comes with 5 stars; for a sixth he takes a copy and another one of his faction, or a puppet in that one's place. */
test('a player chooses heroes for a new star, and reads what it has brought; they give back what their levels have cost', async () => {
  const player = await play({
    heroes: [hero(1, 205010, line), hero(2, 205010, { lev: 5 }), hero(3, 205010, { lock_status: 1 }), hero(4, 205020), hero(5, 204030)],
    items: [item(1, 1002150, { quantity: 2 })],
  });
  const before = g.HeroCtrl.getHeroDataByHeroId(1)!;
  expect(g.HeroCtrl.getPageRed('starupui', before)).toBe(true);
  g.HeroCtrl.send20001(1);
  await player.until('heroMainUi');
  await openTab(player, 'starupui');
  await player.wait(200);
  const counts = () => [0, 1].map(row => player.read('heroMainUi', `itemList.${row}.numLb`));
  expect(counts()).toEqual(['1/1', '0/1']);

  await player.tap('heroMainUi', 'upStasrBtn');
  await player.answer(20006);
  expect([player.role.heroes.length, counts()]).toEqual([5, ['1/1', '0/1']]);

  await player.tap('heroMainUi', 'itemList.1.itemGroup');
  await player.until('heroChoiceUi');
  const names = [0, 1, 2].map(row => player.read('heroChoiceUi', `itermList.${row}.nameLb`));
  expect(names).toEqual(['紫铜傀', '紫铜傀', '白玉衡']);
  await player.tap('heroChoiceUi', 'itermList.0.itemGroup');
  await player.tap('heroChoiceUi', 'itermList.2.itemGroup');
  expect(player.read('heroChoiceUi', 'xuanZeLb')).toBe('已选择：1/1');
  await player.tap('heroChoiceUi', 'itermList.0.itemGroup');
  await player.tap('heroChoiceUi', 'itermList.2.itemGroup');
  await player.tap('heroChoiceUi', 'okBtn');
  await player.wait(600);
  expect(counts()).toEqual(['1/1', '1/1']);

  const experience = player.owns(13);
  await player.tap('heroMainUi', 'upStasrBtn');
  await player.until('heroAttributeResultUi');
  expect(player.role.heroes.map(({ id, star }) => [id, star])).toEqual([[1, 6], [3, 5], [5, 4]]);
  expect([player.owns(1002150), player.owns(13) > experience]).toEqual([2, true]);
  expect([0, 1].map(row => player.read('heroAttributeResultUi', `list.${row}.nameLb`))).toEqual(['星级', '生命']);
  const now = g.HeroCtrl.getHeroDataByHeroId(1)!;
  expect([now.star, now.fc > before.fc, player.read('heroAttributeResultUi', 'list.0.nextValLb')]).toEqual([6, true, '6']);
});

test('news of a hero leave what was chosen for a star, and nobody can be chosen for two things', async () => {
  const player = await play({ heroes: [hero(1, 205010, line), hero(2, 205010), hero(3, 205020), hero(4, 205020)] });
  const chosen = () => [0, 1].map(row => player.read('heroMainUi', `itemList.${row}.numLb`));
  const hearNews = async () => {
    player.role.heroes[3].lev++;
    player.tell();
    await player.answer(20002);
    await player.wait(100);
  };
  g.HeroCtrl.send20001(1);
  await player.until('heroMainUi');
  await openTab(player, 'starupui');
  await player.wait(200);
  await player.tap('heroMainUi', 'itemList.1.itemGroup');
  await player.until('heroChoiceUi');
  await player.tap('heroChoiceUi', 'itermList.0.itemGroup');
  await player.tap('heroChoiceUi', 'okBtn');
  await player.wait(600);
  await hearNews();
  expect(chosen()).toEqual(['1/1', '1/1']);

  await player.tap('heroMainUi', 'itemList.1.itemGroup');
  await player.until('heroChoiceUi');
  await hearNews();
  // The copy of the hero himself serves already.
  expect(findPart(player.stage, 'heroChoiceUi', 'itermList')!.children.length).toBe(2);
  player.role.heroes.splice(2, 1);
  player.tell();
  await player.answer(20003);
  await player.wait(100);
  expect(chosen()).toEqual(['1/1', '0/1']);
});

test('the four stages of a high star are activated one by one; the last brings the next star, and what they add stays', async () => {
  const done = [1, 2, 3].map(stage_id => ({ stage_id }));
  const player = await play({
    heroes: [hero(1, 205030, { ...line, star: 16, star_stage_list: done }), hero(2, 205030), hero(3, 305030, { star: 10 })],
    items: [item(1, 1002070, { quantity: 1 })],
  });
  const { fc } = g.HeroCtrl.getHeroDataByHeroId(1)!;
  g.HeroCtrl.send20001(1);
  await player.until('heroMainUi');
  await openTab(player, 'SuperStar');
  await player.wait(100);
  const stages = () => [0, 1, 2, 3].map(row => player.sees('heroMainUi', `starStageList.${row}.redImg`));
  expect(stages()).toEqual([false, false, false, true]);
  await player.tap('heroMainUi', 'starStageList.3');
  await player.until('heroActStarStageUi');
  expect([0, 1, 2].map(row => player.read('heroActStarStageUi', `itemList.${row}.numLb`))).toEqual(['1/1', '0/1', '1/1']);
  await player.tap('heroActStarStageUi', 'itemList.1.itemGroup');
  await player.until('heroChoiceUi');
  await player.tap('heroChoiceUi', 'itermList.0.itemGroup');
  await player.until('aletNormalUi');
  await player.tap('aletNormalUi', 'okBtn');
  await player.wait(600);
  await player.tap('heroChoiceUi', 'okBtn');
  await player.wait(600);
  await player.tap('heroActStarStageUi', 'atcBtn');
  await player.answer(20071);
  await player.wait(600);
  expect([player.sees('heroActStarStageUi'), stages(), player.role.heroes.length]).toEqual([false, [false, false, false, false], 1]);
  const now = g.HeroCtrl.getHeroDataByHeroId(1)!;
  expect([now.star, now.starStageDic, now.fc > fc]).toEqual([17, {}, true]);
});

test.each([
  ['a locked one', { loss_list: [{ id: 4 }] }, '所选修士已锁定或已上阵'],
  ['too few', { loss_list: [] }, '升星材料不足'],
  ['too many', { loss_list: [{ id: 3 }, { id: 4 }] }, '升星材料不足'],
  ['one for two things', { loss_list: [{ id: 2 }] }, '同一修士不可重复使用'],
  ['himself', { self_list: [{ id: 1 }], loss_list: [{ id: 3 }] }, '同一修士不可重复使用'],
])('the zone takes nothing for a star when it is offered %s', (_, offer, msg) => {
  const role = Object.assign(new Role(), {
    heroes: [hero(1, 205010), hero(2, 205010), hero(3, 205020), hero(4, 205020, { lock_status: 1 })], items: [],
  });
  const up_list = [{ id: 1, self_list: [{ id: 2 }], item_list: [], ...offer }];
  expect(() => stars.desk[20006](role, { up_list })).toThrow(expect.objectContaining({ record: expect.objectContaining({ res: 0, msg }) }));
  expect(role.heroes.length).toBe(4);
});
