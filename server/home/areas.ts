/*
 * Answers the request to fight for a new area. An area qualifies when the player owns another at
 * one of the `AREA_STEPS` from it. The price is paid once, when its war is recorded in
 * `island.wars`; nothing here adds the area to `island.areas`.
 */
import area from '#/content/tables/island/area'
import area_unlock from '#/content/tables/island/area_unlock'
import { AREA_STEPS } from '@/core/const/homeMap'
import type { Answers, Call } from '../core/Feature'
import { CHANGED, must, Refusal } from '../core/refusals'
import { progressOf } from '../player/progress'
import { invest } from '../player/purse'
import { tellWar } from './areaWar'
import { islandOf } from './islands'

const FAR_OFF = '100234'
const LEVEL_TOO_LOW = '100233'

/** Pays for an area and starts the fight against its defenders. */
function unlock({ player, params }: Call<'UNLOCK_AREA_WAR'>) {
  const island = islandOf(player)
  const id = params.id
  must(area.find(id) && !island.areas.includes(id))
  // The tutorial may request the area being fought for again; that costs nothing.
  if (!island.wars.has(id)) {
    if (!AREA_STEPS.some(step => island.areas.includes(id + step))) throw new Refusal(FAR_OFF)
    // The price depends on how many areas were unlocked before, not on which one is asked for:
    // with `unlocks` at 4, row 5 applies and the war is recorded as number 5.
    const price = area_unlock.find(island.unlocks + 1)
    must(price, CHANGED)
    if (progressOf(player).level < price.min_level) throw new Refusal(LEVEL_TOO_LOW)
    // Comes before the war and the counter change, so a payment that throws leaves both as they
    // were.
    invest(player, { coin: price.cost_coin, gold: price.cost_gold })
    island.wars.set(id, { unlock: ++island.unlocks, won: 0 })
  }
  tellWar(player, id, island.wars.get(id)!)
  return { unlockArea: island.unlocks }
}

export const areaAnswers = {
  UNLOCK_AREA_WAR: unlock,
} satisfies Answers
