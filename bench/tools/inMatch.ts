/** The side of the match's benchmark that runs in the page, beside the game. */
import { g } from '../../src/core/g.ts';
import { int64 } from '../../src/net/int64.ts';
import { tabType } from '../../src/features/contests/tournament/WarlordsConst.ts';
import { showInPage } from '../../test/inPage.ts';
import { hero, heroIds } from '../../zone/rules/heroes/heroes.ts';
import { type Opening, timeOpenings } from './inLineUp.ts';

/** The player's match in a tournament: six against six. */
export async function open(): Promise<Opening[]> {
  const view = 'warlordsMainUi';
  await showInPage(view, false);
  const ctrl = g.WarlordsCtrl;
  const model = ctrl.m_curModel;
  const { rid, looks } = g.RoleCtrl.getRoleInfo()!;
  const places = [1, 2, 3, 4, 5, 6];
  const side = (role_id: int64, first: number) => ({
    role_id, name: '云中鹤', lev: 60, fc: 100_000, result: 0, win: 1, looks: [...looks], pos_list: places.map(pos => ({ pos, id: pos })),
    hero_list: places.map(pos => hero(pos, heroIds[first + pos], { lev: 60, attr_list: [] })),
  });
  const list = [side(rid, 0), side(new int64(0, 1), 6)];
  ctrl.askState = () => {};
  ctrl.askOwnMatch = () => model.setOwnMatch({ record_id: new int64(0, 0), is_join: 1, list });
  model.state = {
    status: 1, end_time: 0, stage: 1, trial_loop: 1, battle_status: 1, battle_loop: 2, battle_status_end_time: g.NetMgr.getTime() + 3600,
  };
  return timeOpenings(view, () => {
    model.select_tab_index = tabType.tabIndex_2;
    ctrl.showView(view, [...ctrl.edition.resources]);
  });
}
