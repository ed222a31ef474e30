/** What ranks in a tournament bring. */
import crossTable from '../../../../resource/config/game/kfwarlords_data.json' with { type: 'json' };
import localTable from '../../../../resource/config/game/warlords_data.json' with { type: 'json' };
import type { TournamentKind } from '../../../../src/features/contests/tournament/evenings.ts';
import { EType } from '../../../../src/features/goals/tasks/AcvConst.ts';
import { zoneOfPerson } from '../../../people/people.ts';
import type { Zone } from '../../../zone.ts';
import { amount } from '../../amount.ts';
import { did } from '../../deeds.ts';
import { gainOf } from '../../items.ts';
import { sendEarned } from '../../letters.ts';

const words = {
  local: { name: '群仙夺魁', bands: Object.values(localTable[2]) },
  cross: { name: '乾坤大会', bands: Object.values(crossTable[2]) },
};

/** All who took part, the champion first, gain by letter; `rounds` tells who was left in each. */
export function payRanks(kind: TournamentKind, ranking: readonly number[], rounds: readonly number[][], zone: Zone): void {
  const { name, bands } = words[kind];
  for (const [index, id] of ranking.entries()) {
    const rid = amount(id);
    // The best of other servers are only names here: all their people would be made for that.
    const role = zoneOfPerson(rid) === undefined ? zone.store.find(rid) : undefined;
    if (!role) continue;
    const own = role.tournament[kind];
    const rank = index + 1;
    const won = rounds.filter(ids => ids.includes(id)).length - 1;
    Object.assign(own, { rank, best: Math.min(rank, own.best || rank), joined: own.joined + 1, won: own.won + won, news: 'waiting' });
    did(role, EType.warlord);
    const gains = bands.find(({ low, up }) => low <= rank && rank <= up)!.show_award.map(gainOf);
    sendEarned(role, { title: `${name}排名奖励`, text: `道友在本届${name}中位列第${rank}名，特奉上奖励，望再接再厉。`, gains }, zone);
  }
}
