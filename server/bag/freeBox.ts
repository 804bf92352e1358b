import { type Player, slice } from '../core/Player'
import { settingList } from '../core/settings'
import { at, seconds } from '../core/time'
import { store } from './stock'

const [SECONDS = 0, BOX = 0, COUNT = 0] = settingList(5100)

/** 0 until the first login. */
const freeBoxOf = slice(() => ({ dueAt: 0 }))

/** Tells the client when the next free treasure box comes. The first call starts the clock. */
export function announceFreeBox(player: Player): void {
  const next = freeBoxOf(player)
  if (next.dueAt <= seconds()) {
    next.dueAt = seconds() + SECONDS
    at(next.dueAt, () => {
      store(player, 'items', BOX, COUNT)
      announceFreeBox(player)
    })
  }
  player.push('PUSH_TREASURE_TIME', { time: next.dueAt })
}
