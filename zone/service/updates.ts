import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';
import type { InstalledVo } from '../../src/features/entrance/update/installed.ts';
import type { Service } from '../server/http.ts';

/** What the app came with. Nothing is newer here: its own files are what a developer wants to see. */
const { version, tasteVersion, baseVersion }: InstalledVo = JSON.parse(
  readFileSync(resolve(import.meta.dirname, '../../resource/version.manifest'), 'utf8'),
);

/** The newest versions, which apps look for before the login. */
export const updates: Service = {
  '/Client/get_ver': () => ({ version, taste_version: tasteVersion, package_version: baseVersion, taste_servers: [] }),
};
