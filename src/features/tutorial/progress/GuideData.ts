import type { HomeMap } from '@/features/home/map/HomeMap'
import { service, serviceInUse } from '@/framework/service'
import { type AllOf, takeFields, takeMethods } from '@/framework/tool'
import { TutorialDialogs } from './TutorialDialogs'
import { TutorialHints } from './TutorialHints'
import { TutorialNudges } from './TutorialNudges'
import { TutorialSteps } from './TutorialSteps'
import { TutorialStory } from './TutorialStory'

const PARTS = [TutorialSteps, TutorialStory, TutorialDialogs, TutorialHints, TutorialNudges] as const

export interface GuideData extends AllOf<typeof PARTS> {}

/** The tutorial of the player who is logged in. It draws nothing: others show what it says. */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: the constructor takes over the fields of all parts
export class GuideData {
  /** 1 from the end of the tutorial until the player has built something. */
  UIGuideStep = 0
  /** True while the first hero lands on the island and the map's camera follows the hero. */
  isInGuide = false
  StartGuide = false

  constructor() {
    takeFields(this, PARTS)
  }

  /** A game reset ends it, and the next player begins with a new one. */
  static getInst(): GuideData {
    return service('tutorial') as GuideData
  }

  HasStartGuide(): void {
    this.StartGuide = true
  }

  /** The island on the screen. */
  get map(): HomeMap | null {
    return serviceInUse('ui')?.HomeMap ?? null
  }
}

takeMethods(GuideData, PARTS)
