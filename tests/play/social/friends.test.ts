/*
 * Two or more players share one server here, so each change by one is checked on the screen or in
 * the data of the other. The tests follow friendships from request to parting, the names shown in
 * lists, gifts, and reports from chat. Several cut the line or lose an answer and then wait long
 * enough for the client to connect again. Another checks that server pushes and messages don't
 * pull a visitor away from a friend's island.
 */
import { expect, test } from 'vitest'
import { ITEM } from '#/content/tables/goods/ids'
import type { AllianceInfo } from '#/protocol/alliance'
import { play } from '#/tests/play'
import type { Game } from '#/tests/play/Game'
import { RequestId } from '@/net/ids'
import { held, openAt } from '../bag/holding'

const nameOf = (game: Game) => game.client.DATA.UserData.Name
const sceneOf = (game: Game) => game.client.service('scenes').CurSceneName

/**
 * Closes whatever is open first, so the card is built anew with present data. The optional panel
 * name tells the card where it was opened from, which decides whether it offers a report.
 */
async function openCard(game: Game, other: Game, fromPanel?: string) {
  game.client.service('ui').CloseAllUI()
  await game.wait(0.5)
  game.client.service('ui').OpenUI('PlayerInfoPanel', String(other.player.uid), fromPanel)
  await game.wait(1)
}

test('two players become friends, visit each other, and part', async () => {
  const ann = await play()
  const ben = await ann.join({ account: 'ben' })
  await openCard(ann, ben)
  expect(ann.text('PlayerInfoPanel')).toContain(nameOf(ben))
  await ann.press('visit')
  expect(ann.screenTexts()).toContain('You can only visit friends')

  await ann.press('addFriend')
  ann.type('AddFriendContentPanel/input', '<b>Hi</b>')
  // After a refusal the panel stays open, so the second press sends the request without typing
  // again.
  ann.server.faults.refuse('AddFriending', 'friend_list_full')
  await ann.press('send')
  expect(ann.isOpen('AddFriendContentPanel')).toBe(true)
  await ann.press('send')
  await ben.press('friendsBtn')
  // The tags must appear as typed, which shows that a player's text isn't read as markup.
  expect(ben.text('FriendingPanel')).toContain('<b>Hi</b>')
  await ben.press('accept')
  // The text of an empty list waits for the next opening.
  expect(ben.text('FriendingPanel')).not.toMatch(/Hi|No friend requests/)
  await ben.press('FriendingPanel/close')
  ben.client.service('ui').OpenUI('FriendingPanel')
  await ben.wait(0.5)
  expect(ben.text('FriendingPanel')).toContain('No friend requests')
  // Ann's card has stayed open all the while, so it must have changed by itself when Ben accepted.
  expect(ann.text('PlayerInfoPanel')).toContain('Unfriend')

  // A refused visit frees the button again.
  ann.server.faults.refuse('VISIT', '100026')
  // The first press meets the refusal, and the second one starts the visit.
  await ann.press('visit', 'visit')
  // Ben visits Ann while she is away on his island, so both are in a visited scene at the same
  // time.
  await openCard(ben, ann)
  await ben.press('visit')
  await ann.wait(3)
  expect([sceneOf(ann), sceneOf(ben)]).toEqual(['HomeOther', 'HomeOther'])
  await ann.press('BtnHome')
  await ann.wait(3)

  ben.online = false
  await ann.wait(0.5)
  expect(ann.client.DATA.UserData.Friends.get(ben.player.uid)?.isOnline).toBe(0)
  await openCard(ann, ben)
  // Ben is offline when the friendship ends, and he must find out after his return.
  await ann.press('delFriend', 'button_yes')
  ben.online = true
  await ben.wait(20)
  expect(ann.client.DATA.UserData.CheckIsMyFriend(ben.player.uid)).toBe(false)
  expect(ben.client.DATA.UserData.CheckIsMyFriend(ann.player.uid)).toBe(false)
})

test('a friend’s list has his present name, level and province, at once and after a new login', async () => {
  const ann = await play()
  const ben = await ann.join({ account: 'ben' })
  // They are friends before anything changes, so the list has to follow the new name, province and
  // level.
  ann.onServer.befriend(ann.player, ben.player)
  ben.client.NET.send(RequestId.CHANGE_NICK_NAME, { username: 'Bertram' })
  ben.client.NET.send(RequestId.CHOOSE_WORLD_AREA, { province: 3 })
  ben.onServer.gainExperience(ben.player, 1e6)
  await ann.wait(1)
  const seen = async () => {
    ann.client.service('ui').OpenUI('FriendsPanel')
    await ann.wait(1)
    return ann.text('FriendsPanel')
  }
  // The level is read from Ben's own client. The s flag lets the dot cross line breaks between the
  // name and the province.
  const present = new RegExp(`Lv\\.${ben.client.DATA.UserData.Level} Bertram.*Honeydale`, 's')
  expect(await seen()).toMatch(present)
  // The first look depends on the changes sent to a running client, the second on what a login
  // delivers.
  await ann.reload()
  expect(await seen()).toMatch(present)
})

test('a friend request follows its writer’s name', async () => {
  const ann = await play()
  const ben = await ann.join({ account: 'ben' })
  // The request is written under the old name and the change comes after it, so the panel must
  // show the name at reading time.
  ben.client.NET.send(RequestId.AddFriending, { uid: ann.player.uid, content: 'Hi' })
  await ann.wait(1)
  ben.client.NET.send(RequestId.CHANGE_NICK_NAME, { username: 'Bertram' })
  await ann.wait(1)
  ann.client.service('ui').OpenUI('FriendingPanel')
  await ann.wait(1)
  expect(ann.text('FriendingPanel')).toMatch(/Bertram.*Hi/s)
})

test('a crystal from the bag goes to the chosen friend once, also when the answer is lost', async () => {
  const game = await play({ player: 'rich' })
  const before = held(game, ITEM.crystalBought)
  await openAt(game, ITEM.crystalBought)
  await game.press('use')
  // The waiting requests open on top of the list.
  await game.press('ignoreAll', 'FriendingPanel/close')
  expect(game.client.DATA.UserData.Friendings.size).toBe(0)

  game.server.faults.loseAnswer('SendCrystalToFriend')
  const [first] = game.client.DATA.UserData.Friends.values()
  // The list entry is pressed by its nickname, which is stored inside a JSON string.
  await game.press(JSON.parse(first!.playerInfo!).nickname, 'button_yes')
  await game.wait(20)
  const friends = [...game.client.DATA.UserData.Friends.keys()].map(uid => game.server.playerOf(uid)!)
  // Friends without a crystal are filtered out, so [1] means that exactly one friend received
  // exactly one.
  const received = friends.map(friend => game.onServer.stockOf(friend, 'items', ITEM.crystalReceived))
  expect([held(game, ITEM.crystalBought), received.filter(Boolean)]).toEqual([before - 1, [1]])
})

test('who leaves an open list moves nobody; the waiting requests open with the friends only', async () => {
  const game = await play({ player: 'rich' })
  const { DATA, NET, screen, service } = game.client
  const { Friendings, Friends } = DATA.UserData
  const namesIn = (people: typeof Friends | typeof Friendings) =>
    [...people.values()].map(({ playerInfo }) => JSON.parse(playerInfo!).nickname as string)
  // Undefined when the name isn't on the screen; otherwise the height of its row.
  const placeOf = (name: string) => screen.find(name)?.parent?.y
  const open = async () => {
    service('ui').OpenUI('FriendsPanel')
    await game.wait(1)
  }
  // Names are taken before anybody leaves, as the removals below shift the order of both maps.
  const [[, asker], [first, second]] = [namesIn(Friendings), namesIn(Friends)] as [string[], string[]]

  await open()
  const place = placeOf(asker!)
  // The first asker is answered from outside the panel. The second one's row must keep its height
  // and not slide up under the player's finger.
  NET.send(RequestId.ReplyFriending, { uid: [...Friendings.keys()][0]!, op: 0 })
  await game.wait(0.5)
  expect(placeOf(asker!)).toBe(place)
  await game.press('FriendingPanel/close')
  const [top, next] = [placeOf(first!), placeOf(second!)]
  NET.send(RequestId.DelFriend, { uid: [...Friends.keys()][0]! })
  // The line drops right after the removal. When it is back, the first friend is gone, the second
  // still stands at his old height, and the requests haven't opened again.
  game.loseLine()
  await game.wait(14)
  expect([game.isOpen('FriendingPanel'), placeOf(first!), placeOf(second!)]).toEqual([false, undefined, next])
  service('ui').CloseAllUI()
  await open()
  await game.press('FriendingPanel/close')
  // Only a newly opened list closes the gap: the second friend now stands where the first one was.
  expect(placeOf(second!)).toBe(top)
})

test('who asks while the line is lost isn’t ignored with all others', async () => {
  const ann = await play({ player: 'rich' })
  const ben = await ann.join({ account: 'ben' })
  ann.client.service('ui').OpenUI('FriendingPanel')
  await ann.wait(1)
  ann.online = false
  await ann.press('ignoreAll')
  // Ben asks after Ann pressed the button but before her line is back. Her ignoring must cover the
  // requests she could see, so his is the only one left.
  ben.client.NET.send(RequestId.AddFriending, { uid: ann.player.uid, content: 'Hi' })
  await ann.wait(2)
  ann.online = true
  await ann.wait(14)
  expect([...ann.client.DATA.UserData.Friendings.keys()]).toEqual([ben.player.uid])
})

test('a card from chat blocks and reports; each report starts the pause, even a refused one', async () => {
  const ann = await play()
  const ben = await ann.join({ account: 'ben' })
  await openCard(ann, ben)
  // Opened without a source the card offers no report; opened from Chat it does.
  expect(ann.text('PlayerInfoPanel')).not.toContain('Report')

  await openCard(ann, ben, 'Chat')
  await ann.press('block', 'button_yes')
  expect(ann.text('PlayerInfoPanel')).toContain('Unblock')
  await ann.press('report', 'button_yes')
  expect(ann.screenTexts()).toContain(`You have reported ${nameOf(ben)}. Thank you!`)

  // Ann's report goes through and Ben's is refused, so the loop below checks both outcomes against
  // the same pause.
  ann.server.faults.refuse('ChatReport', '100080')
  await openCard(ben, ann, 'Chat')
  await ben.press('report', 'button_yes')
  for (const [one, other] of [
    [ann, ben],
    [ben, ann],
  ] as const) {
    // The pause must outlast a new login: pressing report again opens no question for either
    // player.
    await one.reload()
    await openCard(one, other, 'Chat')
    await one.press('report')
    expect(one.isOpen('ConfirmPanel')).toBe(false)
  }
  // Ann's card from the loop is still open and shows that the block has survived the reload too.
  expect(ann.text('PlayerInfoPanel')).toContain('Unblock')
})

test('an accepted application opens the alliance at once; nothing leads away from a visited island by itself', async () => {
  const game = await play({ player: 'rich' })
  const { service, NET, DATA } = game.client
  service('global').skipsWelcome = false
  let allianceInfo: AllianceInfo | undefined
  NET.send(RequestId.ALLIANCE_GET_INFO, {}, ({ data }) => (allianceInfo = data?.allianceInfo))
  await game.press('mailBtn')
  game.push('PUSH_ALLIANCE_APPLY_ACCEPTED', { allianceInfo: allianceInfo! })
  await game.wait(1)
  expect([game.isOpen('MailPanel'), game.isOpen('AllianceMainPanel')]).toEqual([true, true])

  const [friend] = DATA.UserData.Friends.keys()
  service('friendVisit').VisitPlayer(friend!)
  await game.wait(4)
  game.push('LIMIT_GIFT_POP', {})
  // The push offers a popup and the message asks for a jump to the world map. Neither may take
  // effect while the player is on the friend's island.
  new game.client.FMessage('WorldMapJumpToTile', { x: 60, y: 60 }).send()
  await game.wait(1)
  expect([service('scenes').CurSceneName, game.isOpen('LimitTimePanel')]).toEqual(['HomeOther', false])
  expect(game.errors).toEqual([])
})
