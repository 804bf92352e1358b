import { readFileSync, statSync } from 'node:fs'
import { extname, join } from 'node:path'
import type { SentFile } from './send'

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
}
/** These files never change: another content has another name. */
const HASHED = /[-/][\w-]{8,}\.(js|css|webp|woff2)$|-[0-9a-f]{12}\.json$/

/** The files below a folder on disk, as a web server shows them. */
export class Folder {
  constructor(private readonly root: string) {}

  /** `path` is relative and decoded. */
  find(path: string): SentFile | undefined {
    const type = TYPES[extname(path)]
    if (!type || path.split(/[\\/]/).includes('..')) return undefined
    const file = join(this.root, path)
    if (!statSync(file, { throwIfNoEntry: false })?.isFile()) return undefined
    return { type, body: readFileSync(file), isForever: HASHED.test(path) }
  }
}
