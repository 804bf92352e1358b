// Runs the game: one process on one port serves the client, the resource files and the game server.
//   PORT=8080 PLAYER=new|finished|rich npm start
// Pictures are drawn as the page asks for them, and the rest in the background unless ART_BACKGROUND=0.
// WATCH=0 overlooks edits: a page that stays open while the sources change would load some modules twice.
// With `-- --built` it serves what `npm run build` has made, as players would get it.
// With `-- --host` phones in the same network can play, too, and so can whoever else is there.
import { existsSync } from 'node:fs'
import { createServer } from 'node:http'
import { networkInterfaces } from 'node:os'
import { ensureInstalled, root } from './setup.mjs'

/** Port 0 is any free one: the browser tests and `npm run look` take it. */
const port = Number(process.env.PORT || 8080)
if (!Number.isInteger(port) || port < 0 || port > 65535)
  fail(`PORT=${process.env.PORT} is no port: PORT=8080 npm start`)
const isShared = process.argv.includes('--host')
const reach = isShared ? '0.0.0.0' : '127.0.0.1'
let open
const game = new Promise(resolve => (open = resolve))
const http = createServer(async (...request) => (await game).answer(...request))
// Before the packages come, which takes a while. Who opens the page meanwhile waits for it.
await listen()
await ensureInstalled()

/** An edit of a table, a text or the server reloads the page too: by itself, Vite tells only the terminal. */
const reloadForServer = {
  name: 'reload-for-server',
  hotUpdate({ modules, server }) {
    if (this.environment.name === 'ssr' && modules.length > 0)
      server.environments.client.hot.send({ type: 'full-reload', path: '*' })
  },
}

const player = process.env.PLAYER ?? 'finished'
const handlers = process.argv.includes('--built') ? await built() : await fromSources()
http.on('upgrade', handlers.upgrade)
open(handlers)
const address = `http://localhost:${http.address().port}/`
console.log(`The game is at ${address}  (for local play only; Ctrl+C ends it)`)
console.log(`Its opening story: ${address}?player=new`)
for (const { address: own, family, internal } of Object.values(networkInterfaces()).flat())
  if (isShared && family === 'IPv4' && !internal)
    console.log(`On a phone in this network: ${address.replace('localhost', own)}`)

async function listen() {
  const error = await tryPort(http, port)
  if (!error) return
  let free = port + 1
  while (free < 65536 && (await tryPort(createServer(), free))) free++
  fail(error.code === 'EADDRINUSE' ? `Port ${port} is taken: PORT=${free} npm start` : error.message)
}

function fail(reason) {
  console.error(reason)
  process.exit(1)
}

function newServer({ LocalServer, PLAYER_KINDS }, ...rest) {
  if (PLAYER_KINDS.includes(player)) return new LocalServer(player, ...rest)
  const more = `The others are behind the address, as /?player=day30`
  fail(`PLAYER=${player} is none of ${PLAYER_KINDS.join(', ')}. ${more}`)
}

/** Returns why the server can't listen there, if it can't. */
function tryPort(server, at) {
  return new Promise(resolve => server.once('error', resolve).listen(at, reach, () => resolve()))
}

async function built() {
  const file = `${root}dist/server/main.js`
  if (!existsSync(file)) fail('There is nothing built yet: npm run build')
  const local = newServer(await import(file), { '/': `${root}dist/client` })
  return {
    upgrade: (...line) => local.upgrade(...line),
    answer: (request, response) => local.answer(request, response) || response.writeHead(404).end(),
  }
}

async function fromSources() {
  const vite = await (await import('vite')).createServer({
    root,
    configFile: `${root}vite.config.ts`,
    plugins: [reloadForServer],
    server: {
      middlewareMode: true,
      hmr: { server: http },
      watch: process.env.WATCH === '0' ? null : { ignored: ['**/.cache/**'] },
    },
  })
  if (process.env.ART_BACKGROUND !== '0')
    vite.config.plugins.find(({ name }) => name === 'art').api.drawAhead()
  let local
  /** A page load after a change to a table, a text or the server begins with a new server. */
  const refresh = async () => {
    const main = await vite.ssrLoadModule('/server/main.ts')
    if (local instanceof main.LocalServer) return
    const next = newServer(main, {}, true)
    local?.close()
    local = next
  }
  /** A half-finished edit leaves the last good server running; the next good one replaces it. */
  const tryToRefresh = () =>
    refresh().catch(error => {
      vite.ssrFixStacktrace(error)
      console.error(`The server goes on as it was before this edit:\n${error.stack}`)
    })
  await refresh()
  return {
    upgrade: (...line) => local.upgrade(...line),
    answer: async (request, response) => {
      if (/^\/(\?|$)/.test(request.url)) await tryToRefresh()
      if (!local.answer(request, response)) vite.middlewares(request, response)
    },
  }
}
