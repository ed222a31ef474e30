/** The side of the benchmark of snatches that runs in the page, beside the game. */
import { g } from '../../src/core/g.ts';
import { type GldBsTargetVo, GREAT_BOSS_TARGETS_EVT } from '../../src/features/guilds/boss/GldBsConst.ts';
import { int64 } from '../../src/net/int64.ts';
import { showInPage } from '../../test/inPage.ts';
import { type Opening, timeOpenings } from './inLineUp.ts';

/**
 * Shows the screen once before any timing, then builds fifty targets by copying the player's own
 * first hero, and answers the list's request straight from the controller. The timed openings thus
 * fill a long list without waiting for a server.
 */
export async function open(): Promise<Opening[]> {
  await showInPage('gldBsScUi', false);
  const [own] = Object.values(g.HeroCtrl.heroScmdDt!);
  const kinds = Object.entries(g.HeroCtrl.getCurlModel().getHeroBaseData()!).filter(([, row]) => row.manual).map(([id]) => Number(id));
  // Target 0 takes kinds 1 to 6 and target 1 takes 2 to 7; the remainder starts over at the end.
  const list = Array.from({ length: 50 }, (_, index): GldBsTargetVo => ({
    id: new int64(0, index + 1), vipLv: 0, name: `散修${index}`, bsScore: 90_000 - index, qdScore: 0, nth: index + 1, realm_lev: index % 12, power: 268_400,
    guildName: '青云门', heroLs: [1, 2, 3, 4, 5, 6].map(place => ({ ...own, id: place, base_id: kinds[(index + place) % kinds.length] })),
  }));
  // What the server would tell comes at once.
  g.GldBsCtrl.send31205 = () => g.GldBsCtrl.sendEvent(GREAT_BOSS_TARGETS_EVT, { list, rank: 0, score: 0, name: '云中鹤' });
  return timeOpenings('gldBsScUi', () => g.GldBsCtrl.openScUi());
}
