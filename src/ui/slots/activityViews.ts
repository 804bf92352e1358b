import type { GameDefine } from '@/core/const'

const views = new Map<string, string>()

/**
 * Names the prefab, below `assets/ko_prefab/`, that the activity hub shows for a show type. It loads when a tab of
 * that type first opens:
 *
 *     addActivityViews({ ActivityLuckySpin: '__subpack/prefabActivityCasino' })
 */
export function addActivityViews(added: Partial<Record<GameDefine.ActivityShowUIType, string>>): void {
  for (const [showType, prefab] of Object.entries(added)) {
    if (views.has(showType)) throw new Error(`The activity hub has two views for "${showType}"`)
    views.set(showType, `ko_prefab/${prefab}`)
  }
}

export const activityViewPath = (showType: string): string | undefined => views.get(showType)
