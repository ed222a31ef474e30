import { EffID } from '../../../core/global/ComCt.ts';
import { ERecruitIndex } from '../../../core/lists/RecruitConst.ts';

/** Behind each tab of the hall: the middle, what lies above it, and below. */
export const landscapes: Readonly<Record<number, readonly [middle: string, up: string, down: string]>> = {
  [ERecruitIndex.hero_recruit_type]: ['fbzmBg2', 'fbzmBg2Up', 'fbzmBg2Down'],
  [ERecruitIndex.fabao_type]: ['fbzm_zjmBg', 'fbzm_zjmBgUp', 'fbzm_zjmDown'],
  [ERecruitIndex.spirit_animal_type]: ['lsjsBg', 'lsjsBgUp', 'lsjsBgDown'],
};

/** Where heroes appear, and what plays there: how it opens, ten cards, one card. */
export const resultLandscape = 'assets/ui/recruit/xunx_bg3.jpg';
export const resultEffects = [EffID.EFF_100006307, EffID.EFF_100006308, EffID.EFF_100006309] as const;
