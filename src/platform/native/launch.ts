import { MvcMsgs } from '@/core/const'
import { LOCAL } from '@/core/local'
import { SOUND } from '@/core/sound'
import { GLOBAL } from '@/data'
import type { PlatformFiles } from '@/display/assets'
import { device } from '@/engine'
import { X } from '@/framework/errors'
import { findService, withService } from '@/framework/service'
import { AppNativeCall, AppNativeCallDebug, AppPlatForm } from './bridge'
import { LIST_PATH, onOtherHost, RESOURCE_PATH, servers } from './servers'
import { compareVersions, UPDATE_KEYS } from './updates'

/** The last package whose files can't be repaired by loading them anew. */
const OLDEST_REPAIRED = '1.0.2157'

/** From the app's start to the first request: addresses, versions, fresh files. */
export const launch = {
  initServerAddress(): void {
    AppNativeCall.call_doLaunchOver()
    GLOBAL.OnlineServer = AppNativeCall.call_targetEnvIsRelease()
    GLOBAL.ResourceUrl = servers.resources[0] + RESOURCE_PATH
    const list = (GLOBAL.OnlineServer ? servers.list : servers.testList) + LIST_PATH
    GLOBAL.GetServerListUrl = GLOBAL.GetAllServerDataUrl = list
    if (GLOBAL.OnlineServer || !AppNativeCallDebug.call_isUseTestServerList()) return
    GLOBAL.GetServerListUrl = AppNativeCallDebug.call_useServerListUrlString() || list
    GLOBAL.GetAllServerDataUrl = AppNativeCallDebug.call_useServerRoleUrlString() || list
  },

  /** Ends with `PLATFROM_INITED`, or with a restart when newer code has come. */
  initPlatformAPIs(): void {
    const goOn = () => void MvcMsgs.send(MvcMsgs.Names.PLATFROM_INITED)
    X.log(GLOBAL.DynResOpen ? 'DO UPDATE' : "DON'T UPDATE")
    if (GLOBAL.DynResOpen) withService('hotUpdate', update => update.doHotUpdate(), goOn)
    else goOn()
  },

  getShowVersion: (): string =>
    [AppNativeCall.call_targetAppVersion(), GLOBAL.GameResVersion].filter(Boolean).join('_'),

  /** From now on the other host is asked for files. */
  switchCDN(): void {
    GLOBAL.ResourceUrl = onOtherHost(GLOBAL.ResourceUrl)
  },

  getDynResName: (name: string): string => name,
  /** Android's app reaches the chat only through a plain connection. */
  checkChatServerUrl: (address: string): string =>
    AppPlatForm.isIos ? address : address.replace('wss', 'ws'),

  canFixDynVersion(): boolean {
    const version = device().storage.get(UPDATE_KEYS.packageVersion)
    X.log('canFixDynVersion', version, OLDEST_REPAIRED)
    return !!version && compareVersions(version, OLDEST_REPAIRED) > 0
  },

  /** After a confirmation, restarts without the files downloaded since the app was installed. */
  fixDynVersion(): void {
    X.log('fixDynVersion', GLOBAL.GameResVersion)
    const fix = () => {
      findService('ui')?.showWaitAnim()
      device().storage.set(UPDATE_KEYS.removeAll, '1')
      SOUND.stopAll()
      device().restart()
    }
    findService('confirm')?.ask({
      content: LOCAL.getText('public165'),
      title: LOCAL.getText('102295'),
      delegate: launch,
      sureCallBack: fix,
      cancelCallBack: () => {},
    })
  },

  getDownloader: () => null,
  getFileSystemManager: (): PlatformFiles | null => null,
  getOpenDataContext: () => null,

  /** A no-op update manager: the app store updates the app. */
  getUpdateManager: () => ({
    applyUpdate() {},
    onCheckForUpdate(_callback: () => void) {},
    onUpdateFailed(_callback: () => void) {},
    onUpdateReady(_callback: () => void) {},
  }),

  getLaunchOptionsSync: (): LaunchOptions => {
    const test =
      AppNativeCall.call_targetEnvIsRelease() && !AppNativeCallDebug.call_lum_isTargetGoto4091Server()
        ? ''
        : 'test'
    const channel = `${systemName()}${test}`
    const unionid = AppNativeCall.call_getIdfa() || AppNativeCall.call_getIdfv()
    return { query: { channel: `${channel}_${channel}`, unionid } }
  },
}

/** How a platform says that the game was started, or came back to the front. */
export interface LaunchOptions {
  scene?: number
  query: Record<string, string>
  referrerInfo?: { appId: string }
  shareTicket?: string
}

/** The edition's name, by which servers and tables know it. */
export const systemName = () => (AppPlatForm.isIos ? 'appios' : 'appandroid')
