// Serves /art/ to developers and tests, drawing what is asked for, and puts all pictures into the production build.
import { readFile } from 'node:fs/promises'
import type { Plugin } from 'vite'
import { listPictures } from '../../../src/engine/assets/pictureList.ts'
import type { PictureManifest } from '../../../src/engine/assets/pictures'
import { openStudio } from './openStudio.ts'
import { hashOf } from './Store.ts'
import type { Studio } from './Studio'

const TEXTURE = /^\/(\w+\.webp)$/
const JSON_HEADERS = { 'content-type': 'application/json', 'cache-control': 'no-store' }
const TEXTURE_HEADERS = { 'content-type': 'image/webp', 'cache-control': 'max-age=31536000, immutable' }

export interface ArtApi {
  openStudio(): Promise<Studio>
  /** From now on, also draws the pictures that nobody has asked for. */
  drawAhead(): void
}

export function art(): Plugin<ArtApi> {
  let studio: Studio | undefined
  let drawsAhead = false
  /** The drawing of all pictures for a build. */
  let drawing: Promise<[Studio, PictureManifest]> | undefined
  /** Of the list of pictures in a build. */
  let listAddress: string | undefined
  /** Each page load takes up the changes to the drawing code. */
  async function refresh() {
    const fresh = await openStudio()
    if (fresh !== studio && drawsAhead) void fresh.drawAhead(console.error)
    studio = fresh
    return fresh
  }

  async function find({ pathname, searchParams }: URL) {
    const json = (value: unknown) => ({ headers: JSON_HEADERS, body: JSON.stringify(value) })
    if (pathname === '/manifest.json') return json((await refresh()).manifest())
    const current = studio ?? (await refresh())
    if (pathname === '/draw') return json(await current.draw(searchParams.getAll('path')))
    const name = TEXTURE.exec(pathname)?.[1]
    const file = name && (await current.texture(name))
    return file ? { headers: TEXTURE_HEADERS, body: await readFile(file) } : undefined
  }

  return {
    name: 'art',
    api: {
      openStudio,
      drawAhead() {
        drawsAhead = true
        refresh().catch(console.error)
      },
    },
    configureServer({ middlewares }) {
      middlewares.use((_request, _response, next) => {
        studio?.pageAsks()
        next()
      })
      middlewares.use('/art', async (request, response) => {
        try {
          const found = await find(new URL(request.url ?? '/', 'http://local'))
          response.writeHead(found ? 200 : 404, found?.headers).end(found?.body)
        } catch (error) {
          console.error(error)
          response.writeHead(500).end(String(error))
        }
      })
    },
    // The pictures take longest, so they are drawn while the scripts are read.
    buildStart() {
      const { command, consumer } = this.environment.config
      if (command !== 'build' || consumer !== 'client') return
      drawing = openStudio().then(async studio => {
        const { undrawn } = studio.manifest()
        if (undrawn) console.log(`Drawing ${undrawn.length} pictures: the first time, that takes minutes …`)
        return [studio, await studio.finish()]
      })
      // It is awaited below, unless the scripts have a fault.
      drawing.catch(() => {})
    },
    async renderStart() {
      if (!drawing) return
      const [studio, manifest] = await drawing
      const { base } = this.environment.config
      const list = JSON.stringify(listPictures(manifest))
      const fileName = `art/pictures-${hashOf(list).slice(0, 12)}.json`
      this.emitFile({ type: 'asset', fileName, source: list })
      listAddress = base + fileName
      for (const { file } of manifest.sheets) {
        const source = await readFile((await studio.texture(file))!)
        this.emitFile({ type: 'asset', fileName: `art/${file}`, source })
      }
    },
    // Only the page names the list, so that a changed picture changes no script.
    transformIndexHtml() {
      if (!listAddress) return
      const attrs = { id: 'pictures', rel: 'preload', as: 'fetch', crossorigin: true, href: listAddress }
      return [{ tag: 'link', attrs, injectTo: 'head' }]
    },
  }
}
