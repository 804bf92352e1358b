import { service } from '@/framework/service'

/** Armies and target cards are smaller on a tablet. The panel base shrinks the whole screen on top of this. */
export const padScale = (): number => (service('platform').isPad() ? 0.85 : 1)
