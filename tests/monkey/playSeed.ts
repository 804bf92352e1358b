import { Dice } from '#/server/core/Dice'
import { type Game, play } from '#/tests/play'
import { BadLine } from './BadLine'
import { islandFaults } from './islandFaults'
import { Monkey } from './Monkey'
import { storeFaults } from './storeFaults'

const PLAYERS = ['rich', 'finished', 'new'] as const
/** For new players, in turn; the first begins after the tutorial. */
const TUTORIALS = [undefined, 'story', 'classic'] as const
/** Seconds in which the latest answer has come and a lost line is back. */
const CALM = 16
/** So many taps and presses of the back key must lead out of any panel or battle. */
const WAYS_OUT = 600
const FAULTS_TOLD = 12
/** What isn't built yet has a test of its own, with the list of it. */
export const NOT_BUILT = /No prefab "|no answer to \w+ yet/

/** Each compares a scene with the store, and says nothing while another scene shows. */
const SCENES = [islandFaults]

/** Plays one game at random. Returns nothing if all was well, else the faults and the moves that led to them. */
export async function playSeed(seed: number, moves = 150): Promise<string | undefined> {
  const player = PLAYERS[seed % PLAYERS.length]!
  const game = await play({
    player,
    tutorial: TUTORIALS[Math.floor(seed / PLAYERS.length) % TUTORIALS.length],
  })
  const clock = game.client.engine.host()
  const start = clock.now()
  const log: string[] = []
  const note = (text: string) => log.push(`${((clock.now() - start) / 1000).toFixed(2).padStart(8)} ${text}`)
  const faults = await faultsOf(game, new Dice(seed), moves, note).catch(error => [error.stack])
  if (faults.length === 0) return undefined
  return [
    `seed ${seed}, the ${player} player:`,
    ...log,
    `The screen says: ${game.screenTexts().join(' | ').slice(0, 400)}`,
    ...faults.slice(0, FAULTS_TOLD).map(fault => `FAULT ${fault}`),
    `Again: npm run monkey ${seed} ${moves}`,
  ].join('\n')
}

async function faultsOf(game: Game, dice: Dice, moves: number, note: (text: string) => void) {
  const serverErrors: string[] = []
  game.server.report = error => serverErrors.push(`server: ${error instanceof Error ? error.stack : error}`)
  const errors = () => [...new Set([...game.errors, ...serverErrors])].filter(text => !NOT_BUILT.test(text))
  const monkey = new Monkey(game, dice, note)
  const line = new BadLine(game, dice, note)
  for (let move = 0; move < moves; move++) {
    line.flicker()
    await monkey.move()
    if (errors().length > 0) return errors()
  }

  note('calm')
  line.mend()
  if (!(await comesToRest(game, monkey))) return [...errors(), 'the screen is locked']
  return [...errors(), ...SCENES.flatMap(faultsIn => faultsIn(game)), ...storeFaults(game)]
}

/** Leaves all panels, until the game has been playable and logged in through a time of calm. */
async function comesToRest(game: Game, monkey: Monkey): Promise<boolean> {
  for (let tries = 0; tries < WAYS_OUT; tries++) {
    if (isFree(game)) {
      await game.wait(CALM)
      if (isFree(game)) return true
    }
    if (tries % 3 === 0) monkey.back()
    else if (hasPanel(game)) await monkey.tapControl()
    await game.wait(0.4)
  }
  return false
}

/** A client that restarts has no canvas yet. A few broken logins in a row cause that: their fetches fill the queue. */
const hasPanel = ({ client }: Game) => (client.serviceInUse('ui')?.GetPopViewNum() ?? 0) > 0

const isFree = (game: Game) =>
  game.client.isPlaying() &&
  game.client.NET.IsConnected &&
  game.server.sessionOf(game.player) !== undefined &&
  !hasPanel(game) &&
  game.client.reach.controls().length > 0
