import { X } from '@/framework/errors'
import { findService } from '@/framework/service'
import { RemoteTextLoader } from './RemoteTextLoader'

/** What an edition offers that keeps files of its own and can unpack them. */
export interface PackedFiles {
  /** The folder that the game may write to. */
  readonly userFolder: string
  downloadFile(options: Answers<{ tempFilePath: string }> & { url: string }): void
  unzip(options: Answers<unknown> & { zipFilePath: string; targetPath: string }): void
  readFile(options: Answers<{ data: string }> & { filePath: string; encoding: 'utf8' }): void
}

interface Answers<T> {
  success(result: T): void
  fail(error: unknown): void
}

declare module '@/framework/service' {
  interface Services {
    /** The mini-game edition provides it. */
    packedFiles: PackedFiles
  }
}

const SEPARATOR = '^--'

/** Fetches a packed text, on editions that can unpack it. What stands around the content is dropped. */
export class RemoteZipTableLoader extends RemoteTextLoader {
  private checkSplit = true

  /** Without the check, the whole text is the content. */
  setIncludeCheckSplit(include: boolean): void {
    this.checkSplit = include
  }

  protected override fetch(url: string, fail: () => void): void {
    const files = findService('packedFiles')
    if (!files) return fail()
  }
}
