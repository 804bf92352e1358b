/*
 * Keeps the skins that a player owns and the one that each hero wears. Skins are owned per player,
 * keyed by skin id, and a hero's record holds just the id of the worn one.
 */
import hero_skin from '#/content/tables/heroes/hero_skin'
import type { ItemUse } from '../bag/using'
import type { Answers } from '../core/Feature'
import type { Player } from '../core/Player'
import { must, Refusal } from '../core/refusals'
import { heroesOf, heroOf } from './heroes'

/** Gives a skin for ever. */
export function grantSkin(player: Player, skinId: number): void {
  const skin = { heroId: hero_skin.row(skinId).hero_id, skinId, endTime: 0 }
  heroesOf(player).skins.set(skinId, skin)
  player.push('PUSH_HERO_SKIN_GET', skin)
}

export const unpackSkin: ItemUse = ({ player, item, amount }) => {
  const skinId = Number(item.para1)
  // A skin is owned once, so a second one or a stack is refused before anything is granted.
  if (amount > 1 || heroesOf(player).skins.has(skinId)) throw new Refusal('hero_skin_once')
  grantSkin(player, skinId)
  return {}
}

export const skinAnswers = {
  HERO_SKIN_CHANGE({ player, params: { heroId, skinId } }) {
    const hero = heroOf(player, heroId)
    if (skinId !== 0) {
      // One comparison covers two rules: the player owns the skin, and it belongs to this hero.
      // Skin 0 takes the skin off and skips the checks.
      must(heroesOf(player).skins.get(skinId)?.heroId === heroId)
      const { unlock_lv } = hero_skin.row(skinId)
      if (hero.level < unlock_lv) throw new Refusal('public404', unlock_lv)
    }
    hero.skinId = skinId
    player.push('PUSH_HERO_SKIN_CHANGE', { heroId, skinId })
    return { heroId, skinId }
  },
} satisfies Answers
