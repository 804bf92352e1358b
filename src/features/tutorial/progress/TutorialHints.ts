import { EventId, GameDefine } from '@/core/const'
import { DATA } from '@/data'
import type { Node } from '@/engine'
import { EVENT } from '@/framework/events'
import { tip } from '@/ui'
import type { GuideData } from './GuideData'
import { FIRST_ARMY, GuideAreaId } from './places'

declare module '@/framework/events' {
  interface EventValues {
    /** The hand points at a node, or hides where there is none. */
    ShowGuideTips: [node?: Node | null]
    /** It drags one onto the other. */
    ShowGuideMoveTips: [way: { sNode: Node; eNode: Node }]
    HideGuideTips: []
    /** The hand points at a node of a panel. */
    ShowGuideUITips: [hint: { tag: Node; type?: number }]
    GuideShowArmyWithPosition: [pos: number]
  }
}

const { GuideState } = GameDefine

/** What the player of a guarded area lacks. */
enum Lack {
  Battle,
  Soldiers,
  Merge,
  Nothing,
}

const soldiers = (level: number) => DATA.UserData.getAllArmyByArmyId(FIRST_ARMY.id(level))

/** Shows on the map what the tutorial's step asks for. */
export class TutorialHints {
  /**
   * True when it did: then whoever asks drops what the player wanted to do. `skip` holds the steps in which he may.
   */
  checkGuideTips(
    this: GuideData,
    skip: readonly GameDefine.GuideState[] = [],
    isSpecial = false,
    showTip = true,
  ): boolean {
    this.restartHints()
    const step = this.GuideStep
    if (skip.includes(step) || !this.hint(step, isSpecial, showTip)) {
      EVENT.emit(EventId.HideGuideTips)
      return false
    }
    return true
  }

  private hint(this: GuideData, step: GameDefine.GuideState, isSpecial: boolean, showTip: boolean): boolean {
    switch (step) {
      case GuideState.Help:
        this.point(step, '110150')
        return true
      case GuideState.Repair:
        this.point(step, showTip ? '110151' : '')
        return true
      case GuideState.ProductArmy:
        if ([1, 2].some(level => soldiers(level).length > 1)) this.checkProductArmyTips()
        // Who has merged up to level 3 needs no more of them: the adviser's praise ends the step.
        else if (soldiers(3).length === 0) this.point(step, '110152')
        return true
      case GuideState.PVE: {
        const lack = isSpecial ? Lack.Nothing : this.specialCheckPve()
        if (lack === Lack.Merge) this.checkProductArmyTips()
        else if (lack === Lack.Nothing) this.point('Area', '110153')
        else this.point(step, '110152')
        return true
      }
      default:
        return false
    }
  }

  private point(this: GuideData, key: GameDefine.GuideState | 'Area', text: string) {
    if (text) tip(text)
    EVENT.emit(EventId.ShowGuideTips, this.map?.getGuideNode(key))
  }

  /** The hand drags one of two equal soldiers onto the other. False outside of the steps that are about soldiers. */
  checkProductArmyTips(this: GuideData): boolean {
    const step = this.GuideStep
    if (step !== GuideState.ProductArmy && step !== GuideState.PVE) return false
    const pair = this.pairToMerge()
    const sNode = pair && this.map?.getGuideNode(step, true, pair[0])
    const eNode = pair && this.map?.getGuideNode(step, false, pair[1])
    if (sNode && eNode) {
      EVENT.emit(EventId.ShowGuideMoveTips, { sNode, eNode })
      tip('110154')
    }
    return true
  }

  private pairToMerge(this: GuideData): readonly [number, number] | null {
    const better = soldiers(2)
    const [first, second, third] = better.length > 1 ? better : soldiers(1)
    // The first soldiers of all stand in a crowd: these two are easy to reach.
    if (better.length < 2 && third !== undefined)
      return this.playerNewGuide() ? [22026, 23027] : [23025, 24026]
    return first !== undefined && second !== undefined ? [first, second] : null
  }

  specialCheckPve(): Lack {
    const { UserData } = DATA
    if (!UserData.GetTilePveData(GuideAreaId)) return Lack.Battle
    if (UserData.Armys.some(({ ArmyId }) => ArmyId !== FIRST_ARMY.id(1))) return Lack.Nothing
    return soldiers(1).length < 2 ? Lack.Soldiers : Lack.Merge
  }
}
