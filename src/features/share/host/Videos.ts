import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { clearTimer, setTimer } from '@/engine'
import { X } from '@/framework/errors'
import { PlatformCommon } from '@/platform'
import type { RewardedVideoAd, VideoCloseListener } from '@/platform/RewardedVideoAd'
import type { AdCheck, VideoRequest } from '../sdk/hostFunctions'

const { Share_Fail_CancalSeeVideo, Share_Fail_SeeVideoFail } = GameDefine.IShareErrorCode

interface LumVideoModel {
  iVideo: RewardedVideoAd
  /** Who waits for the load, in the order of asking; null once it has finished. */
  waiting: AdCheck['complete'][] | null
}

/** Loads and plays the platform's rewarded videos. */
export class Videos {
  /** The videos that are loaded or loading, by ad unit. */
  private readonly iVideoMap = new Map<string, LumVideoModel>()
  /** The player has come back to the game since the last video began. */
  lum_video_download = false

  /** Several checks of one unit share one load. A failed load leaves no record, so the next check loads afresh. */
  checkHasAd({ adid, complete }: AdCheck): void {
    const known = this.iVideoMap.get(adid)
    if (known) return known.waiting ? void known.waiting.push(complete) : complete(true)
    const iVideo = createVideo(adid)
    if (!iVideo) return complete(false)
    const waiting = [complete]
    const model: LumVideoModel = { iVideo, waiting }
    this.iVideoMap.set(adid, model)
    load(iVideo, isReady => {
      model.waiting = null
      if (!isReady) this.iVideoMap.delete(adid)
      for (const answer of waiting) answer(isReady)
    })
  }

  /** A video that is not ready joins its unit's load: the native edition's one video object can't load twice at once. */
  watch({ adid, popTime, success, fail }: VideoRequest): void {
    const showHint = () => PlatformCommon.showModal({ content: LOCAL.getText('public408') })
    const hint = popTime > 0 ? setTimer(showHint, 1000 * popTime) : undefined
    this.lum_video_download = false
    const end = (failure?: GameDefine.IShareErrorCode) => {
      if (hint !== undefined) clearTimer(hint)
      // A video plays once. It goes before the report, which may ask for the next one.
      this.iVideoMap.delete(adid)
      if (failure) fail(failure, this.lum_video_download)
      else success(this.lum_video_download)
    }
    const complete = () => {
      const video = this.iVideoMap.get(adid)?.iVideo
      if (video) play(video, end)
      else end(Share_Fail_SeeVideoFail)
    }
    this.checkHasAd({ adid, complete })
  }
}

/** Calls `end` once, without a code when the video was watched. */
function play(video: RewardedVideoAd, end: (failure?: GameDefine.IShareErrorCode) => void) {
  let hasEnded = false
  const finish: typeof end = failure => {
    if (hasEnded) return
    hasEnded = true
    video.offClose(closed)
    end(failure)
  }
  const closed: VideoCloseListener = result =>
    finish(!result || result.isEnded ? undefined : Share_Fail_CancalSeeVideo)
  video.onClose(closed)
  const showing = video.show() as Partial<Promise<void>> | undefined
  showing?.catch?.(() => finish(Share_Fail_SeeVideoFail))
}

function createVideo(adUnitId: string): RewardedVideoAd | undefined {
  const video = PlatformCommon.createRewardedVideoAd({ adUnitId, appSid: PlatformCommon.platformSID })
  video?.onLoad(() => X.log('video loaded', adUnitId))
  video?.onError(error => X.log('video error', adUnitId, error))
  return video
}

/** `done` runs on a turn of its own: inside a promise its errors would pass for a failed load. */
function load(video: RewardedVideoAd, done: (isReady: boolean) => void) {
  video
    .load()
    .then(() => void setTimer(() => done(true)))
    .catch(() => void setTimer(() => done(false)))
}
