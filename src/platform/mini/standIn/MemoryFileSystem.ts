/*
 * Keeps files and folders in one flat map from full path to content, and finds the tree by cutting
 * paths at their last slash. Paths are compared as plain strings, so callers must write them in
 * full from the root, without a slash at the end.
 */
import type { FileSystem } from '../runtime'

/** Files that last as long as the run. */
export class MemoryFileSystem implements FileSystem {
  /** Null stands for a folder. */
  private readonly entries = new Map<string, string | null>()

  constructor(root: string) {
    this.entries.set(root, null)
  }

  exists(path: string) {
    return this.entries.has(path)
  }

  list(folder: string) {
    this.need(folder)
    // Direct children only: in '/user', the path '/user/a' is listed as 'a', while '/user/a/b'
    // belongs to '/user/a'.
    const inside = [...this.entries.keys()].filter(path => parentOf(path) === folder)
    return inside.map(path => path.slice(folder.length + 1))
  }

  describe(path: string) {
    return { size: this.read(path).length, isFolder: this.entries.get(path) === null }
  }

  read(path: string) {
    this.need(path)
    // A folder's null reads as empty text, which lets `describe` work on folders too.
    return this.entries.get(path) ?? ''
  }

  write(path: string, text: string) {
    this.need(parentOf(path))
    this.entries.set(path, text)
  }

  createFolder(folder: string) {
    this.need(parentOf(folder))
    this.entries.set(folder, null)
  }

  removeFile(path: string) {
    this.need(path)
    this.entries.delete(path)
  }

  removeFolder(folder: string) {
    if (this.list(folder).length > 0) throw new Error(`Not empty: ${folder}`)
    this.entries.delete(folder)
  }

  private need(path: string) {
    if (!this.exists(path)) throw new Error(`No such file or folder: ${path}`)
  }
}

const parentOf = (path: string) => path.slice(0, path.lastIndexOf('/'))
