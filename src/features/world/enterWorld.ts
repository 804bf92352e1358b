import { PROCE } from '@/boot/modes'
import { SubPackMsgs } from '@/core/const'
import { DATA } from '@/data'
import { PlatformCommon } from '@/platform'
import { tip, UI } from '@/ui'
import { MainUiUnlockLv } from '@/ui/slots'
import { withProfile } from '@/ui/withProfile'
import { worldAreas } from './areas/worldAreas'
import { askForOverview } from './overview'

/** Leads from the island to the world map, or to the choice of a first place on it. */
export function OnWorldClick(): void {
  const { Level, OpenWorldLevel = 0 } = DATA.UserData
  if (Level < OpenWorldLevel) return tip('100167', OpenWorldLevel)
  UI.CloseUI('AutoCollectTile')
  withProfile(doGoWorld)
}

function doGoWorld() {
  const { UserData } = DATA
  if (
    !PlatformCommon.disablePubAddrActivity &&
    UserData.SubWxPubAcctReward === 0 &&
    UserData.Level >= MainUiUnlockLv.worldBtn
  )
    SubPackMsgs.send('SUBPACK_NEW_CHAT_WXINTERFACE_CALL', { name: 'pushFakeMsgToWorldRoom', args: [] })
  // The map asks for its overview as it opens.
  if (UserData.hasCity) return PROCE.Run(PROCE.World)
  askForOverview()
  worldAreas.ShowView()
}
