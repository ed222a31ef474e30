/*
 * Gets the list straight from the desk's handler instead of through player.ask, then asks for a
 * share of each envelope whose status is open.
 */
import type { Answer } from '../../../src/net/schema/index.ts';
import { envelopeStatus } from '../../../src/features/social/envelopes/ChatHBConst.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';

/** Takes a share of each red envelope that shakes. */
export function envelopes(player: DailyPlayer): void {
  const { role, zone } = player;
  const { list } = zone.desk[31701]!(role, {}, zone) as Answer<31701>;
  for (const { id, type, status } of list) if (status === envelopeStatus.open) player.ask(31702, { id, type }, 3);
}
