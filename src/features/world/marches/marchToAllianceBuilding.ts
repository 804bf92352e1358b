/*
 * Goes through the reasons against a march one by one, and the first that applies ends the call.
 * An unknown building ends it silently, the others tell the player why. Only a march that passes
 * them all reaches the battle service.
 */
import { MarchType } from '@/core/world'
import { DATA } from '@/data'
import { BattleType } from '@/data/battle'
import { withService } from '@/framework/service'
import { tip } from '@/ui'
import type { TileEntity } from '@/ui/worldMap/TileEntity'
import { MARCHES } from './Marches'
import { checkFreeMarchSlot } from './marchSlots'

/** Opens the formation screen for a march to a building of the player's alliance, and then calls `opened`. */
export function marchToAllianceBuilding(buildCfgId: number, tile: TileEntity, opened?: () => void): void {
  const building = DATA.UserData.Alliance.territoryData.getTerritoryItemDataById(buildCfgId)
  if (!building) return
  const targetPos = { x: tile.tileX, y: tile.tileY }
  if (building.CurMarchNum >= building.MaxMarchNum) return tip('alliance_120562')
  // The target stays in the record on the way back too, so an army returning from this building
  // still blocks a second one.
  if (MARCHES.ownMarchTo(targetPos)) return tip('alliance_120556')
  // Comes last because it may offer a purchase, which would be pointless for a march refused
  // anyway.
  if (!checkFreeMarchSlot('101031')) return
  const { Avatarurl: avatar, itemId } = tile.extData as { Avatarurl?: string; itemId?: number }
  const extras = { targetPos, marchType: MarchType.ALLIANCE_BUILDING, itemId }
  withService('battle', battle => battle.start(BattleType.AllianceBuilding, { avatar }, extras) && opened?.())
}
