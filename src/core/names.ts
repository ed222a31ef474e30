/** Controllers and their methods by name, for those who can't wait until they are built. */
import type { Singletons } from './g.ts';
import type { Unbuilt } from './lists/unbuilt.ts';

type UnbuiltMethods = {
  [Name in Unbuilt as Name extends `${infer Ctrl}.${string}` ? Ctrl : Name]: Name extends `${string}.${infer Method}` ? Method : never;
};

/** A controller that is built, or still to be built. */
export type CtrlName = keyof Singletons | keyof UnbuiltMethods;

/** A method of it, or what it holds, that is built or still to be built. */
export type MethodName<Ctrl extends CtrlName> =
  | (Ctrl extends keyof Singletons ? keyof Singletons[Ctrl] & string : never)
  | (Ctrl extends keyof UnbuiltMethods ? UnbuiltMethods[Ctrl] : never);

type Method<Ctrl, Name> = Ctrl extends keyof Singletons ? Name extends keyof Singletons[Ctrl] ? Singletons[Ctrl][Name] : Unknown : Unknown;
type Unknown = (...values: unknown[]) => unknown;

/** What a method takes: anything, until it is built. */
export type Taken<Ctrl, Name> = Method<Ctrl, Name> extends (...values: infer Values) => any ? Values : never;
/** What it answers, if it is built by then. */
export type Told<Ctrl, Name> = Method<Ctrl, Name> extends (...values: any) => infer Answer ? Answer | undefined : never;
/** What it holds under a name, if it is built by then. */
export type Held<Ctrl, Name> =
  Ctrl extends keyof Singletons ? Name extends keyof Singletons[Ctrl] ? Singletons[Ctrl][Name] | undefined : unknown : unknown;
