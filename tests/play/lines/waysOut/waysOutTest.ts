import { expect, test } from 'vitest'
import { builtPanels } from '#/tests/builtPanels'
import { play } from '#/tests/play'
import { Visitor } from './Visitor'

/** The first two open and close by themselves, the third starts the game anew. */
const BY_THEMSELVES = /^(NewGuideBlockPanel|WorldMapScoutPanel|RestartGame)$/

/** Each third of the panels has a test file, since a file runs in one thread. */
export const waysOutTest = (third: 0 | 1 | 2): void =>
  test('whatever becomes of an answer, each panel can be left by touch', async () => {
    // An iPhone, which has no back key.
    const game = await play({ player: 'rich' })
    const visitor = new Visitor(game)
    for (const [i, name] of builtPanels.entries())
      if (i % 3 === third && !BY_THEMSELVES.test(name)) await visitor.visit(name)
    expect([...visitor.faults, ...game.errors]).toEqual([])
  })
