/*
 * Moves buildings between the bag and the island. Both ways of placing hand `place` a callback
 * that takes the goods from stock once the ground and the count limit have been checked. The ways
 * back share `putAway`, which refuses anything but ornaments and floor tiles. It does not call
 * `tellChanges` itself, so its callers do that once, after their last removal.
 */
import item from '#/content/tables/goods/item'
import { KIND } from '#/content/tables/goods/newItem'
import building from '#/content/tables/island/building'
import { GameDefine } from '@/core/const'
import { store, takeOut } from '../bag/stock'
import type { Answers } from '../core/Feature'
import type { Player } from '../core/Player'
import { CHANGED, must } from '../core/refusals'
import { place } from './building'
import { tellChanges } from './changes'
import { islandOf } from './islands'
import { buildingOf } from './things'

const { Ornament, OrnamentFloor } = GameDefine.BuildingType

/** Puts a decoration or floor tile back into the bag. */
function putAway(player: Player, id: number) {
  const one = buildingOf(player, id)
  must([Ornament, OrnamentFloor].includes(building.row(one.buildingId).type))
  islandOf(player).remove(one)
  store(player, 'buildings', one.buildingId)
  return one
}

export const boxAnswers = {
  Build_ByBox(call) {
    place(call, call.params.buildId, ({ id }) => must(takeOut(call.player, 'buildings', id), CHANGED))
    return {}
  },
  NewBuilding_ByItem(call) {
    const kit = item.find(call.params.itemId)
    must(kit?.type === KIND.building)
    // `para1` names the building row to place, but what leaves the bag is the item itself, hence
    // the stock 'items' and not 'buildings'.
    place(call, Number(kit.para1), () => must(takeOut(call.player, 'items', kit.id), CHANGED))
    return {}
  },
  Build_In_Box({ player, params }) {
    putAway(player, params.id)
    tellChanges(player)
    return {}
  },
  Builds_In_Box({ player, params: { groupid, level } }) {
    // The choice is a finished array before `putAway` starts removing, so the removals do not
    // disturb the walk over the island's buildings.
    const chosen = [...islandOf(player).buildings.values()].filter(({ buildingId }) => {
      const row = building.row(buildingId)
      return row.group === groupid && row.level === level
    })
    must(chosen.length > 0, CHANGED)
    player.push('DROP_BUILDING_LIST', { delBuilds: chosen.map(({ id }) => putAway(player, Number(id))) })
    tellChanges(player)
    return {}
  },
  /** Floor tiles that the client has found where none may lie. */
  ErrorBuilds_In_Box({ player, params }) {
    player.push('DROP_BUILDING_LIST', { delBuilds: params.buildingIds.map(id => putAway(player, id)) })
    tellChanges(player)
    return {}
  },
} satisfies Answers
