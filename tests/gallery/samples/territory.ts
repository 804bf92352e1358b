/*
 * Shows the panels about an alliance's fortress. Each sample first makes sure that the player has
 * an alliance, then loads its buildings, writes a matching tile into the world map and only then
 * opens its panel with that tile or the building's id. All of this runs in callbacks, so a panel
 * appears after the answers have come.
 */
import type { TerritoryPoint } from '#/protocol/worldPoints'
import { AllianceTerritoryBuildStatus } from '@/core/const/alliance'
import { WorldMapEntityType } from '@/core/world'
import { DATA } from '@/data'
import { point, screen } from '@/engine'
import { WMM } from '@/features/world/model/WorldMapModel'
import { NET, RequestId } from '@/net'
import { UI } from '@/ui'
import type { TileEntity } from '@/ui/worldMap/TileEntity'

/**
 * Looked up anew at each call, since joining an alliance updates the data in between.
 */
const records = () => DATA.UserData.Alliance.territoryData

/** A player without an alliance joins the recommended one, which owns a fortress. */
function loadBuildings(done: () => void) {
  // A member skips the joining and asks for the buildings at once.
  if (DATA.UserData.Alliance.isInAlliance()) return records().sendCmdGetTerritoryInfo(done)
  NET.send(RequestId.ALLIANCE_GET_RECOMMEND, {}, ({ data }) =>
    NET.send(RequestId.ALLIANCE_APPLY, { allianceId: data!.aid! }, ({ data }) => {
      // The alliance must be stored before its territory is asked for.
      DATA.UserData.UpdateAllianceInfo(data?.allianceInfo)
      records().sendCmdGetTerritoryInfo(done)
    }),
  )
}

/** Waits for the alliance's buildings, and gives the tile of its first fortress. */
const withFortress =
  (open: (tile: TileEntity, id: number) => void, changes: Partial<TerritoryPoint> = {}) =>
  () =>
    loadBuildings(() => {
      const fortress = records().getTerritoryItemDataById(1)!
      // The alliance of an earlier sample may not have built it.
      fortress.Uid ||= 1
      // Read after the id has been filled in, so the tile and the panel get the same one.
      const { Uid: id, State: st, WorldMapPos: place } = fortress
      // Changes come last and win: for their fortress, aid 7, tag ANC and state 2 replace our own
      // values.
      const b = { id, st, bid: 1, aid: DATA.UserData.Alliance.Aid, a_tag: 'TIN', ...changes }
      // Has to precede the lookup below, which reads the tile back by the same coordinates.
      WMM.updateTileInfo(
        { k: WMM.SelfServerId, id: 1, ...place, pointType: WorldMapEntityType.Territory, b },
        true,
      )
      open(WMM.getTileInfoByCoord(place.x, place.y)!, id)
    })

const popup = (tile: TileEntity) =>
  UI.OpenUI('WorldFunctionTile', tile, point(screen.visible.width / 2, screen.visible.height / 2 - 100))

export default {
  'Donate to a fortress': withFortress((_, id) => {
    const building = records().getTerritoryItemDataById(1)!
    // Alters the loaded record itself, so the panel finds a building under construction with 130
    // already given.
    Object.assign(building, { State: AllianceTerritoryBuildStatus.Building, CurBuildValue: 130 })
    UI.OpenUI('AllianceBuildingPanel', id)
  }),
  'Alliance territory': withFortress(() => UI.OpenUI('AllianceTerritoryMainPanel')),
  'Our fortress': withFortress(popup),
  'Their fortress': withFortress(popup, { aid: 7, a_tag: 'ANC', st: 2 }),
  'Inside a fortress': withFortress((tileInfo, buildUid) =>
    UI.OpenUI('AllianceFortressTroopPanel', { buildUid, tileInfo }),
  ),
  'Alliance boss': withFortress(tile => UI.OpenUI('AllianceBossPopup', tile)),
}
