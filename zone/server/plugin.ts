import type { Server } from 'node:http';
import type { Plugin } from 'vite';
import { serveHttp } from './http.ts';
import { openZone } from '../index.ts';
import { takeLines } from './lines.ts';
import type { Zone } from '../zone.ts';

/** What the development server denies by itself; a list of ours takes the place of its own. */
const usuallyDenied = ['.env', '.env.*', '*.{crt,pem}', '**/.git/**'];
/** What the zone knows of its players is there. */
const privateFiles = '**/.cache/**';

/** Serves the local zone on the development server's own port. */
export function localZone(): Plugin {
  let zone: Zone | undefined;
  const open = () => zone ??= openZone();
  return {
    name: 'zone',
    config: () => ({ server: { fs: { deny: [...usuallyDenied, privateFiles] } } }),
    configureServer({ middlewares, httpServer }) {
      middlewares.use((request, response, next) => {
        serveHttp(request, response, open).then(served => served || next(), next);
      });
      if (!httpServer) return;
      takeLines(httpServer as Server, open);
      // On a restart the old zone has written its roles by then.
      httpServer.once('listening', () => {
        try {
          open();
        } catch (error) {
          console.error(`zone: the roles can't be opened: ${(error as Error).message}`);
          process.exit(1);
        }
      });
    },
    closeServer: () => zone?.close(),
  };
}
