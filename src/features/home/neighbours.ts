import type { Node } from '@/engine'
import { GuideData } from '@/features/guide'
import { findService, type Services } from '@/framework/service'
import type { ItemMergeController } from './merging/ItemMergeController'

declare module '@/framework/service' {
  interface Services {
    itemMerge: ItemMergeController
    /** Gives the worker one job after another. */
    workerJobs: {
      connect(): void
      disconnect(): void
      stopWork(): void
    }
    /** What the player gets to see, and the client asks for, once in a run when he is home. */
    afterHome: {
      PopupWelcomeUI(): void
      DelayPullMessage(): void
    }
    /** Opens the bag at one of its items. */
    bag: { ShowView_Detail(itemId: number): void }
    /** Leads to the world map, and there to what the player wants. */
    worldTodo: {
      gotoWorldAndDo(what: 'POWER_RANK' | 'NONE' | 'MONSTER_SEARCH' | 'SEARCH_MINE', wish?: object): void
    }
  }
}

export const tutorial = (): GuideData => GuideData.getInst()

/** A gift waits for the new player. */
export const isWelcomeRewardShow = (): boolean =>
  ask<{ isWelcomeRewardShow(): boolean }>('welcomeReward')?.isWelcomeRewardShow?.() ?? false

export const isWeeklyCardInTime = (): boolean =>
  ask<{ isWeeklyCardInTime(): boolean }>('exchange')?.isWeeklyCardInTime?.() ?? false

/** Of a service that has not told all it can do. */
const ask = <S>(name: keyof Services) => findService(name) as unknown as Partial<S> | undefined

export type MaybeNode = Node | null | undefined
