import { expect, test, vi } from 'vitest';
import { findPart } from '../../../../test/parts.ts';
import { openGame, play, playBelowNotch } from '../../../../test/player.ts';
import { Role } from '../../../../zone/role.ts';
import type { Scroller } from '../../../engine/ui/Scroller.ts';
import { g } from '../../../core/g.ts';
import { funcGroup } from '../../../core/lists/MainConst.ts';
import { IType } from './EpncConst.ts';

const [hub, assists] = ['epncUi', 'zhuZhenUi'];
/** The height of the main bar. */
const mainBar = 104;

test('历练 leads to its modes, and says what is missing; 助阵 shows what will help', async () => {
  const player = await openGame();
  // On the first day the great boss still sleeps.
  vi.setSystemTime(new Date(2026, 0, 6, 10));
  player.zone.store.add(Object.assign(new Role(), { account: '云中鹤', name: '云中鹤', zone_id: 1, lev: 53, stage: 41 }));
  await player.login('云中鹤');
  const tips = vi.spyOn(g.GlobalCtrl, 'showErrorMsg');
  const tapMode = (type: number) => player.tapRow(hub, g.EpncCtrl.getLLDtls().findIndex(one => one.type === type), 'goodsList');
  await player.tap('mainUpUi', 'funcBtn4');
  await player.until(hub);
  await tapMode(IType.jtboss);
  expect(tips).toHaveBeenLastCalledWith('尚未加入宗门');
  await tapMode(IType.jinzhishang);
  await player.until('ysEctUi');
  await player.tap('ysEctUi', 'closeBtn');
  await player.tap('mainUpUi', 'funcBtn3');
  await player.until(assists);
  expect(player.read(assists, 'cp2.openTitle')).toBe('豢兽园');
  await player.tap(assists, 'cp6');
  expect(tips).toHaveBeenLastCalledWith('敬请期待');
});

test('after a battle the modes show where the player left them', async () => {
  const player = await play({ lev: 70, stage: 100 });
  const scroller = () => findPart(player.stage, hub, 'itemScroll') as Scroller;
  await player.tap('mainUpUi', 'funcBtn4');
  await player.until(hub);
  scroller().scrollV = 500;
  await player.tap('mainUpUi', 'funcBtn7');
  await player.until('hangupUi');
  g.MainCtrl.returnFromBattle(funcGroup.lilian);
  await player.until(hub);
  expect(scroller().scrollV).toBe(500);
});

test('a locked mode names only what is missing', async () => {
  const player = await play({ lev: 20 });
  await player.tap('mainUpUi', 'funcBtn4');
  await player.until(hub);
  const row = `goodsList.${g.EpncCtrl.getLLDtls().findIndex(one => one.type === IType.jtboss)}`;
  expect([player.sees(hub, `${row}.openLevLabel`), player.read(hub, `${row}.timeLabel`)]).toEqual([false, '开服第2天开放']);
});

test('a mode opens before the player\'s eyes, whether it has waited for a stage or for his level', async () => {
  const player = await play({ lev: 31, stage: 19 });
  await player.tap('mainUpUi', 'funcBtn4');
  await player.until(hub);
  const isOpen = (type: number) => player.sees(hub, `goodsList.${g.EpncCtrl.getLLDtls().findIndex(one => one.type === type)}.descGroup`);
  expect([isOpen(IType.ggzj), isOpen(IType.swjz)]).toEqual([false, false]);
  player.role.stage = 20;
  g.HangupCtrl.reqHangupBaseInfo();
  await player.until(() => isOpen(IType.ggzj));
  player.role.lev = 32;
  player.tell();
  await player.until(() => isOpen(IType.swjz));
});

test('what helps a team opens before the player\'s eyes too', async () => {
  const player = await play({ lev: 44, stage: 41 });
  await player.tap('mainUpUi', 'funcBtn3');
  await player.until(assists);
  expect(player.read(assists, 'cp2.openTitle')).toBe('');
  player.role.lev = 45;
  player.tell();
  await player.until(() => player.read(assists, 'cp2.openTitle'));
});

test('a mode with something to do lights its row and the tab; hidden ones light the tab, locked ones nothing', async () => {
  const player = await play({ lev: 20 });
  const waiting = new Set<number>();
  vi.spyOn(g.EpncCtrl, 'getRedByType').mockImplementation(type => waiting.has(type));
  const lit = (...types: number[]) => {
    waiting.clear();
    types.forEach(type => waiting.add(type));
    g.EpncCtrl.chkEpncRed();
    return player.sees('mainUpUi', 'funcRed4');
  };
  expect([lit(IType.daily), lit(IType.adv), lit()]).toEqual([true, false, false]);
});

test('below a notch the main bar comes down, and covers nothing of the modes', async () => {
  const player = await playBelowNotch({ lev: 53, stage: 41 });
  g.ETCtrl.opLessUi();
  await player.until('eTMainUi');
  const top = (view: string, part: string) => findPart(player.stage, view, part)!.localToGlobal(0, 0).y;
  expect(top('eTMainUi', 'boardGp')).toBeGreaterThan(mainBar + 90);
  g.DailyDungeonCtrl.opSCpCyUi();
  await player.until('babelEntraceUi');
  expect(top('babelEntraceUi', 'content') - top('babelEntraceUi', 'upCon')).toBeGreaterThan(180);
});
