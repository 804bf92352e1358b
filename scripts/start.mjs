// Runs the game: one process on one port serves the client, the resource files and the game server.
//   PORT=8080 PLAYER=new|finished|rich npm start
import { createServer as createHttpServer } from 'node:http'
import { ensureInstalled, root } from './setup.mjs'

ensureInstalled()
const { createServer } = await import('vite')

const port = Number(process.env.PORT ?? 8080)
const http = createHttpServer()
const vite = await createServer({
  root,
  configFile: `${root}vite.config.ts`,
  server: { middlewareMode: true, hmr: { server: http } },
})
await (await vite.ssrLoadModule('/assets/art/draw/index.ts')).drawArt({ log: console.log })

let local
await refresh()

http.on('upgrade', (request, socket, head) => local.upgrade(request, socket, head))
http.on('request', async (request, response) => {
  if (request.url === '/') await refresh()
  const file = local.answer(request)
  if (file) response.writeHead(200, { 'content-type': file.type, 'cache-control': 'no-cache' }).end(file.body)
  else vite.middlewares(request, response)
})
http.on('error', error => {
  console.error(error.code === 'EADDRINUSE' ? `Port ${port} is taken: PORT=8081 npm start` : error)
  process.exit(1)
})
http.listen(port, '127.0.0.1', () => {
  console.log(`The game is at http://localhost:${port}/  (for local play only; Ctrl+C ends it)`)
})

/** A page load after a change to a table, a text or the server begins with a new server. */
async function refresh() {
  const { LocalServer } = await vite.ssrLoadModule('/server/main.ts')
  if (local instanceof LocalServer) return
  local?.close()
  local = new LocalServer(process.env.PLAYER ?? 'finished')
}
