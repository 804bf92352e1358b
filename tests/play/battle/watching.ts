/*
 * Starts a game for a player who watches replays and returns the tools the battle tests share. A
 * listener on the client's router collects the messages in one array, which start empties and
 * dataOf searches. The usual order is start, until with a condition, a look at the units, then
 * leave. The tools read the live client at each call, so their answers change as the game's time
 * moves on.
 */
import type { Battle } from '#/protocol/battle'
import { play } from '#/tests/play'
import type { NBattleArmy } from '@/features/battle/display/NBattleArmy'
import type { FMessage } from '@/framework/messages'

const RESULTS = ['BattleWinPanel', 'BattleLosePanel']

/** A player who watches replays. */
export async function watching() {
  const game = (await play()).withBackKey()
  const { client } = game
  const uid = client.DATA.UserData.UID
  const heard: FMessage[] = []
  // Since push returns the new length, which is at least 1, the listener's answer is false for
  // each message.
  client.Router().connect({ onFMessage: message => !heard.push(message) })

  const until = async (isThere: () => unknown, seconds = 120) => {
    // Looks before it waits, so a condition that already holds costs no game time. The limit is
    // counted in steps of 0.1, and the error quotes the screen to show where the game got stuck.
    for (let waited = 0; !isThere(); waited += 0.1) {
      if (waited > seconds)
        throw new Error(`Waited in vain. The screen says: ${game.screenTexts().join(' | ')}`)
      await game.wait(0.1)
    }
  }
  // Undefined as long as neither panel is open, which lets it serve directly as a condition for
  // until.
  const result = () => RESULTS.find(client.screen.find)

  const start = async (battle: Battle) => {
    // Emptied in place, because the tests hold this same array.
    heard.length = 0
    client.withService('battleReplay', replay => replay({ reportContent: { battle } }))
    await until(() => client.screen.find('BattleingPanel'))
  }

  const leave = async () => {
    await game.wait(0.5)
    // Needs an open result panel, as the button's path begins with the panel's name.
    game.tap(`${result()}/btn_back`)
    await game.wait(1)
  }

  // Undefined for an empty position, which standing then counts as 0.
  const unitAt = (force: number, pos: number) =>
    client.service('battleView').getModelNode(force, pos)?.getComponent<NBattleArmy>('NBattleArmy')

  /** The soldiers in each slot of a side. */
  const standing = (force: number, slots: number) =>
    Array.from({ length: slots }, (_, pos) => unitAt(force, pos)?._army?.maxNum ?? 0)

  const dataOf = (key: string) => heard.filter(message => message.key === key).map(({ data }) => data)

  return { game, client, uid, heard, dataOf, until, result, start, leave, unitAt, standing }
}
