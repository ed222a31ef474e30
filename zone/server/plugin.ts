import type { Server } from 'node:http';
import type { Plugin, PreviewServer, ViteDevServer } from 'vite';
import { serveHttp } from './http.ts';
import { openZone } from '../index.ts';
import { takeLines } from './lines.ts';
import type { Zone } from '../zone.ts';

/** What the development server denies by itself; a list of ours takes the place of its own. */
const usuallyDenied = ['.env', '.env.*', '*.{crt,pem}', '**/.git/**'];
/** What the zone knows of its players is there. */
const privateFiles = '**/.cache/**';

/** Serves the local zone on the port of the development server, and on that of the one which shows the built game. */
export function localZone(): Plugin {
  let zone: Zone | undefined;
  const open = () => zone ??= openZone();
  const close = () => zone?.close();
  const serve = ({ middlewares, httpServer }: ViteDevServer | PreviewServer, hasFiles: boolean) => {
    middlewares.use((request, response, next) => {
      serveHttp(request, response, open, hasFiles).then(served => served || next(), next);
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
  };
  return {
    name: 'zone',
    config: () => ({ server: { fs: { deny: [...usuallyDenied, privateFiles] } } }),
    configureServer: server => serve(server, true),
    configurePreviewServer: server => serve(server, false),
    closeServer: close,
    closePreviewServer: close,
  };
}
