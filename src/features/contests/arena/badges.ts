/** What lights the house of contests in the city: a mark for each contest that has some. */
import { g } from '../../../core/g.ts';
import { NEW_DAY_EVT, serverStatusEvent } from '../../../core/lists/GlobalConst.ts';
import type { EventWith } from '../../../core/mvc/event.ts';
import type { ModelBase } from '../../../core/mvc/ModelBase.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { RedType } from '../../../ui/red/RedType.ts';
import { LADDER_PASS_BADGE_EVT, LADDER_STANDING_EVT } from '../ladder/KfLolConst.ts';
import { SWORD_ARENA_RECORD_BADGE_EVT } from '../swordArena/SwdConst.ts';
import { THREE_TEAMS_BADGES_EVT } from '../threeTeams/DzrConst.ts';
import { AWARD_STATUS_EVT, RECORD_RED_EVT } from './ArenaConst.ts';

export function registerContestReds(): void {
  const { ArenaCtrl, DzrCtrl, KfLolCtrl, SwdCtrl } = g;
  const { CityArena, CityArena_arena, CityArena_swordArena, CityArena_threeTeams, Kflol_Match } = RedType;
  g.RedMgr.register(CityArena, { childs: [CityArena_arena, Kflol_Match, CityArena_swordArena, CityArena_threeTeams] });
  register(CityArena_arena, FunOpenType.ARENA, () => ArenaCtrl.isShowRed(), ArenaCtrl.m_curModel, RECORD_RED_EVT, AWARD_STATUS_EVT);
  register(Kflol_Match, FunOpenType.KFLOL, () => KfLolCtrl.getKfLolRed(), KfLolCtrl.m_curModel, LADDER_STANDING_EVT, LADDER_PASS_BADGE_EVT);
  register(CityArena_swordArena, FunOpenType.SWD, () => SwdCtrl.isShowRed(), SwdCtrl.m_curModel, SWORD_ARENA_RECORD_BADGE_EVT);
  register(CityArena_threeTeams, FunOpenType.DZR, () => DzrCtrl.dzrRed, DzrCtrl.m_curModel, THREE_TEAMS_BADGES_EVT);
}

/** Some open on a certain day, and while enough servers stand together. */
function register(key: string, funOpenId: number, redFunc: () => boolean, model: ModelBase, ...names: EventWith[]) {
  const events = names.map(name => ({ name, target: model }));
  events.push({ name: NEW_DAY_EVT, target: g.DailyDungeonCtrl.m_curModel }, { name: serverStatusEvent, target: g.TipsCtrl.getCurlModel() });
  g.RedMgr.register(key, { funOpenId, redFunc, events });
}
