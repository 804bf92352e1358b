/** Static methods of the app that holds the game. */
export interface NativeCalls {
  /** The system that the app runs on; empty where there is no app. */
  readonly system: 'ios' | 'android' | ''
  /** What the method returned; nothing where there is no such app. */
  call(className: string, method: string, ...values: unknown[]): unknown
}

export const noNativeCalls: NativeCalls = { system: '', call: () => undefined }

/** Files that the game may write, and the folders in which packaged assets are looked for. */
export interface WritableFiles {
  readonly available: boolean
  /** The folder for the game's own files, with a slash at its end; empty where there is none. */
  readonly writablePath: string
  searchPaths: string[]
  exists(path: string): boolean
  createFolder(path: string): boolean
  read(path: string): Uint8Array | null
  write(path: string, bytes: Uint8Array): boolean
  remove(path: string): boolean
}

export const noWritableFiles: WritableFiles = {
  available: false,
  writablePath: '',
  searchPaths: [],
  exists: () => false,
  createFolder: () => false,
  read: () => null,
  write: () => false,
  remove: () => false,
}
