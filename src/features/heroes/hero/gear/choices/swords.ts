import { g } from '../../../../../core/g.ts';
import { IEquipAttrType } from '../../../../../core/global/ComCt.ts';
import { EItmGp } from '../../../../../core/lists/BackpackConst.ts';
import { openFeature } from '../../../../../core/view/openFeature.ts';
import { colorOf, levelOf } from '../pieces.ts';
import type { GearChoice } from './records.ts';

export const swords: GearChoice = {
  title: '飞剑佩戴',
  tabs: ['未佩戴', '已佩戴'],
  nothing: ['当前没有飞剑可佩戴', '当前没有修士佩戴飞剑'],
  source: ['剑行天下', '获得'],
  findMore: () => openFeature('DiceCtrl', 'opDiceUi'),
  buttons: ['佩 戴', '抢来用'],
  inBag: () => g.PropsCtrl.findGoodsByGroupAndType(EItmGp.gp31),
  askHeroes: (hero_id, place) => g.HeroCtrl.sd20058(hero_id, place),
  describe: (sword, place) => {
    const star = levelOf(sword, IEquipAttrType.hrsStar);
    return {
      star, lv: levelOf(sword, IEquipAttrType.hrsLv), num: sword.quantity ?? 1, color: colorOf(sword),
      silk_desc: g.HeroCtrl.gHrsTlCfg(sword.base_id, star)?.skill_desc ?? '',
      is_sy: g.HeroCtrl.chkHrsSy(g.HeroCtrl.gCurHeroDt(), sword, place, false),
    };
  },
  ranks: [
    offer => Number(offer.is_sy), offer => offer.color ?? 0, offer => offer.star, offer => offer.lv ?? 0, offer => offer.silk_base_id,
  ],
  putOn: ({ target_id, target_pos, silk_id }) => g.HeroCtrl.sd20055(target_id, target_pos, silk_id),
  takeOver: ({ hero_id, silk_pos, target_id, target_pos }) => g.HeroCtrl.sd20057(hero_id, silk_pos, target_id, target_pos),
};
