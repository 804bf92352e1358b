import { type IShareSeverType, type Step, UNLIMITED } from '../LumShareCore'
import type { PointCounts, Totals } from './dailyCounts'

/** The kinds of step that a lookup considers. */
export type Wanted = Step['type'] | 'any'

export interface ChosenStep {
  type: Exclude<IShareSeverType, 'over'>
  actionIndex: number
}

/** Whether a step may still be used. It is asked about the considered steps in their order. */
type Budget = (step: Step, index: number) => boolean

/** A point's own counts. A step that has not been used today is offered, even with `times` 0. */
export const ownBudget =
  (counts: PointCounts, listIndex: number): Budget =>
  ({ times }, index) => {
    const used = counts.num[listIndex]?.[index]
    return used === undefined || used < times
  }

/** The totals of all points. The steps of one kind add up: after "share 2", "share 1" means the third share. */
export function sharedBudget({ shareNum, adNum }: Totals): Budget {
  let shares = 0
  let videos = 0
  return ({ type, times }) => {
    if (type === 'share') shares += times
    else videos += times
    return type === 'share' ? shareNum < shares : adNum < videos
  }
}

/** The first step that is left. Without a budget nothing has been counted today, and no step's limit is tested. */
export function chooseStep(steps: Step[], wanted: Wanted, budget?: Budget): ChosenStep | undefined {
  const actionIndex = steps.findIndex(
    (step, index) =>
      (wanted === 'any' || step.type === wanted) &&
      (!budget || step.times === UNLIMITED || budget(step, index)),
  )
  if (actionIndex < 0) return undefined
  const { type, times } = steps[actionIndex]!
  const isLast = budget ? actionIndex === steps.length - 1 : steps.length === 1
  return { type: type === 'ad' && times !== UNLIMITED && isLast ? 'adOvering' : type, actionIndex }
}
