import { GameDefine } from '@/core/const'
import { tip } from '@/core/local'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import { FMessage } from '@/framework/messages'
import { findService } from '@/framework/service'
import { NET, RequestId } from '@/net'

declare module '@/framework/messages' {
  interface MessageData {
    /** The world map shows the tile and taps it. */
    WorldMapJumpToTileClick: { x: number; y: number }
  }
}

/** Levels below the player's strongest units. */
const SAFE_GAP = 2

/** What to look for near the player's city. */
export interface MonsterWish {
  minLevel: number
  maxLevel: number
  /** Monsters of one group drop the same. */
  groupType: number
  pointType: number
}

/** The level of the monster last beaten at the player's present level, else one that his units beat safely. */
export function easyLevel(): number {
  const { UserData } = DATA
  type Win = { myLevel?: number; monsterLevel?: number } | null
  const won = UserData.getLocalData<Win>(GameDefine.LocalDataKey.SearchMonsterLevelWin, null)
  if (won?.monsterLevel && won.myLevel === UserData.Level) return won.monsterLevel
  return Math.max(1, Math.min(UserData.Level, UserData.getMergeArmyScieneMaxLevel()) - SAFE_GAP)
}

/** The levels of the monsters that the player can meet. */
export function monsterLevels(): { min: number; max: number } {
  const { Level } = DATA.UserData
  const rows = Object.values(TABLE.getTableGroup('monster_refresh') ?? {})
  const offsets = [0, ...rows.map(row => Number(row.level_relative))]
  return { min: Math.max(1, Level + Math.min(...offsets)), max: Level + Math.max(...offsets) }
}

/** Leads to the nearest monster of that kind. A player without a city first chooses a place for it. */
export function leadToMonster(wish: MonsterWish): void {
  if (DATA.UserData.hasCity) searchMonster(wish)
  else findService('worldAreas')?.ShowViewMonsterSearching({ data: wish, success: searchMonster })
}

export function searchMonster(wish: MonsterWish): void {
  NET.send(RequestId.WORLD_SEARCH_MONSTER, wish, ({ data }) => {
    const { x, y } = data?.point ?? {}
    const world = findService('worldMap')
    const isFound = x != null && y != null && world !== undefined
    if (isFound) world.jumpToCoord = { x, y }
    if (!DATA.UserData.hasCity) return
    if (isFound) new FMessage('WorldMapJumpToTileClick', { x, y }).send()
    else tip('100474')
  })
}
