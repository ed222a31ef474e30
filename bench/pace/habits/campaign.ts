import { awards, isBeaten, passAll, stages, waitingChapter } from '../../../zone/rules/battles/campaign.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';

/** After so many defeats in a row he lets it be until he is stronger by so much. */
const [patience, stronger] = [3, 1.02];

const defeats = new WeakMap<DailyPlayer, { times: number; power: number }>();

/** In seconds: he looks at the result and at what a new level brings, puts both away, and sets out again. */
const between = 6;

/** So many fights, and he looks what else there is to do; so he does after each defeat. */
const atOnce = 6;

/** Fights the bosses of the campaign. */
export function campaign(player: DailyPlayer): void {
  const { role } = player;
  for (let fights = 0; fights < atOnce && mayFight(player) && fight(player); fights++);
  for (const [id, { reward, show_sign }] of awards) {
    if (!isBeaten(role, id)) continue;
    if (reward && !role.boss_awards.includes(id)) player.ask(14104, { id });
    if (show_sign && !role.stage_gifts.includes(id)) player.ask(14109, { ids: [{ id }] });
  }
}

function mayFight(player: DailyPlayer): boolean {
  const { role } = player;
  const chapter = waitingChapter(role);
  if (chapter) player.ask(14108, { chapter_id: chapter }, 10);
  const { times, power } = defeats.get(player) ?? { times: 0, power: 0 };
  const isHopeless = times >= patience && role.fc < power * stronger;
  return !passAll(role) && role.lev >= stages[role.stage]!.lev_limit && !isHopeless;
}

/** Answers whether he has won. */
function fight(player: DailyPlayer): boolean {
  const { role } = player;
  const { stage, fc } = role;
  if (!player.ask(14102, {}, 0)) return false;
  player.pass(between);
  if (isBeaten(role, stage)) return defeats.delete(player) || true;
  player.lostFights++;
  const { times, power } = defeats.get(player) ?? { times: 0, power: fc };
  defeats.set(player, fc < power * stronger ? { times: times + 1, power } : { times: 1, power: fc });
  return false;
}
