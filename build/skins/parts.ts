/** The parts of one skin that have ids: they know each other by these, and become members of the component. */
import type { Classes, Kind } from './classes.ts';
import { Fault, hint } from './faults.ts';

interface Part {
  variable: string;
  /** None if there is no such component. */
  type?: string;
  line: number;
}

/** A member that holds another part. */
interface Reference {
  target: string;
  id: string;
  type: string;
  line: number;
}

/** Members of PixiJS's objects that a part of the same name would overwrite. */
const taken = new Set(['scale', 'position', 'pivot', 'skew', 'origin', 'effects', 'angle', 'uid']);
/** Members of other types, such as texts, are never parts. */
const canBePart = new Set<Kind['is']>(['part', 'any', 'object']);

export class Parts {
  private readonly byId = new Map<string, Part>();
  private readonly references: Reference[] = [];

  constructor(private readonly classes: Classes, private readonly faults: Fault[]) {}

  add(id: string, part: Part): void {
    if (!/^[\w$]+$/.test(id)) this.fault(part.line, `the id ${id} may only have letters, digits and _`);
    if (this.byId.has(id)) this.fault(part.line, `the id ${id} stands twice: parts that are looked up in their group take name="${id}"`);
    this.byId.set(id, part);
  }

  /** To be set once all parts stand. */
  refer(reference: Reference): void {
    this.references.push(reference);
  }

  /** Sets the members that hold parts. */
  get settings(): string[] {
    return this.references.map(({ target, id, type, line }) => {
      const part = this.byId.get(id);
      if (!part) this.fault(line, `there is no part ${id} in this skin.${hint(id, this.byId.keys())}`);
      else if (part.type && !this.classes.descends(part.type, type)) this.fault(line, `${id} is made as <${part.type}>, but ${type} is needed here`);
      return `${target} = ${part?.variable};`;
    });
  }

  /** The table of parts that the skin hands out. */
  get script(): string {
    return `{ ${[...this.byId].map(([id, { variable }]) => `${/^\d/.test(id) ? `"${id}"` : id}: ${variable}`).join(', ')} }`;
  }

  /** The parts must be what a class that takes the skin declares, and mustn't hide its other members. */
  check(host: string, line: number): void {
    const members = this.classes.members(host);
    for (const [id, part] of this.byId) {
      const { kind, declared } = members.get(id) ?? { declared: true };
      if (taken.has(id) || !declared || kind && !canBePart.has(kind.is)) {
        this.fault(part.line, `${host} has a member ${id} of its own: take another id, or name="${id}"`);
      } else if (kind?.is === 'part' && part.type && !this.classes.descends(part.type, kind.type)) {
        this.fault(part.line, `${id} is made as <${part.type}>, but ${host} declares it as ${kind.type}`);
      }
    }
    const unknown = [...this.byId.keys()].filter(id => !members.has(id));
    for (const [name, { kind, required }] of members) {
      if (!required || kind?.is !== 'part' || this.byId.has(name)) continue;
      this.fault(line, `${host} needs a part ${name} (${kind.type}).${hint(name, unknown)}`);
    }
  }

  private fault(line: number, message: string): void {
    this.faults.push(new Fault(line, message));
  }
}
