/*
 * Fills formations by tapping piles and heroes, starts them, and checks what is sent, shown and
 * kept. Most tests open the screen with openFormation and fill it with place, while others come
 * from the world map, an area or the city's defence. The limit on units depends on the heroes
 * chosen, so the "[placed/limit]" text serves as the measure throughout. Refused, delayed or
 * interrupted starts check that the screen and the player's army stay in step with the server.
 */
import { expect, test } from 'vitest'
import type { Rally } from '#/protocol/rallies'
import { play } from '#/tests/play'
import { type BattleExtras, BattleType, type Targets } from '@/data/battle'
import { HeroState } from '@/data/heroes'
import { RequestId, type RequestName } from '@/net/ids'
import type { Game } from '../Game'
import { enterWorld, search } from '../world/travelling'
import { fightWith, openDefence, place } from './fighting'

const targetPos = { x: 100, y: 100 }

async function openFormation(game: Game, type: keyof Targets, extras: BattleExtras = {}) {
  // An army sets out from a city.
  game.client.DATA.UserData.updateWorldCoord({ x: 60, y: 530 })
  // The extras are spread last, so a case can override the common target.
  game.client.withService('battle', battle =>
    battle.start(type, {}, { targetPos, ...extras } as Targets[keyof Targets]),
  )
  await game.wait(1)
}

/**
 * Active is read at each call, so the result follows the screen as it opens and closes.
 */
const isOpen = (game: Game) => game.client.service('battleView').active

/** The requests that the client sends from now on. */
function listen({ client }: Game) {
  const sent: Partial<Record<RequestName, any>> = {}
  const net = client.service('net')
  // The original is bound and kept before the property is replaced; otherwise the wrapper would
  // end up calling itself.
  const send = net.send.bind(net) as (...args: unknown[]) => void
  net.send = (id: unknown, ...rest: unknown[]) => {
    // The name is looked up from the id's value, and the first argument is stored under it. A
    // later request of the same name overwrites the earlier one.
    sent[Object.entries(RequestId).find(([, value]) => value === id)![0] as RequestName] = rest[0]
    send(id, ...rest)
  }
  return sent
}

test('heroes widen the slots; units go in by a tap on their pile, and out by a tap on them or a change of heroes', async () => {
  const game = (await play()).withBackKey()
  await openFormation(game, BattleType.PVM)
  game.tap('fight')
  await game.wait(0.2)
  expect(game.screenTexts()).toContain('Place some units first')
  // There are three of these units, and a stack holds two. The first tap places a full stack and
  // the second the remaining one, so 3 of 10 places are taken.
  await place(game, 10006, 10006)
  expect([game.text('placed'), game.screenTexts().filter(text => text.endsWith('/2'))]).toEqual([
    '[3/10]',
    expect.arrayContaining(['2/2', '1/2', '0/2']),
  ])
  game.tap('attackerNode/PrefabPlaceHolder/army_land_6_down')
  await game.wait(0.2)
  // Both stacks have the same node name, so either may be hit: losing the full one leaves 1,
  // losing the other leaves 2.
  expect(game.text('placed')).toMatch(/^\[[12]\/10\]$/)

  game.tap('hero0')
  await game.wait(1)
  game.tap('Take out')
  await game.wait(1)
  // Taking a hero out empties the field and lowers the limit from 10 to 7.
  expect(game.text('placed')).toBe('[0/7]')
  game.client.engine.keys.press(game.client.engine.BACK_KEY)
  await game.wait(1)
  // The back key alone doesn't leave the formation; that takes the back button and an OK.
  expect(isOpen(game)).toBe(true)
  game.tap('BattlePanel/back')
  await game.wait(1)
  game.tap('OK')
  await game.wait(1)
  expect(isOpen(game)).toBe(false)
  // The choice of heroes is remembered.
  await openFormation(game, BattleType.PVM)
  expect(game.text('placed')).toBe('[0/7]')
})

test('units and heroes who set out on a late answer leave the next formation', async () => {
  const game = await play()
  await enterWorld(game)
  await search(game, 'mines')
  const chooseTwo = async () => {
    await game.press('Gather')
    await place(game, 10008)
    return game.text('placed')
  }
  game.online = false
  expect(await chooseTwo()).toBe('[2/10]')
  // The march is sent while offline, so the client doesn't yet know that these units and heroes
  // are gone. The second formation can therefore still place them.
  await game.press('fight', 'WorldMap')
  expect(await chooseTwo()).toBe('[2/10]')
  await place(game, 10006)
  game.online = true
  // The late answer arrives while the second formation is open. It must clear the field, remove
  // the pile that marched and keep the other; the limit drops from 10 to 5 with the heroes away.
  await game.wait(12)
  // Without heroes it takes fewer.
  expect([game.text('placed'), game.sees('pile10008'), game.sees('pile10006')]).toEqual([
    '[0/5]',
    false,
    true,
  ])
  // Once the heroes are back, the player has them in his formation again.
  const { DATA, service } = game.client
  // The heroes are set free by hand instead of waiting for their return. The saved choice must
  // have outlived their absence.
  for (const hero of DATA.UserData.Heros.values()) Object.assign(hero, { State: HeroState.Default })
  expect(service('heroes').getSaveMarchHero()).toHaveLength(2)
})

test('each battle type sends its own request, and closes the screen', async () => {
  const game = await play()
  const sent = listen(game)
  // This part is common to the requests of all cases: one tap on the pile puts a stack of two in
  // the first position, next to the two heroes.
  const army = { armyList: [{ pos: 1, armyId: 10008, armyNum: 2 }], heroList: [101, 102] }
  const cases: [keyof Targets, BattleExtras, RequestName, object][] = [
    [BattleType.PVM, {}, 'MARCH_WORLD_POINT', { marchType: 5, ...targetPos }],
    [BattleType.PVR, { itemId: 101, marchType: 3 }, 'MARCH_WORLD_POINT', { marchType: 3 }],
    [BattleType.Throne, {}, 'MARCH_WORLD_POINT', { marchType: 19 }],
    [BattleType.AIR_DROP_Intercept, { marchId: 7 }, 'INTERCEPT_AIRDROP_MARCH', { marchType: 22, marchId: 7 }],
    [
      BattleType.PVP_Alliance_Assembly_Create,
      { assemblytime: 300 },
      'ALLIANCE_Assembly_Create',
      { time: 300 },
    ],
    [
      BattleType.PVP_Alliance_Assembly_Join,
      { teamId: 3 },
      'ALLIANCE_Assembly_Join',
      { marchType: 9, teamId: 3 },
    ],
    [BattleType.PVP_Alliance_Assistance, {}, 'ALLIANCE_Defend', { marchType: 6 }],
  ]
  game.server.faults.refuse('PRE_INTERCEPT_AIRDROP_MARCH', '100488')
  for (const [type, extras, request, params] of cases) {
    // A refused request sends nobody away, so the next case finds the same units and heroes at
    // home. The screen has to close even so.
    game.server.faults.refuse(request, '100488')
    await openFormation(game, type, extras)
    await place(game, 10008)
    game.tap('fight')
    await game.wait(0.5)
    // The match is partial: a request may carry further fields, but those named must agree.
    expect([isOpen(game), sent[request]]).toMatchObject([false, { ...army, ...params }])
  }
})

// Each row stops the start for a different reason. In the second, 9 - 8 leaves room for one while
// the army has two; in the third, the rally starts at 0 but the march takes 60.
test.each<[string, keyof Targets, BattleExtras]>([
  ['This site is gone', BattleType.WorldSite, { siteId: -1 }],
  [
    'The rally has no room for so many',
    BattleType.PVP_Alliance_Assembly_Join,
    { enemyInfo: { rallyCapacity: 9, rallySize: 8 } as Rally },
  ],
  ['Notice', BattleType.PVP_Alliance_Assembly_Join, { enemyInfo: { startTime: 0 } as Rally, marchTime: 60 }],
])('a start that stops with "%s" leaves a formation that can be edited', async (words, type, extras) => {
  const game = await play()
  await openFormation(game, type, extras)
  await place(game, 10008)
  game.tap('fight')
  await game.wait(0.5)
  expect(game.screenTexts()).toContain(words)
  // The question, where there is one, has to go before the piles can be tapped again.
  game.client.service('ui').CloseUI('ConfirmPanel')
  await place(game, 10006)
  // The first two units are still in place, and two more join them.
  expect(game.text('placed')).toBe('[4/10]')
})

test('a gathering army tells its load in whole units', async () => {
  const game = await play()
  // The buff is pushed before the formation opens, so that the load is worked out with it. The
  // pattern allows digits alone: "Load: 1234" passes, "Load: 1234.5" doesn't.
  game.push('PUSH_ALLIANCE_BUFF', { buffs: [{ id: 970002, val: 777 }] })
  await openFormation(game, BattleType.PVR, { itemId: 501, marchType: 3 })
  await place(game, 10006)
  expect(game.screenTexts().find(text => text.startsWith('Load: '))).toMatch(/^Load: [1-9]\d*$/)
})

test('a fight finds its effects loaded, and a march loads none', async () => {
  const game = await play()
  const { assets } = game.client.engine
  const loaded: string[] = []
  const load = assets.load.bind(assets)
  // Effect paths are noted on their way to the real loader, so loading itself goes on unchanged.
  assets.load = (path, ...rest) => {
    if (path.startsWith('effect/prefab/')) loaded.push(path)
    return load(path, ...rest)
  }
  await openFormation(game, BattleType.PVM)
  expect(loaded).toEqual([])
  game.client.service('ui').CloseUI('BattleMainPanel')
  await game.wait(1)
  const war = game.client.DATA.UserData.GetTilePveData(708)!
  game.client.withService('battle', battle => battle.startForArea(war, 708))
  await game.wait(1)
  // This length marks the end of preparation. Whatever the fight adds comes after it, and the
  // slice at the end must be empty. The check for more than 10 keeps that from passing when
  // nothing was recorded at all.
  const ready = loaded.length
  expect(ready).toBeGreaterThan(10)
  await fightWith(game, 10008, 10008, 10006)
  expect(loaded.slice(ready)).toEqual([])
})

test('the city’s defence is chosen, saved and shown', async () => {
  const game = await play()
  // The counters are copied, since comparing the live object with itself would prove nothing.
  // Choosing heroes for the defence must leave them as they were.
  const counters = { ...game.client.DATA.UserData.HeroRecruits }
  game.client.service('ui').OpenUI('ProtectCastleAssitantPanel')
  await game.wait(1)
  expect(game.screenTexts()).toEqual(expect.arrayContaining(['Dottie', 'Empty']))
  game.tap('Set the defence')
  await game.wait(1)
  game.tap('hero1')
  await game.wait(1)
  game.tap('Fern')
  await place(game, 20004)
  game.server.faults.refuse('SetDefenseArmy', '100013')
  game.tap('fight')
  // The wait at the start of place lets the refusal arrive first. The formation must still accept
  // another stack, and the second try then saves both in the order they were placed.
  await place(game, 30003)
  game.tap('fight')
  await game.wait(1)
  const { stacks, heroes } = game.onServer.defenceOf(game.player)
  expect([stacks[0]!.armyId, stacks[1]!.armyId, heroes.length]).toEqual([20004, 30003, 2])
  expect(game.screenTexts()).toEqual(expect.arrayContaining(['The defence is set', 'Dottie', 'Fern']))
  expect(game.client.DATA.UserData.HeroRecruits).toEqual(counters)
  game.tap('Set the defence')
  await game.wait(1)
  // The formation opens again with what was saved, not empty.
  expect(game.text('placed')).toBe('[4/10]')
})

test('a soldier who is trained meanwhile moves no pile under the player’s finger', async () => {
  const game = await play({ player: 'rich' })
  const { client } = game
  client.DATA.UserData.updateWorldCoord({ x: 60, y: 530 })
  client.withService('battle', battle =>
    battle.start(BattleType.PVM, {}, { targetPos: { x: 100, y: 100 } } as never),
  )
  await game.wait(2)
  // The finger goes down before the push and up after it. If the new soldier rebuilt or shifted
  // the piles in between, the lift would miss this one and the two units wouldn't be placed.
  const finger = client.engine.press(client.screen.find('pile10017')!)
  game.push('PUSH_ARMY', game.island.station({ id: 10001, x: 1, y: 1 }))
  await game.wait(0.1)
  finger.lift()
  await game.wait(0.3)
  expect(game.text('placed')).toBe('[2/17]')
})

test('the tower leads to the city’s defence', async () => {
  const game = await play({ player: 'rich' })
  await openDefence(game)
  expect(game.screenTexts()).toContain('Set the defence')
})
