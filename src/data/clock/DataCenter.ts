import { provide, service } from '@/framework/service'
import type { BattleData } from '../battle'
import type { UserData } from '../store'
import { ServerClock } from './ServerClock'

declare module '@/framework/service' {
  interface Services {
    data: DataCenter
  }
}

/**
 * Where everybody finds the player's state and the time:
 *
 *     const left = queue.endTime - DATA.ServerTime
 */
export class DataCenter extends ServerClock {
  private static inst: DataCenter | undefined
  /** The battle that is being set up or replayed. */
  CurBattleData: BattleData | undefined

  static getInst(): DataCenter {
    return (this.inst ??= new DataCenter())
  }

  /** The store is dropped on a game reset; the next login fills a new one. */
  get UserData(): UserData {
    return service('userData')
  }
}

export const DATA = DataCenter.getInst()
provide('data', () => DATA)
