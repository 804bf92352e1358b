import type { AdventureLevel } from '#/protocol/home'
import { eachEntry, type LoginSteps } from '../store'

/** The adventure's levels. */
export class Adventures {
  /** Whether each level that the player has met was won. */
  readonly PVEData = new Map<number, boolean>()

  UpdatePVEData(list?: AdventureLevel[] | null): void {
    eachEntry(list, 'updatePVEData::data', level => this.UpdatePVESingleData(level))
  }

  UpdatePVESingleData({ itemId, stat }: AdventureLevel): void {
    if (itemId) this.PVEData.set(Number(itemId), Number(stat) === 1)
  }

  HavePassedLevelData(id: number): boolean {
    return this.PVEData.get(id) ?? false
  }

  /** The first one not won, or -1. */
  GetCurLevelData(): number {
    return [...this.PVEData].find(([, won]) => !won)?.[0] ?? -1
  }

  /** There are no chapters. */
  GetCurChapterData(): number {
    return -1
  }

  static readonly login: LoginSteps = {
    adventures: (user, list) => {
      if (list) user.PVEData.clear()
      user.UpdatePVEData(list)
    },
  }
}
