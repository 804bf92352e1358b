/*
 * Looks for shadows left without their figure: the owners of shadow pictures in one islandLook
 * must be among the owners of item pictures.
 */
import { expect, test } from 'vitest'
import { play } from '#/tests/play'
import { islandLook } from './islandLook'

test.each(['new', 'rich'] as const)(
  'on the island of a %s player nothing casts a shadow that can’t be seen',
  async player => {
    const game = await play({ player })
    await game.wait(2)
    const look = islandLook(game)
    const ownersOf = (part: string) =>
      new Set(
        look.flatMap(line =>
          line.includes(`/${part}`) && !line.startsWith('things') ? line.slice(0, line.indexOf('/')) : [],
        ),
      )
    const figures = ownersOf('ItemNode/')
    expect([...ownersOf('shadow:')].filter(owner => !figures.has(owner))).toEqual([])
    // With no figures and no shadows the check above would pass on nothing.
    expect(figures.size).toBeGreaterThan(5)
  },
)
