import { tip } from '@/core/local'
import { device, screen, setTimer } from '@/engine'
import { serviceInUse } from '@/framework/service'
import { Str } from '@/framework/tool'
import type { Surroundings } from '../../app/StandInApp'
import { showShareSheet } from '../../app/sheets'
import type { LaunchOptions } from '../../native/launch'
import { COINS_A_YUAN } from '../../publisher/pay/coins'
import type { Answered, ButtonPlace, DeviceInfo, MiniRuntime, Payment, ShareMessage } from '../runtime'
import { refuse, succeed } from './answers'
import { MemoryFileSystem } from './MemoryFileSystem'
import { TOP_UP_PATH } from './protocol'
import { request } from './request'
import { StandInButton } from './StandInButton'
import { StandInVideo } from './StandInVideo'
import { storage } from './storage'

/** What goes wrong while it is set, for tests. */
export interface Faults {
  login?: boolean
  video?: boolean
  payment?: boolean
  subpackage?: boolean
}

const USER_DATA_PATH = '/user'
const CONSENT = 'scope.userInfo'
const PROFILE = { nickName: 'Islander', avatarUrl: '', gender: 0 }
const CANCELLED = { errCode: 1, errMsg: 'requestMidasPayment:fail cancelled' }
const DECLINED = { errCode: 2, errMsg: 'requestMidasPayment:fail declined' }
/** The scenes of a start from the platform's list of games, from a shared card, and from the favourites. */
const [FROM_LIST, FROM_SHARE, FROM_FAVORITES] = [1001, 1007, 1104]

const nothing = () => {}
const launchBy = (query: Record<string, string>): LaunchOptions => ({
  scene: query.sharetype || query.sourceCode ? FROM_SHARE : 'favorites' in query ? FROM_FAVORITES : FROM_LIST,
  query,
})

/** Plays the mini-game platform where there is none: in a browser, and in tests. */
export class StandInPlatform {
  readonly faults: Faults = {}
  private readonly files = new MemoryFileSystem(USER_DATA_PATH)
  private readonly showListeners: ((how: LaunchOptions) => void)[] = []

  /** `query` is that of the link which started the game. */
  constructor(
    private readonly surroundings: Surroundings,
    private readonly query: Record<string, string>,
  ) {
    device().on('show', () => this.show())
  }

  /** The game comes to the front, perhaps by a link. */
  show(query: Record<string, string> = {}): void {
    for (const listener of this.showListeners) listener(launchBy(query))
  }

  /** The object that the game sees. Its operations are copied from it, so none relies on its receiver. */
  createRuntime(): MiniRuntime {
    const { account, copy } = this.surroundings
    const runtime = {
      ...storage,
      ...this.consent(),
      ...this.lifecycle(),
      env: { USER_DATA_PATH },
      request,
      // For the local server a login code is the account's name.
      login: (call: Answered<{ code: string }>) =>
        this.faults.login ? refuse(call, { errMsg: 'login:fail' }) : succeed(call, { code: account }),
      // The whole game is one package here.
      fetchPackage: (call: Answered) =>
        this.faults.subpackage ? refuse(call, { errMsg: 'fetchPackage:fail' }) : succeed(call, {}),
      requestMidasPayment: (payment: Payment) => this.askToPay(payment),
      createRewardedVideoAd: () => new StandInVideo(this.faults),
      getFileSystemManager: () => this.files,

      shareAppMessage: share,
      // No menu to share from.
      onShareAppMessage: nothing,
      showShareMenu: nothing,
      updateShareMenu: (call: Answered) => succeed(call, {}),
      previewImage: (call: Answered) => succeed(call, {}),

      showModal: ({ content }: { content: string }) => serviceInUse('ui')?.ShowTips(content),
      showLoading: nothing,
      hideLoading: nothing,
      vibrateShort: () => device().vibrate(15),
      vibrateLong: () => device().vibrate(400),
      openCustomerServiceConversation: () => tip('no_customer_service'),
      setClipboardData(call: Answered & { data: string }) {
        copy?.(call.data)
        succeed(call, {})
      },
      createGameClubButton({ style }: { style: ButtonPlace }) {
        const button = new StandInButton('platformClubButton', style, () => ({ errMsg: 'ok' }))
        button.onTap(() => tip('no_game_club'))
        return button
      },
    }
    return runtime
  }

  private lifecycle() {
    const isIos = this.surroundings.system === 'ios'
    const info = (): DeviceInfo => ({
      platform: isIos ? 'ios' : 'android',
      model: isIos ? 'Stand-in iPhone' : 'Stand-in phone',
      system: isIos ? 'iOS' : 'Android',
      version: '1.0.0',
      SDKVersion: '2.10.0',
      benchmarkLevel: 30,
      windowHeight: screen.frame.height,
    })
    return {
      getSystemInfoSync: info,
      getSystemInfo: (call: Answered<DeviceInfo>) => succeed(call, info()),
      getLaunchOptionsSync: () => launchBy(this.query),
      // The start itself is the first show. It waits for the game, which listens only once its canvas has loaded.
      onShow: (listener: (how: LaunchOptions) => void) => {
        if (this.showListeners.push(listener) === 1) setTimer(() => this.show(this.query))
      },
      onHide: (listener: () => void) => void device().on('hide', listener),
      getNetworkType: (call: Answered<{ networkType: string }>) => succeed(call, { networkType: 'wifi' }),
      onNetworkStatusChange: nothing,
      onMemoryWarning: nothing,
      onError: nothing,
      triggerGC: nothing,
      getUpdateManager: () => ({
        onCheckForUpdate: nothing,
        onUpdateReady: nothing,
        onUpdateFailed: nothing,
        applyUpdate: nothing,
      }),
      exitMiniProgram: () => device().restart(),
    }
  }

  /** The player agrees whenever he is asked. */
  private consent() {
    const hasAgreed = () => storage.getStorageSync(CONSENT) === true
    const agree = () => {
      storage.setStorageSync(CONSENT, true)
      return { errMsg: 'getUserInfo:ok', userInfo: { ...PROFILE } }
    }
    return {
      getSetting: (call: Answered<{ authSetting: Record<string, boolean> }>) =>
        succeed(call, { authSetting: { [CONSENT]: hasAgreed() } }),
      authorize: (call: Answered) => succeed(call, agree()),
      getUserInfo: (call: Answered<{ userInfo: typeof PROFILE }>) =>
        hasAgreed() ? succeed(call, agree()) : refuse(call, { errMsg: 'getUserInfo:fail' }),
      createUserInfoButton: ({ style }: { style: ButtonPlace }) =>
        new StandInButton('platformConsentButton', style, agree),
    }
  }

  private askToPay(payment: Payment) {
    const coins = payment.buyQuantity
    serviceInUse('ui')?.OpenUI('StoreSheet', { coins, yuan: coins / COINS_A_YUAN }, agrees => {
      if (!agrees || this.faults.payment) return refuse(payment, agrees ? DECLINED : CANCELLED)
      const { address, account } = this.surroundings
      request({
        url: address + TOP_UP_PATH,
        method: 'POST',
        data: { account, coins, id: Str.guid() },
        success: ({ statusCode }) => (statusCode === 200 ? succeed(payment, {}) : refuse(payment, DECLINED)),
        fail: () => refuse(payment, DECLINED),
      })
    })
  }
}

function share(message: ShareMessage) {
  showShareSheet(message, isSent =>
    isSent ? succeed(message, {}) : refuse(message, { errMsg: 'shareAppMessage:fail cancelled' }),
  )
}
