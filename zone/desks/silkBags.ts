import type { HeroInfo } from '../../src/net/schema/hero.ts';
import { type Desk, type Feature, refuse } from '../desk.ts';
import { putOn, takeOff, takeOver, wornAt } from '../gear.ts';
import type { Role } from '../role.ts';
import { canWearSilk, isOpenFor, isSilkBag, isTaken, suits } from '../silkBags.ts';

const list = 'jinnang_list';

type Wearing = 20030 | 20031 | 20032;

const heroOf = (role: Role, id: number, command: Wearing): HeroInfo => role.heroes.find(one => one.id === id) ?? refuse(command, '没有这位修士');

/** Refuses what a hero can't wear in a place. */
function check(role: Role, hero: HeroInfo, place: number, bagId: number, command: Wearing): void {
  if (!canWearSilk(hero)) refuse(command, '修士达到6星方可佩戴锦囊');
  if (!isOpenFor(role, place)) refuse(command, '该锦囊位尚未解锁');
  if (!suits(hero, bagId)) refuse(command, '该锦囊不适合这位修士');
}

const desk = {
  20030: (role, { hero_id, pos, item_id }) => {
    const hero = heroOf(role, hero_id, 20030);
    const bag = role.items.find(one => one.id === item_id);
    if (!bag || !isSilkBag(bag.base_id)) return refuse(20030, '没有这个锦囊');
    check(role, hero, pos, bag.base_id, 20030);
    if (isTaken(role, bag.base_id)) refuse(20030, '该锦囊全队只能佩戴一个');
    putOn(role, hero, list, pos, bag);
    return { res: 1, msg: '' };
  },
  20031: (role, { hero_id, pos }) =>
    takeOff(role, heroOf(role, hero_id, 20031), list, pos) ? { res: 1, msg: '' } : refuse(20031, '该位置没有锦囊'),
  20032: (role, { src_hero_id, src_pos, tar_hero_id, tar_pos }) => {
    const [from, to] = [src_hero_id, tar_hero_id].map(id => heroOf(role, id, 20032));
    const bag = wornAt(from, list, src_pos) ?? refuse(20032, '锦囊已不在原处');
    if (from === to) refuse(20032, '修士已佩戴该锦囊');
    check(role, to, tar_pos, bag.base_id, 20032);
    takeOver(role, from, src_pos, to, tar_pos, list);
    return { res: 1, msg: '' };
  },
  20033: ({ heroes }, { hero_id }) => ({
    list: heroes.filter(({ id }) => id !== hero_id).flatMap(({ id, name, jinnang_list }) =>
      jinnang_list.map(({ pos, base_id }) => ({ hero_id: id, hero_name: name, pos, base_id }))),
  }),
} satisfies Desk;

/** The silk bags that heroes wear. */
export const silkBags = { desk } satisfies Feature;
