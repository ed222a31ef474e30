import { expect, test } from 'vitest';
import { play } from '../../../test/player.ts';
import type { Label } from '../../engine/text/Label.ts';
import { g } from '../../core/g.ts';
import type { SkillTips } from './SkillTips.ts';
import type { StringTips } from './StringTips.ts';
import type { TalentTips, TalentTipsItemRenderer } from './TalentTips.ts';
import type { WorldLevelTips } from './WorldLevelTips.ts';

const view = <T>(name: string) => g.ViewMgr.getViewByName(name) as T;

test('a help text has a sheet that fits it, where it was asked for, and never leaves the window', async () => {
  const player = await play();
  const show = async (str: string, y?: number) => {
    g.TipsCtrl.showStringTips({ str, y });
    await player.until('stringTips');
    const { panel, scroller } = view<StringTips>('stringTips');
    const hidden = Math.max(0, scroller.contentHeight - scroller.height);
    return { y: panel.y, end: panel.y + panel.height, middle: panel.y + panel.height / 2, hidden };
  };
  const line = '每日零点重置挑战次数，未用完的次数不保留。';
  expect(await show(line)).toMatchObject({ middle: 640, hidden: 0 });
  expect(player.read('stringTips', 'panelSkin.titleDisplay')).toBe('说明');
  expect(await show(line, 200)).toMatchObject({ y: 200, hidden: 0 });
  const long = await show(`${line}\n`.repeat(60), 1000);
  expect(long.hidden).toBeGreaterThan(0);
  expect(long.end).toBeLessThanOrEqual(1280);
  view<StringTips>('stringTips').scroller.scrollV = 300;
  await show(`${line}\n`.repeat(50));
  expect(view<StringTips>('stringTips').scroller.scrollV).toBe(0);
  await player.tap('stringTips', 'btn');
  await player.wait(600);
  expect(player.sees('stringTips')).toBe(false);
});

test('a text in pieces and one in one piece each have a sheet of their own', async () => {
  const player = await play();
  g.TipsCtrl.showStringTips({ str: '帮助' });
  g.TipsCtrl.showStringTipsList({ title: '用户协议', strList: ['甲', '乙'] });
  await player.until('stringTipsList');
  expect(player.read('stringTips', 'textLabel')).toBe('帮助');
  expect([0, 1].map(row => player.read('stringTipsList', `list.${row}.lab`))).toEqual(['甲', '乙']);
});

test('a hero has one skill or two; each is told with its kind', async () => {
  const player = await play();
  const [normal, anger] = [20501001, 20501002];
  const told = () => {
    const { skill1, skill2 } = view<SkillTips>('skillTips');
    return [skill1, skill2].filter(one => one.visible && one.includeInLayout).map(one => (one.getChildByName('type') as Label).text);
  };
  g.TipsCtrl.showSkillTips(normal, anger);
  await player.until('skillTips');
  expect(told()).toEqual(['类型：普攻', '类型：技能']);
  g.TipsCtrl.showSkillTips(anger);
  expect(told()).toEqual(['类型：技能']);
});

test('talents that wait are told apart; a wakened hero reads what they have become', async () => {
  const player = await play();
  const level = 6;
  const hero = { base_id: 205010, talentLevList: [{ level }] };
  const row = (index: number) => view<TalentTips>('talentTips').list.getRow(index) as TalentTipsItemRenderer;
  for (const wakeLev of [0, 1]) {
    g.TipsCtrl.showTalentTips(hero as any, wakeLev);
    await player.until('talentTips');
    const { data, txImg, descLabel, currentState } = row(level - 1);
    expect([currentState, txImg.visible]).toEqual(['hasAct', true]);
    expect(descLabel.text).toBe(`${' '.repeat(12)}${wakeLev ? data.talent_data.wake_dec : data.talent_data.dec}`);
  }
  expect(row(0).currentState).toBe('noAct');
});

test.each([[300, 320], [690, 710], [0, 20]])('the level of the world stands under a button at %i, within the window', async (x, tail) => {
  const player = await play();
  g.GlobalCtrl.serverStatus!.world_lv = 7;
  const worldLevel = player.zone.worldLevel(1);
  g.TipsCtrl.showWorldLevelTips({ x, y: 300 });
  const { panel, sheet, levLabel } = view<WorldLevelTips>('worldLevelTips');
  expect([panel.x + panel.width / 2, panel.y, levLabel.text]).toEqual([tail, 450, '7级']);
  const left = panel.x + sheet.x;
  expect([left >= 0, left + sheet.width <= 720]).toEqual([true, true]);
  await player.until(() => levLabel.text === `${worldLevel}级`);
});
