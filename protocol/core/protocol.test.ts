import { expect, test } from 'vitest'
import type { Answers, Push } from '#/server/core/Feature'
import { byRequest } from '#/server/core/requests'
import { rawLine } from '#/tests/rawLine'
import type { handle as Handle, NetMgr } from '@/net'
import { RequestId, ResponseId } from '@/net/ids'
import { describeRequests, request } from '.'

/** Never called: the type check fails when one of these mistakes compiles. */
function mistakes(NET: NetMgr, handle: typeof Handle, push: Push): Answers[] {
  // @ts-expect-error not every request is described
  NET.send(0 as RequestId, {})
  // @ts-expect-error a misspelt parameter
  NET.send(RequestId.ITEM_USE, { itemId: 1, amount: 1 })
  // @ts-expect-error a parameter of the wrong type
  NET.send(RequestId.ITEM_USE, { itemid: 1, amount: '1' })
  // @ts-expect-error a parameter of a request that has none
  NET.send(RequestId.HEART, { t: 1 })
  // @ts-expect-error a field that the reply doesn't have
  NET.send(RequestId.ITEM_USE, { itemid: 1, amount: 1 }, ({ data }) => data?.reward)
  // @ts-expect-error a field of a reply that has none
  NET.send(RequestId.LOGIN_OVER, {}, ({ data }) => data?.reward)
  // @ts-expect-error a field that the push doesn't have
  handle(ResponseId.PUSH_STAR, ({ stars }) => stars)
  // @ts-expect-error a push with the wrong payload
  push('PUSH_STAR', { stars: 1 })
  // @ts-expect-error a name that no request has
  describeRequests({ USE_ITEM: request() })
  return [
    // @ts-expect-error an answer reads a parameter that isn't described
    { ITEM_USE: ({ params }) => ({ tips: params.itemId }) },
    // @ts-expect-error an answer leaves out a field of the reply
    { HEART: () => ({}) },
  ]
}
void mistakes

test.each([
  [{ itemid: 1, amount: -1 }, 'amount'],
  [{ itemid: 1, amount: 1.5 }, 'amount'],
  [{ itemid: '1e3', amount: 1 }, 'itemid'],
  [{}, 'itemid, amount'],
  [[], 'parameters'],
])('the server refuses %j before the answer runs', (params, named) => {
  const { ask, server } = rawLine()
  server.answers.set('ITEM_USE', () => expect.unreachable())
  expect(ask('ITEM_USE', params)).toBe(`1 bad ${named}`)
})

test('an answer gets ids as numbers, and only the described keys', () => {
  const { ask, server } = rawLine()
  server.answers.set('ITEM_USE', ({ params }) => params)
  expect(ask('ITEM_USE', { itemid: '7', amount: 2, free: true })).toEqual({ itemid: 7, amount: 2 })
})

test('a second answer under one name throws', () => {
  expect(() => byRequest([{ HEART: 1 }, { HEART: 2 }], 'answers')).toThrow('HEART has two answers')
})
