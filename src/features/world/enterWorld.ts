import { PROCE } from '@/boot/modes'
import { EventId, SubPackMsgs } from '@/core/const'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import { EVENT } from '@/framework/events'
import { findService, service } from '@/framework/service'
import { NET, RequestId } from '@/net'
import { PlatformCommon } from '@/platform'
import { UI } from '@/ui'
import { MainUiUnlockLv } from '@/ui/slots'
import { withProfile } from '@/ui/withProfile'

/** The finger shows the player the way to the world itself. */
const TO_WORLD = 16

/** Leads from the island to the world map, or to the choice of a first place on it. */
export function OnWorldClick(): void {
  const { Level, OpenWorldLevel = 0 } = DATA.UserData
  if (Level < OpenWorldLevel) return UI.ShowTips(LOCAL.getText('100167', OpenWorldLevel))
  UI.CloseUI('AutoCollectTile')
  withProfile(doGoWorld)
}

function doGoWorld() {
  const { UserData } = DATA
  askForWorld()
  if (
    !PlatformCommon.disablePubAddrActivity &&
    UserData.SubWxPubAcctReward === 0 &&
    UserData.Level >= MainUiUnlockLv.worldBtn
  )
    SubPackMsgs.send('SUBPACK_NEW_CHAT_WXINTERFACE_CALL', { name: 'pushFakeMsgToWorldRoom', args: [] })
  const { x, y } = UserData.WorldCoord
  if (x < 0 || y < 0) {
    if (!fingerLeadsToWorld()) UI.OpenUI('WorldUIChooseArea')
  } else PROCE.Run(PROCE.World)
}

/** What the world map shows from its first moment. */
function askForWorld() {
  const { UserData } = DATA
  if (UserData.Alliance.isInAlliance()) service('alliance').getTerritoryInfo()
  NET.send(RequestId.GET_WORLD_SITE_DATA, {}, ({ data }) => {
    if (!data) return
    UserData.UpdateWorldSites(data.worldWonders)
    EVENT.emit(EventId.WorldWonderUpdate)
  })
  NET.send(RequestId.GET_AIRDROP_INFO, {}, ({ data }) => data && UserData.UpdateAirDropData(data))
}

function fingerLeadsToWorld(): boolean {
  const next = findService('taskGuide')?.CurrGuideData?.next_id
  return next !== undefined && TABLE.getTableDataById('guide_free', next)?.type === TO_WORLD
}
