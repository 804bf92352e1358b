import { fileURLToPath } from 'node:url'
import { chromium } from 'playwright-core'
import { createServer } from 'vite'
import type { TestProject } from 'vitest/node'
import type { ArtApi } from '#/assets/art/draw/plugin'
import { findChromium } from '../../scripts/browsers.mjs'

declare module 'vitest' {
  export interface ProvidedContext {
    /** The page's address. */
    page: string
    /** The address at which the browser listens. */
    browser: string
  }
}

/** One page server and one browser serve all browser tests. */
export default async function setup(project: TestProject) {
  const executablePath = findChromium()
  const root = fileURLToPath(new URL('../..', import.meta.url))
  // Two servers that prepare their dependencies in one folder replace each other's files; `npm start` runs here too.
  const cacheDir = '.cache/vite-browser-tests'
  const server = await createServer({
    root,
    cacheDir,
    server: { port: 0, hmr: false, watch: null },
    logLevel: 'error',
  })
  const art = server.config.plugins.find(({ name }) => name === 'art')!.api as ArtApi
  const [browser] = await Promise.all([
    chromium.launchServer({
      executablePath,
      // A busy machine takes long to start it.
      timeout: 300_000,
      // Drawn without a graphics card, pictures are the same everywhere.
      args: [
        '--no-sandbox',
        '--use-angle=swiftshader',
        '--enable-unsafe-swiftshader',
        '--force-color-profile=srgb',
      ],
    }),
    server.listen(),
    // The tests start servers of their own, which would all draw the same pictures at once.
    art.openStudio().then(studio => studio.drawStart(console.error)),
  ])
  project.provide('page', server.resolvedUrls!.local[0]!)
  project.provide('browser', browser.wsEndpoint())
  return async () => {
    await browser.close()
    await server.close()
  }
}
