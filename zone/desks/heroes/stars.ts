import heroTables from '../../../resource/config/game/hero_data.json' with { type: 'json' };
import type { HeroStarUpNodeVo } from '../../../src/features/heroes/hero/records.ts';
import type { HeroBaseRow, StarRow, SuperStarRow } from '../../../src/features/heroes/hero/kinds/rows.ts';
import { materialsOf } from '../../../src/features/heroes/hero/stars/materials.ts';
import type { HeroInfo } from '../../../src/net/schema/heroes/hero.ts';
import type { Ask } from '../../../src/net/schema/index.ts';
import { EType } from '../../../src/features/goals/tasks/AcvConst.ts';
import { reachStar } from '../../rules/events/stars.ts';
import { did } from '../../rules/deeds.ts';
import { type Desk, type Feature, isRepeated, refuse } from '../../desk.ts';
import { type Gain, gainOf } from '../../rules/items.ts';
import type { Role } from '../../role.ts';
import { giveUp, isFree } from '../../rules/heroes/roster.ts';
import { starRowOf, takeFitting } from '../../rules/heroes/stars.ts';

const kinds: Record<number, HeroBaseRow> = heroTables.heroBase;
const stages = Object.values(heroTables.heroSuperStarData) as SuperStarRow[];

/** What a player offers for a star. */
type Offer = Omit<Ask<20071>, 'star_stage'>;
type Cost = Pick<StarRow, 'loss' | 'item_loss'>;

/** A star that can be had: for whom, and what it uses up. */
interface Step {
  hero: HeroInfo;
  heroes: HeroInfo[];
  items: Gain[];
}

/** So many stages make a high star. */
const stagesOfStar = 4;

/** Whether heroes and items are just what is asked for, none missing and none too many. */
function covers(nodes: HeroStarUpNodeVo[], copies: HeroInfo[], others: HeroInfo[], items: Gain[]): boolean {
  const left = { copies: [...copies], others: [...others], items: items.map(one => ({ ...one })) };
  for (const node of nodes) {
    let missing = node.num - takeFitting(node, node.isSelf ? left.copies : left.others);
    for (const item of left.items.filter(({ base_id }) => node.itemIdArr?.includes(base_id))) {
      const part = Math.min(missing, item.num);
      item.num -= part;
      missing -= part;
    }
    if (missing) return false;
  }
  return !left.copies.length && !left.others.length && left.items.every(({ num }) => !num);
}

/** Checks what is offered for a star; a text says what is wrong about it. */
function stepFor(role: Role, { id, self_list, loss_list, item_list }: Offer, costOf: (hero: HeroInfo) => Cost | undefined): Step | string {
  const find = (heroId: number) => role.heroes.find(one => one.id === heroId);
  const hero = find(id);
  if (!hero) return '请选择要升星的修士';
  const cost = hero.star < kinds[hero.base_id]?.max_star && costOf(hero);
  if (!cost) return '修士已达最高星级';
  const [copies, others] = [self_list, loss_list].map(list => list.flatMap(one => find(one.id) ?? []));
  const instead = item_list.map(({ key, value }) => ({ base_id: key, num: value }));
  const nodes = materialsOf({ ...kinds[hero.base_id], id: hero.base_id }, cost.loss);
  if (instead.some(({ num }) => num < 1) || !covers(nodes, copies, others, instead)) return '升星材料不足';
  const heroes = [...copies, ...others];
  if (!heroes.every(isFree)) return '所选修士已锁定或已上阵';
  return { hero, heroes, items: [...instead, ...(cost.item_loss || []).map(gainOf)] };
}

/** Pays for several steps at once, or says why that can't be: nobody serves twice. */
function pay(role: Role, steps: Step[]): string | undefined {
  const all = steps.flatMap(({ hero, heroes }) => [hero, ...heroes]);
  if (isRepeated(all)) return '同一修士不可重复使用';
  const items = steps.flatMap(step => step.items);
  const sum = (id: number) => items.reduce((total, { base_id, num }) => base_id === id ? total + num : total, 0);
  if (items.some(({ base_id }) => role.count(base_id) < sum(base_id))) return '升星材料不足';
  for (const { base_id, num } of items) role.spend(base_id, num);
  giveUp(role, steps.flatMap(({ heroes }) => heroes));
  return undefined;
}

const desk = {
  20006: (role, { up_list }) => {
    const steps = up_list.map(offer => stepFor(role, offer, starRowOf));
    const fault = steps.find(step => typeof step === 'string') ?? (steps.length ? pay(role, steps as Step[]) : '请选择修士');
    if (fault) refuse(20006, fault as string);
    for (const { hero } of steps as Step[]) {
      hero.star++;
      reachStar(role, hero);
    }
    did(role, EType.mgHero, steps.length);
    // Its own screen tells of it.
    return { res: 1, msg: '', up_star_info: (steps as Step[]).map(({ hero: { id, star } }) => ({ id, star })) };
  },
  20071: (role, { star_stage, ...offer }) => {
    const step = stepFor(role, offer, ({ star, realm, star_stage_list }) => star_stage_list.some(({ stage_id }) => stage_id === star_stage)
      ? undefined : stages.find(row => row.star === star && row.realm === realm && row.star_stage === star_stage));
    const fault = typeof step === 'string' ? step : pay(role, [step]);
    if (fault) refuse(20071, fault);
    const { hero } = step as Step;
    hero.star_stage_list.push({ stage_id: star_stage });
    if (hero.star_stage_list.length === stagesOfStar) {
      Object.assign(hero, { star: hero.star + 1, star_stage_list: [] });
      did(role, EType.mgHero);
      reachStar(role, hero);
    }
    return { res: 1, msg: '' };
  },
} satisfies Desk;

/** Stars of heroes, for which others are given up. */
export const stars = { desk } satisfies Feature;
