// Loaded into the game's page: finds for the test what a player sees there.
import { find } from '#/tests/play/program/screen'
import { PROCE } from '@/boot/modes'
import { DATA } from '@/data'
import { point } from '@/engine'
import { probe } from '@/engine/view/probe'
import type { HomeMap } from '@/features/home/map/HomeMap'
import { serviceInUse } from '@/framework/service'
import { NET, RequestId } from '@/net'

/** Lies on a figure, not on the ground before it. */
const KNEE = 25

const island = () => (serviceInUse('ui')?.ShownIsland ?? null) as HomeMap | null

export const { middleOf, onPage } = probe

export const eyes = {
  /** The player's own island is there, down to the last tree. */
  isHome(): boolean {
    const map = island()
    return map !== null && !map.VisitHome && map.ObstacleItems.length > 0 && !map.SceneOpenAniming
  },

  isVisiting(): boolean {
    return island()?.VisitHome === true && island()!.allowMove
  },

  /** What stands where, by position ids, and what else the player has. */
  belongings() {
    const { BuildingItems, ArmyItems, ObstacleItems } = island()!
    const all = [...ObstacleItems, ...BuildingItems, ...ArmyItems]
    const things: Record<number, number> = Object.fromEntries(all.map(item => [item.RealPos, item.ItemId]))
    return {
      things,
      coins: DATA.UserData.Resource.Coin,
      gold: DATA.UserData.Resource.Gold,
      areas: DATA.UserData.Areas.length,
    }
  },

  /** What stands on a cell, or the cell. With `comes` the view moves there first. */
  place(id: number, comes: boolean) {
    const map = island()!
    const cell = point(Math.floor(id / 1000), id % 1000)
    const item = map.getBaseItemByMapPos(cell) ?? map.getObstacleItemByMapPos(cell)
    const at = item?.getCenterPointPosInMap() ?? point((cell.x + 1) * 68, -(cell.y + 1) * 49)
    if (comes) map.moveTo(at, null, null, false)
    return onPage(map.convertContainerToWorldPos(point(at.x, at.y + KNEE)))
  },

  /** What has this name or text. */
  thing(target: string) {
    const node = find(target)
    return node ? middleOf(node) : null
  },

  /** Visits a friend's island the way a list of friends does. */
  visitFriend(): void {
    const [uid] = DATA.UserData.Friends.keys()
    NET.send(RequestId.VISIT, { uid: uid! }, ({ data }) => {
      DATA.UserData.UpdateVisitData(data)
      DATA.UserData.VisitClientData = { fromScene: 'Home' }
      PROCE.Run(PROCE.HomeOther)
    })
  },
}

export type Eyes = typeof eyes
Object.assign(globalThis, { eyes })
