import { experienceAt } from '#/content/tables/curves'
import { GameDefine } from '@/core/const'
import { type PlayerKind, slice } from '../core/Player'
import { seconds } from '../core/time'

const { GuideState } = GameDefine

const LEVELS: Record<PlayerKind, number> = { new: 1, finished: 12, rich: 30 }

/** How far a player is. */
export const progressOf = slice(({ kind }) => {
  const level = LEVELS[kind]
  return {
    level,
    /** All that was ever gained; the next level is near. */
    exp: level === 1 ? 0 : Math.round(0.3 * experienceAt(level - 1) + 0.7 * experienceAt(level)),
    guide: kind === 'new' ? GuideState.Hello : GuideState.End,
    since: seconds(),
  }
})
