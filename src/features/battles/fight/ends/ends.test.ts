import { expect, test } from 'vitest';
import { play } from '../../../../../test/player.ts';
import { build } from '../../../../../test/rooms.ts';
import { fight } from '../../../../../zone/battle/fight.ts';
import { sideOf, sideOfUnit } from '../../../../../zone/battle/lineups.ts';
import { g } from '../../../../core/g.ts';
import { ERoundFightType as kinds } from '../../../../core/lists/FightConst.ts';
import { funcGroup } from '../../../../core/lists/MainConst.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { FightCountItem } from '../../results/FightCountItem.ts';
import type { FightCountUi } from '../../results/FightCountUi.ts';
import { shareDuel } from '../../results/duelShare.ts';
import { int64 } from '../../../../net/int64.ts';
import type { Answer } from '../../../../net/schema/index.ts';

test('a mode is told of the end of its battles, and goes on in its own way', async () => {
  const player = await play();
  const { report } = fight({ type: kinds.maze, scene: 1, sides: [sideOf(player.role), sideOfUnit(1)], seed: 1 });
  const end = (type: number, result: number, isSkipped = false) => {
    g.MainCtrl.cur_select_func_index = funcGroup.fight;
    Object.assign(g.FightCtrl, { m_roundFightData: { ...report, type, result }, m_fightType: type });
    g.FightCtrl.executeFinishFight(isSkipped);
  };
  const maze = build('MzCtrl', { opMzUi: undefined, altSaveHp: undefined, opRmSel: undefined });
  end(kinds.maze, 0);
  expect([maze, g.FightCtrl.m_fightType]).toEqual([[['opMzUi', true, false, false]], kinds.none]);
  // The map calls for the result when it stands.
  g.FightCtrl.opMzRsl(false, false);
  expect(maze.at(-1)).toEqual(['altSaveHp']);
  await player.until('fightFailUi');

  const trial = build('ETCtrl', { isStageEmpty: false, exeStageShow: undefined, finishEtFight: undefined });
  g.FightCtrl.m_isShowEndless = true;
  end(kinds.endlessTrial, 1);
  expect([trial.at(-1), g.FightCtrl.m_isShowEndless]).toEqual([['exeStageShow'], true]);
  end(kinds.endlessTrial, 1, true);
  expect([trial.at(-1), g.FightCtrl.m_isShowEndless]).toEqual([['finishEtFight'], false]);
});

test('the statistics compare all heroes of both sides; where nobody healed, the bars are empty', async () => {
  const player = await play();
  const stat = (base_id: number, group: number, total_dmg: number) =>
    ({ base_id, group, total_dmg, name: '石万仞', star: 3, lev: 9, wake_lev: 1, total_be_hurt: 99999, total_heal: 0, is_die: 0 });
  const record = { result: 0, role_list: [{ group: 1, name: '甲' }, { group: 2, name: '乙' }], ga_stat: [],
    hero_stat: [stat(103010, 1, 500000), stat(205010, 2, 250000), stat(999999, 2, 900000)] } satisfies Answer<14014>;
  g.FightCtrl.showFightCountUi(record);
  await player.until('fightCountUi');
  const screen = g.ViewMgr.getViewByName('fightCountUi') as FightCountUi;
  const rows = () => [screen.leftList, screen.rightList].map(list => list.dataProvider!.source.length);
  const read = (list: List) => {
    const { valueLb, bar } = list.getRow(0) as FightCountItem;
    return [valueLb.text, bar.value];
  };
  expect([rows(), read(screen.leftList), read(screen.rightList), player.read('fightCountUi', 'leftList.0.heroName')])
    .toEqual([[1, 1], ['50万', 100], ['25万', 50], '神·石万仞']);
  await player.tapRow('fightCountUi', 2, 'tabs');
  expect([read(screen.leftList), read(screen.rightList)]).toEqual([['0', 0], ['0', 0]]);
});

test('a won duel is shared as a line of the chat, whatever its players are called', async () => {
  const player = await play();
  const { report } = fight({ type: kinds.challenge, scene: 1, sides: [sideOf(player.role), sideOfUnit(1)], seed: 1 });
  report.role_list[1].name = '剑,{道}';
  const chat = build('ChatCtrl', { getCurlModel: { curChannel: 8 }, Send10400: undefined });
  Object.assign(g.FriendCtrl, { qieCuoRecordId: new int64(0, 77) });
  Object.assign(g.FightCtrl, { m_roundFightData: { ...report, result: 1 }, m_fightType: kinds.challenge });
  g.FightCtrl.executeFinishFight();
  await player.wait(1100);
  expect(player.read('fightSuccessUi', 'wordBtn')).toBe('跨服分享');
  await player.tap('fightSuccessUi', 'wordBtn');
  const last = chat.at(-1);
  expect(last).toEqual(['Send10400', 8, '{qiecuo_share,77,云中鹤,剑，｛道｝}']);
  // The world doesn't hear newcomers yet.
  shareDuel(g.FightCtrl.m_roundFightData!.role_list, 1);
  expect(chat.at(-1)).toBe(last);
});
