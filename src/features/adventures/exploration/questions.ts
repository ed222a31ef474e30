/** Operations of the controller: what the player is asked before it is done, and what he is told of the rules. */
import { g } from '../../../core/g.ts';
import * as StringUtil from '../../../core/text/StringUtil.ts';
import * as Elr from './ElrConst.ts';

export function altDiff(diff: Elr.Difficulty): void {
  g.AlertCtrl.confirm(g.ElrCtrl.gLang(diff === Elr.EMtype.easy ? 8909 : 8930), () => g.ElrCtrl.snMsg(20603, { diff }));
}

/** Chooses one of the rewards by its place. */
export function altRwrd(place: number): void {
  const choice = g.ElrCtrl.baseDt?.awrdLs[place];
  if (!choice) return;
  const question = StringUtil.format(g.ElrCtrl.gLang(8931), choice.item.base_data?.name ?? '');
  g.AlertCtrl.confirm(question, () => g.ElrCtrl.snMsg(20604, { select_award: choice.aType }));
}

export function altNext({ index }: Elr.ElrCell): void {
  g.AlertCtrl.confirm(g.ElrCtrl.gLang(8906), () => g.ElrCtrl.snMsg(20605, { index, op_type: Elr.EOtype.oType3 }));
}

export function altEye(): void {
  if (g.ElrCtrl.isRunning()) g.AlertCtrl.confirm(g.ElrCtrl.gLang(8902), () => g.ElrCtrl.snMsg(20607));
}

export function opReset(): void {
  if (g.ElrCtrl.isRunning()) g.AlertCtrl.confirm(g.ElrCtrl.gLang(8903), () => g.ElrCtrl.sd20609(Elr.ERtype.rType1));
}

export function altRs(): void {
  g.AlertCtrl.confirm(g.ElrCtrl.gLang(8907), () => g.ElrCtrl.sd20609(Elr.ERtype.rType2));
}

export function altDif(): void {
  g.AlertCtrl.confirm(g.ElrCtrl.gLang(8908), () => g.ElrCtrl.sd20609(Elr.ERtype.rType1));
}

// ---- rules

/** The titles and texts of their sections. */
const sections = { difficulty: [8910, 8911], reward: [8912, 8913], run: [[8914, 8915], [8916, 8917], [8918, 8919]] } as const;

function explain(...rules: (readonly [title: number, text: number])[]) {
  g.ETCtrl.opETdescUi(rules.map(([title, text]) => ({ title: g.ElrCtrl.gLang(title), desc: g.ElrCtrl.gLang(text) })));
}

export function opHelp1(): void {
  explain(sections.difficulty);
}

export function opHelp2(): void {
  explain(sections.reward);
}

export function opHelp3(): void {
  explain(...sections.run, sections.difficulty, sections.reward);
}
