/** Compiles one skin into the plain calls that build it. */
import type { Classes } from './classes.ts';
import { Fault, hint } from './faults.ts';
import { Parts } from './parts.ts';
import { repeated } from './repeat.ts';
import { layoutScript, type Names, script, warningOf } from './values.ts';
import { type Attribute, type Element, parseXml } from './xml.ts';

/** What a skin is checked against. */
export interface World extends Names {
  classes: Classes;
  /** The skins of components that name none, by class. */
  componentSkins: Record<string, string>;
  /** The classes that take a skin, by its name. */
  hosts: Map<string, string[]>;
  /** Whether the script can import a class; others are asked for by name when the skin is built. */
  imports(className: string): boolean;
}

/**
 * When `faults` isn't empty, the code may be cut short or hold gaps such as an empty variable, so
 * look at them before the code is used.
 */
export interface CompiledSkin {
  /**
   * The body of a function: statements, then one `return` of the roots, parts and size. It counts
   * on `component` being in scope, and on `host` for what the root element sets.
   */
  code: string;
  /** The classes that the script imports. */
  uses: string[];
  faults: Fault[];
  /**
   * A warning alone doesn't keep its value out of the code.
   */
  warnings: Fault[];
}

/** The one way to write the members that nearly every part sets. */
const short: Record<string, string> = {
  w: 'width', h: 'height', cx: 'horizontalCenter', cy: 'verticalCenter', skin: 'skinName', grid: 'scale9Grid',
};
/**
 * The way back, from `width` to `w`: long forms are refused with it, and hints name members as a
 * skin has to write them.
 */
const long = new Map(Object.entries(short).map(([name, member]) => [member, name]));
/**
 * Without a state, these are gathered into one `placement` object per part instead of being
 * assigned one by one. `w="50%"` ends up here too, as `percentWidth`.
 */
const placement = new Set(['left', 'right', 'top', 'bottom', 'horizontalCenter', 'verticalCenter', 'percentWidth', 'percentHeight',
  'minWidth', 'maxWidth', 'minHeight', 'maxHeight']);

/** `{data.name}`: the value of a member of the component. */
const followed = /^\{([a-z_][\w.]*)\}$/i;

/** What an attribute sets: members and the script of their values. */
type Settings = [member: string, code: string][];

export function compileSkin(name: string, text: string, world: World): CompiledSkin {
  const compiler = new Compiler(name, world);
  try {
    compiler.skin(parseXml(text));
  } catch (error) {
    // A thrown Fault ends this skin where it stands and is told with those found before it. Any
    // other error goes on to the caller.
    if (!(error instanceof Fault)) throw error;
    compiler.faults.push(error);
  }
  const { lines, uses, faults, warnings } = compiler;
  // References and the needs of the hosts are checked after the elements, so faults are found out
  // of line order and sorted here.
  return { code: lines.join('\n'), uses: [...uses], faults: faults.sort((a, b) => a.line - b.line), warnings };
}

/**
 * Walks the elements from the outside in and writes statements to `lines` as it goes, while ids
 * and references wait in `parts`, and states and followed members in rows for the final `return`.
 * Each skin needs an instance of its own, as these lists and the counter of variables are never
 * reset.
 */
class Compiler {
  readonly lines: string[] = [];
  readonly uses = new Set<string>();
  readonly faults: Fault[] = [];
  readonly warnings: Fault[] = [];
  private readonly parts: Parts;
  private readonly stateRows: string[] = [];
  private readonly boundRows: string[] = [];
  /** The classes that take this skin. */
  private readonly hosts: string[];
  /** Those that may be named here. */
  private states: string[] = [];
  private count = 0;

  constructor(name: string, private readonly world: World) {
    this.hosts = world.hosts.get(name) ?? ['Component'];
    // Parts writes into this same array, so it must not be replaced by another one.
    this.parts = new Parts(world.classes, this.faults);
  }

  /** Repeated parts repeat their faults: each is told once. */
  private fault(line: number, message: string): void {
    if (!this.faults.some(one => one.line === line && one.message === message)) this.faults.push(new Fault(line, message));
  }

  skin(root: Element): void {
    if (root.tag !== 'Skin') throw new Fault(root.line, `a skin's outermost element is <Skin>, not <${root.tag}>`);
    // Blanks and commas both divide: `states="up, down"` gives `up` and `down`. The states of all
    // classes that were read are allowed besides these, not just those of the hosts.
    const given = root.attributes.find(one => one.name === 'states')?.value.split(/[\s,]+/) ?? [];
    this.states = [...given, ...[...this.world.classes.all].flatMap(one => one.states)];
    const size = root.attributes.filter(one => one.name === 'w' || one.name === 'h');
    const attributes = root.attributes.filter(one => one.name !== 'states' && !size.includes(one));
    // The root stands for the component itself: its attributes are checked as those of the first
    // host and set on the variable `host`. `w` and `h` are left out, since they go into the
    // returned object.
    this.attributes({ ...root, tag: this.hosts[0], attributes }, 'host');
    const roots = root.children.flatMap(one => this.element(one));
    // This must follow the elements, which gather the ids and references. It also puts the
    // assignments behind every `const`, so a part can refer to one that is written further down.
    // The getter reports faults while it is read, so read it just once.
    this.lines.push(...this.parts.settings);
    for (const one of this.hosts) this.parts.check(one, root.line);

    // A skin of 400 by 300 with one label of id `title` ends in `return { roots: [p1], parts: {
    // title: p1 }, width: 400, height: 300 };`.
    const fields = [`roots: [${roots.join(', ')}]`, `parts: ${this.parts.script}`, ...size.map(one => this.size(one))];
    if (this.stateRows.length) fields.push(`states: [\n  ${this.stateRows.join(',\n  ')},\n]`);
    if (this.boundRows.length) fields.push(`bound: [${this.boundRows.join(', ')}]`);
    this.lines.push(`return { ${fields.join(', ')} };`);
  }

  private size({ name, value, line }: Attribute): string {
    // Zero and an empty text fail here as well as "50%", which is NaN.
    if (!Number(value)) this.fault(line, `${name} of a skin is "${value}", but takes a number`);
    return `${short[name]}: ${Number(value)}`;
  }

  // ---- elements

  /** Builds an element, as often as it says, and answers the variables of the parts. */
  private element(element: Element): string[] {
    return repeated(element).flatMap(one => this.part(one));
  }

  private part(element: Element): string[] {
    const { tag, line, attributes } = element;
    const { classes } = this.world;
    const id = attributes.find(one => one.name === 'id');
    if (!classes.isComponent(tag)) {
      const names = [...classes.all].map(one => one.name).filter(name => classes.isComponent(name));
      this.fault(line, `there is no component <${tag}>.${hint(tag, names)}`);
      // The id is kept without a type, so that references to it and hosts that need it don't add
      // faults of their own. The children of an unknown tag aren't looked at.
      if (id) this.parts.add(id.value, { variable: '', line: id.line });
      return [];
    }
    const variable = this.make(tag, line);
    if (id) this.parts.add(id.value, { variable, type: tag, line: id.line });
    const skin = attributes.some(one => one.name === 'skin') ? undefined : this.themeSkin(tag);
    // Written ahead of the attributes, so that what they set stands over the theme's skin.
    if (skin) this.lines.push(`${variable}.skinName = "${skin}";`);
    this.attributes(element, variable);
    this.children(element, variable);
    return [variable];
  }

  /** A new object of a class, in a variable of its own. */
  private make(className: string, line: number): string {
    const variable = `p${++this.count}`;
    this.lines.push(`const ${variable} = new ${this.classNamed(className, line)}();`);
    return variable;
  }

  /**
   * Answers the script for a class: its plain name if it can be imported, which also enters it in
   * `uses`, or else a call that looks it up by name.
   */
  private classNamed(name: string, line: number): string {
    const { classes } = this.world;
    if (this.world.imports(name)) {
      this.uses.add(name);
      return name;
    }
    if (!classes.get(name)) this.fault(line, `there is no class ${name}.${hint(name, [...classes.all].map(one => one.name))}`);
    else if (!classes.isThere(name, this.hosts.filter(one => !this.world.imports(one)))) {
      this.fault(line, `${name} must be exported by the index.ts of its room, or by its screens.ts if only these use it`);
    }
    // The outer parentheses matter after `new`: without them `component` itself would be
    // constructed, instead of the class that it answers.
    return `(component("${name}"))`;
  }

  /** The theme's skin for a class that names none itself. */
  private themeSkin(tag: string): string | undefined {
    // Goes from the class upwards, and the nearest answer wins. A class with skins of its own ends
    // the search, even if the theme has a skin for one further up.
    for (const one of this.world.classes.chain(tag)) {
      if (one.skins.length) return undefined;
      if (this.world.componentSkins[one.name]) return this.world.componentSkins[one.name];
    }
    return undefined;
  }

  private children({ tag, children }: Element, variable: string): void {
    if (!children.length) return;
    const { classes } = this.world;
    // Children are built before it is known whether the tag may hold them, so the faults inside
    // them are told in any case.
    const inner = children.flatMap(one => this.element(one));
    const viewport = classes.members(tag).get('viewport')?.kind;
    if (viewport?.is === 'part') {
      const wrong = children.find((one, i) => i > 0 || !classes.descends(one.tag, viewport.type));
      if (wrong) this.fault(wrong.line, `<${tag}> scrolls one <${viewport.type}>: put what it shall hold into that`);
      this.lines.push(`${variable}.viewport = ${inner[0]};`);
    } else if (classes.descends(tag, 'Group')) {
      this.lines.push(...inner.map(one => `${variable}.addChild(${one});`));
    } else {
      this.fault(children[0].line, `<${tag}> can't hold parts`);
    }
  }

  // ---- attributes

  private attributes(element: Element, variable: string): void {
    const placed: string[] = [];
    const byState = new Map<string, string[]>();
    // A skin and a text style come first: what else is set stands over them.
    const isLook = ({ name }: Attribute) => Number(name === 'skin' || name === 'style');
    // The sort is stable and works on a copy: apart from `skin` and `style`, attributes keep the
    // order in which they are written.
    for (const one of element.attributes.toSorted((a, b) => isLook(b) - isLook(a))) {
      if (one.name === 'id') continue;
      // `x.up.down="5"` gives `x` one value for both states; `x.up` and `x.down` written apart are
      // joined into one row below.
      const [name, ...states] = one.name.split('.');
      if (states.length) this.checkStates(element, one, states);
      for (const [member, code] of this.settings(element, { ...one, name }, variable)) {
        if (states.length) byState.set(member, [...byState.get(member) ?? [], ...states.map(state => `${key(state)}: ${code}`)]);
        else if (placement.has(member)) placed.push(`${member}: ${code}`);
        else this.lines.push(`${variable}.${member} = ${code};`);
      }
    }
    if (placed.length) this.lines.push(`${variable}.placement = { ${placed.join(', ')} };`);
    for (const [member, values] of byState) this.stateRow(element, variable, member, values);
  }

  private checkStates({ attributes }: Element, { name, value, line }: Attribute, states: string[]): void {
    for (const one of states) {
      if (!this.states.includes(one)) this.fault(line, `there is no state ${one}: name it in <Skin states="…">.${hint(one, this.states)}`);
    }
    // States and a followed member would both write the same value, so neither the plain attribute
    // nor the one with states may follow.
    const plain = name.split('.')[0];
    const follows = [value, attributes.find(one => one.name === plain)?.value ?? ''].some(one => followed.test(one));
    if (follows) this.fault(line, `${plain} follows a member of the component, so it can't depend on states as well`);
  }

  /** A member whose value depends on states; `visible.selected="true"` alone hides the part in all others. */
  private stateRow({ attributes }: Element, variable: string, member: string, values: string[]): void {
    // `w` counts as `width` here. If the member isn't given, its plain value is what the part
    // holds once the statements above the `return` have run, apart from the two cases below.
    const given = attributes.some(one => (short[one.name] ?? one.name) === member);
    let plain = `${variable}.${member}`;
    // The first state decides: `visible.selected="true"` on p1 writes `p1.visible = false;` and
    // the row `[p1, "visible", false, { selected: true }]`.
    if (!given && member === 'visible' && values[0].endsWith('true')) {
      this.lines.push(`${plain} = false;`);
      plain = 'false';
    } else if (!given && (member === 'width' || member === 'height')) {
      // Without `w` or `h` the row gets NaN, not the number that the member happens to answer at
      // that moment.
      plain = 'NaN';
    }
    this.stateRows.push(`[${variable}, "${member}", ${plain}, { ${values.join(', ')} }]`);
  }

  /** What an attribute sets, short forms spelled out. */
  private settings(element: Element, attribute: Attribute, variable: string): Settings {
    const { name, value, line } = attribute;
    const set = (member: string, text = value) => this.setting(element.tag, member, { name, value: text, line }, variable);
    if (name === 'scale') return [...set('scaleX'), ...set('scaleY')];
    if (name === 'anchor') return this.anchor(element, attribute);
    // "50%" becomes `percentWidth` or `percentHeight` with "50". Under other names a percent sign
    // stays in the value.
    if (/^[wh]$/.test(name) && value.endsWith('%')) return set(name === 'w' ? 'percentWidth' : 'percentHeight', value.slice(0, -1));
    if (!long.has(name)) return set(short[name] ?? name);
    this.fault(line, `${name} is written ${long.get(name)}`);
    return [];
  }

  private setting(tag: string, member: string, { name, value, line }: Attribute, variable: string): Settings {
    // An unknown member is treated like a private one, so both are told as missing, while getters,
    // methods and readonly members are told as not settable.
    const { kind, hidden, readonly } = this.world.classes.members(tag).get(member) ?? { hidden: true };
    if (!kind || hidden || readonly) {
      this.fault(line, `${hidden ? `<${tag}> has no ${name}` : `${name} of <${tag}> can't be set`}.${this.memberHint(tag, name)}`);
      return [];
    }
    const path = followed.exec(value)?.[1].split('.');
    if (path) {
      // `{data.name}` becomes the path `data`, `name` and goes into a row. No statement is
      // written, hence the empty answer.
      this.follow(variable, member, path, line);
      return [];
    }
    // Only a letter or underscore after the brace counts, so "{0}" passes as plain text.
    if (/\{\s*[a-z_]/i.test(value)) this.fault(line, `${name} is "${value}", but a {member} stands alone, without other text`);
    if (kind.is === 'part') {
      // The part may not be built yet, so its id is kept and resolved after the elements.
      this.parts.refer({ target: `${variable}.${member}`, id: value, type: kind.type, line });
      return [];
    }
    if (kind.is === 'layout') return this.layout(value, line);
    if (kind.is === 'class') return [[member, this.classNamed(value, line)]];
    const warning = warningOf(value, kind, this.world);
    if (warning) this.warnings.push(new Fault(line, warning));
    const code = script(value, kind, this.world);
    if (typeof code === 'string') return [[member, code]];
    this.fault(line, `${name} of <${tag}> is "${value}", but takes ${code.wanted}`);
    return [];
  }

  /** The member that was meant, or all that the class has beyond those of every display object. */
  private memberHint(tag: string, name: string): string {
    const { classes } = this.world;
    const settable = [...classes.members(tag)].flatMap(([one, { kind, hidden, readonly, declared }]) => {
      return kind && !hidden && !readonly && !declared ? one : [];
    });
    // Names are offered in their short forms, since `settings` refuses the long ones.
    const near = hint(name, settable.map(one => long.get(one) ?? one));
    const own = settable.filter(one => !classes.members('DisplayObject').has(one)).map(one => long.get(one) ?? one);
    return near || own.length && ` It has ${own.join(', ')}.` || '';
  }

  /** A member of the part follows one of the component's. */
  private follow(variable: string, member: string, path: string[], line: number): void {
    for (const host of this.hosts) {
      // This name also stands in when no class takes the skin, so there is nothing to check the
      // path against.
      if (host === 'Component') continue;
      const members = this.world.classes.members(host);
      // Just the first name of the path is checked; what lies behind it isn't.
      const [name] = path;
      if (!members.has(name)) this.fault(line, `${host} has no ${name} to follow.${hint(name, members.keys())}`);
      else if (!members.get(name)!.kind) this.fault(line, `a skin can follow only what is set, not the getter or method ${name} of ${host}`);
    }
    // `text="{data.name}"` on p2 gives `[p2, "text", "data", "name"]`, one row however many hosts
    // there are.
    this.boundRows.push(`[${variable}, "${member}", ${path.map(one => `"${one}"`).join(', ')}]`);
  }

  private layout(value: string, line: number): Settings {
    const layout = layoutScript(value, this.world.classes, this.world);
    if (typeof layout === 'string') {
      this.fault(line, layout);
      return [];
    }
    // The layout is made and filled before its variable is answered, so these lines stand ahead of
    // the one that assigns it.
    const variable = this.make(layout.type, line);
    this.lines.push(...layout.settings.map(([name, code]) => `${variable}.${name} = ${code};`));
    return [['layout', variable]];
  }

  /** "center", or a point in own pixels. */
  private anchor({ attributes }: Element, { value, line }: Attribute): Settings {
    // A missing size gives NaN, and so does one in percent; both lead to the fault below.
    const size = (name: string) => Number(attributes.find(one => one.name === name)?.value);
    // One number serves both ways: "10" means 10, 10. With w="100" h="40", center is 50, 20.
    const [x, y = x] = value === 'center' ? [size('w') / 2, size('h') / 2] : value.split(/[\s,]+/).map(Number);
    // NaN is the one value that doesn't equal itself, so this lets numbers through.
    if (x === x && y === y) return [['anchorOffsetX', String(x)], ['anchorOffsetY', String(y)]];
    this.fault(line, value === 'center' ? 'anchor="center" needs w and h in numbers' : `anchor is "${value}", but takes center or two numbers`);
    return [];
  }
}

/**
 * State names become keys of an object: `selected` stands as it is, while `over-down` needs quotes
 * to be valid script.
 */
const key = (name: string) => /^[a-z_$][\w$]*$/i.test(name) ? name : `"${name}"`;
