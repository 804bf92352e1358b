// npm run art: draws the game's pictures. With --sheets it also lays out each family on a sheet, to look at.
import { ensureInstalled, root } from './setup.mjs'

ensureInstalled()
const { createServer } = await import('vite')
const vite = await createServer({
  root,
  configFile: `${root}vite.config.ts`,
  server: { middlewareMode: true, hmr: false, ws: false },
  appType: 'custom',
  optimizeDeps: { noDiscovery: true },
})
try {
  const { drawArt, drawContactSheets } = await vite.ssrLoadModule('/assets/art/draw/index.ts')
  await drawArt({ log: console.log })
  if (process.argv.includes('--sheets')) await drawContactSheets({ log: console.log })
} finally {
  await vite.close()
}
