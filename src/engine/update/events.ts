export enum UpdateCode {
  NoLocalManifest,
  ManifestDownloadFailed,
  ManifestParseFailed,
  NewVersionFound,
  AlreadyUpToDate,
  Progress,
  /** One file has failed; the pass goes on. */
  AssetError,
  DecompressError,
  Finished,
  /** The pass has ended with failed files. */
  Failed,
}

export interface UpdateEvent {
  code: UpdateCode
  message?: string
  assetId?: string
  /** Of the bytes, 0 to 1. */
  fraction?: number
}
