import { GameDefine } from '@/core/const'
import { DATA } from '@/data'
import { LocalStorageUtils } from '@/framework/storage'
import { NET, RequestId } from '@/net'

/** Remembers when the player first came on this device, and fetches what he has shared today. */
export class ShareManager {
  /** Server seconds; 0 until the main screen has started. */
  firstLoginTime = 0

  UserLogin(): void {
    if (this.firstLoginTime) return
    const key = GameDefine.LocalDataKey.LoginDay + DATA.UserData.StrUid
    const stored = Number.parseInt(LocalStorageUtils.get<string>(key) ?? '', 10)
    this.firstLoginTime = stored || DATA.ServerTime
    if (!stored) LocalStorageUtils.set(key, String(this.firstLoginTime))
    this.getShareTimesData()
  }

  getShareTimesData(): void {
    const { UserData } = DATA
    if (UserData.ShareDailySum) return
    UserData.ShareDailySum = {}
    NET.send(RequestId.GET_SHARE_TIMES, {}, ({ data }) => {
      if (data) UserData.ShareDailySum = data
    })
  }

  /** The player is back in the game. Open shares are the share service's, so nothing ends here. */
  GameBack(): void {}
}
