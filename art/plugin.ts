import { spawn } from 'node:child_process';
import { cpSync, mkdirSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { constants, setPriority } from 'node:os';
import { dirname, resolve, sep } from 'node:path';
import type { Plugin } from 'vite';
import { tellFirstFiles } from '../build/manifest.ts';
import type { ResourceFile } from '../src/engine/formats.ts';
import { root } from './folders.ts';
import { filesForLogin, publish, tablesTogether } from './publish.ts';
import { readResources, serveAsset } from './serve.ts';

/** Puts `resource/` into the build, with everything that the recipes paint. While developing the local zone serves both. */
export const painted = (): Plugin => ({
  name: 'painted',
  configureServer({ httpServer }) {
    httpServer?.once('listening', () => {
      // Whoever logs in meanwhile is answered at once.
      const painter = spawn(process.execPath, ['--import', 'tsx', 'art/apart.ts'], { cwd: root, stdio: ['ignore', 'ignore', 'inherit'] });
      painter.once('spawn', () => setPriority(painter.pid!, constants.priority.PRIORITY_BELOW_NORMAL));
      httpServer.once('close', () => painter.kill());
    });
  },
  async writeBundle({ dir }) {
    // The licences ask for the names wherever the pictures go.
    cpSync('CREDITS.md', resolve(dir!, 'CREDITS.md'));
    const resources = await readResources();
    const { published, paths } = publish(new Map([...readFiles(), ...await paintAll(resources)]), tablesTogether(resources));
    for (const [path, content] of published) {
      const file = resolve(dir!, 'resource', path);
      mkdirSync(dirname(file), { recursive: true });
      writeFileSync(file, content);
    }
    tellFirstFiles(dir!, filesForLogin(resources).map(path => `resource/${paths.get(path)}`));
  },
});

/** What lies in the folder, by path; skins are compiled into the scripts. */
function readFiles(): [string, Uint8Array][] {
  const folder = resolve(root, 'resource');
  const paths = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter(path => !path.startsWith('eui_skins') && !path.endsWith('.md'));
  return paths.filter(path => statSync(resolve(folder, path)).isFile())
    .map(path => [path.replaceAll(sep, '/'), readFileSync(resolve(folder, path))]);
}

async function paintAll(resources: ResourceFile): Promise<[string, Uint8Array][]> {
  const { catalogue } = await import('./catalogue.ts');
  return Promise.all(['default.res.json', ...catalogue(resources)].map(async path => {
    const content = await serveAsset(path);
    if (!content) throw new Error(`Nothing paints ${path}`);
    return [path, content];
  }));
}
