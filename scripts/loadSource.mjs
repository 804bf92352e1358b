import { ensureInstalled, root } from './setup.mjs'

/** Loads a module of the sources into this process, which then plays without a page. Errors name the sources' lines. */
export async function loadSource(path) {
  await ensureInstalled()
  process.setSourceMapsEnabled(true)
  const { createServer } = await import('vite')
  const vite = await createServer({
    root,
    configFile: `${root}vite.config.ts`,
    logLevel: 'error',
    server: { middlewareMode: true, ws: false, watch: null },
    optimizeDeps: { noDiscovery: true },
  })
  const source = await vite.ssrLoadModule(path)
  await vite.close()
  return source
}

/** The client's own log would hide what a script prints: this returns what still does. */
export function silenceLog() {
  const print = console.log
  for (const level of ['log', 'info', 'warn', 'error']) console[level] = () => {}
  return print
}
