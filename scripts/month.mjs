// A player who knows the game and pays no money: `npm run month` lets him play for thirty days, a quarter of an hour
// three times a day, and prints a line about each; `npm run month 90 1.5` for ninety days and half as often.
import { ensureInstalled, root } from './setup.mjs'

const [days = 30, sittings = 3] = process.argv.slice(2).map(Number)
if (!(days >= 1 && sittings > 0)) {
  console.error('Usage: npm run month [DAYS] [TIMES A DAY]')
  process.exit(2)
}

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
const { playDays } = await vite.ssrLoadModule('/tests/month/playDays.ts')
await vite.close()

const print = console.log
for (const level of ['log', 'info', 'warn', 'error']) console[level] = () => {}
await playDays(days, sittings, print)
process.exit(0)
