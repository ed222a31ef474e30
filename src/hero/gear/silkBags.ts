import { g } from '../../core/g.ts';
import { ICType } from '../../core/lists/HeroConst.ts';
import { ViewConst } from '../../core/view/ViewConst.ts';
import { tables } from '../tables.ts';

/** What a silk bag does, hero by hero. */
export function getSilkDescList(baseId: number): { base_id: number; desc: string }[] {
  return Object.values(tables().getHeroJinNangDescData())
    .filter(row => row.item_id === baseId)
    .flatMap(({ hero, desc }) => hero.map(base_id => ({ base_id, desc })));
}

/** Offers what a hero could wear in a place: silk bags, jade or mounts. */
export function openHeroChoiceSilkUi(_hero: object, _place: number, _kind: number = ICType.silk): void {
  g.ViewMgr.showView(ViewConst.heroChoiceSilkUi);
}
