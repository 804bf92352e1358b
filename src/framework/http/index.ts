import './BinaryLoader'

export * as HttpUtils from './HttpUtils'
export * as WebClient from './WebClient'
