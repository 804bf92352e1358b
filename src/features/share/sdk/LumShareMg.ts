import { GameDefine } from '@/core/const'
import { host } from '@/engine'
import { X } from '@/framework/errors'
import { AdQueue } from './AdQueue'
import { LumShareCommon, type ShareData } from './hostFunctions'
import { EMPTY_ROW, NO_HINT } from './LumShareCore'
import { LUMSHAREDATA, nobody } from './LumShareData'
import { LumShareModel } from './LumShareModel'
import { checkShareSuccess, checkWatchingAdPop } from './rules/chances'
import { setActionData } from './rules/dailyCounts'
import { type Decision, lum_getShareType } from './rules/decision'

type Kind = GameDefine.ILumShareType
const { sharetype_None: NONE, sharetype_Share: SHARE, shartype_watchAd: VIDEO } = GameDefine.ILumShareType
const { Share_Sucess, Share_Fail_CancalSeeVideo } = GameDefine.IShareErrorCode

/**
 * How an action ends. A video also tells whether the player left the game while it played (`download`), and after how
 * many seconds its hint was to show, or -1 (`popTime`).
 */
export interface ActionResult {
  success(download?: boolean, popTime?: number): void
  fail(code: GameDefine.IShareErrorCode, download?: boolean, popTime?: number): void
}

/** How long an unfinished action keeps its repeats away. */
const SHARE_GUARD_MS = 5000
const VIDEO_GUARD_MS = 10_000

/** The videos that are loaded belong to the device, so the queue outlives a game reset. */
const adQueue = new AdQueue()

const situation = () => ({ data: LUMSHAREDATA, now: host().now() })
const post = (name: string, params: object) => LumShareCommon.call_BI({ name, params })
const videoEvent = (point: number) => ({ type: `sdk${point}`, SharePoint: point, ShareOpenType: VIDEO })

/** A point that the configuration doesn't list is shared without text and picture. */
const recordFor = (point: number) =>
  new LumShareModel(LUMSHAREDATA.configData.sharePointListData[point] ?? { ...EMPTY_ROW, id: point })

/** Decides, runs and counts the shares and videos of one account. */
export class LumShareMg {
  private static instance: LumShareMg | undefined
  /** The actions under way, by kind and point. */
  private readonly lum_sharingMap = new Map<string, LumShareModel>()
  private readonly decisions = new Map<number, Decision>()

  static getInstance(): LumShareMg {
    this.instance ??= new LumShareMg()
    return this.instance
  }

  /** What is under way then ends unheard: its reward must not go to the next account. */
  static purge(): void {
    this.instance = undefined
    LUMSHAREDATA.LumShareUserInfo = nobody()
  }

  private get isPurged() {
    return LumShareMg.instance !== this
  }

  lum_shareGetShareType(point: number, canUse: number, answer: (type: Kind) => void): void {
    const { LumShareServerSwitch, LumShareServerConfigLoadFinish, LumShareOpen, LumShareWatchAdOpen } =
      LUMSHAREDATA
    const isOpen =
      LumShareServerSwitch && LumShareServerConfigLoadFinish && (LumShareOpen || LumShareWatchAdOpen)
    if (!isOpen) return answer(NONE)
    lum_getShareType(point, canUse, situation(), (type, decision) => {
      if (this.isPurged) return
      if (decision) this.decisions.set(point, decision)
      if (type === SHARE) post('WXShareAppMessagePre', { ShareID: point, ShareOpenType: SHARE })
      if (type === VIDEO) post('SeeVideoPre', videoEvent(point))
      answer(type)
    })
  }

  /** The answer to the platform's own share menu, which is neither counted nor reported. */
  lum_shareGetOnshareMessage(point: number) {
    return { ...recordFor(point).shareData({ type: '3' }), imageUrlId: '', success() {}, fail() {} }
  }

  lum_shareGetShareData(point: number): ShareData {
    return recordFor(point).shareData()
  }

  /** A repeat is dropped without a callback, for a few seconds or until an action of its kind and point has ended. */
  lum_shareDoAction(point: number, kind: Kind, custom: object | null, result: ActionResult): void {
    if (kind === NONE) return X.error('传入的doAction 类型不合法 == sharetype_None')
    const key = `${kind}_${point}`
    const startOfLast = this.lum_sharingMap.get(key)?.lum_startTime ?? -Infinity
    if (host().now() - startOfLast < (kind === SHARE ? SHARE_GUARD_MS : VIDEO_GUARD_MS)) return
    const action = recordFor(point)
    this.lum_sharingMap.set(key, action)
    const end = (finish: () => void) => {
      if (this.isPurged) return
      finish()
      this.lum_sharingMap.delete(key)
    }
    if (kind === SHARE) this.share(action, custom, result, end)
    if (kind === VIDEO) this.playVideo(action, result, end)
  }

  lum_checkAllAd(): void {
    adQueue.checkAllAd(Object.values(LUMSHAREDATA.configData.sharePointListData))
  }

  lum_shareframeSync1000MS(_dt: number): void {
    adQueue.checkAdTask()
  }

  private share(
    action: LumShareModel,
    custom: object | null,
    result: ActionResult,
    end: (finish: () => void) => void,
  ) {
    const { id: point, sharegroupid, share_true } = action.row
    const event = { shareId: point, shareLogId: action.lum_uniqueId, shareGroupId: sharegroupid }
    const finish = (reported: GameDefine.IShareErrorCode, mayBeFake = false) => {
      const code =
        mayBeFake && share_true
          ? checkShareSuccess(point, host().now() - action.lum_startTime, situation())
          : reported
      if (code === Share_Sucess) {
        this.count(point, SHARE)
        result.success()
      } else result.fail(code)
      post('WXShareAppMessageRet', event)
    }
    post('WXShareAppMessage', event)
    LumShareCommon.call_shareAppMsg({
      ...action.shareData(custom),
      imageUrlId: '',
      sharePoint: point,
      success: mayBeFake => end(() => finish(Share_Sucess, mayBeFake)),
      fail: code => end(() => finish(code)),
    })
  }

  private playVideo({ row }: LumShareModel, result: ActionResult, end: (finish: () => void) => void) {
    const { id: point, adunit } = row
    const popTime = checkWatchingAdPop(point, this.decisions.get(point), situation())
    post('SeeVideo', videoEvent(point))
    LumShareCommon.call_watchAdMob({
      adid: adunit,
      popTime,
      success: (download = false) =>
        end(() => {
          post('SeeVideoRet', { ...videoEvent(point), ret: 0 })
          this.count(point, VIDEO)
          result.success(download, popTime)
          adQueue.addAdTask(adunit)
        }),
      fail: (code, download = false) =>
        end(() => {
          // The player has followed the advertisement out of the game, which is as good as watching it.
          if (download && popTime !== NO_HINT) this.count(point, VIDEO)
          result.fail(code, download, popTime)
          post('SeeVideoRet', { ...videoEvent(point), ret: 1 })
          if (code === Share_Fail_CancalSeeVideo) adQueue.addAdTask(adunit)
        }),
    })
  }

  private count(point: number, kind: Kind) {
    setActionData(point, kind, this.decisions.get(point), host().now())
  }
}
