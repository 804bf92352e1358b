import { MarchState, MarchType } from '@/core/world'
import { DATA } from '@/data'
import type { MarchRecord } from './MarchRecord'

const share = (done: number, all: number) => (all > 0 ? Math.min(Math.max(done / all, 0), 1) : 1)

/** How much of its present leg a march has behind it, by whole seconds: 0 to 1. */
export const shareOfLeg = ({ beginTime, endTime }: Pick<MarchRecord, 'beginTime' | 'endTime'>): number =>
  share(DATA.ServerTime - beginTime, endTime - beginTime)

export const checkMarchGathering = ({ marchState, marchType }: MarchRecord): boolean =>
  marchState === MarchState.GATHERING ||
  (marchState === MarchState.OCCUPY && marchType === MarchType.WORLD_SITE)

/** How far a gathering march has filled its load. Undefined for a march that gathers nothing. */
export function gatheringOf(march: MarchRecord): { share: number; secondsLeft: number } | undefined {
  const { gatherStartTime = 0, armyLoad, gatherSpeed, itemId } = march
  if (!checkMarchGathering(march) || itemId === undefined || !armyLoad || !gatherSpeed) return undefined
  const passed = DATA.ServerTime - gatherStartTime
  return {
    share: share(passed * gatherSpeed, armyLoad),
    secondsLeft: Math.max(0, Math.ceil(armyLoad / gatherSpeed - passed)),
  }
}
