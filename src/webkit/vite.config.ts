import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vite';

const folder = fileURLToPath(new URL('.', import.meta.url));

export default defineConfig({
  root: folder,
  publicDir: false,
  resolve: { alias: { '@': fileURLToPath(new URL('..', import.meta.url)) } },
  build: {
    lib: { entry: ['index.ts', 'websiteTables.ts'], formats: ['es'], cssFileName: 'style' },
    // Websites install the packages themselves, and share them with the kit.
    // A website's own build shortens the names, which help until then.
    minify: false,
    cssMinify: true,
    rolldownOptions: { external: /^[a-z][\w-]+($|\/)/ },
  },
});
