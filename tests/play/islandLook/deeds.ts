/*
 * Acts out what a player can do on his island, mostly with the finger that island() provides, as a
 * table of named deeds. The deeds share one island and run in the order of the table, so some need
 * what earlier ones left behind: the house brought to GRASS is the one that is later dropped on
 * the rocks, carried about and merged into its twin. Another test picks deeds by their names, so a
 * renamed key must be changed there too.
 */
import type { ObstacleItem } from '@/features/home/obstacles/ObstacleItem'
import { type island, tapItem } from '../island'

type Play = Awaited<ReturnType<typeof island>>

// In the finished player's town: two equal houses, a row of equal tanks, and free grass.
const [HOUSE, TWIN, GRASS] = [10026, 14026, 12024]
const TANKS = [17029, 18030, 19031] as const
const ROCKS = 16036
const [NEW_HOUSE, LABORATORY, COLLECTOR] = [1701, 1901, 1801]
const WOODS = 808

const building = ({ map }: Play, id: number) => map.getBuildingItemByItemId(id)!

async function tapArea({ game, map, client }: Play, id: number) {
  const { position } = map.AreaList.get(id)!
  map.moveTo(position, null, null, false)
  // The map has to be moved first, because the conversion to a point on the screen depends on
  // where the map then is.
  new client.engine.Finger(map.convertContainerToWorldPos(position)).lift()
  await game.wait(1)
}

/** What the player does on his island. An entry here is tried with all others. */
export const DEEDS: Record<string, (play: Play) => Promise<void>> = {
  'moves a house': ({ drop }) => drop(HOUSE, GRASS),
  'drops it where it can’t stay': ({ drop }) => drop(GRASS, ROCKS),
  'lets two tanks change places': ({ drop }) => drop(TANKS[0], 18032),
  // The finger passes over the twin without letting go, so nothing may merge; the house ends on
  // GRASS, where the next deed picks it up.
  async 'carries a house over its twin and back'({ drag, carry }) {
    const finger = await carry(await drag(GRASS, TWIN), TWIN, GRASS)
    finger.lift()
  },
  'merges two houses': ({ drop }) => drop(GRASS, TWIN),
  'merges tanks': ({ drop }) => drop(TANKS[2], TANKS[1]),
  async 'presses long'({ press, game }) {
    const finger = press(TWIN)
    await game.wait(1.5)
    finger.lift()
    await game.wait(0.5)
  },
  async 'builds a house'({ map, game }) {
    // GRASS is free again because the house that stood there was merged into the one at TWIN.
    map.BuildNewBuilding(NEW_HOUSE, GRASS, true)
    await game.wait(0.5)
    game.tap('BtnSure')
  },
  async 'gives a building up'({ map, game }) {
    map.BuildNewBuilding(NEW_HOUSE)
    await game.wait(0.5)
    game.tap('BtnCancle')
  },
  async 'repairs a ruin'(play) {
    const { game } = play
    const { ID } = building(play, LABORATORY)
    // Object.assign changes the server's own record and returns it, so the server and the pushed
    // news agree that the building is broken.
    game.push('PUSH_BUILDING', Object.assign(game.island.buildings.get(Number(ID))!, { broken: 1 }))
    await game.wait(0.5)
    await tapItem(game, building(play, LABORATORY))
    await game.wait(8)
  },
  async 'heals a unit'({ game, map }) {
    await tapItem(game, map.ArmyItems.find(({ Injured }) => Injured)!)
    await game.wait(6)
  },
  async 'clears an obstacle'({ game, map, client }) {
    const { HomeFreePoints } = client.DATA.UserData
    // Both must hold: an obstacle of type 1, and a position among the player's free points.
    const isClearable = ({ ObstacleData, PointData }: ObstacleItem) =>
      ObstacleData!.type === 1 && HomeFreePoints.has(PointData!.PosId)
    await tapItem(game, map.ObstacleItems.find(isClearable)!)
    await game.wait(12)
  },
  async 'trains a unit'(play) {
    const barracks = play.map.BuildingItems.find(item => item.isArmyBuilding && item.PointType === 1)!
    await tapItem(play.game, barracks)
    barracks.orderUnit(barracks.BuildingData!)
  },
  async 'selects a building, and at once nothing'(play) {
    const { Pos } = building(play, COLLECTOR)
    play.press(Pos).lift()
    await play.game.wait(0.1)
    play.press(GRASS).lift()
  },
  async 'looks at an area’s price'(play) {
    await tapArea(play, 608)
    await tapArea(play, 608)
  },
  async 'pays for an area'(play) {
    await tapArea(play, WOODS)
    play.game.tap('Unlock')
    await play.game.wait(5)
    play.game.tap('close')
  },
}
