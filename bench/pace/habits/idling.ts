import { quickPrices, quickIdles } from '../../../zone/rules/battles/campaign.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';

/** So many minutes are worth the tap. */
const worthwhile = 10;
/** So often a day he idles quickly: once for free, once for little. */
const quickly = 2;

/** Collects what the idle campaign has earned. */
export function idling(player: DailyPlayer): void {
  const { role, zone } = player;
  if (zone.seconds - role.idle_since >= worthwhile * 60) player.ask(14103, {});
  const times = quickIdles(role, zone);
  if (times < quickly && role.gold >= quickPrices[times]) player.ask(14105, {}, 5);
}
