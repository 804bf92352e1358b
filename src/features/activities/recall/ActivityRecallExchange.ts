import { GameDefine } from '@/core/const'
import type { EntryList } from '@/ui/lists'
import { type ActivityConfig, type ActivityTargetConfig, extraOf } from '../model/records'
import { ActivityView } from '../views/ActivityView'
import { ActivityRecallExchangeItem, WELCOME_BACK } from './ActivityRecallExchangeItem'

const usedUp = ({ state }: ActivityTargetConfig) => Number(state === GameDefine.ActivityTargetState.REWARDED)

/** What can still be had comes first. */
function rowsOf(activity: ActivityConfig): number[] {
  const trades = [...activity.atarget].sort((a, b) => usedUp(a) - usedUp(b) || a.num - b.num || a.id - b.id)
  const ids = trades.map(({ id }) => id)
  const welcome = extraOf('ActivityRecallExchange', activity)
  if (!welcome) return ids
  return welcome.status === 1 ? [...ids, WELCOME_BACK] : [WELCOME_BACK, ...ids]
}

/** The reward for coming back, and the trades of a returning player. */
export class ActivityRecallExchange extends ActivityView {
  list!: EntryList

  protected override readonly followsAll = true
  /** Ordered once, so that no row moves away under the player's finger. */
  private rows: number[] | null = null

  protected override draw(activity: ActivityConfig): void {
    this.rows ??= rowsOf(activity)
    this.list.show(this.rows, ActivityRecallExchangeItem, (row, id) => row.UpdateItem(id, activity.id))
  }
}
