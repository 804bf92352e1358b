import { PROCE } from '@/boot/modes'
import { SubPackMsgs } from '@/core/const'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import { findService } from '@/framework/service'
import { PlatformCommon } from '@/platform'
import { tip, UI } from '@/ui'
import { MainUiUnlockLv } from '@/ui/slots'
import { withProfile } from '@/ui/withProfile'
import { worldAreas } from './areas/worldAreas'
import { askForOverview } from './overview'

/** The type of the guide's steps that search for a monster. */
const TO_WORLD = 16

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
  if (!fingerOffersPlace()) worldAreas.ShowView()
}

/** The guide's next step then opens the choice of a place itself, with the search that it leads to. */
function fingerOffersPlace(): boolean {
  const next = findService('taskGuide')?.CurrGuideData?.next_id
  return next !== undefined && TABLE.getTableDataById('guide_free', next)?.type === TO_WORLD
}
