/** Which effects the blows of heroes set off: the events of their animations tell it to the battles. */
import { sheetOf, textsOfBlows } from '../../tables.ts';

/** By animation and event: ids of effects, joined by ";". */
export type Texts = Record<string, Record<string, string>>;

interface Tables {
  heroes: Record<string, { normal_skill: number; anger_skill: number }>;
  skills: Record<string, { skill_act: string; hit_eft_group: string; treat_eft_group: string }>;
  skins: Record<string, { effct_id: string }>;
}

let known: Tables & { from: string } | undefined;

function tables(): Tables {
  const from = textsOfBlows();
  if (known?.from !== from) {
    known = { from, heroes: sheetOf('hero_data', 'heroBase'), skills: sheetOf('skill_data', 'skillData'),
      skins: sheetOf('skin_effect_data', 'skinEffect') };
  }
  return known;
}

/** Of a model: a hero's base id, with the number of a skin behind it. */
export function textsOf(model: string): Texts {
  const { heroes, skills, skins } = tables();
  const hero = heroes[model.slice(0, 6)];
  if (!hero) return {};
  const ofSkin = model.length > 6 ? skins[model.slice(-1)]?.effct_id.split('+').map(entry => entry.split(';')) ?? [] : [];
  return Object.fromEntries([hero.normal_skill, hero.anger_skill].map(id => {
    const { skill_act, hit_eft_group, treat_eft_group } = skills[id];
    return [skill_act, { hit: ofSkin.findLast(([skill]) => skill === `${id}`)?.[2].replaceAll('-', ';') ?? hit_eft_group,
      tre: treat_eft_group }];
  }));
}
