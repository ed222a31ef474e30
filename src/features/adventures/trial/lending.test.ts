import { expect, test } from 'vitest';
import { play } from '../../../../test/player.ts';
import { peopleOf } from '../../../../zone/people/people.ts';
import { g } from '../../../core/g.ts';
import { embattleHelpType as helps, embattleType } from '../../../core/lists/EmbattleConst.ts';
import { IType } from '../training/EpncConst.ts';
import { EAssTy } from './ETConst.ts';

const view = 'eTHelpSys';

/** Somebody who has come as far as one of the zone's people. */
function seasoned(place: number) {
  const { rid: _, account: __, ...more } = peopleOf(1)[place];
  return { ...more, name: '云中鹤' };
}

test('heroes of others are picked and dropped, one of his own is lent, and the towers have picks of their own', async () => {
  const player = await play(seasoned(32));
  expect(g.ETCtrl.gLessARed()).toBe(true);
  g.ETCtrl.opEThelpSysUi();
  await player.until(view);
  await player.answer(14020);
  const [first] = g.ETCtrl.gAslsByType(EAssTy.bro).toSorted((one, other) => other.fc - one.fc).filter(({ fc }) => fc <= g.HeroCtrl.getMaxHeroFc(0) * 1.2);
  await player.tap(view, 'otherList.0.selBtn');
  await player.answer(14022);
  expect(g.ETCtrl.gAslsByType(EAssTy.sel).map(({ rName, bId }) => [rName, bId])).toEqual([[first.rName, first.bId]]);
  expect(g.ETCtrl.gAslsByType(EAssTy.sel, embattleType.singCamp_wei + first.realm - 1)).toEqual([]);
  await player.tap(view, 'otherList.0.delBtn');
  await player.answer(14023);
  expect([g.ETCtrl.gAslsByType(EAssTy.sel), player.role.lending.picked[helps.emdless]]).toEqual([[], []]);

  await player.tap(view, 'tabBtn1');
  await player.tap(view, 'ownList.0.lendBtn');
  await player.answer(14020);
  expect([player.sees(view, 'noneGroup'), g.ETCtrl.gMyAsLs().length, player.sees(view, 'redImg')]).toEqual([false, 1, false]);
  // In a faction's tower heroes of that faction come first.
  g.ETCtrl.showLending(2);
  await player.answer(14020);
  await player.tap(view, 'tabBtn0');
  const owner = player.read(view, 'otherList.0.ownerLabel');
  expect(g.ETCtrl.gOtherAsLs().find(({ rName }) => owner.endsWith(rName))?.realm).toBe(2);
});

test('who comes far enough while he plays sees that the trial waits, and the vein', async () => {
  const player = await play({ ...seasoned(32), lev: 31, stage: 60 });
  const reach = (lev: number) => {
    player.role.lev = lev;
    player.tell();
  };
  expect(g.EpncCtrl.getRedByType(IType.swjz)).toBe(false);
  reach(32);
  await player.until(() => g.EpncCtrl.getRedByType(IType.swjz));
  reach(67);
  await player.wait(1000);
  expect(player.sees('cityMainUi', 'dgnGroup')).toBe(false);
  reach(68);
  await player.until(() => player.sees('cityMainUi', 'dgnGroup'));
});
