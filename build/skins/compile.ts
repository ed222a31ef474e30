/** Compiles one skin into the plain calls that build it. */
import type { Classes, Kind, Member } from './classes.ts';
import { Fault, hint } from './faults.ts';
import { isKnownPicture, layoutScript, type Names, quoted, script } from './values.ts';
import { type Attribute, type Element, parseXml } from './xml.ts';

export interface Surroundings extends Names {
  classes: Classes;
  /** The skins of the theme by class. */
  componentSkins: Record<string, string>;
  /** Whether the script can import a class; others are asked for by name when the skin is built. */
  imports(className: string): boolean;
}

export interface CompiledSkin {
  code: string;
  /** The classes that the script imports. */
  uses: string[];
  faults: Fault[];
  warnings: Fault[];
}

/** One way to write the members that every skin sets. */
const short: Record<string, string> = {
  w: 'width', h: 'height', cx: 'horizontalCenter', cy: 'verticalCenter', skin: 'skinName', grid: 'scale9Grid',
};
const long = new Map(Object.entries(short).map(([name, member]) => [member, name]));
/** Read by the compiler itself. */
const special = ['id', 'repeat', 'anchor', 'scale'];
/** What every display object starts with. */
const initial: Record<string, string> = { x: '0', y: '0', alpha: '1', visible: 'true', scaleX: '1', scaleY: '1', rotation: '0' };
const placement = new Set(['left', 'right', 'top', 'bottom', 'horizontalCenter', 'verticalCenter', 'percentWidth', 'percentHeight',
  'minWidth', 'maxWidth', 'minHeight', 'maxHeight']);

export function compileSkin(text: string, world: Surroundings): CompiledSkin {
  return new Compiler(world).compile(text);
}

class Compiler {
  private readonly lines: string[] = [];
  /** Members that hold another part, by its id: set once all parts stand. */
  private readonly references: { target: string; id: string; type: string; line: number }[] = [];
  private readonly ids = new Map<string, { variable: string; type: string }>();
  private readonly stateRows: string[] = [];
  private readonly boundRows: string[] = [];
  private readonly uses = new Set<string>();
  private readonly faults: Fault[] = [];
  private readonly warnings: Fault[] = [];
  private states: string[] = [];
  private count = 0;

  constructor(private readonly world: Surroundings) {}

  compile(text: string): CompiledSkin {
    try {
      this.skin(parseXml(text));
    } catch (error) {
      if (!(error instanceof Fault)) throw error;
      this.faults.push(error);
    }
    this.faults.sort((a, b) => a.line - b.line);
    return { code: this.lines.join('\n'), uses: [...this.uses], faults: this.faults, warnings: this.warnings };
  }

  private fault(line: number, message: string): void {
    this.faults.push(new Fault(line, message));
  }

  private skin(root: Element): void {
    if (root.tag !== 'Skin') throw new Fault(root.line, `a skin's outermost element is <Skin>, not <${root.tag}>`);
    this.states = root.attributes.find(one => one.name === 'states')?.value.split(/[\s,]+/) ?? [];
    const own = new Set([...this.world.classes.all].flatMap(one => one.states));
    this.states.push(...own);
    const size: string[] = [];
    const rest = root.attributes.filter(({ name, value, line }) => {
      if (name !== 'w' && name !== 'h') return name !== 'states';
      const code = script(value, { is: 'number' }, this.world);
      if (typeof code === 'string') size.push(`${short[name]}: ${code}`);
      else this.fault(line, `${name} of a skin is ${value}, but takes a number`);
      return false;
    });
    this.attributes({ ...root, tag: 'Component', attributes: rest }, 'host');
    const roots = root.children.flatMap(one => this.element(one));
    const parts = [...this.ids].map(([id, { variable }]) => `${key(id)}: ${variable}`);
    const fields = [`roots: [${roots.join(', ')}]`, `parts: { ${parts.join(', ')} }`, ...size];
    if (this.stateRows.length) fields.push(`states: [\n    ${this.stateRows.join(',\n    ')}\n  ]`);
    if (this.boundRows.length) fields.push(`bound: [${this.boundRows.join(', ')}]`);
    this.lines.push(...this.references.map(one => this.reference(one)), `return { ${fields.join(', ')} };`);
  }

  private reference({ target, id, type, line }: Compiler['references'][number]): string {
    const part = this.ids.get(id);
    if (!part) this.fault(line, `there is no part ${id} in this skin.${hint(id, this.ids.keys())}`);
    else if (!this.world.classes.descends(part.type, type)) this.fault(line, `${id} is a <${part.type}>, but a ${type} is needed here`);
    return `${target} = ${part?.variable};`;
  }

  /** Builds an element, as often as it says, and answers the variables of the parts. */
  private element(element: Element): string[] {
    const repeat = element.attributes.find(one => one.name === 'repeat');
    if (!repeat) return this.part(element);
    const words = repeat.value.split(/[\s,]+/).flatMap(word => {
      const [, from, to] = /^(\d+)-(\d+)$/.exec(word) ?? [];
      return from ? Array.from({ length: Number(to) - Number(from) + 1 }, (_, i) => String(Number(from) + i)) : word;
    });
    return words.flatMap(word => this.part(filled(element, word)));
  }

  private part(element: Element): string[] {
    const { tag, line } = element;
    const { classes } = this.world;
    const info = classes.get(tag);
    if (!info || info.abstract || !classes.descends(tag, 'DisplayObject')) {
      this.fault(line, `there is no component <${tag}>.${hint(tag, classes.components.map(one => one.name))}`);
      return [];
    }
    const variable = `p${++this.count}`;
    const known = this.world.imports(tag);
    if (known) this.uses.add(tag);
    this.lines.push(`const ${variable} = ${known ? `new ${tag}()` : `create(${quoted(tag)})`};`);
    const id = element.attributes.find(one => one.name === 'id');
    if (id) this.name(id, variable, tag);
    const themed = element.attributes.some(one => one.name === 'skin') ? undefined : this.themeSkin(tag);
    if (themed) this.lines.push(`${variable}.skinName = ${quoted(themed)};`);
    this.attributes(element, variable);
    this.children(element, variable);
    return [variable];
  }

  private name({ value, line }: Attribute, variable: string, type: string): void {
    if (!/^[\w$]+$/.test(value)) this.fault(line, `id="${value}": an id is letters, digits and _`);
    if (this.ids.has(value)) this.fault(line, `the id ${value} stands twice; parts that are only looked up in their group take name="${value}"`);
    this.ids.set(value, { variable, type });
  }

  /** The theme's skin for a class that names none itself. */
  private themeSkin(tag: string): string | undefined {
    for (const one of this.world.classes.chain(tag)) {
      if (one.skins.length) return undefined;
      if (this.world.componentSkins[one.name]) return this.world.componentSkins[one.name];
    }
    return undefined;
  }

  private children({ tag, line, children }: Element, variable: string): void {
    if (!children.length) return;
    const { classes } = this.world;
    const inner = children.flatMap(one => this.element(one));
    if (classes.members(tag).has('viewport')) {
      if (inner.length > 1) this.fault(line, `<${tag}> scrolls one part: put these into a <Group>`);
      this.lines.push(`${variable}.viewport = ${inner[0]};`);
    } else if (classes.descends(tag, 'Group')) {
      this.lines.push(...inner.map(one => `${variable}.addChild(${one});`));
    } else {
      this.fault(children[0].line, `<${tag}> holds no parts`);
    }
  }

  // ---- attributes

  private attributes(element: Element, variable: string): void {
    const members = this.world.classes.members(element.tag);
    const placed: string[] = [];
    const byState = new Map<string, string[]>();
    // The skin first: what is set next may belong to its parts.
    const inOrder = element.attributes.toSorted((a, b) => Number(b.name === 'skin') - Number(a.name === 'skin'));
    for (const one of inOrder) {
      if (one.name === 'id' || one.name === 'repeat') continue;
      const [name, ...states] = one.name.split('.');
      this.checkStates(states, one.line);
      for (const [member, code] of this.values(element, members, name, one, variable)) {
        if (states.length) byState.set(member, [...byState.get(member) ?? [], ...states.map(state => `${key(state)}: ${code}`)]);
        else if (placement.has(member)) placed.push(`${member}: ${code}`);
        else if (initial[member] !== code) this.lines.push(`${variable}.${member} = ${code};`);
      }
    }
    if (placed.length) this.lines.push(`${variable}.placement = { ${placed.join(', ')} };`);
    for (const [member, values] of byState) this.stateRow(element, variable, member, values);
  }

  private checkStates(states: string[], line: number): void {
    for (const one of states) {
      if (!this.states.includes(one)) this.fault(line, `there is no state ${one} here: name it in <Skin states="…">.${hint(one, this.states)}`);
    }
  }

  /** A member whose value depends on states; `visible.selected="true"` alone hides the part in all others. */
  private stateRow({ attributes }: Element, variable: string, member: string, values: string[]): void {
    const given = attributes.some(one => (short[one.name] ?? one.name) === member);
    let plain = `${variable}.${member}`;
    if (!given && member === 'visible' && values[0].endsWith('true')) {
      this.lines.push(`${plain} = false;`);
      plain = 'false';
    } else if (!given && (member === 'width' || member === 'height')) {
      plain = 'NaN';
    }
    this.stateRows.push(`[${variable}, ${quoted(member)}, ${plain}, { ${values.join(', ')} }]`);
  }

  /** The members that an attribute sets, with the script of their values. */
  private values(element: Element, members: Map<string, Member>, name: string, { value, line }: Attribute, variable: string): [string, string][] {
    if (name === 'scale') return ['scaleX', 'scaleY'].flatMap(one => this.value(element, members, one, value, line, variable));
    if (name === 'anchor') return this.anchor(element, value, line);
    if ((name === 'w' || name === 'h') && value.endsWith('%')) {
      return this.value(element, members, name === 'w' ? 'percentWidth' : 'percentHeight', value.slice(0, -1), line, variable);
    }
    if (long.has(name)) {
      this.fault(line, `${name} is written ${long.get(name)}`);
      return [];
    }
    return this.value(element, members, short[name] ?? name, value, line, variable);
  }

  private value({ tag }: Element, members: Map<string, Member>, member: string, value: string, line: number, variable: string): [string, string][] {
    const kind = members.get(member)?.kind;
    if (!kind) {
      const names = [...members].flatMap(([name, one]) => one.kind ? long.get(name) ?? name : []);
      const why = members.has(member) ? `${member} of <${tag}> can't be set in a skin` : `<${tag}> has no ${long.get(member) ?? member}`;
      this.fault(line, `${why}.${hint(member, [...names, ...special])}`);
      return [];
    }
    const bound = /^\{([\w.]+)\}$/.exec(value);
    if (bound) {
      this.boundRows.push(`[${variable}, ${quoted(member)}, ${bound[1].split('.').map(quoted).join(', ')}]`);
      return [];
    }
    return this.ofKind(kind, tag, member, value, line, variable);
  }

  private ofKind(kind: Kind, tag: string, member: string, value: string, line: number, variable: string): [string, string][] {
    if (kind.is === 'part') {
      this.references.push({ target: `${variable}.${member}`, id: value, type: kind.type, line });
      return [];
    }
    if (kind.is === 'layout') return this.layout(value, line);
    if (kind.is === 'class') return [[member, `component(${quoted(value)})`]];
    if (kind.is === 'picture' && !isKnownPicture(value, this.world)) {
      this.warnings.push(new Fault(line, `there is no picture ${value}.${hint(value, this.world.pictures!)}`));
    }
    const code = script(value, kind, this.world);
    if (typeof code === 'string') return [[member, code]];
    this.fault(line, `${long.get(member) ?? member} of <${tag}> is "${value}", but takes ${code.wanted}`);
    return [];
  }

  private layout(value: string, line: number): [string, string][] {
    const { type, members } = layoutScript(value, this.world.classes, this.world, line);
    this.uses.add(type);
    const variable = `l${++this.count}`;
    this.lines.push(`const ${variable} = new ${type}();`, ...members.map(([name, code]) => `${variable}.${name} = ${code};`));
    return [['layout', variable]];
  }

  /** "center", or a point in own pixels. */
  private anchor({ attributes }: Element, value: string, line: number): [string, string][] {
    const size = (name: string) => Number(attributes.find(one => one.name === name)?.value);
    const [x, y = x] = value === 'center' ? [size('w') / 2, size('h') / 2] : value.split(/[\s,]+/).map(Number);
    if (x === x && y === y) return [['anchorOffsetX', String(x)], ['anchorOffsetY', String(y)]];
    this.fault(line, value === 'center' ? 'anchor="center" needs w and h in numbers' : `anchor is "${value}", but takes center or two numbers`);
    return [];
  }
}

/** A copy of a repeated element, with the word of its turn wherever it says $. */
function filled(element: Element, word: string): Element {
  const attributes = element.attributes.filter(one => one.name !== 'repeat');
  return {
    ...element,
    attributes: attributes.map(one => ({ ...one, value: one.value.replaceAll('$', () => word) })),
    children: element.children.map(one => one.attributes.some(a => a.name === 'repeat') ? one : filled(one, word)),
  };
}

const key = (name: string) => /^[a-z_$][\w$]*$/i.test(name) ? name : quoted(name);
