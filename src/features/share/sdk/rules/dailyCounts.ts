import { GameDefine } from '@/core/const'
import { dayOf } from '@/engine'
import { LumShareCommon } from '../hostFunctions'

/** The shares and videos of one day. `date` is the time of the first, in milliseconds. */
export interface Totals {
  date: number
  shareNum: number
  adNum: number
}

export interface PointCounts extends Totals {
  /** Uses by rule entry and step. */
  num: Record<number, Record<number, number | undefined> | undefined>
  /** Whether the latest share passed the fake-share check. */
  isShareSuccess: boolean
}

/** The step of a point's rules that an action counts against. */
export interface StepIndex {
  listIndex: number
  actionIndex: number
}

const ALL_POINTS = 'ShareUtilsGlobal'
const keyOf = (point: number) => `ShareUtils${point}`

const freshTotals = (date: number): Totals => ({ date, shareNum: 0, adNum: 0 })

export const freshCounts = (date: number): PointCounts => ({
  date,
  num: {},
  shareNum: 0,
  adNum: 0,
  isShareSuccess: false,
})

/** A record of another day, or one that can't be read, counts as absent. */
function readToday<Stored extends Totals>(key: string, fresh: Stored, now: number): Stored | undefined {
  try {
    const stored = JSON.parse(LumShareCommon.call_syncLoadLocalStorage(key) ?? '')
    return dayOf(stored.date) === dayOf(now) ? { ...fresh, ...stored } : undefined
  } catch {
    return undefined
  }
}

const write = (key: string, record: Totals) =>
  void LumShareCommon.call_syncSaveLocalStorage(key, JSON.stringify(record))

export const totalsToday = (now: number) => readToday(ALL_POINTS, freshTotals(now), now)
export const countsToday = (point: number, now: number) => readToday(keyOf(point), freshCounts(now), now)
export const saveCounts = (point: number, counts: PointCounts) => write(keyOf(point), counts)

/** Counts a share or a video. Without a `step` only the totals of all points rise. */
export function setActionData(
  point: number,
  kind: GameDefine.ILumShareType,
  step: StepIndex | undefined,
  now: number,
): void {
  write(ALL_POINTS, withOneMore(totalsToday(now) ?? freshTotals(now), kind))
  if (!step) return
  const counts = withOneMore(countsToday(point, now) ?? freshCounts(now), kind)
  const uses = counts.num[step.listIndex]
  counts.num[step.listIndex] = { ...uses, [step.actionIndex]: (uses?.[step.actionIndex] ?? 0) + 1 }
  saveCounts(point, counts)
}

function withOneMore<Counted extends Totals>(record: Counted, kind: GameDefine.ILumShareType): Counted {
  if (kind === GameDefine.ILumShareType.sharetype_Share) record.shareNum++
  if (kind === GameDefine.ILumShareType.shartype_watchAd) record.adNum++
  return record
}
