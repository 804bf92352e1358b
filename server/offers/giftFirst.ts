// A day begins with what it gives. When it starts, the game opens one popup by itself: the first offer that it finds on
// sale, and a gift only where there is none. So from a start at which a gift waits until the player has taken it, the
// offers that open by themselves are not on sale. When they come back, the events still cover the main screen: nobody
// sees its buttons move. They also come back with a purchase, since one of them leads to its bonus. A running game keeps
// its offers, also over midnight and when its line is lost.
import { WELCOME_LEVEL } from '@/core/const/offers'
import { type Player, slice } from '../core/Player'
import { today } from '../core/time'
import { progressOf } from '../player/progress'
import type { OfferKind } from './parts'
import { tellOffers } from './sales'

const startOf = slice(() => ({
  isGiftFirst: false,
  /** Whether the hero's pack may open by itself, and on which day it last might. */
  showsHero: false,
  heroDay: 0,
}))

export function gameStarted(player: Player, isGiftWaiting: boolean): void {
  const start = startOf(player)
  start.isGiftFirst = isGiftWaiting && progressOf(player).level >= WELCOME_LEVEL
  start.showsHero = !start.isGiftFirst && start.heroDay !== today()
  if (start.showsHero) start.heroDay = today()
}

export function letOffersCome(player: Player): void {
  if (!isGiftFirst(player)) return
  startOf(player).isGiftFirst = false
  tellOffers(player)
}

export const isGiftFirst = (player: Player): boolean => startOf(player).isGiftFirst

/** For a kind of offer that opens by itself at the game's start. */
export const afterGift = (kind: OfferKind): OfferKind => ({
  ...kind,
  onSale: (player, ...asked) => !isGiftFirst(player) && kind.onSale(player, ...asked),
})

/** Heroes keep their button, and open by themselves only once a day, so that other offers have their turn. */
export const showsHero = (player: Player): boolean => startOf(player).showsHero
