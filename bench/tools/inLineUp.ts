/** The side of the line-up's benchmark that runs in the page, beside the game. */
import { g } from '../../src/core/g.ts';
import { embattleSecType, embattleType } from '../../src/core/lists/EmbattleConst.ts';
import type { Stage } from '../../src/engine/Stage.ts';
import type { HeroVo } from '../../src/features/heroes/hero/roster/HeroVo.ts';
import { stage } from '../../src/main.ts';
import { showInPage } from '../../test/inPage.ts';
import { drawKnownScreen } from './inCity.ts';
import { timeOf } from './measure.ts';
import { frames } from './used.ts';

/** So often it opens; the first times the browser still has to learn how. */
const rounds = 12;
const warmUp = 3;
/** Pictures, after which all figures stand. */
const length = 40;
/** Those between what follows. */
const pause = 6;

/** The script's time from the tap until all stand there, that of the longest frame among them, and that of a known screen. */
export type Opening = [all: number, longest: number, known: number];

export async function open(): Promise<Opening[]> {
  await showInPage('embattleUi', false);
  fillHouse();
  return timeOpenings('embattleUi', () => g.EmbattleCtrl.openEmbattle(embattleType.base, embattleSecType.hangup));
}

/** Opens a screen again and again, and does there whatever follows. */
export async function timeOpenings(view: string, act: () => void, ...further: (() => void)[]): Promise<Opening[]> {
  const times: number[] = [];
  const { frame } = stage!;
  stage!.frame = function (this: Stage) {
    times.push(timeOf(() => frame.call(this)));
  };
  const results: Opening[] = [];
  while (results.length < rounds) {
    g.ViewMgr.closeView(view);
    await frames(5);
    times.length = 0;
    const calls = [timeOf(act)];
    await frames(length);
    for (const one of further) {
      calls.push(timeOf(one));
      await frames(pause);
    }
    const all = [...calls, ...times];
    results.push([all.reduce((sum, time) => sum + time), Math.max(...all), timeOf(drawKnownScreen)]);
  }
  return results.slice(warmUp);
}

/** A hundred heroes, six of whom stand in the main line-up against six others. */
function fillHouse() {
  const own = Object.values(g.HeroCtrl.heroScmdDt!);
  const kinds = Object.entries(g.HeroCtrl.getCurlModel().getHeroBaseData()!).filter(([, row]) => row.manual).map(([id]) => Number(id));
  const heroes = Array.from({ length: 100 }, (_, i): HeroVo => ({ ...own[0], id: i + 1, base_id: kinds[i % kinds.length], star: 5 + i % 10 }));
  g.HeroCtrl.heroScmdDt = Object.fromEntries(heroes.map(one => [one.id, one]));
  const places = [1, 2, 3, 4, 5, 6];
  const { EmbattleCtrl } = g;
  const { sendEvent } = EmbattleCtrl;
  EmbattleCtrl.sendEvent = (type: any, ...values: any[]) => {
    const [value] = values;
    if (value?.pos_list) value.pos_list = places.map(pos => ({ pos, id: pos }));
    if (value?.hero_list) value.hero_list = places.map(pos => ({ ...value.hero_list[0], pos, base_id: kinds[pos + 6] }));
    sendEvent.call(EmbattleCtrl, type, ...values as []);
  };
}
