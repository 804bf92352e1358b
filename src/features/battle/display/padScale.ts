import { GameTools } from '@/core/tools'
import { service } from '@/framework/service'

/** The armies and two of the target cards shrink on a tablet; the rest of the battle screen keeps its size. */
export const padScale = (): number => (service('platform').isPad() ? 0.85 * GameTools.getPadRatio() : 1)
