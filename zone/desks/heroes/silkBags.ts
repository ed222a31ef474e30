import type { HeroInfo } from '../../../src/net/schema/heroes/hero.ts';
import { type Desk, type Feature, refuse } from '../../desk.ts';
import { putOn, seize, takeOff, wornByOthers } from '../../rules/heroes/gear.ts';
import { heroOf } from '../../rules/heroes/heroes.ts';
import type { Role } from '../../role.ts';
import { canWearSilk, isOpenFor, isSilkBag, isTaken, suits } from '../../rules/heroes/silkBags.ts';

const list = 'jinnang_list';

/** Refuses what a hero can't wear in a place. */
function check(role: Role, hero: HeroInfo, place: number, bagId: number, command: 20030 | 20032): void {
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
  20032: (role, ask) => seize(role, ask, 20032, list, (hero, baseId) => check(role, hero, ask.tar_pos, baseId, 20032)),
  20033: (role, { hero_id }) => ({ list: wornByOthers(role, hero_id, list) }),
} satisfies Desk;

/** The silk bags that heroes wear. */
export const silkBags = { desk } satisfies Feature;
