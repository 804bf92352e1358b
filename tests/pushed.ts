/*
 * Feeds the client a server push and returns what followed as lines of text. A test calls
 * startAnew first, which puts recorders in place of the event bus, the message router and some
 * services. They all write to one shared list, which toldBy empties before the work and copies
 * after it.
 */
import { vi } from 'vitest'
import { tables, toWire } from '#/content/tables'
import { TableManager } from '@/core/table'
import { EVENT } from '@/framework/events'
import { Router } from '@/framework/messages'
import { purgeServices, replaceService } from '@/framework/service'
import { NET_MESSAGE, NetReciver, Reply } from '@/net/dispatch'
import { RequestId, ResponseId } from '@/net/ids'
import '@/net/pushes'

/**
 * Parsed once from the wire format, then handed to each new store, so startAnew needn't parse them
 * again.
 */
const realTables = new TableManager()
for (const [name, table] of Object.entries(tables)) realTables.parseTable(toWire(table), name)

type Name = keyof typeof ResponseId | keyof typeof RequestId

/** What the game was told lately: events, messages and tips, each with what it carries. */
const told: string[] = []
/**
 * Undefined values are left out and the rest are written as JSON: a tip of Hi becomes tip "Hi".
 */
export const tell = (what: string, ...values: unknown[]): void =>
  void told.push(
    [what, ...values.filter(value => value !== undefined).map(value => JSON.stringify(value))].join(' '),
  )

/** For tests of pushes: a new store with the game's real tables. */
export function startAnew(): void {
  // Purging and restoring come first: later they would remove the replacements and spies set up
  // below.
  purgeServices()
  vi.restoreAllMocks()
  replaceService('table', realTables)
  NetReciver.getInstance().Init()
  // Bound before the spy goes in, or the recorder would call itself without end.
  const emit = EVENT.emit.bind(EVENT) as (event: string, ...values: unknown[]) => void
  vi.spyOn(EVENT, 'emit').mockImplementation((event: string, ...values: any[]) => {
    if (event !== NET_MESSAGE) tell(event, ...values)
    emit(event, ...values)
  })
  // Unlike events, messages are only recorded and go no further.
  vi.spyOn(Router(), 'send').mockImplementation(({ key, data }) => {
    tell(key, data)
  })
  replaceService('heroNotices', {
    AddHeroNotice: ({ heroId, userName }) => tell('hero notice', heroId, userName),
  })
  replaceService('ui', {
    ShowTips: text => tell('tip', text),
    AddSystemNotice: ({ Text, Times, NoticeType }) => tell('notice', Text, Times, NoticeType),
    isAsked: () => false,
    OpenUI: (...[panel]: unknown[]) => tell('panel', panel),
    CloseUI: () => false,
    hideWaitAnim: () => tell('no waiting'),
    renewSoon: () => {},
  })
}

/** What the game is told while this runs. */
export function toldBy(work: () => void): string[] {
  told.length = 0
  work()
  return [...told]
}

/** The server pushes: what follows from it. */
export function pushed(name: Name, data: unknown, status = 0): string[] {
  const text = typeof data === 'string' ? data : JSON.stringify(data)
  // Where both lists share a name, the id from ResponseId wins, since it is spread last.
  const id = { ...RequestId, ...ResponseId }[name]
  return toldBy(() => EVENT.emit(NET_MESSAGE, { c: id, s: status, d: text }, new Reply(status, text)))
}
