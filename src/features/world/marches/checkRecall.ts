import { MarchState } from '@/core/world'
import { tip } from '@/ui'
import type { MarchRecord } from './MarchRecord'
import { WorldMarchController } from './WorldMarchController'

/** Tells the player why his army can't be recalled. */
export function checkRecall(march: MarchRecord): boolean {
  if (WorldMarchController.checkCanReturn(march)) return true
  tip(march.marchState === MarchState.RETURNING ? 'march_over' : 'rally_under_way')
  return false
}
