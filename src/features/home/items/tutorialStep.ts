import { GameDefine } from '@/core/const'
import { GuideData } from '@/features/guide'

/** Whether the tutorial has come so far. Where there is none, it has. */
export function hasReached(step: GameDefine.GuideState): boolean {
  const { GuideStep } = GuideData.getInst()
  return GuideStep === GameDefine.GuideState.None || GuideStep >= step
}
