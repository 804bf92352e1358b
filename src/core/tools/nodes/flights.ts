import { EventId } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { setting, TABLE } from '@/core/table'
import {
  type Action,
  type Component,
  instantiate,
  moveTo,
  type Node,
  type Point,
  type Prefab,
  point,
  remove,
  runAction,
  sequence,
  toLocal,
  toWorld,
  worldToScreen,
} from '@/engine'
import { EVENT } from '@/framework/events'
import { findService, serviceInUse } from '@/framework/service'
import { verifyNode } from '../valid'

type Maybe<T> = T | null | undefined

/** The node's screen position, also for a node shown through a map's camera. */
export const placeOnScreen = (node: Node): Point => worldToScreen(node, toWorld(node, point()))

/** Flies an item from one node to another after playing `first`, and removes it on arrival. */
export function ItemMoveTo(
  item: Maybe<Node>,
  start: Maybe<Node>,
  end: Maybe<Node>,
  seconds = 0.8,
  first?: Action | null,
): void {
  const layer = serviceInUse('ui')?.flyLayer
  if (!verifyNode(layer) || !verifyNode(item) || !verifyNode(start) || !verifyNode(end)) return
  layer.addChild(item)
  item.position = toLocal(layer, placeOnScreen(start))
  const flight = [moveTo(seconds, toLocal(layer, placeOnScreen(end))), remove()]
  runAction(item, sequence(...(first ? [first] : []), ...flight))
}

/** What the component `ArmyItem` of a unit's figure can do for a flight. */
export interface UnitFigure {
  IsPlayClickAni: boolean
  MergeEnable: boolean
  UpdateItem(army: object, delegate: null): void
  SetBuildingItem(building: null): void
  SimplifyItem(): void
}

/** Flies a received unit into the bag. */
export function ReceiveArmyAnime(armyId: number | string, prefab: Prefab, start: Maybe<Node>): void {
  const bag = serviceInUse('mainUI')?.bagNode
  const army = TABLE.getTableDataById('army', armyId)
  if (!bag || !army || !serviceInUse('ui') || !verifyNode(start)) return
  const node = instantiate(prefab)
  const figure = node.getComponent<UnitFigure & Component>('ArmyItem')
  if (figure) {
    figure.IsPlayClickAni = true
    figure.UpdateItem(army, null)
    figure.MergeEnable = false
    figure.SetBuildingItem(null)
    figure.SimplifyItem()
  }
  ItemMoveTo(node, start, bag)
}

/** Flies the experience earned by spending coins from the node to the bar, which updates on arrival. */
export function AddCoinCostExp(coins: number, from: Maybe<Node>): void {
  if (verifyNode(from)) AddCoinCostExpByPosInUI(coins, placeOnScreen(from))
}

/** The same from a place on the home map, while that is there. */
export function AddCoinCostExpByPos(coins: number, onMap: Point): void {
  const map = serviceInUse('ui')?.HomeMap
  if (map) AddCoinCostExpByPosInUI(coins, map.convertContainerToWorldPos(onMap))
}

/** The same from a place on the screen. */
export function AddCoinCostExpByPosInUI(coins: number, onScreen: Point): void {
  const exp = Math.floor(coins / setting(SETTING.coinsPerExperience))
  const flying = findService('resFly')
  if (!flying || !Number.isFinite(exp) || exp <= 0) return
  EVENT.emit(EventId.Exp_Lock)
  flying.FlyFromPos(onScreen, { exp }, { done: ResFlyCallBack, layer: serviceInUse('ui')?.flyLayer })
}

export function ResFlyCallBack(): void {
  EVENT.emit(EventId.Exp_UnLock)
}
