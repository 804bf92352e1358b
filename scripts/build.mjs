// npm run build: the client for players in dist/client, with its pictures, and the local server in dist/server.
// `npm start -- --built` serves them.
import { ensureInstalled, root } from './setup.mjs'

await ensureInstalled()
// Otherwise the first tool that asks decides on a build for developers.
process.env.NODE_ENV = 'production'
const { build } = await import('vite')
const configFile = `${root}vite.config.ts`
await build({ root, configFile, logLevel: 'warn' })
await build({
  root,
  configFile,
  logLevel: 'warn',
  build: { ssr: 'server/main.ts', outDir: 'dist/server', emptyOutDir: true },
})
console.log('Built: npm start -- --built')
