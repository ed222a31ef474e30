import { embattleType } from '../../../src/core/lists/EmbattleConst.ts';
import { campTowers, towers as allTowers } from '../../../src/dungeon/DailyDungeonConst.ts';
import { factionOf } from '../../../src/dungeon/towers/TowerConst.ts';
import { sideOf } from '../../../zone/battle/lineups.ts';
import { kindsOpenTo } from '../../../zone/dungeons/progress.ts';
import { passedIn } from '../../../zone/dungeons/standing.ts';
import { dungeonsOf } from '../../../zone/dungeons/tables.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';

/** By tower: how strong he was when he lost there. He comes back when he has grown by so much. */
const beaten = new WeakMap<DailyPlayer, Record<number, number>>();
const growth = 1.03;

/** Climbs each tower as far as he is strong enough, takes the rewards for its floors, and sweeps for nothing. */
export function towers(player: DailyPlayer): void {
  const { role, zone } = player;
  for (const kind of kindsOpenTo(role, zone).filter(one => allTowers.includes(one))) {
    const lineUp = campTowers.includes(kind) ? embattleType.singCamp_wei + factionOf(kind) - 1 : embattleType.runningMan;
    if (campTowers.includes(kind)) setTeam(player, lineUp, factionOf(kind));
    const floors = dungeonsOf(kind);
    const power = sideOf(role, lineUp).fc;
    const lost = beaten.get(player) ?? {};
    beaten.set(player, lost);
    for (const { id, fc } of power > (lost[kind] ?? 0) * growth ? floors.slice(passedIn(role, kind).length) : []) {
      if (fc > power || !player.ask(11001, { dungeon_id: id }, 30)) break;
      if (passedIn(role, kind).includes(id)) continue;
      lost[kind] = power;
      break;
    }
    const passed = passedIn(role, kind);
    const taken = role.dungeons[kind]?.taken ?? [];
    for (const { id, pass_award } of floors) if (pass_award && passed.includes(id) && !taken.includes(id)) player.ask(11006, { dungeon_id: id });
    const highest = passed.at(-1);
    if (highest) while (player.ask(11005, { dungeon_id: highest }));
  }
}

/** His strongest heroes of a faction. */
function setTeam(player: DailyPlayer, type: number, faction: number) {
  const { heroes, lineups } = player.role;
  const strongest = heroes.filter(({ realm }) => realm === faction).toSorted((one, other) => other.fc - one.fc);
  const team = strongest.filter((one, place) => strongest.findIndex(({ base_id }) => base_id === one.base_id) === place).slice(0, 6);
  const list = team.map(({ id }, place) => ({ pos: place + 1, id }));
  if (JSON.stringify(list) !== JSON.stringify(lineups[type] ?? [])) player.ask(14010, { type, sign: 0, list }, 2);
}
