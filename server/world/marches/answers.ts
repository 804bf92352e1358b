/*
 * Answers a client's requests about marches: sending, recalling, hurrying, timing and listing
 * them. Each handler looks up the world and leaves the march's course to `Marches` and `March`.
 * Recall and speed-up first pass through `ownMarch`, which refuses by throwing.
 */
import { KIND } from '#/content/tables/goods/newItem'
import { GameDefine } from '@/core/const'
import { stockOf } from '../../bag/stock'
import { muster } from '../../battle/forces'
import { did } from '../../core/deeds'
import type { Answers, Call } from '../../core/Feature'
import { Refusal } from '../../core/refusals'
import { mustHaveSeen } from '../../core/sight'
import { useOrBuy } from '../../shop/useOrBuy'
import { worldOf } from '../World'
import { travelTime } from './travelTime'

const NOTHING_THERE = 'march_no_target'
const OVER = 'march_over'
const NO_SPEED_UP = '100593'

/** The march of this id, if it is the player's own or one that he may hurry, and its errand allows the action. */
function ownMarch(
  { player, params, server }: Call<'RECALL_MARCH' | 'MARCH_SPEED_UP'>,
  action: 'recall' | 'speedUp',
) {
  // Searches everyone's marches, since an errand may let others hurry one. A march that is home
  // has been forgotten, so its id ends in `OVER`.
  const march = worldOf(server).marches.all.find(({ id }) => id === params.marchId)
  const helps = action === 'speedUp' && march?.errand.letsHurry?.(player)
  if (!march || (march.owner !== player && !helps)) throw new Refusal(OVER)
  const reason = march.errand.forbids?.(march, action)
  if (reason) throw new Refusal(reason)
  return march
}

export const marchAnswers = {
  MARCH_WORLD_POINT({ player, params: { marchType, x, y, armyList, heroList }, server }) {
    const world = worldOf(server)
    world.unfold({ x, y, width: 0, height: 0 })
    const target = world.tiles.at({ x, y })
    if (!target) throw new Refusal(NOTHING_THERE)
    const force = muster(player, { armyList, heroList })
    return { marchId: world.marches.start({ owner: player, type: marchType, target, force }).id }
  },

  RECALL_MARCH(call) {
    const march = ownMarch(call, 'recall')
    // `goHome` silently ignores a returning march, so without this the recall would seem to
    // succeed.
    if (march.state === GameDefine.MarchState.RETURNING) throw new Refusal(OVER)
    march.goHome()
    return {}
  },

  MARCH_SPEED_UP(call) {
    const { player, params } = call
    const march = ownMarch(call, 'speedUp')
    // Must precede `useOrBuy`, or an item would be spent on a march that stands still.
    if (!march.isMoving) throw new Refusal(NO_SPEED_UP)
    mustHaveSeen(march.record.returnStartTime)
    // The request doesn't say whether to buy: an item that the player lacks is bought.
    const buy = stockOf(player, 'items', params.itemId) < 1
    // With a `para1` of 50, 60 seconds left become 30.
    march.speedUp(Number(useOrBuy(player, params.itemId, KIND.marchSpeedup, buy).para1))
    did(player, 'speedUp')
    return {}
  },

  // `params` itself is the destination, through its `x` and `y`. Without buffs, 100 pixels give 3
  // seconds, raised to the minimum of 5.
  GET_MARCH_TIME: ({ player, params }) => ({
    marchTime: travelTime(player, { x: params.ownerx, y: params.ownery }, params),
  }),

  GET_ALL_MY_MARCH_INFO: ({ player, server }) => ({
    marches: worldOf(server)
      .marches.of(player)
      .map(march => ({ marchInfo: march.record })),
  }),
} satisfies Answers
