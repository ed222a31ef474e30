import { expect, test } from 'vitest';
import buffTable from '../../resource/config/game/skill_buff_data.json' with { type: 'json' };
import skillTable from '../../resource/config/game/skill_data.json' with { type: 'json' };
import { IEquipAttrType } from '../../src/core/lists/BackpackConst.ts';
import { deedsOf } from '../rules/companions/godAnimals/blows.ts';
import { kindIds, skillRow } from '../rules/companions/godAnimals/tables.ts';
import { setLevel } from '../rules/heroes/growth.ts';
import { item } from '../rules/items.ts';
import { buffKinds } from './buffs.ts';
import { type Deed, skills } from './skills.ts';

const digits = '零一两三四五六';
const number = (digit: string) => digit === '本' ? 1 : digits.indexOf(digit);
const distinct = (numbers: number[]) => [...new Set(numbers)].toSorted((one, other) => one - other);

/** The numbers that a description names: "四成" is 40 %, "两成半" 25 %, and "本回合" one turn. */
function promised(desc: string) {
  const all = (pattern: RegExp, read: (...found: string[]) => number) => distinct([...desc.matchAll(pattern)].map(([, ...found]) => read(...found)));
  const shares = all(/(\d+)%/g, Number);
  const tenths = all(/([一两三四五六])成(半?)/g, (digit, half) => number(digit) * 10 + (half ? 5 : 0));
  return {
    percentages: distinct([...shares, ...tenths]),
    turns: all(/([一两三本])回合/g, number),
    anger: all(/怒气[^，。]*?([一两三])点/g, number),
    blows: all(/([三五六])[次刀]/g, number),
  };
}

const percentages = [
  'hurt', 'heal', 'lose', 'lightning', 'again', 'chance', 'percent', 'ofAttack', 'ofLife', 'moreIfWounded', 'pierces', 'perMark', 'strengthens',
];

/** The same of what a skill does; who fells somebody always strikes again. */
function done(deeds: Deed[]) {
  const values = deeds.filter(deed => !('ifFelled' in deed)).flatMap(deed => Object.entries(deed)) as [string, number][];
  const of = (...words: string[]) => distinct(values.filter(([word]) => words.includes(word)).map(([, value]) => Math.abs(value)));
  return { percentages: of(...percentages), turns: of('turns'), anger: of('anger'), blows: of('times') };
}

/** Those of the idle campaign only show something: players read nothing of them. Passive ones are told where they belong to. */
const passive = 3;
const told = Object.entries(skillTable.skillData).flatMap(([id, row]) => 'desc' in row && row.type !== passive ? [[id, row.desc]] : []);

/** God animals at their first level, by the skills of their stars. */
const artefacts: Record<string, Deed[]> = Object.fromEntries(kindIds.flatMap(baseId => [0, 1, 2, 3, 4, 5].map(star => {
  const one = item(1, baseId);
  setLevel(one, IEquipAttrType.godStar, star);
  return [skillRow(one).skill_id, deedsOf(one)];
})));

test.each(told)('the skill %s does what players read', (id, desc) => {
  expect(done(artefacts[id] ?? skills[Number(id)])).toEqual(promised(desc));
});

test('the tables know every buff', () => {
  expect(Object.values(buffKinds).filter(({ id }) => !(id in buffTable.buffData))).toEqual([]);
});
