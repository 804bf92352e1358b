import { fileURLToPath } from 'node:url'
import { defineConfig } from 'vite'

const at = (path: string) => fileURLToPath(new URL(path, import.meta.url))

export default defineConfig({
  resolve: {
    alias: [
      { find: /^@\//, replacement: at('./src/') },
      { find: /^#\//, replacement: at('./') },
    ],
  },
  cacheDir: '.cache/vite',
  build: {
    target: 'es2022',
    outDir: 'dist/client',
    assetsInlineLimit: 0,
    // Prefabs find the components of their handlers by class name.
    rolldownOptions: { output: { keepNames: true } },
  },
})
