import { beforeEach, expect, test } from 'vitest'
import { Node } from '@/engine'
import { purgeServices, replaceService } from '@/framework/service'
import { NET } from '@/net'
import { freeGold } from './freeGold'

const [NOTHING, SHARE, VIDEO] = [0, 1, 2]
let log: unknown[]

/** A player without gold. The video is watched as told: [success, left the game, seconds to a hint]. */
function shortOfGold(offer: number, canPay: boolean, video: [boolean, boolean?, number?] = [true]) {
  // The first value picks success or fail; the rest are passed on as they are, so leaving them out
  // puts the defaults in watchVideo to the test.
  const [done, ...left] = video
  replaceService('ui', {
    flyLayer: new Node(),
    ShowTips: (text: string) => log.push(text),
    // Taps "watch" at once. Of the second way it logs whether there is one, since functions can't
    // be compared by content.
    OpenUI: (panel: string, watch: () => void, more: unknown) => {
      log.push([panel, more !== null])
      watch()
    },
  } as any)
  replaceService('exchange', { canPay, openBasePayView: () => log.push('shop') })
  // Logs the claim but never answers it, so what happens with the reward is not covered here.
  NET.send = (_, params) => void log.push(params)
  replaceService('share', {
    LumShareSDKGetShareType: (_point, _accepted, answer) => answer?.(offer),
    // The code 3 is arbitrary for this test, as watchVideo ignores the first argument of fail.
    LumShareSDKDoAction: (_point, _way, _custom, { success, fail }) =>
      done ? success(...left) : fail(3, ...left),
  })
  freeGold.ShowView()
  return log
}

beforeEach(() => {
  purgeServices()
  replaceService('local', { getText: (id: string) => id } as any)
  log = []
})

test.each([
  ['only shares', SHARE, true, ['shop']],
  ['nothing at all', NOTHING, false, ['100130']],
])('without a video he goes shopping, or hears why not: %s', (_, offer, canPay, told) => {
  expect(shortOfGold(offer, canPay)).toEqual(told)
})

// A claim counts as failed when the player was away and the hint delay isn't -1. A video that
// broke off without both sends nothing at all.
test.each([
  ['to its end', [true], [{ failed: 0 }]],
  ['to its end, by one who left without a hint', [true, true, -1], [{ failed: 0 }]],
  ['by one who followed the hint', [true, true, 3], [{ failed: 1 }]],
  ['not to its end', [false, false, 3], []],
  ['not to its end, by one who followed the hint', [false, true, 3], [{ failed: 1 }]],
] as const)('a video is watched %s', (_, video, told) => {
  // Paying is switched off here, so the panel must be offered no second way: hence the false.
  expect(shortOfGold(VIDEO, false, [...video] as any)).toEqual([['FreeGoldPanel', false], ...told])
})
