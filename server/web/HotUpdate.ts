import type { HostedFile } from '#/content/host'
import { md5Hex } from '@/core/md5'
import type { ManifestData } from '@/engine/update'

const MANIFEST = '/update/project.manifest'

/** A newer version of the client's files on the resource host. */
export class HotUpdate {
  private readonly manifest: ManifestData

  /** `files` are by the path under which the game asks for them, without its first slash. */
  constructor(
    version: string,
    readonly files: Map<string, Uint8Array>,
  ) {
    const entries = [...files].map(([path, bytes]) => [path, { md5: md5Hex(bytes), size: bytes.length }])
    const assets = Object.fromEntries(entries)
    this.manifest = { version, filesUrl: `/update/${version}`, newestManifestUrl: MANIFEST, assets }
  }

  find(path: string): HostedFile | undefined {
    if (path === MANIFEST)
      return { type: 'application/json; charset=utf-8', body: JSON.stringify(this.manifest) }
    const folder = `${this.manifest.filesUrl}/`
    const body = path.startsWith(folder) ? this.files.get(path.slice(folder.length)) : undefined
    return body && { type: 'application/octet-stream', body }
  }
}
