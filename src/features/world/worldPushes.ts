import type { PushOf } from '#/protocol'
import { SceneName } from '@/boot/scenes'
import { send } from '@/core/const/messages/WorldMapMsgs'
import type { Coord } from '@/core/world'
import { DATA } from '@/data'
import { eachEntry } from '@/data/store'
import { isAt } from '@/ui/slots'
import { WMM } from './model/WorldMapModel'
import { TERRITORY } from './territory/Territory'
import { WMC } from './WorldMapController'

const REMOVAL = 2
/** Map pixels by which the camera may see past the box that was last asked for, until it asks for another. */
const SEEN_AHEAD = 800

const isPlace = ({ x, y }: Partial<Coord>) => (x ?? -1) >= 0 && (y ?? -1) >= 0

/** What the server's pushes change on the map. Those about marches go to `MARCHES`. */
export const worldPushes = {
  PushWorldMapTileInfo({ pointInfos }: PushOf<'PUSH_TILEINFO'>): void {
    if (!isAt(SceneName.WORLD)) return
    eachEntry(pointInfos, 'pointInfos', point => {
      const { x, y, k: serverId } = point
      if (!isPlace(point) || !WMM.checkCoordIsInView(point, SEEN_AHEAD)) return
      WMM.updateTileInfo(point, true)
      send('WorldMapUpdateTile', { x, y, serverId })
    })
  },

  PushTerritoryInfo({ t, infos }: PushOf<'PUSH_TERRITORY_INFO'>): void {
    if (t != null) TERRITORY.UpdateAllianceTerritory(infos, t === REMOVAL)
  },

  /** The player's city stands elsewhere now. */
  PushWorldMapMyPointChange({ x, y }: Coord): void {
    const place = { x, y }
    if (!isPlace(place)) return
    // A player who gets his first city on the way to another tile still goes there.
    if (DATA.UserData.hasCity || !isPlace(WMC.jumpToCoord)) WMC.jumpToCoord = place
    DATA.UserData.updateWorldCoord(place)
    if (!isAt(SceneName.WORLD)) return
    WMC.showTile(place)
    send('WorldMapMyCityPosChange')
    // A tile that came before this push has been drawn as another player's city.
    const city = WMM.getTileInfoByCoord(x, y)
    if (city) send('WorldMapRemoveTileNode', city)
    send('WorldMapUpdateTile', { x, y, serverId: WMM.SelfServerId })
  },
}
