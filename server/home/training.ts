import army from '#/content/tables/army/army'
import building from '#/content/tables/island/building'
import type { Id } from '#/protocol/core'
import type { BuildingRecord } from '#/protocol/home'
import { GameDefine } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { ArmyState } from '@/data/home'
import { did } from '../core/deeds'
import type { Answers, Call } from '../core/Feature'
import type { Player } from '../core/Player'
import { CHANGED, must, Refusal } from '../core/refusals'
import { setting } from '../core/settings'
import { at, seconds } from '../core/time'
import { withEffects } from '../player/buffs'
import { invest, refund } from '../player/purse'
import { MOST_UNITS, tellChanges } from './changes'
import { wind } from './harvest'
import { islandOf } from './islands'
import { buildingOf, placeIn, unitOf, works } from './things'

const QUEUE = setting(SETTING.trainingQueueLength)
const QUEUE_FULL = '110058'
const ISLAND_FULL = '112254'

const priceOf = ({ buildingId }: BuildingRecord) => {
  const { produce_coin, produce_oil } = building.row(buildingId)
  return { coin: produce_coin, oil: produce_oil }
}

/** Queues one more unit in a training building and reserves its cell, or restarts the collector. */
function order({ player, params }: Call<'BUILD_ORDER'>) {
  const one = buildingOf(player, params.id)
  const island = islandOf(player)
  const { type, produce_type, para } = building.row(one.buildingId)
  if (type === GameDefine.BuildingType.Collector) {
    wind(player, one)
    return { building: one }
  }
  must(produce_type === GameDefine.ResourceType.Army && works(one), CHANGED)
  const place = placeIn(params)
  const queue = (one.productIds ??= [])
  if (queue.length >= QUEUE) throw new Refusal(QUEUE_FULL)
  if (island.units.size >= MOST_UNITS) throw new Refusal(ISLAND_FULL)
  // The client has chosen the cell, and something else stands there by now.
  must(island.fits({ armyId: para, ...place }), CHANGED)
  invest(player, priceOf(one))
  const unit = island.station({ id: para, ...place }, ArmyState.Producing)
  queue.push(unit.id)
  if (queue.length === 1) trainNext(player, one)
  player.push('PUSH_ARMY', unit)
  tellQueue(player, one)
  tellChanges(player)
  return { building: one }
}

/** Starts training the first unit of the queue, if there is one. */
function trainNext(player: Player, one: BuildingRecord) {
  const [id] = one.productIds!
  const now = seconds()
  const faster = withEffects(player, GameDefine.BuffType.TrainSpeed, 1)
  const lasts = Math.ceil(building.row(one.buildingId).produce_time / faster)
  Object.assign(one, { proStartTime: now, proTime: id ? now + lasts : 0, proLastTime: lasts })
  if (id) at(one.proTime, () => finish(player, one, id))
}

function finish(player: Player, one: BuildingRecord, id: Id) {
  // The training may have been cancelled or sped up in the meantime.
  if (one.productIds![0] === id) complete(player, one, id)
}

/** Takes seconds off the training of the building's first unit. */
export function hasten(player: Player, one: BuildingRecord, saved: number): void {
  const id = one.productIds![0]!
  one.proTime -= saved
  if (one.proTime <= seconds()) return complete(player, one, id)
  at(one.proTime, () => finish(player, one, id))
  tellQueue(player, one)
}

/** Completes a queued unit, whatever its position in the queue. */
export function complete(player: Player, one: BuildingRecord, id: Id): void {
  const place = one.productIds!.indexOf(id)
  one.productIds!.splice(place, 1)
  const unit = unitOf(player, id)
  unit.state = ArmyState.Normal
  if (place === 0) trainNext(player, one)
  // `bx` and `by` make the client walk the unit from the building to its cell.
  player.push('PUSH_ARMY', { ...unit, bx: one.x, by: one.y })
  tellQueue(player, one)
  tellChanges(player)
  did(player, 'trainUnit', { kind: army.row(unit.armyId).type })
}

function cancel({ player, params }: Call<'ARMY_CANCEL_PRODUCE'>) {
  const one = buildingOf(player, params.buildingid)
  const unit = unitOf(player, params.armyid)
  const place = one.productIds?.indexOf(unit.id) ?? -1
  must(place >= 0, CHANGED)
  one.productIds!.splice(place, 1)
  islandOf(player).remove(unit)
  if (place === 0) trainNext(player, one)
  refund(player, priceOf(one))
  player.push('DELETE_ARMY', unit)
  tellQueue(player, one)
  tellChanges(player)
  return { building: one }
}

function tellQueue(player: Player, one: BuildingRecord) {
  one.curProductNum = one.productIds!.length
  player.push('PUSH_BUILDING', one)
}

export const trainingAnswers = {
  BUILD_ORDER: order,
  ARMY_CANCEL_PRODUCE: cancel,
} satisfies Answers
