import { expect, test } from 'vitest'
import { ITEM } from '#/content/tables/goods/ids'
import { type Game, play } from '#/tests/play'
import { hold } from './bag/holding'

const ON_ITS_WAY = 'One moment, the last one is on its way …'
/** Seconds after which a lost line is back, and all that waited has been answered. */
const LATER = 30

interface Deal {
  /** Before the line is lost. */
  prepare(game: Game): Promise<unknown>
  /** What he taps to get it, and to get it again since nothing seems to happen. */
  taps: string[]
  count(game: Game): number
  change: number
}

test.each<[string, Deal]>([
  [
    'tickets for ten draws',
    {
      prepare: async game => {
        await hold(game, ITEM.recruit, 3)
        await game.press('HeroBtn', 'recruit')
      },
      taps: ['normal/ten', 'button_yes'],
      count: ({ client }) => client.DATA.UserData.Resource.Gold,
      change: -210,
    },
  ],
  [
    'a house',
    {
      prepare: game => game.press('BtnBuild'),
      taps: ['1700', '1700'],
      count: ({ client }) => client.DATA.UserData.Buildings.length,
      change: 1,
    },
  ],
])(
  'who tries to get %s again while the line is lost is told that the first is on its way',
  async (_, deal) => {
    const game = await play({ player: 'rich' })
    await deal.prepare(game)
    const before = deal.count(game)
    game.online = false
    await game.press(...deal.taps)
    // He begins just before the answer is late, and once more when it is.
    for (const taps of [deal.taps, deal.taps.slice(0, 1)]) {
      await game.press(...taps)
      expect(game.screenTexts()).toContain(ON_ITS_WAY)
      await game.wait(4)
      expect(game.screenTexts()).not.toContain(ON_ITS_WAY)
    }
    game.online = true
    await game.wait(LATER)
    expect(deal.count(game) - before).toBe(deal.change)
  },
)
