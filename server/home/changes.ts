import army from '#/content/tables/army/army'
import building from '#/content/tables/island/building'
import science from '#/content/tables/science/science'
import type { BuildingRecord } from '#/protocol/home'
import { GameDefine } from '@/core/const'
import { type Player, slice } from '../core/Player'
import { seconds } from '../core/time'
import { buffsOf, effectsIn } from '../player/buffs'
import { pricesOf } from '../player/progress'
import { measure } from '../quests/deeds'
import { sciencesOf } from '../science/sciences'
import { strongestBeaten } from '../world/wilds/victories'
import { gather } from './harvest'
import { islandOf } from './islands'
import { works } from './things'

const { BuffType } = GameDefine

export const MOST_UNITS = 300

/** The values derived from an island's contents. */
const consequences = (player: Player) => ({
  power: islandOf(player).power,
  pop: islandOf(player).units.size,
  buffs: new Map(buffsOf(player).map(({ id, val }) => [id, val])),
})

/** The derived values as last sent to the client. */
const toldOf = slice(consequences)

/** Call after every change of the island: pushes the changed derived values and rechecks the quests. */
export function tellChanges(player: Player): void {
  const told = toldOf(player)
  const now = consequences(player)
  if (now.power !== told.power) player.push('PUSH_STAR', { power: now.power })
  if (now.pop !== told.pop) player.push('PUSH_PEOPLE', { pop: now.pop, popLimit: MOST_UNITS })
  keepCoins(player, told.buffs, now.buffs)
  for (const id of new Set([...told.buffs.keys(), ...now.buffs.keys()])) {
    const val = now.buffs.get(id) ?? 0
    if (val === told.buffs.get(id)) continue
    pricesOf(player).since = seconds()
    player.push('PUSH_BUFF', { id, val })
  }
  Object.assign(told, now)
  lookAround(player, now.power)
}

/** The coins that the collector has made so far keep the bonus of that time. */
function keepCoins(player: Player, before: Map<number, number>, after: Map<number, number>) {
  const bonusIn = (buffs: Map<number, number>) =>
    effectsIn(
      [...buffs].map(([id, val]) => ({ id, val })),
      BuffType.CoinProduction,
    )
  const [old, { flat, hundredths }] = [bonusIn(before), bonusIn(after)]
  if (old.flat !== flat || old.hundredths !== hundredths) gather(player, false, old)
}

function lookAround(player: Player, power: number) {
  const { areas, buildings, troops } = islandOf(player)
  const rowsOf = (some: BuildingRecord[]) => some.map(({ buildingId }) => building.row(buildingId))
  const working = rowsOf([...buildings.values()].filter(works))
  // The build bar, to which these quests lead, doesn't offer twice what the worker is still to finish.
  const placed = rowsOf([...buildings.values()].filter(({ broken }) => broken !== 1))
  const serving = troops.map(({ armyId }) => army.row(armyId))
  measure(player, {
    building: id => atLeast(building.row(id), working, 'group'),
    family: group => placed.filter(row => row.group === group).length,
    unit: id => atLeast(army.row(id), serving, 'key_name'),
    areas: () => areas.length,
    power: () => power,
    beatLevel: () => strongestBeaten(player),
    research: id => Number((sciencesOf(player).get(science.row(id).group_id) ?? 0) >= id),
  })
}

/** How many are of the same family, and of this level or a higher one. */
const atLeast = <Row extends { level: number }>(least: Row, owned: Row[], family: keyof Row) =>
  owned.filter(row => row[family] === least[family] && row.level >= least.level).length
