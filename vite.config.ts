import { basename, dirname } from 'node:path';
import { defineConfig } from 'vite';
import { painted } from './art/plugin.ts';
import { pictureNames } from './art/serve.ts';
import { licences } from './build/licences.ts';
import { launchManifest } from './build/manifest.ts';
import { skins } from './build/skins/plugin.ts';
import { sourceMaps } from './build/sourceMaps.ts';
import { localZone } from './zone/server/plugin.ts';

export default defineConfig({
  base: './',
  // What isn't there is missing: no page answers in its place.
  appType: 'mpa',
  plugins: [launchManifest(), skins({ pictures: pictureNames }), painted(), localZone(), licences(), sourceMaps()],
  // The page names no script: without this, the first visit would find the packages one by one, and reload.
  optimizeDeps: { entries: ['src/main.ts'] },
  // PixiJS's own touches and its aids for screen readers, which the game doesn't use.
  resolve: { alias: [{ find: /^\.\/(browser|webworker)All\.mjs$/, replacement: 'data:text/javascript,' }] },
  // What tests and tools write there is no part of the page, and too many files to watch.
  server: { host: '127.0.0.1', port: 5180, watch: { ignored: ['**/.cache/**', '**/shots/**'] } },
  build: {
    modulePreload: false,
    // The benchmarks watch over the page's weight.
    chunkSizeWarningLimit: 2000,
    rolldownOptions: {
      input: { page: 'index.html', main: 'src/main.ts' },
      output: {
        // The screens of each room are in a file `screens.ts`: reported stacks tell which room it was.
        chunkFileNames: ({ name, facadeModuleId }) =>
          `assets/${name === 'screens' && facadeModuleId ? basename(dirname(facadeModuleId)) : '[name]'}-[hash].js`,
        codeSplitting: { groups: [
          { name: 'engine', test: /node_modules|src[\\/]engine/, tags: ['$initial'] },
          { name: 'theme', test: /virtual:theme/ },
          // Each with all that it imports, in one file: else what screens share with them would come in many small ones.
          { name: 'main', test: /src[\\/]main\.ts$/ },
          { name: 'laterRooms', test: /src[\\/]laterRooms\.ts$/ },
          { name: 'featureRooms', test: /src[\\/]featureRooms\.ts$/ },
          { name: 'eventRooms', test: /src[\\/]eventRooms\.ts$/ },
        ] },
      },
    },
  },
});
