// Packs the scripts of a first visit into a few files and lets the page ask for them at once. On a phone every request
// that waits for another costs a round trip.
import { mkdirSync, writeFileSync } from 'node:fs'
import { relative } from 'node:path'
import type { HtmlTagDescriptor, Plugin } from 'vite'

/** The modules of `assets/` that the title and the loading screen show. */
const TITLE = ['scenes/Login', 'ko_prefab/ui/Loading']
/** The modules of `assets/` that every visit needs until the island is complete. `npm run bench phone` lists others. */
const HOME = [
  'scenes/Home',
  'ko_prefab/(MainUI|UnlockTile|Worker|WelcomeRewardBuilding)',
  'ko_prefab/ui/(UICanvas|ConfirmPanel|BuildingListPanel|T(ips|ask)Guide|comm/UIFrame(Screen|Dialog))',
  'ko_prefab/__subpack/chapter/ChapterTask(Panel|Item)',
  'ko_prefab/item/(Army|Building|Prop|Obstacle)Item',
  '.*/UnlockArea(Water|Ground|Trees|TreeSingle)',
  'ko_prefab/(army|building|building_status|hud)/.*',
  'sound/home_music',
]
/** Each login joins the room chat. */
const ROOM_CHAT = /\/chat\/rooms\/WXInterface\.ts$/
/** The fonts that the view waits for. */
const FONTS = /baloo-2-latin-[\w-]+\.woff2$/

const inAssets = (paths: string[]) => new RegExp(`/assets/(${paths.join('|')})\\.tsx?$`)

/** A script of the build, as `dist/scripts.json` lists it. */
export interface Script {
  file: string
  name: string
  /** The files that must load with it. */
  imports: string[]
  /** Bytes before minifying, by source file. */
  modules: Record<string, number>
}

export function firstVisit(): Plugin {
  let base = '/'
  return {
    name: 'first-visit',
    apply: (_, { command, isSsrBuild }) => command === 'build' && !isSsrBuild,
    config() {
      // A group also takes what its modules import, unless an earlier group has it.
      const groups = [
        { name: 'renderer', test: /node_modules/, tags: ['$initial' as const], priority: 4 },
        { name: 'start', tags: ['$initial' as const], priority: 3 },
        { name: 'title', test: inAssets(TITLE), priority: 2 },
        { name: 'island', test: new RegExp(`${inAssets(HOME).source}|${ROOM_CHAT.source}`), priority: 1 },
        // The share service needs them at the login; what comes later and needs them too would take them along.
        { name: 'forShares', test: /\/(core\/md5|share\/sdk\/LumShareCore)\.ts$/, priority: 2 },
        { name: 'publisher', test: /\/platform\/publisher\//, priority: 1 },
      ]
      return {
        build: { chunkSizeWarningLimit: 1000, rolldownOptions: { output: { codeSplitting: { groups } } } },
      }
    },
    configResolved(config) {
      base = config.base
    },
    transformIndexHtml(_, { bundle = {} }) {
      const link = (file: string, attrs: object): HtmlTagDescriptor => ({
        tag: 'link',
        attrs: { ...attrs, crossorigin: true, href: base + file },
        injectTo: 'head',
      })
      const early = inAssets([...TITLE, ...HOME])
      return Object.values(bundle).flatMap(file => {
        if (file.type === 'asset')
          return FONTS.test(file.fileName) ? link(file.fileName, { rel: 'preload', as: 'font' }) : []
        const isEarly = [file.facadeModuleId ?? '', ...file.moduleIds].some(id => early.test(id))
        return isEarly ? link(file.fileName, { rel: 'modulepreload' }) : []
      })
    },
    writeBundle(_, bundle) {
      const { root } = this.environment.config
      const scripts = Object.values(bundle).flatMap((chunk): Script[] => {
        if (chunk.type !== 'chunk') return []
        const sizes = Object.entries(chunk.modules).map(([id, code]) => [
          relative(root, id),
          code.renderedLength,
        ])
        return [
          {
            file: chunk.fileName,
            name: chunk.name,
            imports: chunk.imports,
            modules: Object.fromEntries(sizes),
          },
        ]
      })
      mkdirSync(`${root}/dist`, { recursive: true })
      writeFileSync(`${root}/dist/scripts.json`, JSON.stringify(scripts))
    },
  }
}
