import type { FileSystem } from './runtime'

/** Small operations on the platform's file system. */
export class Files {
  constructor(private readonly system: FileSystem) {}

  read(path: string): string {
    return this.system.read(path)
  }

  write(path: string, text: string): void {
    this.system.write(path, text)
  }

  /** Creates each folder along a path below `root`, which ends in a slash. */
  createFolders(root: string, path: string): void {
    const names = path.split('/').filter(Boolean)
    for (let depth = 1; depth <= names.length; depth++) {
      const folder = root + names.slice(0, depth).join('/')
      if (!this.system.exists(folder)) this.system.createFolder(folder)
    }
  }

  /** The size of all files below the folder, in bytes. */
  sizeOf(folder: string): number {
    return this.below(folder).reduce((sum, entry) => sum + (entry.isFolder ? 0 : entry.size), 0)
  }

  /** The folder itself stays. */
  empty(folder: string): void {
    const entries = this.below(folder)
    for (const { path, isFolder } of entries) if (!isFolder) this.system.removeFile(path)
    for (const { path, isFolder } of entries) if (isFolder) this.system.removeFolder(path)
  }

  /** A folder comes after what it holds. */
  private below(folder: string): { path: string; size: number; isFolder: boolean }[] {
    if (!this.system.exists(folder)) return []
    return this.system.list(folder).flatMap(name => {
      const path = `${folder}/${name}`
      const entry = { path, ...this.system.describe(path) }
      return entry.isFolder ? [...this.below(path), entry] : [entry]
    })
  }
}
