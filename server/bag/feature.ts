/*
 * Answers the requests that list, use or throw away what is in the bag, adds items and boxed units
 * to the login reply, and says which function gives the effect of each kind of item. A use request
 * goes to `useItem`, which spends the items first and then looks for their kind in the `itemUses`
 * of all features, so a kind listed here must not be listed by another.
 */
import { KIND } from '#/content/tables/goods/newItem'
import type { Answers, Feature } from '../core/Feature'
import { bagOf } from './bag'
import { openBoxes } from './boxes'
import { bindBooks, composingAnswers } from './composing'
import { announceFreeBox } from './freeBox'
import { raiseUnits, unpack, unpackCoins, unpackOres } from './packs'
import { spend } from './stock'
import { useItem } from './using'

/** Indexed by the `type` of a bag entry. */
const POCKETS = ['items', 'buildings', 'units'] as const

const answers = {
  /** Every client asks this right after its login, whose reply has no place for the free box. */
  Get_BuildBoxesData({ player }) {
    announceFreeBox(player)
    return { buildboxs: [...bagOf(player).buildings].map(([buildId, buildNum]) => ({ buildId, buildNum })) }
  },
  ITEM_USE: useItem,
  ITEM_DELETE({ player, params: { itemid, amount, type } }) {
    spend(player, POCKETS[type]!, itemid, amount)
    return {}
  },
} satisfies Answers

export default {
  login(player, reply) {
    const { items, units } = bagOf(player)
    reply.items = [...items].map(([itemId, amount]) => ({ itemId, amount }))
    reply.armyBoxs = [...units].map(([armyId, armyNum]) => ({ armyId, armyNum }))
  },
  answers: [answers, composingAnswers],
  itemUses: {
    [KIND.coins]: unpackCoins,
    [KIND.gold]: unpack('gold'),
    [KIND.resource]: unpackOres,
    [KIND.soil]: unpackOres,
    [KIND.box]: openBoxes,
    [KIND.treasureBox]: openBoxes,
    // Only the `box` part of the result reaches the client, under the name `tbox`.
    [KIND.lotteryBox]: use => ({ tbox: openBoxes(use).box }),
    [KIND.skillFragment]: bindBooks,
    [KIND.lineChooser]: raiseUnits,
  },
} satisfies Feature
