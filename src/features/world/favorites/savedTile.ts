// A favourite keeps a short JSON text about what stood on its tile, from which its row is drawn.
import { LOCAL } from '@/core/local'
import { PlayerInfoTool } from '@/core/sprite'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { WorldMapEntityType as Type } from '@/core/world'
import { DATA } from '@/data'
import type { TileEntity } from '@/ui/worldMap/TileEntity'

export type FavoriteTile = Pick<TileEntity, 'type' | 'tileX' | 'tileY' | 'extData'>

interface Saved {
  /** The holder's profile, itself a JSON text. */
  playerInfo?: string
  /** An ordinary monster's is an offset from the player's level. */
  level?: number
  itemId?: number
  type?: Type
}

/** What a row shows; the rest keeps the row's usual look. */
export interface TileLook {
  name?: string
  level?: number
  /** A picture's path, or else a player's avatar address. */
  icon?: string
  avatar?: string
}

export function getParam({ type, extData }: FavoriteTile): string {
  const { playerInfo, level, itemId, bossId } = (extData ?? {}) as Saved & { bossId?: number }
  return JSON.stringify({ playerInfo, level, itemId: bossId ?? itemId, type } satisfies Saved)
}

export function lookOf(param: string): TileLook {
  const saved = GameTools.JSON_PARSE<Saved>(param)
  if (!saved) return {}
  const profile = GameTools.JSON_PARSE(saved.playerInfo)
  const holder = typeof profile === 'object' &&
    profile && {
      name: GameTools.getPlayerDisplayName(profile),
      avatar: PlayerInfoTool.getAvatarUrlFromTPlayerInfo(profile),
    }
  return { ...holder, level: saved.level, ...thingOf(saved) }
}

function thingOf({ type, itemId, level: offset }: Saved): TileLook | undefined {
  if (itemId === undefined) return undefined
  const look = (name: string, level: number, icon: string) => ({ name: LOCAL.getText(name), level, icon })
  if (type === Type.Monster && offset !== undefined) {
    const level = Math.max(1, offset + DATA.UserData.Level)
    const group = TABLE.getTableDataById('monster_group', itemId)
    const exists = TABLE.getTableByKey('monster', 'group_id', itemId, 'level', level)?.[0]
    return group && exists ? look(group.name, level, group.icon) : undefined
  }
  const mine = type === Type.Resource && TABLE.getTableDataById('resource', itemId)
  if (mine) return look(mine.name, mine.level, `image/world_unit/${mine.model}`)
  const boss = type === Type.Boss && TABLE.getTableDataById('boss', itemId)
  return boss ? look(boss.name, 1, boss.icon) : undefined
}
