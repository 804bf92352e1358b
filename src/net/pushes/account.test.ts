/*
 * Feeds account pushes through `pushed` and checks two records: the events it returns, and `done`,
 * the log of what the handlers asked of the services. Before each test the platform, reset and
 * confirmation services are replaced by stubs that write to that log. The confirmation stubs also
 * keep their callbacks in `answers`, so a test presses a button by calling one of them.
 */
import { beforeEach, expect, test } from 'vitest'
import { pushed, startAnew } from '#/tests/pushed'
import { DATA } from '@/data'
import { replaceService } from '@/framework/service'
import { NET } from '../connection'

let done: string[]
/** The callbacks of the open confirmation. */
let answers: Record<string, (() => void) | null | undefined>

beforeEach(() => {
  startAnew()
  done = []
  answers = {}
  // Builds a stub that logs its argument as JSON, so `exitMiniProgram({})` is noted as `exit {}`.
  const note = (what: string) => (value: unknown) => void done.push(`${what} ${JSON.stringify(value)}`)
  replaceService('platform', {
    getUserInfo: () => {},
    exitMiniProgram: note('exit'),
    openCustomerServiceConversation: ({ sessionFrom }) =>
      done.push(`help for ${JSON.parse(sessionFrom!).realm}`),
    saveServerToken: note('save'),
    updateServerToken: () => done.push('forget'),
  })
  replaceService('resetGame', { doResetGame: note('restart') })
  replaceService('confirm', {
    ask: ({ content, sureCallBack, cancelCallBack }) => {
      done.push(`ask ${content}`)
      answers = { sure: sureCallBack, cancel: cancelCallBack }
    },
    insist: ({ content, sureCallBack, cancelCallBack }) => {
      done.push(`insist ${content}`)
      answers = { sure: sureCallBack, cancel: cancelCallBack }
    },
  })
})

// Cancelling opens the help conversation and then insists again, which is why 100029 is logged
// twice.
test('who is sent out leaves: nothing reconnects by itself', () => {
  NET.connect('ws://game.example')
  pushed('PUSH_KICK_OUT', {})
  expect([NET.IsConnected, done]).toEqual([false, ['insist 100028']])
  answers.sure!()
  pushed('PUSH_KICK_OUT', { data: '100029', type: 1 })
  answers.cancel!()
  expect(done).toEqual(['insist 100028', 'exit {}', 'insist 100029', 'help for 1', 'insist 100029'])
})

const AFTER = 'SUBPACK_BIND_ACCOUNT_AFTER_PUSH'
// A result without a status matches neither known case and gets the general failure text. Status 5
// splits on the token: an empty one is forgotten, a filled one leads to a question.
test.each([
  [{ status: 0, serverInfoToken: 't', userInfo: { username: 'Bo' } }, ['tip "APP009"'], ['save "t"']],
  [{ status: 0, hasBindRole: 1 }, ['panel "ChooseServerPanel"', 'tip "APP008"'], []],
  [{ status: 5, serverInfoToken: '' }, [], ['forget']],
  [{ status: 5, serverInfoToken: 't' }, [], ['ask public123']],
  [{}, ['tip "public120"'], []],
])('binding the account: %j', (result, shown, asked) => {
  const events = pushed('PUSH_BIND_ACCOUNT', result)
  expect(events).toEqual(['no waiting', ...shown, `${AFTER} ${JSON.stringify(result)}`])
  expect(done).toEqual(asked)
  expect(DATA.UserData.Name).toBe('userInfo' in result ? 'Bo' : '0')
})

test('the account that is bound elsewhere begins anew', () => {
  pushed('PUSH_BIND_ACCOUNT', { status: 5, serverInfoToken: 't' })
  answers.sure!()
  // The first entry is the question itself. The token has to be saved before the restart.
  expect(done.slice(1)).toEqual(['save "t"', 'restart true'])
})
