/*
 * Checks how a setting's text becomes bands of places, including a part without a reward and empty
 * text.
 */
import { expect, test } from 'vitest'
import { bandsIn } from './RankRewards'

test('a band that lacks its reward is left out, and the next keeps its position', () => {
  expect(bandsIn('1,1,501|2,3|4,10,503')).toEqual([
    { position: 0, places: '1', rewardId: 501 },
    { position: 2, places: '4-10', rewardId: 503 },
  ])
  expect(bandsIn('')).toEqual([])
})
