import { expect, test, vi } from 'vitest';
import { play } from '../../../../test/player.ts';
import { hero } from '../../../../zone/rules/heroes/heroes.ts';
import { item } from '../../../../zone/rules/items.ts';
import type { Role } from '../../../../zone/role.ts';
import { g } from '../../../core/g.ts';
import { changeLookType, LOOK_GAINED_EVT, lookType, tabType, TITLES_CHANGED_EVT } from '../../../core/lists/SettingConst.ts';
import { Label } from '../../../engine/text/Label.ts';
import { showVipName } from '../../../ui/heads/vipName.ts';
import { CustomImage } from '../../../ui/parts/CustomImage.ts';

const titles = (...ids: number[]): Role['wardrobe'] => ids.map(id => ({ key: lookType.title, id, time: 0 }));
const worn = (key: number) => g.RoleCtrl.getLookInfoByType(key)?.val;

test('the title that is worn leads the list, and keeps its place when another one is put on', async () => {
  const player = await play({
    wardrobe: titles(3000001, 3000002, 3000005), looks: [{ key: lookType.title, val: 3000005, str: '' }], items: [item(1, 3000103)],
  });
  const told: string[] = [];
  for (const event of [TITLES_CHANGED_EVT, LOOK_GAINED_EVT]) g.SettingCtrl.addEventListener(event, () => told.push(event));
  const model = g.SettingCtrl.getCurlModel();
  const shown = (isListedAnew: boolean) =>
    model.getShowTitleList(isListedAnew).map(({ id }) => model.getTitleDataById(id)!.state ? `${id} worn` : `${id}`);

  g.SettingCtrl.send12211();
  await player.answer(12211);
  expect(shown(true)).toEqual(['3000005 worn', '3000001', '3000002']);

  g.SettingCtrl.send12213(3000002);
  await player.answer(12201);
  expect(shown(false)).toEqual(['3000005', '3000001', '3000002 worn']);
  expect(worn(lookType.title)).toBe(3000002);

  // One that isn't the player's is refused; one from the bag comes to the others.
  g.SettingCtrl.send12213(3000016);
  g.BackpackCtrl.snMsg(17008, { id: 1, quantity: 1 });
  await player.answer(12214);
  expect(shown(false)).toEqual(['3000005', '3000001', '3000002 worn', '3000103']);
  expect([worn(lookType.title), player.role.items]).toEqual([3000002, []]);
  expect(told).toEqual([TITLES_CHANGED_EVT, TITLES_CHANGED_EVT, LOOK_GAINED_EVT, TITLES_CHANGED_EVT]);

  // Whoever plays next has an order of his own.
  g.SettingCtrl.clearCtrlState();
  g.SettingCtrl.send12211();
  await player.wait(200);
  expect(shown(true)).toEqual(['3000002 worn', '3000001', '3000005', '3000103']);
});

test('heads and figures are for who has the heroes, and far enough', async () => {
  const player = await play({ heroes: [hero(1, 205010), hero(2, 103010), hero(3, 302020, { star: 2 })] });
  g.SettingCtrl.send12231();
  g.SettingCtrl.send12241();
  await player.answer(12241);
  const { scmd12231Data: heads, scmd12241Data: figures } = g.SettingCtrl.getCurlModel();
  expect(heads!.arr.filter(({ cond1 }) => cond1).map(({ id }) => id)).toEqual([100001, 100005, 100007]);
  expect(figures!.arr.filter(({ cond1 }) => cond1).map(({ id, cond2 }) => [id, cond2])).toEqual([[10301001, 1], [20501001, 1], [30202001, 0]]);
  for (const id of [30202001, 10301001]) g.SettingCtrl.send12242(id);
  for (const id of [100002, 100007]) g.SettingCtrl.send12232(id);
  await player.answer(12232);
  await player.wait(200);
  expect([worn(lookType.figure), figures!.cur_id, worn(lookType.head), heads!.cur_id]).toEqual([10301001, 10301001, 100007, 100007]);
});

test('a head border from the bag is worn for its thirty days, and no longer', async () => {
  const player = await play({ items: [item(1, 1700010)] });
  g.BackpackCtrl.snMsg(17008, { id: 1, quantity: 1 });
  g.SettingCtrl.send12223(1000802);
  await player.answer(12201);
  expect(worn(lookType.headBorder)).toBe(1000802);
  vi.setSystemTime(Date.now() + 30 * 86_400_000);
  g.SettingCtrl.send12221();
  await player.answer(12221);
  await player.wait(200);
  expect(worn(lookType.headBorder)).toBe(0);
  expect(g.SettingCtrl.getCurlModel().getHeadBorderDataById(1000802)).toBeUndefined();
});

test('a gift code pays out once, and the player reads why another one does not', async () => {
  const player = await play({ gold: 0 });
  const tips = vi.spyOn(g.ViewMgr, 'showTips');
  for (const code of ['', 'XIANSHAN', 'XIANSHAN', '云 & 月=?']) {
    g.SettingCtrl.send11131(code);
    await player.wait(200);
  }
  vi.spyOn(g.Http, 'httpPost').mockImplementation((_address, _attempts, _type, _body, success) => success?.('<html>'));
  g.SettingCtrl.send11131('XIANSHAN');
  // What was gained floats up too.
  const texts = tips.mock.calls.flat().filter(tip => typeof tip === 'string');
  expect(texts).toEqual(['当前兑换码为空', '领取成功', '该礼包已领取过', '兑换码无效', '领取激活码失败']);
  expect([player.owns(2), player.owns(3000018)]).toEqual([200, 1]);
});

test('in the dressing room the player looks at what there is, puts on what he has, and learns where to get the rest', async () => {
  const player = await play();
  const page = 'currView.currView';
  const open = (tab: number) => player.tap('settingUi', `currView.tabBtnGroup.tab${tab}`).then(() => player.wait(500));
  const look = async (cell: number) => {
    await player.tap('settingUi', `${page}.lookList.0.item${cell}`);
    return player.read('settingUi', `${page}.detailLabel`);
  };
  await player.tap('mainUpUi', 'head');
  await player.until('settingUi');
  await player.tap('settingUi', 'tabBtnGroup.tab1');
  await player.wait(500);

  expect(player.read('settingUi', `${page}.detailLabel`)).toBe('获得鹤归云(已达成)\n鹤归云达到5星(已达成)');
  // Whom he chooses keeps his place in the list.
  const used = () => [1, 2].map(cell => player.sees('settingUi', `${page}.lookList.0.item${cell}.usedMark`));
  const chosen = await look(2);
  await player.tap('settingUi', `${page}.changeBtn`);
  await player.answer(12242);
  expect([used(), await look(2)]).toEqual([[false, true], chosen]);
  expect(await look(4)).toBe('获得凤栖梧(未完成)\n凤栖梧达到6星(未完成)');
  expect(player.read('settingUi', `${page}.changeBtn`)).toBe('前往获取');

  await open(changeLookType.Title);
  expect(await look(2)).toContain('青石仙山的客人');
  await player.tap('settingUi', `${page}.changeBtn`);
  await player.answer(12201);
  expect(worn(lookType.title)).toBe(3000002);
  expect(used()).toEqual([false, true]);

  await open(changeLookType.Bubble);
  await look(3);
  await player.tap('settingUi', `${page}.changeBtn`);
  await player.wait(500);
  expect([worn(lookType.bubble), player.read('settingUi', `${page}.timeLabel`)]).toEqual([20000003, '时　效：永久']);
});

test('a head border that is put on keeps its place among the others', async () => {
  const player = await play({
    wardrobe: [1000801, 1000802].map(id => ({ key: lookType.headBorder, id, time: 0 })), looks: [{ key: lookType.headBorder, val: 1000802, str: '' }],
  });
  g.SettingCtrl.openSettingUi(tabType.ChangeLook, changeLookType.HeadBorder);
  await player.until('settingUi');
  const list = 'currView.currView.lookList.0';
  const shown = () => [1, 2].map(cell => [player.read('settingUi', `${list}.item${cell}.nameLabel`), player.sees('settingUi', `${list}.item${cell}.usedMark`)]);
  expect(shown()).toEqual([['流火', true], ['青竹', false]]);
  await player.tap('settingUi', `${list}.item2`);
  await player.tap('settingUi', 'currView.currView.changeBtn');
  await player.answer(12223);
  expect(shown()).toEqual([['流火', false], ['青竹', true]]);
});

test('who has a VIP rank wears it beside his name, in boards too; one without leaves no emblem where another stood', async () => {
  const player = await play({ lev: 64, vip_lev: 6 });
  await player.until(() => worn(lookType.vip) === 6);
  const [label, emblem] = [new Label(), new CustomImage()];
  for (const part of [label, emblem]) player.stage.addChild(part);
  const show = async (looks?: { key: number; val: number }[]) => {
    showVipName(label, emblem, '云中鹤', looks);
    await player.wait(200);
    return [emblem.visible, label.x > emblem.x];
  };
  expect([await show(g.RoleCtrl.getRoleInfo()!.looks), await show()]).toEqual([[true, true], [false, false]]);
});
