import { GameDefine } from '@/core/const'
import { service } from '@/framework/service'

/** Whether the tutorial has reached the step; true when no tutorial is running. */
export function hasReached(step: GameDefine.GuideState): boolean {
  const { GuideStep } = service('tutorial')
  return GuideStep === GameDefine.GuideState.None || GuideStep >= step
}
