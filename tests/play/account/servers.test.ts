/*
 * Moves players between servers, characters and languages through the account hub, and checks what
 * stays and what changes. seenBy takes a snapshot of the client before and after, and agree
 * confirms a change and waits until the game is up again. The first test follows one player to a
 * second server and back, the second has two clients talk in separate worlds, and the last reloads
 * the texts in another language.
 */
import { expect, test, vi } from 'vitest'
import { type Game, play } from '#/tests/play'
import { openChat, say } from '../chat/talking'
import { enterWorld } from '../world/travelling'
import { inHub } from './hub'

/**
 * The values are copied out at the time of the call, so an earlier snapshot can be compared after
 * the client's data has changed. The home map has to be loaded by then.
 */
function seenBy({ client }: Game) {
  const { UID, ServerId, Level, Name, Alliance } = client.DATA.UserData
  const buildings = client.service('ui').HomeMap!.getAllBuildItems().length
  return { UID, ServerId, Level, Name, buildings, isAllied: Alliance.isInAlliance() }
}

async function agree(game: Game) {
  await game.press('button_yes')
  await game.wait(8)
}

test('a character on the second server shares nothing with the first, and can be deleted', async () => {
  const game = await play({ player: 'rich' })
  const first = seenBy(game)
  await inHub(game, 'characters', 'rows/1')
  expect(game.screenTexts()).toContain('This is your current character')
  await game.press('newCharacter', 'servers/2')
  expect(game.screenTexts().join()).toMatch(/Go to server 2\?\s+You’ll begin a new character/)
  const told = vi.spyOn(game.client.service('analytics'), 'PostExtraAction')
  const texts = game.client.service('local')
  // The fault has to be planned before the change is agreed to. The extra 20 seconds leave the
  // client time to get over the lost answer and still arrive on server 2.
  game.server.faults.loseAnswer('CHANGE_SERVER')
  await agree(game)
  await game.wait(20)
  expect(told).toHaveBeenCalledWith('ChangeServerStart', { fromServer: 1, targetSerer: 2 })
  const second = seenBy(game)
  expect(second).toMatchObject({ UID: 200_001, ServerId: 2, Level: 1, isAllied: false })
  expect(second.buildings).toBeLessThan(first.buildings)
  // toBe compares identity: the text service held since before the change must still be the one in
  // use.
  expect(game.client.service('local')).toBe(texts)

  // A fresh start finds the same character, and the store of a client that never saw the other.
  const store = () =>
    JSON.stringify([game.client.DATA.UserData.Resource, game.client.DATA.UserData.getMailUnReadNum])
  const afterChange = store()
  await game.reload()
  await game.wait(2)
  expect([seenBy(game), store()]).toEqual([second, afterChange])

  await inHub(game, 'characters', 'rows/1/delete', 'CharacterDeletePanel/sure', 'button_yes')
  expect(game.screenTexts()).toContain('That character must leave the alliance first')
  await game.press('CharacterDeletePanel/cancel', 'rows/1')
  await agree(game)
  expect(seenBy(game)).toEqual(first)

  await inHub(game, 'characters', 'rows/2/delete', 'CharacterDeletePanel/sure', 'button_yes')
  expect(game.isOpen('CharacterDeletePanel')).toBe(false)
  expect(game.client.DATA.UserData.UserServerList.map(({ Uid }) => Uid)).toEqual([first.UID])
})

test('each server has its own map and its own world chat', async () => {
  const anna = await play({ player: 'rich' })
  const ben = await anna.join({ player: 'rich', account: 'ben' })
  await openChat(ben, 'worldTab')
  await say(ben, 'Hello, first server')

  // worlds counts from 0, so index 1 is the second server. The finished character is put there
  // before the change, so Anna arrives as that one, which the UID check confirms.
  const { uid } = anna.server.worlds[1]!.player(anna.player.account, 'finished')
  await inHub(anna, 'characters', 'rows/2')
  await agree(anna)
  await enterWorld(anna)
  await anna.press('WorldMap')
  expect(anna.client.DATA.UserData.UID).toBe(uid)
  expect(anna.screenTexts()).toContain('My city')
  anna.client.service('ui').CloseAllUI()
  await anna.wait(1)

  await openChat(anna, 'worldTab')
  await say(anna, 'Hello, second server')
  await say(ben, 'Hello again')
  // The pattern takes one word after the comma, so "Hello, first server" becomes "Hello, first".
  // Exact lists show that neither chat holds a line of the other server.
  const greetings = (game: Game) => game.text('messages').match(/Hello(, \w+| again)/g)
  expect([greetings(anna), greetings(ben)]).toEqual([['Hello, second'], ['Hello, first', 'Hello again']])
})

test('the language changes, and the same island comes back in it', async () => {
  const game = await play()
  const before = seenBy(game)
  await inHub(game, 'language', 'languages/ru', 'ChooseLanguagePanel/sure')
  await game.wait(8)
  expect(seenBy(game)).toEqual(before)
  await inHub(game)
  expect(game.screenTexts()).toContain('Персонажи')
})
