/** Makes the theme script: all skins, the text styles, and the skins of components that name none. */
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { basename, relative, resolve } from 'node:path';
import { Classes } from './classes.ts';
import { type CompiledSkin, compileSkin, type World } from './compile.ts';
import { Fault, hint } from './faults.ts';
import { script } from './values.ts';

/** `default.thm.json`. */
interface Theme {
  /** The skins of the engine's components that name none, by class. */
  skins: Record<string, string>;
  /** Text styles by name: what each sets of a label. */
  styles: Record<string, Record<string, unknown>>;
}

export interface CompiledTheme {
  code: string;
  /** "file:line: what is wrong". */
  faults: string[];
  warnings: string[];
}

/** What a page in development reports when it meets a faulty skin. */
export const faultNotice = 'skins:fault';

interface Skin extends CompiledSkin {
  name: string;
  /** Relative to the project. */
  file: string;
  text: string;
}

/** Compiles the theme of a project again and again: only what has changed since. */
export class ThemeCompiler {
  private readonly classes = new Classes();
  private readonly kept = new Map<string, Skin>();
  /** What the kept skins were checked against. */
  private checkedAgainst = '';
  private faults: string[] = [];
  /** What the skins are checked against now. */
  world!: World;

  constructor(private readonly root: string, private readonly sources = ['src'], private readonly resources = 'resource') {}

  compile(): CompiledTheme {
    this.faults = [];
    const files = this.files(`${this.resources}/eui_skins`, '.xml');
    const classesChanged = this.classes.read(this.sources.flatMap(one => this.files(one, '.ts')).filter(one => !/\.(test|d)\.ts$/.test(one)));
    const { skins = {}, styles = {} } = this.json<Theme>('default.thm.json') ?? {};
    const names = [files.map(nameOf), Object.keys(styles), this.pictures()];
    const against = JSON.stringify([names, skins]);
    if (classesChanged || against !== this.checkedAgainst) this.kept.clear();
    this.checkedAgainst = against;

    const [skinNames, styleNames, pictures] = names.map(one => one && new Set(one));
    const world = this.world = {
      skins: skinNames!, styles: styleNames!, pictures, classes: this.classes, componentSkins: skins, hosts: this.hosts(skins),
      imports: name => !!this.classes.get(name)?.file.path.startsWith(resolve(this.root, 'src/engine')),
    };
    const compiled = files.map(file => this.skin(file, world));
    this.checkNames(compiled);
    const code = this.script(compiled, this.componentSkins(skins, world), this.styles(styles, world));
    return { code, faults: [...this.faults, ...compiled.flatMap(one => told(one, one.faults))], warnings: compiled.flatMap(one => told(one, one.warnings)) };
  }

  private files(folder: string, ending: string): string[] {
    const names = readdirSync(resolve(this.root, folder), { recursive: true, encoding: 'utf8' });
    return names.filter(name => name.endsWith(ending)).sort().map(name => resolve(this.root, folder, name));
  }

  private json<T>(name: string): T | undefined {
    const file = resolve(this.root, this.resources, name);
    if (!existsSync(file)) return undefined;
    try {
      return JSON.parse(readFileSync(file, 'utf8'));
    } catch (error) {
      this.faults.push(`${relative(this.root, file)}:1: ${(error as Error).message}`);
      return undefined;
    }
  }

  private pictures(): string[] | undefined {
    const table = this.json<{ resources: Record<string, { frames?: string[] }> }>('default.res.json');
    return table && Object.entries(table.resources).flatMap(([key, { frames = [] }]) => [key, ...frames]);
  }

  /** Which classes take a skin, by its name. */
  private hosts(componentSkins: Theme['skins']): Map<string, string[]> {
    const hosts = new Map<string, string[]>();
    const pairs = [...this.classes.all].flatMap(one => one.skins.map(skin => [one.name, skin]));
    for (const [name, skin] of [...pairs, ...Object.entries(componentSkins)]) hosts.set(skin, [...hosts.get(skin) ?? [], name]);
    return hosts;
  }

  private skin(path: string, world: World): Skin {
    const text = readFileSync(path, 'utf8');
    const name = nameOf(path);
    let skin = this.kept.get(path);
    if (skin?.text !== text) this.kept.set(path, skin = { name, file: relative(this.root, path), text, ...compileSkin(name, text, world) });
    return skin;
  }

  /** Skins are known by their names alone, whatever their folder. */
  private checkNames(skins: Skin[]): void {
    const seen = new Map<string, string>();
    for (const { name, file } of skins) {
      if (seen.has(name)) this.faults.push(`${file}:1: ${seen.get(name)} has the same name`);
      seen.set(name, file);
    }
  }

  // ---- the theme file

  private themeFault(key: string, message: string): void {
    const file = resolve(this.root, this.resources, 'default.thm.json');
    const line = readFileSync(file, 'utf8').split('\n').findIndex(one => one.includes(`"${key}"`)) + 1;
    this.faults.push(`${relative(this.root, file)}:${line}: ${message}`);
  }

  private componentSkins(skins: Theme['skins'], world: World): [string, string][] {
    return Object.entries(skins).filter(([name, skin]) => {
      if (!world.imports(name)) this.themeFault(name, `the engine has no component ${name}`);
      else if (!world.skins.has(skin)) this.themeFault(name, `there is no skin ${skin}.${hint(skin, world.skins)}`);
      else return true;
      return false;
    });
  }

  private styles(styles: Theme['styles'], world: World): string[] {
    const members = this.classes.members('TextSettings');
    return Object.entries(styles).map(([name, row]) => {
      const fields = Object.entries(row).map(([field, value]) => {
        const kind = members.get(field)?.kind;
        if (!kind) this.themeFault(name, `the text style ${name} sets ${field}, which labels don't have.${hint(field, members.keys())}`);
        const code = script(String(value), kind ?? { is: 'any' }, world);
        if (typeof code === 'string') return `${field}: ${code}`;
        this.themeFault(name, `${field} of the text style ${name} is "${value}", but takes ${code.wanted}`);
        return '';
      });
      return `${JSON.stringify(name)}: { ${fields.filter(one => one).join(', ')} }`;
    });
  }

  private script(skins: Skin[], componentSkins: [string, string][], styles: string[]): string {
    const from = (path: string) => JSON.stringify(resolve(this.root, 'src/engine', path));
    const classes = new Set([...skins.flatMap(one => one.uses), ...componentSkins.map(([name]) => name)]);
    return [
      `import { addComponentSkins, addSkins, component } from ${from('ui/skins.ts')};`,
      `import { addTextStyles } from ${from('text/styles.ts')};`,
      ...[...classes].map(name => `import { ${name} } from ${JSON.stringify(this.classes.get(name)!.file.path)};`),
      `addTextStyles({\n  ${styles.join(',\n  ')}\n});`,
      'addSkins({',
      ...skins.map(one => `// ${one.file}\n"${one.name}": host => {\n${body(one)}\n},`),
      '});',
      `addComponentSkins([${componentSkins.map(([name, skin]) => `[${name}, "${skin}"]`).join(', ')}]);`,
    ].join('\n');
  }
}

const nameOf = (path: string) => basename(path, '.xml');

const told = ({ file }: Skin, faults: Fault[]) => faults.map(({ line, message }) => `${file}:${line}: ${message}`);

/** A faulty skin says so when a component asks for it: the others can be worked with meanwhile. */
function body(skin: Skin): string {
  if (!skin.faults.length) return skin.code;
  const message = JSON.stringify(told(skin, skin.faults).join('\n'));
  return `import.meta.hot?.send("${faultNotice}", ${message});\nthrow new Error(${message});`;
}
