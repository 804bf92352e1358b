import { UI } from '@/ui'
import type { FollowUp } from '../WorldMapController'

/** Makes the popup a plain picker, which sends nothing. */
export interface AreaPicker {
  delegate: object
  callBack: (province: number) => void
  /** 1 also offers "no province", whose id is -1. */
  type?: number
  title?: string
  desc?: string
}

/** The ways to open the choice of a province. */
export const worldAreas = {
  /** For the player's first city. */
  ShowView: (): void => UI.OpenUI('WorldUIChooseArea'),

  /** The same; the search runs once the city stands. */
  ShowViewMonsterSearching: (search: FollowUp): void => UI.OpenUI('WorldUIChooseArea', search),

  ShowChangeAreaView: (
    delegate: object,
    callBack: AreaPicker['callBack'],
    type?: number,
    title?: string,
    desc?: string,
  ): void => UI.OpenUI('WorldUIChooseArea', { delegate, callBack, type, title, desc }),
}
