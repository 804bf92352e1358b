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
  /** The share of the bytes that has arrived, 0 to 1. */
  fraction?: number
}
