import { expect, test } from 'vitest';
import { openGame } from '../../../../test/player.ts';
import { Role } from '../../../../zone/role.ts';
import { g } from '../../../core/g.ts';
import { DisplayObject } from '../../../engine/display/DisplayObject.ts';

/** Files, and the line itself, are everybody's. */
const keepers = ['ResMgr', 'BonesMgr', 'McMgr', 'SoundMgr', 'NetMgr'];
/** So are rows of tables, what the world talks about, and the zones that the operator lists; listeners lead to others. */
const common = ['m_confDatas', 'historyTab', 'm_allServerData', 'listenerLists', 'events', 'byKind', 'dungeons', 'm_curSelectServerData'];

/** All that controllers, their models and managers remember of a player: texts and numbers by the way to them. */
function memories(): Map<string, unknown> {
  const found = new Map<string, unknown>();
  const seen = new Set<unknown>();
  const remember = (way: string, value: unknown) => {
    if (typeof value !== 'object' && typeof value !== 'function') return void found.set(way, value);
    if (!value || seen.has(value) || value instanceof DisplayObject) return;
    seen.add(value);
    const parts = value instanceof Map ? value : value instanceof Set ? [...value].map(one => [`${one}`, one] as const) : Object.entries(value);
    for (const [key, one] of parts) if (!common.includes(key)) remember(`${way}.${key}`, one);
  };
  const names = Object.keys(g).filter(name => /(Ctrl|Mgr)$/.test(name) && !keepers.includes(name));
  for (const name of names) remember(name, g[name as keyof typeof g]);
  return found;
}

test('who plays after somebody else on the same page meets nothing of him', async () => {
  const player = await openGame();
  const beginner = Object.assign(new Role(), { zone_id: 1, account: '初云', name: '初云' });
  const { items, heroes } = new Role();
  const veteran = Object.assign(new Role(), {
    zone_id: 1, account: '老松', name: '老松', lev: 88, gold: 77_777, vip_lev: 5, heroes: heroes.slice(1),
    items: items.slice(3).map(item => ({ ...item, quantity: 77 })), settings: '{"1":0}',
  });
  for (const role of [beginner, veteran]) player.zone.store.add(role);
  const enter = async (name: string) => {
    await player.login(name);
    await player.wait(4000);
    return memories();
  };
  const alone = await enter('初云');
  location.reload();
  await player.until('loginUi');
  await enter('老松');
  // He wants to be asked no more.
  Object.assign(g.TravelCtrl, { isAutomaticDispatch: true, isShowJiaSuTip: false, isShowRefresh: false });
  const before = memories();
  g.LoginCtrl.backToLogin();
  await player.until('loginUi');
  const after = await enter('初云');
  expect([...before].filter(([way, value]) => value !== alone.get(way)).length).toBeGreaterThan(20);
  expect([...after].filter(([way, value]) => value !== alone.get(way) && value === before.get(way))).toEqual([]);
});
