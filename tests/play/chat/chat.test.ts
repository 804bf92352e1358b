/*
 * Runs one or two clients on a simulated server and lets players talk in the world, in an alliance
 * and in private. What one of them writes, shares, offers or blocks is checked on the other's
 * screen, mostly through the text of the message list and of the chat strip. Lines are cut,
 * answers lost or requests refused in between, to show that nothing is doubled or dropped. Many
 * expectations depend on the waits, which let messages arrive, cards run out or the chat connect
 * again.
 */
import { expect, test } from 'vitest'
import { experienceAt } from '#/content/tables/curves'
import { ITEM } from '#/content/tables/goods/ids'
import { play } from '#/tests/play'
import { EventId } from '@/core/const'
import { RequestId } from '@/net/ids'
import { held } from '../bag/holding'
import type { Game } from '../Game'
import { enterWorld, search } from '../world/travelling'
import { lines, openChat, say } from './talking'

/** A rich player who leads an alliance, and a second player who has joined it. */
async function allies(): Promise<[Game, Game]> {
  const ann = await play({ player: 'rich' })
  const ben = await ann.join({ account: 'ben' })
  ann.onServer.joinAlliance(ann.onServer.ownAlliance(ann.player), ben.player)
  // The alliance was joined on the server alone, so the reload brings it to Ben's client.
  await ben.reload()
  await ben.wait(1)
  return [ann, ben]
}

const closeAll = async (game: Game) => {
  game.client.service('ui').CloseAllUI()
  await game.wait(1)
}

/** Lets a tap find the newest cell as "last". */
function nameLastCell(game: Game) {
  // The lowest y is the newest message. The name goes to the cell that is lowest now, so the
  // awaited message has to be there already.
  const cells = game.client.screen.find('messages/content')!.children
  cells.reduce((lowest, cell) => (cell.y < lowest.y ? cell : lowest)).name = 'last'
}

const hasDot = (game: Game) => game.sees('chatStrip/redPoint')

test('two players talk in the world, in their alliance and in private', async () => {
  const [ann, ben] = await allies()
  await openChat(ann, 'worldTab')
  const words = ann.client.screen
    .find('messages/content')!
    .getComponentsInChildren(ann.client.engine.RichText)
  expect(words.filter(({ fontSize }) => fontSize < 18).map(({ text }) => text)).toEqual([])
  await say(ann, '<u>Hi</u> all')
  // Comes right after the first message: it is held back and has to stay in the box, not get lost.
  await say(ann, 'too soon')
  expect(ben.text('chatStrip')).toBe(`${ann.client.DATA.UserData.Name}: <u>Hi</u> all`)
  expect([lines(ann).includes('<u>Hi</u> all'), ann.text('composer/input')]).toEqual([true, 'too soon'])

  await ann.press('allianceTab')
  await ann.wait(3)
  await say(ann, 'Members only')
  await openChat(ben, 'allianceTab')
  expect(lines(ben)).toMatch(/Count me in!.*joined the alliance.*Members only/)
  await say(ben, 'Glad to be here')
  await ben.press('worldTab')
  expect(lines(ben)).not.toContain('Members only')
  await closeAll(ben)

  // Ben wrote last here, so the head on this cell leads to Ben.
  nameLastCell(ann)
  await ann.press('last/head', 'PlayerInfoPanel/chat')
  await say(ann, 'Psst')
  expect(hasDot(ben)).toBe(true)
  // The dot has to survive a reload, since the private message is still unread.
  await ben.reload()
  await ben.wait(1)
  expect(hasDot(ben)).toBe(true)
  // He taps the row before it knows its partner.
  ben.server.faults.delay('PLAYER_INFO', 5)
  await openChat(ben, 'privateTab')
  await ben.press('Psst')
  expect(ben.text('ChatPrivatePanel')).toContain(ann.client.DATA.UserData.Name)

  // The open conversation outlasts the line, and what is written meanwhile isn't lost.
  ben.loseChatLine()
  await ben.wait(0.1)
  ben.type('composer/input', 'Yes?')
  ben.tap('composer/send')
  await ben.wait(2)
  await ben.press('composer/send')
  await ann.wait(2)
  await say(ann, 'Nothing')
  expect(lines(ben).match(/Psst|Yes\?|Nothing/g)).toEqual(['Psst', 'Yes?', 'Nothing'])

  await ben.press('ChatPrivatePanel/close', 'delete', 'worldTab', 'privateTab')
  // The mode is still on, but rows that are built anew have no bins.
  expect(ben.client.screen.find('bin')).toBeUndefined()
  // Each filling of the tab asks how the partner is called now.
  ann.client.NET.send(RequestId.CHANGE_NICK_NAME, { username: 'Annabel' })
  await ben.press('worldTab', 'privateTab')
  expect(ben.text('conversations')).toContain('Annabel')
  await ben.press('cancel', 'delete', 'bin')
  ben.loseChatLine()
  await ben.wait(0.1)
  // Confirmed while the line is down: nothing is deleted, and the bins are gone after connecting,
  // so the mode has to be switched on anew.
  ben.tap('button_yes')
  await ben.wait(0.5)
  expect(ben.screenTexts()).toContain('Connecting to the chat…')
  await ben.wait(2)
  expect(ben.client.screen.find('bin')).toBeUndefined()
  await ben.press('cancel', 'delete', 'bin', 'button_yes')
  expect(ben.text('conversations')).toMatch(/No conversations yet/)
  await closeAll(ben)
  expect([hasDot(ben), ann.errors, ben.errors]).toEqual([false, [], []])
})

test('who founds an alliance on the way from the chat writes to it from then on', async () => {
  const game = await play({ player: 'finished' })
  await openChat(game, 'allianceTab')
  await game.press('createTab')
  game.type('nameBox', 'Lanterns')
  game.type('tagBox', 'LAN')
  await game.press('submit', 'thanks', 'btn_alliance_message')
  await say(game, 'Just us')
  // Level and the new tag stand at the front, so the chat already knows the alliance founded a
  // moment ago.
  expect(lines(game)).toMatch(/^Lv.12 \[LAN\] .* Just us$/)
})

test('a shared tile leads to the map, and a shared report replays', async () => {
  const [ann, ben] = await allies()
  await enterWorld(ann)
  await ann.press('WorldMap', 'WorldUICity/share')
  await closeAll(ann)
  await search(ann, 'monsters')
  await ann.press('WorldUIEnemy/share')
  expect(ann.screenTexts()).toContain('Shared with your alliance')
  await closeAll(ann)
  await ann.press('btn_Home')
  await ann.wait(3)

  // Ben shares a battle report from his mail, so that Ann finds tiles and a report from two
  // senders in one chat.
  await ben.press('mailBtn', 'Battles', 'Redbeard attacked you', 'PrefabNBattleMail/share')
  await openChat(ann, 'allianceTab')
  expect(lines(ann)).toMatch(/LV\d+Rust raiders.*Defeat Report VS: Redbeard/)
  expect(lines(ann)).toContain('LV30[TIN]My city')
  // The place is read from the card and compared with the map's coordinates later, so the test
  // doesn't depend on where the monsters stand.
  const [, x, y] = /Rust raiders.*?x:(\d+) y:(\d+)/.exec(lines(ann))!
  await ann.press('link/go')
  await ann.wait(5)
  expect([ann.text('coordinate'), ann.isOpen('WorldUIEnemy')]).toEqual([`X:${x} Y:${y}`, true])

  await closeAll(ann)
  await ann.press('chatStrip', 'link/watch', 'replay')
  await ann.wait(5)
  expect([ann.isOpen('BattleMainPanel'), ann.screenTexts().includes('Round')]).toEqual([true, true])
  expect([...ann.errors, ...ben.errors]).toEqual([])
})

test('blocking waits for the server and holds after a reload; leaving keeps the world room', async () => {
  const [ann, ben] = await allies()
  await openChat(ann, 'worldTab')
  await say(ann, 'Noise')
  const block = async () => {
    ben.client.service('blockList').addBlockPlayer(ann.player.uid, 'A,n;n', 'http://far/a,b;c')
    await ben.wait(1)
  }
  // The first attempt is refused, so Ann's words stay; only the second one blocks her.
  ben.server.faults.refuse('SaveChatBlockList', '100080')
  await block()
  expect(ben.text('chatStrip')).toContain('Noise')
  await block()
  await ben.reload()
  ann.client.service('wxChat').sendPrivateMessage('Listen', String(ben.player.uid))
  await ben.wait(1)
  // Comma and semicolon come back in another form, fullwidth in the name and as %2C and %3B in the
  // picture's address.
  expect(ben.client.service('blockList').getBlockList()).toEqual([
    { uid: String(ann.player.uid), name: 'A，n；n', avatar: 'http://far/a%2Cb%3Bc' },
  ])
  expect([ben.text('chatStrip'), hasDot(ben)]).toEqual(['Otto: See you at the pier!', false])
  await openChat(ben, 'worldTab')
  expect(lines(ben)).not.toContain('Noise')
  // Once she is unblocked her earlier words are back without a reload.
  ben.client.service('blockList').removeBlockPlayer(ann.player.uid)
  await ben.wait(1)
  expect(lines(ben)).toContain('Noise')

  await ben.press('allianceTab')
  // Ben is thrown out with the alliance tab open; afterwards the strip has to lead him to the
  // world room, where Ann is still writing.
  ann.client.NET.send(RequestId.ALLIANCE_KICK_MEMBER, { targetUid: ben.player.uid })
  await ann.wait(1)
  await closeAll(ben)
  await say(ann, 'Still here')
  await ben.press('chatStrip')
  expect([lines(ben).includes('Still here'), ben.client.service('wxChat').newallianceArr]).toEqual([true, []])
})

test('the list pages, counts what arrives below, and a present is taken once', async () => {
  const ann = await play({ player: 'rich' })
  const ben = await ann.join({ account: 'ben' })
  const flood = async (...words: string[]) => {
    for (const one of words) {
      ben.client.service('wxChat').sendSpecialRoomMessage(one)
      await ben.wait(5)
    }
  }
  // Twelve lines lie between the newest message and the old greeting, which the eight drags below
  // have to reach.
  await flood(...Array.from({ length: 12 }, (_, i) => `Line ${i}`))
  await openChat(ann, 'worldTab')
  for (let i = 0; i < 8; i++) {
    ann.drag('messages/scroll', 0, -600)
    await ann.wait(1)
  }
  expect(lines(ann)).toContain('Good morning, all!')
  await flood('Twin', 'Twin')
  // Both equal messages count as new and both must be in the list; neither may be taken for a copy
  // of the other.
  await ann.press('2 new')
  expect(lines(ann).match(/Twin/g)).toHaveLength(2)

  const gold = () => ann.client.DATA.UserData.Resource.Gold
  const before = gold()
  // With the answer lost and two taps on the button, the present must still bring its 10 gold
  // once.
  ann.server.faults.loseAnswer('Receive_Alliance_Chat_Reward')
  ann.tap('AllianceRewardPopup/claim')
  ann.tap('AllianceRewardPopup/claim')
  await ann.wait(20)
  expect([gold() - before, ann.isOpen('CommonRewardPanel')]).toEqual([10, true])
  expect([ann.client.screen.find('AllianceRewardPopup'), ann.errors]).toEqual([undefined, []])
})

test('a private conversation follows the partner’s words, also while the player reads older ones', async () => {
  const ann = await play({ player: 'rich' })
  const ben = await ann.join({ account: 'ben' })
  const whisper = async (words: string) => {
    ben.client.service('wxChat').sendPrivateMessage(words, String(ann.player.uid))
    await ann.wait(5)
  }
  for (let i = 0; i < 12; i++) await whisper(`Secret ${i}`)
  await openChat(ann, 'privateTab')
  await ann.press('Secret 11')
  ann.drag('messages/scroll', 0, -600)
  await ann.wait(1)
  // Ann has scrolled away from the newest words; what the partner writes next brings her back to
  // the end without a mark for unread ones.
  expect(lines(ann)).not.toContain('Secret 11')
  await whisper('Look!')
  expect([lines(ann).endsWith('Look!'), ann.sees('messages/unread')]).toEqual([true, false])
})

test('an ore is swapped on its card', async () => {
  const [ann, ben] = await allies()
  const [copper, silver] = [ITEM.ore, ITEM.ore + 1]
  const one = (itemId: number) => [{ itemId, itemCount: 1 }]
  const before = held(ben, copper)
  const swapped = () => lines(ben).match(/Swapped/g)?.length ?? 0
  await openChat(ben, 'allianceTab')
  // Counted before the offer, because the chat may already hold cards that say Swapped.
  const earlier = swapped()
  // Ann gives copper and wants silver, so Ben gains one copper by the swap.
  ann.client.withService('strengthen', mine => mine.RequestAllianceExchangeHandler(one(copper), one(silver)))
  await ann.wait(1)
  expect(lines(ben)).toContain('Offers Copper ore for Silver ore')
  nameLastCell(ben)
  await ben.press('last/swap')
  expect([held(ben, copper) - before, swapped() - earlier, ben.errors]).toEqual([1, 1, []])
})

test('an offer that has ended while the phone slept ends on its card too', async () => {
  const game = await play({ player: 'rich' })
  await openChat(game, 'allianceTab')
  // The word boundary keeps 'Swap' from matching the start of 'Swapped', so the state is read
  // whole.
  const offers = () => lines(game).match(/Offers.*? (Swap|Cancelled|Swapped)\b/g)
  expect(offers()).toEqual(['Offers Rainbow stone for Copper ore Swap'])
  game.online = false
  await game.stayInBackground(13)
  game.online = true
  await game.wait(1)
  await game.press('ConfirmPanel/button_yes')
  await game.wait(5)
  expect(offers()).toEqual([
    'Offers Rainbow stone for Copper ore Cancelled',
    'Offers Copper ore for Silver ore Swap',
  ])
})

test('an invitation to move shows as a card, whose button offers the move', async () => {
  const game = await play({ player: 'rich' })
  await openChat(game, 'worldTab')
  const { UserData, ServerTime } = game.client.DATA
  // The time is set so far back that the invitation is still good at first and runs out during the
  // wait of ten seconds below.
  UserData.UpdateAllianceMoveInviteData({
    uid: 7,
    time: ServerTime - 259_190,
    playerInfo: JSON.stringify({ nickname: 'Pia' }),
  })
  game.client.EVENT.emit(EventId.AllianceMoveInviteUpdate)
  await game.wait(1)
  expect(game.text('banners')).toMatch(/A present from.*Pia invites you/)
  await game.press('AllianceMoveInvitePopup/accept')
  expect(game.isOpen('UseItemCommonPanel')).toBe(true)
  await game.wait(10)
  // Cards are chosen when something happens, or when the window opens.
  expect(game.text('banners')).toContain('Pia invites')
  game.client.EVENT.emit(EventId.AllianceMoveInviteUpdate)
  // The event is handled at once: the card is gone with no wait between.
  expect([game.text('banners').includes('Pia invites'), game.errors]).toEqual([false, []])
})

test('the card of the king’s gift follows the player’s level, and brings what it shows', async () => {
  const rich = await play({ player: 'rich' })
  const game = await rich.join({ player: 'new', account: 'ben' })
  const { gainExperience } = game.onServer
  gainExperience(game.player, experienceAt(4))
  await game.wait(1)
  await closeAll(game)
  await openChat(game, 'worldTab')
  expect(game.text('KingGiftPopup/rewards')).toBe('Lv.5 5')
  // Experience adds up, so only the difference to the next sum is given; the card goes from Lv.5
  // to Lv.6.
  gainExperience(game.player, experienceAt(5) - experienceAt(4))
  await game.wait(2)
  await game.press('levelUpPopup/close')
  expect(game.text('KingGiftPopup/rewards')).toBe('Lv.6 5')
  await closeAll(game)
  await openChat(game, 'worldTab')
  await game.press('KingGiftPopup/claim')
  expect(game.screenTexts().join(' ')).toContain('For you! 5 Lv.6 1')
})

test('the neighbours talk about a newcomer’s first steps, with everybody in his language', async () => {
  const ann = await play({ player: 'new' })
  const ben = await ann.join({ account: 'ben' })
  // Set on the server's player, whose language decides in which words the neighbours' lines reach
  // Ben.
  ben.player.language = 'ru'
  ann.onServer.gainExperience(ann.player, experienceAt(3))
  for (const [seconds, ...said] of [
    [13, 'Welcome, Cap1!', 'Привет, Cap1!'],
    [30, 'A hero already, Cap1?', 'Cap1, уже есть герой?'],
  ] as const) {
    await ann.wait(seconds)
    // Cuts off the speaker's name up to the first colon, as only the words are compared.
    expect([ann, ben].map(game => game.text('chatStrip').replace(/^.*?: /, ''))).toEqual(said)
  }
  await ben.reload()
  await openChat(ben, 'worldTab')
  // After the reload the earlier lines are still there, in their order.
  expect(lines(ben)).toMatch(/Welcome, Cap1!.*A hero already/)
})
