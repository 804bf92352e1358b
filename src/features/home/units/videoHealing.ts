import { GameDefine } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { setting } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { X } from '@/framework/errors'
import { service } from '@/framework/service'

const { FunctionKey, ILumShareType, LocalDataKey, LumSharePoint } = GameDefine
/** Rows of "data_config": the levels at which a video is offered, how many a day, and the seconds between two. */
const [LEVELS, MOST, PAUSE] = [5301, SETTING.healingVideosADay, 5303]
const VIDEO_ONLY = 2

/** Videos that healed a unit today. */
interface Videos {
  /** Server seconds of the last one. */
  time: number
  num: number
}

function today(): Videos {
  const none = { time: 0, num: 0 }
  const stored = DATA.UserData.getLocalData<string>(LocalDataKey.ArmyItemVideo, '')
  if (!stored) return none
  try {
    const videos: Videos = { ...none, ...JSON.parse(stored) }
    return GameTools.isSameDayStampS(videos.time) ? videos : { ...videos, num: 0 }
  } catch {
    return none
  }
}

/** Whether the player may heal the next unit by watching a video. */
export function canHealByVideo(): boolean {
  const { UserData, ServerTime } = DATA
  if (!UserData.FunctionOn(FunctionKey.ad_cure_free)) return false
  const levels = GameTools.getDataConfigData(LEVELS)
  if (!levels) X.warn('治兵等级配置有问题')
  const [least, most] = (levels || '0|99').split('|').map(Number) as [number, number]
  const { time, num } = today()
  const isRested = ServerTime - time >= setting(PAUSE)
  const isLeft = num < setting(MOST)
  return UserData.Level >= least && UserData.Level < most && isLeft && isRested
}

export function countVideo(): void {
  const videos: Videos = { time: DATA.ServerTime, num: today().num + 1 }
  DATA.UserData.setLocalData(LocalDataKey.ArmyItemVideo, JSON.stringify(videos))
}

/** Asks whether there is a video now. */
export function findVideo(answer: (isThere: boolean) => void): void {
  service('share').LumShareSDKGetShareType(LumSharePoint.SP_ArmyRepair, VIDEO_ONLY, type =>
    answer(type === ILumShareType.shartype_watchAd),
  )
}
