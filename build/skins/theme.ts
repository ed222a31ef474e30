/** Makes the theme's scripts: the text styles, one for each skin, and the list of the screens that come when they are asked for. */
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
  /** The text styles, and which skins the engine's components have. */
  theme: string;
  /** By the skin's name. */
  skins: Map<string, string>;
  screens: string;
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

  /**
   * @param pictures names those that skins can show; without them any is taken.
   * @param atOnce is for tests: all skins come with the theme, and all screens with the list.
   */
  compile(pictures?: string[], atOnce = false): CompiledTheme {
    this.faults = [];
    const files = this.files(`${this.resources}/eui_skins`, '.xml');
    const classesChanged = this.classes.read(this.sources.flatMap(one => this.files(one, '.ts')).filter(one => !/\.(test|d)\.ts$/.test(one)));
    const { skins = {}, styles = {} } = this.json<Theme>('default.thm.json') ?? {};
    const names = [files.map(nameOf), Object.keys(styles), pictures];
    const against = JSON.stringify([names, skins]);
    if (classesChanged || against !== this.checkedAgainst) this.kept.clear();
    this.checkedAgainst = against;

    const [skinNames, styleNames, pictureNames] = names.map(one => one && new Set(one));
    const world = this.world = {
      skins: skinNames!, styles: styleNames!, pictures: pictureNames, classes: this.classes, componentSkins: skins, hosts: this.hosts(skins, skinNames!),
      imports: name => !!this.classes.get(name)?.file.path.startsWith(resolve(this.root, 'src/engine')),
    };
    const compiled = files.map(file => this.skin(file, world));
    this.checkNames(compiled);
    this.checkClasses(world);
    return {
      theme: this.themeScript(atOnce ? compiled : [], this.componentSkins(skins, world), this.styles(styles, world)),
      skins: new Map(compiled.map(one => [one.name, this.skinScript([one])])),
      screens: this.screenScript(atOnce),
      faults: [...this.faults, ...compiled.flatMap(one => told(one, one.faults))],
      warnings: compiled.flatMap(one => told(one, one.warnings)),
    };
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

  /** Which classes take a skin, by its name. */
  private hosts(componentSkins: Theme['skins'], names: Set<string>): Map<string, string[]> {
    const hosts = new Map<string, string[]>();
    const pairs = [...this.classes.all].flatMap(one => [...one.skins, ...one.given.filter(name => names.has(name))].map(skin => [one.name, skin]));
    for (const [name, skin] of [...pairs, ...Object.entries(componentSkins)]) hosts.set(skin, [...hosts.get(skin) ?? [], name]);
    return hosts;
  }

  private skin(path: string, world: World): Skin {
    const text = readFileSync(path, 'utf8');
    let skin = this.kept.get(path);
    if (skin?.text === text) return skin;
    const name = nameOf(path);
    skin = { name, file: relative(this.root, path), text, ...compileSkin(name, text, world) };
    this.kept.set(path, skin);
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

  /** The skins that classes name must be there. */
  private checkClasses({ skins }: World): void {
    for (const { file, skins: named } of this.classes.all) {
      for (const one of named) if (one && !skins.has(one)) this.faultAt(file.path, one, `there is no skin ${one}.${hint(one, skins)}`);
    }
  }

  /** A fault in another file than a skin, where a word stands in quotes. */
  private faultAt(path: string, word: string, message: string): void {
    const file = resolve(this.root, this.resources, path);
    const line = readFileSync(file, 'utf8').split('\n').findIndex(one => one.includes(`${word}"`) || one.includes(`${word}'`)) + 1;
    this.faults.push(`${relative(this.root, file)}:${line}: ${message}`);
  }

  // ---- the theme file

  private themeFault(key: string, message: string): void {
    this.faultAt('default.thm.json', key, message);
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

  private themeScript(skins: Skin[], componentSkins: [string, string][], styles: string[]): string {
    return [
      this.skinScript(skins, componentSkins.map(([name]) => name)),
      `import { addComponentSkins } from ${this.engine('ui/skins.ts')};`,
      `import { addTextStyles } from ${this.engine('text/styles.ts')};`,
      `addTextStyles({\n  ${styles.join(',\n  ')}\n});`,
      `addComponentSkins([${componentSkins.map(([name, skin]) => `[${name}, "${skin}"]`).join(', ')}]);`,
    ].join('\n');
  }

  /** Makes skins known; imports some classes besides those that they use. */
  private skinScript(skins: Skin[], more: string[] = []): string {
    const classes = new Set([...skins.flatMap(one => one.uses), ...more]);
    return [
      `import { addSkins, component } from ${this.engine('ui/skins.ts')};`,
      ...[...classes].map(name => `import { ${name} } from ${JSON.stringify(this.classes.get(name)!.file.path)};`),
      'addSkins({',
      ...skins.map(one => `// ${one.file}\n"${one.name}": host => {\n${body(one)}\n},`),
      '});',
    ].join('\n');
  }

  /** The classes behind each room's door, with the way to fetch them; at once: the rooms' screens themselves. */
  private screenScript(atOnce: boolean): string {
    const doors = this.classes.doors.map(({ path, classes }) => ({ path: JSON.stringify(path), classes: JSON.stringify(classes) }));
    if (!atOnce) return `export const doors = [\n${doors.map(one => `[${one.classes}, () => import(${one.path})],\n`).join('')}];\nexport const rooms = [];`;
    return [
      ...doors.map(({ path }, index) => `import * as room${index} from ${path};`),
      `export const doors = [];\nexport const rooms = [${doors.map((_, index) => `room${index}`).join(', ')}];`,
    ].join('\n');
  }

  private engine(path: string): string {
    return JSON.stringify(resolve(this.root, 'src/engine', path));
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
