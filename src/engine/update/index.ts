export { AssetUpdater } from './AssetUpdater'
export { UpdateCode, type UpdateEvent } from './events'
export { Manifest, type ManifestAsset, type ManifestData } from './Manifest'
