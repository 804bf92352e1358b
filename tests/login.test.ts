/*
 * Logs simulated players in to an in-process game server and checks the client store that the
 * reply fills. `login` sends one login request, feeds the answer to the shared `DATA.UserData` and
 * returns that store. Because the store, `reports` and the saved login error outlive a test, they
 * are reset before each one. The first test looks for reported errors and for minimum sizes, the
 * second for overlapping or misplaced things in the town.
 */
import { beforeEach, expect, test } from 'vitest'
import { GameServer } from '#/server/core/GameServer'
import { PLAYER_KINDS } from '#/server/core/Player'
import { startAnew } from '#/tests/pushed'
import { GameDefine } from '@/core/const'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { ErrorUtils } from '@/framework/errors'
import { ErrorReport } from '@/framework/reports'
import { RequestId } from '@/net/ids'

const reports: unknown[] = []

function login(account: string) {
  const frames: string[] = []
  const session = new GameServer().connect({ send: text => frames.push(text), close() {} })
  session.receive(JSON.stringify({ c: RequestId.LOGIN, o: '1', p: { token: account } }))
  // The answer must arrive during `receive`, since nothing is awaited. Its frame is JSON whose `d`
  // is itself JSON text, hence two parses.
  DATA.UserData.UpdateData(JSON.parse(JSON.parse(frames[0]!).d))
  return DATA.UserData
}

beforeEach(() => {
  startAnew()
  reports.length = 0
  ErrorReport.TimerData[ErrorReport.TimerDataKey.LoginErrorDetail] = undefined
  ErrorUtils.setupFunction(
    () => {},
    info => reports.push(info.customInfo),
  )
})

test.each(PLAYER_KINDS)('the login of the %s player fills the whole store', kind => {
  const { Level, Buildings, Armys, Areas, MapData } = login(`${kind}:ann`)
  expect(reports).toEqual([])
  expect(ErrorReport.TimerData[ErrorReport.TimerDataKey.LoginErrorDetail]?.data).toBeUndefined()
  // Lower bounds in the order level, buildings, armies, areas: a finished player needs at least
  // level 12 and 60 buildings.
  const size = { new: [1, 9, 4, 2], finished: [12, 60, 10, 13], rich: [30, 60, 10, 13] }[kind]
  expect([Level, Buildings.length, Armys.length, Areas.length].map((n, i) => n >= size[i]!)).not.toContain(
    false,
  )
  expect(MapData.size).toBeGreaterThan(50)
})

test.each(['finished', 'rich'])('the town of the %s player stands on ground of its own', kind => {
  const user = login(`${kind}:ann`)
  const { Board } = GameDefine.MapPointType
  const things = [...user.Buildings, ...user.Armys]
  const taken = new Map<string, number>()
  for (const { Pos, Data } of things) {
    const { x, y } = GameTools.getMapPosByPosId(Pos)
    for (const cell of GameTools.getMapPosList(x, y, Data.width, Data.height)) {
      // Boards with a group count in a layer of their own, so one may share a cell with a
      // building: "floor 12034" and "ground 12034" are separate keys.
      const layer = Data.type === Board && 'group' in Data ? 'floor' : 'ground'
      taken.set(`${layer} ${cell}`, (taken.get(`${layer} ${cell}`) ?? 0) + 1)
      const fits = GameTools.CheckFreenPoints(cell) && GameTools.checkPointTypeLegal(cell, Data.point_type)
      // Id and cell stand on both sides so that a failure names the culprit.
      expect([Data.id, cell, fits, user.HomeObstaclePoints.has(cell)]).toEqual([Data.id, cell, true, false])
    }
  }
  expect([...taken].filter(([, count]) => count > 1)).toEqual([])
  // A cell is 1000 * x + y, so 12034 splits into x 12 and y 34. It counts only if a box of 2 by 2
  // is legal there.
  const free = [...user.HomeFreePoints].filter(cell =>
    GameTools.checkBoxLegal(Math.floor(cell / 1000), cell % 1000, 2, 2),
  )
  expect(free.length).toBeGreaterThan(2)
})
