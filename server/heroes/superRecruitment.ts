import { GameDefine } from '@/core/const'
import { seconds } from '../core/time'

const WEEK = 7 * 86_400

/** The activity that opens the super recruitment. One round follows the other, each a week long. */
export function superRecruitment() {
  const begintime = Math.floor(seconds() / WEEK) * WEEK
  return {
    id: 44,
    priority: 0,
    name: 'activityhero_001',
    desc: 'activityhero_002',
    showUiType: GameDefine.ActivityShowUIType.ActivitySuperHero,
    begintime,
    endtime: begintime + WEEK,
    atarget: [],
  }
}
