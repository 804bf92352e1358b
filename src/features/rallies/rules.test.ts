/*
 * Checks byUrgency on four rallies whose expected neighbours are each told apart by a different
 * key: creation time, then member count, then march state.
 */
import { expect, test } from 'vitest'
import type { Rally } from '#/protocol/rallies'
import { MarchState } from '@/core/world'
import { byUrgency } from './rules'

test('gathering rallies come first; among them the smaller, then the newer', () => {
  // Array(members) is empty but has the length, which is what the comparison reads.
  const rally = (teamId: number, marchState: MarchState, members: number, createTime: number) =>
    ({ teamId, marchState, members: Array(members), createTime }) as Rally
  const { INIT, MARCHING } = MarchState
  const rallies = [rally(4, MARCHING, 1, 9), rally(3, INIT, 3, 9), rally(2, INIT, 2, 1), rally(1, INIT, 2, 5)]
  expect(rallies.sort(byUrgency).map(({ teamId }) => teamId)).toEqual([1, 2, 3, 4])
})
