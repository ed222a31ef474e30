/** Tests load the game as plain scripts, all compiled at once before the first of them begins: one by one that took most of their time. */
import { existsSync, readdirSync, rmSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import { build, type Plugin, type Rolldown } from 'vite';
import { skins } from './skins/plugin.ts';

const root = resolve(import.meta.dirname, '..');
/** Each run has its own: several may go on at once. */
const folders = join(root, '.cache/compiled');
const folder = join(folders, `${process.pid}`);

/** What imports packages finds them from there as well; only PixiJS comes as one file instead of some eight hundred. */
const alias = [{ find: /^pixi\.js(\/.*)?$/, replacement: join(root, 'node_modules/pixi.js/dist/pixi.mjs') }];

/** Scripts go on to find what lies beside them. */
const knowWhereTheyStood: Plugin = {
  name: 'know-where-they-stood',
  enforce: 'pre',
  transform: {
    filter: { id: /\.ts$/, code: /import\.meta\.(dirname|url)/ },
    handler: (code, id) => ({
      code: code.replaceAll('import.meta.dirname', JSON.stringify(resolve(id, '..'))).replaceAll('import.meta.url', JSON.stringify(pathToFileURL(id).href)),
      map: null,
    }),
  },
};

/** Tests are no part of it, nor what stands before each file of them: that runs every time. */
const isShared = (file: string) => /(?<!\.test|\.d|^environment)\.ts$/.test(file);

/** What runs have left that were killed. */
function clearUp() {
  if (!existsSync(folders)) return;
  for (const run of readdirSync(folders)) if (!isRunning(Number(run))) rmSync(join(folders, run), { recursive: true, force: true });
}

function isRunning(id: number): boolean {
  try {
    return process.kill(id, 0);
  } catch {
    return false;
  }
}

/** Where each script is, once compiled. */
async function compile(): Promise<Map<string, string>> {
  clearUp();
  process.once('exit', () => rmSync(folder, { recursive: true, force: true }));
  const input = ['src', 'art', 'zone', 'test', 'bench'].flatMap(name => readdirSync(join(root, name), { recursive: true, encoding: 'utf8' })
    .filter(isShared).map(file => join(root, name, file)));
  const { output } = await build({
    root, configFile: false, logLevel: 'error', publicDir: false,
    plugins: [knowWhereTheyStood, skins({ atOnce: true })],
    resolve: { alias },
    build: {
      ssr: true, target: 'node20', outDir: folder, emptyOutDir: false, minify: false, sourcemap: true,
      rolldownOptions: {
        input, treeshake: false, external: /node_modules/,
        output: { preserveModules: true, preserveModulesRoot: root, entryFileNames: '[name].js' },
      },
    },
  }) as Rolldown.RolldownOutput;
  return new Map(output.flatMap(one => one.type === 'chunk' ? one.moduleIds.map(id => [id, join(folder, one.fileName)] as const) : []));
}

/** The test runner reads its settings several times. */
const kept = globalThis as { compiledScripts?: ReturnType<typeof compile> };

export function compiled(): Plugin {
  const scripts = kept.compiledScripts ??= compile();
  return {
    name: 'compiled',
    enforce: 'pre',
    config: () => ({ resolve: { alias } }),
    async resolveId(source, importer, options) {
      const id = source.startsWith('virtual:') ? `\0${source}` : (await this.resolve(source, importer, { ...options, skipSelf: true }))?.id;
      return id && (await scripts).get(id);
    },
  };
}
