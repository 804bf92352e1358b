import { DATA } from '@/data'
import { PlatformCommon } from '@/platform'
import { UI } from '@/ui'

const SCOPE = 'scope.userInfo'

/** Stands before the features that need the player's name and picture, on platforms that must ask for them. */
export const consentGate = {
  /** A forced action runs only with the player's consent; any other also when he declines. */
  CheckAuthor(callBack?: () => void, ForceAuthor = false): void {
    if (DATA.UserData.PlayerInfoData.authorized || !PlatformCommon.needUserAuthor()) callBack?.()
    else if (PlatformCommon.enabledUseOpenSetting) askThroughSettings()
    else UI.OpenUI('UserAuthor', callBack, ForceAuthor)
  },
}

/** The action is dropped on this path: the player repeats it after granting. */
function askThroughSettings() {
  const fetchProfile = () => DATA.UserData.PlayerInfoData.getPlatformData()
  PlatformCommon.authorize({
    scope: SCOPE,
    success: fetchProfile,
    fail: () =>
      PlatformCommon.openSetting({ success: ({ authSetting }) => authSetting?.[SCOPE] && fetchProfile() }),
  })
}
