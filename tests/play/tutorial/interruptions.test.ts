import { expect, test } from 'vitest'
import { type Game, play } from '#/tests/play'
import { Pupil } from './Pupil'

const ABSENCES = { 'five seconds': 5, 'three minutes': 180, 'a night': 8 * 3600 }
/** The seconds that a quick player needs, and those between two interruptions. */
const [TUTORIAL, APART] = [60, 3]

/**
 * Each absence interrupts him again and again, and each begins at another second. `ALONE=1 npm run unit interruptions`
 * plays a whole tutorial for every second and absence, with this one interruption: that takes ten minutes.
 */
const ALONE = Boolean(process.env.ALONE)

/** His phone goes to the background, and loses its line there. */
async function leave(game: Game, seconds: number): Promise<void> {
  game.device.emit('hide')
  game.online = false
  await game.stayInBackground(seconds / 3600)
  game.online = true
  game.device.emit('show')
}

async function playInterrupted(tutorial: 'story' | 'classic', first: number, absence: number): Promise<void> {
  const game = await play({ player: 'new', tutorial })
  const pupil = new Pupil(game)
  const now = () => game.client.engine.host().now() / 1000
  // The adviser's last words lead to his first house.
  const isThrough = () => game.screenTexts().join().includes('to build it')
  for (let times = 0; times < (ALONE ? 1 : TUTORIAL / APART) && !isThrough(); times++) {
    const next = now() + (times === 0 ? first : APART)
    await pupil.followUntil(() => isThrough() || now() >= next)
    await leave(game, absence)
  }
  await pupil.followUntil(isThrough)
  // Two soldiers have joined his own.
  expect([game.island.units.size, game.errors]).toEqual([3, []])
}

for (const tutorial of ['story', 'classic'] as const)
  for (const [i, [name, absence]] of Object.entries(ABSENCES).entries())
    test.each(ALONE ? Array.from({ length: TUTORIAL }, (_, second) => second) : [i + 1])(
      `the ${tutorial} tutorial leads to its end who is away for ${name}, first after %i s`,
      first => playInterrupted(tutorial, first, absence),
    )
