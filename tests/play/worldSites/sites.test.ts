/*
 * Plays contests over world map sites through real clients: taking and losing a site, giving one
 * up, scouting, and the warnings before an attack. The clients act by tile taps and button
 * presses, while the tests reach into the server's site objects to end a phase or change a holder.
 * Such changes reach a client only as its clock moves, so a wait comes before its store or panels
 * are checked. Within a test each step builds on the screen and the marches that the last one
 * left.
 */
import { expect, test } from 'vitest'
import { type Game, play } from '#/tests/play'
import { getNeighborAreas } from '@/core/tools/grid/worldGrid'
import { BattleType } from '@/data/battle'
import { enterWorld, hurry, sendArmy, tapTile } from '../world/travelling'

/**
 * Each text must equal one whole entry of the screen's texts. Their order and further entries
 * don't matter, so a part of a longer sentence needs a match of its own.
 */
const shows = (game: Game, ...texts: string[]) =>
  expect(game.screenTexts()).toEqual(expect.arrayContaining(texts))

test('an alliance takes a site, gathers there in peace, and loses it in the next fight', async () => {
  const anna = await play({ player: 'rich' })
  const ben = await anna.join({ player: 'rich', account: 'ben' })
  const sites = anna.onServer.sitesOf(anna.server)
  const { UserData } = anna.client.DATA
  const home = sites.all.find(({ holder }) => holder?.leader === anna.player)!
  // A candidate has no occupier, is below level 3 and borders the area of Anna's own site.
  const site = sites.all.find(
    ({ row, occupier }) =>
      !occupier && row.stronghold_level < 3 && getNeighborAreas(row.display_id).includes(home.row.display_id),
  )!
  // Phases alternate between fight and peace, so ending one that is already contested would bring
  // peace and forbid the attack.
  if (!site.isContested) sites.endPhase()
  await enterWorld(anna)
  await enterWorld(ben)

  await tapTile(anna, site)
  shows(anna, 'Contested', 'Time left:', 'None')
  await anna.press('BtnAttack/missile')
  shows(anna, 'A battle for a site brings no plunder.')
  await anna.press('button_yes')
  await sendArmy(anna)
  await hurry(anna)
  expect(site.occupier?.lord).toBe(anna.player)
  // During the fight the army only holds the site, so the list of marches shows no countdown. One
  // appears once gathering starts.
  expect(anna.text('myMarches')).not.toMatch(/\d:\d\d/)
  expect(anna.client.service('worldMarches').getMarchIdByPos(site.x, site.y)).toBe(
    String(site.garrison[0]!.id),
  )
  // Occupying isn't owning yet: the count stays at 1, the home site, until the phase ends and
  // makes it 2.
  expect(UserData.getWorldSiteNumOwned(UserData.Alliance.Aid)).toBe(1)

  sites.endPhase()
  await anna.wait(3)
  expect(UserData.getWorldSiteNumOwned(UserData.Alliance.Aid)).toBe(2)
  expect(anna.text('myMarches')).toMatch(/Gathering.*\d:\d\d/)
  await tapTile(anna, site)
  await anna.press('btnCollecting/coins', 'expand')
  // The power and the gathering take turns.
  while (!anna.client.screen.find('ResourceNode')) await anna.wait(0.5)
  expect(anna.text('ResourceNode')).toMatch(/[1-9].*\/\d/)
  expect(anna.text('troop/units')).toMatch(/x\d/)
  await tapTile(ben, site)
  shows(ben, '[TIN]TinToys', 'The site is at peace and can’t be attacked')

  // Both open panels follow the next fight. Anna's garrison is too tired for it.
  sites.endPhase()
  // Units and their stacks each carry an army id, so both loops write the same one and the
  // garrison stays consistent.
  for (const { units } of site.garrison[0]!.force.stacks) for (const unit of units) unit.armyId = 10001
  for (const stack of site.garrison[0]!.force.stacks) stack.armyId = 10001
  await ben.wait(1)
  await ben.press('BtnAttack/missile', 'button_yes')
  // The second question comes only in some cases, so it is answered only if it is open.
  if (ben.isOpen('ConfirmPanel')) await ben.press('button_yes')
  await sendArmy(ben)
  await hurry(ben)
  expect(site.occupier?.lord).toBe(ben.player)
  // Anna's panel has been open since before the fight and isn't tapped again, so this text proves
  // that it follows the change by itself.
  shows(anna, 'No march is stationed here yet')
  // The balance is read after the site is lost but before her marches are hurried, so the rise
  // shows that coins still reach her.
  const coins = UserData.Resource.Coin
  await hurry(anna)
  expect(UserData.Resource.Coin).toBeGreaterThan(coins)
  sites.endPhase()
  await anna.wait(1)
  expect(UserData.getWorldSiteNumOwned(UserData.Alliance.Aid)).toBe(1)

  await anna.press('WorldSiteDetailPanel/close')
  await tapTile(anna, home)
  await anna.press('BtnSetting')
  shows(anna, 'Sites held: 1/2')
  const { occupier } = home
  await anna.press('giveUp')
  // The site changes hands while the question is open, so the yes comes too late and is refused.
  // Handing it back to the saved occupier lets the second try succeed.
  home.handTo({ lord: ben.player, alliance: anna.onServer.ownAlliance(ben.player) })
  await anna.press('button_yes')
  shows(anna, 'Your alliance doesn’t occupy this site')
  home.handTo(occupier)
  await anna.press('giveUp', 'button_yes')
  expect(anna.isOpen('WorldSiteSettingPanel')).toBe(false)
  shows(anna, 'None')
  expect([...anna.errors, ...ben.errors]).toEqual([])
})

test('an own site that is given up while an army gets ready is nobody’s to attack', async () => {
  const game = await play({ player: 'rich' })
  const sites = game.onServer.sitesOf(game.server)
  const home = sites.all.find(({ holder }) => holder?.leader === game.player)!
  if (!home.isContested) sites.endPhase()
  await enterWorld(game)
  const target = {
    targetPos: { x: home.x, y: home.y },
    siteId: home.record.pointId,
    breakAttack: true,
    isOurs: true,
  }
  // The target is made by hand and goes on saying isOurs after the site is abandoned a second
  // later, while the army is still being chosen.
  game.client.withService('battle', battle => battle.start(BattleType.WorldSite, {}, target))
  await game.wait(1)
  home.abandon()
  await game.wait(1)
  await sendArmy(game)
  expect([game.isOpen('ConfirmPanel'), game.client.service('worldMarches').myMarch.size]).toEqual([false, 1])
})

test('a far site warns twice until the warnings are silenced; its guards can be scouted', async () => {
  const game = await play({ player: 'rich' })
  const site = game.onServer.sitesOf(game.server).all.findLast(({ isContested }) => isContested)!
  await enterWorld(game)
  await tapTile(game, site)
  await game.press('BtnScout/binoculars')
  await game.wait(4)
  expect(game.isOpen('NBattleReportMail')).toBe(true)
  // The report would otherwise cover the map that is tapped next.
  game.client.service('ui').CloseAllUI()

  await tapTile(game, site)
  await game.press('BtnAttack/missile')
  expect(game.screenTexts().join()).toContain('can’t keep this site')
  // Ticking the box silences the first warning, and the yes leads on to the second. After closing
  // that, a new attack must show the second one straight away.
  await game.press('ConfirmPanel/checkbox', 'button_yes')
  shows(game, 'A battle for a site brings no plunder.')
  await game.press('ConfirmPanel/close', 'BtnAttack/missile')
  shows(game, 'A battle for a site brings no plunder.')
  expect(game.errors).toEqual([])
})

test('who comes to the map by a place in a chat or a mail knows all sites', async () => {
  const game = await play({ player: 'rich' })
  const { FMessage, DATA } = game.client
  new FMessage('WorldMapJumpToTile', { x: 60, y: 530 }).send()
  await game.wait(5)
  expect(DATA.UserData.WorldSites.size).toBe(game.onServer.sitesOf(game.server).all.length)
})
