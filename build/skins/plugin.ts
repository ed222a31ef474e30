import { resolve } from 'node:path';
import type { Plugin } from 'vite';
import { type CompiledTheme, faultNotice, ThemeCompiler } from './theme.ts';

const root = resolve(import.meta.dirname, '../..');

/** The text styles, and the skins of the engine's components. */
const theme = '\0virtual:theme';
/** The screens that come when they are asked for, and how. */
const screens = '\0virtual:screens';
/** A skin, which comes with whatever script names it. */
const skin = '\0virtual:skin/';

/** A word in quotes, after a path perhaps. */
const quoted = /(['"`])(?:[\w/]*\/)?(\w+)\1/g;
export const wordsIn = (code: string): string[] => [...code.matchAll(quoted)].map(one => one[2]);

/** The scripts that skins can come with. */
export const namingScripts = /src\/(?!engine\/).*(?<!\.test)\.ts$/;

interface Options {
  /** Names those that skins can show; without them any is taken. */
  pictures?: () => Promise<string[]>;
  /** For tests: every skin comes with the theme, every screen as soon as the rooms are open. */
  atOnce?: boolean;
}

/**
 * Serves the theme, and has each skin come with the scripts that name it. Faults end a build; in development only the faulty skins
 * fail, and the page that uses one shows what is wrong.
 */
export function skins({ pictures, atOnce = false }: Options = {}): Plugin {
  const compiler = new ThemeCompiler(root);
  let compiled: Promise<CompiledTheme> | undefined;
  let isFaulty = false;
  const compile = () => compiled ??= Promise.resolve(pictures?.()).then(names => compiler.compile(names, atOnce));
  /** Adds the skins that a script names. */
  const withSkins = async (code: string, own?: string) => {
    const { skins } = await compile();
    const named = new Set(wordsIn(code).filter(name => name !== own && skins.has(name)));
    return code + [...named].map(name => `\nimport '${skin.slice(1)}${name}';`).join('');
  };
  return {
    name: 'skins',
    buildStart() {
      compiled = undefined;
    },
    configureServer({ ws }) {
      ws.on(faultNotice, (message, page) => page.send({ type: 'error', err: { message, stack: '', plugin: 'skins' } }));
    },
    resolveId: source => [theme, screens, skin].some(one => `\0${source}`.startsWith(one)) ? `\0${source}` : undefined,
    async load(id) {
      if (id === screens) return { code: (await compile()).screens, moduleType: 'js' };
      if (id.startsWith(skin)) {
        const name = id.slice(skin.length);
        return { code: await withSkins((await compile()).skins.get(name)!, name), moduleType: 'js' };
      }
      if (id !== theme) return undefined;
      const { faults, warnings, theme: script } = await compile();
      isFaulty = faults.length > 0;
      if (isFaulty && this.environment.mode === 'build') this.error(faults.join('\n'));
      for (const one of [...faults, ...warnings]) this.warn(one);
      return { code: atOnce ? script : await withSkins(script), moduleType: 'js' };
    },
    transform: {
      filter: { id: namingScripts },
      handler: async code => atOnce ? undefined : { code: await withSkins(code), map: null },
    },
    /** A changed skin or theme loads the page anew; so does a class that a faulty skin may have waited for. */
    hotUpdate({ type, file, modules }) {
      compiled = undefined;
      const isTheme = /resource\/.*(\.xml|\.thm\.json)$|\/screens\.ts$/.test(file);
      if (!isTheme && !isFaulty) return modules;
      // Scripts that name a new skin don't import it yet.
      if (type !== 'update') this.environment.moduleGraph.invalidateAll();
      const ours = [...this.environment.moduleGraph.idToModuleMap].filter(([id]) => id.startsWith('\0virtual:'));
      return [...modules, ...ours.map(one => one[1])];
    },
  };
}
