import { CARD, CARD_TERMS } from '#/content/tables/shop/cards'
import exchange from '#/content/tables/shop/exchange'
import type { Reward } from '#/protocol'
import type { TimeCard } from '#/protocol/timeCards'
import { GiftType } from '@/core/const/offers'
import { DAY } from '@/core/const/time'
import { dayOf } from '@/engine'
import type { Call, Feature } from '../core/Feature'
import { type Player, slice } from '../core/Player'
import { Refusal } from '../core/refusals'
import { at, midnightOf, nextDay, seconds, today } from '../core/time'
import { tellChanges } from '../home/changes'
import { addLook, pushLooks } from '../looks/wardrobe'
import { mailLeftovers } from '../mail/leftovers'
import { isGiftFirst } from '../offers/giftFirst'
import type { Offer, OfferKind } from '../offers/parts'
import { nightsOf } from '../player/progress'
import { give } from '../player/rewards'

const RICH_DAYS_LEFT = 20

const timeCardsOf = slice(() => [] as TimeCard[])

const runningCards = (player: Player) => timeCardsOf(player).filter(({ endTime }) => seconds() < endTime)
const tellCards = (player: Player) => player.push('PUSH_TIME_CARDS', { timecards: timeCardsOf(player) })

/** Starts a card and what comes with it, with today as its first day. A card that still runs gets the days added. */
function addDays(player: Player, cardId: number, days: number): TimeCard {
  mailPastDays(player)
  const cards = timeCardsOf(player)
  const midnight = midnightOf()
  let card = runningCards(player).find(one => one.cardId === cardId)
  if (!card) {
    // The weekly card's first day is paid with the purchase.
    card = { cardId, endTime: midnight, nextRewardTime: cardId === CARD.weekly ? nextDay() : midnight - 1 }
    cards.splice(0, cards.length, ...runningCards(player), card)
  }
  card.endTime += days * DAY
  const castle = CARD_TERMS[cardId]?.castle
  if (castle) addLook(player, 'castle', castle, card.endTime)
  at(card.endTime, () => tellChanges(player))
  return card
}

/**
 * The weekly card is on sale on the first days of each of the player's weeks: so the other offers that open by themselves
 * have their turn, and on the day on which a card ends the next one can be bought. A card that runs stays listed, since
 * clients know it by its offer.
 */
const WEEKLY_DAYS = 4

const cardOffers: OfferKind = {
  onSale(player, { id }) {
    if (id === CARD.retired) return false
    if (runningCards(player).some(({ cardId }) => cardId === id)) return true
    const isTheirDay = id !== CARD.weekly || nightsOf(player) % 7 < WEEKLY_DAYS
    return isTheirDay && !isGiftFirst(player)
  },
  deliver(player: Player, { id }: Offer) {
    addDays(player, id, CARD_TERMS[id]!.days)
    pushLooks(player, 'castle')
    tellCards(player)
    tellChanges(player)
  },
}

function claimCard({ player, params: { cardId } }: Call<'GET_TIMECARD_REWARD'>) {
  const card = runningCards(player).find(one => one.cardId === cardId)
  if (!card) throw new Refusal('card_not_running')
  if (seconds() < card.nextRewardTime) throw new Refusal('monthCard_007')
  card.nextRewardTime = nextDay()
  tellCards(player)
  return give(player, dailyReward(cardId))
}

function dailyReward(cardId: number): Reward {
  const { box } = CARD_TERMS[cardId]!
  return {
    resource: { gold: exchange.row(cardId).default_gold },
    items: box ? [{ itemId: box, itemCount: 1 }] : [],
  }
}

/** The day that begins about this second: both ends of a card's days may be an hour off when the clocks change. */
const dayFrom = (second: number) => dayOf(1000 * (second + DAY / 2))

/** The player has paid for each day of a card, so the rewards of past days that he hasn't claimed come by mail. */
function mailPastDays(player: Player): void {
  for (const card of timeCardsOf(player)) {
    const until = Math.min(today(), dayFrom(card.endTime))
    const missed = until - dayFrom(card.nextRewardTime)
    if (missed <= 0) continue
    card.nextRewardTime = midnightOf(until) - 1
    mailLeftovers(player, CARD_TERMS[card.cardId]!.name, Array(missed).fill(dailyReward(card.cardId)))
  }
}

export default {
  furnish(player) {
    if (player.kind === 'rich') addDays(player, CARD.monthly, RICH_DAYS_LEFT)
  },
  login(player, reply) {
    mailPastDays(player)
    reply.timecards = timeCardsOf(player)
  },
  lastingBuffs: player => runningCards(player).flatMap(({ cardId }) => CARD_TERMS[cardId]?.buff ?? []),
  offers: {
    kinds: {
      [GiftType.WEEKLY_CARD]: cardOffers,
      [GiftType.MONTHLY_CARD]: cardOffers,
      [GiftType.ADVANCE_MONTH]: cardOffers,
    },
  },
  answers: { GET_TIMECARD_REWARD: claimCard },
} satisfies Feature
