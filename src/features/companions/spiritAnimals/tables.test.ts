import { expect, test } from 'vitest';
import table from '../../../../resource/config/game/spirit_animal_data.json' with { type: 'json' };
import { sideOfUnit } from '../../../../zone/battle/lineups.ts';
import type { AttributeMap } from '../../../core/role/AttrNameConst.ts';

/** Rows hold totals: whoever goes on must not lose anything. */
test.each([
  ['steps', 'attr', table.spiritAnimalUpStarData], ['stages', 'stage_attr', table.spiritAnimalUpStageData], ['entries of the handbook', 'attr', table.spiritAnimalBookData],
])('no attribute falls from one of the %s to the next', (_name, column, rows) => {
  const list = Object.values(rows) as unknown as (Record<string, AttributeMap> & { base_id: number })[];
  const fallen = list.slice(1).flatMap((row, index) => {
    const before = list[index];
    return row.base_id === before.base_id ? Object.keys(before[column]).filter(id => !(row[column][id] >= before[column][id])) : [];
  });
  expect(fallen).toEqual([]);
});

test('skills do what players read', () => {
  const told = (text: string) => Number(/(\d+)%/.exec(text)![1]);
  for (const row of Object.values(table.spiritAnimalSkillData)) {
    if ('hurt' in row) expect([told(row.skill_desc), told(row.wake_up_skill_desc)]).toEqual([row.hurt, row.wake_hurt]);
  }
});

test('whoever may fight for an enclosure is about as strong as its guards', () => {
  for (const { unit_id, fight_num } of Object.values(table.spiritAnimalProduceData)) {
    if (unit_id) expect(Math.abs(sideOfUnit(unit_id).fc / fight_num - 1)).toBeLessThan(.15);
  }
});
