/*
 * For each daily kind open to him, fights onward from where he stands until a dungeon is too
 * strong, refused or lost, then asks for the boxes he hasn't taken. One sweep request ends the
 * round.
 */
import { dailyDungeonTypeArr } from '../../../src/features/adventures/dungeons/DailyDungeonConst.ts';
import { sideOf } from '../../../zone/battle/lineups.ts';
import { kindsOpenTo } from '../../../zone/rules/adventures/dungeons/progress.ts';
import { passedIn } from '../../../zone/rules/adventures/dungeons/standing.ts';
import { boxRows, dungeonsOf } from '../../../zone/rules/adventures/dungeons/tables.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';

/** Fights the daily copies that he is strong enough for, opens their boxes, and sweeps for nothing. */
export function dungeons(player: DailyPlayer): void {
  const { role, zone } = player;
  const power = sideOf(role).fc;
  for (const kind of kindsOpenTo(role, zone).filter(one => dailyDungeonTypeArr.includes(one))) {
    // Skips as many rows as he has passed, so passes must follow the table's order: with three
    // passed, the fourth row comes first.
    for (const { id, fc } of dungeonsOf(kind).slice(passedIn(role, kind).length)) {
      if (fc > power || !player.ask(11001, { dungeon_id: id })) break;
      // An answer doesn't mean a win; only a pass leads on to the next.
      if (!passedIn(role, kind).includes(id)) break;
    }
    const { taken = [] } = role.dungeons[kind] ?? {};
    for (const id of passedIn(role, kind)) if (boxRows[id] && !taken.includes(id)) player.ask(11009, { dungeon_id: id });
  }
  player.ask(11002, { type: 0 });
}
