/** The boss comes to the festival of the twenty-sixth of January. */
import { expect, test } from 'vitest';
import { at } from '../../../../test/evening.ts';
import { lead } from '../../../../test/meet.ts';
import { play, type Player } from '../../../../test/player.ts';
import { Role } from '../../../../zone/role.ts';
import { dayOf } from '../../../../zone/rules/calendar.ts';
import { g } from '../../../core/g.ts';
import { BASE_ID_TZJF } from '../../../ui/item/PropsConst.ts';
import { activityIds } from '../activityHall/DesenoActivityConst.ts';
import { tabType } from '../festival/MidAutumnActivityConst.ts';

const [hall, shop] = ['midAutumnActivityUi', 'hyBsShopUi'];
const prestige = 6;
/**
 * The chosen tab's page hangs under currView, so one path serves whichever page is on show.
 */
const page = (part: string) => `currView.${part}`;

/**
 * Brings a level 50 player to the boss's page. lead() works on a separate role, of which only
 * heroes and lineups go into play(); tests therefore change player.role afterwards, not the role
 * built here.
 */
async function meetBoss(): Promise<Player> {
  const role = Object.assign(new Role(), { lev: 50 });
  lead(role);
  const { heroes, lineups } = role;
  // Months count from 0, so this is the fifth of January at nine; reg_time is in seconds, hence
  // the division of getTime() by 1000.
  const player = await play({ lev: 50, stage: 85, gold: 1000, heroes, lineups, reg_time: new Date(2026, 0, 5, 9).getTime() / 1000 });
  await at(player, 27, 10);
  await player.wait(1500);
  await player.tap('cityMainUi', 'actGroup.zhongqiuActivity');
  await player.until(hall);
  await player.tap(hall, `tabBtnGroup.tab${tabType.boss}`);
  await player.wait(800);
  return player;
}

test('what the boss loses in a battle pays at once, and in points for his shop', async () => {
  const player = await meetBoss();
  expect(player.read(hall, page('fightsLab'))).toBe('剩余挑战次数: 3');
  await player.tap(hall, page('fightBtn'));
  await player.until('embattleUi');
  await player.answer(14015);
  await player.tap('embattleUi', 'challengeBtn');
  await player.until(() => g.EntityMgr.getIsFighting());
  // sees() comes first, so the label is read only once its view is there. The pattern wants a
  // range such as 12.5%~40%.
  await player.until(() => player.sees('hyBsProgressUi') && /^[\d.]+%~\d+%$/.test(player.read('hyBsProgressUi', 'perLab')));
  // Kept while the fight still runs, to be compared below with the points that the role holds
  // after it.
  const [firstReward] = g.BackpackCtrl.getRealFightReward() ?? [];
  g.EntityMgr.fightPass(true);
  const result = 'fightSuccessUi';
  await player.until(result);
  await player.wait(1000);
  const { count: points } = player.role.events[activityIds.boss]!;
  expect(firstReward).toMatchObject({ base_id: BASE_ID_TZJF, num: points });
  expect([points > 0, player.read(result, 'wanFaLb'), player.read(result, 'tongTianb')]).toEqual([true, '当前玩法：修士挑战', `总伤害: ${g.SwingGiftCtrl._hurt?.dataStr}`]);
  await player.tap(result, 'sureBtn');
  await player.wait(1000);
  expect([player.read(hall, page('scoreLab')), player.read(hall, page('fightsLab'))]).toEqual([`${points}`, '剩余挑战次数: 2']);
});

test('points buy what the shop has, gold another fight; on Sunday night only the shop is open', async () => {
  const player = await meetBoss();
  player.role.events[activityIds.boss]!.count = 200;
  // Three fights are used and none is bought today, so fightBtn leads to a question about buying
  // instead of the lineup.
  player.role.event_boss = { day: dayOf(player.zone.now()), fought: 3, bought: 0 };
  player.tell();
  await player.wait(300);
  await player.tap(hall, page('fightBtn'));
  await player.until('aletNormalUi');
  await player.tap('aletNormalUi', 'okBtn');
  await player.answer(19315);
  await player.wait(300);
  // One more fight costs 50 gold: 1000 - 50 = 950. It leaves one fight to use and two more to buy.
  expect([player.role.gold, player.read(hall, page('fightsLab')), player.read(hall, page('purchasesLab'))]).toEqual([950, '剩余挑战次数: 1', '剩余购买次数: 2']);

  // Days run on from January: 1 + 31 = 32 is the first of February, a Sunday, here at nine in the
  // evening.
  await at(player, 1 + 31, 21);
  await player.wait(6000);
  await player.tap(hall, page('shopBtn'));
  await player.until(shop);
  await player.wait(600);
  await player.tap(shop, 'shopList.5.priceGroup1');
  await player.until('hyBsShopBatchUi');
  await player.tap('hyBsShopBatchUi', 'okBtn');
  await player.answer(19317);
  await player.wait(600);
  // The 200 points set above fall by 70 to 130 and bring 50 of the goods, one purchase of the five
  // allowed.
  expect([player.owns(prestige), player.read(shop, 'roleAssetLab'), player.read(shop, 'shopList.5.butCountLab')]).toEqual([50, '130', '限购：1/5']);
  expect(player.read(hall, page('timeLab'))).toBe('剩余时间：活动已结束');
  // The hall is still on screen, yet its fight button can no longer be tapped, while the shop's
  // button just worked.
  await expect(player.tap(hall, page('fightBtn'))).rejects.toThrow();
});
