import { tables, toWire as tableToWire } from './tables'
import { terrainFiles } from './terrain'
import { LANGUAGES, toWire as textsToWire } from './texts'

export interface HostedFile {
  type: string
  body: string | Uint8Array
}

/** The version that clients put into the addresses of tables and language files. */
export const RESOURCE_VERSION = '20191101'

const APP_CONFIG = /^\/DynRes\/corvane_app_config(_test)?\.json$/
// The version stands twice, as a folder and behind the name.
const VERSIONED = /^\/DynRes\/([^/]+)\/assets\/(table|locale)\/(\w+)_\1\.txt$/

/**
 * The file at a path of the resource host, or nothing when there is none. It serves every version alike:
 * there is only the present content here.
 */
export function hostedFile(path: string): HostedFile | undefined {
  if (APP_CONFIG.test(path)) {
    // The hot update of native apps stays off: there is no package to update from.
    return json({ DynOpen: false, ResVer: RESOURCE_VERSION })
  }
  const ground = terrainFiles.get(path.replace(/^\/DynRes\//, ''))
  if (ground) return { type: 'application/octet-stream', body: ground }
  const [, , folder, name] = VERSIONED.exec(path) ?? []
  if (folder === 'locale') {
    const language = LANGUAGES.find(code => code === name)
    return language && text(textsToWire(language))
  }
  if (folder !== 'table') return undefined
  if (name === 'global_switches') return text('mt:0,zlt:0')
  return Object.hasOwn(tables, name) ? text(tableToWire(tables[name])) : undefined
}

const json = (value: unknown): HostedFile => ({
  type: 'application/json; charset=utf-8',
  body: JSON.stringify(value),
})
const text = (body: string): HostedFile => ({ type: 'text/plain; charset=utf-8', body })
