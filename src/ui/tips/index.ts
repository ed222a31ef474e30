export { EquipTips, EquipTipsAttrNodes } from './EquipTips.ts';
export { SbTipsRen, ShenBingTips } from './ShenBingTips.ts';
export { SilkTips, SilkTipsRenderer } from './SilkTips.ts';
export { SkillTips } from './SkillTips.ts';
export { StringTips, StringTipsList, StringTipsListItemRenderer } from './StringTips.ts';
export { TalentTips, TalentTipsItemRenderer } from './TalentTips.ts';
export { TipCard } from './TipCard.ts';
export { TipsCtrl } from './TipsCtrl.ts';
export { WorldLevelTips } from './WorldLevelTips.ts';
