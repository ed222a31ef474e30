/** Makes the theme script: all skins, the text styles, and the skins of components that name none. */
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { basename, relative, resolve } from 'node:path';
import { Classes } from './classes.ts';
import { type CompiledSkin, compileSkin, type Surroundings } from './compile.ts';
import { Fault } from './faults.ts';

/** `default.thm.json`. */
interface Theme {
  /** The skins of components that name none, by class. */
  skins: Record<string, string>;
  /** Text styles by name. */
  styles: Record<string, object>;
}

export interface CompiledTheme {
  code: string;
  /** "file:line: what is wrong". */
  faults: string[];
  warnings: string[];
}

interface Kept {
  text: string;
  skin: CompiledSkin;
}

/** Compiles the theme of a project folder, again and again: only what has changed since. */
export class ThemeCompiler {
  private readonly skins = new Map<string, Kept>();
  /** What the kept skins were checked against. */
  private checkedAgainst = '';
  private readonly classes = new Classes();

  constructor(private readonly root: string) {}

  get skinFiles(): string[] {
    return this.files('resource/eui_skins', '.xml');
  }

  private files(folder: string, ending: string): string[] {
    const names = readdirSync(resolve(this.root, folder), { recursive: true, encoding: 'utf8' });
    return names.filter(name => name.endsWith(ending)).sort().map(name => resolve(this.root, folder, name));
  }

  compile(): CompiledTheme {
    const files = new Map(this.skinFiles.map(file => [basename(file, '.xml'), file]));
    const theme = this.json<Theme>('default.thm.json') ?? { skins: {}, styles: {} };
    const names = { skins: [...files.keys()], styles: Object.keys(theme.styles), pictures: this.pictures() };
    const classesChanged = this.classes.read(this.files('src', '.ts').filter(name => !/\.(test|d)\.ts$/.test(name)));
    const against = JSON.stringify([names, theme.skins]);
    if (classesChanged || against !== this.checkedAgainst) this.skins.clear();
    this.checkedAgainst = against;
    const engine = resolve(this.root, 'src/engine');
    const world: Surroundings = {
      skins: new Set(names.skins), styles: new Set(names.styles), pictures: names.pictures && new Set(names.pictures),
      classes: this.classes, componentSkins: theme.skins,
      imports: name => !!this.classes.get(name)?.file.path.startsWith(engine),
    };
    const compiled = [...files].map(([name, file]) => ({ name, file: relative(this.root, file), ...this.skin(file, world) }));
    const told = (pick: (one: CompiledSkin) => Fault[]) =>
      compiled.flatMap(one => pick(one).map(({ line, message }) => `${one.file}:${line}: ${message}`));
    return { code: this.script(compiled, theme), faults: [...this.doubles(), ...told(one => one.faults)], warnings: told(one => one.warnings) };
  }

  private skin(file: string, world: Surroundings): CompiledSkin {
    const text = readFileSync(file, 'utf8');
    let kept = this.skins.get(file);
    if (kept?.text !== text) this.skins.set(file, kept = { text, skin: compileSkin(text, world) });
    return kept.skin;
  }

  /** Skins are known by their file's name alone. */
  private doubles(): string[] {
    const seen = new Map<string, string>();
    return this.skinFiles.flatMap(file => {
      const name = basename(file);
      const before = seen.get(name);
      seen.set(name, relative(this.root, file));
      return before ? `${relative(this.root, file)}:1: ${before} has the same name` : [];
    });
  }

  private json<T>(name: string): T | undefined {
    const file = resolve(this.root, 'resource', name);
    return existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : undefined;
  }

  private pictures(): string[] | undefined {
    const table = this.json<{ resources: Record<string, { frames?: string[] }> }>('default.res.json');
    return table && Object.entries(table.resources).flatMap(([key, { frames = [] }]) => [key, ...frames]);
  }

  private script(skins: (CompiledSkin & { name: string; file: string })[], theme: Theme): string {
    const engine = (path: string) => JSON.stringify(resolve(this.root, 'src/engine', path));
    const classes = new Set([...skins.flatMap(one => one.uses), ...Object.keys(theme.skins)]);
    const imports = [...classes].flatMap(name => {
      const info = this.classes.get(name);
      return info ? `import { ${name} } from ${JSON.stringify(info.file.path)};` : [];
    });
    return [
      `import { addComponentSkins, addSkins, component, create } from ${engine('ui/skins.ts')};`,
      ...imports,
      ...skins.map(one => `// ${one.file}\nconst skin_${one.name} = host => {\n  ${body(one)}\n};`),
      `addSkins({ ${skins.map(one => `${one.name}: skin_${one.name}`).join(', ')} });`,
      `addComponentSkins([${Object.entries(theme.skins).map(([name, skin]) => `[${name}, ${JSON.stringify(skin)}]`).join(', ')}]);`,
    ].join('\n');
  }
}

/** A faulty skin says so when a component asks for it: the others can be worked with meanwhile. */
function body({ code, faults, file }: CompiledSkin & { file: string }): string {
  if (!faults.length) return code.replaceAll('\n', '\n  ');
  return `throw new Error(${JSON.stringify(faults.map(one => `${file}:${one.line}: ${one.message}`).join('\n'))});`;
}
