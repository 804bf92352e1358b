/*
 * Logs a client's store in against a real game server, without screens or a network, and checks
 * the state that arrives for each kind of player. The net service is wired straight to a server
 * session, and the answer comes before login returns, so tests read the store at once. Errors of
 * client and server end in the same reports list, which must stay empty.
 */
import { expect, test } from 'vitest'
import { CHAPTERS } from '#/content/tables/quests/task'
import { GameServer } from '#/server/core/GameServer'
import { PLAYER_KINDS, SKIPS_TUTORIAL } from '#/server/core/Player'
import { keptDays } from '#/server/playedOn/feature'
import { startAnew } from '#/tests/pushed'
import { GameDefine } from '@/core/const'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { ErrorUtils } from '@/framework/errors'
import { ErrorReport, TimerDataKey } from '@/framework/reports'
import { replaceService } from '@/framework/service'
import { Reply, RequestId } from '@/net'

/** Logs a client's store in, without a line between them; the server answers what the store asks for. */
function login(kind: string) {
  // This purges the services, so it has to come before the net service is replaced below.
  startAnew()
  // This record is kept outside the store, so one from an earlier login would otherwise count
  // against this player.
  delete ErrorReport.TimerData[TimerDataKey.LoginErrorDetail]
  const reports: string[] = []
  ErrorUtils.setupFunction(
    () => {},
    ({ customInfo, errMsgInfo }) => reports.push(`${customInfo}: ${errMsgInfo}`),
  )
  // Answers are taken from the end. Each request is answered while it is being sent, so the newest
  // entry is the right one, even if an answer sends another request.
  const answers: ((reply: Reply) => void)[] = []
  const asked: number[] = []
  const session = new GameServer('finished', error => reports.push(String(error))).connect({
    send: text => {
      const { o, s, d } = JSON.parse(text)
      // A push has no request's number.
      if (o) answers.pop()?.(new Reply(s, d))
    },
    close: () => {},
  })
  const send = (c: number, p: unknown, answer: (reply: any) => void) => {
    // The id is added before sending because the list's length serves as the request number. The
    // first request gets "1", never 0.
    asked.push(c)
    answers.push(answer)
    session.receive(JSON.stringify({ c, o: String(asked.length), p }))
  }
  replaceService('net', { send } as any)
  send(RequestId.LOGIN, { token: `${kind}:ann${SKIPS_TUTORIAL}` }, ({ data }) =>
    DATA.UserData.UpdateData(data),
  )
  return { reports, asked }
}

test.each(PLAYER_KINDS)('the whole state of a %s player arrives', kind => {
  const { reports, asked } = login(kind)
  const { Alliance, DailyQuests, Name, Quests, ChapterTaskList, VipLevel } = DATA.UserData
  const inAlliance = kind === 'rich'
  expect(reports).toEqual([])
  // The first field that was missing.
  expect(ErrorReport.TimerData[TimerDataKey.LoginErrorDetail]?.data).toBeUndefined()
  // Filling the store asks for nothing more.
  expect(asked).toEqual([1])
  expect([Alliance.isInAlliance(), DailyQuests.length, ChapterTaskList.length]).toEqual([
    inAlliance,
    5,
    // The chapter and its tasks
    1 + CHAPTERS[{ new: 0, finished: 3, rich: 4 }[kind]]!.length,
  ])
  expect(VipLevel).toBe(inAlliance ? 6 : 0)
  // Exactly one quest may be in state 1, whatever the kind of player.
  expect(Quests.filter(({ State }) => State === 1)).toHaveLength(1)
  expect(Name).toMatch(/^Cap/)
  const { Areas, Armys, Buildings, Level, MapData } = DATA.UserData
  const some = (list: { length: number }) => list.length > 0
  // Level and number of areas are compared as a pair: a new player has level 1 and 3 areas.
  expect([Level, Areas.length]).toEqual({ new: [1, 3], finished: [12, 14], rich: [30, 27] }[kind])
  expect([Armys, Buildings, [...MapData]].map(some)).toEqual([true, true, true])
})

test.each(Object.keys(keptDays))('the client takes what the player of %s owns', day => {
  const { reports, asked } = login(day)
  expect(reports).toEqual([])
  expect(ErrorReport.TimerData[TimerDataKey.LoginErrorDetail]?.data).toBeUndefined()
  expect(asked).toEqual([1])
  expect(DATA.UserData.Alliance.isInAlliance()).toBe(true)
})

test.each(['finished', 'rich'])('the town of a %s player stands on ground of its own', kind => {
  login(kind)
  const { Armys, Buildings, HomeFreePoints, HomeObstaclePoints } = DATA.UserData
  // Keys join layer and cell, so something may stand on a board, but two things on the same layer
  // may not share a cell.
  const taken = new Set<string>()
  // Stored armies are left out, as they take up no ground in the town.
  for (const { Pos, Data } of [...Buildings, ...Armys.filter(({ isStored }) => !isStored)]) {
    const { x, y } = GameTools.getMapPosByPosId(Pos)
    const layer = Data.type === GameDefine.MapPointType.Board ? 'floor' : 'ground'
    for (const cell of GameTools.getMapPosList(x, y, Data.width, Data.height)) {
      const fits = GameTools.CheckFreenPoints(cell) && GameTools.checkPointTypeLegal(cell, Data.point_type)
      const isFree = !HomeObstaclePoints.has(cell) && !taken.has(`${layer} ${cell}`)
      // The id and the cell stand on both sides only so that a failure names the thing and the
      // place.
      expect([Data.id, cell, fits, isFree]).toEqual([Data.id, cell, true, true])
      taken.add(`${layer} ${cell}`)
    }
  }
  const sites = [...HomeFreePoints].map(cell => GameTools.getMapPosByPosId(cell))
  // At least three free cells must still have room for a box of 2 by 2, so the player can go on
  // building.
  expect(sites.filter(({ x, y }) => GameTools.checkBoxLegal(x, y, 2, 2)).length).toBeGreaterThan(2)
})
