/*
 * Gathers the asset loaders and caches behind one import path. Importing it has a side effect: the
 * caches also land on `globalThis`, as the same objects that the game uses, so a change made there
 * affects the running game.
 */
import * as FWSAssertCaches from './caches'

export { LoaderTask } from './LoaderTask'
export { LocalAssertLoader } from './local/LocalAssertLoader'
export { LocalAssertLoaderManager } from './local/LocalAssertLoaderManager'
export { GetDynResUrl, RemoteAssetType } from './remote/GetDynResUrl'
export { RemoteSingleTextureLoader } from './remote/RemoteSingleTextureLoader'
export { RemoteTextLoader, type TextCallback } from './remote/RemoteTextLoader'
export { type RemoteTextureConfig, RemoteTextureLoader } from './remote/RemoteTextureLoader'
export { type DownloadToFile, type PlatformFiles, RemoteZipTableLoader } from './remote/RemoteZipTableLoader'
export { PackedTextLoader, TextPack } from './remote/TextPack'
export { FWSAssertCaches }

// For the developer's console.
Object.assign(globalThis, { FWSAssertCaches })
