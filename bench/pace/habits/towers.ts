import { embattleType } from '../../../src/core/lists/EmbattleConst.ts';
import { campTowers, towers as allTowers } from '../../../src/features/adventures/dungeons/DailyDungeonConst.ts';
import { factionOf } from '../../../src/features/adventures/dungeons/towers/TowerConst.ts';
import { sideOf } from '../../../zone/battle/lineups.ts';
import { kindsOpenTo } from '../../../zone/rules/adventures/dungeons/progress.ts';
import { passedIn } from '../../../zone/rules/adventures/dungeons/standing.ts';
import { dungeonRows, dungeonsOf } from '../../../zone/rules/adventures/dungeons/tables.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';

/** By tower: how strong he was when he could get no further. He comes back when he has grown by so much. */
const stuck = new WeakMap<DailyPlayer, Record<number, number>>();
const growth = 1.03;

/** Climbs each tower as far as he is strong enough, takes the rewards for its floors, and sweeps for nothing. */
export function towers(player: DailyPlayer): void {
  const { role, zone } = player;
  const before = stuck.get(player) ?? {};
  stuck.set(player, before);
  for (const kind of kindsOpenTo(role, zone).filter(one => allTowers.includes(one))) {
    if (role.fc > (before[kind] ?? 0) * growth) before[kind] = climb(player, kind) ? 0 : role.fc;
    const passed = passedIn(role, kind);
    const taken = role.dungeons[kind]?.taken ?? [];
    for (const id of passed) if (dungeonRows[id]!.pass_award && !taken.includes(id)) player.ask(11006, { dungeon_id: id });
    const highest = passed.at(-1);
    if (highest) while (player.ask(11005, { dungeon_id: highest }));
  }
}

/** Answers whether he may get further today or tomorrow with the heroes that he has. */
function climb(player: DailyPlayer, kind: number): boolean {
  const { role } = player;
  const lineUp = campTowers.includes(kind) ? embattleType.singCamp_wei + factionOf(kind) - 1 : embattleType.runningMan;
  if (campTowers.includes(kind)) setTeam(player, lineUp, factionOf(kind));
  const power = sideOf(role, lineUp).fc;
  for (const { id, fc } of dungeonsOf(kind).slice(passedIn(role, kind).length)) {
    if (fc > power) return false;
    if (!player.ask(11001, { dungeon_id: id })) return true;
    if (!passedIn(role, kind).includes(id)) return false;
  }
  return true;
}

/** His strongest heroes of a faction. */
function setTeam(player: DailyPlayer, type: number, faction: number) {
  const { heroes, lineups } = player.role;
  const strongest = heroes.filter(({ realm }) => realm === faction).toSorted((one, other) => other.fc - one.fc);
  const team = strongest.filter((one, place) => strongest.findIndex(({ base_id }) => base_id === one.base_id) === place).slice(0, 6);
  const list = team.map(({ id }, place) => ({ pos: place + 1, id }));
  if (JSON.stringify(list) !== JSON.stringify(lineups[type] ?? [])) player.ask(14010, { type, sign: 0, list }, 2);
}
