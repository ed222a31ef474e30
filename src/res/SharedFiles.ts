import type { ResChannel, ResKind } from '../registry/NResMgrConst.ts';
import { g } from '../core/g.ts';
import { attempt } from '../engine/warn.ts';

interface Load<Product> {
  paths: readonly string[];
  /** What has come so far, by path. */
  contents: Map<string, unknown>;
  waiting: { owner: unknown; answer: (product?: Product) => void }[];
}

/** Files that belong together, and what is made of them: loaded and made once, however many want it. Known by the first path. */
export class SharedFiles<Product> {
  private readonly underWay = new Map<string, Load<Product>>();
  private readonly made = new Map<string, { paths: readonly string[]; product: Product }>();

  /** @param make gets the contents in the order of the paths. */
  constructor(private readonly make: (name: string, contents: any[]) => Product) {}

  get(name: string): Product | undefined {
    return this.made.get(name)?.product;
  }

  /** Every product by its name. */
  get all(): [string, Product][] {
    return [...this.made].map(([name, { product }]) => [name, product]);
  }

  /** Answers within the call if it is there; with nothing if a file can't be had. */
  want(paths: readonly string[], channel: ResChannel, kind: ResKind, owner: unknown, answer: (product?: Product) => void): void {
    const [name] = paths;
    const present = this.made.get(name);
    if (present) return answer(present.product);
    const underWay = this.underWay.get(name);
    if (underWay) return void underWay.waiting.push({ owner, answer });
    const load: Load<Product> = { paths, contents: new Map(), waiting: [{ owner, answer }] };
    this.underWay.set(name, load);
    for (const path of paths) g.ResMgr.loadGameRemoteRes(path, channel, kind, load, content => this.receive(load, path, content));
  }

  private receive(load: Load<Product>, path: string, content: unknown) {
    const { paths, contents } = load;
    const [name] = paths;
    if (content === null) {
      this.withdraw(load, path);
      return this.answer(load);
    }
    contents.set(path, content);
    if (contents.size < paths.length) return;
    this.underWay.delete(name);
    const product = this.make(name, paths.map(one => contents.get(one)));
    this.made.set(name, { paths, product });
    this.answer(load, product);
  }

  private answer({ paths, waiting }: Load<Product>, product?: Product) {
    for (const { answer } of waiting) attempt(`what waited for ${paths[0]}`, () => answer(product));
  }

  /** What has come is given back, what hasn't is no longer wanted. */
  private withdraw(load: Load<Product>, missing?: string) {
    this.underWay.delete(load.paths[0]);
    for (const path of load.paths) if (path !== missing) g.ResMgr.removeGameRemoteRes(path, load);
  }

  /** Somebody no longer waits; the files go on coming for the others. */
  leave(name: string, owner: unknown): void {
    const load = this.underWay.get(name);
    if (!load) return;
    load.waiting = load.waiting.filter(one => one.owner !== owner);
    if (!load.waiting.length) this.withdraw(load);
  }

  /** Forgets the product and gives its files back; whoever waits for it gets no answer. */
  remove(name: string, clearNow = false): void {
    const load = this.underWay.get(name);
    if (load) this.withdraw(load);
    const present = this.made.get(name);
    this.made.delete(name);
    for (const path of present?.paths ?? []) g.ResMgr.removeGameRemoteRes(path, undefined, clearNow);
  }
}
