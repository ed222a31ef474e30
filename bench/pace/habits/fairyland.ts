/*
 * Works on the stages that the current state lists: each one not yet passed gets its own line-up,
 * built to the stage's condition, and is fought if that line-up is strong enough. Attempts that
 * remain go to sweeping.
 */
import { dailyDungeonType } from '../../../src/features/adventures/dungeons/DailyDungeonConst.ts';
import { conditionOf, copyOf } from '../../../src/features/adventures/dungeons/fairyland/FairylandConst.ts';
import { embattleType } from '../../../src/core/lists/EmbattleConst.ts';
import { sideOf } from '../../../zone/battle/lineups.ts';
import { attemptsLeft, kindsOpenTo, stateOf } from '../../../zone/rules/adventures/dungeons/progress.ts';
import { isPassed, passedIn } from '../../../zone/rules/adventures/dungeons/standing.ts';
import { dungeonRows } from '../../../zone/rules/adventures/dungeons/tables.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';

const kind = dailyDungeonType.fairyland;

/** Fights the next stages of the lands that are open, as far as he is strong enough, and sweeps the hardest one with what is left. */
export function fairyland(player: DailyPlayer): void {
  const { role, zone } = player;
  if (!kindsOpenTo(role, zone).includes(kind)) return;
  const open = stateOf(role, kind, zone).dungeon_list.map(({ dungeon_id }) => dungeonRows[dungeon_id]!);
  for (const stage of open) {
    if (isPassed(role, stage)) continue;
    if (attemptsLeft(role, kind, zone) <= 0) break;
    // Each copy has its own line-up type, counted from fairyland_wei: copy 1 uses that type
    // itself, copy 3 the one two higher.
    const lineUp = embattleType.fairyland_wei + copyOf(stage.id) - 1;
    setTeam(player, lineUp, conditionOf(stage));
    // The power is that of the line-up just set, so setTeam has to come first.
    if (stage.fc <= sideOf(role, lineUp).fc) player.ask(11001, { dungeon_id: stage.id });
  }
  // Hardness is the id's last three digits: 1007 goes before 2005, since 7 is more than 5.
  const hardest = passedIn(role, kind).filter(id => open.some(stage => stage.id === id)).toSorted((one, other) => other % 1000 - one % 1000)[0];
  if (hardest) while (player.ask(11005, { dungeon_id: hardest }));
}

/** His strongest heroes, with as many of a faction as a stage asks for. */
function setTeam(player: DailyPlayer, type: number, { intRmType: faction, num }: ReturnType<typeof conditionOf>) {
  const { heroes, lineups } = player.role;
  // Sorted by power first, so the one kept of each base_id is the strongest.
  const strongest = heroes.toSorted((one, other) => other.fc - one.fc)
    .filter((one, place, all) => all.findIndex(({ base_id }) => base_id === one.base_id) === place);
  // With num 2, the two strongest of the faction come first and the four strongest others fill the
  // six places.
  const wanted = strongest.filter(({ realm }) => realm === faction).slice(0, num);
  const team = [...wanted, ...strongest.filter(one => !wanted.includes(one))].slice(0, 6);
  const list = team.map(({ id }, place) => ({ pos: place + 1, id }));
  // Compared as text, so the same heroes in other places count as a change; an unset line-up
  // counts as empty.
  if (JSON.stringify(list) !== JSON.stringify(lineups[type] ?? [])) player.ask(14010, { type, sign: 0, list }, 2);
}
