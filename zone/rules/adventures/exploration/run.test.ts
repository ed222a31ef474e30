/*
 * Plays the rules of run.ts and the calendar of terms.ts without a zone or a role. One test lets a
 * seeded random player walk whole runs and checks what he found against what the floors hold; the
 * others set up single positions and compare the answers, refusals included. Since the rules
 * return new runs, a test can try several moves on the same one.
 */
import { expect, test } from 'vitest';
import { EEtype, EGtype, ERtype } from '../../../../src/features/adventures/exploration/ElrConst.ts';
import { Random } from '../../../battle/random.ts';
import { beatGuard, chooseDifficulty, choosePrize, climb, floors, guardAt, newRun, openCell, reset, type Run, useEye } from './run.ts';
import { leadTo, termAt } from './terms.ts';

/**
 * Unwraps a rule's answer: a refusal fails the test with its own text.
 */
const taken = (run: Run | string): Run => typeof run === 'string' ? expect.fail(run) : run;
/**
 * The difficulty has to come first, as `choosePrize` refuses without one.
 */
const begun = (seed: number) => taken(choosePrize(taken(chooseDifficulty(newRun(seed), 0)), 1, 3));

/** Who wins all fights taps whatever can be tapped, until the last exit is behind him: what he opens, and the boxes among it. */
function roam(seed: number) {
  // Seeded like the run itself, so a seed that fails can be played again move for move.
  const luck = new Random(seed);
  let run = begun(seed);
  let [opened, boxes] = [0, 0];
  while (!run.is_done) {
    // An open exit joins the choice with a chance of 5 percent a turn, so that much of a floor is
    // usually explored before it is left.
    const places = run.cells.flatMap(({ kind, status }, place) =>
      status === EGtype.gType1 || status === EGtype.gType2 || status === EGtype.gType3 && (kind === EEtype.eType6 ? luck.percent(5) : true) ? [place] : []);
    const onlyExit = places.length ? places : [run.cells.findIndex(({ kind }) => kind === EEtype.eType6)];
    const [place] = luck.some(onlyExit, 1);
    const { kind, status } = run.cells[place];
    if (kind === EEtype.eType6) run = taken(climb(run, place));
    else if (status === EGtype.gType3) run = beatGuard(run, place);
    else {
      // Looking turns `near` cells into `seen` ones, which can still be opened, so the place drawn
      // above stays valid.
      const looked = useEye(run);
      if (typeof looked !== 'string' && luck.percent(30)) run = looked;
      const result = openCell(run, place);
      if (typeof result === 'string') expect.fail(result);
      opened++;
      boxes += Number(result.isBox);
      run = result.run;
      // Holds for both outcomes: a guard is now `open`, anything else `cleared`.
      expect(openCell(run, place)).toBe('此处尚不能翻开');
    }
  }
  return { run, opened, boxes };
}

test('who taps at random gets through all floors, and finds each thing once', () => {
  for (let seed = 1; seed <= 40; seed++) {
    const { run, opened, boxes } = roam(seed);
    expect(run.floor).toBe(floors);
    // Upper bounds, since a floor may be left early. It has 4 × 5 = 20 cells, among them 12 boxes
    // and 3 trigrams.
    expect(opened).toBeLessThanOrEqual(floors * 20);
    expect(boxes).toBeLessThanOrEqual(floors * 12);
    expect(run.trigrams).toBeLessThanOrEqual(floors * 3);
  }
});

test('cells out of reach stay shut, a guard holds up what lies behind him, and an exit opens only when its own has fallen', () => {
  const run = begun(3);
  // In turn: a cell in the top line, a place beyond the 20 cells, a reachable cell before anything
  // is chosen, a climb without an exit, and a look without an eye.
  expect([openCell(run, 0), openCell(run, 40), openCell(newRun(3), 19), climb(run, 0), useEye(run)])
    .toEqual(['此处尚不能翻开', '此处尚不能翻开', '请先选定难度与奖励', '须先击败出口的守卫', '没有阵眼']);
  // A floor of boxes with one guard at 17, in the lowest line, and nothing else within reach, so
  // whatever becomes free later is his doing.
  const lone: Run = { ...run, cells: run.cells.map((_, place) => ({ kind: place === 17 ? EEtype.eType1 : EEtype.eType4, status: Number(place === 17) })) };
  const met = (openCell(lone, 17) as { run: Run }).run;
  expect([guardAt(met, 17)?.status, met.cells.filter(({ status }) => status === EGtype.gType1).length]).toEqual([EGtype.gType3, 0]);
  const free = beatGuard(met, 17).cells.flatMap(({ status }, place) => status === EGtype.gType1 ? [place] : []);
  // Above 17 lies 13, beside it 16 and 18; below it the floor ends.
  expect(free).toEqual([13, 16, 18]);
});

test('a floor that begins anew takes back its trigrams, and the last one can only do so once it is cleared', () => {
  const run: Run = { ...begun(5), trigrams: 7, found: 2 };
  // 7 - 2 = 5: trigrams of earlier floors are kept, and so is the chosen prize.
  expect(reset(run, ERtype.rType2, 6)).toMatchObject({ trigrams: 5, found: 0, prize: 1, floor: 1 });
  expect(reset(run, ERtype.rType1, 6)).toMatchObject({ trigrams: 0, prize: 0, difficulty: -1 });
  expect([reset(run, ERtype.rType3, 6), reset(run, 4, 6)]).toEqual(['当前无需重置', '无法如此重置']);
  expect(reset({ ...run, floor: floors, is_done: true }, ERtype.rType3, 6)).toMatchObject({ floor: floors, is_done: false });
});

test('a term lasts from Thursday to Sunday, and can be seen on Monday', () => {
  // The month counts from 0, so these are days of January 2026, in local time; the 8th is a
  // Thursday.
  const at = (day: number, hour = 12) => new Date(2026, 0, day, hour).getTime() / 1000;
  const thursday = at(8, 0);
  const statuses = [7, 8, 11, 12, 13].map(day => termAt(at(day)));
  expect(statuses.map(({ status }) => status)).toEqual([0, 1, 1, 2, 0]);
  // The 7th is left out because it still belongs to the term before. Tuesday the 13th is closed,
  // yet known by the term just over.
  expect(statuses.slice(1).map(({ start }) => start)).toEqual([thursday, thursday, thursday, thursday]);
  expect([termAt(at(11)).end, termAt(at(12)).end]).toEqual([at(12, 0), at(13, 0)]);
  // Goes from a Monday, a Thursday and a Sunday to each status. The lead may be negative: from
  // Monday the 5th to `open` it is four days back, to Thursday the 1st.
  for (const day of [5, 8, 11]) for (const status of [0, 1, 2]) expect(termAt(at(day) + leadTo(status, at(day))).status).toBe(status);
});
