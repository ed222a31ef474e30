import { expect, test } from 'vitest';
import heroes from '../../resource/config/game/hero_data.json' with { type: 'json' };
import { EFightAttrType, ERoundObjType } from '../../src/features/land/actors/EntityConst.ts';
import type { AttrChange } from '../../src/features/battles/fight/playback/frames.ts';
import { assembleFrame } from '../../src/features/battles/fight/report/assembly.ts';
import { numberPlays } from '../../src/features/battles/fight/report/numbering.ts';
import { int64 } from '../../src/net/int64.ts';
import type { Answer } from '../../src/net/schema/index.ts';
import { withAnimals } from '../../test/companions.ts';
import { attributesOf, heroIds as ids } from '../rules/heroes/heroes.ts';
import { fight } from './fight.ts';
import { Random } from './random.ts';
import type { Side } from './sides.ts';

const rows: Record<number, { star: number }> = heroes.heroBase;

function side(baseIds: readonly number[], strength = 1): Side {
  const fighters = baseIds.map((base_id, index) => {
    const growth = { base_id, lev: 1, stage: 0, star: rows[base_id].star };
    const attributes = Object.fromEntries(Object.entries(attributesOf(growth)).map(([id, value]) => [id, value * strength]));
    return { ...growth, wake_lev: 0, skin_id: 0, pos: index + 1, attributes };
  });
  return { id: new int64(0, 0), name: '', zone_id: 0, sex: 0, halo_id: 0, fc: 0, ga_list: [], looks: [], fighters };
}

/** Battles of six against six, all drawn by lot. */
function* battles(count: number, strength = 1, prepare = (one: Side) => one) {
  const random = new Random(7);
  const six = () => random.some(ids, 6).toSorted(() => random.next() - .5);
  for (let seed = 0; seed < count; seed++) yield fight({ type: 0, scene: 1, sides: [prepare(side(six(), strength)), prepare(side(six()))], seed });
}

const { otherHp, hp, crit, lgnHurt } = EFightAttrType;
const lifeKeys: number[] = [otherHp, hp, crit, lgnHurt];

/** Plays a report as the client does, and answers the life that each hero has left. */
function replay({ role_list, round_list }: Answer<14002>) {
  const left = new Map(role_list.flatMap(({ hero_list }) => hero_list.map(one => [one.id, { hp: one.hp.dataNum, max: one.hp_max.dataNum }])));
  const apply = (id: number, changes: readonly AttrChange[] = []) => {
    const hero = left.get(id)!;
    for (const { key, val } of changes) {
      if (lifeKeys.includes(key)) hero.hp = Math.min(hero.max, Math.max(0, hero.hp + val));
    }
  };
  numberPlays(round_list);
  for (const round of round_list) {
    for (let order = 1, number = 1; ; number++) {
      const { isOrderFound, attack, buffs } = assembleFrame(round, order, number, () => ({}));
      if (!isOrderFound) break;
      if (!attack && !buffs) {
        order++;
        number = 0;
        continue;
      }
      if (attack) {
        const isHero = attack.atkObjType === ERoundObjType.hero;
        if (isHero) expect(left.get(attack.atkId)!.hp).toBeGreaterThan(0);
        for (const { id, changes } of [...attack.enemies, ...attack.friends]) apply(id, changes);
        if (!isHero) continue;
        apply(attack.atkId, attack.own);
        expect(left.get(attack.atkId)!.hp).toBeGreaterThan(0);
      }
      for (const buff of buffs?.toReversed() ?? []) apply(buff.tagId, buff.tagAttrGroup);
    }
  }
  return [...left].map(([id, hero]) => [id, hero.hp]);
}

test('who plays a report sees each hero end as the battle left it; nobody acts after its death', () => {
  for (const { report, sides } of battles(300, 1, withAnimals)) {
    const alive = sides.flatMap(({ fighters }, index) => fighters.map(one => [(index + 1) * 10 + one.pos, one.hp]));
    expect(replay(report)).toEqual(alive);
    expect(report.result).toBe(sides[1].fighters.some(one => one.hp) ? 0 : 1);
    const struck = report.round_list.flatMap(round => round.skill_action_list).flatMap(action => action.skill_play_list)
      .filter(one => one.self_type === ERoundObjType.artifact).map(one => `${one.self_group} ${one.self_id}`);
    expect(report.role_list.flatMap(({ group, ga_list }) => ga_list.map(one => `${group} ${one.id}`))).toEqual([...new Set(struck)].toSorted());
  }
});

test('actions are counted without a gap, and the steps through the whole battle; a step tells of each target once', () => {
  for (const { report: { round_list } } of battles(100)) {
    let last = 0;
    for (const { skill_action_list, buff_action_list } of round_list) {
      const orders = [...new Set([...skill_action_list, ...buff_action_list].map(one => one.order))].toSorted((one, other) => one - other);
      expect(orders).toEqual(orders.map((_, index) => index + 1));
      expect(new Set(skill_action_list.map(one => one.order)).size).toBe(skill_action_list.length);
      expect(new Set(buff_action_list.map(one => one.order)).size).toBe(buff_action_list.length);
      const plays = skill_action_list.flatMap(one => one.skill_play_list);
      for (const { sub_order_id } of plays) {
        expect(sub_order_id).toBeGreaterThanOrEqual(last);
        last = sub_order_id;
      }
      expect(new Set(plays.map(one => `${one.sub_order_id} ${one.target_id}`)).size).toBe(plays.length);
    }
  }
});

test('the same seed gives the same battle, and what one leaves can go on into the next', () => {
  const sides: [Side, Side] = [side(ids.slice(0, 6)), side(ids.slice(6, 9), .5)];
  const [first, second] = [1, 1].map(seed => fight({ type: 22, scene: 1, sides, seed }));
  expect(second).toEqual(first);
  const { report } = fight({ type: 22, scene: 1, sides: [first.sides[0], side(ids.slice(9, 12))], seed: 2 });
  const alive = first.sides[0].fighters.filter(one => one.hp);
  expect(report.role_list[0].hero_list.map(one => one.hp.dataNum)).toEqual(alive.map(one => one.hp));
});

test.each([{ strength: 1, least: .42, most: .62 }, { strength: 1.2, least: .78, most: .94 }])(
  'six of $strength times the strength win between $least and $most of their battles, in three or four rounds', ({ strength, least, most }) => {
    const reports = [...battles(600, strength)].map(({ report }) => report);
    const mean = (of: (report: Answer<14002>) => number) => reports.reduce((sum, report) => sum + of(report), 0) / reports.length;
    expect(mean(({ result }) => result)).toBeGreaterThan(least);
    expect(mean(({ result }) => result)).toBeLessThan(most);
    expect(Math.abs(mean(({ round_list }) => round_list.length) - 3.5)).toBeLessThan(.5);
  });

test('weak enemies fall in the first round, or soon after it', () => {
  const roundsAgainst = (strength: number) => {
    const lengths = [...battles(100, strength)].map(({ report }) => report.round_list.length);
    return lengths.reduce((sum, length) => sum + length) / lengths.length;
  };
  expect(roundsAgainst(2)).toBeLessThan(2.1);
  expect(roundsAgainst(3)).toBeLessThan(1.1);
});

test('attackers who run out of rounds have lost', () => {
  const { report } = fight({ type: 0, scene: 1, sides: [side(ids.slice(0, 2)), side(ids.slice(2, 4))], rounds: 1, seed: 1 });
  expect(report).toMatchObject({ result: 0, max_round: 1, round_list: [{ round: 1 }] });
});
