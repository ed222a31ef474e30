import { expect, test } from 'vitest';
import { play } from '../../../../test/player.ts';
import { push } from '../../../../zone/desk.ts';
import { hero } from '../../../../zone/rules/heroes/heroes.ts';
import { g } from '../../../core/g.ts';
import { getMagicWeaponTypeId, getStarTypeStr, HEROES_CHANGED_EVT } from '../../../core/lists/HeroConst.ts';

const line = { field_list: [{ type: 1 }] };

test('heroes who join, change and leave are known at once, those of the line-up first', async () => {
  const unknown = { ...hero(9, 205010), base_id: 1 };
  const player = await play({ heroes: [hero(1, 205010), hero(2, 302020, line), unknown] });
  const role = player.zone.store.find(g.RoleCtrl.getRoleInfo()!.rid)!;
  const told: string[] = [];
  const roster = () => g.HeroCtrl.sortHeroList(g.HeroCtrl.getHeroDataByRealm(0)).map(one => `${one.name} ${one.star}`).join();
  g.HeroCtrl.addEventListener(HEROES_CHANGED_EVT, () => told.push(roster()));
  expect(roster()).toBe('流萤 3,鹤归云 5');
  push(role, 20002, { flag: 0, list: [hero(4, 405020)] });
  push(role, 20002, { flag: 1, list: [hero(4, 405020, { star: 6 }), hero(5, 103010)] });
  push(role, 20003, { ids: [{ id: 2 }] });
  await player.wait(200);
  expect(told).toEqual(['流萤 3,紫微 5,鹤归云 5', '流萤 3,紫微 6,鹤归云 5', '紫微 6,鹤归云 5']);
});

test('stages and stars open talents; awakening changes some of them', async () => {
  await play();
  const talents = (star: number, stage: number, wakeLev = 0) => g.HeroCtrl.gHTalentDLs(305030, g.HeroCtrl.gHTalentLevLs(star, stage), wakeLev);
  expect(talents(8, 3).map(one => Number(one.isActivate)).join('')).toBe('1110011100');
  const changed = talents(8, 3, 1).filter(({ talent_data: { dec, wake_dec } }) => wake_dec !== dec);
  expect(changed.map(one => one.talent_data.level)).toEqual([6, 9, 10]);
});

test('names of stars, and kinds of magic weapons, by number', () => {
  expect([10, 11, 15, 16, 20, 21].map(getStarTypeStr)).toEqual(['10星', '无双1星', '无双5星', '绝世1星', '绝世5星', '耀世1星']);
  expect([99, 100, 101, 200, 299, 300].map(getMagicWeaponTypeId)).toEqual([1, 0, 2, 0, 3, 0]);
});

test('whoever leaves play leaves no heroes behind for the next player', async () => {
  const player = await play();
  expect(g.HeroCtrl.getHeroDataByRealm(0).length).toBe(3);
  g.LoginCtrl.backToLogin();
  await player.until('loginUi');
  expect(g.HeroCtrl.getHeroDataByRealm(0)).toEqual([]);
});
