export interface ManifestEntry {
  /** The checksum of the file as it is downloaded. */
  md5?: string
  /** In bytes, as it is downloaded. */
  size?: number
  /** It comes packed with gzip. */
  compressed?: boolean
}

/** A manifest file, as JSON. */
export interface ManifestData {
  version: string
  /** The folder of this version's files, and the manifest of the newest version. */
  filesUrl: string
  newestManifestUrl: string
  /** Keyed by the path under which the game asks for the file, without its first slash. */
  assets: Record<string, ManifestEntry>
  /** Folders within the download folder that are searched before it. */
  searchPaths?: string[]
}

export type ManifestAsset = ManifestEntry & { path: string }

/** A remote manifest names where its files are written, so its paths must stay within their folder. */
const isSafePath = (path: unknown) =>
  typeof path === 'string' && path.split('/').every(name => /^[\w@-][\w@.-]*$/.test(name))

/** One version of the game's files. */
export class Manifest {
  private readonly data: ManifestData | undefined

  /** `folder` is where the files lie once they are downloaded. Addresses without a host begin at `baseUrl`. */
  constructor(
    readonly text: string,
    private readonly folder: string,
    readonly baseUrl = '',
  ) {
    this.data = parse(text)
  }

  isLoaded(): boolean {
    return this.data !== undefined
  }

  get version(): string {
    return this.data?.version ?? ''
  }

  get newestManifestUrl(): string {
    return this.address(this.data?.newestManifestUrl ?? '')
  }

  get assets(): ManifestAsset[] {
    return Object.entries(this.data?.assets ?? {}).map(([path, entry]) => ({ ...entry, path }))
  }

  md5Of(path: string): string | undefined {
    return this.data?.assets[path]?.md5
  }

  urlOf(path: string): string {
    return this.address(`${this.data?.filesUrl.replace(/\/$/, '')}/${path}`)
  }

  /** Each ends in a slash. */
  foldersToSearch(): string[] {
    return [...(this.data?.searchPaths ?? []).map(path => `${this.folder}/${path}/`), `${this.folder}/`]
  }

  private address(url: string): string {
    return /^https?:\/\//.test(url) ? url : this.baseUrl + url
  }
}

function parse(text: string): ManifestData | undefined {
  try {
    const data: ManifestData = JSON.parse(text)
    const hasTexts = [data.version, data.filesUrl, data.newestManifestUrl].every(
      one => typeof one === 'string',
    )
    const paths = [...Object.keys(data.assets), ...(data.searchPaths ?? [])]
    return hasTexts && paths.every(isSafePath) ? data : undefined
  } catch {
    return undefined
  }
}
