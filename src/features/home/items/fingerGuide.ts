import type { Node } from '@/engine'
import { findService } from '@/framework/service'

interface FingerGuide {
  /** The quest that it leads to. */
  GuideTaskData: object | null
  /** What it looks for, such as a family of buildings; -1 while it rests. */
  TaskPara: number
  /** The player has tapped something: the finger goes on, or starts again. */
  CheckClickTarget(node: Node | null): void
  StartSpecialGuide(guideId: number, para?: number): void
}

/** The finger that leads from tap to tap, as items of the map know it. */
export const fingerGuide = () => findService('taskGuide') as unknown as Partial<FingerGuide> | undefined
