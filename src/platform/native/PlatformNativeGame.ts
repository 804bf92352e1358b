import { AppNativeCall, AppPlatForm } from './bridge'
import { systemName } from './launch'
import { PlatformNativeMethods } from './PlatformNativeMethods'
import { AppNativePayModel, NativePayMode } from './pay/AppNativePayModel'

/** The edition in an app of its own, for phones of both systems. */
export const PlatformNativeGame = {
  /** Called once, when the game starts. */
  getProperties: () => ({
    platformSID: systemName(),
    /** A released game: developers' notes stay hidden. */
    prod: AppNativeCall.call_targetEnvIsRelease(),
    useXmlHttpRequest: true,
    hasSubpack: false,
    /** The boot waits for `PLATFROM_INITED`. */
    needPlatformInitTask: true,
    /** The device's language, if it has told it. */
    defaultLanguage: AppNativeCall.call_NatveGetLocalLanguage(),
    /** Milliseconds. */
    requestTimeout: 45_000,
    disableGongZhongHaoButton: true,
    disableMoreGameButton: true,
    disableNotifyButton: true,
    disableFavWxActivity: true,
    disablePubAddrActivity: true,
    disableFakeShareRet: true,
    disableOldUpdatePlayerInfo: true,
    disableChangeServer: false,
  }),

  /** Called once. The pay model then listens for the rest of the run. */
  getAPIs() {
    new AppNativePayModel(AppPlatForm.isIos ? NativePayMode.PAY_IOS : NativePayMode.PAY_ANDROID).connect()
    return PlatformNativeMethods
  },
}
