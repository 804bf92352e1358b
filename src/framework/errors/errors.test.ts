/*
 * Checks logging and failure reporting together: records go through ErrorUtils and X, console
 * output is collected in lines, and what would be sent lands in reports. The fake host makes time
 * explicit. ErrorUtils remembers reported messages for the whole run and nothing here empties that
 * memory, so each test needs message texts of its own, or its report is silently dropped.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { FakeHost, installHost, Node } from '@/engine'
import { ErrorInfo, ErrorUtils, FWSEnv, X } from '.'

let host: FakeHost
let lines: unknown[][]
let reports: ErrorInfo[]
const report = (known: Partial<ErrorInfo>) => ErrorUtils.errorMessage(new ErrorInfo(known))

beforeEach(() => {
  installHost((host = new FakeHost()))
  lines = []
  for (const level of ['log', 'error'] as const)
    vi.spyOn(console, level).mockImplementation((...values) => void lines.push(values))
  reports = []
  ErrorUtils.setupFunction(
    info => (info.gameVer = '1.2'),
    info => reports.push(info),
  )
})

afterEach(() => {
  // The switches are one object shared by all tests, so a changed one would leak into the next.
  Object.assign(FWSEnv, { DEBUG: true, DEBUG_ADVANCED: false })
  vi.restoreAllMocks()
})

test('each message is reported once, by its first 200 characters; each record is logged', () => {
  const long = 'x'.repeat(250)
  report({ errMsgInfo: long, component: '<Bag>', customInfo: long })
  report({ errMsgInfo: long, component: '<Shop>' })
  // The "!" is character 201, so the cut text equals the first one and counts as a duplicate.
  report({ errMsgInfo: `${long.slice(0, 200)}!` })
  report({ errMsgInfo: new Error('late') })
  expect(reports.map(({ errMsgInfo, component }) => [errMsgInfo, component])).toEqual([
    ['x'.repeat(200), '<Bag>'],
    [new Error('late'), undefined],
  ])
  expect(reports[0]).toMatchObject({
    errType: 'game',
    errMsgType: 'Catch',
    gameVer: '1.2',
    customInfo: 'x'.repeat(200),
  })
  expect('node' in reports[0]!).toBe(false)
  // Logging comes before the duplicate check, so all four records are written though two are
  // reported.
  expect(lines).toHaveLength(4)
})

test('secrets stay out of logs and reported texts; thrown values are left whole', () => {
  X.log('http://h/login?uid=7&token=abc123&zone=2')
  report({ errMsgInfo: 'refused {"loginCode":"q1w2","uid":7}' })
  const thrown = { gold: 5, token: 'abc123' }
  report({ errMsgInfo: thrown })
  expect(lines[0]).toEqual(['http://h/login?uid=7&token=***&zone=2'])
  expect(reports.map(info => info.errMsgInfo)).toEqual(['refused {"loginCode":"***","uid":7}', thrown])
  expect(JSON.stringify(lines)).not.toMatch(/abc123|q1w2/)
})

test('a path names a node and five above it', () => {
  const nodes = [...'abcdefghi'].map(name => new Node(name))
  for (let i = 1; i < nodes.length; i++) nodes[i - 1]!.addChild(nodes[i]!)
  // The walk stops at six names: i, then h, g, f, e and d.
  expect(ErrorUtils.getNodeName(nodes[8])).toBe('d/e/f/g/h/i')
  nodes[8]!.destroy()
  host.advance(0.1)
  expect([nodes[8], null].map(node => ErrorUtils.getNodeName(node))).toEqual(['Already Destory', 'null'])
})

test('log lines are one text, and silent when switched off', () => {
  X.log('a', undefined, 3)
  FWSEnv.DEBUG_ADVANCED = true
  X.log('a', undefined, 3)
  // DEBUG alone silences X.log, even while DEBUG_ADVANCED is still on.
  FWSEnv.DEBUG = false
  X.log('a')
  expect(X.format('{0}', 1)).toBe('')
  expect(lines).toEqual([['a NULL 3'], ['a', undefined, 3]])
})

test('the stopwatch counts once for each start, the tick from mark to mark', () => {
  X.time('load', 7)
  X.timeTick('boot')
  host.advance(0.25)
  // The first timeEnd deletes the start, so the second finds none, returns -1 and writes nothing.
  expect([X.timeEnd('load', 7), X.timeEnd('load', 7)]).toEqual([250, -1])
  X.timeTick('login')
  expect(lines).toEqual([['<TIMER> load 7 , 耗时 250 ms'], ['<TICK_TIMER> login , 耗时 250 ms']])
})
