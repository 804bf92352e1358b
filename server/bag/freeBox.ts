import { type Player, slice } from '../core/Player'
import { settingList } from '../core/settings'
import { at, seconds } from '../core/time'
import { store } from './stock'

const [SECONDS = 0, BOX = 0, COUNT = 0] = settingList(5100)

/** 0 until the first login. */
const freeBoxOf = slice(() => ({ dueAt: 0 }))

/**
 * Hands over the free treasure box if it is due, and tells the client when the next one comes: its time begins when this
 * one was taken. A box waits for a player who is away. The first call only starts the clock.
 */
export function announceFreeBox(player: Player): void {
  const next = freeBoxOf(player)
  if (next.dueAt <= seconds()) {
    if (next.dueAt > 0) store(player, 'items', BOX, COUNT)
    next.dueAt = seconds() + SECONDS
    at(next.dueAt, () => player.server.sessionOf(player) && announceFreeBox(player))
  }
  player.push('PUSH_TREASURE_TIME', { time: next.dueAt })
}
