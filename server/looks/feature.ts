import type { Feature } from '../core/Feature'
import { cityOf } from '../world/cities/City'

export default {
  answers: {
    GET_MY_CASTLE_FACE({ player }) {
      const { skinId } = cityOf(player)
      return { useId: skinId, list: skinId > 0 ? [{ skinId }] : [] }
    },
  },
} satisfies Feature
