export { GetDynResUrl, RemoteAssetType } from './remote/GetDynResUrl'
export { RemoteTextLoader, type TextCallback } from './remote/RemoteTextLoader'
