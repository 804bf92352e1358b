/*
 * Turns a record of a map point into what a tile keeps of it: its data and the number of tiles it
 * covers. The point's type picks the sub-record, and a missing one gives undefined, on which
 * updateTileInfo leaves the map as it was. sameRecord then tells whether a repeated record brings
 * anything new, so that an unchanged tile needn't be rebuilt.
 */
import type { MapPoint } from '#/protocol/worldPoints'
import { TABLE } from '@/core/table'
import { WorldMapEntityType as Type } from '@/core/world'
import { DATA } from '@/data'
import type { TileEntity } from '@/ui/worldMap/TileEntity'

type Content = Pick<TileEntity, 'extData' | 'tileArea'>

/** Undefined for a record to ignore: its sub-record is missing, or its feature is switched off. */
export function contentOf({ pointType, id, p, m, r, t, b, wb, ad }: MapPoint): Content | undefined {
  const content = (extData: Content['extData'] | undefined, tileArea = 1) =>
    extData == null ? undefined : { extData, tileArea }
  switch (pointType) {
    case Type.City:
      // A missing skin id becomes NaN, which isn't above 0, so the city covers one tile.
      return content(p, Number(p?.skinId) > 0 ? 4 : 1)
    case Type.Monster:
    case Type.RALLY_BOSS:
    case Type.ACTIVITY_BOSS:
    case Type.ALLIANCE_BOSS:
      return content(m)
    case Type.RefugeeCamp:
    case Type.ItemGetMonster:
      // enemyInfo looks up the group by itemId, so the boss id is stored under that name.
      return content(m && { ...m, itemId: m.bossId })
    case Type.Resource:
      return content(r)
    case Type.Throne:
      if (!t || !DATA.UserData.FunctionOn('world_throne')) return undefined
      // A width of 3 gives 9 tiles; without a row or a width it is 1.
      return content(t, (Number(TABLE.getTableDataById('throne', t.itemId)?.width) || 1) ** 2)
    case Type.Territory:
      return content(b, 4)
    case Type.Boss:
      return wb?.bossId != null && DATA.UserData.FunctionOn('world_boss') ? content(wb, 4) : undefined
    case Type.WorldSite:
      return content(id, 4)
    case Type.AirDrop:
      return content(ad, 4)
    default:
      return content({})
  }
}

/** The server's records are flat: each look at the map compares some hundred of them. */
export function sameRecord(one: Content['extData'], other: Content['extData']): boolean {
  // A world site's data is its bare id, which has no keys to compare.
  if (typeof one !== 'object' || typeof other !== 'object') return one === other
  const keys = Object.keys(one)
  return (
    keys.length === Object.keys(other).length &&
    keys.every(key => Reflect.get(one, key) === Reflect.get(other, key))
  )
}
