import { expect, test } from 'vitest';
import { attributesOf, type GrowthSheets } from './growth.ts';

const attr = (life: number, attack: number) => ({ 11: life, 13: attack });
/** One kind of hero; its second talent, at stage 2, raises the attack by 15 %, its fifth star by 20 %. */
const sheets = {
  heroBase: { 7: { career: 3, attr: { ...attr(1000, 500), 53: 0 } } },
  lev: { 30001: { attr: {} }, 30002: { attr: attr(100, 400) } },
  careerstage: { a: { career: 3, stage: 1, attr: {} }, b: { career: 3, stage: 2, attr: attr(0, 60) } },
  careerstar: { a: { career: 3, star: 5, attr: attr(0, 40), hp: 0, dmg: 2000, phy_def: 0, spell_def: 0 } },
  talent: { 701: { attr: { 51: 1000 } }, 702: { attr: { 51: 1000, 53: 1500, 99: 5 } } },
  talent_level: { 51: { stage: 1, level: 1 }, 52: { stage: 2, level: 2 } },
} as unknown as GrowthSheets;

test.each([
  ['all that a level, a stage and a star have brought, raised by talent and star; only the highest talent counts',
    { lev: 2, stage: 2, star: 5 }, undefined, { 11: 1210, 13: 1350, 53: 1500 }],
  ['a stage of 0 is the first one', { lev: 1, stage: 0, star: 4 }, undefined, { 11: 1100, 13: 500, 53: 0 }],
  ['what a hero has by other means adds to that, rates to the rates', { lev: 1, stage: 1, star: 4 }, { 11: 1000, 51: 2500, 77: 300 },
    { 11: 2700, 13: 500, 51: 2500, 53: 0, 77: 300 }],
])('%s', (_, growth, more, expected) => {
  expect(attributesOf(sheets, { base_id: 7, ...growth }, more)).toMatchObject(expected);
});
