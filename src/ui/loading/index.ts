export { LoadManager } from './LoadManager'
export { UILoadersDelegate } from './UILoadersDelegate'
export * as UIManagerLoaders from './UIManagerLoaders'
