import { experienceAt } from '#/content/tables/curves'
import player_level from '#/content/tables/player/player_level'
import { GameDefine } from '@/core/const'
import { dayOf } from '@/engine'
import { type Player, type PlayerKind, SKIPS_TUTORIAL, slice } from '../core/Player'
import { seconds, today } from '../core/time'

const { GuideState } = GameDefine

const LEVELS: Record<PlayerKind, number> = { new: 1, finished: 12, rich: 30 }

/** A player's level, experience and tutorial step. */
export const progressOf = slice(({ kind, account, server }) => {
  const level = LEVELS[kind]
  return {
    level,
    /** All that was ever gained; the next level is near. */
    exp: level === 1 ? 0 : Math.round(0.3 * experienceAt(level - 1) + 0.7 * experienceAt(level)),
    /** What was taken back after it had brought a new level. The next gains make up for it. */
    owed: 0,
    /**
     * The tutorial's step, as the client reports it. Only the first server, where accounts begin, runs the tutorial.
     */
    tutorial:
      kind === 'new' && !account.endsWith(SKIPS_TUTORIAL) && server.id === 1
        ? GuideState.None
        : GuideState.End,
    since: seconds(),
  }
})

/** How many midnights have passed since the player began. */
export const nightsOf = (player: Player): number => today() - dayOf(1000 * progressOf(player).since)

/** When the player's level or bonuses have last changed, and with them what some things cost. */
export const pricesOf = slice(() => ({ since: 0 }))

/**
 * Adds experience and applies level-ups. A negative amount never lowers the level, and the rest of it is owed: otherwise
 * whoever orders units shortly before a new level, and then cancels them, would rise for nothing.
 */
export function gainExperience(player: Player, amount: number): void {
  if (amount === 0) return
  const progress = progressOf(player)
  const before = progress.level
  const least = player_level.find(progress.level - 1)?.exp ?? 0
  const sum = progress.exp + amount - progress.owed
  progress.exp = Math.max(sum, least)
  progress.owed = progress.exp - sum
  while (progress.exp >= player_level.row(progress.level).exp && player_level.find(progress.level + 1))
    progress.level++
  if (progress.level > before) pricesOf(player).since = seconds()
  const { level, exp } = progress
  player.push('PUSH_EXP', { level, exp })
  for (let reached = before + 1; reached <= level; reached++)
    for (const feature of player.server.features) feature.levelReached?.(player, reached)
}
