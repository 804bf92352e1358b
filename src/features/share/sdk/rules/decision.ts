/*
 * Picks nothing, a share or a video for a point from the platform's switches, the point's rules
 * and today's counts. A point without rules is decided by the switches alone. Otherwise `canUse`
 * and the switches narrow the kinds of step, and the first entry that holds and still has such a
 * step supplies the decision. Nothing is counted here: the chosen step travels with the answer.
 */
import { GameDefine } from '@/core/const'
import { LumShareCommon } from '../hostFunctions'
import type { PointRules } from '../LumShareCore'
import { lum_isInCondition, type Situation } from './conditions'
import { countsToday, type StepIndex, totalsToday } from './dailyCounts'
import { type ChosenStep, chooseStep, ownBudget, sharedBudget, type Wanted } from './steps'

const { sharetype_None: NONE, sharetype_Share: SHARE, shartype_watchAd: VIDEO } = GameDefine.ILumShareType
const { canUse_Share, canUse_ShareOrWatchAd, canUse_WatchAd } = GameDefine.ILumCanUseShareType

/** The step that a decision chose; the action that follows counts against it. */
export type Decision = ChosenStep & StepIndex

type Answer = (type: GameDefine.ILumShareType, decision?: Decision) => void

/** Decides what a share point offers. It answers once: at once, or when the host knows whether a video is ready. */
export function lum_getShareType(point: number, canUse: number, situation: Situation, answer: Answer): void {
  const { configData, LumShareOpen, LumShareWatchAdOpen } = situation.data
  const row = configData.sharePointListData[point]
  if (!row) return answer(NONE)
  const checkVideo = (complete: (isReady: boolean) => void) =>
    LumShareCommon.call_checkHasAd({ adid: row.adunit, complete })

  const rules = configData.configs[point]
  if (!rules?.list?.length) {
    // Where either kind will do, sharing goes first and a video is tried only while sharing is
    // closed. These answers carry no step, so no entry's budget is used.
    const wantsVideo = canUse === canUse_WatchAd || (canUse === canUse_ShareOrWatchAd && !LumShareOpen)
    if (!wantsVideo) return answer(LumShareOpen ? SHARE : NONE)
    return LumShareWatchAdOpen ? checkVideo(isReady => answer(isReady ? VIDEO : NONE)) : answer(NONE)
  }

  const wanted = wantedSteps(canUse, LumShareOpen, LumShareWatchAdOpen)
  const decision = wanted && firstStepLeft(point, rules, wanted, situation)
  if (!decision) return answer(NONE)
  if (decision.type === 'share') return answer(SHARE, decision)
  // An 'ad' that isn't ready becomes a share but keeps its decision, so the share uses up the
  // video's step. A last, limited video comes as 'adOvering' and yields nothing: "share 1, ad 2"
  // without videos gives one share, then none.
  checkVideo(isReady => {
    if (isReady) answer(VIDEO, decision)
    else if (decision.type === 'ad' && LumShareOpen) answer(SHARE, decision)
    else answer(NONE)
  })
}

function wantedSteps(canUse: number, canShare: boolean, canWatch: boolean): Wanted | undefined {
  if (canUse === canUse_Share) return canShare ? 'share' : undefined
  if (canUse === canUse_WatchAd) return canWatch ? 'ad' : undefined
  if (canShare && canWatch) return 'any'
  if (canUse !== canUse_ShareOrWatchAd) return undefined
  return canShare ? 'share' : canWatch ? 'ad' : undefined
}

function firstStepLeft(point: number, rules: PointRules, wanted: Wanted, situation: Situation) {
  const totals = rules.global ? totalsToday(situation.now) : undefined
  // Undefined also when nothing has been counted today, which leaves `chooseStep` without a
  // budget.
  const counts = rules.global ? undefined : countsToday(point, situation.now)
  for (const [listIndex, { condition, action = [] }] of (rules.list ?? []).entries()) {
    if (!lum_isInCondition(condition, situation)) continue
    const step = chooseStep(
      action,
      wanted,
      totals ? sharedBudget(totals) : counts && ownBudget(counts, listIndex),
    )
    // The index counts skipped entries too, because the stored uses are keyed by the place in the
    // full list.
    if (step) return { ...step, listIndex }
  }
  return undefined
}
