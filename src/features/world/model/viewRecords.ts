// What views and popups show of a tile, put together from its record, the tables and the player. Each call makes a
// new object, to which the caller may add.
import type { EnergyState } from '#/protocol/player'
import type { PointLord } from '#/protocol/worldPoints'
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { sameCoord, WorldMapEntityType } from '@/core/world'
import { DATA } from '@/data'
import type { TargetInfo } from '@/data/battle'
import { point } from '@/engine'
import { ENEMY_TYPES, isTileOf, type TileEntity } from '@/ui/worldMap/TileEntity'

const { BuffType, ResourceType } = GameDefine

/**
 * These types follow what the functions return, so a field added there needs no second
 * declaration.
 */
export type CityInfo = NonNullable<ReturnType<typeof cityInfo>>
export type EnemyInfo = NonNullable<ReturnType<typeof enemyInfo>>
export type ResourceInfo = NonNullable<ReturnType<typeof resourceInfo>>

const placeOf = ({ tileX, tileY, serverId }: TileEntity) => ({ x: tileX, y: tileY, serverId })

/** What a city and a throne have in common as the target of an attack. */
function targetOf(tile: TileEntity, lord: PointLord) {
  // The fixed values stand for what a throne's lord doesn't supply. cityInfo spreads this object
  // first and then overwrites them with the city's own, while throneInfo keeps them.
  return {
    entityid: tile.id,
    ...placeOf(tile),
    pid: lord.pid,
    Avatarurl: '',
    gender: 1,
    level: lord.level,
    power: lord.power,
    proviceId: lord.province,
    aid: Number(lord.aid) || 0,
    a_tag: lord.a_tag ?? '',
    a_name: lord.a_name ?? '',
    countryRank: lord.countryRank == null ? undefined : Number.parseInt(String(lord.countryRank), 10),
    shieldTime: lord.shieldTime,
    fireState: 0,
    fireTime: -1,
    skinId: 0,
    nameplateId: 0,
    // The city's popup fills these two.
    resource: undefined as TargetInfo['resource'],
    energy: undefined as EnergyState | undefined,
  }
}

export function cityInfo(tile: TileEntity | undefined, ownServerId: number) {
  if (!isTileOf(tile, WorldMapEntityType.City)) return undefined
  const city = tile.extData
  const target = targetOf(tile, city)
  const parsed = GameTools.JSON_PARSE(city.playerInfo)
  // Players write their own profiles: only these fields are read, and only as texts.
  const profile = parsed && typeof parsed === 'object' ? parsed : undefined
  const text = (key: string): string => (typeof profile?.[key] === 'string' ? profile[key] : '')
  // Coordinates alone aren't enough: a city on another server can have the same ones.
  const isOwn = tile.serverId === ownServerId && sameCoord(target, DATA.UserData.WorldCoord)
  // A blank tag leaves no empty brackets; "AB" becomes "[AB]".
  const tag = target.a_tag.trim() ? `[${target.a_tag}]` : ''
  // The stock text stands only for a profile that can't be read. A readable one without either
  // name gives an empty name, so just the tag remains.
  const name = profile ? text('username') || text('nickname') : LOCAL.getText('100476')
  return {
    ...target,
    pid: city.pid,
    level: city.level,
    isOwn,
    name: isOwn ? LOCAL.getText('100475') : tag + name,
    Avatarurl: text('avatarurl') || text('headimgurl'),
    gender: Number(profile?.gender ?? 1),
    fireState: city.fireState ?? 0,
    fireTime: city.fireTime ?? -1,
    skinId: city.skinId ?? 0,
    nameplateId: city.plateId ?? 0,
    title: city.title ?? 0,
  }
}

export function throneInfo(tile: TileEntity | undefined) {
  const throne = (tile as TileEntity<WorldMapEntityType.Throne> | undefined)?.extData
  const row = throne?.itemId != null && TABLE.getTableDataById('throne', throne.itemId)
  // `row` is false or undefined when there is no tile, no item id or no table row, so the tile
  // surely exists where it is used.
  return row ? { ...targetOf(tile!, throne), name: LOCAL.getText(row.name) } : undefined
}

export function enemyInfo(tile: TileEntity | undefined) {
  if (!isTileOf(tile, ...ENEMY_TYPES)) return undefined
  const { itemId: groupId, level, mid, expireTime } = tile.extData
  if (groupId == null) return undefined
  // A monster's level is relative to the player's, while that of the other enemies is absolute.
  // For a player of level 3, a record of -5 gives -2, which is raised to 1.
  const base = tile.type === WorldMapEntityType.Monster ? DATA.UserData.Level : 0
  const trueLevel = Math.max(1, base + Number(level))
  const group = TABLE.getTableDataById('monster_group', groupId)
  const monster = TABLE.getTableByKey('monster', 'group_id', groupId, 'level', trueLevel)?.[0]
  // Both rows are needed. clearExpiredTileInfo relies on this too: a monster without them isn't
  // removed for its expiry time, only for being stale.
  if (!group || !monster) return undefined
  const { name, desc, model, icon } = group
  return {
    entityid: tile.id,
    ...placeOf(tile),
    mid,
    groupId,
    name,
    desc,
    model,
    icon,
    expireTime,
    power: powerOf(monster.monster_level, monster.level),
    monsterLevel: monster.monster_level,
    costEnegy: group.cost_energy,
    level: monster.level,
    /** Item ids, joined by "|". */
    rewards: group.drop_client,
  }
}

/** For each of its levels, where a unit's row gives no power. */
const POWER_A_LEVEL = 20

/**
 * Adds up the units of a monster's army. At level 5, a unit with power 300 and one without any
 * give 300 + 5 × 20 = 400.
 */
function powerOf(monsterLevel: number, level: number): number {
  const units = String(TABLE.getTableDataById('pve_monster', monsterLevel)?.enemy_config ?? '')
  // The test for an empty text matters: splitting it would give one empty id, which would count as
  // a unit.
  const powers = units ? units.split(',').map(id => Number(TABLE.getTableDataById('army', id)?.power)) : []
  // `||` replaces the NaN of a missing row as well as a power of 0.
  return powers.reduce((sum, power) => sum + (power || POWER_A_LEVEL * level), 0)
}

/** `marchSpeed` is the speed of the march that gathers there, if one does. */
export function resourceInfo(tile: TileEntity | undefined, marchSpeed?: number) {
  if (!isTileOf(tile, WorldMapEntityType.Resource)) return undefined
  const { itemId, ownerId } = tile.extData
  const row = itemId != null && TABLE.getTableDataById('resource', itemId)
  // Covers both a record without an item id and an id that the table doesn't have.
  if (!row) return undefined
  const { name, desc, model, level } = row
  return {
    rid: itemId,
    ...placeOf(tile),
    ownerId,
    name,
    desc,
    model,
    level,
    offSet: point(row.x_para, row.y_para),
    type: row.resource_type,
    gatherSpeed: gatherSpeedOf(row.resource_type, row.gather_speed, marchSpeed),
    rewards: row.reward,
  }
}

/**
 * Typed as plain numbers so that `includes` accepts whatever type a row has.
 */
const BUFFED: number[] = [ResourceType.Coin, ResourceType.Oila, ResourceType.Soil]

/**
 * For coins, the speed of a march on the spot wins and is only rounded down, without the buff:
 * 12.7 gives 12. Otherwise the base speed is chosen first, and the buff applies to it if the type
 * is in BUFFED. Speeds of other types come back as they are, unrounded.
 */
function gatherSpeedOf(type: number, rowSpeed: number, marchSpeed?: number): number {
  const { Level, Buff } = DATA.UserData
  const isCoin = type === ResourceType.Coin
  if (isCoin && marchSpeed !== undefined) return Math.floor(marchSpeed)
  // For coins the row of the player's level goes before the resource's own speed; for other types
  // the first part is undefined, so the resource's row counts.
  const speed =
    (isCoin ? TABLE.getTableDataById('player_level', Level)?.gather_coin_speed : undefined) ?? rowSpeed
  return BUFFED.includes(type)
    ? Math.floor(Buff.getValueWithBuff(speed, BuffType.WorldGatherSpeed, true, 'ResourceType', type))
    : speed
}
