import { fileURLToPath } from 'node:url'
import { defineConfig, type Plugin } from 'vite'
import { art } from './assets/art/draw/plugin.ts'
import { fetchedImports } from './scripts/bundling/fetchedImports.ts'
import { firstVisit } from './scripts/bundling/firstVisit.ts'
import { leanRenderer } from './scripts/bundling/leanRenderer.ts'

const at = (path: string) => fileURLToPath(new URL(path, import.meta.url))

/** `/?gallery` shows developers what the engine can do. */
const gallery: Plugin = {
  name: 'gallery',
  apply: 'serve',
  transformIndexHtml: {
    order: 'pre',
    handler: (html, { originalUrl = '' }) =>
      /[?&]gallery\b/.test(originalUrl)
        ? html.replace('/src/main.ts', '/tests/gallery/main.ts').replace(/<div id="splash".*?<\/div>/s, '')
        : html,
  },
}

export default defineConfig({
  plugins: [art(), firstVisit(), fetchedImports(), leanRenderer(), gallery],
  resolve: {
    alias: [
      { find: /^@\//, replacement: at('./src/') },
      { find: /^#\//, replacement: at('./') },
    ],
  },
  cacheDir: '.cache/vite',
  // Without the list, the first start would search all sources for packages, and a package found late spoils a page that
  // is loading.
  optimizeDeps: {
    noDiscovery: true,
    include: ['pixi.js', '@noble/hashes/hmac.js', '@noble/hashes/legacy.js', '@noble/hashes/utils.js'],
  },
  build: {
    target: 'es2022',
    outDir: 'dist/client',
    assetsInlineLimit: 0,
    rolldownOptions: {
      // Prefabs find the components of their handlers by class name.
      output: { keepNames: true },
      // It would warn of the plugin that draws the pictures.
      checks: { bundlerTimings: false },
    },
  },
})
