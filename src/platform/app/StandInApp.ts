import { GameDefine } from '@/core/const'
import { tip } from '@/core/local'
import { DATA } from '@/data'
import { device, type NativeCalls, setTimer } from '@/engine'
import { deployedServers, servers } from '../native/servers'
import { gameCallbacks } from './gameCallbacks'
import { StandInChat } from './StandInChat'
import { StandInNotices } from './StandInNotices'
import { StandInStore } from './StandInStore'
import { showShareSheet, showVideo } from './sheets'
import { useUpdatedFiles } from './updatedFiles'

export interface Surroundings {
  /** Where files and the list of game servers come from, without a path. */
  address: string
  /** The account that this device plays. */
  account: string
  /** As an iPhone names it: "zh-Hans-CN". */
  language: string
  /** An iPhone unless said otherwise. */
  system?: 'ios' | 'android'
  /** The app says that it is a test build, so the game takes its server for a development server. */
  isTestBuild?: boolean
  copy?(text: string): void
}

type Answers = Record<string, (...values: any[]) => unknown>

const VIDEO_RESULTS = { watched: 'Complete', closed: 'DoCancal', failed: 'LoadVdFailed' }

const share = (title: string, path: string) =>
  showShareSheet({ title, query: path.slice(path.indexOf('?') + 1) })

/**
 * Plays the app that holds the game where there is none: in a browser, and in tests. What it doesn't answer, such a
 * phone can't do.
 */
export class StandInApp implements NativeCalls {
  readonly system: 'ios' | 'android'
  readonly store: StandInStore
  private readonly answers: Answers

  constructor(surroundings: Surroundings) {
    const { account, language, copy, system = 'ios' } = surroundings
    const store = (this.store = new StandInStore(surroundings))
    const notices = new StandInNotices()
    this.system = system
    const noService = () => tip('no_customer_service')
    const ios = {
      lum_isTargetRelease: () => !surroundings.isTestBuild,
      lum_getAppVersion: () => globalThis.Game_Version,
      lum_deviceLanguage: () => language,
      lum_getDeviceID: () =>
        void setTimer(() => gameCallbacks().js_lumGetDeviceId('ios', account, 'localDeviceId')),
      lum_appActiveOnShow: () => device().on('show', () => gameCallbacks().js_lumOnShowCallback()),
      lum_appActiveOnHide: () => device().on('hide', () => gameCallbacks().js_lumOnHideCallback()),
      'lum_copyTopasteboard:': copy ?? (() => {}),
      'lum_showElva:PlayerUid:ServerId:PlayerParseId:PlayershowConversationFlag:': noService,
      lum_canSupportWechatLogin: () => true,
      // For local play a login code is the account's name.
      lum_doWXLogin: () =>
        void setTimer(() => gameCallbacks().js_wxLoginResultCallback(system, 'success', account, '')),
      'lum_addTimeTriggerPushWithTitle:andWithContent:andWithTriggerTime:andWithPushType:': (
        _title,
        text,
        delay,
        kind,
      ) => notices.schedule(kind, text, delay),
      lum_canUserMakePayments: () => true,
      'lum_doPaymentWithGoodsId:andWIthProductId:andWithPrice:andWithGuidId:andWithTime:andWithFillOrder:': (
        goodsId,
        _product,
        price,
        guid,
        _time,
        fillOrder,
      ) => store.pay(guid, goodsId, price, { fillOrder }),
      'lum_finishOrder:': transId => store.finish(transId),
      lum_canSupportWechatShare: () => true,
      'lum_doShareWithTitle:andWithContent:andWithImgName:andWithQuery:': (title, _text, _image, path) =>
        share(title, path),
      'lum_seeAdVideoWithAdType:': () =>
        showVideo(outcome => gameCallbacks().js_FreeVidewResultCallback(system, VIDEO_RESULTS[outcome])),
    } satisfies Answers
    // Android's calls bring their type signature before the values.
    const android: Answers = {
      GetReleaseState: ios.lum_isTargetRelease,
      GetVersionName: ios.lum_getAppVersion,
      GetDeviceID: ios.lum_getDeviceID,
      ActiveOnShow: ios.lum_appActiveOnShow,
      ActiveOnHide: ios.lum_appActiveOnHide,
      CopyTopasteboard: (_, text) => copy?.(text),
      Share: (_, path, title) => share(title, path),
      lum_seeAdVideoWithAdType: ios['lum_seeAdVideoWithAdType:'],
      CanWxLogin: ios.lum_canSupportWechatLogin,
      showElva: noService,
      GetWXCode: ios.lum_doWXLogin,
      AddTimeTriggerPushWithTitle: (_, _title, text, kind, delay) => notices.schedule(kind, text, delay),
      GetNeedChoosePay: () => true,
      Pay: (_, uid, goodsId, guid, price) => store.pay(guid, Number(goodsId), price, { uid }),
    }
    this.answers = system === 'ios' ? ios : android
  }

  call(_class: string, method: string, ...values: unknown[]): unknown {
    return this.answers[method]?.(...values)
  }
}

declare global {
  /** Answers the game's calls to the app. The app that holds the game sets it before the game's code loads. */
  var nativeCalls: NativeCalls | undefined
}

/** What an app that holds the game has put into the page. */
export type HostApp = Partial<Pick<typeof globalThis, 'Game_Version' | 'chatMgr' | 'nativeCalls'>>

/** Puts the game into the stand-in's hands, but for what a real app brings. Call it before the game starts. */
export function installStandInApp(surroundings: Surroundings, app: HostApp = {}): void {
  installLocalServices(surroundings, app)
  useUpdatedFiles()
  device().native = app.nativeCalls ?? new StandInApp(surroundings)
}

/** What every platform needs: the version, the servers' addresses and the room chat. */
export function installLocalServices({ address }: Surroundings, app: HostApp = {}): void {
  globalThis.Game_Version = app.Game_Version ?? '1.0.0'
  Object.assign(servers, deployedServers(address))
  const chatAddress = servers.list.replace(/^http/, 'ws') + GameDefine.ROOM_CHAT_PATH
  const openChat = () => device().openSocket(chatAddress)
  globalThis.chatMgr = app.chatMgr ?? new StandInChat(() => DATA.UserData.OpenId, openChat)
  device().on('show', () => (globalThis.IsShow = true))
  device().on('hide', () => (globalThis.IsShow = false))
}
