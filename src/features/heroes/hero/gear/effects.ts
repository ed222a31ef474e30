import { g } from '../../../../core/g.ts';
import { IEquipAttrType } from '../../../../core/global/ComCt.ts';
import { GEAR_EFFECTS_EVT, IXqType } from '../../../../core/lists/HeroConst.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { ItemRow } from '../../../../ui/item/PropsCtrl.ts';
import type { HeroVo } from '../roster/HeroVo.ts';
import { itemOf, levelOf } from './pieces.ts';

/** A piece that a hero wears, and what it does. */
export interface HSIFRenVo {
  silk_base_id: number;
  baseDt: ItemRow;
  desc: string;
  is_sy: boolean;
  /** Of jade: its level, and its colour. */
  star?: number;
  color?: number;
}

/** The places of jade from here on grant skills: they are told first. */
const firstSkillPlace = 5;

/** Tells what all the silk bags, or all the jade, of a hero do. */
export function openHeroSilkInfoUi(hero: HeroVo, kind: number = IXqType.silk): void {
  const rows = kind === IXqType.ys ? jadeRows(hero) : silkRows(hero);
  g.HeroCtrl.showViewThen(ViewConst.heroSilkInfoUi, () => g.HeroCtrl.sendEvent(GEAR_EFFECTS_EVT, rows, kind));
}

const silkRows = ({ jinnang_list }: HeroVo): HSIFRenVo[] => jinnang_list.flatMap(one => {
  const baseDt = itemOf(one);
  return baseDt ? { silk_base_id: one.base_id, baseDt, desc: baseDt.desc, is_sy: true } : [];
});

function jadeRows({ ysList }: HeroVo): HSIFRenVo[] {
  const rows = ysList.flatMap(one => {
    const baseDt = itemOf(one);
    if (!baseDt) return [];
    const star = levelOf(one, IEquipAttrType.ysLev);
    const desc = g.HeroCtrl.gYsBCfgBy(one.base_id, star)?.desc2 ?? baseDt.desc;
    return { pos: one.pos, silk_base_id: one.base_id, baseDt, desc, is_sy: false, star, color: baseDt.color };
  });
  const isSkill = ({ pos }: { pos: number }) => Number(pos >= firstSkillPlace);
  rows.sort((one, other) => isSkill(other) - isSkill(one) || other.color - one.color || other.star - one.star || one.pos - other.pos);
  return rows;
}
