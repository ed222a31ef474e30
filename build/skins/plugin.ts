import { resolve } from 'node:path';
import type { Plugin } from 'vite';
import { faultNotice, ThemeCompiler } from './theme.ts';

const root = resolve(import.meta.dirname, '../..');
const name = 'virtual:theme';
const id = `\0${name}`;

/**
 * Serves the theme script as `virtual:theme`. Faults end a build; in development only the faulty skins fail, and the page
 * that uses one shows what is wrong.
 */
export function skins(): Plugin {
  const compiler = new ThemeCompiler(root);
  let isFaulty = false;
  return {
    name: 'skins',
    configureServer({ ws }) {
      ws.on(faultNotice, (message, page) => page.send({ type: 'error', err: { message, stack: '', plugin: 'skins' } }));
    },
    resolveId: source => source === name ? id : undefined,
    load(source) {
      if (source !== id) return undefined;
      const { code, faults, warnings } = compiler.compile();
      isFaulty = faults.length > 0;
      if (isFaulty && this.environment.mode === 'build') this.error(faults.join('\n'));
      for (const one of [...faults, ...warnings]) this.warn(one);
      return { code, moduleType: 'js' };
    },
    /** A changed skin or theme loads the page anew; so does a class that a faulty skin may have waited for. */
    hotUpdate({ file, modules }) {
      const isTheme = /resource\/.*(\.xml|\.thm\.json)$/.test(file);
      const theme = isTheme || isFaulty ? this.environment.moduleGraph.getModuleById(id) : undefined;
      return theme ? [...modules, theme] : modules;
    },
  };
}
