import { GameDefine } from '@/core/const'
import { DATA } from '@/data'
import { point, toWorld } from '@/engine'
import { service } from '@/framework/service'
import { NET, RequestId } from '@/net'
import { tip, UI } from '@/ui'

const { ILumShareType, LumSharePoint } = GameDefine
const VIDEOS = 2
const NO_HINT = -1

export const freeGold = {
  /** Offers the player a video, or else the shop. Without `titleId` the title says that he is short of gold. */
  ShowView(titleId?: string): void {
    service('share').LumShareSDKGetShareType(LumSharePoint.SP_FreeDiamondVideo, VIDEOS, type => {
      if (type !== ILumShareType.shartype_watchAd) return goShopping()
      UI.OpenUI('FreeGoldPanel', watchVideo, service('exchange').canPay ? goShopping : null, titleId)
    })
  },
}

function goShopping() {
  const shop = service('exchange')
  if (shop.canPay) shop.openBasePayView()
  else tip('100130')
}

function watchVideo() {
  // A player who has left the game through the hint has not watched the video.
  const isLost = (wasAway = false, hintDelay = NO_HINT) => wasAway && hintDelay !== NO_HINT
  service('share').LumShareSDKDoAction(
    LumSharePoint.SP_FreeDiamondVideo,
    ILumShareType.shartype_watchAd,
    null,
    {
      success: (...left) => claim(isLost(...left)),
      fail: (_code, ...left) => isLost(...left) && claim(true),
    },
  )
}

function claim(failed: boolean) {
  NET.send(RequestId.VIDEO_GET_GOLD, { failed: Number(failed) }, ({ data }) => {
    if (data?.goldVideoCount !== undefined) DATA.UserData.updateGoldVideoCount(data.goldVideoCount)
    if (data?.goldVideoTimeCount !== undefined) DATA.UserData.UpdateGoldADDVideoCount(data.goldVideoTimeCount)
    const { flyLayer } = UI
    const from = toWorld(flyLayer, point())
    if (data?.resource) service('resFly').FlyFromPos(from, data.resource, { layer: flyLayer })
  })
}
