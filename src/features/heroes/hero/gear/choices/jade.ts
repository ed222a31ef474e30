import { g } from '../../../../../core/g.ts';
import { IEquipAttrType } from '../../../../../core/global/ComCt.ts';
import { EItmGp } from '../../../../../core/lists/BackpackConst.ts';
import { openFeature } from '../../../../../core/view/openFeature.ts';
import { levelOf, type Piece } from '../pieces.ts';
import type { GearChoice } from './records.ts';

const starOf = (jade: Piece) => levelOf(jade, IEquipAttrType.ysLev);
const levelRow = (jade: Piece) => g.HeroCtrl.gYsBCfgBy(jade.base_id, starOf(jade));

export const jade: GearChoice = {
  title: '禁制穿戴',
  tabs: ['未穿戴', '已穿戴'],
  nothing: ['当前没有禁制可穿戴', '当前没有修士穿戴禁制'],
  source: ['禁制山', '获得'],
  findMore: () => openFeature('YsEctCtrl', 'opYsEct'),
  buttons: ['穿 戴', '抢来穿'],
  inBag: place => {
    const type = g.HeroCtrl.ysCdtion(place)?.need_type;
    return type ? g.PropsCtrl.findGoodsByGroupAndType(EItmGp.gp25, type) : [];
  },
  askHeroes: hero_id => g.HeroCtrl.send20053(hero_id),
  isOffered: (piece, place) => piece.pos === place && !!levelRow(piece),
  describe: piece => ({ star: starOf(piece), num: piece.quantity ?? 1, silk_desc: levelRow(piece)?.desc2 ?? '', is_sy: false }),
  // Those of the bag keep its order among equals.
  ranks: [offer => offer.silk_base_id, offer => offer.pageIndex * offer.star],
  putOn: ({ target_id, target_pos, silk_id }) => g.HeroCtrl.send20050(target_id, [{ pos: target_pos, item_id: silk_id }]),
  takeOver: ({ hero_id, silk_pos, target_id, target_pos }) => g.HeroCtrl.send20052(hero_id, silk_pos, target_id, target_pos),
};
