import { resolve } from 'node:path';
import type { Plugin } from 'vite';
import { readResources } from '../../art/serve.ts';
import { faultNotice, ThemeCompiler } from './theme.ts';

const root = resolve(import.meta.dirname, '../..');

/** The theme scripts, by the names that import them. */
const scripts = { 'virtual:theme': 'first', 'virtual:other-skins': 'others' } as const;
const idOf = (name: string) => `\0${name}`;

/** What the game knows by a name. */
export async function pictureNames(): Promise<string[]> {
  return Object.entries((await readResources()).resources).flatMap(([key, { frames = [] }]) => [key, ...frames]);
}

/**
 * Serves the theme scripts. Faults end a build; in development only the faulty skins fail, and the page that uses one
 * shows what is wrong.
 */
export function skins(): Plugin {
  const compiler = new ThemeCompiler(root);
  let isFaulty = false;
  return {
    name: 'skins',
    configureServer({ ws }) {
      ws.on(faultNotice, (message, page) => page.send({ type: 'error', err: { message, stack: '', plugin: 'skins' } }));
    },
    resolveId: source => source in scripts ? idOf(source) : undefined,
    async load(id) {
      const name = id.slice(1) as keyof typeof scripts;
      if (id !== idOf(name) || !(name in scripts)) return undefined;
      const { faults, warnings, ...theme } = compiler.compile(await pictureNames());
      isFaulty = faults.length > 0;
      if (isFaulty && this.environment.mode === 'build') this.error(faults.join('\n'));
      if (name === 'virtual:theme') for (const one of [...faults, ...warnings]) this.warn(one);
      return { code: theme[scripts[name]], moduleType: 'js' };
    },
    /** A changed skin or theme loads the page anew; so does a class that a faulty skin may have waited for. */
    hotUpdate({ file, modules }) {
      const isTheme = /resource\/.*(\.xml|\.thm\.json)$/.test(file);
      if (!isTheme && !isFaulty) return modules;
      const theme = Object.keys(scripts).flatMap(name => this.environment.moduleGraph.getModuleById(idOf(name)) ?? []);
      return [...modules, ...theme];
    },
  };
}
