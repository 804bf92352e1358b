import { GameDefine } from '@/core/const'
import { host } from '@/engine'
import { NO_HINT } from '../LumShareCore'
import { lum_isInCondition, type Situation } from './conditions'
import { countsToday, freshCounts, saveCounts } from './dailyCounts'
import type { Decision } from './decision'

const { IShareErrorCode } = GameDefine

const happens = (percent: number) => percent > 0 && host().random() * 100 < percent

/**
 * Judges a share that the host can't vouch for. One that was too quick fails; of the others the configured percentage
 * does, but never two in a row.
 */
export function checkShareSuccess(
  point: number,
  /** Milliseconds since the share began. */
  took: number,
  situation: Situation,
): GameDefine.IShareErrorCode {
  const { data } = situation
  const rule = data.configData.fakeList.find(({ condition }) => lum_isInCondition(condition, situation))
  if (rule && took < 1000 * rule.time) return IShareErrorCode.Share_Fail_Retry
  const counts = countsToday(point, situation.now) ?? freshCounts(situation.now)
  const mayFail = counts.isShareSuccess || counts.shareNum === 0
  const fails = rule !== undefined && mayFail && happens(percentageAt(rule.fakes, counts.shareNum))
  saveCounts(point, { ...counts, shareNum: counts.shareNum + Number(fails), isShareSuccess: !fails })
  return fails ? IShareErrorCode.Share_Fail_ToOtherGroup : IShareErrorCode.Share_Sucess
}

function percentageAt(fakes: string, shares: number): number {
  const values = String(fakes).split('|').map(Number)
  const repeat = values.indexOf(-1, 1)
  return values[repeat > 0 && repeat <= shares ? repeat - 1 : shares] ?? 0
}

/** After how many seconds the point's next video shows its hint, or `NO_HINT`. */
export function checkWatchingAdPop(
  point: number,
  decision: Decision | undefined,
  situation: Situation,
): number {
  if (decision?.type === 'share') return NO_HINT
  const watched = countsToday(point, situation.now)?.adNum ?? 0
  for (const { condition, action } of situation.data.configData.videos[point] ?? []) {
    const hint = action?.[watched]
    if (hint && lum_isInCondition(condition, situation) && happens(hint.p)) return hint.t
  }
  return NO_HINT
}
