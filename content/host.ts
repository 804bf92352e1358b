import { createHash } from 'node:crypto'
import { shareConfig } from './shareConfig'
import { tables, toWire as tableToWire } from './tables'
import { terrainFiles } from './terrain'
import { allTexts, LANGUAGES, toWire as textsToWire } from './texts'

export interface HostedFile {
  type: string
  body: string | Uint8Array
  /** Its address changes with its content, so browsers need not ask for it again. */
  isForever?: boolean
}

const SWITCHES = 'mt:0,zlt:0'
/** The file that holds all tables as JSON, by name. The game fetches it in place of some 80 small files. */
const ALL_TABLES = 'all_tables'

let version: string | undefined
let allTables: string | undefined

/** The version that clients put into the addresses of tables and language files: a hash of them all. */
export function resourceVersion(): string {
  if (version) return version
  const hash = createHash('sha256')
  // One language in the form in which it is sent tells when that form changes. To write all of them takes long.
  for (const part of [SWITCHES, packTables(), textsToWire(LANGUAGES[0]), JSON.stringify(allTexts)])
    hash.update(part).update('\0')
  version = hash.digest('hex').slice(0, 12)
  return version
}

const packTables = (): string =>
  (allTables ??= JSON.stringify(
    Object.fromEntries(Object.entries(tables).map(([name, table]) => [name, tableToWire(table)])),
  ))

const APP_CONFIG = /^\/DynRes\/corvane_app_config(_test)?\.json$/
const SHARE_CONFIG = '/varnhold/shareConfig/shareconfig.json'
// The version stands twice, as a folder and behind the name.
const VERSIONED = /^\/DynRes\/([^/]+)\/assets\/(table|locale)\/(\w+)_\1\.txt$/

/**
 * The file at a path of the resource host, or nothing when there is none. Every version gets the present
 * content, but only under the present version may it be kept.
 */
export function hostedFile(path: string, hasUpdate = false): HostedFile | undefined {
  if (APP_CONFIG.test(path)) {
    // Without a newer version the apps need not look for one.
    return json({ DynOpen: hasUpdate, ResVer: resourceVersion(), TablePack: ALL_TABLES })
  }
  if (path === SHARE_CONFIG) return json({ code: 1, data: shareConfig })
  const ground = terrainFiles.get(path.replace(/^\/DynRes\//, ''))
  if (ground) return { type: 'application/octet-stream', body: ground }
  const [, asked, folder = '', name = ''] = VERSIONED.exec(path) ?? []
  const file = dataFile(folder, name)
  return file && { ...file, isForever: asked === resourceVersion() }
}

function dataFile(folder: string, name: string): HostedFile | undefined {
  if (folder === 'locale') {
    const language = LANGUAGES.find(code => code === name)
    return language && text(textsToWire(language))
  }
  if (folder !== 'table') return undefined
  if (name === 'global_switches') return text(SWITCHES)
  if (name === ALL_TABLES) return text(packTables())
  return Object.hasOwn(tables, name) ? text(tableToWire(tables[name]!)) : undefined
}

const json = (value: unknown): HostedFile => ({
  type: 'application/json; charset=utf-8',
  body: JSON.stringify(value),
})
const text = (body: string): HostedFile => ({ type: 'text/plain; charset=utf-8', body })
