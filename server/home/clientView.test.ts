/*
 * Plays a chain of home requests against the server while one client follows by pushes and replies
 * alone. After each request it keeps that client's view together with a new login reply. At the
 * end each reply is loaded into an empty client, which must show the same view, so a change that
 * the server forgets to push appears as a difference. Later steps use what earlier ones built, so
 * their order matters.
 */
import { expect, test } from 'vitest'
import { areaAttack, weakenGuards } from '#/tests/areaAttack'
import { pushed, startAnew } from '#/tests/pushed'
import { newClock, rawLine } from '#/tests/rawLine'
import { GameDefine } from '@/core/const'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { type PushName, type RequestName, ResponseId } from '@/net/ids'
import { meansOf } from '../player/means'
import { islandOf } from './islands'

/**
 * Frames carry the numeric id, while `pushed` takes the name.
 */
const NAMES = new Map(Object.entries(ResponseId).map(([name, id]) => [id as number, name as PushName]))

/** What the home map, the main screen and the bag show of the player. */
function view() {
  const user = DATA.UserData
  // Compares records as sorted text, because pushes may leave a list in another order than a login
  // does.
  const sorted = (list: object[]) => list.map(one => JSON.stringify(one)).sort()
  // The client's data goes on changing with later steps, so the view has to be a deep copy.
  return structuredClone({
    buildings: sorted(
      user.Buildings.map(one => [
        one.Id,
        one.BuildingId,
        one.Pos,
        one.State,
        one.Broken,
        one.ProductTime,
        one.ProCount,
        one.CurProductIds,
      ]),
    ),
    units: sorted(user.Armys.map(one => [one.Id, one.ArmyId, one.Pos, one.State])),
    taken: [user.HomeItemPoints, user.GroundPoints].map(cells => [...cells.keys()].sort()),
    obstacles: [...user.HomeObstaclePoints.keys()].sort(),
    areas: user.Areas,
    open: user.HomeFreePoints.size,
    resources: { ...user.Resource },
    energy: user.getEnergy(GameDefine.EnergyType.Action)!.Point,
    numbers: [user.Level, user.Exp, user.Power, user.People, user.AreaUnLockNum],
    coins: user.Buff.getBuffPercentValue(GameDefine.BuffType.CoinProduction),
    boxes: sorted(user.ArmyBoxs.map(one => [one.ItemId, one.Amount])),
    items: user.getItemAmount(820001),
    quests: user.Quests.map(({ Num, State }) => [Num, State]),
    daily: user.DailyQuests.map(({ Num, State }) => [Num, State]),
    chapter: user.ChapterTaskList.map(({ num, state }) => [num, state]),
    road: user.GrowRoadTasks,
  })
}

test('pushes tell a client the same as a new login', () => {
  const clock = newClock()
  const { ask, frames, player, login } = rawLine('finished')
  meansOf(player).resources.coin = 100_000_000
  const island = islandOf(player)
  const building = (row: number) => [...island.buildings.values()].filter(one => one.buildingId === row)
  const unit = (row: number) => [...island.units.values()].filter(one => one.armyId === row)
  /** Ground for one more. */
  const room = (kind: { buildingId: number } | { armyId: number }) => {
    // Tries 57 columns per row, with odd columns on odd y: cell 58 gives x 1 and y 3. The search
    // ends only when something fits.
    for (let cell = 0; ; cell++) {
      const place = { x: cell % 57, y: 2 * Math.floor(cell / 57) + ((cell % 57) % 2) }
      if (island.fits({ ...kind, ...place })) return place
    }
  }
  const user = () => DATA.UserData

  // What the home map itself does with a reply.
  const replies: { [Name in RequestName]?: (reply: any, params: any) => void } = {
    BUILD_MOVE: reply => user().UpdateBuilding(reply.building),
    DELETE_BUILDING: reply => user().DeleteBuilding(reply.building),
    // The reply to this request is empty, so the id has to come from the parameters.
    Build_In_Box: (_, params) => user().DeleteBuilding(params),
    RemoveHomeObstaclePoint: (_, { x, y }) => user().ClearObstacleMapData(GameTools.getPosIdByMapPos(x, y)),
    UNLOCK_AREA_WAR: ({ unlockArea }) => (user().AreaUnLockNum = unlockArea),
  }
  const hear = () => {
    for (const { c, o, d } of frames.splice(0)) if (!o) pushed(NAMES.get(Number(c))!, d)
  }
  const seen: [request: string, view: object, login: Record<string, any>][] = []
  function step(name: RequestName, params: Record<string, any>, seconds = 0) {
    const reply = ask(name, params)
    // Comparing the name along with the type makes a failure say which request it was.
    expect([name, typeof reply]).toEqual([name, 'object'])
    hear()
    replies[name]?.(reply, params)
    clock.advance(seconds)
    // Hears the pushes of timers that ran out while the clock moved, such as the end of the
    // collector's shift.
    hear()
    DATA.UpdateServerTime(clock.now() / 1000)
    const now = ask('LOGIN', { token: player.account })
    // Drops what the login itself caused to be sent; hearing it could hide a push that the request
    // should have made.
    frames.length = 0
    seen.push([name, view(), now])
  }

  startAnew()
  DATA.UpdateServerTime(clock.now() / 1000)
  // `login` was answered before the coins were raised above, so the current resources replace
  // those in it.
  DATA.UserData.UpdateData({ ...login, resource: meansOf(player).resources })

  step('BUILD_BUILDING', { buildingId: 2301, ...room({ buildingId: 2301 }) })
  for (const _ of [1, 2, 3]) step('BUILD_STATE_UP', { id: building(2301)[0]!.id })
  step('BUILD_BUILDING', { buildingId: 1701, ...room({ buildingId: 1701 }) })
  step('BUILDING_MERGE', { targetId: building(1701)[0]!.id, delId: '0', isNew: 1 })
  step('BUILDING_BATCH_MERGE', { buildingIds: building(1705).map(({ id }) => id), isNew: 0 })
  step('ARMY_BATCH_MERGE', { armyIds: unit(10006).map(({ id }) => id) })
  const barracks = building(1045)[0]!.id
  step('BUILD_ORDER', { id: barracks, ...room({ armyId: 10009 }) })
  // Two orders are needed, because the cancellation below picks the unit at index 1.
  step('BUILD_ORDER', { id: barracks, ...room({ armyId: 10009 }) }, 20)
  step('ARMY_CANCEL_PRODUCE', { buildingid: barracks, armyid: unit(10009)[1]!.id }, 60)
  step('ARMY_HELP_ALL', { armyId: unit(40005)[0]!.id })
  step('ARMY_PUT', { armyId: 10005, ...room({ armyId: 10005 }) })
  step('DELETE_ARMY', { id: unit(10005)[0]!.id })
  step('RemoveHomeObstaclePoint', { x: 35, y: 23, id: 1 })
  // Creates the war that both attacks on area 808 belong to, so it has to come before them.
  step('UNLOCK_AREA_WAR', { id: 808 })
  step('NBATTLE_START_PVE_OBSTACLE', areaAttack(player, 808))
  weakenGuards(player, 808)
  step('NBATTLE_START_PVE_OBSTACLE', areaAttack(player, 808))
  // Five hours, 18000 seconds, pass before the same building is harvested, as `harvest` refuses
  // one that has nothing ready.
  step('BUILD_ORDER', { id: building(1801)[0]!.id }, 5 * 3600)
  step('GET_ORDER', { id: building(1801)[0]!.id })
  step('GET_ORDER', { id: building(1709)[0]!.id })
  step('BUILD_MOVE', { id: building(4143)[0]!.id, ...room({ buildingId: 4143 }) })
  step('Build_In_Box', { id: building(4143)[0]!.id })
  // Works because the step before has just put a 4143 into the bag.
  step('Build_ByBox', { buildId: 4143, ...room({ buildingId: 4143 }) })
  step('NewBuilding_ByItem', { itemId: 820001, ...room({ buildingId: 1703 }) })
  step('DELETE_BUILDING', { id: building(1703)[0]!.id })

  // Runs after the last step because `DATA` is a single shared client: starting anew in between
  // would wipe what the pushes had built up. The time is set back to that of the reply, so that
  // both views are taken at the same moment.
  for (const [name, told, reply] of seen) {
    startAnew()
    DATA.UpdateServerTime(reply.serverTime)
    DATA.UserData.UpdateData(reply)
    expect([name, told]).toEqual([name, view()])
  }
})
