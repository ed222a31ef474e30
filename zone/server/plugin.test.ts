import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test, vi } from 'vitest';
import { createServer } from 'vite';
import { localZone } from './plugin.ts';

test('the development server shows the files of the project, but no roles', async () => {
  const root = mkdtempSync(join(tmpdir(), 'project-'));
  const roles = join(root, '.cache/zone');
  vi.stubEnv('ZONE_FOLDER', roles);
  mkdirSync(roles, { recursive: true });
  for (const file of ['world.json', '../../public.json']) writeFileSync(join(roles, file), '{}');
  const server = await createServer({
    root, configFile: false, plugins: [localZone()], logLevel: 'silent', optimizeDeps: { noDiscovery: true },
    server: { host: '127.0.0.1', port: 0, hmr: false, watch: null },
  });
  onTestFinished(async () => {
    await server.close();
    vi.unstubAllEnvs();
    rmSync(root, { recursive: true });
  });
  await server.listen();
  const [address] = server.resolvedUrls!.local;
  const statusOf = async (path: string) => (await fetch(address + path)).status;
  const paths = ['public.json', '.cache/zone/world.json', '.cache/zone/world.json?raw', `@fs${roles}/world.json`];
  expect(await Promise.all(paths.map(statusOf))).toEqual([200, 403, 403, 403]);
});
