/** Puts the licence of each package into the build whose code lies in it, or whose font. */
import { readdirSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { resolve } from 'node:path';
import type { Plugin } from 'vite';

/** The folder of a package, and its name. */
const packageOf = /^(.*node_modules\/((?:@[^/]+\/)?[^/]+))\//;

/** The face of titles goes along as it is. */
const font = createRequire(import.meta.url).resolve('@fontsource/ma-shan-zheng/unicode.json');

export function licences(): Plugin {
  return {
    name: 'licences',
    apply: 'build',
    generateBundle(_, bundle) {
      const modules = Object.values(bundle).flatMap(part => part.type === 'chunk' ? part.moduleIds : []);
      const folders = new Map([...modules, font].flatMap(id => {
        const [, folder, name] = packageOf.exec(id.replaceAll('\\', '/')) ?? [];
        return folder ? [[name, folder] as const] : [];
      }));
      const texts = [...folders].sort(([one], [other]) => one.localeCompare(other)).map(([name, folder]) => {
        const file = readdirSync(folder).find(one => /^licen[cs]e/i.test(one));
        if (!file) throw new Error(`${name} comes without a licence`);
        return `${name}\n\n${readFileSync(resolve(folder, file), 'utf8').trim()}\n`;
      });
      this.emitFile({ type: 'asset', fileName: 'LICENCES.txt', source: texts.join(`\n${'-'.repeat(80)}\n\n`) });
    },
  };
}
