import table from '../../../resource/config/game/hero_data.json' with { type: 'json' };
import { HSTAGEM_SGC } from '../../../src/core/lists/HeroConst.ts';
import { keyedBy, marriageLine } from '../../../src/core/utils/data.ts';
import { affordableLevels, amountOf, levelInReach } from '../../../src/features/heroes/hero/levels/prices.ts';
import type { CareerStageRow, HeroBaseRow, LevelRow, StageRow, StarRow } from '../../../src/features/heroes/hero/kinds/rows.ts';
import type { HeroInfo } from '../../../src/net/schema/heroes/hero.ts';
import { charge, missing } from '../../rules/shops/costs.ts';
import { type Desk, type Feature, refuse } from '../../desk.ts';
import { heroOf } from '../../rules/heroes/heroes.ts';
import { appraiseOwn } from '../../rules/heroes/roster.ts';

type Sheet<Row> = Record<string, Row>;
const kinds = table.heroBase as unknown as Sheet<HeroBaseRow>;
const levels = table.lev as unknown as Sheet<LevelRow>;
const stages: Sheet<StageRow> = table.stage;
const promotions = keyedBy(table.careerstage as unknown as Sheet<CareerStageRow>, 'career', 'stage');
const stars = keyedBy(table.star as unknown as Sheet<StarRow>, 'star', 'realm');

const capOf = ({ star, stage, realm }: HeroInfo) => Math.min(stages[stage]?.lev_limit ?? 0, stars[marriageLine(star, realm)]?.lv_limit ?? 0);

const desk = {
  20004: (role, { id }) => {
    const hero = heroOf(role, id, 20004);
    // His level isn't his own there; promotions are.
    if (hero.dragon_vein_status) refuse(20004, '该修士在龙脉槽位中已上阵');
    const cap = capOf(hero);
    if (hero.lev >= cap) refuse(20004, '修士等级不足');
    const { num, coin, hero_exp } = affordableLevels(levels, hero.career, hero.lev, levelInReach(hero.lev, cap), role);
    if (!num) refuse(20004, role.coin < amountOf(levels[10_000 * hero.career + hero.lev].loss || [], 'coin') ? '灵石不足' : '英雄经验不足');
    hero.lev += num;
    role.coin -= coin;
    role.hero_exp -= hero_exp;
    return { res: 1, msg: '', id, lev: hero.lev };
  },
  20005: (role, { id }) => {
    const hero = heroOf(role, id, 20005);
    const { career, lev, stage, star, base_id } = hero;
    if (stage >= Math.min(star, kinds[base_id].max_star, HSTAGEM_SGC)) refuse(20005, '星级不足，请前往升星');
    if (lev < stages[stage].need_lev) refuse(20005, '修士等级不足');
    const loss = promotions[marriageLine(career, stage)].loss || [];
    const lacks = missing(role, loss);
    if (lacks) refuse(20005, lacks.label === 'item' ? '晋阶丹不足' : '灵石不足');
    charge(role, loss);
    hero.stage++;
    return { res: 1, msg: '', id };
  },
  20008: (role, { id, stage }) => {
    const hero = heroOf(role, id, 12096);
    const promoted = { ...hero, stage };
    appraiseOwn(role, promoted);
    return { id, attr_list: promoted.attr_list };
  },
} satisfies Desk;

/** Levels and promotions of heroes. */
export const heroLevels = { desk } satisfies Feature;
