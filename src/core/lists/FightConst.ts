/** The kinds of battles. */
export const ERoundFightType = { endlessTrial: 5 } as const;

/** The kinds of skills. */
export const ESkillType = { none: 0, normal: 1, anger: 2, godPet: 4 } as const;

const skillTypes: Record<number, string> = { [ESkillType.normal]: '普攻', [ESkillType.anger]: '技能', [ESkillType.godPet]: '神兽' };

/** What a kind of skill is called; nothing for those that players don't tell apart. */
export function getSkillTypeStr(type: number): string | undefined {
  return skillTypes[type];
}
