import { embattleHelpType } from '../../../src/core/lists/EmbattleConst.ts';
import { ZhanLingType } from '../../../src/core/lists/RechargeConst.ts';
import { FunOpenType } from '../../../src/core/role/FunOpenConst.ts';
import type { Answer } from '../../../src/net/schema/index.ts';
import { amount } from '../../../zone/rules/amount.ts';
import { isOpenTo } from '../../../zone/rules/functions.ts';
import { stageRewards } from '../../../zone/rules/adventures/trial/tables.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';

const nobody = { assist_role_id: amount(0), assist_pos: 0 };

/** Lends a hero, goes through the trial once a day until his heroes fall, and takes what waits. */
export function trial(player: DailyPlayer): void {
  const { role, zone } = player;
  if (!isOpenTo(role, FunOpenType.ET_LV, zone)) return;
  if (!role.lending.lent[embattleHelpType.emdless]) player.ask(14021, { type: embattleHelpType.emdless, hero_id: role.heroes[0].id });
  while (player.isHere && (role.trial.run || !role.trial.is_begun)) {
    player.ask(11033, nobody, 3);
    const [buff_id] = role.trial.offer.buffs;
    const chain = buff_id && player.ask(11031, { ...nobody, buff_id }) as Answer<11031> | undefined;
    if (!chain) break;
    for (const { id } of chain.ids) player.ask(11034, { id }, 0);
  }
  for (const id of Object.keys(stageRewards).map(Number)) if (id <= role.trial.best && !role.trial.taken.includes(id)) player.ask(11032, { id });
  player.ask(12322, { type: ZhanLingType.zhanLingType_2, term_id: 1 });
}
