/*
 * Shows an alliance building on the map as a finished picture or a building site, with its name.
 * `UpdateItem` fills the node from a tile and remembers the tile's id. The two name events may
 * concern another building, and that id tells whether this one is meant.
 */
import { AllianceTerritoryBuildStatus } from '@/core/const/alliance'
import { TABLE } from '@/core/table'
import type { WorldMapEntityType } from '@/core/world'
import { sameId } from '@/data/store'
import type { Label, Node, Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { hearing } from '@/framework/events'
import { showStanding } from '@/ui/worldMap/showStanding'
import type { TileEntity } from '@/ui/worldMap/TileEntity'
import { getAllianceTerritoryName } from './territoryName'

declare module '@/framework/events' {
  interface EventValues {
    /** The building's popup covers its name while it is open. */
    HideTerritoryName: [tileId: string]
    ShowTerritoryName: [tileId: string]
  }
}

/** An alliance's building on the world map. Its node is pooled. */
export class WITerritory extends ComponentBase {
  /**
   * The values are method names given as strings, so the spelling of `HideTerrotoryName` has to
   * match the method below.
   */
  static override readonly hears = hearing<WITerritory>({
    HideTerritoryName: 'HideTerrotoryName',
    ShowTerritoryName: 'ShowTerritoryName',
  })

  Icon!: Sprite
  LabName!: Label
  NameNode!: Node
  /** The building site. */
  Building!: Node
  private tileId = 0

  override cpnEnable(): void {
    // A reused node may have been given back while its name was hidden.
    this.NameNode.active = true
  }

  UpdateItem({ id, extData }: TileEntity<WorldMapEntityType.Territory>): void {
    const row = TABLE.getTableDataById('alliance_building', extData.bid)
    if (!row) return
    const isSite = extData.st === AllianceTerritoryBuildStatus.Building
    this.tileId = id
    this.Building.active = isSite
    this.Icon.node.active = !isSite
    if (!isSite) showStanding(this.Icon, `image/world_unit/${row.prefab}`)
    this.LabName.text = getAllianceTerritoryName(extData)
  }

  HideTerrotoryName(tileId: string): void {
    // The event carries a string and `tileId` is a number, so `===` would fail; `sameId` compares
    // them instead.
    if (sameId(tileId, this.tileId)) this.NameNode.active = false
  }

  ShowTerritoryName(tileId: string): void {
    if (sameId(tileId, this.tileId)) this.NameNode.active = true
  }
}
