import { expect, test } from 'vitest'
import { GameServer } from '#/server/core/GameServer'
import { PLAYER_KINDS } from '#/server/core/Player'
import { startAnew } from '#/tests/pushed'
import { DATA } from '@/data'
import { ErrorUtils } from '@/framework/errors'
import { replaceService } from '@/framework/service'
import { Reply, RequestId } from '@/net'

/** Logs a client's store in, without a line between them; the server answers what the store asks for. */
function login(kind: string) {
  startAnew()
  const reports: string[] = []
  ErrorUtils.setupFunction(
    () => {},
    ({ customInfo, errMsgInfo }) => reports.push(`${customInfo}: ${errMsgInfo}`),
  )
  const answers: ((reply: Reply) => void)[] = []
  const asked: number[] = []
  const session = new GameServer('finished', error => reports.push(String(error))).connect({
    send: text => {
      const { s, d } = JSON.parse(text)
      answers.pop()?.(new Reply(s, d))
    },
    close: () => {},
  })
  const send = (c: number, p: unknown, answer: (reply: any) => void) => {
    asked.push(c)
    answers.push(answer)
    session.receive(JSON.stringify({ c, o: String(asked.length), p }))
  }
  replaceService('net', { send } as any)
  send(RequestId.LOGIN, { token: `${kind}:ann` }, ({ data }) => DATA.UserData.UpdateData(data))
  return { reports, asked }
}

test.each(PLAYER_KINDS)('the whole state of a %s player arrives', kind => {
  const { reports, asked } = login(kind)
  const { Alliance, DailyQuests, Heros, Name, Quests, ChapterTaskList, VipLevel } = DATA.UserData
  const inAlliance = kind === 'rich'
  expect(reports).toEqual([])
  expect(asked).toEqual([
    1,
    ...(inAlliance ? [1200, 1210, 1207, 1209] : []),
    128,
    861,
    ...(inAlliance ? [1170] : []),
  ])
  expect([Alliance.isInAlliance(), DailyQuests.length, ChapterTaskList.length]).toEqual([inAlliance, 5, 6])
  expect([Heros.size, VipLevel]).toEqual({ new: [0, 0], finished: [2, 1], rich: [9, 6] }[kind])
  expect(Quests.filter(({ State }) => State === 1)).toHaveLength(kind === 'new' ? 0 : 1)
  expect(Name).toMatch(/^Captain/)
})
