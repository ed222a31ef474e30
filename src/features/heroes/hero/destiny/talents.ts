import type { Label } from '../../../../engine/text/Label.ts';
import { setHtml } from '../../../../core/text/HtmlUtil.ts';
import type { SkillTalentRow } from '../../../battles/fight/FightModel.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';

/** The picture of a god power's talent. */
export function showTalentIcon(image: CustomImage, talent: SkillTalentRow | undefined): void {
  if (talent) image.loadRemoteIcon(`assets/icon/heroSkillTalent/${talent.icon}.png`, true);
}

/** All that is to be said of it. */
export function showTalent(talent: SkillTalentRow | undefined, icon: CustomImage, name: Label, desc: Label): void {
  if (!talent) return;
  showTalentIcon(icon, talent);
  name.text = talent.name;
  setHtml(desc, talent.desc);
}
