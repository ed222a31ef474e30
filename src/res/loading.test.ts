/*
 * Plays the way from the login to the city with files missing or held back, and checks which of
 * them stop the player. withhold() comes before openGame(), so that the game's first request
 * already fails; the function it returns makes the file available again. goIn() then gives an
 * account and picks a server. Resources can outlive a game here, so those a test needs absent are
 * destroyed first.
 */
import { expect, test, vi } from 'vitest';
import { openGame, type Player } from '../../test/player.ts';
import { areFeaturesThere, g } from '../core/g.ts';
import { PRE_LOAD_ANI_ID_GROUP } from '../core/lists/LoadConst.ts';
import { resources } from '../engine/resources/ResourceManager.ts';

/** From now on a file can't be had; gives a way to have it again. */
function withhold(path: string): () => void {
  const address = `resource/${path}`;
  // An earlier game may have left it.
  resources.destroy(address);
  // Taken before the stub goes in, which passes other requests on to it.
  const fetchNow = globalThis.fetch;
  let isHeld = true;
  // Reads isHeld at each request, so giving the file back needs no new stub. Matching the end of
  // the address leaves the host open.
  vi.stubGlobal('fetch', (asked: URL, options?: RequestInit) =>
    isHeld && `${asked}`.endsWith(address) ? Promise.reject(new Error('no line')) : fetchNow(asked, options));
  return () => void (isHeld = false);
}

async function goIn(player: Player) {
  await player.giveAccount('青石');
  await player.tap('selectServerUi', 'cp4');
}

test('a table that cannot be had keeps the player out of the city, until he tries again with success', async () => {
  const giveBack = withhold('config/game/item_data.json');
  const player = await openGame();
  await goIn(player);
  await player.until('loadUi');
  await player.wait(4000);
  // The button tries again; the file is still withheld, so this must fail too.
  await player.tap('loadUi', 'noticeBtn');
  await player.wait(4000);
  expect(player.read('loadUi', 'progressLabel')).toContain('失败');
  giveBack();
  await player.tap('loadUi', 'noticeBtn');
  await player.until('cityMainUi');
  // splice(0) also empties the list, so the expected complaint doesn't stay in it.
  expect(player.complaints.splice(0).join()).toContain('item_data.json');
});

test('a table of the features that cannot be had holds up play, not the city; it comes as soon as it can be had', async () => {
  const giveBack = withhold('config/game/main_guard_data.json');
  const player = await openGame();
  await goIn(player);
  await player.until('cityMainUi');
  await player.wait(5000);
  expect(areFeaturesThere()).toBe(false);
  giveBack();
  // Nothing is tapped: the table is asked for again without the player's doing.
  await player.wait(5000);
  await player.tap('mainUpUi', 'funcBtn7');
  await player.until('hangupUi');
  expect(player.complaints.splice(0).join()).toContain('main_guard_data.json');
});

test('a picture that cannot be had keeps nobody out', async () => {
  const giveBack = withhold('assets/ui/city.json');
  const player = await openGame();
  await goIn(player);
  await player.until('cityMainUi');
  expect(player.complaints.splice(0).join()).toContain('city.json');
  giveBack();
  // The next game would wait for what this one still tries to get.
  await player.wait(5000);
});

test('the city does without the sheets of other screens; a screen that is asked for waits until they have come', async () => {
  const sheets = ['common2_json', 'common3_json', 'fightui_json', 'activities_json'];
  // An earlier game may have left them.
  for (const sheet of sheets) resources.destroy(sheet);
  // Bound before the spy takes its place; looked up inside the mock, it would be the mock again.
  const loadGroup = resources.loadGroup.bind(resources);
  const held = vi.spyOn(resources, 'loadGroup').mockImplementation(group => group === 'screenRes' || loadGroup(group));
  const player = await openGame();
  await goIn(player);
  await player.until('cityMainUi');
  expect(sheets.filter(sheet => resources.get(sheet))).toEqual([]);
  await player.tap('mainUpUi', 'head');
  expect([player.sees('viewLoadUi'), player.sees('settingUi')]).toEqual([true, false]);
  held.mockRestore();
  // Under the mock a request for this group loaded nothing, so it has to be made again.
  resources.loadGroup('screenRes');
  await player.until('settingUi');
  expect(player.sees('viewLoadUi')).toBe(false);
});

test('files that come after the player went back to the login take nobody in', async () => {
  const player = await openGame();
  const enter = vi.spyOn(g.LoginCtrl, 'checkIsCreateRole');
  // Starts the loading while the player is still at the login.
  g.LoadCtrl.preloadGameRes();
  await player.wait(500);
  expect(enter).not.toHaveBeenCalled();
  await goIn(player);
  await player.until('cityMainUi');
  expect(enter).toHaveBeenCalledTimes(1);
});

test('what nobody has asked for yet comes piece by piece: a figure that a player wants to see never waits behind a dozen effects', async () => {
  const player = await openGame();
  const preload = vi.spyOn(g.GlobalCtrl, 'preLoadAniRes');
  await goIn(player);
  const added: number[] = [];
  // Counts the calls in steps of 20 ms until there are as many as the list is long. A maximum of 1
  // means that no step brought two.
  for (let before = 0; before < PRE_LOAD_ANI_ID_GROUP.length; before = preload.mock.calls.length) {
    await player.wait(20);
    added.push(preload.mock.calls.length - before);
  }
  expect(Math.max(...added)).toBe(1);
});
