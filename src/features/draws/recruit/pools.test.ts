import { expect, test, vi } from 'vitest';
import { play, type Player } from '../../../../test/player.ts';
import { item } from '../../../../zone/rules/items.ts';
import { Role } from '../../../../zone/role.ts';
import { g } from '../../../core/g.ts';
import { EActivityId } from '../../../core/lists/NCityConst.ts';
import { ERecruitIndex } from '../../../core/lists/RecruitConst.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';

const hall = 'recruitMainUi';

const play60 = (role: Partial<Role> = {}) => play({
  lev: 60, stage: 60, gold: 1000, items: [...new Role().items, item(90, 1001160, { quantity: 11 }), item(91, 1000240, { quantity: 11 })], ...role,
});

async function open(player: Player, tab: number) {
  g.RecruitCtrl.showRecruitView(tab);
  await player.until(hall);
}

test('ten magic weapons are sought behind closed buttons; three that the player has chosen come when their time is full', async () => {
  const player = await play60({ weapon_choice: { term: 0, option: 0, ids: [], progress: 79 } });
  await open(player, ERecruitIndex.fabao_type);
  await player.tap(hall, 'currView.itemGp');
  await player.until('recruitFaBaoSelectUi');
  const tips = vi.spyOn(g.ViewMgr, 'showTips');
  for (const row of [0, 1]) await player.tapRow('recruitFaBaoSelectUi', row);
  await player.tap('recruitFaBaoSelectUi', 'okBtn');
  for (const row of [2, 3]) await player.tapRow('recruitFaBaoSelectUi', row);
  expect(player.read('recruitFaBaoSelectUi', 'selectLb')).toBe('已选择：3/3');
  await player.tap('recruitFaBaoSelectUi', 'okBtn');
  await player.answer(30405);
  expect(tips.mock.calls.map(([text]) => text)).toEqual(['请选择3个法宝', '最多只能选择3个法宝', '更换成功']);
  await player.wait(600);
  const chosen = g.RecruitCtrl.recruitFaBaoNetInfo.ids.map(({ id }) => Number.parseInt(`${g.RecruitCtrl.getCurlModel().getMagicWeaponSeekPool(
    g.RecruitCtrl.getCurlModel().getMagicWeaponSeekPeriod(g.RecruitCtrl.recruitFaBaoNetInfo.term_id)!.optional_pool).find(row => row.id === id)!.items[0]}`));
  const owned = () => chosen.reduce((sum, id) => sum + player.owns(id), 0);
  const before = owned();
  await player.tap(hall, 'currView.oneBtnGp');
  await expect(player.tap(hall, 'currView.oneBtnGp')).rejects.toThrow();
  expect(player.owns(1001160)).toBe(11);
  await player.answer(30404);
  expect([player.owns(1001160), owned() - before, player.read(hall, 'currView.pointLab')]).toEqual([10, 1, '0/80']);
});

test('the wheel of spirit animals stops where something was won, and then shows it', async () => {
  const player = await play60();
  await open(player, ERecruitIndex.spirit_animal_type);
  await player.tap(hall, 'currView.openImg');
  await player.until('recruitSASelectAnimalUi');
  await player.tapRow('recruitSASelectAnimalUi', 1);
  await player.tap('recruitSASelectAnimalUi', 'okBtn');
  await player.answer(30408);
  await player.wait(600);
  expect([5, 9].map(cell => player.sees(hall, `currView.item${cell}.arrImg`))).toEqual([true, false]);
  await player.tap(hall, 'currView.multiBtnGp');
  await player.answer(30407);
  const won = g.RecruitCtrl.spiritAnimalRewardNet;
  const [{ grid }] = won;
  await player.wait(2600);
  const { selectedGp, [`item${grid}`]: cell } = (g.ViewMgr.getViewByName(hall) as any).currView;
  expect([selectedGp.x, selectedGp.y, player.sees('backpackGetAwardTipsUi')]).toEqual([cell.x, cell.y, false]);
  await player.until('backpackGetAwardTipsUi');
  // A bell can be won, too.
  const bells = won.filter(cell => cell.grid === 16).length;
  expect([player.owns(1000240), player.read(hall, 'currView.pointLab')]).toEqual([1 + bells, '100']);
});

test('full luck waits for who has chosen no animal yet', async () => {
  const player = await play60();
  const { animal_wheel: wheel } = player.role;
  Object.assign(wheel, { grid: 0, luck: 1000 });
  const spin = async () => {
    g.NetMgr.sendMsg(30407, { type: 1 });
    await player.wait(100);
    return wheel.luck;
  };
  expect(await spin()).toBe(1000);
  wheel.grid = 3;
  expect(await spin()).toBe(0);
});

test('free gifts beside the draws are had once a week, others for gold each day', async () => {
  const player = await play60();
  await open(player, ERecruitIndex.fabao_type);
  await player.tap(hall, 'currView.giftFunGp');
  await player.until('recruitFaBaoGiftUi');
  for (const row of [0, 1]) {
    await player.tap('recruitFaBaoGiftUi', `itemList.${row}.buyGp`);
    await player.answer(30121);
    await player.wait(1500);
    g.ViewMgr.closeView(ViewConst.backpackGetAwardTipsUi);
  }
  expect([player.owns(1001160), player.role.gold, player.sees('recruitFaBaoGiftUi', 'itemList.0.hasBuyImg')]).toEqual([16, 700, true]);
});

const draws = 'TmqcMainUiSkin';

/** Draws a card, and looks at it. */
async function drawCard(player: Player) {
  await player.until('TmqcHeroEffectUi');
  await player.wait(4000);
  await player.tap('TmqcHeroEffectUi', 'confirmBtn');
  await player.wait(700);
}

test('four cards are kept; the fifth takes the place of one or is thrown away, and one of them brings its heroes', async () => {
  const player = await play({ lev: 30, reg_time: new Date(2026, 0, 4).getTime() / 1000 });
  expect([EActivityId.tmqc1, EActivityId.tmqc2].map(id => g.CityCtrl.isHasShow(id))).toEqual([true, false]);
  const isMarked = () => g.CityCtrl.getActivityBtnList().find(({ id }) => id === EActivityId.tmqc1)!.isRed;
  expect(isMarked()).toBe(true);
  g.RecruitCtrl.opTmqcMainUi(1);
  await player.until(draws);
  for (let count = 0; count < 5; count++) {
    await player.tap(draws, 'recruitBtn');
    await drawCard(player);
  }
  const cards = () => Object.fromEntries(player.role.card_draws[1].group_list.map(({ group_id, ids }) => [group_id, ids]));
  const { 0: fresh } = cards();
  await player.tap('TmqcCardReplaceUiSkin', 'cardCom1.getBtn');
  await player.answer(30422);
  await player.wait(700);
  expect([Object.keys(cards()), cards()[2]]).toEqual([['1', '2', '3', '4'], fresh]);
  await player.tap(draws, 'recruitBtn');
  await drawCard(player);
  // Whoever throws one away draws the next at once.
  await player.tap('TmqcCardReplaceUiSkin', 'recruitBtn');
  await player.answer(30421);
  await drawCard(player);
  expect(player.read(draws, 'countLb')).toBe('剩余抽卡次数：23/30');
  await player.tap('TmqcCardReplaceUiSkin', 'closeBtn');
  await player.wait(600);
  await player.tap(draws, 'cardCom1.getBtn');
  await player.until('aletNormalUi');
  await player.tap('aletNormalUi', 'okBtn');
  await player.answer(30423);
  expect([player.role.heroes.slice(3).map(({ base_id }) => ({ base_id })), player.read(draws, 'recruitBtn'), isMarked()])
    .toEqual([fresh, '重置', false]);
});
