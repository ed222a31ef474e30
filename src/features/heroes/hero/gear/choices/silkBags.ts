import { g } from '../../../../../core/g.ts';
import { EItmGp } from '../../../../../core/lists/BackpackConst.ts';
import { tabType } from '../../../../../core/lists/ShopConst.ts';
import { openFeature } from '../../../../../core/view/openFeature.ts';
import { tables } from '../../kinds/tables.ts';
import type { GearChoice } from './records.ts';

export const silkBags: GearChoice = {
  title: '锦囊穿戴',
  tabs: ['未穿戴', '已穿戴'],
  nothing: ['当前没有锦囊可穿戴', '当前没有修士穿戴锦囊'],
  source: ['锦囊坊市', '购买'],
  findMore: () => openFeature('ShopCtrl', 'openShopUi', tabType.Kit),
  buttons: ['穿 戴', '抢来穿'],
  inBag: () => g.PropsCtrl.findGoodsByGroupAndType(EItmGp.gp5),
  askHeroes: heroId => g.HeroCtrl.send20033(heroId),
  isOffered: ({ base_id }) => !!tables().getHeroJinNangInfoData(base_id),
  describe: ({ base_id }) => ({
    star: 0,
    silk_desc: tables().getHeroJinNangInfoData(base_id)?.desc2 ?? '',
    is_sy: g.HeroCtrl.getIsSyByHeroBaseIdAnySilkBaseId(g.HeroCtrl.gCurHeroDt(), base_id),
  }),
  ranks: [offer => Number(offer.is_sy), offer => offer.silk_base_id],
  putOn: ({ target_id, target_pos, silk_id }) => g.HeroCtrl.send20030(target_id, target_pos, silk_id),
  takeOver: ({ hero_id, silk_pos, target_id, target_pos }) => g.HeroCtrl.send20032(hero_id, silk_pos, target_id, target_pos),
};
