export { arrayBufferHandler } from './BinaryLoader'
export * as HttpUtils from './HttpUtils'
export * as WebClient from './WebClient'
