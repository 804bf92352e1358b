import { LOCAL } from '../../local'
import { TABLE } from '../../table'

type Player = { getDisplayName(def?: string): string } | { username?: unknown; nickname?: unknown }

/** The player's in-game name, else the platform name. Takes a profile or any record with both names. */
export function getPlayerDisplayName(player: Player | null | undefined, def = ''): string {
  if (!player) return def
  if ('getDisplayName' in player) return player.getDisplayName(def)
  return String(player.username || player.nickname || def)
}

/** A player without an alliance comes as "[] name". */
export const removeEmptyAllianceName = (text: string): string =>
  text ? text.replace(/\s*\[\s*\]\s*/g, '') : text

/** The name of a province; "None" for an id that names none. */
export const getProvinceByWorldId = (worldId: number): string =>
  LOCAL.getText(TABLE.getTableDataById('province', worldId)?.name || '101056')

/** Empty for an id that names no item. */
export function getItemName(itemId: number | undefined): string {
  const row = TABLE.getTableDataById('item', String(itemId))
  return row ? LOCAL.getText(row.name) : ''
}
