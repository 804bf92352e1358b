/*
 * Checks that deeds done before a chapter opens count for its tasks, by claiming chapter 2 after a
 * recruitment.
 */
import { expect, test } from 'vitest'
import { rawLine } from '#/tests/rawLine'
import { GameDefine } from '@/core/const'
import { did } from '../core/deeds'
import { questsOf } from './quests'

const { CAN_REWARD, FINISHED } = GameDefine.QuestState
/** Asks for a draw for heroes. */
const DRAW = 500303

test('a new chapter doesn’t ask for a feature that the player has tried before', () => {
  const { ask, player } = rawLine('new')
  did(player, 'recruit')
  // The single finished task makes chapter 2 claimable, so the request below moves the player on
  // to chapter 3.
  questsOf(player).chapter = { number: 2, tasks: new Map([[500201, { num: 1, state: FINISHED }]]) }
  const { chapters } = ask('CHAPTER_TASK_REWAR', { id: 2, type: 0 })
  expect(chapters).toContainEqual({ chapter: DRAW, type: 1, num: 1, state: CAN_REWARD })
})
