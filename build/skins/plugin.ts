import { resolve } from 'node:path';
import type { Plugin } from 'vite';
import { ThemeCompiler } from './theme.ts';

const root = resolve(import.meta.dirname, '../..');
const name = 'virtual:theme';

/**
 * Serves the theme script as `virtual:theme`. Faults end a build; in development they show in the page, and only the
 * faulty skins fail.
 */
export function skins(): Plugin {
  const compiler = new ThemeCompiler(root);
  let building = false;
  return {
    name: 'skins',
    configResolved(config) {
      building = config.command === 'build';
    },
    resolveId: id => id === name ? `\0${name}` : undefined,
    load(id) {
      if (id !== `\0${name}`) return undefined;
      const { code, faults, warnings } = compiler.compile();
      for (const one of warnings) this.warn(one);
      if (faults.length && building) this.error(faults.join('\n'));
      for (const one of faults) this.warn(one);
      return { code, moduleType: 'js' };
    },
    hotUpdate({ file, modules }) {
      const isTheme = file.startsWith(resolve(root, 'resource')) && (file.endsWith('.xml') || file.endsWith('.thm.json'));
      if (!isTheme) return modules;
      const theme = this.environment.moduleGraph.getModuleById(`\0${name}`);
      return theme ? [theme] : [];
    },
  };
}
