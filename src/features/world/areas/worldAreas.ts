import { DATA } from '@/data'
import { tip, UI } from '@/ui'
import { withProfile } from '@/ui/withProfile'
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
  /** Offers a player his first place on the world map. What he wanted there runs once his city stands. */
  ShowView(wish?: FollowUp): void {
    const { Level, OpenWorldLevel = 0 } = DATA.UserData
    if (Level < OpenWorldLevel) return tip('100167', OpenWorldLevel)
    withProfile(() => UI.OpenUI('WorldUIChooseArea', wish))
  },

  ShowViewMonsterSearching: (search: FollowUp): void => worldAreas.ShowView(search),

  ShowChangeAreaView: (
    delegate: object,
    callBack: AreaPicker['callBack'],
    type?: number,
    title?: string,
    desc?: string,
  ): void => UI.OpenUI('WorldUIChooseArea', { delegate, callBack, type, title, desc }),
}
