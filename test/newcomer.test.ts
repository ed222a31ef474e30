/** A new player who knows nothing: he taps what the finger points at, and puts away what lies over it. */
import { expect, test, vi } from 'vitest';
import { g } from '../src/core/g.ts';
import { ECjType } from '../src/core/lists/RechargeConst.ts';
import { allGuides } from '../zone/rules/home/guides.ts';
import { openViews } from './parts.ts';
import { openGame, type Player } from './player.ts';

/** In ms of the game's time: until he stands in the second chapter, and how long he waits for something to do. */
const longest = 12 * 60_000;
const patience = 10_000;

/** The guides to the first charge, to cards and to the arena, which come in the second chapter, and those behind them. */
const later = [100120, 100130, 100140, 100150, 100170, 100180];
/** Gear is put on beside the first levels; who has left the hero's page is led there again. */
const [gearBeside, gearAgain] = [100087, 100086];
/** Who has left after the free draw is led back for the others alone. */
const friendlyDraws = 100055;

/** How he puts away what shows, the uppermost first. */
const closings: [view: string, part: string][] = [
  ['songliGitUi', 'closeBtn'], ['rfmGifUi', 'closeBtn'], ['newFirstChargeUi', 'closeBtn'],
  ['guideRoleLevUi', 'cp13'], ['hgGainUi', 'guideClose'], ['fightSuccessUi', 'sureBtn'],
  ['fightFailUi', 'sureBtn'], ['heroPreviewUi', 'closeGp'], ['backpackGiftSJUi', 'useBtn'], ['backpackNormalItemTips', 'useBtn'],
];

/** Taps where the finger is; answers what he did, if anything. */
async function act(player: Player): Promise<string | undefined> {
  if (player.sees('guideNameUi')) return player.tap('guideNameUi', 'cp4').then(() => 'names himself');
  if (player.sees('guideStoryUi')) return player.tap('guideStoryUi', 'guideGroup').then(() => 'reads on');
  if (player.sees('guideUi')) {
    const { starX, starY, curGuideId, currentStep } = g.GuideCtrl;
    await player.touchAt(starX, starY);
    return `${curGuideId} step ${currentStep}`;
  }
  // A tap beside the awards.
  if (player.sees('backpackGetAwardTipsUi')) return player.touchAt(360, 1200).then(() => 'closes the awards');
  const [view, part] = closings.find(([name, way]) => player.sees(name, way)) ?? [];
  if (view) return player.tap(view, part!).then(() => `closes ${view}`);
  // Between the guides he does what they have taught him.
  if (g.GuideCtrl.isGuideIng) return undefined;
  if (player.sees('heroTjzrUi')) return player.tap('heroTjzrUi', 'backBtn').then(() => 'has read enough');
  const left = ['hgQuickUi', 'hgRevenueUi', 'backpackSystemUi'].find(name => player.sees(name, 'closeBtn'));
  if (left) return player.tap(left, 'closeBtn').then(() => `closes ${left}`);
  const fight = ['embattleUi', 'hangupUi'].find(name => player.sees(name, 'challengeBtn'));
  if (fight) return player.tap(fight, 'challengeBtn').then(() => 'fights on');
  return player.sees('cityMainUi') || player.sees('heroSystemUi') ? player.tap('mainUpUi', 'funcBtn7').then(() => 'sets out') : undefined;
}

/** He closes the page, opens it again, and logs in. */
async function comeAgain(player: Player): Promise<void> {
  location.reload();
  await player.until('loginUi');
  await player.login('初来客');
}

test.each([['without a pause', false], ['though he opens the game anew after each step', true]])(
  'who only taps where the finger points comes to the second chapter, and never waits long for it: %s', async (_, isInterrupted) => {
    vi.stubEnv('ZONE_GUIDE', '1');
    const player = await openGame();
    await player.login('初来客');
    const done: string[] = [];
    /** A guide begins anew after that: each step is interrupted only once. */
    const interrupted = new Set<string>();
    let still = 0;
    for (let passed = 0; g.HangupCtrl.m_curStageId < 11; passed += 500) {
      const what = await act(player);
      if (what && what !== done.at(-1)) done.push(what);
      still = what || g.GameWorld.isFighting ? 0 : still + 500;
      if (still > patience || passed > longest) {
        throw new Error(`Nothing to do after: ${done.join(', ')}; what is open: ${openViews().join(', ')}`);
      }
      await player.wait(500);
      if (!isInterrupted || !what?.includes('step') || interrupted.has(what)) continue;
      interrupted.add(what);
      await comeAgain(player);
    }
    const skipped = [...later, ...isInterrupted ? [gearBeside] : [gearAgain, friendlyDraws]];
    expect(allGuides.filter(id => !skipped.includes(id) && !done.some(what => what.startsWith(`${id} `))), 'guides that he missed').toEqual([]);
    expect(player.role.draws[ECjType.jg3].all, 'no token was spent for the draw that is free').toBe(1);
    // The last step of that guide shows on a page of its own.
    expect(player.role.heroes[0].eqm_list.length).toBeGreaterThan(0);
  }, 300_000);
