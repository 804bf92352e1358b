import { X } from '@/framework/errors'
import { findService } from '@/framework/service'
import { RemoteTextLoader } from './RemoteTextLoader'

interface Answers<T> {
  success(result: T): void
  fail(): void
}

/** What editions offer that can keep and unpack files. */
export interface PlatformFiles {
  unzip(options: Answers<void> & { zipFilePath: string; targetPath: string }): void
  readFile(options: Answers<{ data: string }> & { filePath: string; encoding: 'utf8' }): void
}

export type DownloadToFile = Answers<{ tempFilePath: string }> & { url: string }

const SEPARATOR = '^--'

/** Fetches a packed text. It fails at once on editions that can't unpack files. */
export class RemoteZipTableLoader extends RemoteTextLoader {
  private checkSplit = true

  /** With the check, the content stands between two separators, and what is around them is dropped. */
  setIncludeCheckSplit(include: boolean): void {
    this.checkSplit = include
  }

  protected override fetch(url: string, fail: () => void): void {
    const platform = findService('platform')
    const files = platform?.getFileSystemManager?.()
    if (!platform?.downloadFile || !files) return fail()
    // These lines are written in released games too.
    const failing = (what: string) => () => {
      console.log(what, this.key)
      fail()
    }
    const folder = platform.userDataPath ?? ''
    const unpack = (zipFilePath: string) => {
      const fail = failing('解压缩失败')
      files.unzip({ zipFilePath, targetPath: folder, success: read, fail })
    }
    const read = () => {
      console.log('解压缩成功')
      const filePath = `${folder}/${this.key}.txt`
      files.readFile({ filePath, encoding: 'utf8', success: takeFile, fail: failing('文件读取失败') })
    }
    const takeFile = ({ data }: { data: string }) => {
      console.log('文件读取成功')
      const content = this.contentOf(data)
      if (content === undefined) fail()
      else this.take(content, fail)
    }
    platform.downloadFile({
      url,
      success: ({ tempFilePath }) => {
        try {
          unpack(tempFilePath)
        } catch (error) {
          X.error('RemoteZipTableLoader', '加载远程文本失败', error, this.key)
          fail()
        }
      },
      fail: failing('下载失败'),
    })
  }

  private contentOf(data: string): string | undefined {
    if (!this.checkSplit) return data || undefined
    const parts = data.split(SEPARATOR)
    return parts.length === 3 ? parts[1] : undefined
  }
}
