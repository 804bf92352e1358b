import { createHash, randomUUID } from 'node:crypto'
import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'

/** A short name for the given inputs. */
export function hashOf(...inputs: (string | Buffer)[]): string {
  const hash = createHash('sha1')
  for (const input of inputs) hash.update(input).update('\0')
  return hash.digest('hex').slice(0, 20)
}

/**
 * A folder of files that are named by the hash of their inputs. A file never changes and appears in one step, so any
 * number of processes and clones may share the folder without a lock.
 */
export class Store {
  constructor(readonly folder: string) {}

  path(name: string): string {
    return join(this.folder, name)
  }

  has(name: string): boolean {
    return existsSync(this.path(name))
  }

  record<T>(name: string): T | undefined {
    return this.has(name) ? JSON.parse(readFileSync(this.path(name), 'utf8')) : undefined
  }

  put(name: string, content: string | Buffer): void {
    mkdirSync(this.folder, { recursive: true })
    const draft = this.path(`${randomUUID()}.draft`)
    writeFileSync(draft, content)
    renameSync(draft, this.path(name))
  }
}
