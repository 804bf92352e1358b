import { SETTING } from '@/core/const/settings'
import { DAY } from '@/core/const/time'
import { type Player, slice } from '../core/Player'
import { settingList } from '../core/settings'
import { at, seconds } from '../core/time'
import { store } from './stock'

const [SECONDS = 0, BOX = 0, COUNT = 0] = settingList(SETTING.freeTreasureBox)
/** The most that wait for a player who is away: a day's. */
const MOST = DAY / SECONDS

/** 0 until the first login. */
const freeBoxOf = slice(() => ({ dueAt: 0 }))

/**
 * Hands over the free treasure boxes that are due, and tells the client when the next one comes. They come as often while
 * the player is away. The first call only starts the clock.
 */
export function announceFreeBox(player: Player): void {
  const next = freeBoxOf(player)
  const late = seconds() - next.dueAt
  if (late >= 0) {
    const isFirst = next.dueAt === 0
    if (!isFirst) store(player, 'items', BOX, COUNT * Math.min(1 + Math.floor(late / SECONDS), MOST))
    next.dueAt = seconds() + SECONDS - (isFirst ? 0 : late % SECONDS)
    at(next.dueAt, () => player.server.sessionOf(player) && announceFreeBox(player))
  }
  player.push('PUSH_TREASURE_TIME', { time: next.dueAt })
}
