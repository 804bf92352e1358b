// npm run build: the client for players in dist/client, with its pictures, and the local server in dist/server.
// `npm start -- --built` serves them.
import { ensureInstalled, root } from './setup.mjs'

await ensureInstalled()
// Otherwise the first tool that asks decides on a build for developers.
process.env.NODE_ENV = 'production'
const { build } = await import('vite')
const configFile = `${root}vite.config.ts`
const server = { ssr: 'server/main.ts', outDir: 'dist/server', emptyOutDir: true }
// The client waits long for its pictures.
await Promise.all([
  build({ root, configFile, logLevel: 'warn' }),
  build({ root, configFile, logLevel: 'warn', build: server }),
])
console.log('Built: npm start -- --built')
