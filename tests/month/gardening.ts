// What makes an island look cared for, and brings next to nothing.
import building from '#/content/tables/island/building'
import init_obstacle from '#/content/tables/island/init_obstacle'
import { BROKEN, rowOf, standing } from './island'
import type { Regular } from './Regular'
import { purposeOf, roomFor, suits } from './streets'

/** So many things he moves, paves or plants on one visit. */
const A_VISIT = 25
const [PAVING, BRICKS] = [4001, 4011]
/** Fountains, statues, flowers, piglets and lighthouses; more than four of a family bring nothing. */
const DECORATIONS = [4140, 4180, 4160, 4120, 4200]
const MOST = 4
/** Up to this level they merge without research. */
const MERGED = 5
const SOLD = 1
/** Trees, pines and palms. */
const PLANTS = [1, 2, 5]

/** Plants beside the streets stay where they are. */
export const isKept = (one: { id: number; x: number; y: number }): boolean =>
  PLANTS.includes(one.id) && purposeOf(one) === 'verge'

export async function garden(me: Regular): Promise<void> {
  for (let done = 0; done < A_VISIT; done++)
    if (!((await tidy(me)) || (await decorate(me)) || (await pave(me)))) return
}

/** Moves what still stands in the way of his streets. */
async function tidy(me: Regular): Promise<boolean> {
  const { island } = me
  for (const one of standing(me)) {
    if (one.broken === BROKEN || suits(me, one, one) || !island.isOpen(one)) continue
    const place = roomFor(me, one, rowOf(one).width)
    if (place) return (await me.ask('BUILD_MOVE', { id: Number(one.id), ...place })) !== undefined
  }
  for (const one of me.state.freeUnitsOf(me.game.player)) {
    if (one.warehouseId !== '0' || suits(me, one, one)) continue
    const place = roomFor(me, one, 1)
    if (place) return (await me.ask('ARMY_MOVE', { id: Number(one.id), ...place })) !== undefined
  }
  return false
}

const build = async (me: Regular, buildingId: number, side: number) => {
  const { player_level, build_coin } = building.row(buildingId)
  if (me.level < player_level || me.coins < 10 * build_coin) return false
  const place = roomFor(me, { buildingId }, side)
  return place !== undefined && (await me.ask('BUILD_BUILDING', { buildingId, ...place })) !== undefined
}

const pave = async (me: Regular) => (await build(me, PAVING, 1)) || build(me, BRICKS, 1)

/** One on each square, and the smallest of them grows. */
async function decorate(me: Regular): Promise<boolean> {
  const own = standing(me).filter(one => DECORATIONS.includes(rowOf(one).group))
  const countOf = (group: number) => own.filter(one => rowOf(one).group === group).length
  const rarest = DECORATIONS.filter(group => building.row(group + SOLD).player_level <= me.level).sort(
    (a, b) => countOf(a) - countOf(b),
  )[0]
  if (rarest && countOf(rarest) < MOST && (await build(me, rarest + SOLD, 2))) return true
  const small = own.find(one => rowOf(one).level === SOLD)
  if (small) return (await me.ask('BUILDING_MERGE', { targetId: Number(small.id), isNew: 1 })) !== undefined
  for (const one of own) {
    const twin = own.find(other => other !== one && other.buildingId === one.buildingId)
    if (twin && rowOf(one).level < MERGED)
      return (
        (await me.ask('BUILDING_MERGE', { targetId: Number(one.id), delId: Number(twin.id), isNew: 0 })) !==
        undefined
      )
  }
  return false
}

export async function clearGround(me: Regular): Promise<boolean> {
  const plant = [...me.island.obstacles.values()].find(
    one => init_obstacle.row(one.id).type === 1 && me.island.isOpen(one) && !isKept(one),
  )
  if (!plant || me.energy < 3) return false
  return (await me.ask('RemoveHomeObstaclePoint', { x: plant.x, y: plant.y })) !== undefined
}
