import resource from '#/content/tables/world/resource'
import { GameDefine } from '@/core/const'
import { badgeOf } from '../cities/City'
import type { Tile } from '../map/Tiles'
import type { March } from '../marches/March'

/** A place to gather. It gives one army a full load, and is then used up. */
export class Mine implements Tile {
  readonly type = GameDefine.WorldMapEntityType.Resource
  readonly row
  gatherer: March<Mine> | undefined

  constructor(
    readonly x: number,
    readonly y: number,
    kind: number,
    level: number,
  ) {
    this.row = resource.rows.find(row => row.resource_type === kind && row.level === level)!
  }

  describe() {
    const owner = this.gatherer?.owner
    return { r: { itemId: this.row.id, ownerId: String(owner?.uid ?? 0), ...(owner && badgeOf(owner)) } }
  }
}
