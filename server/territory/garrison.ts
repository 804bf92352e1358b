/*
 * Governs armies that are sent to a fortress of their own alliance. `check` decides at departure,
 * `arrive` decides again on the spot, and both `arrive` and `leave` call `advance`, so progress is
 * brought up to date whenever the garrison changes.
 */
import { GameDefine } from '@/core/const'
import { allianceOf } from '../alliance/Alliance'
import { unitsIn } from '../battle/forces'
import { Refusal } from '../core/refusals'
import type { Errand } from '../world/marches/Errand'
import { Fortress } from './Fortress'

const FULL = 'alliance_120562'
const THERE_ALREADY = 'alliance_120556'
const FOREIGN = 'territory_foreign'

/** An army goes to a building of its alliance. It builds while there is work, and stays until it is recalled. */
export const garrison: Errand<Fortress> = {
  accepts: tile => tile instanceof Fortress,

  check(player, fortress, world) {
    const coming = world.marches.to(fortress)
    if (allianceOf(player).alliance !== fortress.alliance) throw new Refusal(FOREIGN)
    if (coming.some(({ owner }) => owner === player)) throw new Refusal(THERE_ALREADY)
    // Limits the number of marches; the number of units is tested on arrival, since others may get
    // there first. With room for 10 units and 8 present, 2 more fit and 3 are called off.
    if (coming.length >= fortress.garrison.max_march) throw new Refusal(FULL)
    return { itemId: fortress.row.id }
  },

  arrive(march) {
    const { owner, force, target: fortress } = march
    const { cur_army, max_army } = fortress.garrison
    if (cur_army + unitsIn(force).length > max_army) return march.callOff(FULL)
    march.stay(GameDefine.MarchState.GARRISON)
    fortress.advance(owner)
  },

  // In the tests 90 seconds of one army's work add 90 points, and nothing is added once it has
  // left.
  leave: ({ owner, target }) => target.advance(owner),
}
