/** Controllers and their methods by name, for those who may look before these have come. */
import type { Singletons } from './g.ts';

export type CtrlName = keyof Singletons;
/** A method of a controller, or what it holds. */
export type MethodName<Ctrl extends CtrlName> = keyof Singletons[Ctrl] & string;

type Method<Ctrl, Name> = Ctrl extends keyof Singletons ? Name extends keyof Singletons[Ctrl] ? Singletons[Ctrl][Name] : never : never;

export type Taken<Ctrl, Name> = Method<Ctrl, Name> extends (...values: infer Values) => any ? Values : never;
/** What it answers, if it is there by then. */
export type Told<Ctrl, Name> = Method<Ctrl, Name> extends (...values: any) => infer Answer ? Answer | undefined : never;
/** What it holds under a name, if it is there by then. */
export type Held<Ctrl, Name> = Method<Ctrl, Name> | undefined;
