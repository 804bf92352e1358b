import { GameDefine } from '@/core/const'
import { HEAD_NAMES } from '@/core/const/profile'
import { DATA, GLOBAL } from '@/data'
import { screen } from '@/engine'
import { X } from '@/framework/errors'
import { service } from '@/framework/service'
import { RequestId } from '@/net'
import { onOtherHost } from '../native/servers'
import type { Operations } from '../operations'
import { type Adapter, PlatformCommon } from '../PlatformCommon'
import { NOTICES_KEY } from '../publisher/pay/Notices'
import { clearCacheFiles } from './clearCacheFiles'
import { WXPayModel } from './pay/WXPayModel'
import { type PlatformRequest, platformObject } from './runtime'

/** The only prices, in yuan, that the platform takes. */
const PRICE_POINTS = [
  1, 3, 6, 8, 12, 18, 25, 30, 40, 45, 50, 60, 68, 73, 78, 88, 98, 108, 118, 128, 148, 168, 188, 198, 328, 648,
]
/** Height to width; anything broader is a tablet. */
const PAD = 1.6
/** A player above this level may take his account to the app. */
const MIGRATE_LEVEL = 5

const yes = () => true
const no = () => false

const ownOperations = {
  submitPlatformRequestId: () => RequestId.SubmitPlatformProfile,
  /** `installMiniEdition` has set the addresses. */
  initServerAddress() {},
  canPay: () => PlatformCommon.isAndroid(),
  canShare: yes,
  canRewardVideoAd: yes,
  canUseClipboard: yes,
  canShowMiniProTip: yes,
  needUserAuthor: yes,
  canBindAccount: no,
  canShowLine: no,
  canShowTwitter: no,
  canChangeLaunguage: no,
  isPad: () => screen.visible.height / screen.visible.width <= PAD,
  request: (request: PlatformRequest) => platformObject().request?.(request),
  getDynResName: (name: string) => name,
  checkChatServerUrl: (address: string) => address,
  getShowVersion: () => `${GLOBAL.Game_Version}_${GLOBAL.GameResVersion}`,
  getHeadFileNames: () => [...HEAD_NAMES],
  convertMoneyValue: (value: number) => value / 10,
  checkChargeVerification: (price: number) => !PRICE_POINTS.includes(Number(price)),
  clearCacheFiles,
  // Each login brings a fresh code and the platform knows one role, so the login simply goes on.
  updateServerToken: (goOn: () => void, owner: object | null = null) => goOn.call(owner),
  chooseRoleLogin: (goOn: () => void) => goOn(),

  /** The game empties a storage that is nearly full. Notices of paid orders have to outlast that. */
  clearStorageSync() {
    const { getStorageSync, setStorageSync, clearStorageSync } = platformObject()
    const unsent = getStorageSync?.(NOTICES_KEY)
    clearStorageSync?.()
    if (unsent) setStorageSync?.(NOTICES_KEY, unsent)
  },

  switchCDN() {
    const { downloader } = platformObject()
    if (downloader?.remoteRoot) {
      X.log('switchCDN', downloader.remoteRoot)
      downloader.remoteRoot = onOtherHost(downloader.remoteRoot)
    }
    GLOBAL.ResourceUrl = onOtherHost(GLOBAL.ResourceUrl)
  },

  getPayPriceShow(offerId: number | string): string {
    const offer = service('exchange').getCanPayExchangeConfigById(offerId)
    return offer ? String(offer.product_id ?? 1) : '0'
  },

  canMigrateAccount(): boolean {
    const { UserData } = DATA
    const isOpen =
      UserData.Level > MIGRATE_LEVEL && UserData.FunctionOn(GameDefine.FunctionKey.Migrate_Account)
    return Boolean(globalThis.wx) && PlatformCommon.isIos() && isOpen
  },

  /** Each part of the version counts on its own, so 3.0.0 doesn't pass. */
  canShareDyMessage(): boolean {
    const parts = globalThis.wx?.getSystemInfoSync().SDKVersion.split('.').map(Number) ?? []
    return parts.length >= 3 && parts[0]! >= 2 && parts[1]! >= 4
  },
} satisfies Partial<Operations>

/** The edition that runs inside a mini-game platform. Most of its operations are the platform's own. */
export const PlatformMiniGame = {
  getProperties: () => ({
    platformSID: globalThis.wx ? 'wx' : globalThis.smartGame ? 'baidu' : 'web',
    prod: false,
    hasSubpack: true,
    needSendUserInfoToServer: true,
    fps: 30,
    enabledCreateGameClubButton: Boolean(globalThis.wx),
    enabledUseRecordShare: false,
    disableBindAccountButton: true,
    disableOldUpdatePlayerInfo: true,
  }),

  getAPIs(): Partial<Operations> {
    const { wx, smartGame } = globalThis
    const platform = platformObject()
    PlatformMiniGame.connectPayModel()
    return {
      ...platform,
      ...ownOperations,
      ...((wx || smartGame) && { getDownloader: () => platform.downloader }),
      ...(!wx && smartGame && { exitMiniProgram: smartGame.exit }),
    } as Partial<Operations>
  },

  /** The model listens from then on, to the end of the run. */
  connectPayModel(): void {
    new WXPayModel().connect()
  },

  platfromCustomModel(): void {},
} satisfies Adapter & Record<string, unknown>
