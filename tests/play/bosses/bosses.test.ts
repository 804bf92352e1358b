/*
 * Sends armies to bosses, camps and air-dropped crates on the world map, and checks the client's
 * panels against the state of the server in the same process. The tests enter the world, tap a
 * tile, send an army and hurry it along instead of waiting for the march. Where a second player is
 * needed, he joins the same server with a client of his own. Several tests alter server objects
 * directly, to reach a state that would take long to play, and then look at what both sides make
 * of it.
 */
import { expect, test } from 'vitest'
import { ITEM } from '#/content/tables/goods/ids'
import { type Game, play } from '#/tests/play'
import { MarchState, MarchType, tileCentre, WorldMapEntityType } from '@/core/world'
import { claim, inRow, openActivity } from '../activities/hub'
import { held, hold } from '../bag/holding'
import { enterWorld, hurry, sendArmy, tapTile } from '../world/travelling'

/** The state of a crate that somebody has fetched. */
const GONE = 3

/**
 * Built anew at each call, so it shows the mails the server holds at that moment.
 */
const mails = (game: Game) => [...game.onServer.mailsOf(game.player).values()].map(({ content }) => content)
const marchesOf = (game: Game) => game.onServer.worldOf(game.server).marches.of(game.player)
/**
 * Read from the server's stock, so the client's display can't hide a wrong payment.
 */
const tokensOf = (game: Game) => game.onServer.stockOf(game.player, 'items', ITEM.exchangeToken)

async function rich(): Promise<Game> {
  const game = await play({ player: 'rich' })
  await enterWorld(game)
  return game
}

test('the boss is found by its button, attacked, ranked, and pays when it leaves', async () => {
  const game = await play({ player: 'rich' })
  // Set before the world is entered: the boss button has to work although this request was
  // refused.
  game.server.faults.refuse('getBossInfo', '100080')
  await enterWorld(game)
  await game.wait(20)
  const { onServer, client } = game
  const boss = onServer.bossNow(game.server)!
  const attacks = onServer.bossAttacksOf(game.player)
  // Uses up the day's five attacks on the server without fighting them. The purchase then has to
  // raise the limit to 6, not lower the count.
  attacks.fought = 5
  await game.press('bossBtn', 'WorldBossAppearTipPanel/find', 'WorldMap', 'WorldBossDetailPanel/attack')
  expect(game.screenTexts()).toEqual(expect.arrayContaining(['Attacks today: 5/5', 'No attacks left today']))

  // The answer to the purchase is lost: the attack is paid once.
  const gold = client.DATA.UserData.Resource.Gold
  // The server carries out the purchase but its answer doesn't arrive. The gold must fall by 50
  // once, not twice, and the client must still learn of the sixth attack.
  game.server.faults.loseAnswer('BUY_WORLD_BOSS_ATTACK_COUNT')
  await game.press('buyAttack', 'WorldBossAddAtkNumPop/buy')
  await game.wait(15)
  expect([game.text('attacks'), client.DATA.UserData.Resource.Gold]).toEqual([
    'Attacks today: 5/6',
    gold - 50,
  ])

  await game.press('WorldBossDetailPanel/attack')
  await sendArmy(game)
  await hurry(game)
  // Places count from 1. A player who is missing from the list gives -1 + 1 = 0, which the next
  // line rejects.
  const place = boss.scores.players.findIndex(({ player }) => player === game.player) + 1
  expect([place > 0, attacks.fought]).toEqual([true, 6])
  // The army on its way home still covers the boss.
  await tapTile(game, boss)
  await game.press('WorldBossDetailPanel/rewards')
  expect(game.text('WorldBossRankPanel/own')).toMatch(new RegExp(`Place.*${place}.*Your damage: [1-9]`))
  await game.press('WorldBossRankPanel/kill')
  expect(game.text('WorldBossRankPanel/own')).toContain('Your attacks: 1')
  await game.press('WorldBossRankPanel/alliance')
  expect(game.text('WorldBossRankPanel/places')).toContain('Fighters: ')

  client.service('ui').CloseAllUI()
  // Ends the boss's visit on the server. Its mail must name the place that was worked out before.
  boss.leave()
  expect(mails(game)).toContain(`You took place ${place} against the world boss.`)
  await game.wait(1)
  // The same button now leads to the popup between two visits. The ranking opened from there has
  // no line of the player's own.
  await game.press('bossBtn', 'WorldBossComeTipPanel/rewards')
  expect(client.screen.find('WorldBossRankPanel/own')).toBeUndefined()
  expect(game.errors).toEqual([])
})

test('a help letter finds a camp, which only its finder frees with a rally; a lure calls a monster', async () => {
  const game = await rich()
  const { onServer, client, player } = game
  const world = onServer.worldOf(game.server)
  // Opens the bag with the item already selected. The panels are closed again so that the map is
  // free for whatever the item has brought about.
  const use = async (itemid: number) => {
    client.service('ui').OpenUI('BagPanel', 0, { id: itemid } as never)
    await game.wait(1)
    await game.press('BagPanel/use')
    client.service('ui').CloseAllUI()
    await game.wait(2)
  }
  await use(ITEM.helpLetter)
  const [camp] = onServer.campsOf(player)

  const ben = await game.join({ player: 'rich', account: 'ben' })
  await enterWorld(ben)
  await tapTile(ben, camp!)
  expect(ben.text('WorldUIRefugeeCamp')).toContain('Only its finder')
  // Asks the server's rule directly, so the refusal is proved apart from what Ben's popup lets him
  // do.
  expect(() =>
    world.marches.rallyErrandFor(world.tiles.at(camp!)!)![1].check(ben.player, world.tiles.at(camp!)!, world),
  ).toThrow('Refugee_008')

  // The map has jumped to the camp.
  await game.press('WorldMap', 'WorldUIRefugeeCamp/attack')
  await game.wait(1)
  await game.press('shorter', 'shorter')
  await sendArmy(game)
  // Has to cover the shortened time of gathering as well as the march. Afterwards the camp is gone
  // both from the player's list and from its tile.
  await game.wait(75)
  expect([onServer.campsOf(player), world.tiles.at(camp!)]).toEqual([[], undefined])

  await use(ITEM.monsterLure)
  await game.press('WorldMap')
  expect(game.text('WorldAssemblyEnemy')).toContain('Party crasher')
  expect([...game.errors, ...ben.errors]).toEqual([])
})

test('one crate is brought home, and another is intercepted', async () => {
  const anna = await rich()
  const { onServer, server } = anna
  const ben = await anna.join({ player: 'rich', account: 'ben' })
  await enterWorld(ben)
  // Sends a player's army to the crate nearest to his city and returns the tokens he should get
  // for it. When it ends, the army has reached the crate and is on its way home, so the caller
  // decides whether it arrives or is caught.
  const fetchCrate = async (game: Game) => {
    const home = game.client.DATA.UserData.WorldCoord
    const away = ({ x, y }: typeof home) => Math.hypot(x - home.x, y - home.y)
    const crate = [...onServer.dropsOf(server).crates].sort((a, b) => away(a) - away(b))[0]!
    await tapTile(game, crate)
    const marches = game.client.service('worldMarches')
    const out = marches.myMarchNum
    // Pretends that all marches are in use. The button must then open no formation. The real
    // number is put back before the second tap, as otherwise no army could be sent.
    marches.myMarchNum = marches.myMarchNumMAX
    await game.press('AirDropPanel/transport')
    expect(game.isOpen('BattleMainPanel')).toBe(false)
    game.client.service('ui').CloseUI('ConfirmPanel')
    marches.myMarchNum = out
    await game.press('AirDropPanel/transport')
    await sendArmy(game)
    await hurry(game)
    // The army has turned into a truck with the crate.
    expect(marches.ownMarches[0]?.armyNode?.getComponent<any>('WorldMarchComponent').AirDropIcon).toBeTruthy()
    expect(marchesOf(game)[0]!.record).toMatchObject({
      marchType: MarchType.AIR_DROP_TRANSPORT,
      state: MarchState.MARCHING,
    })
    const left = game.client.DATA.UserData.AirDropData.Points.filter(({ state }) => state !== GONE)
    expect(left.map(({ id }) => id)).not.toContain(crate.id)
    // Half of the crate's reward, rounded down: a count of 5 would give 2.
    return Math.floor(crate.row.reward_count / 2)
  }

  // Taken before the first crate is fetched, so the later checks compare gains and not whole
  // stocks.
  const [annas, bens] = [tokensOf(anna), tokensOf(ben)]
  const first = await fetchCrate(anna)
  await hurry(anna)
  expect([tokensOf(anna) - annas, anna.client.service('worldMarches').myMarchNum]).toEqual([first, 0])

  const second = await fetchCrate(anna)
  // Anna's first army is home and its march is over, so the first in the list is the truck with
  // the second crate.
  const [transport] = marchesOf(anna)
  // One unit is left to guard the crate, so no dice can save it.
  transport!.force.stacks.splice(1)
  transport!.force.stacks[0]!.units.splice(1)
  ben.client.service('ui').OpenUI('WorldUIMarchDetailInfo', String(transport!.id))
  await ben.wait(1)
  const city = onServer.cityOf(ben.player)
  // Ben gets an hour of protection before he attacks. Intercepting a transport must not cost him
  // his shield, which is checked after the fight.
  city.shieldTime = ben.client.DATA.ServerTime + 3600
  await ben.press('Intercept')
  await sendArmy(ben)
  await hurry(ben)
  expect(city.isShielded).toBe(true)
  // Neither army carries anything home, so both may be hurried.
  for (const march of [transport!, ...marchesOf(ben)])
    expect(march.errand.forbids?.(march, 'speedUp')).toBeUndefined()
  // The whole reward goes to Ben, and Anna's army turns back empty. When it is home, she still has
  // just the tokens of the first crate.
  expect([tokensOf(ben) - bens, transport!.record.state]).toEqual([second, MarchState.RETURNING])
  await hurry(anna)
  expect(tokensOf(anna) - annas).toBe(first)
  expect([...anna.errors, ...ben.errors]).toEqual([])
})

test('the plane flies over the map, and a player without an alliance may not fetch a crate', async () => {
  const game = await play()
  const { screen, DATA } = game.client
  await enterWorld(game)
  const now = DATA.ServerTime
  // The flight lasts 94 seconds, and 86 of them are already over. The three looks fall about 2, 6
  // and 10 seconds later: the plane is first coming down column 441, then turned to the left, and
  // finally gone, as the end lies at 8.
  game.push('PUSH_AIRDROP_AIRPLANE', { start: now - 86, end: now + 8 })
  await game.wait(1)
  const plane = screen.find('plane_down')!.parent!.parent!
  const { y } = plane
  await game.wait(1)
  expect([plane.x, plane.y < y]).toEqual([tileCentre({ x: 441, y: 0 }).x, true])
  await game.wait(4)
  expect([screen.find('plane_down'), screen.find('plane_left')?.name]).toEqual([undefined, 'plane_left'])
  await game.wait(4)
  expect(screen.find('planeModel')).toBeUndefined()

  const [crate] = game.onServer.dropsOf(game.server).crates
  expect(crate!.type).toBe(WorldMapEntityType.AirDrop)
  await tapTile(game, crate!)
  expect(game.text('AirDropPanel/time')).toMatch(/^\d\d:\d\d:\d\d$/)
  await game.press('AirDropPanel/transport')
  // The tap leaves the crate's panel open and brings up no formation, as the player has no
  // alliance.
  expect([game.isOpen('AirDropPanel'), game.isOpen('BattleMainPanel')]).toEqual([true, false])
  expect(game.errors).toEqual([])
})

test('an alliance’s boss has the same popup, with a cooldown in place of the count', async () => {
  const game = await rich()
  const { AllianceBoss, ownAlliance, worldOf } = game.onServer
  const { x, y } = game.onServer.bossNow(game.server)!
  // The world boss has to go first, because the alliance's boss is put on the very tile it stood
  // on.
  game.onServer.bossNow(game.server)!.leave()
  const boss = new AllianceBoss(ownAlliance(game.player), { x, y })
  // So much life that the attack can't finish the boss, which is needed again afterwards. A full
  // life of 0 would make its share a division by zero; the popup has to show 0.00%.
  Object.assign(boss, { hp: 1e15, fullHp: 0 })
  boss.appear()
  await tapTile(game, boss)
  expect(game.text('WorldBossDetailPanel')).toMatch(/0\.00%/)
  expect(game.client.screen.find('WorldBossDetailPanel/rewards')).toBeUndefined()
  await game.press('WorldBossDetailPanel/attack')
  await sendArmy(game)
  expect(worldOf(game.server).marches.to(boss)).toMatchObject([{ type: MarchType.ALLIANCE_BOSS }])
  await hurry(game)
  await tapTile(game, boss)
  await game.press('WorldBossDetailPanel/attack')
  // Accepts 110 to 119 seconds, as some time passes between the blow and this look at the
  // cooldown.
  expect(game.text('cooldown')).toMatch(/^Next attack in: 00:01:5\d$/)
  expect(game.errors).toEqual([])
})

test('the events lead to the air-drop exchange, and through the camp list to a camp', async () => {
  const game = await play({ player: 'rich' })
  // An exchange costs 5 tokens, so 12 pay for two and leave 2. Two exchanges bring 10 speedups and
  // lower the times left from 10 to 8.
  await hold(game, ITEM.exchangeToken, 12)
  const speedups = held(game, ITEM.marchSpeedup)
  const firstRow = (part: string) => inRow(game, 0, part, 'AirDropExchangePanel')
  await openActivity(game, 58)
  await game.press('below/go')
  await game.press(firstRow('exchange'), 'plus', 'plus')
  await claim(game, 'confirm')
  expect([tokensOf(game), held(game, ITEM.marchSpeedup) - speedups]).toEqual([2, 10])
  expect(game.text(firstRow('left'))).toBe('Times left: 8/10')
  await game.press('AirDropExchangePanel/close')

  game.client.service('ui').CloseAllUI()
  game.client.service('ui').OpenUI('BagPanel', 0, { id: ITEM.helpLetter } as never)
  await game.wait(1)
  await game.press('BagPanel/use')
  await game.wait(5)
  game.client.service('ui').CloseAllUI()
  const [camp] = game.onServer.campsOf(game.player)
  // Moves an open map to another tile first, so that the link with the camp's coordinates has to
  // bring the view back. The tap on the map afterwards opens the camp only if it did.
  if (game.client.screen.find('WorldMap')) game.client.service('worldMap').showTile({ x: 256, y: 512 })
  await openActivity(game, 59)
  await game.press('camps/go', `X: ${camp!.x} Y:${camp!.y}`)
  await game.wait(4)
  await game.press('WorldMap')
  expect(game.isOpen('WorldUIRefugeeCamp')).toBe(true)
  expect(game.errors).toEqual([])
})
