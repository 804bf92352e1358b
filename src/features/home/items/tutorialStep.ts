import { GameDefine } from '@/core/const'
import { GuideData } from '@/features/tutorial'

/** Whether the tutorial has reached the step; true when no tutorial is running. */
export function hasReached(step: GameDefine.GuideState): boolean {
  const { GuideStep } = GuideData.getInst()
  return GuideStep === GameDefine.GuideState.None || GuideStep >= step
}
