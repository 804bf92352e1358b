export { AppNativeCall, AppNativeCallDebug, type NativePayment, type SharedMessage } from './AppNativeCall'
export { AppNativeCallback, LumSeeVideoResultStatus } from './AppNativeCallback'
export { AppPlatForm } from './AppPlatForm'
