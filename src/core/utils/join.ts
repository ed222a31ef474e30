/** What several files offer, as one: a name that two of them use is an error, in the editor already. */

/**
 * The names that a part shares with one before it. A part without a required name is left to the check at run time. What was found
 * is handed on, here and below: so the compiler follows any number of parts.
 */
type Repeated<Parts, Known = never, Found = never> = Parts extends readonly [infer Part, ...infer Rest]
  ? Repeated<Rest, Known | keyof Part, Found | ({} extends Part ? never : keyof Part & Known)>
  : Found;

type Together<Parts, All = unknown> = Parts extends readonly [infer Part, ...infer Rest] ? Together<Rest, All & Part> : All;

/** What the compiler shows of a repeated name. */
type Once<Parts, Name = Repeated<Parts>> = [Name] extends [never] ? unknown : { repeated: Name };

type Class<One extends object> = new () => One;

/** One record of several. */
export function join<Parts extends object[]>(...parts: Parts & Once<Parts>): Together<Parts> {
  const all: Record<string, unknown> = {};
  for (const part of parts) add(part, all);
  return all as Together<Parts>;
}

/** A class with operations from other files: `class HeroCtrl extends joined(CtrlBase<HeroModel>, seals, skins)`. */
export function joined<One extends object, Parts extends object[]>(
  Base: Class<One>, ...parts: Parts & Once<[One, ...Parts]>
): Class<One & Together<Parts>> {
  const Joined = class extends (Base as Class<object>) {};
  for (const part of parts) add(part, Joined.prototype);
  return Joined as Class<One & Together<Parts>>;
}

function add(part: object, all: object) {
  const repeated = Object.keys(part).find(name => name in all);
  if (repeated) throw new Error(`Two files offer ${repeated}`);
  Object.assign(all, part);
}
