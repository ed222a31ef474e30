import { g } from '../../../core/g.ts';
import { IEquipAttrType } from '../../../core/global/ComCt.ts';
import { EItmGp } from '../../../core/lists/BackpackConst.ts';
import { openFeature } from '../../../core/view/openFeature.ts';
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
  askHeroes: (hero_id, pos) => g.NetMgr.sendMsg(20058, { hero_id, pos }),
  describe: sword => {
    const star = levelOf(sword, IEquipAttrType.hrsStar);
    return {
      star, lv: levelOf(sword, IEquipAttrType.hrsLv), num: sword.quantity ?? 1, color: colorOf(sword),
      silk_desc: g.HeroCtrl.gHrsTlCfg(sword.base_id, star)?.skill_desc ?? '',
      is_sy: false,
    };
  },
  ranks: [
    offer => Number(offer.is_sy), offer => offer.color ?? 0, offer => offer.star, offer => offer.lv ?? 0, offer => offer.silk_base_id,
  ],
  putOn: ({ target_id, target_pos, silk_id }) => g.NetMgr.sendMsg(20055, { hero_id: target_id, pos: target_pos, item_id: silk_id }),
  takeOver: ({ hero_id, silk_pos, target_id, target_pos }) =>
    g.NetMgr.sendMsg(20057, { src_hero_id: hero_id, src_pos: silk_pos, tar_hero_id: target_id, tar_pos: target_pos }),
};
