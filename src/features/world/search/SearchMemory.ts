import { QuestCondition } from '@/core/const/quests'
import { SearchKind } from '@/core/const/SearchKind'
import { TABLE } from '@/core/table'
import { singleton } from '@/framework/service'
import { easyLevel, monsterLevels } from '@/ui/worldMap/searchMonster'
import type { SearchWish } from '../WorldMapTodoController'

export interface SearchEntry {
  id: number
  icon: string
  /** A text id. */
  name: string
  /** Shifts the icon in its cell. */
  x: number
  y: number
}

/** The columns of a quest that tell what it wants found. */
export interface QuestWish {
  condition?: number
  condition_id?: number
  condition_num?: number
}

const SOIL = { kind: 7, entry: 701 }

const rowsOf = <Name extends 'monster_group' | 'resource'>(table: Name) =>
  Object.values(TABLE.getTableGroup(table) ?? {})

const entryOf = (
  row: { id: number; name: string; x_para: number; y_para: number },
  icon: string,
): SearchEntry => ({
  id: Number(row.id),
  name: row.name,
  icon,
  x: Number(row.x_para) || 0,
  y: Number(row.y_para) || 0,
})

/** What the search panel has chosen. It lasts from one opening to the next, until the game is reset. */
export class SearchMemory {
  kind = SearchKind.Monster
  /** The level that is shown and searched. */
  selectLevel = easyLevel()
  /** The level with which the monsters' tab opens. */
  private selectMonsterLevel = this.selectLevel
  private readonly chosen = { [SearchKind.Monster]: -1, [SearchKind.Resource]: -1 }
  private readonly lists = {
    [SearchKind.Monster]: rowsOf('monster_group')
      .filter(row => row.search_show !== 0)
      .map(row => entryOf(row, row.icon_big)),
    [SearchKind.Resource]: rowsOf('resource')
      .filter(row => row.is_visible)
      .map(row => entryOf(row, `image/world_unit/${row.model}`)),
  }

  get entries(): readonly SearchEntry[] {
    return this.lists[this.kind]
  }

  get selectedId(): number {
    return this.chosen[this.kind]
  }

  set selectedId(id: number) {
    this.chosen[this.kind] = id
  }

  get range(): { min: number; max: number } {
    if (this.kind === SearchKind.Monster) return monsterLevels()
    return { min: 1, max: Math.max(1, ...rowsOf('resource').map(row => row.level)) }
  }

  /** Opens a tab, and brings its level and its chosen entry into what it offers. */
  open(kind: SearchKind): void {
    this.kind = kind
    this.setLevel(kind === SearchKind.Monster ? this.selectMonsterLevel : this.selectLevel)
    if (!this.entries.some(({ id }) => id === this.selectedId))
      this.selectedId = this.entries[0]?.id ?? this.selectedId
  }

  setLevel(level: number): void {
    const { min, max } = this.range
    this.selectLevel = Math.max(min, Math.min(level, max))
    if (this.kind === SearchKind.Monster) this.selectMonsterLevel = this.selectLevel
  }

  /** Unlike the buttons, the slider sets the monsters' level from either tab. */
  slideTo(progress: number): void {
    const { min, max } = this.range
    this.selectLevel = this.selectMonsterLevel = Math.round(min + (max - min) * progress)
  }

  followWish({ type, monster_group_id: id, monster_level: level }: SearchWish): void {
    const kind = type === undefined || type === SearchKind.Monster ? SearchKind.Monster : SearchKind.Resource
    if (id !== undefined) this.chosen[kind] = Number(id)
    if (level !== undefined) this.selectLevel = level
    if (type !== undefined) this.kind = kind
  }

  followQuest({ condition, condition_id: id = 0, condition_num: amount = 0 }: QuestWish): void {
    if (condition === QuestCondition.beaten || condition === QuestCondition.beatLevel) {
      this.kind = SearchKind.Monster
      if (id > 0) this.selectedId = id
    } else if (condition === QuestCondition.gathered) {
      this.kind = SearchKind.Resource
      if (id === SOIL.kind) this.selectedId = SOIL.entry
    }
    const level =
      condition === QuestCondition.beatLevel ? amount : condition === QuestCondition.beatAnyOfLevel ? id : 0
    if (level > 0) this.selectLevel = this.selectMonsterLevel = level
  }
}

export const SEARCH = singleton('worldSearchMemory', () => new SearchMemory())
