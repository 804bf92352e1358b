/*
 * Checks that a payment's confirmation is passed on under each tested frame status, while text
 * that holds no record is dropped.
 */
import { beforeEach, expect, test } from 'vitest'
import { pushed, startAnew } from '#/tests/pushed'

beforeEach(startAnew)

test.each([0, 1, 3])('a payment’s confirmation counts, whatever the status of its frame (%i)', status => {
  const refused = { result: 2, orderId: 'T1' }
  expect(pushed('PUSH_PAY_TO_SERVER', refused, status)).toEqual([
    `PayToServerPush ${JSON.stringify(refused)}`,
  ])
  expect(pushed('PUSH_PAY_TO_SERVER', 'no record', status)).toEqual([])
})
