import type { FileSystem } from '../runtime'

/** Files that last as long as the run. */
export class MemoryFileSystem implements FileSystem {
  /** Null stands for a folder. */
  private readonly entries = new Map<string, string | null>()

  constructor(root: string) {
    this.entries.set(root, null)
  }

  accessSync(path: string) {
    if (!this.entries.has(path)) throw new Error(`No such file or folder: ${path}`)
  }

  readdirSync(folder: string) {
    this.accessSync(folder)
    const inside = [...this.entries.keys()].filter(path => parentOf(path) === folder)
    return inside.map(path => path.slice(folder.length + 1))
  }

  statSync(path: string) {
    return { size: this.readFileSync(path).length, isDirectory: () => this.entries.get(path) === null }
  }

  readFileSync(path: string) {
    this.accessSync(path)
    return this.entries.get(path) ?? ''
  }

  writeFileSync(path: string, text: string) {
    this.accessSync(parentOf(path))
    this.entries.set(path, text)
  }

  mkdirSync(folder: string) {
    this.accessSync(parentOf(folder))
    this.entries.set(folder, null)
  }

  unlinkSync(path: string) {
    this.accessSync(path)
    this.entries.delete(path)
  }

  rmdirSync(folder: string) {
    if (this.readdirSync(folder).length > 0) throw new Error(`Not empty: ${folder}`)
    this.entries.delete(folder)
  }
}

const parentOf = (path: string) => path.slice(0, path.lastIndexOf('/'))
