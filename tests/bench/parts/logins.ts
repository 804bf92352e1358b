/*
 * Builds an oversized login reply and hands out a step that loads it into an emptied store.
 * Importing the module parses all content tables once and keeps the table service in `known`, so
 * that each step can put it back after the purge instead of parsing again.
 */
import { tables, toWire } from '#/content/tables'
import { GameServer } from '#/server/core/GameServer'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import { purgeServices, replaceService, service } from '@/framework/service'
import { RequestId } from '@/net/ids'

const many = <T>(count: number, one: (n: number) => T) => Array.from({ length: count }, (_, i) => one(i + 1))

/** A player's login reply as it comes, with 2,000 buildings, 1,000 units and 1,000 items, or so many times more. */
export function loginReply(times = 1): string {
  // The reply must arrive within `receive`, since `text` is parsed right after it.
  let text = ''
  const session = new GameServer().connect({ send: frame => (text = JSON.parse(frame).d), close() {} })
  session.receive(JSON.stringify({ c: RequestId.LOGIN, o: '1', p: { token: 'finished:bench' } }))
  const reply = JSON.parse(text)
  const [building, unit] = [reply.buildings[0], reply.armys[0]]
  // A hundred to a row, two apart: building 205 stands at x 10, y 4. Units count from 9001, so
  // they begin at y 180.
  const place = (n: number) => ({ x: 2 * (n % 100), y: 2 * Math.floor(n / 100) })
  reply.buildings = many(2000 * times, id => ({ ...building, id, buildingId: 1701 + (id % 9), ...place(id) }))
  reply.armys = many(1000 * times, id => ({ ...unit, id, armyId: 10001 + (id % 9), ...place(9000 + id) }))
  reply.items = many(1000 * times, itemId => ({ itemId, amount: 1 }))
  return JSON.stringify(reply)
}

/** Fills a new store, as after a start of the game. */
export function filling(text: string): () => void {
  // Parsed outside the step, so the step's time holds no JSON work.
  const reply = JSON.parse(text)
  return () => {
    purgeServices()
    replaceService('table', known)
    replaceService('net', { send() {} } as any)
    DATA.UserData.UpdateData(reply)
  }
}

for (const [name, table] of Object.entries(tables)) TABLE.parseTable(toWire(table), name)
const known = service('table')
