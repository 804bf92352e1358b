import { expect, test } from 'vitest'
import { type Game, play } from '#/tests/play'
import { GuideState } from '@/core/const/tutorial'
import type { UnLockTile } from '@/features/home/areas/UnLockTile'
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

/** The adviser's last words lead to his first house. */
const isThrough = (game: Game) => game.screenTexts().join().includes('to build it')

async function playInterrupted(tutorial: 'story' | 'classic', first: number, absence: number): Promise<void> {
  const game = await play({ player: 'new', tutorial })
  const pupil = new Pupil(game)
  const now = () => game.client.engine.host().now() / 1000
  for (let times = 0; times < (ALONE ? 1 : TUTORIAL / APART) && !isThrough(game); times++) {
    const next = now() + (times === 0 ? first : APART)
    await pupil.followUntil(() => isThrough(game) || now() >= next)
    await leave(game, absence)
  }
  await pupil.followUntil(() => isThrough(game))
  // Two soldiers have joined his own.
  expect([game.island.units.size, game.errors]).toEqual([3, []])
}

test('nobody is told to wait for the enemy, who comes by himself, nor that he has lost before the fight is decided', async () => {
  const game = await play({ player: 'new', tutorial: 'story' })
  const pupil = new Pupil(game)
  const { tutorial } = pupil
  game.server.faults.slow('UNLOCK_AREA_WAR', 4)
  await pupil.followUntil(() => tutorial.GuideStep === GuideState.Enemy && !tutorial.isTalking)
  const land = game.client.service('ui').HomeMap!.AreaList.get(805)!.getComponent('UnLockTile') as UnLockTile
  for (let second = 0; second < 3; second++) {
    land.UnLockArea()
    await game.wait(1)
    expect(game.screenTexts().join()).not.toContain('One moment')
  }

  await pupil.followUntil(() => game.sees('BattlePanel/fight'))
  game.online = false
  await game.press('fight')
  await game.wait(8)
  for (let times = 0; times < 2; times++) {
    await game.press('BattlePanel/back', 'OK')
    expect(tutorial.isTalking).toBe(false)
    await pupil.followUntil(() => game.sees('BattlePanel/fight'))
  }
  game.online = true
  await game.wait(12)
  expect([game.sees('BattlePanel'), game.screenTexts().join()]).toEqual([
    false,
    expect.stringContaining('We won!'),
  ])
  await pupil.followUntil()
  expect([game.island.units.size, game.errors]).toEqual([3, []])
})

for (const tutorial of ['story', 'classic'] as const)
  for (const [i, [name, absence]] of Object.entries(ABSENCES).entries())
    test.each(ALONE ? Array.from({ length: TUTORIAL }, (_, second) => second) : [i + 1])(
      `the ${tutorial} tutorial leads to its end who is away for ${name}, first after %i s`,
      first => playInterrupted(tutorial, first, absence),
    )

test('who loses his line in the tutorial can do nothing but ask for it again, and goes on', async () => {
  const game = await play({ player: 'new', tutorial: 'classic' })
  const pupil = new Pupil(game)
  await pupil.followUntil(() => game.sees('TipsGuide/path'))
  game.online = false
  while (!game.sees('No connection')) await game.wait(1)
  expect(game.sees('ConfirmPanel/close')).toBe(false)
  game.online = true
  await pupil.followUntil(() => isThrough(game))
})
