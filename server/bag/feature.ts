import type { Feature } from '../core/Feature'
import { bagOf } from './bag'
import { useItem } from './boxes'

export default {
  login(player) {
    const { items, units } = bagOf(player)
    return {
      items: [...items].map(([itemId, amount]) => ({ itemId, amount })),
      armyBoxs: [...units].map(([armyId, armyNum]) => ({ armyId, armyNum })),
    }
  },
  answers: {
    Get_BuildBoxesData: ({ player }) => ({
      buildboxs: [...bagOf(player).buildings].map(([buildId, buildNum]) => ({ buildId, buildNum })),
    }),
    ITEM_USE: useItem,
  },
} satisfies Feature
