import type { Id } from '#/protocol/core'
import type { ScienceRecord } from '#/protocol/science'
import { EventId } from '@/core/const'
import { type RowOf, TABLE } from '@/core/table'
import { EVENT } from '@/framework/events'
import { eachEntry, type LoginSteps } from '../store'

/** How far the player has come in one group of sciences. */
export interface ScienceData {
  GroupId: number
  /** The level learned, as a row of the table "science". */
  ScienceId: number
  Data?: RowOf<'science'>
}

/** The sciences learned, one level for each group. */
export class Sciences {
  readonly ScienceList: ScienceData[] = []

  UpdateSciences(list?: ScienceRecord[] | null): void {
    eachEntry(list, 'updateSciences::data', data => this.UpdateScience(data))
  }

  /** Stores a science; `initUpdate` controls whether an event is emitted. */
  UpdateScience(data?: ScienceRecord | null, initUpdate = true): void {
    if (!data) return
    const science = {
      GroupId: Number(data.group),
      ScienceId: Number(data.scienceId),
      Data: TABLE.getTableDataById('science', data.scienceId),
    }
    const known = this.getScienceByGroupId(data.group)
    if (known) Object.assign(known, science)
    else this.ScienceList.push(science)
    if (!initUpdate) EVENT.emit(EventId.Science_Update)
  }

  getScienceByGroupId(group: Id): ScienceData | undefined {
    return this.ScienceList.find(science => science.GroupId === Number(group))
  }

  haveScienceByGroupId(group: Id): boolean {
    return this.getScienceByGroupId(group) !== undefined
  }

  /** The first and the last level of the group, as rows of the table "science"; 0 for a group that has none. */
  getScienceMinIDByGroupId(group: number): string | 0 {
    return TABLE.getTableIdByKeyValue('science', 'group_id', group)?.[0] ?? 0
  }

  getScienceMaxIDByGroupId(group: number): string | 0 {
    return TABLE.getTableIdByKeyValue('science', 'group_id', group)?.at(-1) ?? 0
  }

  static readonly login: LoginSteps = {
    sciences: (user, list) => {
      if (list) user.ScienceList.length = 0
      user.UpdateSciences(list)
    },
  }
}
