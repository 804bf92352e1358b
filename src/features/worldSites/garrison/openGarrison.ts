/*
 * Opens the one panel 'WorldSiteDetailPanel' in either of two modes: a world site is passed by its
 * point id, the throne by its whole map tile.
 */
import type { WorldMapEntityType } from '@/core/world'
import { UI } from '@/ui'
import type { TileEntity } from '@/ui/worldMap/TileEntity'

export enum GarrisonView {
  WorldSite = 1,
  Throne = 2,
}

export type ThroneTile = TileEntity<WorldMapEntityType.Throne>

export const ShowWorldSiteView = (pointId: number): void =>
  void UI.OpenUI('WorldSiteDetailPanel', GarrisonView.WorldSite, pointId)

export const ShowThroneView = (tile: ThroneTile): void =>
  void UI.OpenUI('WorldSiteDetailPanel', GarrisonView.Throne, tile)
