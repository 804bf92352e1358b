/*
 * Clears an obstacle from the player's island for energy, and pays coins and experience in return.
 * The checks come first, then the energy, and only then the removal and the reward, so a refusal
 * before the removal leaves the obstacle standing.
 */
import init_obstacle from '#/content/tables/island/init_obstacle'
import { did } from '../core/deeds'
import type { Answers } from '../core/Feature'
import { CHANGED, must } from '../core/refusals'
import { useEnergy } from '../player/energy'
import { give } from '../player/rewards'
import { tellChanges } from './changes'
import { cellOf } from './Island'
import { coinsIn } from './income'
import { islandOf } from './islands'
import { placeIn } from './things'

/** The broken tank, which only a video repairs. */
export const BROKEN_UNIT = 3

export const obstacleAnswers = {
  RemoveHomeObstaclePoint({ player, params }) {
    const island = islandOf(player)
    const obstacle = island.obstacles.get(cellOf(placeIn(params)))
    // A cell without an obstacle and an obstacle that isn't open are refused alike.
    must(obstacle && island.isOpen(obstacle), CHANGED)
    const { type, energy, experience, income } = init_obstacle.row(obstacle.id)
    must(type !== BROKEN_UNIT)
    useEnergy(player, energy)
    island.clear(obstacle)
    did(player, 'clearObstacle')
    const reward = give(player, { resource: { coin: coinsIn(player, income) }, exp: experience })
    tellChanges(player)
    return { reward }
  },
} satisfies Answers
