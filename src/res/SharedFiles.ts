import type { ResChannel, ResKind } from '../core/lists/NResMgrConst.ts';
import { g } from '../core/g.ts';
import { callLater } from '../engine/ticker.ts';
import { attempt, warn } from '../engine/warn.ts';

interface Load {
  /** What the product is known by. */
  name: string;
  paths: readonly string[];
  /** What has come so far, by path. */
  contents: Map<string, unknown>;
}

/** Somebody who waits for a load. */
interface Wish<Product> {
  load: Load;
  owner: unknown;
  answer: (product?: Product) => void;
}

/** Files that belong together, and what is made of them: loaded and made once, however many want it. Known by the first path. */
export class SharedFiles<Product> {
  private readonly underWay = new Map<string, Load>();
  /** In the order of asking. */
  private readonly wishes = new Set<Wish<Product>>();
  private readonly made = new Map<string, { paths: readonly string[]; product: Product }>();

  /** @param make gets the contents in the order of the paths. If it throws, the files are as good as missing. */
  constructor(private readonly make: (name: string, contents: any[]) => Product) {}

  get(name: string): Product | undefined {
    return this.made.get(name)?.product;
  }

  /** Every product by its name. */
  get all(): [string, Product][] {
    return [...this.made].map(([name, { product }]) => [name, product]);
  }

  /** What is there and what is under way. */
  get names(): string[] {
    return [...this.made.keys(), ...this.underWay.keys()];
  }

  /** Answers within the call if it is there; with nothing if a file can't be had. */
  want(paths: readonly string[], channel: ResChannel, kind: ResKind, owner: unknown, answer: (product?: Product) => void): void {
    const [name] = paths;
    const present = this.made.get(name);
    if (present) return answer(present.product);
    const underWay = this.underWay.get(name);
    const load = underWay ?? { name, paths, contents: new Map() };
    this.wishes.add({ load, owner, answer });
    if (underWay) return;
    this.underWay.set(name, load);
    for (const path of paths) g.ResMgr.loadGameRemoteRes(path, channel, kind, load, content => this.receive(load, path, content));
  }

  private receive(load: Load, path: string, content: unknown) {
    const { name, paths, contents } = load;
    if (content === null) return this.fail(load);
    contents.set(path, content);
    if (contents.size < paths.length) return;
    try {
      this.made.set(name, { paths, product: this.make(name, paths.map(one => contents.get(one))) });
    } catch (error) {
      warn(`${name} can't be used (${(error as Error).message})`);
      return this.fail(load);
    }
    this.underWay.delete(name);
    this.answer(load);
  }

  private fail(load: Load) {
    this.withdraw(load);
    this.answer(load);
  }

  /** An earlier one may free the product, or have a later one leave: then that one gets nothing, or no answer. */
  private answer(load: Load) {
    for (const wish of this.wishes) {
      if (wish.load !== load) continue;
      this.wishes.delete(wish);
      attempt(`what waited for ${load.name}`, () => wish.answer(this.get(load.name)));
    }
  }

  /** What has come is given back, what hasn't is no longer wanted. */
  private withdraw(load: Load) {
    this.underWay.delete(load.name);
    for (const path of load.paths) g.ResMgr.removeGameRemoteRes(path, load);
  }

  /** Somebody no longer waits; the files go on coming for the others. */
  leave(name: string, owner: unknown): void {
    for (const wish of this.wishes) if (wish.load.name === name && wish.owner === owner) this.wishes.delete(wish);
    const load = this.underWay.get(name);
    if (load && ![...this.wishes].some(wish => wish.load === load)) this.withdraw(load);
  }

  /** Forgets the product and gives its files back. Whoever waits for it gets nothing, before the next picture. */
  remove(name: string, clearNow = false): void {
    const load = this.underWay.get(name);
    if (load) {
      this.withdraw(load);
      callLater(this.answer, this, load);
    }
    const present = this.made.get(name);
    this.made.delete(name);
    for (const path of present?.paths ?? []) g.ResMgr.removeGameRemoteRes(path, undefined, clearNow);
  }
}
