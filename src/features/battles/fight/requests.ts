/** Operations of the battle controller: records, line-ups of enemies, and battles that show what an offer brings. */
import { g } from '../../../core/g.ts';
import type { int64 } from '../../../net/int64.ts';

/**
 * Watches a record. Who asks for one that is forgotten by now stays where he is: the report itself leads to where battles show. One that
 * somebody has shown in the chat leads back there, whatever was fought.
 */
export function send14009(record_id: int64, isShown = false): void {
  if (!g.FightCtrl.gCanFight(1)) return;
  g.FightCtrl.isShownInChat = isShown;
  g.FightCtrl.snMsg(14009, { record_id });
}

/** Watches a record that shows what an offer or an event brings; `back` then opens again what has shown it. */
export function showBattle(record_id: int64, back: () => void): void {
  g.FightCtrl.curPreViewId = 0;
  g.FightCtrl.backFromPreview = back;
  send14009(record_id);
}

/** Watches a record as a film of its kind (`ERoundFightType`). */
export function send14047(record_id: int64, type: number): void {
  if (g.FightCtrl.gCanFight(1)) g.FightCtrl.snMsg(14047, { record_id, type });
}

/** What each hero did in a record. */
export function sd14013(record_id: int64): void {
  g.FightCtrl.snMsg(14013, { record_id });
}

/** Who waits at a stage; `type` is the line-up that will fight them. */
export function send14015(unit_id: number, type: number): void {
  g.FightCtrl.snMsg(14015, { unit_id, type });
}

/** A battle that shows what an offer brings (`FightPreViewId`). */
export function send14031(id: number): void {
  if (!g.FightCtrl.gCanFight()) return;
  g.FightCtrl.curPreViewId = id;
  g.FightCtrl.backFromPreview = undefined;
  g.FightCtrl.snMsg(14031, { id });
}

/** An answer that may be a refusal. */
export function tellFailure({ res, msg }: { res: number; msg: string }): void {
  if (res === 0) g.GlobalCtrl.showErrorMsg(msg);
}
