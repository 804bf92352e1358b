import { Dice } from '#/server/core/Dice'
import { type Game, play } from '#/tests/play'
import { changedByLogin, looksAtRest } from '#/tests/play/islandLook/islandLook'
import { BadLine } from './BadLine'
import { bringCompany } from './company'
import { islandFaults } from './islandFaults'
import { hasPanel, Monkey } from './Monkey'
import { PLACES } from './places'
import { storeFaults } from './storeFaults'

const PLAYERS = ['rich', 'finished', 'new'] as const
/** For new players, in turn; the first begins after the tutorial. */
const TUTORIALS = [undefined, 'story', 'classic'] as const
/** The share of the games in which two play. New players have nothing to do with each other. */
const COMPANY = 0.5
/** After about so many moves he goes to another place, and follows up to so many buttons there. */
const STAY = 30
const DEEPEST = 7
/** Seconds in which the latest answer has come and a lost line is back. */
const CALM = 16
/** How many taps and presses of the back key must lead out of any panel or battle. */
const WAYS_OUT = 600
const FAULTS_TOLD = 12

/** Each compares a scene with the store, and says nothing while another scene shows. */
const SCENES = [islandFaults]

/** Plays one game at random. Returns nothing if all was well, else the faults and the moves that led to them. */
export async function playSeed(seed: number, moves = 150): Promise<string | undefined> {
  const player = PLAYERS[seed % PLAYERS.length]!
  const game = await play({
    player,
    // Only its phones have a back key.
    system: 'android',
    tutorial: TUTORIALS[Math.floor(seed / PLAYERS.length) % TUTORIALS.length],
  })
  const clock = game.client.engine.host()
  const start = clock.now()
  const log: string[] = []
  const note = (text: string) => log.push(`${((clock.now() - start) / 1000).toFixed(2).padStart(8)} ${text}`)
  const games = [game]
  const faults = await faultsOf(games, new Dice(seed), moves, note).catch(error => [error.stack])
  if (faults.length === 0) return undefined
  return [
    `seed ${seed}, the ${player} player:`,
    ...log,
    ...games.map(one => `The screen says: ${one.screenTexts().join(' | ').slice(0, 400)}`),
    ...faults.slice(0, FAULTS_TOLD).map(fault => `FAULT ${fault}`),
    `Again: npm run monkey ${seed} ${moves}`,
  ].join('\n')
}

async function faultsOf(games: Game[], dice: Dice, moves: number, note: (text: string) => void) {
  const [game] = games as [Game]
  const serverErrors: string[] = []
  game.server.report = error => serverErrors.push(`server: ${error instanceof Error ? error.stack : error}`)
  const errors = () => [...new Set([...games.flatMap(one => one.errors), ...serverErrors])]
  if (game.player.kind !== 'new' && dice.chance(COMPANY)) games.push(await bringCompany(game, dice, note))
  const monkeys = games.map(
    one => new Monkey(one, dice, text => note(games.length > 1 ? `${one.player.account} ${text}` : text)),
  )

  const setOff = async (i: number) => {
    const place = dice.pick(Object.keys(PLACES))!
    await monkeys[i]!.goTo(place, games[1 - i])
    await monkeys[i]!.dive(dice.below(DEEPEST))
  }
  for (const i of games.keys()) await setOff(i)
  const line = new BadLine(games, dice, note)
  for (let move = 1; move <= moves; move++) {
    line.flicker()
    const turn = move % games.length
    if (dice.chance(1 / STAY)) await setOff(turn)
    else await monkeys[turn]!.move()
    if (errors().length > 0) return errors()
  }

  note('calm')
  line.mend()
  if (!(await comeToRest(monkeys)))
    return [...errors(), ...games.map(one => `${one.player.account} is held: ${hindranceOf(one)}`)]
  const looks = game.client.service('ui').HomeMap ? await looksAtRest(game) : null
  const faults = games.flatMap(one => [...SCENES.flatMap(faultsIn => faultsIn(one)), ...storeFaults(one)])
  if (looks) faults.push(...(await changedByLogin(game, looks)))
  return [...errors(), ...faults]
}

/** They leave all panels, until every game has been playable and logged in through a time of calm. */
async function comeToRest(monkeys: Monkey[]): Promise<boolean> {
  for (let tries = 0; tries < WAYS_OUT; tries++) {
    const busy = monkeys.filter(({ game }) => hindranceOf(game))
    if (busy.length === 0) {
      await monkeys[0]!.game.wait(CALM)
      if (monkeys.every(({ game }) => !hindranceOf(game))) return true
    }
    for (const monkey of busy) {
      if (tries % 3 === 0) monkey.back()
      else if (hasPanel(monkey.game) || isAsked(monkey.game) || isOffline(monkey.game))
        await monkey.tapControl()
    }
    await monkeys[0]!.game.wait(0.4)
  }
  return false
}

/** Who doesn't want to connect again stays offline until he does something that needs the server. */
const isOffline = ({ client }: Game) => client.isPlaying() && !client.NET.IsConnected

/** Questions lie over the panels. Without a network a player is asked whether to connect again. */
const isAsked = ({ client }: Game) => client.screen.find('ConfirmPanel') !== undefined

/** What keeps a player from the main screen; nothing when he can play. */
function hindranceOf(game: Game): string | undefined {
  if (!game.client.isPlaying()) return 'the scene is still loading'
  if (!game.client.NET.IsConnected) return 'there is no connection'
  if (!game.server.sessionOf(game.player)) return 'he is not logged in'
  if (hasPanel(game)) return 'a panel is open'
  // The server has done what the client doesn't know yet, such as what the worker has just finished.
  if ((game.client.NET as any).pending._msgDict.length > 0) return 'a request waits'
  return game.client.reach.controls().length === 0 ? 'nothing can be tapped' : undefined
}
