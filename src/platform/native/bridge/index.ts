export { AppNativeCall, AppNativeCallDebug, type SharedMessage } from './AppNativeCall'
export { AppNativeCallback, LumSeeVideoResultStatus } from './AppNativeCallback'
export { AppPlatForm } from './AppPlatForm'
