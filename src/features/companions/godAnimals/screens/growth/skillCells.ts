import type { Group } from '../../../../../engine/display/Group.ts';
import { disposeDataGroup } from '../../../../../core/utils/display.ts';
import { HeroSkillSlot } from '../../../../../ui/heads/HeroSkillSlot.ts';

/** From one skill to the next. */
const apart = 239;

/** What it does in battle, as its stars have it. */
export function showSkills(place: Group, skills: ({ skill_id: number } | undefined)[]): void {
  disposeDataGroup(place);
  skills.forEach((skill, index) => {
    if (!skill) return;
    const cell = place.addChild(Object.assign(new HeroSkillSlot(true), { x: index * apart }));
    cell.setData({ skillId: skill.skill_id, normalSkill: skill.skill_id, angerSkill: 0 });
    cell.hideSkillType();
    cell.skillName.visible = false;
  });
}
