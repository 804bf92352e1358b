import { GameDefine } from '@/core/const'
import { BuildingGroup } from '@/core/const/buildings'
import { DATA } from '@/data'
import { service, withService } from '@/framework/service'
import { FWSTool } from '@/framework/tool'

const { ILumShareType, LumSharePoint, GuideState, VideoRewardType } = GameDefine

const FROM_LEVEL = 8
/** The building group that a captured unit needs, keyed by the first digit of its army id. */
const HOMES: Record<string, number> = { 2: BuildingGroup.SEA_BARRACKS, 3: BuildingGroup.AIR_BARRACKS }

/** Calls back if the player may have one of the beaten units for a share or a video. */
export function askForCaptive(offer: (isShare: boolean) => void): void {
  if (service('tutorial').GuideStep !== GuideState.End || DATA.UserData.Level < FROM_LEVEL) return
  service('share').LumShareSDKGetShareType(
    LumSharePoint.SP_CatchCapture,
    GameDefine.ILumCanUseShareType.canUse_ShareOrWatchAd,
    type => {
      const isShare = type === ILumShareType.sharetype_Share
      if (isShare || type === ILumShareType.shartype_watchAd) offer(isShare)
    },
  )
}

/** One of the level's enemies. A ship or plane that the player has no building for becomes the land unit of its level. */
export function chooseCaptive(enemyConfig: string): string {
  const id = FWSTool.Random.getArray(String(enemyConfig).split(',')) ?? ''
  const home = HOMES[id.charAt(0)]
  return home && !DATA.UserData.Buildings.some(building => building.Group() === home) ? `1${id.slice(1)}` : id
}

export function offerCaptive(pveId: number, armyId: string, isShare: boolean): void {
  withService('videoFunction', video =>
    video.ShowView(VideoRewardType.Captive, String(pveId), armyId, isShare),
  )
}
