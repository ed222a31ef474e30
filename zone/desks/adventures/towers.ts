import { embattleHelpType } from '../../../src/core/lists/EmbattleConst.ts';
import { getRealmName } from '../../../src/core/lists/HeroConst.ts';
import { FunOpenType } from '../../../src/core/role/FunOpenConst.ts';
import { factionOf } from '../../../src/features/adventures/dungeons/towers/TowerConst.ts';
import type { Ask } from '../../../src/net/schema/index.ts';
import { sideOf } from '../../battle/lineups.ts';
import { answer, type Desk, type Feature, type Message, push, refuse } from '../../desk.ts';
import { enter, fightIn } from '../../rules/adventures/dungeons/battles.ts';
import { modes } from '../../rules/adventures/dungeons/modes.ts';
import { clearOf } from '../../rules/adventures/dungeons/records.ts';
import { isPassed } from '../../rules/adventures/dungeons/standing.ts';
import { dungeonRows } from '../../rules/adventures/dungeons/tables.ts';
import { summaryOf } from '../../rules/adventures/dungeons/towers.ts';
import { isOpenTo } from '../../rules/functions.ts';
import { helperOf, joinedBy, listsOf, useHelper } from '../../people/lending.ts';
import type { Role } from '../../role.ts';
import type { Zone } from '../../zone.ts';

const { singCamp } = embattleHelpType;

/** A borrowed hero stands beside the player's own. Whoever has helped to win a floor has helped for today. */
function fightTogether(role: Role, { id, assist_role_id, assist_pos }: Ask<11020>, zone: Zone): Message[] {
  const floor = enter(11099, role, id, zone);
  const helper = helperOf(11099, role, singCamp, assist_role_id, zone);
  const faction = factionOf(floor.type);
  if (helper.hero.realm !== faction) refuse(11099, `只能上阵${getRealmName(faction)}修士`);
  const messages = fightIn(11099, role, id, zone, joinedBy(11099, sideOf(role, modes[floor.type]!.lineUp), helper, assist_pos));
  if (!isPassed(role, floor)) return messages;
  useHelper(role, singCamp, helper, zone);
  return [answer(14020, listsOf(role, singCamp, zone)), ...messages];
}

const floorOf = (id: number) => dungeonRows[id] ?? refuse(12096, '没有这一层');

const desk = {
  11015: (role, { dungeon_id }, zone) => clearOf(role, floorOf(dungeon_id), zone),
  11020: (role, ask, zone) => ask.assist_role_id.dataNum ? fightTogether(role, ask, zone) : fightIn(11099, role, ask.id, zone),
  11021: (role, _, zone) => summaryOf(role, zone),
  11022: (role, { dungeon_id }, zone) => clearOf(role, floorOf(dungeon_id), zone),
} satisfies Desk;

const isOpen = (role: Role, zone: Zone) => isOpenTo(role, FunOpenType.SING_CAMP, zone);

/** What the towers have of their own: the factions' at a glance, their battles with borrowed heroes, and records of floors. */
export const towers = {
  desk,
  newDay(role, zone) {
    if (isOpen(role, zone)) push(role, 11021, summaryOf(role, zone));
  },
  missed: (role, zone) => isOpen(role, zone) ? [answer(11021, summaryOf(role, zone))] : [],
} satisfies Feature;
