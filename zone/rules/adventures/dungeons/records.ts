/** Of each floor the battle of the weakest who has passed it, for all to watch. */
import type { Answer } from '../../../../src/net/schema/index.ts';
import { int64 } from '../../../../src/net/int64.ts';
import { emptyRecord } from '../../../../src/net/schema/kinds.ts';
import { answers } from '../../../../src/net/schema/index.ts';
import type { Fought } from '../../../battle/battle.ts';
import type { DungeonRow } from '../../../../src/features/adventures/dungeons/DailyDungeonModel.ts';
import type { Role } from '../../../role.ts';
import type { Zone } from '../../../zone.ts';

/** A floor was won: its record belongs to the player, and to the floor if nobody was weaker. */
export function keepClear(role: Role, { id, type }: DungeonRow, { record_id, sides: [{ fc }] }: Fought, zone: Zone): void {
  const record = record_id.dataNum;
  role.dungeons[type]!.clears[id]!.record = record;
  const weakest = zone.store.world.weakest_clears[role.zone_id] ??= {};
  if (fc < (weakest[id]?.fc ?? Infinity)) weakest[id] = { rid: role.rid, fc, record };
}

const recordIn = (zone: Zone, id = 0) => zone.store.records.battles.find(one => one.id === id);

/** A floor's record; without one only the floor's number. */
export function clearOf(role: Readonly<Role>, { id, type }: DungeonRow, zone: Zone): Answer<11015> {
  const own = recordIn(zone, role.dungeons[type]?.clears[id]?.record);
  const told = { ...emptyRecord(answers[11015]), dungeon_id: id, self_record_id: new int64(0, own?.id ?? 0) };
  const weakest = zone.store.world.weakest_clears[role.zone_id]?.[id];
  const kept = recordIn(zone, weakest?.record);
  const winner = kept && zone.store.inhabitants(role.zone_id).find(({ rid }) => rid.isEqual(weakest!.rid));
  if (!winner) return told;
  return {
    ...told, minfc_role_id: winner.rid, minfc_role_name: winner.name, minfc_value: weakest!.fc, minfc_record_id: new int64(0, kept.id),
    minfc_looks: winner.looks, lev: winner.lev, vip_lev: winner.vip_lev,
    hero_list: kept.fight.sides[0].fighters.map(({ base_id, lev, stage, star, pos }) => ({ base_id, lev, stage, star, pos })),
  };
}
