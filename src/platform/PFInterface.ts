import { MvcMsgs } from '@/core/const'
import { LOCAL } from '@/core/local'
import { X } from '@/framework/errors'
import { FMessageConnectionDelegate } from '@/framework/messages'
import { ErrorReport } from '@/framework/reports'
import { findService, service, singleton } from '@/framework/service'
import { NET } from '@/net'
import type { LaunchOptions } from './native/launch'
import type { SystemInfo } from './native/phone'
import { PlatformCommon } from './PlatformCommon'

declare module '@/framework/service' {
  interface Services {
    pf: PFInterface
  }
}

type Callbacks = [success: (result: any) => void, fail: (error?: unknown) => void]

declare global {
  /** What the device says of itself. The app that holds the game may have set it already. */
  var systemInfo: SystemInfo | null | undefined
  var saveImageToPhotosAlbum: ((filePath: string, ...callbacks: Callbacks) => void) | undefined
  var downloadFile: ((url: string, ...callbacks: Callbacks) => void) | undefined
}

interface MessageCard {
  showMessageCard?: boolean
  sendMessageTitle?: string
  sendMessageImg?: string
  sendMessagePath?: string
}

/** Units of the platform's storage that must stay free. */
const ROOM = 2048

/** Joins game and platform: the set-up of a start, and the way to the front and back. */
export class PFInterface {
  private static inst: PFInterface | undefined
  private static _inited = false

  private constructor() {
    new FMessageConnectionDelegate(this).connect()
    if (!PlatformCommon.needPlatformInitTask) PFInterface.initPFInterface()
  }

  /** It hears of messages from the first call on, to the end of the run. */
  static getInst(): PFInterface {
    return (PFInterface.inst ??= new PFInterface())
  }

  onFMessage_PLATFROM_INITED(): boolean {
    if (PlatformCommon.needPlatformInitTask) PFInterface.initPFInterface()
    return true
  }

  /** Once in a run: what it registers lasts. */
  static initPFInterface(): void {
    if (this._inited) return
    this._inited = true
    try {
      this.LocalStorageClear()
      this.MyClearLocalCache()
    } catch (error) {
      X.log('StorageClear Error:', error)
    }
    this.gameLaunch()
  }

  /** Empties the platform's own storage when it is nearly full. */
  static LocalStorageClear(): void {
    const info = PlatformCommon.getStorageInfoSync()
    if (info && info.limitSize - info.currentSize <= ROOM) PlatformCommon.clearStorageSync()
  }

  static MyClearLocalCache(): void {
    PlatformCommon.clearCacheFiles()
  }

  static gameLaunch(): void {
    globalThis.systemInfo = PlatformCommon.getSystemInfoSync()
    ErrorReport.clientInfo = { ...globalThis.systemInfo }
    this.checkUpdate()
    PlatformCommon.updateShareMenu({ withShareTicket: true })
    PlatformCommon.showShareMenu({ withShareTicket: true })
    service('launch').InitPFOpenData()
    PlatformCommon.onShow(shown)
    PlatformCommon.onHide(hidden)
    PlatformCommon.onMemoryWarning(shortOfMemory)
    globalThis.saveImageToPhotosAlbum = (filePath, success, fail) =>
      PlatformCommon.saveImageToPhotosAlbum({ filePath, success, fail })
    globalThis.downloadFile = (url, success, fail) => PlatformCommon.downloadFile({ url, success, fail })
  }

  /** A new version is taken as soon as it is there. */
  static checkUpdate(): void {
    const updates = PlatformCommon.getUpdateManager()
    updates.onCheckForUpdate(() => {})
    updates.onUpdateReady(() => updates.applyUpdate())
    updates.onUpdateFailed(() => {})
  }

  /** 1 is a short one. */
  Vibrate(type = 1): void {
    if (type === 1) PlatformCommon.vibrateShort({})
    else PlatformCommon.vibrateLong({})
  }

  /** A good moment to collect garbage. */
  GC(): void {
    PlatformCommon.triggerGC()
  }

  /** With a card, the player's first message is written for him. */
  openCustomerService(card?: MessageCard): void {
    const {
      sendMessageTitle = '',
      sendMessageImg = '',
      sendMessagePath = '',
    } = card?.showMessageCard === true ? card : {}
    PlatformCommon.openCustomerServiceConversation({
      showMessageCard: card?.showMessageCard === true,
      sendMessageTitle,
      sendMessageImg,
      sendMessagePath,
      success: () => X.log('openCustomerService success'),
      fail: () => X.log('openCustomerService fail'),
      complete: () => X.log('openCustomerService complete'),
    })
  }

  /** No edition can: the player is told so, and nobody is called back. */
  jumpToAnotherPrograme(_appId?: string, _path?: string, _uuid?: string, _done?: () => void): void {
    this.doConfirmPanelShowView(LOCAL.getText('101052'), LOCAL.getText('101051'))
  }

  doConfirmPanelShowView(content: string, title: string): void {
    findService('confirm')?.ShowView(content, title)
  }
}

function shown(how?: LaunchOptions) {
  findService('share')?.qnOnshowAction(how)
  NET.setReConnCountOn(true)
  NET.checkLine()
  service('launch').wxOnShow(how)
  MvcMsgs.send(MvcMsgs.Names.MVC_AppOnShow, how)
}

function hidden(how?: unknown) {
  NET.setReConnCountOn(false)
  MvcMsgs.send(MvcMsgs.Names.MVC_AppOnHide, how)
}

function shortOfMemory() {
  service('analytics').PostAction('MemoryWarning')
  PF.GC()
  X.warn('MemoryWarning')
}

export const PF = singleton('pf', () => PFInterface.getInst())
