import { DATA } from '@/data'
import { service } from '@/framework/service'

const SUPER_HERO_ACTIVITY = 44

/** Seconds until the super recruitment ends; null while it doesn't run. */
export function superTimeLeft(): number | null {
  const { begintime = 0, endtime = 0 } =
    service('activity').getActivityByActivityId(SUPER_HERO_ACTIVITY) ?? {}
  const now = DATA.ServerTime
  return begintime > 0 && begintime <= now && now <= endtime ? endtime - now : null
}
