import type { Feature } from '../core/Feature'
import { heroesOf } from './heroes'

export default {
  answers: {
    HERO_GET_DATA({ player }) {
      const { heroes, skins, recruits } = heroesOf(player)
      return { list: [...heroes.values()], heroSkins: [...skins.values()], ...recruits }
    },
  },
} satisfies Feature
