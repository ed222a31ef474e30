import type { Singletons } from '../g.ts';

/**
 * What others name already, and nobody has built yet: methods, and controllers of which only the name is known. Who builds one
 * deletes its line.
 */
export type Unbuilt =
  | 'ComEmbattleCtrl.exeAfterComEmbattleUi'
  | 'DesenoActivityCtrl.uptChaGoods'
  | 'HangupCtrl.exeOpG'
  | 'HangupCtrl.exeOpenHangupNextChapterView';

type Built<Name> = Name extends keyof Singletons ? Name
  : Name extends `${infer Ctrl extends keyof Singletons}.${infer Method}` ? Method extends keyof Singletons[Ctrl] ? Name : never
  : never;
type None<Names extends never> = Names;
/** An error here names lines to delete: what they name is built. */
export type Overdue = None<Built<Unbuilt>>;
