import { GameDefine } from '@/core/const'
import { DATA } from '@/data'
import { host, setTimer } from '@/engine'
import { PlatformCommon } from '@/platform'
import type { ShareRequest } from '../sdk/hostFunctions'
import { publisher } from './publisher'

/** The platform's own report gets this long after the player's return. */
const RETURN_CHECK_MS = 200
/** A player who is back sooner has not sent anything. */
const SHORTEST_SHARE_MS = 1000

interface LumCurrentShare {
  shareMsg: ShareRequest
  shareOpenWXTime: number
}

/** Hands shares to the platform, one at a time, and finds out how they ended. */
export class Shares {
  private lum_currentShareModel: LumCurrentShare | undefined

  doShare(shareMsg: ShareRequest): void {
    const open = { shareMsg, shareOpenWXTime: host().now() }
    const replaced = this.lum_currentShareModel
    if (replaced) this.report(replaced, false)
    this.lum_currentShareModel = open
    const success = () => this.report(open, true)
    const fail = () => this.report(open, false)
    const { title, imageUrl, imageUrlId, query, sharePoint } = shareMsg

    const sdk = publisher()
    if (!sdk) {
      const message = { title, imageUrl, imageUrlId, query: `&${query}`, success, fail }
      return PlatformCommon.shareAppMessage(message)
    }
    const entry = sdk.PropagateInterface.getShareConfigInfoAutoWeight()[sharePoint]
    if (entry?.sharePointId === undefined) return fail()
    const { shareContent, sharePicUrl, sharePointId, shareSchemeId } = entry
    // The player's id in the game, never his id on the platform: with that anybody could log in as him.
    const extra = `&type=${sharePoint}&shareOpenid=${DATA.UserData.StrUid}&${query}`
    sdk.ShareInterface.share(shareContent, sharePicUrl, sharePointId, shareSchemeId, success, fail, extra)
  }

  /** Where the platform doesn't report, the time that the player was away tells. */
  onReturn(): void {
    setTimer(() => {
      const open = this.lum_currentShareModel
      if (open) this.report(open, host().now() - open.shareOpenWXTime > SHORTEST_SHARE_MS)
    }, RETURN_CHECK_MS)
  }

  /** The first report closes a share. */
  private report(share: LumCurrentShare, isSent: boolean) {
    if (share !== this.lum_currentShareModel) return
    this.lum_currentShareModel = undefined
    if (isSent) share.shareMsg.success()
    else share.shareMsg.fail(GameDefine.IShareErrorCode.Share_Fail_Retry)
  }
}
