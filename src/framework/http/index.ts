export { arrayBufferHandler } from './BinaryLoader'
export * as HttpUtils from './HttpUtils'
